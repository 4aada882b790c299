import type { IconTable } from "./entry";

export const body: IconTable = {
	skelitonIcon: {
		viewBox: "0 0 87 211.5",
		svg: '<defs><linearGradient id="s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFF"/><stop offset="1" stop-color="#E4F5FF"/></linearGradient></defs><path d="M62 184.5A40 13 0 1 1 25 184.5" fill="none" stroke="url(#s)" stroke-width="3" stroke-linecap="round"/><g fill="#9ADBFD"><ellipse cx="43.5" cy="14.5" rx="10" ry="12.8"/><path d="M43 26h5v4.5c1 3.5 4 5 9 6.5 6.5 1.8 9.5 5 10.5 12l3 23c1 6 2.5 12 3 18l1.5 16c.7 4 .2 8.5-2 9-2.2.4-3.2-2-3.5-5L67.5 94c-1.5-8-4-14-5-20l-2-15c-1 7-2.5 13-2.2 20 .4 9 2.7 16 2.7 27 0 16-3 28-3.5 39 0 10 1 15-.5 27l-2.5 20c0 4 2.5 6.5 3 9 .2 1.6-1 2.2-3 2.2h-5c-2 0-2.7-1-2.5-3l1-10.2c-.5-12-1-22-.7-32 .2-10-1.3-20-1.8-30L44.3 113H43z"/><g transform="matrix(-1 0 0 1 87 0)"><path d="M43 26h5v4.5c1 3.5 4 5 9 6.5 6.5 1.8 9.5 5 10.5 12l3 23c1 6 2.5 12 3 18l1.5 16c.7 4 .2 8.5-2 9-2.2.4-3.2-2-3.5-5L67.5 94c-1.5-8-4-14-5-20l-2-15c-1 7-2.5 13-2.2 20 .4 9 2.7 16 2.7 27 0 16-3 28-3.5 39 0 10 1 15-.5 27l-2.5 20c0 4 2.5 6.5 3 9 .2 1.6-1 2.2-3 2.2h-5c-2 0-2.7-1-2.5-3l1-10.2c-.5-12-1-22-.7-32 .2-10-1.3-20-1.8-30L44.3 113H43z"/></g></g>',
	},
	skelitonDashUpIcons: {
		viewBox: "0 0 61.35 21.85",
		svg: '<circle cx="4" cy="17.85" r="4" fill="#EDF8FF"/><circle cx="4" cy="17.85" r="2.3" fill="none" stroke="#26A9E0" stroke-width="1"/><path d="M6 16.2 21.5.7h39.85" fill="none" stroke="#26A9E0" stroke-width="1" stroke-dasharray="3 2"/>',
	},
	skelitonDashStraightIcons: {
		viewBox: "0 0 61.35 8",
		svg: '<circle cx="4" cy="4" r="4" fill="#EDF8FF"/><circle cx="4" cy="4" r="2.3" fill="none" stroke="#26A9E0" stroke-width="1"/><path d="M6.5 4h54.85" fill="none" stroke="#26A9E0" stroke-width="1" stroke-dasharray="3 2"/>',
	},
	shortSkeletonIKon: {
		viewBox: "0 0 22 22",
		svg: '<defs><linearGradient id="g" x1="1" y1="1" x2="0" y2="0"><stop offset="0.54" stop-color="#1EB4EB"/><stop offset="1" stop-color="#92F4FE"/></linearGradient></defs><path d="M1 5.5V3a2 2 0 0 1 2-2h2.5M16.5 1H19a2 2 0 0 1 2 2v2.5M21 16.5V19a2 2 0 0 1-2 2h-2.5M5.5 21H3a2 2 0 0 1-2-2v-2.5" fill="none" stroke="#EDF8FF" stroke-width="1.5" stroke-linecap="round"/><path d="M11 2.2a2 2 0 1 1 0 4 2 2 0 0 1 0-4zM3.6 7.1h14.8a1 1 0 0 1 0 2H14l-.3 4 .5 6.3a1 1 0 0 1-2 .2l-.8-5.6h-.8l-.8 5.6a1 1 0 0 1-2-.2l.5-6.3-.3-4H3.6a1 1 0 0 1 0-2z" fill="url(#g)"/><path d="M1 11.7h20M11 14.5V21" stroke="#EDF8FF" stroke-width=".9"/>',
	},
	weightIkon: {
		viewBox: "0 0 20 22",
		svg: '<defs><linearGradient id="p" x1="0" y1="1" x2="0" y2="0"><stop stop-color="#C9F1FF"/><stop offset="0.5028" stop-color="#E8F4FF"/></linearGradient><linearGradient id="g" x1="1" y1="0" x2="0" y2="0"><stop offset="0.54" stop-color="#1EB4EB"/><stop offset="1" stop-color="#92F4FE"/></linearGradient></defs><rect width="20" height="22" rx="4" fill="url(#p)"/><path fill-rule="evenodd" d="M4.2 5.8C7.5 2.3 12.5 2.3 15.8 5.8c.4.5.4 1-.1 1.4l-2.3 2.3c-.4.4-.9.4-1.3.1-1.3-1-2.9-1-4.2 0-.4.3-.9.3-1.3-.1L4.3 7.2c-.5-.4-.5-.9-.1-1.4zM10 4.7a.6.6 0 0 0-.6.6v2.9h1.2V5.3a.6.6 0 0 0-.6-.6z" fill="url(#g)"/>',
	},
	heightIkon: {
		viewBox: "0 0 17 22",
		svg: '<defs><linearGradient id="p" x1="0" y1="1" x2="0" y2="0"><stop stop-color="#C9F1FF"/><stop offset="0.5028" stop-color="#E8F4FF"/></linearGradient><linearGradient id="g" x1=".6" y1="1" x2=".4" y2="0"><stop offset="0.54" stop-color="#1EB4EB"/><stop offset="1" stop-color="#92F4FE"/></linearGradient></defs><rect x="7.8" width="9.2" height="22" rx="2.5" fill="url(#p)"/><path d="M1.5 0H5a1.5 1.5 0 0 1 1.5 1.5v19A1.5 1.5 0 0 1 5 22H1.5A1.5 1.5 0 0 1 0 20.5V19h1.8v-1H0v-2h3v-1H0v-2h1.8v-1H0v-2h3V9H0V7h1.8V6H0V4h3V3H0V1.5A1.5 1.5 0 0 1 1.5 0z" fill="url(#g)"/><path d="m12.4 3 3 3.6c.3.4.1.9-.4.9h-1.5v7H15c.5 0 .7.5.4.9l-3 3.6-3-3.6c-.3-.4-.1-.9.4-.9h1.5v-7H9.8c-.5 0-.7-.5-.4-.9z" fill="url(#g)"/>',
	},
};
