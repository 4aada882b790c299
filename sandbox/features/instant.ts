import { insuredPerson, insuredPrice } from "../accounts/memberships.ts";
import type { Handler, Handlers } from "../call.ts";
import { instantOf, PRICE } from "../care/instant.ts";
import { noVisit, ownVisit, refusal, type Visit } from "../care/visits.ts";
import { ok, type Reply } from "../reply.ts";
import { notCovered, payable } from "./bookings.ts";

/** For whoever has asked and paid. */
const own =
	(answer: (call: Parameters<Handler>[0], visit: Visit) => Reply): Handler =>
	(call) => {
		const visit = instantOf(call.world).of(call.account, call.body?.apnt_id);
		return visit ? answer(call, visit) : noVisit(call);
	};

/** A doctor right now. */
export const instant: Handlers = {
	instunt(call) {
		const { account, body, world } = call;
		if (body?.pid === undefined)
			return refusal(call, 1001, "Choose a patient", "اختر المريض");
		const left = body.insured
			? insuredPrice(insuredPerson(call, body.pid), PRICE)
			: PRICE;
		if (left === undefined) return notCovered(call);
		const visit = instantOf(world).ask(account.personal.uid, body);
		visit.price = left;
		const { paymentLink, ...ids } = payable(call, visit, visit.price);
		return ok({ ...ids, paymentLink: `${paymentLink}&aid=${visit.apnt_id}` });
	},
	/** After a visit of a laboratory: nothing is paid. */
	instLabfollowUp(call) {
		const { account, body, world } = call;
		const parent = ownVisit(call, body?.parent_apnt_id);
		if (!parent) return noVisit(call);
		const visit = instantOf(world).ask(account.personal.uid, {
			...body,
			pid: body.rel_id,
		});
		visit.paid = true;
		visit.price = 0;
		delete visit.heldUntil;
		// Nobody waits for a payment.
		instantOf(world).search();
		return ok({ app_id: visit.apnt_id });
	},
	waiting: own((call, visit) => {
		const request = instantOf(call.world);
		if (!request.status) request.search();
		return ok(request.record(call, visit));
	}),
	retryInstant: own((call, visit) => {
		const request = instantOf(call.world);
		request.search();
		return ok(request.record(call, visit));
	}),
	cancellInstant: own((call) => {
		// The app hears of it twice: as this answer, and as an event.
		setTimeout(() => instantOf(call.world).turn("cancel"), 200);
		return ok();
	}),
	confirmation: own((call, visit) =>
		ok(instantOf(call.world).record(call, visit)),
	),
};
