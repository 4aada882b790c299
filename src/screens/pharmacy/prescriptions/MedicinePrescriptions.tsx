import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { FlatList, StyleSheet } from "react-native";
import { NextPage } from "../../../components/lists/NextPage";
import { NoRecords } from "../../../components/records/NoRecords";
import { PatientRecordsPage } from "../../../components/records/PatientRecordsPage";
import { usePatientRecords } from "../../../components/records/usePatientRecords";
import type { RouteParams } from "../../../navigation/params";
import { toHome } from "../../../navigation/service";
import { useChanges } from "../../../navigation/useChanges";
import type { RelativeRecord } from "../../../services/account";
import type {
	PharmacyOrder,
	PrescriptionPage,
} from "../../../services/pharmacy";
import { useStores } from "../../../stores/context";
import { ServicesType } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { samePerson } from "../../../utility/sameId";
import { TOAST_REF } from "../../../utility/toastRef";
import { leaveBooking } from "../../payment/leaveBooking";
import { look } from "../styles";
import { MedicationCard } from "./MedicationCard";

interface PageProps {
	navigation: StackNavigationProp<RouteParams>;
	route: {
		params?: {
			patientList?: RelativeRecord[];
			selectedPatient?: RelativeRecord;
			/** The road here began at an appointment, and ends among them. */
			fromAppnt?: boolean;
		};
	};
}

type AskForPage = (
	page: number,
	patient: RelativeRecord,
) => Promise<{ error: boolean; message?: string; response?: PrescriptionPage }>;

const PAGE = 10;

/** What one patient has been prescribed. */
export const MedicinePrescriptions = observer(function MedicinePrescriptions({
	navigation,
	route: { params },
}: PageProps) {
	const stores = useStores();
	const { bookings, pharmacy } = stores;
	const ask: AskForPage = (page, { rel_id }) => {
		// An empty one stands for nobody; the holder's may be the number 0.
		const named = rel_id !== undefined && rel_id !== "";
		return pharmacy.getPrescriptionList({
			limit: PAGE,
			page,
			filter: named ? { pid: rel_id } : {},
		});
	};
	const records = usePatientRecords(params, (patient) => {
		// The list of orders need not load anew for what is read here.
		pharmacy.setRefreshPage(false);
		return ask(1, patient);
	});

	/** The list has no other way to be read anew in its place. */
	function choose(patient: RelativeRecord) {
		if (samePerson(patient, records.patient)) records.again();
		records.choose(patient);
	}
	useChanges(["prescriptions"], records.again);

	function open({ prescription_id }: PharmacyOrder) {
		bookings.setService(ServicesType.PHARMACY);
		// One that is open already, below, may be another one.
		navigation.push("MedicinePrescriptionDetails", {
			pres_id: prescription_id,
		});
	}

	function leave() {
		if (!params?.fromAppnt) return navigation.goBack();
		leaveBooking(stores);
		toHome(navigation, "AppointmentScreen");
	}

	return (
		<PatientRecordsPage
			records={records}
			onUpdatePatient={choose}
			pageTitle={getString("prescriptions") || "Prescriptions"}
			showShadow
			bgWhiteColor
			enableCross
			addBackClick
			backClick={leave}
		>
			{(first) => (
				<Pages
					first={first}
					more={(page) => ask(page, records.patient)}
					onOpen={open}
				/>
			)}
		</PatientRecordsPage>
	);
});

/** The pages that follow the first, as someone reads on. */
function Pages({
	first,
	more,
	onOpen,
}: {
	first: PrescriptionPage;
	more: (page: number) => ReturnType<AskForPage>;
	onOpen: (row: PharmacyOrder) => void;
}) {
	const [following, setFollowing] = useState<PharmacyOrder[][]>([]);
	const [loading, setLoading] = useState(false);
	const rows = [first.data ?? [], ...following].flat();

	async function load(at: number) {
		const { error, message, response } = await more(at + 2);
		// What did not come is asked for again with the next pull.
		if (error) return TOAST_REF.ShowToastFunction(message, 2000);
		setFollowing((before) =>
			Object.assign([...before], { [at]: response?.data ?? [] }),
		);
	}
	async function next() {
		const reached = following.length + 1;
		if (loading || reached >= (first.metaData?.total_pages || 1)) return;
		setLoading(true);
		await load(following.length);
		setLoading(false);
	}
	// The first has been read anew: so are the others, and nobody loses their place.
	// biome-ignore lint/correctness/useExhaustiveDependencies: once for each first page
	useEffect(() => {
		following.forEach((_, at) => {
			load(at);
		});
	}, [first]);

	return (
		<FlatList
			data={rows}
			keyExtractor={({ prescription_id }, at) => `${prescription_id} ${at}`}
			renderItem={({ item }) => (
				<MedicationCard item={item} onDetails={onOpen} />
			)}
			onEndReached={next}
			onEndReachedThreshold={0.1}
			showsVerticalScrollIndicator={false}
			contentContainerStyle={[look.scroll, styles.rows]}
			ListEmptyComponent={<NoRecords text={getString("Noprescription")} />}
			ListFooterComponent={<NextPage loading={loading} />}
		/>
	);
}

const styles = StyleSheet.create({
	rows: { flexGrow: 1 },
});
