import { theme } from "../../theme";
import { drawn, lines, round } from "./draw";
import type { IconTable } from "./entry";
import { drop } from "./medical";

const { primary } = theme.colors;

const clock = '<circle cx="7" cy="7" r="6.2"/><path d="M7 3.5V7l2.3 2.3"/>';

/** A calendar page that carries a stethoscope. */
const doctorsPage =
	'<rect x="1.5" y="2.5" width="13" height="12.5" rx="1.8"/><path d="M5 1v3M11 1v3M1.5 5.8h13"/><g transform="translate(-2.5 -3.5) scale(.92)"><path d="M9 12.2h-.5c-.6 0-1 .4-1 1v1.5a2.7 2.7 0 0 0 5.4 0v-1.5c0-.6-.4-1-1-1h-.5M10.2 17.4c0 2.8 5.3 2.8 5.3.3v-1.2"/><circle cx="15.5" cy="15" r="1.4"/></g>';

const filledCalendar = {
	viewBox: "0 0 20 20",
	svg: '<path fill-rule="evenodd" d="M6 .8c.5 0 .9.4.9.9v.8h6.2v-.8a.9.9 0 0 1 1.8 0v.8h.6a3 3 0 0 1 3 3v.7H1.5v-.7a3 3 0 0 1 3-3h.6v-.8c0-.5.4-.9.9-.9zM1.5 7.7h17v8.5a3 3 0 0 1-3 3h-11a3 3 0 0 1-3-3zM5.8 10.2a1.1 1.1 0 1 1 0 2.2 1.1 1.1 0 0 1 0-2.2zM5.8 14.2a1.1 1.1 0 1 1 0 2.2 1.1 1.1 0 0 1 0-2.2zM10 10.2a1.1 1.1 0 1 1 0 2.2 1.1 1.1 0 0 1 0-2.2zM10 14.2a1.1 1.1 0 1 1 0 2.2 1.1 1.1 0 0 1 0-2.2zM14.2 10.2a1.1 1.1 0 1 1 0 2.2 1.1 1.1 0 0 1 0-2.2zM14.2 14.2a1.1 1.1 0 1 1 0 2.2 1.1 1.1 0 0 1 0-2.2z" fill="white"/>',
};

const cellsPage = (colour: string) =>
	drawn("0 0 15 16", () => {
		const cells = [3.6, 6.7, 9.8].flatMap((x) =>
			[6, 8.8, 11.6].map(
				(y) => `<rect x="${x}" y="${y}" width="1.6" height="1.5" rx=".3"/>`,
			),
		);
		return `<g><g fill="none" stroke="${colour}" ${round}><path d="M2.8 2.5h9.4c1 0 1.8.8 1.8 1.8v8.9c0 1-.8 1.8-1.8 1.8H2.8C1.8 15 1 14.2 1 13.2V4.3c0-1 .8-1.8 1.8-1.8zM4.2 1v2.7M7.5 1v2.7M10.8 1v2.7"/></g><g fill="${colour}">${cells.join("")}</g></g>`;
	});

/** Dots for days, in rows; the last row is short. */
const days = (
	counts: number[],
	x: number,
	y: number,
	step: number,
	r: number,
) =>
	counts
		.flatMap((count, row) =>
			Array.from(
				{ length: count },
				(_, day) =>
					`<circle cx="${+(x + day * step).toFixed(2)}" cy="${+(y + row * step).toFixed(2)}" r="${r}"/>`,
			),
		)
		.join("");

const datePage = (size: number, colour: string) =>
	drawn(
		`0 0 ${size} ${size}`,
		() =>
			`<g transform="scale(${size / 20})"><g fill="none" stroke="${colour}" stroke-width="1.4" ${round}><path d="M4.3 3h11.4a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3H4.3a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3zM5.5 1.2v3.3M10 1.2v3.3M14.5 1.2v3.3"/></g><g fill="${colour}">${days([4, 4, 3], 5.05, 8.3, 3.3, 1)}</g></g>`,
	);

/** A page of dates under a clock. */
const timedPage = (size: number, colour: string) =>
	drawn(
		`0 0 ${size} ${size}`,
		() =>
			`<g transform="scale(${+(size / 14).toFixed(4)})"><g fill="none" stroke="${colour}" stroke-width="1" ${round}><path d="M6.3 12.9H2.9A2.2 2.2 0 0 1 .7 10.7V4.1a2.2 2.2 0 0 1 2.2-2.2h8.2a2.2 2.2 0 0 1 2.2 2.2v2.3M3.7.7v2.2M7 .7v2.2M10.3.7v2.2"/><circle cx="10.3" cy="10.3" r="3"/><path d="M10.3 8.9v1.5l1 .6"/></g><g fill="${colour}">${days([4], 3.1, 5.4, 2.6, 0.65)}${days([2, 2], 3.1, 7.9, 2.4, 0.65)}</g></g>`,
	);

