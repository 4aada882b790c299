import { isRTL } from "../platform/direction";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** Arabic has a form for one, for two, for three to ten, and for more. */
const units: [length: number, en: string, ar: string[]][] = [
	[365 * DAY, "year", ["سنة", "سنتين", "سنوات", "سنة"]],
	[30 * DAY, "month", ["شهر", "شهرين", "أشهر", "شهراً"]],
	[DAY, "day", ["يوم", "يومين", "أيام", "يوماً"]],
	[HOUR, "hour", ["ساعة", "ساعتين", "ساعات", "ساعة"]],
	[MINUTE, "minute", ["دقيقة", "دقيقتين", "دقائق", "دقيقة"]],
];

function inArabic(count: number, [one, two, few, many]: string[]) {
	if (count === 1) return `منذ ${one}`;
	if (count === 2) return `منذ ${two}`;
	// The last two digits decide, as in "103 days".
	const rest = count % 100;
	return `منذ ${count} ${rest >= 3 && rest <= 10 ? few : many}`;
}

/** How long ago a moment was, in words. Servers give UTC, mostly without saying so. */
export function timeAgo(time = "", now = Date.now(), arabic = isRTL): string {
	const plain = time.trim().replace(" ", "T");
	const marked = /(Z|[+-]\d\d:?\d\d)$/i.test(plain);
	const clock = plain.includes("T") ? plain : `${plain}T00:00:00`;
	const moment = Date.parse(marked ? plain : `${clock}Z`);
	if (Number.isNaN(moment)) return "";

	const passed = now - moment;
	for (const [length, en, ar] of units) {
		const count = Math.floor(passed / length);
		if (count < 1) continue;
		if (arabic) return inArabic(count, ar);
		return `${count} ${en}${count === 1 ? "" : "s"} ago`;
	}
	return arabic ? "الآن" : "Just now";
}
