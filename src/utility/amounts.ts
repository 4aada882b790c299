import { plainDigits } from "./digits";

/** One number, whatever stands around it: a comma parts thousands, never decimals. */
const ONE_AMOUNT =
	/^[^\d-]*?(-?(?:\d{1,3}(?:,\d{3})+(?:\.\d+)?|\d*\.?\d+))[^\d%]*$/;

/** What a server means by a price: 1250, "1,250.00" or "24.50 SAR". Nothing for what is no amount. */
export function amountOf(value: unknown): number | undefined {
	const [, found] = ONE_AMOUNT.exec(plainDigits(String(value ?? ""))) ?? [];
	return found === undefined ? undefined : Number(found.replaceAll(",", ""));
}

/** Something is to be paid, also where nobody can say how much. */
export const isPriced = (value?: number | string) =>
	Boolean(value) && amountOf(value) !== 0;

/** What so many of it cost. An amount that cannot be read stays as it was sent. */
export function timesPrice(value?: number | string, count = 1) {
	const amount = amountOf(value ?? 0);
	// Five times 19.99 is 99.95.
	return amount === undefined ? value : Math.round(amount * count * 100) / 100;
}

/** The same with its cents: 300 is "300.00". */
export function costOf(value?: number | string, count?: number): string {
	const cost = timesPrice(value, count);
	return typeof cost === "number" ? cost.toFixed(2) : String(cost);
}

const RIYALS = /^(?:SAR|SR|ر\.?س\.?|ريال|﷼)\s|\s(?:SAR|SR|ر\.?س\.?|ريال|﷼)$/gi;

/** The number of "1055 SAR", for whoever writes the currency beside it; any other text stays as it was sent. */
export function plainAmount(value?: number | string) {
	const amount = String(value)
		.replace(/[\u2066-\u2069]/g, "")
		.replace(RIYALS, "");
	return /^[+−-]?\d[\d.,]*$/.test(amount) ? amount : value;
}

/** One spelling for one sum: 4747.5 is "4,747.50". What is no plain number stays as it was sent. */
export function written(value?: number | string) {
	// What a server has added up may come as 600.1800000000001.
	const sum = String(value).replace(
		/\d+\.\d{6,}$/,
		(long) => `${timesPrice(long)}`,
	);
	const [, whole, cents] = /^([+−-]?\d+)(?:\.(\d{1,2}))?$/.exec(sum) ?? [];
	if (whole === undefined) return value;
	const parted = whole.replace(/\B(?=(\d{3})+$)/g, ",");
	return cents ? `${parted}.${cents.padEnd(2, "0")}` : parted;
}
