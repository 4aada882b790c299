import type { LabHistoryPoint } from "../../services/appointments";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";

export const CHART_HEIGHT = 220;
const EDGE = 30;
const TOP = 30;
const BOTTOM = 190;
const ROWS = 4;
const ROW = 40;
/** Fewer leave columns empty; more make the picture scroll. */
const COLUMNS = 5;
const APART = 60;
const TILE = 28;

const months = "jan feb mar apr may jun jul aug sep oct nov dec".split(" ");

/** "05 Mar 24" */
function dayLabel(date = "") {
	const [year = "", month = "", day = ""] = date.split(/[-T]/);
	const name = months[Number(month) - 1];
	return [day, name && getString(`${name}_date_lbl_short`), year.slice(-2)]
		.filter(Boolean)
		.join(" ");
}

/** Labs write ">100" where they stop counting, and perhaps "1,050"; a text without a number is 0. */
const numberOf = (value: LabHistoryPoint["value"]) =>
	Number.parseFloat(
		String(value ?? "")
			.replace(/^\s*[<>≤≥]\s*/, "")
			.replace(/,(?=\d{3}(?!\d))/g, ""),
	) || 0;

/** Where everything of the chart stands, for a window so wide. */
export function chartOf(reports: LabHistoryPoint[], window: number) {
	const count = reports.length;
	const scrolls = count > COLUMNS;
	const width = scrolls ? APART * count : window - 70;
	const plot = width - 2 * EDGE;
	const values = reports.map(({ value }) => numberOf(value));
	const lowest = Math.min(...values);
	const range = Math.max(...values) - lowest || 1;
	const columns = Math.max(count, COLUMNS);
	const column = plot / (columns - 1);
	return {
		width,
		scrolls,
		column,
		/** The middle of each column. */
		columns: Array.from({ length: columns }, (_, at) => EDGE + at * column),
		points: reports.map(({ date, abnormalResult }, at) => ({
			x: count === 1 ? EDGE + plot / 2 : EDGE + (at * plot) / (count - 1),
			y: BOTTOM - (((values[at] ?? 0) - lowest) / range) * (BOTTOM - TOP),
			label: dayLabel(date),
			abnormal: abnormalResult === true,
		})),
	};
}

/** The browser inserts a drawing as markup, and dates come from outside. */
const escaped = (text: string) =>
	text.replace(/[<>&"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The chart as the inside of an SVG picture. Later shapes cover earlier ones. */
export function drawChart(
	{ width, column, columns, points }: ReturnType<typeof chartOf>,
	font: string,
) {
	const last = points.at(-1);
	return [
		`<rect width="${width}" height="${CHART_HEIGHT}" rx="16" fill="#f2f2f2"/>`,
		...Array.from({ length: ROWS }, (_, row) =>
			columns.map(
				(x) =>
					`<rect x="${x - column / 2}" y="${TOP + row * ROW}" width="${column}" height="${ROW}" fill="#f2f2f2" stroke="#dcdcdc" stroke-dasharray="2 2"/>`,
			),
		).flat(),
		...points.slice(1).map(({ x, y }, at) => {
			const from = points[at];
			return `<line x1="${from?.x}" y1="${from?.y}" x2="${x}" y2="${y}" stroke="#0984e3" stroke-width="2"/>`;
		}),
		...points.map(
			({ x, y, abnormal }) =>
				`<rect x="${x - TILE / 2}" y="${y - TILE / 2}" width="${TILE}" height="${TILE}" rx="6" fill="${abnormal ? "#fdecea" : "#e9fff6"}"/>`,
		),
		`<line x1="${last?.x}" y1="${TOP}" x2="${last?.x}" y2="${BOTTOM}" stroke="#00C853" stroke-width="1.5" stroke-dasharray="6 4"/>`,
		...points.map(
			({ x, y, abnormal }) =>
				`<circle cx="${x}" cy="${y}" r="5" fill="${abnormal ? "#EBC052" : "#00C19D"}" stroke="#fff" stroke-width="1.5"/>`,
		),
		...points.map(
			({ x, label }) =>
				`<text x="${x}" y="216" font-size="9" font-family="${font}" fill="#2d3436" text-anchor="middle">${isolated(escaped(label))}</text>`,
		),
	].join("");
}
