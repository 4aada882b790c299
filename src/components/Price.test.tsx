import { expect, test } from "vitest";
import { draw, text } from "../../tests/drawn";
import { Price } from "./Price";

test.each([
	[1055, "SAR1,055"],
	["1055 SAR", "SAR1,055"],
	["\u2066-20.00\u2069 ر.س", "SAR\u2068-20.00\u2069"],
	["80 - 120", "SAR80 - 120"],
	["Free", "Free"],
	["15 %", "15 %"],
	["15٪", "15٪"],
	["80 ﷼", "SAR80"],
	["$ 100", "$ 100"],
	["-", "-"],
	[undefined, ""],
	["From 80 SAR a month", "From 80 SAR a month"],
	["From 80 SAR", "From 80 SAR"],
	["من 80 ر.س", "من 80 ر.س"],
	["100 USD", "100 USD"],
])("a price of %j has its currency once", (value, shown) => {
	draw(<Price value={value} />);
	expect(text()).toBe(shown);
});
