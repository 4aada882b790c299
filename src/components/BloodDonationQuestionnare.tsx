import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { pauseTouch } from "../platform/layer/TouchPause";
import type { RelativeRecord } from "../services/account";
import type { EligibilityResult, QuestionList } from "../services/bookings";
import { useStores } from "../stores/context";
import { theme } from "../theme/theme";
import { LOG_EVENT } from "../utility/analytics";
import { ANALYTICS_EVENT } from "../utility/enums";
import { getString } from "../utility/language";
import { TOAST_REF } from "../utility/toastRef";
import { CButton } from "./CButton";
import { CText } from "./CText";
import { IKON } from "./icons";
import { Offered, useOffer } from "./Offered";
import { Sheet } from "./Sheet";
import { SheetTitle } from "./SheetTitle";
import { type Answers, allAnswered, YesNoQuestions } from "./YesNoQuestions";

interface BloodDonationQuestionnareProps {
	/** Who wants to give blood. */
	selectedPatient: RelativeRecord;
	/** They may; given with their answers. */
	onContinue: (patient: RelativeRecord) => void;
	/** They may not, or have closed it before they knew. */
	closeModel: (saved: false, patient: RelativeRecord) => void;
}

/** Whether someone may give blood. The server decides; the app asks. */
export function BloodDonationQuestionnare({
	selectedPatient,
	onContinue,
	closeModel,
}: BloodDonationQuestionnareProps) {
	const { bookings } = useStores();
	const offer = useOffer(() => bookings.getBloodQuestionList());
	const [answers, setAnswers] = useState<Answers>({});
	const [sending, setSending] = useState(false);
	const [verdict, setVerdict] = useState<
		EligibilityResult & { eligible: boolean }
	>();
	const closed = useRef(false);

	async function send() {
		if (sending) return;
		setSending(true);
		const { error, status, message, response } =
			await bookings.saveBloodQuestionnaire(answers);
		setSending(false);
		if (error) return TOAST_REF.ShowToastFunction(message, 2000);
		// "OK" comes where "Done" was.
		pauseTouch();
		setVerdict({ ...response, eligible: status === 1000 });
	}

	function close() {
		if (closed.current || sending) return;
		closed.current = true;
		const eligibility = verdict?.eligible === true;
		const patient = verdict
			? { ...selectedPatient, questionnaires: answers }
			: {};
		if (eligibility) onContinue(patient);
		else closeModel(false, patient);
		LOG_EVENT(
			"Patient_Eligibility",
			{
				patient_name: [selectedPatient.fn, selectedPatient.ln]
					.filter(Boolean)
					.join(" "),
				eligibility,
			},
			"",
			ANALYTICS_EVENT.CLEVERTAP,
		);
	}

	const questions = ({ title, quest = [] }: QuestionList) => {
		const answered = Object.keys(answers).length;
		return (
			<>
				<ScrollView contentContainerStyle={styles.content}>
					<IKON name="questionare" width={72} height={72} />
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
					<View style={styles.questions}>
						<YesNoQuestions
							questions={quest}
							answers={answers}
							onAnswer={setAnswers}
						/>
					</View>
				</ScrollView>
				<View style={styles.foot}>
					<View style={styles.fill}>
						<CText style={styles.count}>
							{[answered, getString("of"), quest.length].join(" ")}
						</CText>
						<CText style={styles.text}>{getString("questions")}</CText>
					</View>
					<CButton
						title={getString("done")}
						disabled={!allAnswered(quest, answers)}
						loading={sending}
						onPress={send}
						style={styles.fill}
					/>
				</View>
			</>
		);
	};

	return (
		<Sheet visible closesBy={[]} duration={400} style={styles.sheet}>
			<SheetTitle wayLabel="close" onClose={close} style={styles.head} />
			{verdict ? (
				<View style={styles.content}>
					<IKON
						name={verdict.eligible ? "eligible" : "inEligible"}
						width={90}
						height={90}
					/>
					<CText accessibilityRole="header" style={styles.title}>
						{verdict.title}
					</CText>
					{!verdict.eligible && verdict.desc ? (
						<View style={styles.why}>
							<CText style={[styles.text, styles.centred]}>
								{verdict.desc}
							</CText>
						</View>
					) : null}
					<CButton
						title={getString("ok")}
						onPress={close}
						style={styles.questions}
					/>
				</View>
			) : offer.answer ? (
				questions(offer.answer)
			) : (
				<View style={styles.waiting}>
					<Offered offer={offer}>{() => null}</Offered>
				</View>
			)}
		</Sheet>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	sheet: { maxHeight: "92%" },
	head: { paddingTop: 10 },
	waiting: { height: 300 },
	content: {
		alignItems: "center",
		gap: 18,
		paddingHorizontal: 20,
		paddingBottom: 24,
	},
	title: {
		fontSize: 18,
		lineHeight: 29,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	questions: { alignSelf: "stretch", gap: 22 },
	why: {
		alignSelf: "stretch",
		padding: 16,
		borderRadius: 12,
		backgroundColor: colors.lightYellow,
	},
	text: { fontSize: 14, lineHeight: 23, color: colors.newgray },
	centred: { textAlign: "center" },
	foot: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingHorizontal: 20,
		paddingTop: 12,
		paddingBottom: 20,
		borderTopWidth: 1,
		borderColor: colors.cardBorder,
	},
	fill: { flex: 1 },
	count: {
		fontSize: 16,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
});
