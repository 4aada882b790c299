/*
 * Builds the table of pictures for records, reports, prescriptions and attachments. Three families
 * share a base: checklist takes a badge as a string, prescription takes a callback for its
 * capsules, and board and page return or hold plain markup that entries extend inside their own
 * drawn callback. In each family the base comes first and the additions follow, because later SVG
 * elements cover earlier ones. Pictures in one stroke colour use lines or inkLines, and the
 * remaining ones spell out their groups with a fill or stroke for each part.
 */
import { drawn, inkLines, lines } from "./draw";
import type { IconTable } from "./entry";
import { heart } from "./medical";

/** A clipboard with a list of ticked lines, and a badge over its lower right corner. */
const checklist = (viewBox: string, badge: string) =>
	drawn(
		viewBox,
		() =>
			`<rect x="0" y="1" width="12" height="14.5" rx="1.5" fill="#665F75"/><path d="M1.5 1H2v14.5h-.5A1.5 1.5 0 0 1 0 14v-11.5A1.5 1.5 0 0 1 1.5 1z" fill="#585465"/><path d="M1.3 2.6h9.4v11.5H1.3z" fill="#F0EDFF"/><path d="M1.3 2.6h1.2v11.5H1.3z" fill="#D5D4FF"/><path d="M3.5 1.3h1.1a1.45 1.45 0 0 1 2.8 0h1.1c.4 0 .7.3.7.7v1.5H2.8V2c0-.4.3-.7.7-.7z" fill="#F9996E"/><path d="M3.5 1.3h.6v2.2H2.8V2c0-.4.3-.7.7-.7z" fill="#F38054"/><circle cx="6" cy="1.6" r=".5" fill="#585465"/><path d="M2.9 4.9h2v2h-2zM2.9 7.9h2v2h-2z" fill="#05DBB7"/><path d="m3.3 5.9.5.5.8-1M3.3 8.9l.5.5.8-1" fill="none" stroke="#FCE299" stroke-width=".4" stroke-linecap="round" stroke-linejoin="round"/><path d="M5.8 5.6h3.8v.7H5.8zM5.8 8.6h3.8v.7H5.8zM2.5 10.9h4.7v.7H2.5zM2.5 12.4h3.8v.7H2.5z" fill="#D5D4FF"/><path d="M1.9 10.9h.6v.7h-.6zM1.9 12.4h.6v.7h-.6z" fill="#BABBF2"/>${badge}`,
	);
/**
 * One entry object, shared by compleatedIcon and uppcommingIcon, so a change here alters both. The
 * badge has its centre at 12.75 and a radius of 3.25, so it ends exactly at 16, the right and
 * bottom edge of the box, and begins at 9.5, over the board that is 12 wide. Moving or enlarging
 * it needs a larger viewBox as well, or its rim is cut off. The tick follows the disc so that it
 * stays visible.
 */
const completed = checklist(
	"0 0 16 16",
	'<circle cx="12.75" cy="12.75" r="3.25" fill="#26A9E0"/><path d="m11.3 12.9 1 1 1.9-2.2" fill="none" stroke="#F0EDFF" stroke-width=".8" stroke-linecap="round" stroke-linejoin="round"/>',
);

/**
 * The board keeps a margin of 1 on both sides and the clip is drawn round x 0, then moved to the
 * middle. For a width of 17 the board runs from 1 to 16 and the clip sits at 8.5. The clip spans
 * 4.2 to each side whatever the width, so a board narrower than about 11 would be overhung by it.
 * It reaches down to y 6.3, so contents belong below that. newReportIcon uses a box 2 wider than
 * its board, which gives its plus room to stick out on the right.
 */
const board = (width: number, clip: string) =>
	`<rect x="1" y="2.5" width="${width - 2}" height="18.5" rx="3" fill="#CDECFB"/><path transform="translate(${width / 2})" d="M-3 2.5h.9a2.2 2.2 0 0 1 4.2 0H3c.7 0 1.2.5 1.2 1.2v1.4c0 .7-.5 1.2-1.2 1.2h-6c-.7 0-1.2-.5-1.2-1.2V3.7c0-.7.5-1.2 1.2-1.2z" fill="${clip}"/>`;

