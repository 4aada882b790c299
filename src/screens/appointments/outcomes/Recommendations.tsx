import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { viewFile } from "../../../components/files/viewFile";
import { IKON } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import { navigate } from "../../../navigation/service";
import { isRTL } from "../../../platform/direction";
import type {
	AppointmentPatient,
	ServiceReferral,
	TreatmentReferral,
} from "../../../services/appointments";
import { USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";
import { FollowUpView } from "./FollowUpView";
import { OutcomeRow } from "./OutcomeRow";
import { TreatmentReferalFlow } from "./TreatmentReferalFlow";

interface RecommendationsProps
	extends Pick<
		AppointmentPatient,
		| "prescription_count"
		| "prescriptionDetails"
		| "prescription_url"
		| "medicineDetails"
		| "sick_leave_url"
		| "followup_slot"
		| "referel"
		| "insurance_treatmentreferral"
		| "doctor_referal"
	> {
	/** Only a doctor's consultation has outcomes. */
	utid?: string;
	/** What the case report says; nothing where there is none. */
	renderModalContent: () => ReactNode;
	swipeThreshold?: number;
	navigatePrescription: () => void;
	moveToViewDetails: (referral: ServiceReferral) => void;
	folowUpMethod: (apnt_id?: string) => void;
}

/** Everything that a doctor has left for the patient. */
export function Recommendations({
	utid,
	renderModalContent,
	swipeThreshold,
	navigatePrescription,
	moveToViewDetails,
	folowUpMethod,
	...left
}: RecommendationsProps) {
	const [reading, setReading] = useState(false);
	const {
		prescription_count = 0,
		prescriptionDetails,
		medicineDetails,
		followup_slot,
		referel,
		insurance_treatmentreferral,
		doctor_referal,
	} = left;
	const anything =
		prescription_count > 0 ||
		referel?.length ||
		insurance_treatmentreferral?.length ||
		doctor_referal?.length ||
		medicineDetails?.med_report ||
		left.sick_leave_url ||
		followup_slot?.date;
	if (utid !== USER_TYPE.DOCTOR || !anything) return null;

	const report = renderModalContent();
	return (
		<View style={cards.card}>
			<View style={cards.row}>
				<Text
					accessibilityRole="header"
					allowFontScaling={false}
					style={[cards.title, cards.fill]}
				>
					{getString("case_report")}
				</Text>
				{report ? (
					<Pressable
						accessibilityRole="button"
						onPress={() => setReading(true)}
						style={({ pressed }) => [styles.link, pressed && cards.pressed]}
					>
						<Text allowFontScaling={false} style={cards.link}>
							{getString("view_detail")}
						</Text>
						<IKON
							name="RightPointingBlueArrow"
							width={14}
							height={14}
							style={isRTL && styles.mirrored}
						/>
					</Pressable>
				) : null}
			</View>
			{(prescription_count > 0 || prescriptionDetails) && (
				<TreatmentView
					lable={getString("prescription")}
					subtitle={
						prescriptionDetails
							? prescriptionDetails.drugs
							: `${prescription_count} ${getString("medicalview")}`
					}
					url={left.prescription_url}
					isForPharmacy={Boolean(prescriptionDetails)}
					navigatePrescription={navigatePrescription}
				/>
			)}
			<MedicalView
				lable={getString("sickleave")}
				icon="medicalIKON"
				url={left.sick_leave_url}
			/>
			<MedicalView
				lable={getString("medicalreport")}
				subtitle={medicineDetails?.drugs}
				icon="medicalIKON"
				url={medicineDetails?.med_report}
			/>
			<TreatmentReferalFlow
				referel={referel}
				moveToViewDetails={moveToViewDetails}
			/>
			<InsuranceTreatmentFlow
				insurance_treatmentreferral={insurance_treatmentreferral}
			/>
			{followup_slot?.date ? (
				<FollowUpView
					bookNow
					lable={getString("follow_up")}
					subLable={getString("requested_app")}
					title={getString("app_at")}
					time={`${followup_slot.date},${followup_slot.time ?? ""}`}
					subtitle={
						(followup_slot.days ?? 0) > 0
							? `${getString("next")} ${followup_slot.days} ${getString("day")}`
							: ""
					}
					icon="followUpIcon"
					apnt_id={followup_slot.f_apnt_id}
					folowUpMethod={folowUpMethod}
				/>
			) : null}
			<Sheet
				visible={reading}
				swipeDistance={swipeThreshold}
				onClose={() => setReading(false)}
			>
				{report}
			</Sheet>
		</View>
	);
}

interface TreatmentViewProps {
	lable?: string;
	subtitle?: string;
	/** Of the document. */
	url?: string;
	/** The medicines can be ordered. */
	isForPharmacy?: boolean;
	navigatePrescription: () => void;
}

/** The prescription, which opens where its medicines can be ordered, or else as the document that it is. */
export const TreatmentView = ({
	lable,
	subtitle,
	url,
	isForPharmacy,
	navigatePrescription,
}: TreatmentViewProps) =>
	url || isForPharmacy ? (
		<OutcomeRow
			icon="prescriptionIKON"
			title={lable}
			lines={[subtitle]}
			onView={
				isForPharmacy
					? navigatePrescription
					: () =>
							navigate("PresciptionDetails", {
								prescription: { prescription_url: url, downLnk: url },
							})
			}
		/>
	) : null;

/** A document that opens. */
const MedicalView = ({
	lable,
	subtitle,
	icon,
	url,
}: {
	lable: string;
	subtitle?: string;
	icon: string;
	url?: string;
}) =>
	url ? (
		<OutcomeRow
			icon={icon}
			title={lable}
			lines={[subtitle]}
			onView={() => viewFile({ url })}
		/>
	) : null;

const InsuranceTreatmentFlow = ({
	insurance_treatmentreferral: referrals = [],
}: {
	insurance_treatmentreferral?: TreatmentReferral[];
}) =>
	referrals.map((referral, index) => (
		<OutcomeRow
			// biome-ignore lint/suspicious/noArrayIndexKey: the referrals of a visit keep their places
			key={index}
			pale
			icon="newreferalIcon"
			title={referral.title}
			lines={[
				referral.tests,
				referral.package,
				...(referral.type === "doctor"
					? [referral.emp_name, referral.specilist_name]
					: []),
			]}
			onView={() =>
				navigate("ReferralDetailsScreen", {
					referral_id: referral.referral_id,
					data: referral,
				})
			}
		/>
	));

const styles = StyleSheet.create({
	link: { flexDirection: "row", alignItems: "center", gap: 6, minHeight: 44 },
	mirrored: { transform: [{ scaleX: -1 }] },
});
