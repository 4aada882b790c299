import { beforeAll, beforeEach, expect, test } from "vitest";
import { today } from "../../../sandbox/care/days.ts";
import { careOf } from "../../../sandbox/care/visits.ts";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import type { Slot } from "../../services/search";
import { stores } from "../../stores";
import { ServicesType } from "../../utility/enums";
import {
	askDay,
	clashes,
	type PlannedSession,
	seriesRequest,
	without,
	withTime,
} from "./series";

const { bookings, talvo } = stores;

beforeAll(connect);

beforeEach(async () => {
	bookings.resetBookingContext();
	await signIn();
	talvo.setLocation({
		geoLat: 24.7136,
		geoLng: 46.6753,
		currLocationDetails: "Al Olaya, Riyadh 12214",
	});
});

const slot = (strt_tym: string): Slot => ({
	slt_id: strt_tym,
	strt_tym,
	end_tym: "",
	available: true,
});
const at = (date: string, strt_tym = ""): PlannedSession => ({
	date,
	strt_tym,
});

test.each([
	[
		"the visit's own time again",
		[at("2026-12-24", "10:00"), at("2026-12-26")],
		"10:00",
		true,
	],
	[
		"the time of a later visit",
		[at("2026-12-22"), at("2026-12-24", "10:00")],
		"10:00",
		true,
	],
	[
		"another time of that day",
		[at("2026-12-22"), at("2026-12-24", "10:00")],
		"11:00",
		false,
	],
	["the only visit's own time", [at("2026-12-24", "10:00")], "10:00", false],
])(
	"a time is refused when it is taken in the series: %s",
	(_, sessions, time, refused) => {
		expect(clashes(sessions, "2026-12-24", slot(time))).toBe(refused);
	},
);

test("a plan of 30 visits is booked as shown; one that someone else takes meanwhile is named, the others stay", async () => {
	bookings.setServiceInfo({
		service: ServicesType.NURSE_SESSION,
		serviceId: "ST0",
		empTypeId: "3",
	});
	bookings.setTasks(["941"]);
	bookings.selectedPatientDetails = {
		rel_id: "0",
		patientData: { rel_id: "0" },
	};
	const care = careOf(sandbox.world);
	const nurse = care.providers.find(({ kind }) => kind === "nurse");
	if (!nurse) throw new Error("no nurse");
	const req = { eid: nurse.facility.eid, sesn_id: "30", date: today() };
	const { response } = await bookings.getSessionDetails(req, false);
	const offered = [response?.actv_sesn, ...(response?.upcmg_sesn ?? [])];
	expect(offered).toHaveLength(30);

	const free = async (day: string) =>
		(await askDay(stores, req, day)).slots?.find(({ available }) => available);
	/** Days on which nobody comes give way to the next that has a time. */
	async function timed(session: PlannedSession, others: PlannedSession[]) {
		for (let ahead = 0; ; ahead += 1) {
			const day = new Date(Date.parse(session.date ?? "") + ahead * 86_400_000)
				.toISOString()
				.slice(0, 10);
			const found = await free(day);
			if (found && !clashes(others, day, found))
				return withTime(session, day, found);
		}
	}
	let plan: PlannedSession[] = [];
	for (const session of offered)
		plan = [...plan, await timed(session ?? {}, [...plan, {}])];

	const lost = plan[16];
	const rival = care.hold({
		account: "1002",
		rel_id: "0",
		provider: nurse,
		prd_id: "ST034",
		video: false,
		date: lost.date ?? "",
		slt_tym: lost.strt_tym ?? "",
		slt_id: String(lost.slct_slt_id),
		status: 0,
		items: [],
		price: 0,
		paid: true,
		reason: "",
		voice_note: "",
		addr: "",
		files: [],
		reports: [],
		rating: 0,
	});
	const book = () => {
		bookings.setSessionRequest(seriesRequest(stores, req, plan));
		return bookings.PreBookSubscrb(false);
	};
	const refused = await book();
	expect(refused.dataStatus).toBe(1003);
	expect(refused.message).toContain("17");
	const held = () =>
		care.visits
			.filter(({ account, heldUntil }) => account === "1001" && heldUntil)
			.map(({ date, slt_tym }) => `${date} ${slt_tym}`);
	expect(held()).toEqual([]);

	const { slots = [] } = await askDay(stores, req, lost.date ?? "");
	const before = plan;
	plan = without(plan, new Map([[lost.date ?? "", slots]]), "taken");
	expect(
		plan.flatMap(({ errorMsg }, index) => (errorMsg ? index : [])),
	).toEqual([16]);
	expect(plan.map(({ strt_tym }) => strt_tym)).toEqual(
		before.map(({ strt_tym }, index) => (index === 16 ? "" : strt_tym)),
	);

	plan = plan.with(16, await timed(plan[16], plan));
	const [photo, report] = ["photo.jpg", "report.pdf"].map((file_nme) => ({
		file_nme,
		url: `https://files.example/${file_nme}`,
	}));
	Object.assign(bookings.selectedPatientDetails, {
		symptomReason: "She fell",
		audioUrl: "https://files.example/note.aac",
		reportAttachments: [photo],
	});
	bookings.setmedicalReportList([{ apnt_id: "7", ...report }]);
	expect((await book()).dataStatus).toBe(1000);
	expect(held()).toEqual(
		plan.map(({ date, strt_tym }) => `${date} ${strt_tym}`),
	);
	expect(care.visits).toContain(rival);
	const ours = care.visits.find(
		({ account, heldUntil }) => account === "1001" && heldUntil,
	);
	expect(ours).toMatchObject({
		reason: "She fell",
		voice_note: "https://files.example/note.aac",
		files: [{ link: photo.url }],
		reports: [report],
	});
});
