/*
 * Tests when a visit may write its reports into the bookings store, which a booking below or above
 * its page uses as well. Each test starts with a visit that has one report in the sandbox and a
 * booking that has another in the store. The tests then load, share or close, switch isInFront by
 * hand to stand for a page lying above, and read the store's list to see whose reports are there.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { careOf } from "../../../../sandbox/care/visits";
import { connect, signIn } from "../../../../tests/connect";
import { sandbox } from "../../../../tests/sandbox";
import { stores } from "../../../stores";
import { USER_TYPE } from "../../../utility/enums";
import { createVisit } from "./visit";

const { bookings } = stores;
const report = { apnt_id: "1", url: "https://x.y/a.pdf" };
const ofBooking = { apnt_id: "2", url: "https://x.y/b.pdf" };
let apnt_id = "";

beforeAll(connect);
beforeEach(async () => {
	await signIn();
	const [sara] = sandbox.world.accounts;
	const [visit] = careOf(sandbox.world).of(sara);
	visit.reports = [report];
	apnt_id = visit.apnt_id;
	// Set before a test calls createVisit, which notes it as the values that close gives back.
	bookings.setmedicalReportList([ofBooking]);
});
const urls = () => bookings.getMedicalReportList.map(({ url }) => url);

test("the reports of a visit reach no booking that lies above its page", async () => {
	let inFront = true;
	const visit = createVisit(stores, apnt_id, { isInFront: () => inFront });
	await visit.renew();
	expect(urls()).toEqual([report.url]);

	// From here another page lies above: update still loads, but the record waits in the visit
	// until handOver is called with the page in front.
	inFront = false;
	bookings.setmedicalReportList([ofBooking]);
	await visit.update();
	expect(urls()).toEqual([ofBooking.url]);
	inFront = true;
	visit.handOver();
	expect(urls()).toEqual([report.url]);
});

test("what was shared with a visit stays, whatever is told of it meanwhile", async () => {
	let inFront = true;
	const visit = createVisit(stores, apnt_id, { isInFront: () => inFront });
	await visit.renew();
	const [sara] = sandbox.world.accounts;
	const stored = careOf(sandbox.world).of(sara)[0];
	const third = { ...report, url: "https://x.y/c.pdf" };

	visit.chooseReports();
	inFront = false;
	// This answer knows just the first report. It waits as unshared, and handOver has to drop it
	// rather than put it over the two that are set below.
	await visit.update();
	stored.reports = [report, ofBooking];
	bookings.setmedicalReportList(stored.reports);
	inFront = true;
	visit.handOver();
	expect(urls()).toEqual([report.url, ofBooking.url]);

	// The page was told of a failure, but only the answer was lost.
	visit.chooseReports();
	// Stored without the bookings being told. The handOver below keeps their list at first and
	// brings the third report only once its own load has answered, hence the wait.
	stored.reports = [report, ofBooking, third];
	visit.handOver();
	await vi.waitFor(() => expect(urls()).toContain(third.url));
});

test("a booking below a visit has its own reports back, whatever was shared with the visit", async () => {
	const visit = createVisit(stores, apnt_id);
	await visit.renew();
	bookings.setmedicalReportList([]);
	// Makes the emptied list the visit's own, so that close finds it unchanged and puts the
	// earlier values back.
	visit.claimReports();
	visit.close();
	expect(urls()).toEqual([ofBooking.url]);
});

test("a visit that is over hands nothing to a booking", async () => {
	const visit = createVisit(stores, apnt_id, { state: "Completed" });
	// A completed visit keeps its record, but never marks it as something to hand over.
	await visit.renew();
	expect(visit.record?.apnt_id).toBe(apnt_id);
	expect(urls()).toEqual([ofBooking.url]);
});

test("a kind of provider that comes as a number opens the same page: the way into a consultation, chat, adding more", async () => {
	const answer = { status: 1000, data: { apnt_id, utid: 1 } };
	sandbox.controls.next("multiPatientappointmentHistory", {
		raw: JSON.stringify(answer),
	});
	const visit = createVisit(stores, apnt_id);
	await visit.renew();
	expect(visit.record?.utid).toBe(USER_TYPE.DOCTOR);
});
