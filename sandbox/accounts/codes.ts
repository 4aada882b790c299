import type { Call } from "../call.ts";
import { Refusal, refuse } from "../reply.ts";

const CODE = "1234";
const TRIES = 5;

/** How many tries are left for the code that went to a number. */
const sent = ({ world }: Call) =>
	world.keep("codes", () => new Map<string, number>());

const masked = (pc: unknown, ph: unknown) =>
	`+${pc} ${String(ph).slice(0, 2)}•••••${String(ph).slice(-2)}`;

/** Returns what the user is told. */
export function sendCode(call: Call, pc: unknown, ph: unknown): string {
	sent(call).set(`${pc} ${ph}`, TRIES);
	const number = `\u2066${masked(pc, ph)}\u2069`;
	return call.text(
		`We sent a code to ${number}`,
		`أرسلنا رمز التحقق إلى ${number}`,
	);
}

/** Ends the request unless this is the code that was sent to the number. */
export function takeCode(call: Call, pc: unknown, ph: unknown, code: unknown) {
	const number = `${pc} ${ph}`;
	const left = sent(call).get(number);
	if (!left) {
		throw new Refusal(
			refuse(
				1001,
				call.text(
					"This code has expired. Please request a new one.",
					"انتهت صلاحية الرمز. اطلب رمزاً جديداً.",
				),
			),
		);
	}
	if (String(code) !== CODE) {
		sent(call).set(number, left - 1);
		throw new Refusal(
			refuse(
				1001,
				call.text(
					"That code is not right. Please check it and try again.",
					"الرمز غير صحيح. تحقق منه وحاول مرة أخرى.",
				),
			),
		);
	}
	sent(call).delete(number);
}
