/*
 * Reads the five card inputs as text, a missing one as an empty string, and hands check one table
 * of steps. Within a field the last failed step supplies the message, so each emptiness step
 * stands after the format step: an empty cvv fails both and gets EnterCvv.
 */
import { isRTL } from "../../platform/direction";
import { check, type Form } from "./check";

const blank = /\s/g;

/** The first fault of each field, all of them at once. Whether a card exists, only its bank knows. */
export async function saveCardValidation(
	form: Form<"cName" | "cNum" | "expiryMonth" | "expiryYear" | "cvv">,
) {
	const text = (field: keyof typeof form) => String(form[field] ?? "");
	const name = text("cName").trim();
	const number = text("cNum").replace(blank, "");
	const month = text("expiryMonth");
	const year = text("expiryYear");
	const cvv = text("cvv");
	// Two digits, as the year is typed: in 2026 this is 26, so "25" fails and "26" passes.
	const thisYear = new Date().getFullYear() % 100;
	return check(
		["cName", "cNum", "expiryMonth", "expiryYear", "cvv"],
		[
			[
				"cName",
				!/^[a-z\s]*$/i.test(name),
				"",
				isRTL ? "اسم حامل البطاقة غير صالح" : "Invalid card holder name",
			],
			["cName", !name, "EnterCardName"],
			["cNum", !/^\d*$/.test(number), "InvalidCardNumber"],
			["cNum", !number, "EnterCardNumber"],
			["expiryMonth", !/^(0?[1-9]|1[0-2])$/.test(month), "InvalidExpiryMonth"],
			["expiryMonth", !month, "EnterExpiryMonth"],
			[
				"expiryYear",
				!/^\d{2,}$/.test(year) || Number(year) < thisYear,
				"InvalidExpiryYear",
			],
			["expiryYear", !year, "EnterExpiryYear"],
			["cvv", !/^\d{3,}$/.test(cvv), "InvalidCvv"],
			["cvv", !cvv, "EnterCvv"],
		],
	);
}