/**
 * A finished string and not a function, since both users have the same 20 by 27 box and need no
 * variation. The sheet has its upper right corner cut off from (13, 1) to (19, 7), and the green
 * fold starts with the same slanted edge, so those numbers must change together or a gap opens
 * between them. The fold ends at y 7, and the contents of both users start lower than that. They
 * must also come after this markup, or the sheet would cover them.
 */
const page =
	'<path d="M3.5 1H13l6 6v16.5A2.5 2.5 0 0 1 16.5 26h-13A2.5 2.5 0 0 1 1 23.5v-20A2.5 2.5 0 0 1 3.5 1z" fill="#CDECFB"/><path d="m13 1 6 6h-4.5A1.5 1.5 0 0 1 13 5.5z" fill="#00B37A"/>';

/**
 * Two halves meet at x 0, each reaching 4.8 outwards, so the capsule is 9.6 long and 4.8 thick
 * round its own origin. The place argument is a whole transform list: with translate before
 * rotate, the capsule turns about its centre and then moves there. A negative angle turns it
 * anticlockwise, so at -50 the right half points to the upper right. In both prescriptions the
 * second capsule is painted over the first, and the boxes are only slightly larger than the reach
 * of the capsules, so moving one means checking the viewBox.
 */
const capsule = (place: string, left: string, right: string) =>
	`<g transform="${place}"><path d="M0-2.4h-2.4a2.4 2.4 0 0 0 0 4.8H0z" fill="${left}"/><path d="M0-2.4h2.4a2.4 2.4 0 0 1 0 4.8H0z" fill="${right}"/></g>`;

/** A board with text lines and a plus, and what lies over its lower right corner. */
const prescription = (viewBox: string, capsules: () => string) =>
	drawn(
		viewBox,
		() =>
			`<path d="M3.5 2.5h12A2.5 2.5 0 0 1 18 5v16.5a2.5 2.5 0 0 1-2.5 2.5h-12A2.5 2.5 0 0 1 1 21.5V5a2.5 2.5 0 0 1 2.5-2.5z" fill="#CDECFB"/><path d="M6 2.5h1.3a2.3 2.3 0 0 1 4.4 0H13c.6 0 1 .4 1 1v1.3c0 .6-.4 1-1 1H6c-.6 0-1-.4-1-1V3.5c0-.6.4-1 1-1z" fill="#00B37A"/><path d="M4.5 9.2h9.8M4.5 12.2h9.8M4.5 15.2h4.2" stroke="#26A9E0" stroke-width="1.2" stroke-linecap="round"/><path d="M11.7 16.3v4.4M9.5 18.5h4.4" stroke="#00B37A" stroke-width="1.3" stroke-linecap="round"/>${capsules()}`,
	);

/**
 * The imported heart is path data and must go in a d attribute, unlike page, which is markup. In
 * unMarkedIcon the exclamation mark is a pair of holes in the disc, coloured by the pale rectangle
 * painted before it. The halves in RediologyIcon run 0.05 past their mirror axis, so they overlap
 * and show no seam. In presReport, lines only 0.01 long become dots because of their round caps.
 * The bars of myProgram all end at y 18.5, so a new height needs a new y, as in 9.5 + 9 and 1.5 +
 * 17.
 */
