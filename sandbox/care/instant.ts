import type { InstantConsultationRecord } from "../../src/services/bookings";
import type { Call } from "../call.ts";
import type { Account, World } from "../world.ts";
import { fromNow } from "./days.ts";
import { conclude } from "./outcomes.ts";
import { patientOf } from "./people.ts";
import { picture } from "./products.ts";
import type { Words } from "./providers.ts";
import { careOf, lengthOf, Status, type Visit } from "./visits.ts";

const states: Record<string, { info: Words; text: Words }> = {
	waiting: {
		info: ["We are finding you a doctor", "نبحث لك عن طبيب"],
		text: ["This takes a few minutes", "يستغرق ذلك بضع دقائق"],
	},
	retry: {
		info: ["All doctors are busy right now", "جميع الأطباء مشغولون حالياً"],
		text: ["Please try again", "يرجى المحاولة مرة أخرى"],
	},
	confirmed: {
		info: ["Dr. Layla Al-Qahtani", "د. ليلى القحطاني"],
		text: ["Your doctor is ready", "طبيبتك جاهزة الآن"],
	},
};

const DOCTOR = "2101";
export const PRICE = 115;
const clock = (time: number) => new Date(time).toISOString().slice(11, 19);

/** The one doctor who was asked for right away; without a state nobody has been. */
export class Instant {
	status = "";
	/** Seconds that the search lasts, and after which a doctor accepts; 0 leaves that to a test. */
	manners = { window: 120, accepts: 20 };
	private visit?: Visit;
	private begun = 0;
	private timers: ReturnType<typeof setTimeout>[] = [];
	private readonly world: World;

	constructor(world: World) {
		this.world = world;
	}

	get apnt_id() {
		if (!this.visit) {
			const paid = this.ask("1001", {});
			paid.paid = true;
			delete paid.heldUntil;
		}
		return this.visit?.apnt_id ?? "";
	}

	/** What was paid for, or is to be; it stands in no list before it has ended. */
	ask(account: string, body: Record<string, unknown>): Visit {
		const care = careOf(this.world);
		const provider = care.find(DOCTOR) ?? care.providers[0];
		const visit = care.hold({
			account,
			rel_id: String(body.pid ?? "0"),
			provider,
			prd_id: "ST11",
			video: true,
			...fromNow(0),
			minutes: 15,
			status: Status.upcoming,
			items: [],
			price: PRICE,
			paid: false,
			reason: String(body.reason ?? ""),
			voice_note: String(body.reason_att ?? ""),
			addr: "",
			files: [],
			reports: (body.medi_pres_att as Visit["reports"]) ?? [],
			rating: 0,
			request: body,
			atOnce: true,
		});
		this.visit = visit;
		this.status = "";
		return visit;
	}

	/** Asks all doctors for as long as the window lasts. */
	search() {
		const { window, accepts } = this.manners;
		this.status = "waiting";
		this.begun = Date.now();
		this.stop();
		const turn = (status: string, seconds: number) =>
			setTimeout(() => {
				// A reset has taken it out of the world.
				const stands = instantOf(this.world) === this;
				if (stands && this.status === "waiting") this.turn(status);
			}, seconds * 1000);
		this.timers = [turn("retry", window)];
		if (accepts) this.timers.push(turn("confirmed", accepts));
	}

	private stop() {
		for (const timer of this.timers) clearTimeout(timer);
	}

	/** Something happens to the request, and the app hears of it. */
	turn(status: string) {
		const { apnt_id } = this;
		this.status = status;
		if (this.visit && status === "cancel")
			Object.assign(this.visit, {
				status: Status.cancelled,
				atOnce: false,
				refund: this.visit.price,
			});
		else if (this.visit && !(status in states))
			conclude(this.world, this.visit);
		this.world.tell("ITC_EVENT", { status, apnt_id });
	}

	/** Whose it is; a stranger's is not found. */
	of({ personal }: Account, id: unknown): Visit | undefined {
		const { visit } = this;
		const known =
			visit?.apnt_id === String(id) && visit.account === personal.uid;
		return known && visit.paid ? visit : undefined;
	}

	record(call: Call, visit: Visit): InstantConsultationRecord {
		const { provider } = visit;
		const [rank, speciality] = call.text(...provider.title).split(/[,،]/);
		const patient = patientOf(call, call.account, visit.rel_id);
		const isRequestActive = this.status === "waiting";
		const accepted = this.status === "confirmed";
		return {
			apnt_id: visit.apnt_id,
			user_rel_id: visit.rel_id,
			name: patient.name,
			relation: patient.relation,
			isRequestActive,
			requestStartTime: clock(this.begun),
			requestEndTime: clock(this.begun + this.manners.window * 1000),
			status_msg: accepted
				? call.text(
						"Your doctor is waiting for you in the chat",
						"طبيبتك بانتظارك في المحادثة",
					)
				: isRequestActive
					? call.text(
							"We are asking the doctors who are free now",
							"نتواصل الآن مع الأطباء المتاحين",
						)
					: call.text("No doctor is free right now", "لا يوجد طبيب متاح الآن"),
			typeOfConsultation: call.text("Instant consultation", "استشارة فورية"),
			providingService: call.text("On video", "بالفيديو"),
			duration: String(lengthOf(visit)),
			reason: visit.reason,
			reson_att: visit.voice_note,
			curr_med_att: visit.files,
			medi_pres_att: visit.reports,
			infoNote: isRequestActive
				? ""
				: call.text(
						"All doctors are busy right now. Try again, or cancel and get your money back.",
						"جميع الأطباء مشغولون حالياً. حاول مرة أخرى، أو ألغِ الطلب واسترد المبلغ.",
					),
			...(accepted && {
				confirmationText: call.text(
					"Your consultation is confirmed",
					"تم تأكيد استشارتك",
				),
				first: {
					uid: provider.id,
					title: call.text(...provider.name),
					image: picture(call, provider.img),
					value: speciality.trim(),
				},
				speciality: rank,
				third: {
					title: call.text("Experience", "الخبرة"),
					value: call.text(
						`${provider.years} years`,
						`${provider.years} ${provider.years > 10 ? "سنة" : "سنوات"}`,
					),
				},
			}),
		};
	}
}

export const instantOf = (world: World) =>
	world.keep("instant", () => new Instant(world));

/** A doctor on video has finished with the patient, who is told where to read on. */
export function finish(world: World, apnt_id: unknown) {
	const visit = careOf(world).held(apnt_id);
	if (!visit?.video || visit.status !== Status.upcoming) return;
	if (visit.atOnce) instantOf(world).turn("completed");
	else conclude(world, visit);
	world.push({
		notification: {
			title: "Talvo",
			body: world.arabic
				? "تقرير زيارتك ووصفتك جاهزان"
				: "Your report and prescription are ready",
		},
		data: { type: "appointment", id: visit.apnt_id, status: "1" },
	});
}

export function instantCard(call: Call) {
	const request = instantOf(call.world);
	const state = states[request.status];
	if (!state) return [];
	const { apnt_id, status } = request;
	if (!request.of(call.account, apnt_id)) return [];
	return [
		{
			type_of_booking: "INSTANT",
			activity_id: `itc-${apnt_id}`,
			apnt_id,
			status,
			product_img: picture(call, "service-video"),
			product_name: call.text("Instant consultation", "استشارة فورية"),
			info_text: call.text(...state.info),
			text: call.text(...state.text),
		},
	];
}
