import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { plusDays, today } from "../../../../sandbox/care/days.ts";
import { careOf } from "../../../../sandbox/care/visits.ts";
import { connect, signIn } from "../../../../tests/connect";
import { sandbox } from "../../../../tests/sandbox";
import type { RelativeRecord } from "../../../services/account";
import type { SlotGroup } from "../../../services/search";
import { stores } from "../../../stores";
import { ServicesType as Service } from "../../../utility/enums";
import type { LinkRequest } from "../link";
import {
	createInsuranceFlow,
	type InsuranceFlowProps,
} from "./createInsuranceFlow";

const { authentication, bookings, patients } = stores;

beforeAll(connect);

const ends = [
	"insuranceApplied",
	"insuranceNotApplied",
	"onCloseMethod",
	"gotohome",
	"navigateBrowse",
] as const;
let told: { end: string; patient?: unknown; more: unknown[] }[];

beforeEach(async () => {
	told = [];
	bookings.resetBookingContext();
	bookings.setServiceInfo({
		service: Service.VIDEO_CONSULTATION,
		serviceId: "ST1",
		empTypeId: "1",
	});
	bookings.doctorBio = { em: { uid: "2101" } };
	await signIn();
	const { response } = await authentication.getProfile();
	await patients.getPatiensList(
		authentication.personalInfoRequestBody(response),
	);
});

const person = (name: string) => {
	const found = patients.patientsList.find(({ fn }) => fn === name);
	if (!found) throw new Error(`${name} is not in the family`);
	return found;
};

function begin(
	patient: RelativeRecord,
	more: Partial<InsuranceFlowProps> = {},
) {
	const props = {
		selectedPatientValue: patient,
		...Object.fromEntries(
			ends.map((end) => [
				end,
				(patient?: unknown, ...more: unknown[]) =>
					told.push({ end, patient, more }),
			]),
		),
		...more,
	} as InsuranceFlowProps;
	const flow = createInsuranceFlow(stores, () => props);
	return { ...flow, leave: flow.begin() };
}
type Flow = ReturnType<typeof begin>;
const shows = (flow: Flow, panel: string) =>
	vi.waitFor(() => expect(flow.state).toMatchObject({ panel, busy: false }));

const formOf = (
	{ fn, sn, ln, natio, identity, rel_id, gnd }: RelativeRecord,
	provider_code: string,
	dob = "30-06-1963",
): LinkRequest => ({
	fn,
	sn,
	ln,
	natio,
	identity,
	rel_id,
	gnd,
	dob,
	provider_code,
});

/** Adds someone of the registry to the family. */
function joins(identity: string, fn: string) {
	const [account] = sandbox.world.accounts;
	const one = { rel_id: "900", id: "7", fn, identity, natio: "SA" };
	account.relatives?.push(one);
	return one;
}

test("a relative's insurance is linked, priced and corrected without touching the holder's", async () => {
	const before = { ...authentication.personalData };
	const huda = { ...person("Huda"), isInsurance: false };
	Object.assign(sandbox.world.accounts[0].relatives?.[2] ?? {}, {
		isInsurance: false,
		provider_code: "",
	});
	// Someone fixed before stands first in the list, as the holder otherwise does.
	const flow = begin(huda, { isfromRefralFlow: true });
	await shows(flow, "form");
	flow.link({ ...formOf(huda, "sidra"), fn: "Hudaa" }, "Sidra Insurance");
	flow.link(formOf(huda, "midad"), "pressed twice");
	await shows(flow, "linked");
	flow.accept();
	flow.close();

	expect(told).toMatchObject([
		{
			end: "insuranceApplied",
			patient: { rel_id: "103", fn: "Hudaa", isInsurance: true },
			more: [expect.any(String), { pay_amount: "24" }],
		},
	]);
	expect(authentication.personalData).toEqual(before);
	expect(person("Hudaa")).toMatchObject({ provider_code: "sidra", id: "2" });
	expect(sandbox.world.accounts[0].personal).toMatchObject({ fn: "Sara" });
	expect(
		sandbox.controls.requests.filter(({ key }) => key === "personalDetails"),
	).toHaveLength(1);
});

