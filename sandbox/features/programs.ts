import type { Call, Handlers } from "../call.ts";
import { seriesGoesOn } from "../care/days.ts";
import { visitsOf } from "../care/donations.ts";
import { picture } from "../care/products.ts";
import { careOf, refusal, Status, whenOf } from "../care/visits.ts";
import { ok } from "../reply.ts";

/** The physiotherapy whose next visit waits on the home to be planned. */
const SERIES = "7701";
const SESSIONS = 5;

const words = (txt: string, clr = "#00315E", type?: string) => ({
	txt,
	clr,
	type,
});

/** What has become of each visit; the account holder's own series. */
function sessionsOf(call: Call) {
	const care = careOf(call.world);
	const therapist = care.find("2201");
	const planned = visitsOf(call, SERIES);
	const before = care
		.of(call.account)
		.filter(
			(visit) =>
				visit.prd_id === "ST02" &&
				!planned.includes(visit) &&
				visit.status !== Status.upcoming,
		)
		.slice(0, 2);
	const booked = [...before, ...planned];
	return Array.from({ length: SESSIONS }, (_, index) => {
		const visit = booked[index];
		const session = call.text(`Session ${index + 1}`, `الجلسة ${index + 1}`);
		if (visit)
			return {
				session,
				session_clr: "#00315E",
				status: visit.status,
				apnt_id: visit.apnt_id,
				apnt_clr: "#706E7C",
				date: whenOf(visit, call.arabic),
				date_clr: visit.status === Status.cancelled ? "#D81C1C" : "#706E7C",
			};
		return {
			session,
			session_clr: "#706E7C",
			status: 0,
			ScheduleLabel: call.text("To be planned", "بانتظار الموعد"),
			onclick: index === booked.length && Boolean(care.openSessions[SERIES]),
			con_date: seriesGoesOn(),
			sub_id: SERIES,
			utid: "2",
			emp_id: "2201",
			eid: therapist?.facility.eid,
			gnd: "A",
			name: therapist && call.text(...therapist.name),
			img: therapist && picture(call, therapist.img),
			dsgn: therapist && call.text(...therapist.title),
		};
	});
}

export const programs: Handlers = {
	getNewMyProgramList(call) {
		const { status, rel_id } = call.body ?? {};
		const { personal } = call.account;
		const own =
			personal.uid === "1001" &&
			[undefined, String(personal.rel_id)].includes(
				rel_id === undefined ? undefined : String(rel_id),
			);
		if (!own || status !== "upcoming") return ok([]);
		const done = sessionsOf(call).filter(({ ScheduleLabel }) => !ScheduleLabel);
		return ok([
			{
				type: "MSP",
				sub_id: SERIES,
				title: call.text("Physiotherapy", "العلاج الطبيعي"),
				sub_title: call.text("For your back", "لآلام الظهر"),
				pgrm_icon: picture(call, "service-physio"),
				pgrm_dtls: [
					{
						txt_arr: [
							words(String(done.length), "#0A75A6", "bold"),
							words(
								call.text(`of ${SESSIONS} planned`, `من ${SESSIONS} جلسات`),
							),
						],
					},
				],
			},
		]);
	},

	getNewMyProgramDetails(call) {
		const therapist = careOf(call.world).find("2201");
		if (
			call.account.personal.uid !== "1001" ||
			String(call.body?.sub_id) !== SERIES ||
			!therapist
		)
			return refusal(
				call,
				1001,
				"This program was not found",
				"لم يتم العثور على هذا البرنامج",
			);
		return ok({
			emp: {
				name: call.text(...therapist.name),
				image: picture(call, therapist.img),
				skill: call.text(...therapist.title),
				aboutSession: {
					aboutTitle: call.text("About your sessions", "عن جلساتك"),
					desc: call.text(
						"Exercises for a strong back, at your home.",
						"تمارين لتقوية الظهر في منزلك.",
					),
					majoringTitle: call.text("We work on", "نركز على"),
					majoringDetails: [
						call.text("Posture", "وضعية الجسم"),
						call.text("Strength", "القوة"),
					],
					durTitle: call.text("Each takes", "مدة الجلسة"),
					duration: call.text(
						`${therapist.minutes} minutes`,
						`${therapist.minutes} دقيقة`,
					),
				},
			},
			txt: call.text("Your sessions", "جلساتك"),
			pgrm_dtls: [{ txt_arr: [words(String(SESSIONS), "#0A75A6", "bold")] }],
			sessions: sessionsOf(call),
		});
	},
};
