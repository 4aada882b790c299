import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CButton } from "../../../components/CButton";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { viewFile } from "../../../components/files/viewFile";
import { IKON } from "../../../components/icons";
import { Loader } from "../../../components/Loader";
import { LocationModal } from "../../../components/LocationModal";
import { Offered, useOffer } from "../../../components/Offered";
import { PageView } from "../../../components/PageView";
import { PharmacySubmittedModal } from "../../../components/prescriptions/PharmacySubmittedModal";
import { SelectPharmacyModal } from "../../../components/prescriptions/SelectPharmacyModal";
import { useAccount } from "../../../components/records/usePatientRecords";
import { MedicationReminderModal } from "../../../components/reminders/MedicationReminderModal";
import {
	type DeliveryOption,
	SelectDeliveryModal,
} from "../../../components/SelectDeliveryModal";
import type { RouteParams } from "../../../navigation/params";
import { toHome } from "../../../navigation/service";
import { useBackPress } from "../../../navigation/useBackPress";
import { useLater } from "../../../navigation/useLater";
import type {
	OrderId,
	PrescriptionDetailRecord,
	SentPrescription,
} from "../../../services/pharmacy";
import { useStores } from "../../../stores/context";
import { failureText, heard } from "../../../stores/flow";
import { counted } from "../../../utility/isolated";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import { AppointmentDetailRows } from "../../appointments/details/AppointmentDetailRows";
import { leaveBooking } from "../../payment/leaveBooking";
import { look } from "../styles";
import { Medicine } from "./Medicine";
import { PrescriptionDownloadModal } from "./PrescriptionDownloadModal";
import { Fold, RequestCard } from "./parts";

interface PageProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: { pres_id?: OrderId; fromAppnt?: boolean } };
}

const PICKUP = 0;

/** What a provider has prescribed. Another prescription is another page, whoever opens it. */
export const MedicinePrescriptionDetails = observer(
	function MedicinePrescriptionDetails({
		navigation,
		route: { params: { pres_id = "", fromAppnt = false } = {} },
	}: PageProps) {
		return (
			<Prescription
				key={`${useAccount()} ${pres_id}`}
				id={pres_id}
				fromAppnt={fromAppnt}
				navigation={navigation}
			/>
		);
	},
);

interface Opened {
	fromAppnt: boolean;
	navigation: PageProps["navigation"];
}

function Prescription({ id, ...opened }: Opened & { id: OrderId }) {
	const { pharmacy } = useStores();
	const [sending, setSending] = useState(false);
	const offer = useOffer(() => pharmacy.getPrescriptionDetailsV1({ id }), {
		of: ["prescriptions"],
	});
	const leave = () => sending || opened.navigation.goBack();
	useBackPress(leave);
	return (
		<PageView
			pageTitle={getString("pres_details") || "Prescription Details"}
			enableCross
			showShadow
			bgWhiteColor
			addBackClick
			backClick={leave}
		>
			<Offered offer={offer}>
				{(prescription) => (
					<Details
						{...opened}
						id={id}
						prescription={prescription}
						setSending={setSending}
						reload={offer.again}
					/>
				)}
			</Offered>
			{sending && <Loader size="large" style={styles.sending} />}
		</PageView>
	);
}

type Overlay =
	"papers" | "pharmacies" | "deliveries" | "map" | "reminder" | "sent";

