import type { StackScreenProps } from "@react-navigation/stack";
import { useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { Busy } from "../../components/Busy";
import { CText } from "../../components/CText";
import { GradientTrackingBar } from "../../components/GradientTrackingBar";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { navigateBack, PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import type { PersonalData } from "../../services/account";
import type { ChronicMapRecord } from "../../services/chronicCare";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";

type Id = string;
type Props = StackScreenProps<RouteParams, "ChronicQuessionarieScreen">;

/** A tick is seen before the next question comes. */
const TICKED = 300;

/** Three questions, after which a lasting condition has a programme of its own. */
export function ChronicQuessionarieScreen({ navigation, route }: Props) {
	const { authentication, bookings, common } = useStores();
	const [welcome, setWelcome] = useState(() => common.showWelcomeDialog);
	const offer = useOffer(() => bookings.getChronicQuestions());
	const { answer } = offer;
	const enrolled = answer?.cronic_flag === true;

	useBackPress(() => navigateBack(navigation, common));

	const later = useLater();
	// Anything else that has come over this page would go in its place.
	const open = (condition?: Id, Type?: Id) =>
		later(0, () =>
			navigation.replace("ChronicAppointments", { condition, Type }),
		);
	// biome-ignore lint/correctness/useExhaustiveDependencies: once, when the server has told it
	useEffect(() => {
		if (enrolled) open(answer?.cnd_id, answer?.cnd_type_id);
	}, [enrolled]);

	async function enrol(condition: Id, type: Id) {
		const asked = route.params?.personalDetails as PersonalData | undefined;
		const profile = authentication.getProfileData;
		const { error, message } = await bookings.disableChronicQuestions({
			rel_id: asked?.rel_id ?? profile?.rel_id,
			chronic_id: condition,
			chronic_type_id: type,
		});
		if (error) {
			TOAST_REF.ShowToastFunction(message, 2000, "bottom");
			return false;
		}
		const latest = authentication.getProfileData;
		if (latest)
			authentication.setPersonalData({
				...latest,
				cnd_id: condition,
				cnd_type_id: type,
				is_chronic: true,
			});
		open(condition, type);
		return true;
	}

	return (
		<PageView pageTitle={getString("chronic_disease")} enableCross bgWhiteColor>
			<Offered
				offer={
					enrolled ? { ...offer, loading: true, answer: undefined } : offer
				}
			>
				{({ cronic_type = [] }) => (
					<Questions conditions={cronic_type} onAnswered={enrol} />
				)}
			</Offered>
			{welcome && <WelcomeModalView enabledMethod={() => setWelcome(false)} />}
		</PageView>
	);
}

const steps = [1, 2, 3];

/** How many of the questions have been reached. */
export const TopGradientSteps = ({ step }: { step: number }) => (
	<GradientTrackingBar
		trackingDataArray={steps.map((one) => ({ completed: one <= step }))}
		colors={["#2AF598", "#08B3E5"]}
	/>
);

function Questions({
	conditions,
	onAnswered,
}: {
	conditions: NonNullable<ChronicMapRecord["cronic_type"]>;
	/** Tells whether the answers were taken. */
	onAnswered: (condition: Id, type: Id) => Promise<boolean>;
}) {
	const later = useLater();
	const [step, setStep] = useState(1);
	const [chosen, setChosen] = useState<(Id | undefined)[]>([]);
	const [busy, setBusy] = useState(false);
	const [turn] = useState({ number: 0 });
	const condition = conditions.find(({ condition_id }) =>
		sameId(condition_id, chosen[1]),
	);

	const questions = [
		{
			title: getString("chronic_patient") || "Are you chronic disease patient?",
			options: [
				{ id: "yes" as Id, title: getString("yes_iam") || "Yes, I am" },
			],
		},
		{
			title: getString("condition_have") || "What condition do you have?",
			options: conditions.map(({ condition_id: id, condition: title }) => ({
				id,
				title,
			})),
		},
		{
			title: condition?.question,
			options: (condition?.types ?? []).map(({ id, type: title }) => ({
				id,
				title,
			})),
		},
	];
	const { title, options } = questions[step - 1] ?? questions[0];

	async function choose(id: Id) {
		if (busy) return;
		setChosen((before) => Object.assign([...before], { [step - 1]: id }));
		turn.number += 1;
		const own = turn.number;
		if (step < steps.length) {
			// Whoever goes back or chooses anew meanwhile is not taken on.
			later(TICKED, () => own === turn.number && setStep(step + 1));
		} else if (condition) {
			setBusy(true);
			if (!(await onAnswered(condition.condition_id, id))) setBusy(false);
		}
	}
	function back() {
		turn.number += 1;
		setStep(Math.max(1, step - 1));
	}

	return (
		<View style={styles.fill}>
			<ScrollView contentContainerStyle={styles.content}>
				<TopGradientSteps step={step} />
				{step > 1 && (
					<Pressable
						accessibilityRole="button"
						hitSlop={10}
						onPress={back}
						style={styles.back}
					>
						<CText style={styles.backText}>{getString("back")}</CText>
					</Pressable>
				)}
				<CText accessibilityRole="header" style={styles.question}>
					{title}
				</CText>
				{options.map((option) => {
					const ticked = sameId(option.id, chosen[step - 1]);
					return (
						<Pressable
							key={`${step} ${option.id}`}
							accessibilityRole="radio"
							accessibilityState={{ checked: ticked }}
							aria-checked={ticked}
							onPress={() => choose(option.id)}
							style={({ pressed }) => [
								styles.option,
								(ticked || pressed) && styles.ticked,
							]}
						>
							<Text allowFontScaling={false} style={styles.optionText}>
								{option.title}
							</Text>
							{ticked && <IKON name="bluetickIcon" width={20} height={20} />}
						</Pressable>
					);
				})}
			</ScrollView>
			{busy && <Busy />}
		</View>
	);
}

const styles = StyleSheet.create({
	fill: { flex: 1 },
	content: { gap: 14, padding: 20, paddingBottom: 40 },
	back: { alignSelf: "flex-start", minHeight: 32, justifyContent: "center" },
	backText: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
	question: {
		marginVertical: 10,
		fontSize: 21,
		lineHeight: 34,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	option: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 60,
		paddingHorizontal: 18,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.borderGrayLight,
		backgroundColor: theme.colors.white,
	},
	ticked: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.purple,
	},
	optionText: {
		flex: 1,
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
