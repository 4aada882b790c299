/*
 * Holds a fixed list of people in memory and answers who someone is from an identity number, with
 * the date of birth as an optional second check. A lookup gives back the matching entry or throws,
 * so callers never have to handle an empty result. A found entry can then be turned into the flat
 * field names of a patient record, which leaves the insurance fields behind. Whoever needs those
 * must read them from the entry itself.
 */
import type { Call } from "../call.ts";
import { Refusal, refuse } from "../reply.ts";

/** What the national identity service knows of a person. */
export interface Citizen {
	/**
	 * Kept as text and unique in the list. The lookup takes the first match, so a second entry
	 * with the same number would never be found.
	 */
	identity: string;
	/**
	 * Written as YYYY-MM-DD. It is compared as plain text, so the same day in another notation
	 * does not match.
	 */
	dob: string;
	gender: "M" | "F";
	/**
	 * Two capital letters, such as SA or EG; namesOf passes it on unchanged as natio.
	 */
	natio_id: string;
	/**
	 * The order matters, because namesOf reads by position: Noura, Abdullah, Al-Qahtani become fn,
	 * sn and ln.
	 */
	name: [first: string, second: string, last: string];
	/**
	 * Same order as the English name. Only the first and last parts get fields of their own; the
	 * second appears solely in ar_name, where all three are joined with spaces.
	 */
	arabic: [first: string, second: string, last: string];
	/** Who insures them, and under which membership ids. */
	insurer?: string;
	/**
	 * There can be more than one, as the entries with two ids show. People without an insurer have
	 * no list at all, not an empty one, so check before reading it.
	 */
	memberships?: string[];
	/** The memberships have run out. */
	lapsed?: boolean;
	/** The insurance has paid for as many consultations as it does in a year. */
	usedUp?: boolean;
}