test("what an insurance leaves to pay is asked for the doctor it began with", async () => {
	const huda = { ...person("Huda"), isInsurance: false };
	const flow = begin(huda);
	flow.link(formOf(huda, "sidra"), "Sidra Insurance");
	// A notification has led to another doctor while the insurer was asked.
	bookings.resetBookingContext();
	bookings.doctorBio = { em: { uid: "2102" } };
	await shows(flow, "linked");
	expect(
		sandbox.controls.requests.findLast(({ key }) => key === "insurancePrice"),
	).toMatchObject({ body: { emp_id: "2101" } });
});

test("of several memberships the refused one says why, and a verified one pays", async () => {
	const khalid = joins("1023456789", "Khalid");
	const flow = begin(khalid);
	await shows(flow, "ask");
	flow.link(formOf(khalid, "midad"), "Midad Cooperative");
	await shows(flow, "memberships");
	flow.verify("70225101");
	await shows(flow, "memberships");
	flow.save();
	flow.verify("70225102");
	await shows(flow, "memberships");
	expect(flow.state.failure.membership_ids).toMatchObject([
		{ isEligible: false, errorMsg: expect.stringMatching(/./) },
		{ isEligible: true, insuranceDetails: { memberID: "70225102" } },
	]);
	flow.save();
	await shows(flow, "covered");
	flow.accept();
	expect(told).toMatchObject([
		{ end: "insuranceApplied", patient: { rel_id: "900" } },
	]);
	expect(khalid).toMatchObject({ isInsurance: true, provider_code: "midad" });
	expect(authentication.personalData?.isInsurance).toBeFalsy();
});

test("a check that the insurer explains leaves the choice, and a failed link hands back who was tried", async () => {
	const tariq = joins("1078901234", "Tariq");
	const flow = begin(tariq);
	flow.link(formOf(tariq, "dhilal"), "");
	await shows(flow, "memberships");
	flow.verify("55020022");
	await shows(flow, "linkFailed");
	expect(flow.state.failure.message).toMatch(/./);
	flow.payCash();
	expect(told).toMatchObject([
		{
			end: "insuranceNotApplied",
			patient: { isInsurance: false, provider_code: "dhilal" },
			more: [false],
		},
	]);
});

test.each([
	["is refused", { status: 1001, message: "Not today" }, "Not today"],
	["does not come", { drop: true }, /./],
])(
	"a price that %s is no silence: the patient can go on, or be chosen again",
	async (_, answer, note) => {
		sandbox.controls.next("insurancePrice", answer);
		const loader = vi.fn();
		const flow = begin(person("Huda"), { showLoader: loader });
		await shows(flow, "refused");
		expect(flow.state.price.note).toMatch(note);
		expect(loader.mock.lastCall).toEqual([false]);
		flow.close();
		expect(told).toMatchObject([
			{ end: "onCloseMethod", patient: { fn: "Huda" } },
		]);

		const again = begin(person("Huda"));
		await shows(again, "covered");
		again.payCash();
		expect(told).toMatchObject([{}, { end: "insuranceNotApplied" }]);
	},
);

test("what comes after the flow was left reaches the stores, and nobody else", async () => {
	const sara = person("Sara");
	const showLoader = vi.fn();
	const flow = begin(sara, { showLoader });
	await shows(flow, "ask");
	sandbox.controls.next("personalDetails", { delay: 50 });
	const linking = flow.link(formOf(sara, "sidra"), "Sidra Insurance");
	flow.close();
	flow.leave();
	await vi.waitFor(() =>
		expect(authentication.personalData).toMatchObject({
			isInsurance: true,
			is_expiry: false,
			provider_code: "sidra",
		}),
	);
	await linking;
	expect(told).toHaveLength(1);
	expect(showLoader).not.toHaveBeenCalledWith(true);
});

test("a child's price is a child's whatever booking was before, and without insurance there is only the way home", async () => {
	bookings.setInstuntconsultation_prd_id("IC1");
	const flow = begin(person("Huda"), { isforChild: true });
	await shows(flow, "covered");
	expect(sandbox.controls.requests.at(-1)?.key).toBe("kidsInsurancePrice");
	flow.refuse();
	await shows(flow, "childrenOnly");
	flow.home();
	expect(told).toMatchObject([{ end: "gotohome" }]);
});

test.each([
	["a doctor whom the insurance does not pay", "2112", "Huda", "not_covered"],
	["a limit that is used up", "2101", "Salem", "limit_excced"],
])("%s is told apart", async (_, uid, name, why) => {
	const salem = joins("1089012345", "Salem");
	Object.assign(salem, { isInsurance: true, provider_code: "midad" });
	bookings.doctorBio = { em: { uid } };
	const flow = begin(name === "Salem" ? salem : person(name));
	await shows(flow, "refused");
	expect(flow.state.price).toMatchObject({ [why]: true });
});

