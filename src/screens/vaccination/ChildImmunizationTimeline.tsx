/*
 * Draws a child's vaccination history as a list of cards, with the timeline as its header. The
 * status of an entry decides where a press on it leads: to a booking, to the finished certificate
 * or to the form that edits it. The header reuses the same routing for the vaccine that is due.
 * Bookings run through a hook whose dialogs are drawn next to the list.
 */
import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { FlatList, StyleSheet } from "react-native";
import { NoRecords } from "../../components/records/NoRecords";
import type { RouteParams } from "../../navigation/params";
import type { RelativeRecord } from "../../services/account";
import type {
	ImmunizationTimelinePoint,
	VaccinationHistoryEntry,
} from "../../services/vaccination";
import { KidVaccineListCard } from "./KidVaccineListCard";
import { useVaccineBooking } from "./useVaccineBooking";
import { VaccineTimelineContainer } from "./VaccineTimelineContainer";

interface ChildImmunizationTimelineProps {
	/** A booking begins with the question of who pays. */
	enableInsurance?: boolean;
	vaccineTimeline: ImmunizationTimelinePoint[];
	vaccinHistory: VaccinationHistoryEntry[];
	selectedPatient: RelativeRecord;
	/**
	 * Gets the wanted state and the entry it is for. The card passes the state alone, and the list
	 * adds the entry.
	 */
	sendReminder: (
		active: boolean,
		entry: VaccinationHistoryEntry,
	) => Promise<boolean>;
}

/** A child's vaccines in their order: what was given, what is due, and the papers about it. */
export function ChildImmunizationTimeline({
	enableInsurance,
	vaccineTimeline,
	vaccinHistory,
	selectedPatient,
	sendReminder,
}: ChildImmunizationTimelineProps) {
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const booking = useVaccineBooking(selectedPatient, { enableInsurance });
	// The booking hook may hold a patient of its own, and that one wins over the selected one for
	// the header and for the edit form.
	const patient = booking.patient ?? selectedPatient;

	// Sends an entry on by its status. A completed one goes to the read-only details, unless it is
	// marked as editable here, when it joins the unmarked ones in the edit form. Any other status,
	// "future" for example, does nothing.
	function open(entry: VaccinationHistoryEntry) {
		const { status, isEditFrmTalvo } = entry;
		if (status === "upcoming") return booking.book(entry.vacc_id);
		if (status === "completed" && !isEditFrmTalvo)
			return navigation.navigate("VaccCertificateDetails", {
				details: entry,
			});
		if (status === "completed" || status === "unmarked")
			navigation.navigate("EditVaccineCertificate", {
				rel_id: patient.rel_id,
				details: entry,
				isUnmarked: status === "unmarked",
			});
	}

	// The first upcoming entry counts as due and the last completed one as latest. Both go by
	// place in the list and not by date, so they depend on the history arriving from the earliest
	// to the latest.
	const due = vaccinHistory.find(({ status }) => status === "upcoming");
	const latest = vaccinHistory.findLast(({ status }) => status === "completed");
	// The position is part of each key, so entries with the same id, or with none, stay distinct.
	// The certificate handler is left undefined when nothing is completed, and a press on booking
	// without a due vaccine has no effect.
	return (
		<>
			<FlatList
				data={vaccinHistory}
				keyExtractor={({ vacc_id }, at) => `${vacc_id} ${at}`}
				renderItem={({ item }) => (
					<KidVaccineListCard
						item={item}
						onNavigate={() => open(item)}
						onRemind={(active) => sendReminder(active, item)}
					/>
				)}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
				ListHeaderComponent={
					<VaccineTimelineContainer
						patient={patient}
						timeline={vaccineTimeline}
						due={due}
						onBook={() => due && open(due)}
						onCertificate={
							latest &&
							(() =>
								navigation.navigate("VaccCertificateDetails", {
									details: latest,
								}))
						}
					/>
				}
				ListEmptyComponent={<NoRecords />}
			/>
			{booking.dialogs}
		</>
	);
}

/**
 * The gap also separates the header from the first card.
 */
const styles = StyleSheet.create({
	list: { gap: 12, padding: 16, paddingBottom: 32 },
});
