import type { StackNavigationProp } from "@react-navigation/stack";
import { viewFile } from "../../components/files/viewFile";
import type { RouteParams } from "../../navigation/params";
import type {
	AppointmentPatient,
	AppointmentRecord,
} from "../../services/appointments";
import { PRODUCT_ID } from "../../utility/enums";
import { withSession } from "../../utility/webAddress";

type Press = (item: AppointmentRecord) => void;

/** What the presses on a card do. A button is drawn only where its action is given. */
export interface CardActions {
	onAppointmentPress: Press;
	navigateTochatScreen: Press;
	onRescheduleItemPress?: Press;
	viewResult?: Press;
	viewPrescription?: Press;
	viewReport?: Press;
	viewDonarCard?: Press;
	readresultdoctor?: Press;
	scheduleSession?: Press;
	readResult?: Press;
	BookfollowUp?: Press;
	onBookFromPending?: Press;
}

/** A lab's results, on the page that explains them; where there is none the app does it. */
export async function openResult(
	navigation: StackNavigationProp<RouteParams>,
	apnt_id: string | undefined,
	{ attch, rel_id }: AppointmentPatient = {},
) {
	const page = attch?.[0]?.files?.[0]?.web_url;
	if (!page) return navigation.navigate("LabAi", { apnt_id, rel_id });
	const url = await withSession(page);
	if (navigation.isFocused())
		navigation.navigate("CommonWebFile", { url, disableLoader: true });
}

/** The actions that open something of the appointment itself. */
export function openingActions(navigation: StackNavigationProp<RouteParams>) {
	function open(name: keyof RouteParams, params: object) {
		navigation.navigate(name as "Chat", params as Record<string, unknown>);
	}

	function openFile(url?: string) {
		viewFile({ url });
	}

	async function openPage(url: string) {
		const address = await withSession(url);
		if (navigation.isFocused()) open("CommonWebFile", { url: address });
	}

	return {
		onAppointmentPress(item) {
			const { status, url = "", apnt_id, referral_id } = item;
			if (status !== 3 && url.length > 1) openPage(url);
			else if (status === 0) open("UpcomingScreen", { apnt_id });
			else if (status === 1) open("CompletedScreen", { apnt_id });
			else if (status === 2) open("CancelledScreen", { apnt_id });
			else if (status === 3)
				open("ReferralDetailsScreen", { referral_id, data: item });
		},
		navigateTochatScreen(item) {
			open("Chat", {
				doctorDetails: { uid: item.uid, nme: item.name },
				roomId: item.apnt_id,
				appointmentItem: item,
			});
		},
		viewPrescription: ({ prescriptionDetails }) =>
			open("MedicinePrescriptionDetails", {
				pres_id: prescriptionDetails?.prescription_id,
				fromAppnt: true,
			}),
		viewReport: ({ med_report }) => openFile(med_report),
		viewDonarCard: ({ donor_card_link }) => openFile(donor_card_link),
		viewResult({
			prd_id,
			is_lab_ai,
			apnt_id,
			patientDetails = [],
			patientList,
			medication,
			providerInfo,
		}) {
			if (prd_id !== PRODUCT_ID.LAB || !is_lab_ai)
				return open("AppointmentResultsScreen", {
					patientDetails,
					medication,
					provider: providerInfo,
				});
			if (patientDetails.length > 1)
				return open("ReportsScreen", { patientDetails, apnt_id });
			openResult(navigation, apnt_id, {
				...patientDetails[0],
				rel_id: patientList?.[0]?.rel_id,
			});
		},
	} satisfies CardActions;
}
