import { expect, test } from "vitest";
import { sandbox } from "../../../tests/sandbox";
import { stores } from "../../stores";
import type { DynamicLinkRequest } from "../../utility/dynamicLink";
import { DynamicLinkType } from "../../utility/enums";
import { resolveLink } from "./resolveLink";

test("a link's booking asks about health where the service does, and follows no earlier one's rules", async () => {
	const { bookings, firebaseStore } = stores;
	const answer = await fetch(
		`${sandbox.url}/firebase/documents/Config/talvo_app`,
	);
	firebaseStore.setRouterConfig((await answer.json()).services);
	const rulesOf = async (link: DynamicLinkRequest) => {
		// The one before allowed each person a single thing, and came from the pharmacy.
		bookings.setMultiPatientAllow(false);
		bookings.setService(7);
		await resolveLink(link, stores);
		return [bookings.showQuestionsModal, bookings.getAllowPatient];
	};

	const drips = { productId: "ST032", service_type_id: "3" };
	expect(
		await rulesOf({ link_type: DynamicLinkType.Product, ...drips }),
	).toEqual([true, true]);

	const labs = { link_type: DynamicLinkType.labPreact, productId: "ST04" };
	expect(await rulesOf(labs)).toEqual([false, true]);
	expect(await rulesOf({ ...labs, multiselect: "false" })).toEqual([
		false,
		false,
	]);
	expect(bookings.service).toBe(4);
});

test("a notification's numbers, yes and no are read like a link's texts", async () => {
	const [department] = stores.authentication.serviceData.dept ?? [];
	const open = (request: object) =>
		resolveLink({ service_type_id: 0, ...request } as never, stores);
	await open({ dept_id: Number(department.dept_id) });
	expect(stores.bookings.specialitySelected).toEqual(department);

	const service = { link_type: DynamicLinkType.service };
	// Some fill what is empty.
	const clinics = { ...service, is_for_clinic: true, url: "0" };
	expect(await open(clinics)).toMatchObject({ to: "SelectClinic" });
	const caregiver = { ...service, service_type_id: 3, productId: "ST035" };
	const outcome = await open(caregiver);
	expect("afterLocation" in outcome && (await outcome.afterLocation())).toEqual(
		{ to: "Caregiver" },
	);

	const page = { link_type: DynamicLinkType.labPreact };
	const no = { mulipatient: false, questionnaires: false };
	const texts = { mulipatient: "false", questionnaires: "false" };
	for (const answers of [no, texts])
		expect(await open({ ...page, ...answers })).toMatchObject({
			params: {
				serviceData: { enableMultiPatient: false, questionnaires: false },
			},
		});
});
