import { observer } from "mobx-react-lite";
import { useState } from "react";
import { PatientRecordsPage } from "../../components/records/PatientRecordsPage";
import { usePatientRecords } from "../../components/records/usePatientRecords";
import { TabStrip } from "../../components/TabPages";
import { useChanges } from "../../navigation/useChanges";
import type { RelativeRecord } from "../../services/account";
import type { LabResultRecord } from "../../services/family";
import type {
	VaccinationHistoryData,
	VaccinationHistoryEntry,
	VaccinationProduct,
} from "../../services/vaccination";
import { useStores } from "../../stores/context";
import { PRODUCT_ID } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { ChildImmunizationTimeline } from "./ChildImmunizationTimeline";
import { MedicalVaccineList } from "./MedicalVaccineList";

interface VaccinationParams {
	patientList?: RelativeRecord[];
	selectedPatient?: RelativeRecord;
	vacc_reps?: VaccinationProduct[];
}

/** A child's history, or the results of other vaccinations. */
type Content =
	{ history: VaccinationHistoryData } | { list: LabResultRecord[] };

/** The vaccinations of one patient, a tab for each kind. */
export const MedicalVaccination = observer(function MedicalVaccination({
	route: { params },
}: {
	route: { params?: VaccinationParams };
}) {
	const { bookings, patients } = useStores();
	const products = params?.vacc_reps ?? [];
	const [tab, setTab] = useState(0);
	const prd_id = products[tab]?.prd_id;
	const isChildren = prd_id === PRODUCT_ID.KIDS_VACCINATION;
	const [busy, setBusy] = useState(false);

	const records = usePatientRecords<Content>(
		params,
		async ({ rel_id }) => {
			if (!prd_id) return { error: false, response: { list: [] } };
			if (isChildren) {
				const { response = {}, ...result } = await bookings.vaccinationHistory({
					rel_id,
				});
				return { ...result, response: { history: response } };
			}
			const result = await patients.getLabResults({ rel_id, prd_id });
			return { ...result, response: { list: result.response ?? [] } };
		},
		{ about: prd_id },
	);

	useChanges(["vaccinations"], records.again);

	async function sendReminder(
		active: boolean,
		{ vacc_id }: VaccinationHistoryEntry,
	) {
		setBusy(true);
		const { error, message } = await bookings.remindKidsVacc({
			rel_id: records.patient.rel_id,
			vacc_id,
			active,
		});
		setBusy(false);
		TOAST_REF.ShowToastFunction(message, 2000, "top", !error);
		return !error;
	}

	return (
		<PatientRecordsPage
			records={records}
			busy={busy}
			pageTitle={getString("vaccination") || "Vaccination"}
			above={
				products.length > 0 && (
					<TabStrip
						light
						scrolls
						tabs={products.map((product, index) => ({
							key: product.prd_id ?? String(index),
							title: product.nme ?? "",
						}))}
						index={tab}
						onPress={setTab}
					/>
				)
			}
		>
			{(content) =>
				"history" in content ? (
					<ChildImmunizationTimeline
						enableInsurance={content.history.enable_insurance}
						vaccineTimeline={content.history.timeline ?? []}
						vaccinHistory={content.history.vaccination_hstry ?? []}
						selectedPatient={records.patient}
						sendReminder={sendReminder}
					/>
				) : (
					<MedicalVaccineList labResultList={content.list} />
				)
			}
		</PatientRecordsPage>
	);
});