export const records: IconTable = {
	record: {
		viewBox: "0 0 22 25",
		svg: '<rect x="1" y="2.5" width="20" height="22" rx="3.5" fill="#CDECFB"/><path d="M7.5 2.5h1.2a2.5 2.5 0 0 1 4.6 0h1.2c.8 0 1.3.5 1.3 1.3v1.7c0 .8-.5 1.3-1.3 1.3h-7c-.8 0-1.3-.5-1.3-1.3V3.8c0-.8.5-1.3 1.3-1.3z" fill="#00B37A"/><path d="M7.5 14.7h7" stroke="#26A9E0" stroke-width="2" stroke-linecap="round"/>',
	},
	medical: drawn(
		"0 0 20 22",
		() =>
			`${board(20, "#26A9E0")}<path transform="translate(10 13.7) scale(.56)" d="${heart}" fill="#00B37A"/>`,
	),
	lifestyle: drawn(
		"0 0 20 22",
		() =>
			`${board(20, "#00B37A")}<g fill="#26A9E0"><circle cx="5.8" cy="11.5" r="1.2"/><circle cx="5.8" cy="16" r="1.2"/><rect x="8.5" y="10.7" width="6.8" height="1.6" rx=".8"/><rect x="8.5" y="15.2" width="6.8" height="1.6" rx=".8"/></g>`,
	),
	newReportIcon: drawn(
		"0 0 19 22",
		() =>
			`${board(17, "#00B37A")}<g fill="#26A9E0"><rect x="4" y="9" width="9" height="1.4" rx=".7"/><rect x="4" y="12.2" width="9" height="1.4" rx=".7"/><rect x="4" y="15.4" width="4.5" height="1.4" rx=".7"/></g><path d="M14.8 14v6M11.8 17h6" stroke="#00B37A" stroke-width="1.8" stroke-linecap="round"/>`,
	),
	RediologyIcon: {
		viewBox: "0 0 19 24",
		svg: '<rect width="19" height="24" rx="3" fill="#CDECFB"/><g transform="translate(8.9 9.3) rotate(225)" fill="#00B37A"><path d="M.05.9C-.5 0-1.5-.4-2.4-.1c-1.6.5-2 2.4-.9 3.6.8.8 1.4 1.5 1.4 2.6V10.5h1.95z"/><path transform="scale(-1 1)" d="M.05.9C-.5 0-1.5-.4-2.4-.1c-1.6.5-2 2.4-.9 3.6.8.8 1.4 1.5 1.4 2.6V10.5h1.95z"/></g><g transform="translate(7.3 11.8)"><path d="M.05.9C-.5 0-1.5-.4-2.4-.1c-1.6.5-2 2.4-.9 3.6.8.8 1.4 1.5 1.4 2.6V10.5h1.95z" fill="#7BD8FF"/><path transform="scale(-1 1)" d="M.05.9C-.5 0-1.5-.4-2.4-.1c-1.6.5-2 2.4-.9 3.6.8.8 1.4 1.5 1.4 2.6V10.5h1.95z" fill="#7ED9FF"/></g><path d="M12.7 15.5h3M12.7 18h3M12.7 20.5h3" stroke="#26A9E0" stroke-width="1.1" stroke-linecap="round"/>',
	},
	LabResultIcon: {
		viewBox: "0 0 22.0000005 24",
		svg: '<rect width="17.5" height="22" rx="3" fill="#CDECFB"/><path d="M3.5 4.2h7M6.8 12h5.5M6.8 15.7h3" stroke="#26A9E0" stroke-width="1.2" stroke-linecap="round"/><g fill="#26A9E0"><circle cx="4.2" cy="12" r=".9"/><circle cx="4.2" cy="15.7" r=".9"/></g><path d="M5.7 6.3v3.4M4 8h3.4" stroke="#00B37A" stroke-width="1.2" stroke-linecap="round"/><path d="M14.2 10.5h3.6v4.2a5 5 0 1 1-3.6 0z" fill="#F9F9F9"/><path d="M11.1 18.8h9.8a4.9 4.9 0 0 1-9.8 0z" fill="#00B37A"/><rect x="13.4" y="8.7" width="5.2" height="2.4" rx=".8" fill="#26A9E0"/>',
	},
	medicalReportIcon: lines(
		"0 0 12 12",
		"#000",
		0.6,
		'<path d="M1.2 10.8V4.2c0-.5.3-.8.8-.8h.8M9.7 5.7V4.6M1.2 10.8 2.6 6.2c.1-.3.3-.5.7-.5h7.3c.5 0 .9.5.7 1l-1.3 4c-.1.3-.3.5-.7.5H1.6c-.3 0-.5-.2-.4-.4zM2.8 5.6V1.5c0-.5.3-.8.8-.8h5.3c.5 0 .8.3.8.8v4.1"/><circle cx="4.8" cy="2.5" r=".65"/><path d="M3.7 4.8c0-.7.4-1 1.1-1s1.1.3 1.1 1M7.1 2.2h1.3M7.1 3.6h1.3M6.5 7.1v2.6M5.2 8.4h2.6"/>',
	),
	viewIcon: inkLines(
		"0 0 11 15",
		"#26A9E0",
		0.85,
		'<path d="M3.3 2H1.9C1.2 2 .7 2.5.7 3.2v9.9c0 .7.5 1.2 1.2 1.2h7.2c.7 0 1.2-.5 1.2-1.2V3.2c0-.7-.5-1.2-1.2-1.2H7.7"/><path d="M3.9.7h3.2c.4 0 .6.2.6.6v1.3c0 .4-.2.6-.6.6H3.9c-.4 0-.6-.2-.6-.6V1.3c0-.4.2-.6.6-.6zM5.5 5.3v3M4 6.8h3M2.8 10.2h5.4M2.8 12.1h3.4"/>',
	),
	compleatedIcon: completed,
	uppcommingIcon: completed,
	unMarkedIcon: checklist(
		"0 0 15 16",
		'<rect x="11.4" y="10.8" width="1.2" height="4.4" fill="#FFF7EC"/><path fill-rule="evenodd" d="M12 10a3 3 0 1 1 0 6 3 3 0 0 1 0-6zm0 1.1a.42.42 0 0 0-.42.42v1.86a.42.42 0 0 0 .84 0v-1.86a.42.42 0 0 0-.42-.42zm0 2.95a.45.45 0 1 0 0 .9.45.45 0 0 0 0-.9z" fill="#FBCF68"/>',
	),
	PrescriptionIcon: prescription(
		"0 0 23.4489936 24.4489936",
		() =>
			capsule("translate(18.9 15.4) rotate(-50)", "#C4FFEC", "#00B37A") +
			capsule("translate(18.3 21.3) rotate(-8)", "#00B37A", "#CDECFB"),
	),
	presDownloadIcon: prescription(
		"0 0 24.9847722 26.0150823",
		() =>
			capsule("translate(20.5 17.2) rotate(-62)", "#C4FFEC", "#00B37A") +
			capsule("translate(19.5 21.8) rotate(14)", "#00B37A", "#CDECFB"),
	),
	DocumentIcon: drawn(
		"0 0 20 27",
		() =>
			`${page}<path d="M5 10.5h4M5 14h10M5 17.5h10M5 21h10" stroke="#26A9E0" stroke-width="1.3" stroke-linecap="round"/>`,
	),
	meicalOtherIcons: drawn(
		"0 0 20 27",
		() =>
			`${page}<g fill="#26A9E0"><circle cx="6" cy="15.5" r="1.3"/><circle cx="10" cy="15.5" r="1.3"/><circle cx="14" cy="15.5" r="1.3"/></g>`,
	),
	vccnCertificateIcon: lines(
		"0 0 11.3107906 16",
		"#26A9E0",
		0.46875,
		'<path d="M3.2 11.7H1.7c-.6 0-1-.4-1-1V1.6c0-.6.4-1 1-1h7.9c.6 0 1 .4 1 1v9.1c0 .6-.4 1-1 1H8.1M5.65 1.7v1.6M4.85 2.5h1.6M3.2 4.5h4.9M3.9 5.8h3.5M2 8h.9M2 9.5h.7M8.4 8h.9M8.6 9.5h.7M4.2 13v2.6l1.45-.8 1.45.8V13"/><path d="M5.65 6.9c.8.6 1.6.9 2.5.9.2 2.6-.6 4.4-2.5 5.5-1.9-1.1-2.7-2.9-2.5-5.5.9 0 1.7-.3 2.5-.9z"/><circle cx="5.65" cy="10" r=".75"/><path d="M5.65 8.5v.5M5.65 11v.5M4.15 10h.5M6.65 10h.5M4.6 8.95l.3.3M6.4 10.75l.3.3M6.7 8.95l-.3.3M4.9 10.75l-.3.3" stroke-width=".35"/>',
	),
	presReport: {
		viewBox: "0 0 25 25",
		svg: '<path d="M3.5 1h11A2.5 2.5 0 0 1 17 3.5V19l-4.5 5h-9A2.5 2.5 0 0 1 1 21.5v-18A2.5 2.5 0 0 1 3.5 1z" fill="#CDECFB"/><path d="M17 19h-3a1.5 1.5 0 0 0-1.5 1.5V24z" fill="#26A9E0"/><g stroke="#26A9E0" stroke-width="1.3" stroke-linecap="round"><path d="M9 3.3v4M7 5.3h4M7.5 11h6M7.5 14.5h6M7.5 18h3"/><path d="M4.5 11h.01M4.5 14.5h.01M4.5 18h.01" stroke-width="1.8"/></g><circle cx="21.3" cy="6.3" r="2.7" fill="#19BA8A"/><path d="M18.6 16.5v-3.3a2.7 2.7 0 0 1 5.4 0v3.3z" fill="#19BA8A"/><path d="M18.6 16.5H24v3.3a2.7 2.7 0 0 1-5.4 0z" fill="#CDECFB"/>',
	},
	newPresIcon: {
		viewBox: "0 0 15 15",
		svg: '<g><g fill="none" stroke="#26A9E0" stroke-width=".9" stroke-linecap="round" stroke-linejoin="round"><path d="M9 2h1.3c.7 0 1.2.5 1.2 1.2v2.6M8.5 14H2.7c-.7 0-1.2-.5-1.2-1.2V3.2C1.5 2.5 2 2 2.7 2H4"/><path d="M4.8 1h3.4c.4 0 .7.3.7.7v.7c0 .4-.3.7-.7.7H4.8c-.4 0-.7-.3-.7-.7v-.7c0-.4.3-.7.7-.7z"/><path d="M3.5 9.7h4M3.5 11.7h2.7M8.7 12.6l.4-1.9 3-3a1 1 0 0 1 1.5 1.5l-3 3z"/></g><g fill="none" stroke="#4EE765" stroke-width=".8" stroke-linecap="round"><circle cx="6.5" cy="6.1" r="1.9"/><path d="M6.5 5.3v1.6M5.7 6.1h1.6"/></g></g>',
	},
	textNote: lines(
		"0 0 12 15",
		"#000000",
		0.9,
		'<path d="M4.5.7h5.3c.8 0 1.5.7 1.5 1.5v10.6c0 .8-.7 1.5-1.5 1.5H2.2c-.8 0-1.5-.7-1.5-1.5V4.5zM4.5.7v2.6c0 .7-.5 1.2-1.2 1.2H.7M3.2 7.5h3M3.2 9.6h5.6M3.2 11.7h5.6"/>',
	),
	appIdIcon: lines(
		"0 0 12 14",
		"#808080",
		0.8,
		'<path d="M2.2.7H8L11.3 4v7.8c0 .8-.7 1.5-1.5 1.5H2.2c-.8 0-1.5-.7-1.5-1.5V2.2C.7 1.4 1.4.7 2.2.7zM8 .7v2.1C8 3.5 8.5 4 9.2 4h2.1"/>',
	),
	IdIcon: lines(
		"0 0 12.1509021 15.9634021",
		"#626262",
		0.9,
		'<path d="M2.2.7h5.6l3.7 3.7v9.3c0 .9-.7 1.6-1.6 1.6H2.2c-.9 0-1.6-.7-1.6-1.6V2.3C.6 1.4 1.3.7 2.2.7zM7.8.7v2.5c0 .7.5 1.2 1.2 1.2h2.5"/>',
	),
	attachmentIcon: lines(
		"0 0 22 21",
		"#000000",
		1.4,
		'<path d="M16.5 6.7v7.8a5.5 5.5 0 0 1-11 0V6a3.8 3.8 0 0 1 7.6 0v8.3a2.1 2.1 0 0 1-4.2 0V7.2"/>',
	),
	newAttachmentIcon: lines(
		"0 0 18 20",
		"#666F73",
		1.4,
		'<g transform="rotate(45 9 10)"><path d="M13.8 6v8.2a4.8 4.8 0 0 1-9.6 0V5a3.3 3.3 0 0 1 6.6 0v8.7a1.8 1.8 0 0 1-3.6 0V6.5"/></g>',
	),
	invoiceIcon: lines(
		"0 0 11 15",
		"#007E54",
		0.9,
		'<path d="M.7 1.2 2.3 2.3 3.9 1l1.6 1.3L7.1 1l1.6 1.3 1.6-1.1v12.6L8.7 12.7 7.1 14l-1.6-1.3L3.9 14l-1.6-1.3L.7 13.8zM3 5.2h2.2M3 7.5h5M3 9.8h5"/>',
	),
	myProgram: {
		viewBox: "0 0 22 22",
		svg: '<g><g fill="#CDECFB"><rect x="1" y="9.5" width="3.8" height="9" rx="1"/><rect x="11.6" y="6.5" width="3.8" height="12" rx="1"/></g><g fill="#26A9E0"><rect x="6.3" y="1.5" width="3.8" height="17" rx="1"/><rect x="16.9" y="11.5" width="3.8" height="7" rx="1"/></g><rect y="19.7" width="22" height="1.5" rx=".75" fill="#00B37A"/></g>',
	},
};
