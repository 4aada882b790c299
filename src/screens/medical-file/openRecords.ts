import type { RouteName } from "../../navigation/names";
import { navigate } from "../../navigation/service";
import type { RelativeRecord } from "../../services/account";
import type { Stores } from "../../stores";
import { EndPoint } from "../../utility/constants";
import { checkAppNotification } from "../../utility/permissions";
import { languagePart, tokenPart } from "../../utility/webAddress";

/** What each kind of record opens. */
const pages: Record<string, RouteName> = {
	REC1: "LabResults",
	REC3: "MedicinePrescriptions",
	REC4: "MedicalVaccination",
	REC5: "CaseReport",
	REC6: "SickLeave",
	REC7: "BloodDonationProgram",
	REC8: "MedicalReport",
	REC9: "HealthReport",
	REC10: "LifeStyle",
	REC11: "InsuranceApproval",
};
const REMINDER = "REC12";

interface Whose {
	patientList: RelativeRecord[];
	selectedPatient: RelativeRecord;
}

/** Opens one kind of record of a patient; nothing for a kind that the app does not know. */
export function openRecords(
	id: string,
	{ patientList, selectedPatient }: Whose,
	vacc_reps?: unknown[],
) {
	const page = pages[id];
	if (!page) return;
	if (id === "REC7")
		return navigate(page, { rel_id: selectedPatient.rel_id } as never);
	navigate(page, {
		patientList,
		selectedPatient,
		...(id === "REC4" && { vacc_reps }),
	} as never);
}

/** The operator's own page; it is told whether it can remind anyone at all. */
async function openReminder(
	{ authentication, talvo }: Stores,
	{ rel_id }: RelativeRecord,
) {
	const page = `${EndPoint.pharmacyWebURI}/medicine-reminder`;
	const signedIn = await authentication.validateToken;
	navigate("WebPage", {
		url: [
			`${page}?`,
			languagePart(talvo.getLanguage),
			`&rel_id=${rel_id}&v=v2`,
			await tokenPart(page),
		].join(""),
		isFromReminder: true,
		isNotificationPermission: !signedIn || (await checkAppNotification()),
	});
}

/** From a tile of the file: the way back leads to the same patient. */
export function openTile(
	stores: Stores,
	tile: { id: string; vacc_reps?: unknown[] },
	whose: Whose,
) {
	stores.common.setMedicalRefreshPage(false);
	if (tile.id === REMINDER) return openReminder(stores, whose.selectedPatient);
	openRecords(tile.id, whose, tile.vacc_reps);
}