test("someone just added is linked at once, with no gender made up, also when the first try got no answer", async () => {
	const noura = joins("1012345678", "Noura");
	sandbox.controls.next("personalDetails", { drop: true });
	const flow = begin(
		{ ...noura, provider_code: "sidra" },
		{ isFromAddPatient: true },
	);
	await shows(flow, "refused");
	flow.again();
	await shows(flow, "linked");
	const { body } =
		sandbox.controls.requests.find(({ key }) => key === "personalDetails") ??
		{};
	expect(body).not.toHaveProperty("gnd");
	expect(body).not.toHaveProperty("prod_id");
});

test("a doctor right now costs what the flow has said, and nobody uninsured books insured", async () => {
	bookings.setInstuntconsultation_prd_id("ST11");
	const huda = person("Huda");
	const flow = begin(huda);
	await shows(flow, "covered");
	const book = (patientData: RelativeRecord) => {
		bookings.selectedPatientDetails = { patientData };
		return bookings.postInstantPrebook(
			bookings.instuntConsultationRequest(true),
		);
	};
	expect(await book(huda)).toMatchObject({
		error: false,
		response: {
			paymentLink: expect.stringContaining(
				`amount=${Number(flow.state.price.pay_amount).toFixed(2)}`,
			),
		},
	});
	expect(await book(person("Sara"))).toMatchObject({ error: true });
});

const place = { lat: "24.7", lng: "46.68", currLocationDetails: "Al Olaya" };
const begins = (service: Service, serviceId: string, productId: string) => {
	bookings.setServiceInfo({ service, serviceId, empTypeId: "1" });
	bookings.productId = productId;
};
const inTheList = async () => {
	bookings.setSearchDate(plusDays(today(), 1));
	const { data = [] } = await bookings.getSearchResults(place);
	for (const row of data) {
		const slot = row.slots?.find(({ available }) => available);
		if (slot) return bookings.chooseSlot(row, slot, plusDays(today(), 1));
	}
};
test.each([
	[
		"a longer consultation",
		async () => {
			begins(Service.VIDEO_CONSULTATION, "ST1", "ST11");
			bookings._duration = 60;
			await inTheList();
		},
	],
	[
		"a doctor at home",
		async () => {
			begins(Service.HOME_VISIT_CONSULTATION, "ST0", "ST01");
			await inTheList();
		},
	],
	[
		"a referral whose list does not speak of insurance",
		async () => {
			begins(Service.VIDEO_CONSULTATION, "ST1", "ST11");
			await inTheList();
			bookings.setInsurancePopup(false);
			bookings.setIsFORInsurnceReferal(true);
			bookings.refferalId = "5506";
		},
	],
	[
		"a medicine that is prescribed again",
		async () => {
			begins(Service.VIDEO_CONSULTATION, "ST1", "ST11");
			bookings.gender = "M";
			bookings.setSearchDate(plusDays(today(), 1));
			const { response } = (await bookings.getMedicalRefilSlots()) as {
				response?: { slotsArr: SlotGroup[][] };
			};
			const slot = response?.slotsArr
				.flat()
				.flatMap(({ value = [] }) => value)
				.find(({ available }) => available);
			if (!slot) throw new Error("Nobody is free");
			bookings.setNewDoctorFlow(true);
			bookings.setforPharamacy(true);
			bookings.setSessionreq({ ...slot });
			bookings.chooseSlot({}, slot, plusDays(today(), 1));
		},
	],
])("%s costs what the insurance has left of it", async (_, choose) => {
	await choose();
	const [{ personal }] = sandbox.world.accounts;
	Object.assign(personal, { isInsurance: true, provider_code: "sidra" });
	const patientData = { ...person("Sara"), ...personal };
	const flow = begin(patientData);
	await shows(flow, "covered");
	bookings.selectedPatientDetails = { patientData, relation: "Myself" };
	const request = { ...place, insuranceApplied: true };
	const { bookingid } = await (bookings.getNewDoctorFlow
		? bookings.sessionPrebook(request)
		: bookings.preBookAppointment(request));
	const held = careOf(sandbox.world).held(bookingid);
	expect(held?.price).toBe(Number(flow.state.price.pay_amount));
});
