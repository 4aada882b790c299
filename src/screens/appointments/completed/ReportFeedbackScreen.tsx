import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { AboveKeyboard } from "../../../components/AboveKeyboard";
import { AutogrowInput } from "../../../components/AutogrowInput";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { FieldError } from "../../../components/FieldError";
import { fieldStyles } from "../../../components/fieldStyles";
import { IKON } from "../../../components/icons";
import { PageView } from "../../../components/PageView";
import { Sheet } from "../../../components/Sheet";
import type { RouteParams } from "../../../navigation/params";
import { leaveToTabs, toHome } from "../../../navigation/service";
import { useStores } from "../../../stores/context";
import { useDraft } from "../../../stores/useDraft";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import { useFaults } from "../../../utility/useFaults";
import { leaveBooking } from "../../payment/leaveBooking";
import { cards } from "../details/styles";

interface ReportFeedbackProps {
	navigation: StackNavigationProp<RouteParams>;
	route: {
		params?: {
			apnt_id?: string;
			/** "isforFedback", or anything else for a problem. */
			type?: string;
			isFromPrescription?: boolean;
		};
	};
}

const feedback = {
	title: "provide_feedback",
	send: "Submit_feedback",
	sent: "feedback_title",
	thanks: "desc_f",
};
const problem = {
	title: "report_problem",
	send: "send_report",
	sent: "report_submitted",
	thanks: "report_desc",
};

/** Tells the operator what was good about an appointment, or what was not. */
export const ReportFeedbackScreen = observer(function ReportFeedbackScreen({
	navigation,
	route: { params: { apnt_id, type, isFromPrescription } = {} },
}: ReportFeedbackProps) {
	const stores = useStores();
	const { appointments, bookings } = stores;
	const [isFeedback] = useState(type === "isforFedback");
	const texts = isFeedback ? feedback : problem;
	const [{ subject, desc }, setTyped] = useDraft(
		`ReportFeedbackScreen ${type} ${apnt_id}`,
		() => ({ subject: "", desc: "" }),
	);
	const [busy, setBusy] = useState(false);
	const [sent, setSent] = useState(false);
	const { faults, check } = useFaults(() => ({
		subject: subject ? "" : getString("enter_subject"),
		desc: desc ? "" : getString("enter_description"),
	}));

	async function send() {
		if (busy || sent) return;
		setBusy(true);
		const body = { apnt_id, subject, desc };
		const { error, message } = await (isFeedback
			? appointments.getFeedbackDetail(body)
			: appointments.getReportProblemDetail(body));
		setBusy(false);
		if (!error) return setSent(true);
		// The server decides what is missing; what it says otherwise is told.
		if (!check())
			TOAST_REF.ShowToastFunction(message || getString("smethngwrng"), 4000);
	}

	function backToDetails() {
		if (!isFromPrescription) bookings.refreshPage = true;
		leaveToTabs(navigation);
	}
	function home() {
		leaveBooking(stores);
		toHome(navigation);
	}

	return (
		<PageView pageTitle={getString(texts.title)} showShadow bgcolor="#F7FAFD">
			<AboveKeyboard style={cards.fill}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					contentContainerStyle={styles.page}
				>
					<View style={[cards.card, styles.form]}>
						<Field
							label={getString("subject")}
							value={subject}
							height={64}
							fault={faults.subject}
							onChange={(text) => setTyped({ subject: text, desc })}
						/>
						<Field
							label={getString("description")}
							value={desc}
							height={140}
							maxLength={4000}
							fault={faults.desc}
							onChange={(text) => setTyped({ subject, desc: text })}
						/>
					</View>
				</ScrollView>
				<View style={cards.foot}>
					<CommonButton
						title={getString(texts.send)}
						loading={busy}
						onPress={send}
						style={styles.button}
					/>
				</View>
			</AboveKeyboard>
			<Sheet visible={sent} closesBy={[]}>
				<View style={styles.sent}>
					<IKON name="confirmationCircleIcon" width={72} height={72} />
					<CText accessibilityRole="header" style={styles.middle}>
						{getString(texts.sent)}
					</CText>
					<CText style={[cards.label, styles.centred]}>
						{[getString("successfully"), getString(texts.thanks)].join("\n")}
					</CText>
					<View style={[cards.row, styles.ways]}>
						<CommonButton
							primary={false}
							title={getString("home")}
							onPress={home}
							style={styles.way}
						/>
						<CommonButton
							title={getString(
								isFromPrescription ? "pres_details" : "appointment_details",
							)}
							onPress={backToDetails}
							style={styles.way}
						/>
					</View>
				</View>
			</Sheet>
		</PageView>
	);
});

const Field = ({
	label,
	value,
	height,
	maxLength,
	fault,
	onChange,
}: {
	label: string;
	value: string;
	height: number;
	maxLength?: number;
	fault?: string;
	onChange: (text: string) => void;
}) => (
	<View>
		<CText style={fieldStyles.label}>{label}</CText>
		<AutogrowInput
			accessibilityLabel={label}
			allowFontScaling={false}
			defaultHeight={height}
			maxLength={maxLength}
			value={value}
			onChangeText={onChange}
			style={[
				fieldStyles.typed,
				fieldStyles.box,
				styles.box,
				fault ? fieldStyles.wrong : undefined,
			]}
		/>
		<FieldError text={fault} />
	</View>
);

const styles = StyleSheet.create({
	page: { padding: 16 },
	form: { gap: 16 },
	box: { paddingVertical: 10, textAlignVertical: "top" },
	button: { marginBottom: 0 },
	sent: { alignItems: "center", gap: 10, padding: 24 },
	middle: { ...cards.title, fontSize: 18, lineHeight: 28, textAlign: "center" },
	centred: { textAlign: "center" },
	ways: { alignSelf: "stretch", marginTop: 12 },
	way: { flex: 1, marginBottom: 0 },
});
