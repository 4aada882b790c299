import type { Handlers } from "../call.ts";
import { longDay } from "../care/days.ts";
import { labPackages } from "../care/labWork.ts";
import { picture } from "../care/products.ts";
import { byHalfDay } from "../care/slots.ts";
import { careOf, refusal, spanOf } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { direct, missing } from "./bookings.ts";
import { team } from "./search.ts";

/** Codes that employers have given out, with the one hospital that some are for. */
export const vouchers: Record<string, { eid?: string }> = {
	"TLV-2026": {},
	"TLV-HOSPITAL": { eid: "24" },
};

const [checkUp] = labPackages;

const employmentLabs = team("lab", undefined, (call, provider) => ({
	price: 0,
	fields: {
		hp: { eid: provider.facility.eid },
		discounted_price: undefined,
		visit_fee_txt: undefined,
		results_in: call.text("within two days", "خلال يومين"),
		services: {
			service: call.text("Pre-employment check", "فحص ما قبل التوظيف"),
			tests: checkUp.includes.map((name) => call.text(...name)),
			tat_text: call.text(
				"Results within two days, to you and your employer",
				"النتائج خلال يومين، لك ولجهة عملك",
			),
			instructions: checkUp.prepare.map((words) => call.text(...words)),
		},
	},
}));

export const lab: Handlers = {
	async preEmpSlots(call) {
		const { voucher_code, gndr } = call.body ?? {};
		const voucher = vouchers[voucher_code];
		if (!voucher)
			return refusal(
				call,
				1001,
				"This voucher is not valid",
				"هذه القسيمة غير صالحة",
			);
		call.body.gnd = gndr;
		const answer = await employmentLabs(call);
		if (!voucher.eid || !Array.isArray(answer.data)) return answer;
		const [row] = answer.data;
		const [morning, evening] = byHalfDay(row?.slots ?? []);
		return {
			...answer,
			source: { ...(answer.source as object), isSpecificHosp: true },
			data: row && [
				{
					...row,
					nextday_slots: [],
					slots: [
						{ label: call.text("Morning", "صباحاً"), value: morning },
						{
							label: call.text("Afternoon and evening", "مساءً"),
							value: evening,
						},
					].filter(({ value }) => value.length),
				},
			],
		};
	},

	async preEmpBook(call) {
		const { voucher_code, st_tm, enty_id, locality, lon, lat } =
			call.body ?? {};
		if (!vouchers[voucher_code]) return missing(call, "voucher_code");
		Object.assign(call.body, {
			strt_tym: st_tm,
			eid: enty_id,
			add: locality,
			pid: call.body.pid ?? "0",
		});
		const answer = await direct({
			needs: ["lat", "lon", "add", "eid"],
			by: "eid",
			prd_id: "ST042",
			free: true,
		})(call);
		if (answer.status !== 1008) return answer;
		const { bookingid } = answer.data as { bookingid: string };
		const visit = careOf(call.world).held(bookingid);
		if (!visit) return missing(call, "slt_id");
		const { facility } = visit.provider;
		const { fn, ln, ar_name } = call.account.personal;
		return ok({
			title: call.text("Your check is booked", "تم حجز فحصك"),
			slot: `${longDay(visit.date, call.arabic)}، ${spanOf(visit, call.arabic)}`,
			apnt_id: visit.apnt_id,
			hspDet: {
				img: picture(call, facility.img),
				name: call.text(...facility.name),
				srvc_name: call.text("Pre-employment check", "فحص ما قبل التوظيف"),
			},
			patientDet: { name: call.text(`${fn} ${ln}`, ar_name ?? `${fn} ${ln}`) },
			location: { addr: locality, lat, lon },
		});
	},
};
