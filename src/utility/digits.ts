/** Servers read 0 to 9 and a point; an Arabic keyboard may type ٠ to ٩ or ۰ to ۹, and ٫ before decimals. Every other character stays. */
export const plainDigits = (text: string) =>
	text
		.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) & 15))
		.replaceAll("٫", ".");
