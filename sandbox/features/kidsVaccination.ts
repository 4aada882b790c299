import type {
	KidsLandingContent,
	KidsVaccinationGroup,
	KidsVaccinationPackageDetails,
	KidsVaccinePackage,
} from "../../src/services/vaccination";
import { insuredPerson } from "../accounts/memberships.ts";
import type { Call, Handlers } from "../call.ts";
import {
	CHILD_SHARE,
	vaccineItems,
	vaccinePackages,
} from "../care/childVaccines.ts";
import { type Item, picture } from "../care/products.ts";
import { careOf, refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { direct, inside, missing, notCovered } from "./bookings.ts";
import { currency } from "./catalogue.ts";
import { itemsOf, team } from "./search.ts";

const lines = (call: Call, words: Item["includes"]) =>
	words.map((one) => call.text(...one));

const priceOf = (call: Call, price: number) => `${price} ${currency(call)}`;

const chosen = (list: unknown) => itemsOf(vaccineItems, [list].flat());

/** The account holder books as well, for a child who has no record of their own. */
const knows = (call: Call, rel_id: unknown) =>
	String(call.account.personal.rel_id) === String(rel_id) ||
	Boolean(call.account.relatives?.some((one) => one.rel_id === String(rel_id)));

/** Vaccinations of children: what there is, who gives them, and their booking. */
export const kidsVaccination: Handlers = {
	kidsVaccination: (call) =>
		ok(
			vaccinePackages.map(
				({ id, name, desc, includes, price }): KidsVaccinePackage => ({
					pkg_id: id,
					pkg_nm: call.text(...name),
					desc: call.text(...desc),
					inclusions: lines(call, includes).join(call.text(", ", "، ")),
					starting_price: price,
					starting_label: call.body?.provider_code
						? call.text("With your insurance", "مع تأمينك")
						: call.text("Starts from", "يبدأ من"),
					starting_label_price: call.body?.provider_code
						? call.text("Covered", "مغطى")
						: priceOf(call, price),
				}),
			),
			{ enable_insurance: careOf(call.world).insuredChildrenOnly },
		),

	kidsSlot(call) {
		const { rel_id, pkg_id } = call.body ?? {};
		if (!knows(call, rel_id)) return missing(call, "rel_id");
		const items = chosen(pkg_id);
		const insured = call.body.insured && insuredPerson(call, rel_id);
		const reply = team("lab", "pkg_id", (_call, { fee }) => ({
			price: insured
				? CHILD_SHARE
				: items.reduce((sum, { price }) => sum + price, fee),
			fields: {
				tst_inst: [
					...new Set(items.flatMap(({ prepare }) => lines(call, prepare))),
				],
				testDetails: items.map(({ name, desc, includes }) => ({
					tsk_nm: call.text(...name),
					tsk_desc: call.text(...desc),
					inclusions: lines(call, includes),
				})),
			},
		}))(call);
		return Promise.resolve(reply).then((answer) => ({
			...answer,
			show_insurance: true,
		}));
	},

	kvsPreBook(call) {
		const { insured, packages, pid, rel_id } = call.body ?? {};
		if (!rel_id || String(rel_id) !== String(pid))
			return missing(call, "rel_id");
		const { insuredChildrenOnly } = careOf(call.world);
		if (insured ? !insuredPerson(call, pid) : insuredChildrenOnly)
			return notCovered(call);
		const vaccines = chosen(packages);
		return direct({
			needs: ["lat", "lon", "add", "eid", "packages"],
			by: "eid",
			prd_id: "ST043",
			...(insured
				? { covered: vaccines, share: CHILD_SHARE }
				: { items: () => vaccines }),
		})(call);
	},
	kvsPostBookAppointment: inside,

	getKidsVidizadList: (call) =>
		ok({
			title: call.text(
				"Your child’s vaccinations, at home",
				"تطعيمات طفلك في منزلك",
			),
			desc: call.text(
				"A nurse comes to you, with everything that is needed.",
				"تصلك ممرضة ومعها كل ما يلزم.",
			),
			list: (
				[
					[
						"service-vaccine",
						"Approved vaccines, kept cold all the way",
						"لقاحات معتمدة محفوظة مبردة طوال الطريق",
					],
					[
						"service-nurse",
						"Nurses who are used to children",
						"ممرضات متمرسات في التعامل مع الأطفال",
					],
					[
						"service-kids",
						"Each dose is entered in the child’s record",
						"تُسجل كل جرعة في سجل الطفل",
					],
				] as const
			).map(([img, en, ar]) => ({
				img: picture(call, img),
				desc: call.text(en, ar),
			})),
			ins_list: (
				[
					["menu-insurance", "Insurance accepted", "نقبل التأمين"],
					["menu-wallet", "No cash at the door", "لا دفع عند الباب"],
				] as const
			).map(([img, en, ar]) => ({
				img: picture(call, img),
				desc: call.text(en, ar),
			})),
			sub_desc: call.text(
				"For insured children, from birth to 18 years",
				"للأطفال المؤمَّن عليهم من الولادة حتى 18 سنة",
			),
		} satisfies KidsLandingContent),

	getKidsVacinationListV2: (call) =>
		ok([
			{
				title: call.text("By age", "حسب العمر"),
				packages: vaccinePackages.map(({ id, name, img, age }) => ({
					id,
					name: call.text(...name),
					img: picture(call, img),
					pck_age: call.text(...age),
				})),
			},
		] satisfies KidsVaccinationGroup[]),

	getKidsVacinationDetailsV2(call) {
		const found = vaccinePackages.find(({ id }) => id === call.body?.pkg_id);
		if (!found)
			return refusal(
				call,
				1001,
				"This package is no longer offered",
				"لم تعد هذه الباقة متاحة",
			);
		return ok({
			id: found.id,
			name: call.text(...found.name),
			pck_age: call.text(...found.age),
			pck_price: priceOf(call, found.price),
			img: picture(call, found.img),
			img_png: true,
			desc: call.text(...found.desc),
			insts: lines(call, found.prepare),
			incl_ser: lines(call, found.includes).join(call.text(", ", "، ")),
		} satisfies KidsVaccinationPackageDetails);
	},
};