/** The first five have no account yet and can be registered or added to a family. */
export const citizens: Citizen[] = [
	{
		identity: "1012345678",
		dob: "1995-03-12",
		gender: "F",
		natio_id: "SA",
		name: ["Noura", "Abdullah", "Al-Qahtani"],
		arabic: ["نورة", "عبدالله", "القحطاني"],
		insurer: "sidra",
		memberships: ["40118822"],
	},
	{
		identity: "1023456789",
		dob: "1988-07-25",
		gender: "M",
		natio_id: "SA",
		name: ["Khalid", "Omar", "Al-Zahrani"],
		arabic: ["خالد", "عمر", "الزهراني"],
		insurer: "midad",
		memberships: ["70225101", "70225102"],
	},
	{
		identity: "2034567890",
		dob: "1990-01-15",
		gender: "F",
		natio_id: "EG",
		name: ["Rania", "Mahmoud", "Hassan"],
		arabic: ["رانيا", "محمود", "حسن"],
		insurer: "rasikh",
		memberships: ["33009077"],
		lapsed: true,
	},
	{
		identity: "1134567890",
		dob: "2018-09-05",
		gender: "M",
		natio_id: "SA",
		name: ["Omar", "Faisal", "Al-Otaibi"],
		arabic: ["عمر", "فيصل", "العتيبي"],
	},
	{
		identity: "1001234567",
		dob: "1958-02-20",
		gender: "M",
		natio_id: "SA",
		name: ["Ahmed", "Saleh", "Al-Harbi"],
		arabic: ["أحمد", "صالح", "الحربي"],
		insurer: "rasikh",
		memberships: ["33008144"],
	},
	{
		identity: "1098765432",
		dob: "1991-04-18",
		gender: "F",
		natio_id: "SA",
		name: ["Sara", "Ahmed", "Al-Harbi"],
		arabic: ["سارة", "أحمد", "الحربي"],
		insurer: "sidra",
		memberships: ["40117731"],
	},
	{
		identity: "1087654321",
		dob: "1984-11-02",
		gender: "M",
		natio_id: "SA",
		name: ["Faisal", "Saad", "Al-Otaibi"],
		arabic: ["فيصل", "سعد", "العتيبي"],
	},
	{
		identity: "1006543210",
		dob: "1963-06-30",
		gender: "F",
		natio_id: "SA",
		name: ["Huda", "Ibrahim", "Al-Harbi"],
		arabic: ["هدى", "إبراهيم", "الحربي"],
		insurer: "sidra",
		memberships: ["40117755"],
	},
	{
		identity: "1145678901",
		dob: "2017-08-14",
		gender: "M",
		natio_id: "SA",
		name: ["Yousef", "Faisal", "Al-Otaibi"],
		arabic: ["يوسف", "فيصل", "العتيبي"],
		insurer: "sidra",
		memberships: ["40117733"],
	},
	{
		identity: "1156789012",
		dob: "2021-01-09",
		gender: "F",
		natio_id: "SA",
		name: ["Layan", "Faisal", "Al-Otaibi"],
		arabic: ["ليان", "فيصل", "العتيبي"],
	},
	{
		identity: "1067890123",
		dob: "1992-06-18",
		gender: "F",
		natio_id: "SA",
		name: ["Maha", "Turki", "Al-Dosari"],
		arabic: ["مها", "تركي", "الدوسري"],
		insurer: "dhilal",
		memberships: ["55013401", "55013402"],
	},
	{
		identity: "1078901234",
		dob: "1986-10-09",
		gender: "M",
		natio_id: "SA",
		name: ["Tariq", "Nasser", "Al-Shammari"],
		arabic: ["طارق", "ناصر", "الشمري"],
		insurer: "dhilal",
		memberships: ["55020011", "55020022"],
	},
	{
		identity: "1089012345",
		dob: "1979-12-01",
		gender: "M",
		natio_id: "SA",
		name: ["Salem", "Hamad", "Al-Mutlaq"],
		arabic: ["سالم", "حمد", "المطلق"],
		insurer: "midad",
		memberships: ["70331188"],
		usedUp: true,
	},
	{
		identity: "1090123456",
		dob: "1973-05-27",
		gender: "M",
		natio_id: "SA",
		name: ["Badr", "Saad", "Al-Anazi"],
		arabic: ["بدر", "سعد", "العنزي"],
		insurer: "sidra",
		memberships: ["40119900"],
	},
];

/** A person's data in the form of patient records. */
export const namesOf = ({ name, arabic, ...citizen }: Citizen) => ({
	fn: name[0],
	sn: name[1],
	ln: name[2],
	fn_ar: arabic[0],
	ln_ar: arabic[2],
	ar_name: arabic.join(" "),
	gnd: citizen.gender,
	dob: citizen.dob,
	natio: citizen.natio_id,
	identity: citizen.identity,
});

/** Ends the request when number and date of birth name nobody. A missing date is not compared. */
export function findCitizen(
	call: Call,
	identity: unknown,
	dob?: unknown,
): Citizen {
	// The number is turned into text first, so 1012345678 matches whether it arrives as a number
	// or a string, while undefined becomes "undefined" and matches nobody. An empty date counts as
	// not given. With a date, both must fit: 1012345678 with "1995-03-12" finds Noura, with
	// "1995-3-12" nobody.
	const found = citizens.find(
		(citizen) =>
			citizen.identity === String(identity) && (!dob || citizen.dob === dob),
	);
	// This is the list's own object, not a copy; changing it would change what later lookups
	// return.
	if (found) return found;
	// An unknown number and a wrong date end in the same refusal, so the answer does not tell
	// which of the two was wrong.
	throw new Refusal(
		refuse(
			1001,
			call.text(
				"The identity number and the date of birth do not match. Check them and try again, or enter the details yourself.",
				"رقم الهوية وتاريخ الميلاد غير متطابقين. تحقق منهما وحاول مرة أخرى، أو أدخل البيانات بنفسك.",
			),
			{
				title: call.text(
					"We could not verify this identity",
					"تعذر التحقق من الهوية",
				),
				tryagain: true,
			},
		),
	);
}