const Details = observer(function Details({
	id,
	prescription,
	fromAppnt,
	navigation,
	setSending,
	reload,
}: Opened & {
	id: OrderId;
	prescription: PrescriptionDetailRecord;
	setSending: (sending: boolean) => void;
	reload: () => void;
}) {
	const stores = useStores();
	const { bookings, pharmacy, talvo } = stores;
	const later = useLater();
	const [overlay, setOverlay] = useState<Overlay>();
	const [delivery, setDelivery] = useState<DeliveryOption>();
	/** Its place: two medicines may share a number, and each has its own times. */
	const [reminded, setReminded] = useState(0);
	const [sent, setSent] = useState<SentPrescription>({});
	const [showsPatient, setShowsPatient] = useState(false);
	const [unfolded, setUnfolded] = useState<Record<string, boolean>>({});
	const asking = useRef(false);
	const {
		apnt_id,
		drugs = [],
		drugsInfo = [],
		list = [],
		delivery_options = [],
		pharam_desc,
		pat_obj = {},
	} = prescription;
	const close = () => setOverlay(undefined);

	/** The pharmacy may have it all the same: nobody sends it again before the page has told. */
	function failed(message?: string, duration?: number) {
		TOAST_REF.ShowToastFunction(message, duration);
		reload();
	}

	/** To wherever the chosen place is by now. */
	async function request() {
		close();
		if (asking.current || !delivery) return;
		asking.current = true;
		setSending(true);
		const { geoLat, geoLng, currLocationDetails } = talvo.getLocation ?? {};
		const { error, message, response } = await pharmacy
			.submitPharmacyRequest({
				apnt_id,
				del_mode: delivery.id,
				src: "Talvo",
				lat: geoLat ? String(geoLat) : "0.0",
				lon: geoLng ? String(geoLng) : "0.0",
				addr: currLocationDetails,
			})
			.catch((failure) => ({
				error: true,
				message: failureText(failure),
				response: undefined,
			}));
		asking.current = false;
		setSending(false);
		if (error || !response) return failed(message, 3000);
		setSent(response);
		later(200, () => setOverlay("sent"));
	}

	async function isReminded() {
		const now = heard(await pharmacy.getPrescriptionDetailsV1({ id }));
		return now?.drugs?.[reminded]?.is_reminder || undefined;
	}

	function report() {
		bookings.serviceUsed = {};
		navigation.navigate("ReportFeedbackScreen", {
			apnt_id,
			type: "isforReport",
			isFromPrescription: true,
		});
	}

	return (
		<>
			<ScrollView
				showsVerticalScrollIndicator={false}
				contentContainerStyle={look.scroll}
			>
				<View style={look.card}>
					<AppointmentDetailRows
						apnt_detail={{ apnt_detail: prescription.detailsArray }}
						is_expired={prescription.is_expired}
						isfromPrescription
					/>
					{showsPatient && (
						<View style={[look.row, styles.patient]}>
							<IKON name="patientIcon" width={20} height={20} />
							<View style={look.fill}>
								<CText style={look.text}>{pat_obj.label}</CText>
								<CText style={look.name}>{pat_obj.value}</CText>
							</View>
						</View>
					)}
					<Fold
						open={showsPatient}
						title={getString(showsPatient ? "hide_detail" : "showdetails")}
						onPress={() => setShowsPatient(!showsPatient)}
					/>
				</View>
				<RequestCard request={prescription.req_obj} />
				<CText accessibilityRole="header" style={look.title}>
					{counted(
						getString("presc_mdcn") || "Prescribed Medications",
						drugs.length,
					)}
				</CText>
				{drugs.map((drug, index) => {
					const { register_number: number = "" } = drug;
					return (
						<Medicine
							// biome-ignore lint/suspicious/noArrayIndexKey: two medicines may share a number
							key={index}
							medicine={drug}
							open={unfolded[number]}
							onFold={() =>
								setUnfolded({ ...unfolded, [number]: !unfolded[number] })
							}
							onRemind={() => {
								setReminded(index);
								setOverlay("reminder");
							}}
						/>
					);
				})}
				{prescription.show_report_problem && (
					<Pressable
						accessibilityRole="button"
						onPress={report}
						style={({ pressed }) => [
							look.card,
							styles.report,
							pressed && look.pressed,
						]}
					>
						<IKON name="reportProblemIKON" width={28} height={28} />
						<View style={look.fill}>
							<CText style={look.name}>{getString("rprt_problem")}</CText>
							<CText style={look.text}>
								{getString("problem_description")}
							</CText>
						</View>
					</Pressable>
				)}
			</ScrollView>
			<View style={[look.foot, styles.foot]}>
				{(pharam_desc?.icon || pharam_desc?.desc) && (
					<View style={look.row}>
						<IKON name={pharam_desc.icon} width={20} height={20} />
						<View style={look.fill}>
							<CText style={look.text}>{pharam_desc.desc}</CText>
						</View>
					</View>
				)}
				{list.length > 0 && (
					<CButton
						title={prescription.order_label ?? ""}
						disabled={prescription.is_expired}
						onPress={() =>
							setOverlay(
								delivery_options.length > 1 ? "deliveries" : "pharmacies",
							)
						}
						style={styles.button}
					/>
				)}
				<CommonButton
					primary={false}
					title={getString("view_prescription")}
					timer={500}
					onPress={() => setOverlay("papers")}
					style={styles.button}
				/>
			</View>

			{overlay === "papers" && (
				<PrescriptionDownloadModal
					showModal
					dismissModel={close}
					prescribedMedLength={drugs.length}
					drugInfoDownloadList={drugsInfo}
					onDownload={(url) => {
						close();
						viewFile({ url });
					}}
				/>
			)}
			{overlay === "pharmacies" && (
				<SelectPharmacyModal
					isVisible
					list={list}
					onClose={close}
					onError={(message) => {
						close();
						failed(message, 2000);
					}}
					onSuccess={(response) => {
						close();
						later(100, () =>
							navigation.navigate("PrescriptionSentScreen", {
								response,
								fromAppnt,
							}),
						);
					}}
				/>
			)}
			{overlay === "deliveries" && (
				<SelectDeliveryModal
					isVisible
					deliveryOptions={delivery_options}
					onClose={close}
					navigateMap={(option) => {
						setDelivery(option);
						setOverlay("map");
					}}
				/>
			)}
			<LocationModal
				isLocation={overlay === "map"}
				locationTitle={
					delivery?.id === PICKUP
						? getString("pickup_location") || "PickUp Location"
						: getString("delivery_location")
				}
				onBackClick={close}
				onLocationConfirm={request}
			/>
			{overlay === "reminder" && drugs[reminded] && (
				<MedicationReminderModal
					isVisible
					prescribedMedication={drugs[reminded]}
					isSet={isReminded}
					showMessage={(message) =>
						TOAST_REF.ShowToastFunction(message, 5000, "bottom", true)
					}
					onClose={close}
				/>
			)}
			{overlay === "sent" && (
				<PharmacySubmittedModal
					showModal
					title={sent.title}
					desc={sent.desc}
					showPresButton={!fromAppnt}
					onHome={() => {
						close();
						leaveBooking(stores);
						toHome(navigation);
					}}
					onPrescription={() => {
						close();
						navigation.goBack();
					}}
				/>
			)}
		</>
	);
});

const styles = StyleSheet.create({
	sending: { backgroundColor: "rgba(255, 255, 255, 0.7)" },
	patient: { paddingVertical: 12 },
	report: { flexDirection: "row", alignItems: "center", gap: 12 },
	foot: { gap: 10 },
	button: { marginVertical: 0, marginBottom: 0 },
});
