import type { IconTable } from "./entry";

const viewBox = "0 0 24 24";

/** The plain sign is an outline; the one of the current tab is filled with the brand's colours. */
const plain = (shapes: string) => ({
	viewBox,
	svg: `<g fill="none" stroke="#777777" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`,
});
const active = (shapes: string, marks: string) => ({
	viewBox,
	svg: `<g fill="#26A9E0" stroke="#26A9E0" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${shapes}</g><g fill="none" stroke="#fff" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round">${marks}</g>`,
});

const home =
	'<path d="M3.5 11 12 3.8l8.5 7.2v7.7a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2z"/>';
const homeCross = '<path d="M12 10.6v6.2M8.9 13.7h6.2"/>';
const calendar =
	'<rect x="3.5" y="5" width="17" height="15.5" rx="3"/><path d="M8 3v3.6M16 3v3.6"/>';
const calendarTick = '<path d="m8.6 13.4 2.5 2.5 4.5-4.7"/>';
const file =
	'<path d="M3.5 7a2 2 0 0 1 2-2h4l2.2 2.4h6.8a2 2 0 0 1 2 2v8.9a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2z"/>';
const filePulse = '<path d="M6.8 14h2.4l1.5-2.8 2.4 5 1.5-2.2h2.6"/>';
const capsule =
	'<rect x="2.6" y="8" width="18.8" height="8" rx="4" transform="rotate(-45 12 12)"/>';
const capsuleSeam = '<path d="m9.2 9.2 5.6 5.6"/>';
const more =
	'<circle cx="12" cy="8" r="4.2"/><path d="M4 20.4c.6-4 3.8-6 8-6s7.4 2 8 6z"/>';

export const tabIcons: IconTable = {
	homeServiceIcon: plain(home + homeCross),
	activeHomeIcon: active(home, homeCross),
	appntTabIcon: plain(calendar + calendarTick),
	activeAppntIcon: active(calendar, calendarTick),
	medicalTabIcon: plain(file + filePulse),
	activeMedIcon: active(file, filePulse),
	PharmaIcon: plain(capsule + capsuleSeam),
	activePharmaIcon: active(capsule, capsuleSeam),
	tabMoreIcon: plain(more),
	activeTabMoreIcon: active(more, ""),
};
