import { ink, line } from "../../scripts/pictures/ink.ts";

const circle = "M40 10a30 30 0 1 0 .1 0";
const drawings: Record<string, string> = {
	insurance: "M40 10L66 20V40Q66 60 40 70Q14 60 14 40V20ZM28 40l9 9l16-17",
	family:
		"M28 16a9 9 0 1 0 .1 0M56 24a7 7 0 1 0 .1 0M10 66Q10 44 28 44Q46 44 46 66M50 48Q70 44 70 66",
	blood: "M40 10Q62 38 62 50A22 22 0 0 1 18 50Q18 38 40 10Z",
	wallet:
		"M12 24H62Q68 24 68 30V62Q68 68 62 68H18Q12 68 12 62ZM12 24Q12 14 22 14H56M68 40H54A6 6 0 0 0 54 52H68",
	card: "M10 20H70V60H10ZM10 32H70M18 48H32",
	accounts: "M40 14a12 12 0 1 0 .1 0M16 68Q16 48 40 48Q64 48 64 68",
	doctors: "M40 66L16 42A15 15 0 0 1 40 24A15 15 0 0 1 64 42Z",
	prescriptions: "M20 10H60V70H20ZM30 26H50M30 38H50M30 50H42",
	refill: "M28 10H52V24H28ZM22 24H58V70H22ZM40 36V58M29 47H51",
	wishes: "M40 66L16 42A15 15 0 0 1 40 24A15 15 0 0 1 64 42Z",
	addresses:
		"M40 70Q16 44 16 32A24 24 0 0 1 64 32Q64 44 40 70ZM40 24a8 8 0 1 0 .1 0",
	country: `${circle}M10 40H70M40 10Q24 40 40 70Q56 40 40 10`,
	language: "M12 16H68V52H36L22 66V52H12ZM26 34H54",
	about: `${circle}M40 36V56M40 24V25`,
	privacy: "M20 36H60V68H20ZM28 36V26A12 12 0 0 1 52 26V36",
	terms: "M20 10H50L62 22V70H20ZM30 36H52M30 48H52M30 60H44",
	rate: "M40 10l9 20 21 2-16 14 5 21-19-11-19 11 5-21-16-14 21-2z",
	contact: "M10 20H70V60H10ZM10 22L40 44L70 22",
	add: `${circle}M40 26V54M26 40H54`,
	logout: "M46 14H16V66H46M34 40H70M58 28L70 40L58 52",
	license: "M40 10L66 20V40Q66 60 40 70Q14 60 14 40V20ZM40 28V52M28 40H52",
};

const colours: Record<string, string> = {
	logout: "#E2574C",
	license: "#00A885",
};

/** Small pictures beside the entries of the profile menu. */
export const menuIcons = Object.fromEntries(
	Object.entries(drawings).map(([name, path]) => [
		`menu-${name}`,
		line(path, colours[name] ?? ink.navy, 5),
	]),
);
