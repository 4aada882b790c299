import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
import { FlatList, StyleSheet } from "react-native";
import { FileChoice } from "../../components/files/FileActionRow";
import { createFileActions } from "../../components/files/fileActions";
import { NoRecords } from "../../components/records/NoRecords";
import { PatientRecordsPage } from "../../components/records/PatientRecordsPage";
import { usePatientRecords } from "../../components/records/usePatientRecords";
import { ViewReport } from "../../components/records/ViewReport";
import type { RouteParams } from "../../navigation/params";
import type { RelativeRecord } from "../../services/account";
import type { LabResultRecord } from "../../services/family";
import { useStores } from "../../stores/context";
import { PRODUCT_ID } from "../../utility/enums";
import { getString } from "../../utility/language";
import { openResult } from "../appointments/cardActions";
import { bookingActions } from "../appointments/cardBookings";
import { useReferralRoad } from "../appointments/useReferralRoad";
import { LabTestDetailsModal } from "./LabTestDetailsModal";
import { NewLabResultCard } from "./NewLabResultCard";

/** What labs have found about one patient, and what can follow from it. */
export const LabResults = observer(function LabResults({
	navigation,
	route: { params },
}: {
	navigation: StackNavigationProp<RouteParams>;
	route: {
		params?: {
			patientList?: RelativeRecord[];
			selectedPatient?: RelativeRecord;
		};
	};
}) {
	const stores = useStores();
	const { road, place } = useReferralRoad(navigation);
	const bookings = useMemo(
		() => bookingActions(stores, road, { grouped: true }),
		[stores, road],
	);
	const [files] = useState(createFileActions);
	const records = usePatientRecords(params, ({ rel_id }) =>
		stores.patients.getLabResults({ rel_id }),
	);
	const [detailed, setDetailed] = useState<LabResultRecord>();
	const [viewed, setViewed] = useState<LabResultRecord>();

	function view(item: LabResultRecord) {
		setDetailed(undefined);
		if (item.prd_id !== PRODUCT_ID.LAB || !item.is_lab_ai)
			return setViewed(item);
		const { att = [], rel_id } = item.results ?? {};
		openResult(navigation, item.apnt_id, { attch: [{ files: att }], rel_id });
	}

	return (
		<>
			<PatientRecordsPage
				records={records}
				pageTitle={getString("lb_rslt") || "Lab results"}
			>
				{(results) => (
					<FlatList
						data={results}
						keyExtractor={({ apnt_id }, at) => `${apnt_id} ${at}`}
						renderItem={({ item }) => (
							<NewLabResultCard
								item={item}
								bookings={bookings}
								files={files}
								onView={() => view(item)}
								onDetails={() => setDetailed(item)}
							/>
						)}
						showsVerticalScrollIndicator={false}
						contentContainerStyle={styles.list}
						ListEmptyComponent={<NoRecords />}
					/>
				)}
			</PatientRecordsPage>
			{place}
			<FileChoice actions={files} />
			{viewed?.results && (
				<ViewReport
					modalVisible
					data={viewed.results}
					onCloseModal={() => setViewed(undefined)}
				/>
			)}
			{detailed && (
				<LabTestDetailsModal
					isVisible
					readResult={detailed.read_result}
					labReport={detailed.results}
					apnt_info={detailed.apnt_info}
					tst_pkg_info={detailed.tst_pkg_info}
					onClose={() => setDetailed(undefined)}
					onDisplayInnerViewResult={() => view(detailed)}
					onReview={() => {
						setDetailed(undefined);
						bookings.readResult({ ...detailed });
					}}
				/>
			)}
		</>
	);
});

const styles = StyleSheet.create({
	list: { gap: 14, padding: 16, paddingBottom: 20 },
});