export const calendar: IconTable = {
	calenderIkon: lines("0 0 16 16", "#B5B5B5", 0.56, doctorsPage),
	lstAptIkon: drawn(
		"0 0 16 16",
		() =>
			`<g><g fill="${theme.colors.white}" stroke="#B5B5B5" stroke-width="0.56" ${round}>${doctorsPage}</g></g>`,
	),
	grayCalenderBtnIcon: cellsPage("#B5B5B5"),
	appDtIcon: lines(
		"0 0 14 14",
		"#808080",
		0.520312,
		'<path d="M7.3 12.7H2.2c-.7 0-1.2-.5-1.2-1.2V3.3c0-.7.5-1.2 1.2-1.2h9.6c.7 0 1.2.5 1.2 1.2v3.5M1 4.9h12M3.4 1v2M5.8 1v2M8.2 1v2M10.6 1v2M3 6.8h1M5.7 6.8h1M8.4 6.8h1M3 8.7h1M5.7 8.7h1M8.4 8.7h.01M3 10.6h1M5.7 10.6h1"/><circle cx="10.4" cy="10.4" r="3"/><path d="M10.4 8.7v1.7l1.2.8"/>',
	),
	donationCalendar: lines(
		"0 0 13.732457 13.72625",
		"#B5B5B5",
		0.82,
		'<rect x=".7" y="1.9" width="12.3" height="11.1" rx="1.8"/><path d="M4 .6v2.5M9.7.6v2.5M.7 5.2H13M3.4 7.7h1M6.4 7.7h1M9.4 7.7h1M3.4 10.3h1M6.4 10.3h1M9.4 10.3h1"/>',
	),
	CalendarIcon: lines(
		"0 0 16 16",
		"#ACA9BB",
		0.95,
		'<rect x="2.2" y="3" width="11.6" height="10.8" rx="1.8"/><path d="M5.2 2.2v1.9M10.8 2.2v1.9M2.2 6.3h11.6"/><path d="M5.2 8.7h.01M8 8.7h.01M10.8 8.7h.01M5.2 11.3h.01M8 11.3h.01M10.8 11.3h.01" stroke-width="1.4"/>',
	),
	newcalendaricon: lines(
		"0 0 20 21",
		"#ACA9BB",
		1.3,
		'<rect x="1.5" y="3" width="17" height="16" rx="3"/><path d="M6 1v4M14 1v4M1.5 8h17"/><path d="M6 11.5h.01M10 11.5h.01M14 11.5h.01M6 15.3h.01M10 15.3h.01M14 15.3h.01" stroke-width="2"/>',
	),
	sessionIcon: filledCalendar,
	calendarfilledIcon: filledCalendar,
	successCalender: {
		viewBox: "0 0 52 50",
		svg: '<rect x="1" y="5" width="44" height="40" rx="5" fill="#F1F2F2"/><path d="M6 5h34a5 5 0 0 1 5 5v6H1v-6a5 5 0 0 1 5-5z" fill="#26A9E0"/><path d="M9.5 2.5v6M18.5 2.5v6M27.5 2.5v6M36.5 2.5v6" stroke="#F1F2F2" stroke-width="3" stroke-linecap="round"/><g fill="#D1D3D4"><circle cx="18" cy="23" r="2.3"/><circle cx="27" cy="23" r="2.3"/><circle cx="36" cy="23" r="2.3"/><circle cx="9" cy="30.5" r="2.3"/><circle cx="18" cy="30.5" r="2.3"/><circle cx="27" cy="30.5" r="2.3"/><circle cx="36" cy="30.5" r="2.3"/><circle cx="9" cy="38" r="2.3"/><circle cx="18" cy="38" r="2.3"/><circle cx="27" cy="38" r="2.3"/></g><circle cx="40.5" cy="38.5" r="11" fill="#4FE765"/><path d="m35.6 38.8 3.4 3.4 6.5-7" fill="none" stroke="#FFFFFF" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>',
	},
	newContactIkon: {
		viewBox: "0 0 40 40",
		svg: '<path d="M4 14h29v8.2A11.5 11.5 0 0 0 18.7 36H8a4 4 0 0 1-4-4z" fill="#61EA75"/><path d="M8 5.5h21a4 4 0 0 1 4 4V14H4V9.5a4 4 0 0 1 4-4z" fill="#26A9E0"/><path d="M11.5 3v6M25.5 3v6" stroke="#DFEFFF" stroke-width="2.8" stroke-linecap="round"/><path fill-rule="evenodd" d="M29.5 21.5a9 9 0 1 1 0 18 9 9 0 0 1 0-18zM25.81 28.36L26.01 27.06A.9 .9 0 0 1 26.26 26.56L27.36 25.46A.9 .9 0 0 1 27.77 25.23L29.27 24.83A.9 .9 0 0 1 29.73 24.83L31.23 25.23A.9 .9 0 0 1 31.66 25.49L32.76 26.69A.9 .9 0 0 1 33 27.3L33 28.6A.9 .9 0 0 1 32.88 29.05L32.18 30.25A.9 .9 0 0 1 31.95 30.51L30.81 31.39L30.3 32.4A.9 .9 0 0 1 28.7 31.6L29.3 30.4A.9 .9 0 0 1 29.55 30.09L30.71 29.19L31.2 28.36L31.2 27.65L30.51 26.9L29.5 26.63L28.47 26.91L27.74 27.63L27.59 28.64A.9 .9 0 0 1 25.81 28.36zM29.5 33.7a1.1 1.1 0 1 1 0 2.2 1.1 1.1 0 0 1 0-2.2z" fill="#FFD54D"/>',
	},
	donationProgram: drawn(
		"0 0 18.0000035 16",
		() =>
			`<path d="M1 3h16v12.3c0 .4-.3.7-.7.7H1.7c-.4 0-.7-.3-.7-.7z" fill="#C5CBD3"/><path d="M1 3h16v11.6c0 .4-.3.7-.7.7H1.7c-.4 0-.7-.3-.7-.7z" fill="#CED4DF"/><path d="M1 3h16v8.5L13.5 14.8H1.7a.7.7 0 0 1-.7-.7z" fill="#EDEBEB"/><path d="M17 11.5c-1-.5-2.2-.6-3.2-.2.3 1.1.2 2.4-.3 3.5z" fill="#DBDCDD"/><path d="M1.8 1.3h14.4c.5 0 .8.3.8.8v2.7H1V2.1c0-.5.3-.8.8-.8z" fill="#26A9E0"/><path d="M1 4.2h16v.6H1z" fill="#168DBF"/><g fill="#168DBF"><circle cx="5" cy="2.8" r=".9"/><circle cx="13" cy="2.8" r=".9"/></g><path d="M5 .5v2.3M13 .5v2.3" stroke="#666" stroke-width=".8" stroke-linecap="round"/><g transform="translate(8.3 10.3) scale(0.46)"><path d="${drop}" fill="#F15D5B"/><path d="M0-9.5C3.5-5 6.5-1.3 6.5 2.5A6.5 6.5 0 0 1 0 9C3-1 2-5 0-9.5z" fill="#E55A5A"/><circle cy="2.8" r="4.3" fill="#EDEBEB"/><path d="M1.8-1.1a4.3 4.3 0 0 1 0 7.8c1.6-2.6 1.6-5.2 0-7.8z" fill="#E2E2E2"/><path d="M0 .7v4.2M-2.1 2.8h4.2" stroke="#F15D5B" stroke-width="1.5"/></g>`,
	),
	clockIkon: lines("0 0 14 14", "#000000", 1, clock),
	grayclockIkon: lines("0 0 14 14", "#B5B5B5", 1, clock),
	stopWatchIKON: lines(
		"0 0 17 20",
		"#ACA9BB",
		1.2,
		'<circle cx="8.5" cy="12" r="7.2"/><path d="M8.5 4.8V1.5M6.3 1.2h4.4M13.8 5.6l1.5-1.5M8.5 7.7V12l2.7 2.7"/>',
	),
	insExipredIcon: lines(
		"0 0 20 20",
		"#C4C4C4",
		1.5,
		'<path d="M15.7 4.6A8.5 8.5 0 1 0 13 17.9M9.3 5.5V10L6.3 12.5M16.5 8v5.5M16.5 16.5h.01"/>',
	),
	CalenderBtnIcon: cellsPage("#7F7F7F"),
	calendarBlue: datePage(20, primary),
	whiteCalender: datePage(18, "#FFFFFF"),
	mytalvoCalender: timedPage(14, primary),
	appointment_calendar: timedPage(14, "#000000"),
	RecentAppointmentIcon: timedPage(18, "#58B899"),
	AddToCalendarIcon: {
		viewBox: "0 0 21 23",
		svg: '<g><g fill="none" stroke="#00B840" stroke-width="1.035"><rect x="1.185" y="3.3" width="18.63" height="18.63" rx="3.10500011"/><path d="M6.3 1v4.6M14.7 1v4.6" stroke-linecap="round"/></g><g fill="#00B840"><rect x="10" y="8" width="1" height="10" rx="0.5"/><rect x="5.5" y="12.5" width="10" height="1" rx="0.5"/></g></g>',
	},
};
