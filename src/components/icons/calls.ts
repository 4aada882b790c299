import { lines } from "./draw";
import type { IconTable } from "./entry";

export const calls: IconTable = {
	TelemedicineIcon: {
		viewBox: "0 0 24 33",
		svg: `<g transform="rotate(-6 11 17)"><rect x="3.4" y="2.6" width="15" height="28" rx="2.2" fill="#1D3CFF"/><rect x="4.5" y="4.6" width="12.8" height="23.8" rx="1" fill="#C9D6FF"/><path d="M9 3.5h3.8" stroke="#6476EA" stroke-width=".5" stroke-linecap="round"/><path d="M3.4 8.6v2.2M3.4 12v2.2" stroke="#FFFFFF" stroke-width=".5" stroke-linecap="round"/><path d="M5.6 6h3M5.6 7h1.8" stroke="#E3EAFF" stroke-width=".5" stroke-linecap="round"/></g>
<path d="M8 23.2h6.8l.5 5.8H7.6z" fill="#6476EA"/>
<path d="M9.7 13h2.8v3.5H9.7z" fill="#FCC5B6"/><path d="M9 15.4h4.2l.6 9H8.6z" fill="#A6BDFF"/><path d="m9.6 14.9 1.5 1.6 1.6-1.6.6 1.3-1.4 1.5-.8-1.1-.9 1.1-1.3-1.5z" fill="#CAD7FF"/>
<path d="M9.2 15c-2.3.5-3.5 1.7-3.7 3.7l-.4 6.9h3.5l1.5-6zM13 15c2 .4 3.2 1.3 3.6 2.9l.2 7.7h-3.5l-1.1-6z" fill="#FFFFFF"/>
<path d="m15.6 17.2 2.9 3.6 1.9-2.7" fill="none" stroke="#C9D6FF" stroke-width="2.3" stroke-linecap="round" stroke-linejoin="round"/><path d="m15.3 17 3.2 3.8 1.9-2.7" fill="none" stroke="#FFFFFF" stroke-width="1.9" stroke-linecap="round" stroke-linejoin="round"/><path d="M19.7 17.6c.2-1.3.8-2.1 1.7-2.5.9-.3 1.7-.2 1.9.1.1.3-.4.4-.9.5.4.1.5.5 0 .7-.5.7-1 1.4-1.5 2z" fill="#FCC5B6"/><path d="m21.4 15.9 1-.2" stroke="#1A1A1A" stroke-width=".08"/>
<path d="M12.4 20.5c1.7-.3 2.2 1 2 2.2M11.9 23.1c-.3 1.4 1.9 1.8 2.1.2" fill="none" stroke="#96A4F6" stroke-width=".35" stroke-linecap="round"/><circle cx="14.5" cy="23.2" r=".6" fill="#B1B7F6"/><circle cx="14.5" cy="23.2" r=".3" fill="#DBD7F6"/>
<rect x="7" y="18.3" width="4.7" height="5.6" rx=".5" transform="rotate(-8 9.3 21)" fill="#6476EA"/><path d="m8 20 2.8-.4" stroke="#FFFFFF" stroke-width=".8"/>
<path d="m6.3 18.5-.4 4.3 3 .3" fill="none" stroke="#E3EAFF" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/><path d="m6.3 18.5-.4 4.1 2.9.3" fill="none" stroke="#FFFFFF" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"/><path d="M9.2 22.1c.8-.1 1.6 0 1.7.5 0 .6-.8 1.1-1.7 1.1z" fill="#FCC5B6"/>
<path d="M8.4 10.3c0-2.5 1.2-3.5 2.8-3.5s2.7 1 2.7 3.5c0 2.4-1.2 3.9-2.7 3.9s-2.8-1.5-2.8-3.9z" fill="#FCC5B6"/><path d="M8.3 10.8c-.6-3 .2-5 2.7-5.3 2.2-.2 3.7 1 3 5.3-.2-1.2-.4-2-.9-2.6-1.3.2-2.8 0-3.6-.5-.7.7-1 1.6-1.2 3.1z" fill="#382A73"/>
<g fill="#FDE1DA" stroke="#382A73" stroke-width=".25"><circle cx="9.9" cy="10.5" r=".95"/><circle cx="12.5" cy="10.5" r=".95"/><path d="M10.85 10.4h.7"/></g><circle cx="9.95" cy="10.5" r=".28" fill="#0A1747"/><circle cx="12.45" cy="10.5" r=".28" fill="#0A1747"/><path d="M9.2 9.2c.4-.25.9-.25 1.3-.05M11.9 9.15c.4-.2.9-.2 1.3.05" fill="none" stroke="#000000" stroke-width=".2" stroke-linecap="round"/><path d="M9.5 6.9c.7-.7 1.8-.9 2.8-.6" fill="none" stroke="#5C49D8" stroke-width=".35" stroke-linecap="round"/><path d="M9.4 10.2c.1-.3.3-.4.5-.4M12 10.2c.1-.3.3-.4.5-.4" fill="none" stroke="#ACA2EB" stroke-width=".15" stroke-linecap="round"/><path d="M11.1 11.1v.7" stroke="#9A92B8" stroke-width=".15" stroke-linecap="round"/><path d="M11.15 18.4h.01M11.15 17.4h.01" stroke="#8289A1" stroke-width=".3" stroke-linecap="round"/><path d="M10.4 12.6c.5.4 1.1.4 1.6 0" fill="none" stroke="#000000" stroke-width=".18" stroke-linecap="round"/>
<path d="M15.5 2h5.7c1 0 1.7.7 1.7 1.7v2.1c0 1-.7 1.7-1.7 1.7h-3.5L15.6 9l.3-1.6c-1-.1-1.9-.7-1.9-1.6V3.7c0-1 .6-1.7 1.5-1.7z" fill="#FFFFFF" stroke="#C9D6FF" stroke-width=".2"/><g fill="#6476EA"><circle cx="16.5" cy="4.8" r=".6"/><circle cx="18.5" cy="4.8" r=".6"/><circle cx="20.5" cy="4.8" r=".6"/></g>
<rect x="1" y="24.9" width="21" height="5.2" rx="2.6" fill="#1D3CFF"/><rect x="6.4" y="26.2" width="3.6" height="2.6" rx=".6" fill="#FFFFFF"/><path d="m10.4 27.2 1.5-.9v2.4l-1.5-.9z" fill="#FFFFFF"/><rect x="15" y="25.7" width="1.3" height="2.3" rx=".65" fill="#FFFFFF"/><path d="M14.3 27.1c0 1.8 2.7 1.8 2.7 0M15.65 28.5v.8" fill="none" stroke="#FFFFFF" stroke-width=".35" stroke-linecap="round"/>`,
	},
	newTeliIconInsurance: {
		viewBox: "0 0 20 30",
		svg: '<rect x="1.5" y="1" width="17" height="28" rx="3" fill="#B2F0FB" stroke="#25A8E0"/><path d="M1.5 4.5H6l1 1.3h6l1-1.3h4.5M1.5 25h17" fill="none" stroke="#25A8E0" stroke-width="1" stroke-linejoin="round"/><path d="M7.2 9.5h-.7c-.5 0-.8.3-.8.8v2.2a2.8 2.8 0 0 0 5.6 0v-2.2c0-.5-.3-.8-.8-.8h-.7M8.5 15.3v2.2c0 3.4 5.2 3.4 5.2 0v-2" fill="none" stroke="#25A8E0" stroke-width=".4" stroke-linecap="round" stroke-linejoin="round"/><circle cx="13.7" cy="14.3" r="1.2" fill="#25A8E0"/><circle cx="13.7" cy="14.3" r=".5" fill="#B2F0FB"/>',
	},
	videoCallBtnIkon: lines(
		"0 0 16 11",
		"#FFFFFF",
		1,
		'<path d="M3 .8h6.3c1 0 1.7.7 1.7 1.7v6c0 1-.7 1.7-1.7 1.7H3A2.2 2.2 0 0 1 .8 8V3A2.2 2.2 0 0 1 3 .8zM11 4.3l3.2-2.2c.5-.3 1 0 1 .5v5.8c0 .5-.5.8-1 .5L11 6.7"/>',
	),
	joinIKon: lines(
		"0 0 14.6938776 9.90522724",
		"#FFFFFF",
		0.9,
		'<path d="M2.8.7h5.6c.9 0 1.6.7 1.6 1.6v5.3c0 .9-.7 1.6-1.6 1.6H2.8c-1.2 0-2.1-.9-2.1-2.1V2.8C.7 1.6 1.6.7 2.8.7zM10 3.9l2.9-2c.5-.3 1 0 1 .5v5.1c0 .5-.5.8-1 .5l-2.9-2"/>',
	),
	newVideoShape: lines(
		"0 0 21 14",
		"#FFFFFF",
		1.4,
		'<path d="M3.7.8h8.5c1.5 0 2.5 1 2.5 2.5v1.2l3.7-2.2c.8-.5 1.7 0 1.7.9v7.6c0 .9-.9 1.4-1.7.9l-3.7-2.2v1.2c0 1.5-1 2.5-2.5 2.5H3.7a2.9 2.9 0 0 1-2.9-2.9V3.7A2.9 2.9 0 0 1 3.7.8z"/>',
	),
	newVideoIcon: lines(
		"0 0 26.0000098 16",
		"#7F7F7F",
		1.6,
		'<path d="M4.5 1h11.8c1.7 0 2.9 1.2 2.9 2.9v8.2c0 1.7-1.2 2.9-2.9 2.9H4.5A3.5 3.5 0 0 1 1 11.5v-7A3.5 3.5 0 0 1 4.5 1zM19.2 6.1l4.1-2.7c.7-.5 1.7 0 1.7.9v7.4c0 .9-1 1.4-1.7.9l-4.1-2.7"/>',
	),
	videoIcon: lines(
		"0 0 18 18",
		"#26A9E0",
		1.2,
		'<path d="M3.2 4h7.5c1.2 0 2 .8 2 2v6c0 1.2-.8 2-2 2H3.2A2.5 2.5 0 0 1 .7 11.5v-5A2.5 2.5 0 0 1 3.2 4zM12.7 7.7l3.2-2.1c.6-.4 1.4 0 1.4.7v5.4c0 .7-.8 1.1-1.4.7l-3.2-2.1"/>',
	),
	newInstuntIcon: {
		viewBox: "0 0 33 22",
		svg: '<rect x="1.5" y="1.5" width="20.5" height="19" rx="5" fill="#B2F0FB" stroke="#26A9E0" stroke-width="1.5"/><path d="m22 8.8 7.5-4.6c1-.6 2 0 2 1v11.6c0 1-1 1.6-2 1L22 13.2z" fill="#B2F0FB" stroke="#26A9E0" stroke-width="1.5" stroke-linejoin="round"/>',
	},
	newVideoIconConfirmScreen: {
		viewBox: "0 0 50.2532191 32.2531509",
		svg: '<g><g fill="#B2F0FB" stroke="#26A9E0" stroke-width="2.25315091" stroke-linecap="round" stroke-linejoin="round"><rect x="1.2" y="1.2" width="33" height="29.8" rx="7"/><path d="m34.2 12.3 11.4-7c1.5-.9 3.4.1 3.4 1.9v17.9c0 1.8-1.9 2.8-3.4 1.9l-11.4-7z"/></g></g>',
	},
	headSetIcon: lines(
		"0 0 20 20",
		"#26A9E0",
		1.5,
		'<path d="M2.5 11.5V9.5a7.5 7.5 0 0 1 15 0v2M17.3 14v.8c0 1.8-1.2 2.9-3 2.9h-2.8"/><rect x="1.5" y="9.7" width="3.5" height="5.3" rx="1.5" fill="#26A9E0"/><rect x="15" y="9.7" width="3.5" height="5.3" rx="1.5" fill="#26A9E0"/><path d="M9.5 17.7h1.5" stroke-width="2.2"/>',
	),
	smartphoneIcon: lines(
		"0 0 9.87500625 16",
		"#626262",
		0.9375,
		'<rect x=".8" y=".8" width="8.3" height="14.4" rx="1.5"/><path d="M.8 11.9h8.3M4.9 13.5h.01"/>',
	),
	smsIkon: {
		viewBox: "0 0 81 80",
		svg: `<circle cx="40.5" cy="40" r="40" fill="#F5F5F5"/><ellipse cx="38" cy="67" rx="19" ry="3" fill="#DBDDDF"/>
<path d="M27.5 19h19a5 5 0 0 1 5 5v37a5 5 0 0 1-5 5h-19a5 5 0 0 1-5-5V24a5 5 0 0 1 5-5z" fill="#fff"/><rect x="25.5" y="25" width="23" height="32" rx="1.5" fill="#B0D9FF"/><circle cx="37" cy="61.5" r="2" fill="none" stroke="#00315E" stroke-width=".637673" stroke-linecap="round" stroke-linejoin="round"/><path d="M34.5 22h5" stroke="#DBDDDF" stroke-width="1" stroke-linecap="round"/>
<path d="M43 13h18a6 6 0 0 1 6 6v9a6 6 0 0 1-6 6H49.5L42 41.5V34a5.8 5.8 0 0 1-5-6v-9a6 6 0 0 1 6-6z" fill="#fff" stroke="#F5F7F8" stroke-width=".743952" stroke-linecap="round" stroke-linejoin="round"/><g fill="#B0D9FF"><circle cx="45" cy="23.5" r="2.3"/><circle cx="52" cy="23.5" r="2.3"/><circle cx="59" cy="23.5" r="2.3"/></g>`,
	},
	emailContact: {
		viewBox: "0 0 22 22",
		svg: '<g transform="translate(-7 -7)"><path d="M9.5 9h16c.8 0 1.5.7 1.5 1.5v10c0 .8-.7 1.5-1.5 1.5h-16c-.8 0-1.5-.7-1.5-1.5v-10C8 9.7 8.7 9 9.5 9z" fill="#E57E25"/><path d="M8.3 9.9 15.5 16l-7.2 5.5c-.2-.3-.3-.6-.3-1v-10c0-.2.1-.4.3-.6zM26.7 9.9 19.5 16l7.2 5.5c.2-.3.3-.6.3-1v-10c0-.2-.1-.4-.3-.6z" fill="#F29C1F"/><path d="M9.5 9h16c.5 0 .9.2 1.2.6l-7.6 7.1c-.9.8-2.3.8-3.2 0L8.3 9.6c.3-.4.7-.6 1.2-.6z" fill="#F0C419"/><path d="M28 14.5 16.5 20l3.7 1.9z" fill="#7ED0FC"/><path d="m28 14.5-5.2 11.3-2.6-3.9z" fill="#7ED0FC"/><path d="m28 14.5-7.8 7.4 1 4.3 1.6-1.9z" fill="#285680"/><path d="m28 14.5-6 8.9 3 1.5z" fill="#35ACEF"/><path d="m17.6 23.4-3.6 3.6" stroke="#FF5364" stroke-width="1" stroke-linecap="round"/><path d="m18.9 25.7-1.7 1.7" stroke="#35ACEF" stroke-width="1" stroke-linecap="round"/></g>',
	},
	whatsappContact: {
		viewBox: "0 0 20 20",
		svg: '<path fill-rule="evenodd" d="M10.2.5a9.3 9.3 0 1 1-4.5 17.44L.7 19.4l1.5-4.8A9.3 9.3 0 0 1 10.2.5zM5.6 6.7c0 4.3 4.4 8.6 8.6 8.6.6 0 1-.3 1.3-.8l.5-.9c.3-.6.1-1.1-.4-1.4l-1.6-.9c-.5-.3-1-.2-1.4.2l-.7.7c-1.5-.6-2.6-1.7-3.2-3.2l.7-.7c.4-.4.5-.9.2-1.4L8.7 5.3c-.3-.5-.8-.7-1.4-.4l-.9.5c-.5.3-.8.7-.8 1.3z" fill="#1BD741"/>',
	},
	contactUsIconNewDesign: lines(
		"0 0 18 18",
		"#ACA9BB",
		1.2,
		'<path d="M5 12.3 2 14.8V3.3c0-1 .7-1.7 1.7-1.7h7c1 0 1.7.7 1.7 1.7v1.6"/><path d="M7.2 5h7.3c1 0 1.7.7 1.7 1.7v10l-2.9-2.6H7.2c-1 0-1.7-.7-1.7-1.7V6.7C5.5 5.7 6.2 5 7.2 5zM8.5 8.5h4.7M8.5 10.9h3"/>',
	),
	faqIcon: {
		viewBox: "0 0 24 24",
		svg: '<path d="M11 8h8.5a3 3 0 0 1 3 3v10.3c0 .6-.7.9-1.1.5L18.5 19H11a3 3 0 0 1-3-3v-5a3 3 0 0 1 3-3z" fill="#4FE765"/><path d="M8 11a3 3 0 0 1 3-3h7v5.5a3 3 0 0 1-3 3H8z" fill="#00C41D"/><path d="M4.5 2h9a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3H6.2l-3.6 2.7c-.5.3-1.1 0-1.1-.6V5a3 3 0 0 1 3-3z" fill="#61EA75"/><path d="M7 6.6c.2-1.2 1-1.8 2.1-1.8s2.1.7 2.1 1.8c0 1.5-2.1 1.5-2.1 3" fill="none" stroke="#EFF3F9" stroke-width="1.4" stroke-linecap="round" stroke-linejoin="round"/><circle cx="9.1" cy="11.9" r=".9" fill="#EFF3F9"/>',
	},
	feedBackIKON: {
		viewBox: "0 0 26 26",
		svg: '<path d="M5 1.5h11.5A3.5 3.5 0 0 1 20 5v6.5a3.5 3.5 0 0 1-3.5 3.5H7.5L3 18.7c-.4.3-1 0-1-.5V5a3.5 3.5 0 0 1 3-3.5z" fill="#26A0E9"/><path d="M11.5 8.5h9.7A3.5 3.5 0 0 1 24.7 12v12c0 .5-.6.8-1 .5L19.5 21h-8A3.5 3.5 0 0 1 8 17.5V12a3.5 3.5 0 0 1 3.5-3.5z" fill="#4FE765"/><path d="m12.7 14.9 2.5 2.5 4.8-5.1" fill="none" stroke="#FFFFFF" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"/>',
	},
};
