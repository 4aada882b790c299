import { expect, test } from "vitest";
import { sandbox } from "../../../tests/sandbox";
import { stores } from "../../stores";
import { DynamicLinkType } from "../../utility/enums";
import { resolveLink } from "./resolveLink";

test("what a link opens asks about health where the service does, and follows no earlier one's rules", async () => {
	const { bookings, firebaseStore } = stores;
	const answer = await fetch(
		`${sandbox.url}/firebase/documents/Config/talvo_app`,
	);
	firebaseStore.setRouterConfig((await answer.json()).services);
	// The one before allowed each person a single thing.
	bookings.setMultiPatientAllow(false);

	const drips = { productId: "ST032", service_type_id: "3" };
	await resolveLink({ link_type: DynamicLinkType.Product, ...drips }, stores);
	expect([bookings.showQuestionsModal, bookings.getAllowPatient]).toEqual([
		true,
		true,
	]);
});
