/*
 * Follows the money of a physiotherapy series through the app's own services: book, pay, confirm,
 * cancel one visit, then compare the wallet with what it held before. The steps depend on each
 * other, as the booking yields the reference to pay and confirm with, and the id to cancel.
 */
import { expect, test } from "vitest";
import { cancelAppointment } from "../src/services/appointments";
import { physioSubscrbSlot, postBookSlot } from "../src/services/bookings";
import { GetWalletTranscation } from "../src/services/profile";
import { ServicesType } from "../src/utility/enums";
import { connect, signIn } from "../tests/connect";
import { sandbox } from "../tests/sandbox";
import { plusDays, today } from "./care/days";
import { freeSlots } from "./care/slots";
import { careOf } from "./care/visits";

test("of a series that is paid for, one visit's share comes back, and the wallet has it", async () => {
	await connect();
	await signIn();
	const balance = async () =>
		Number((await GetWalletTranscation()).data.data.balance);
	const before = await balance();

	const care = careOf(sandbox.world);
	const therapist = care.providers.find(({ kind }) => kind === "physio");
	const date = plusDays(today(), 6);
	const [{ strt_tym }] = freeSlots(care.slots(therapist as never, date));
	const { data } = await physioSubscrbSlot({
		emp_id: therapist?.id,
		sess_id: "10",
		sessions: [{ date, strt_tym }],
		rel_id: "0",
		lat: "24.7",
		lon: "46.7",
	});
	const { paymentLink = "", ref_id, bookingid } = data.data;
	// The price is read from the payment link, so the test holds whatever the therapist charges.
	const total = Number(new URL(paymentLink).searchParams.get("amount"));
	await fetch(`${sandbox.url}/payment/pay`, {
		method: "POST",
		headers: { "content-type": "application/json" },
		body: JSON.stringify({ ref: ref_id }),
	});
	const { data: confirmed } = await postBookSlot(
		{ ref_id },
		ServicesType.PHYSIOTHERAPIST_SESSION,
	);
	const { priceObj } = confirmed.data;
	// The last row of the confirmed prices must equal the amount in the link.
	expect(Number(priceObj?.at(-1)?.value)).toBeCloseTo(total);
	await cancelAppointment({ apnt_id: String(bookingid), resch_cancel: false });
	// One visit's share is a tenth: of 900 paid, 90 would come back.
	expect((await balance()) - before).toBeCloseTo(total / 10);
});
