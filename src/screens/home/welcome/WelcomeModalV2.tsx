import { observer } from "mobx-react-lite";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { TalvoIcon } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import { isRTL, textStart } from "../../../platform/direction";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { StepCount } from "../guide/StepCount";
import { highlight, wording } from "../guide/steps";

interface GuideStartProps {
	enaenabled: boolean;
	enabledMethod: () => void;
}

/** Congratulates a new user, and leads on to the tour of the home. */
export const WelcomeModalV2 = observer(function WelcomeModalV2({
	enaenabled,
	enabledMethod,
}: GuideStartProps) {
	const { authentication, bookings } = useStores();
	const isInsured = authentication.personalData?.isInsurance;

	function start() {
		enabledMethod();
		highlight(bookings, 1);
	}

	return (
		<Sheet
			visible={enaenabled}
			place="center"
			closesBy={[]}
			style={styles.card}
		>
			<StepCount step={0} />
			<CText accessibilityRole="header" style={styles.title}>
				{wording(
					isInsured
						? [
								"congrats_your_insurance_linked",
								"Congrats Your insurance linked successfully",
							]
						: [
								"congrats_you_acc_created",
								"Congrats Your account created successfully",
							],
				)}
			</CText>
			<CText style={styles.text}>
				{wording(
					isInsured
						? [
								"insurance_quick_tour",
								"Let’s start with a quick tour of our services and take benefit of your insurance",
							]
						: [
								"all_medical_ser_at_your_hand",
								"All medical services at your hand, Let’s start with a quick tour",
							],
				)}
			</CText>
			<View style={styles.row}>
				<Pressable
					accessibilityRole="button"
					hitSlop={8}
					onPress={enabledMethod}
					style={({ pressed }) => [styles.skip, pressed && styles.pressed]}
				>
					<CText style={styles.skipText}>{wording(["SKIP", "SKIP"])}</CText>
				</Pressable>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("continue")}
					onPress={start}
					style={({ pressed }) => [styles.next, pressed && styles.pressed]}
				>
					<TalvoIcon
						name="chevronCircleRightIcon"
						width={25}
						height={25}
						style={isRTL && styles.turned}
					/>
				</Pressable>
			</View>
		</Sheet>
	);
});

const styles = StyleSheet.create({
	card: { padding: 22 },
	title: {
		marginTop: 4,
		fontSize: theme.fonts.font16,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		marginTop: 6,
		fontSize: theme.fonts.font11_5,
		lineHeight: theme.fontFamily.lineHt22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	row: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		marginTop: 18,
	},
	skip: { minWidth: 60, minHeight: 40, justifyContent: "center" },
	skipText: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	next: {
		width: 52,
		height: 52,
		borderRadius: 26,
		borderWidth: 4,
		borderColor: "#F0F2F5",
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.white,
	},
	pressed: { opacity: 0.6 },
	turned: { transform: [{ rotate: "180deg" }] },
});
