import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { FlatList, StyleSheet } from "react-native";
import { Loader } from "../../components/Loader";
import { LocationModal } from "../../components/LocationModal";
import { NoRecords } from "../../components/records/NoRecords";
import type { RouteParams } from "../../navigation/params";
import { toHome } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import type { RelativeRecord } from "../../services/account";
import type {
	ImmunizationTimelinePoint,
	VaccinationHistoryEntry,
} from "../../services/bookings";
import { useStores } from "../../stores/context";
import {
	PRODUCT_ID,
	SERVICE_TYPE_ID,
	ServicesType,
	USER_TYPE,
} from "../../utility/enums";
import { InsuranceFlowComponent } from "../insurance/flow/InsuranceFlowComponent";
import { leaveBooking } from "../payment/leaveBooking";
import { KidVaccineListCard } from "./KidVaccineListCard";
import { VaccineTimelineContainer } from "./VaccineTimelineContainer";

interface ChildImmunizationTimelineProps {
	/** A booking begins with the question of who pays. */
	enableInsurance?: boolean;
	vaccineTimeline: ImmunizationTimelinePoint[];
	vaccinHistory: VaccinationHistoryEntry[];
	selectedPatient: RelativeRecord;
	sendReminder: (active: boolean, entry: VaccinationHistoryEntry) => void;
}

/** A child's vaccines in their order: what was given, what is due, and the papers about it. */
export const ChildImmunizationTimeline = observer(
	function ChildImmunizationTimeline({
		enableInsurance,
		vaccineTimeline,
		vaccinHistory,
		selectedPatient,
		sendReminder,
	}: ChildImmunizationTimelineProps) {
		const stores = useStores();
		const { authentication, bookings } = stores;
		const navigation = useNavigation<NavigationProp<RouteParams>>();
		const later = useLater();
		/** As the insurance knows them, once it was asked. */
		const [patient, setPatient] = useState(selectedPatient);
		const [asking, setAsking] = useState<"insurance" | "place">();
		const [waiting, setWaiting] = useState(false);

		function open(entry: VaccinationHistoryEntry) {
			const { status, isEditFrmTalvo } = entry;
			if (status === "upcoming") return book(entry);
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

		function book({ vacc_id }: VaccinationHistoryEntry) {
			if (asking) return;
			bookings.resetBookingContext();
			bookings.setPackages([vacc_id]);
			if (enableInsurance) setAsking("insurance");
			else begin(patient, false);
		}

		/** The place is the last question before the providers. */
		function begin(child: RelativeRecord, insured: boolean) {
			bookings.productId = PRODUCT_ID.KIDS_VACCINATION;
			setAsking(undefined);
			setWaiting(false);
			bookings.setisInsurance(insured);
			bookings.setServiceInfo({
				service: ServicesType.KIDS_VACCINATION,
				serviceId: SERVICE_TYPE_ID.HOME,
				empTypeId: USER_TYPE.LAB,
			});
			setPatient(child);
			bookings.selectedPatientDetails = {
				...bookings.selectedPatientDetails,
				patientData: child,
			};
			later(500, () => setAsking("place"));
		}

		const due = vaccinHistory.find(({ status }) => status === "upcoming");
		const latest = vaccinHistory.findLast(
			({ status }) => status === "completed",
		);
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
				{waiting && <Loader size="large" />}
				{asking === "insurance" && (
					<InsuranceFlowComponent
						key={patient.rel_id}
						selectedPatientValue={patient}
						acceptedCompanies={authentication.masterData.accepted_insurances}
						isforChild
						showLoader={setWaiting}
						onCloseMethod={(child) => {
							setPatient(child);
							setWaiting(false);
							setAsking(undefined);
						}}
						insuranceNotApplied={(child) => begin(child, false)}
						insuranceApplied={(child) => begin(child, true)}
						gotohome={() => {
							setAsking(undefined);
							leaveBooking(stores);
							toHome(navigation);
						}}
					/>
				)}
				<LocationModal
					isLocation={asking === "place"}
					onBackClick={() => setAsking(undefined)}
					onLocationConfirm={() => {
						bookings.serviceUsed = { booking_steps: 2 };
						bookings.setStepIndex(0);
						setAsking(undefined);
						navigation.navigate("SearchResults");
					}}
				/>
			</>
		);
	},
);

const styles = StyleSheet.create({
	list: { gap: 12, padding: 16, paddingBottom: 32 },
});
