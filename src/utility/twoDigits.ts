/** "07"; a part of a unit does not count. */
export const twoDigits = (value: number) =>
	String(Math.floor(value)).padStart(2, "0");
