import type { Call } from "../call.ts";
import { Status, type Visit } from "./visits.ts";

interface Reminder {
	times: string[];
	active: boolean;
}

/** Of one account: who looks after the condition, and what reminds of its medicines. */
export const programmeOf = (call: Call) => {
	const { personal } = call.account;
	const all = call.world.keep(
		"chronic care",
		() =>
			({}) as Record<
				string,
				{
					doctor?: string;
					asked: Record<string, boolean>;
					reasons: unknown[];
					reminders: Record<string, Reminder>;
					refills: Record<string, { left: number; at: number } | undefined>;
				}
			>,
	);
	const uid = String(personal.uid);
	all[uid] ??= { asked: {}, reasons: [], reminders: {}, refills: {} };
	return all[uid];
};

/** After a visit someone without a doctor of their own is asked whether it shall be this one. */
export function proposesDoctor(call: Call, visit: Visit) {
	if (!call.guest?.personal.is_chronic) return false;
	const { doctor, asked } = programmeOf(call);
	return (
		!doctor &&
		visit.video &&
		visit.status === Status.completed &&
		!asked[visit.apnt_id]
	);
}
