import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { navigate } from "../../../navigation/service";
import { isRTL, textStart } from "../../../platform/direction";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { StepCount } from "./StepCount";
import { type GuideStep, highlight, LAST_STEP, tabOf } from "./steps";

interface CustomeTooltipProps {
	order: GuideStep;
	name: string;
	text: string;
}

/** What a step of the tour says, and the ways on. */
export function CustomeTooltipComponent({
	order,
	name,
	text,
}: CustomeTooltipProps) {
	const { bookings } = useStores();
	const isLast = order === LAST_STEP;

	function go(step?: GuideStep) {
		highlight(bookings, step);
		if (tabOf(step) !== tabOf(order))
			navigate("TabNavigator", { screen: tabOf(step) });
	}

	return (
		<View style={styles.card}>
			<StepCount step={order} />
			<CText accessibilityRole="header" style={styles.title}>
				{name}
			</CText>
			<CText style={styles.text}>{text}</CText>
			<View style={styles.buttons}>
				{!isLast && (
					<Pressable
						accessibilityRole="button"
						hitSlop={8}
						onPress={() => go()}
						style={({ pressed }) => [styles.skip, pressed && styles.pressed]}
					>
						<CText style={styles.skipText}>{getString("SKIP") || "SKIP"}</CText>
					</Pressable>
				)}
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("continue")}
					onPress={() => go(isLast ? undefined : ((order + 1) as GuideStep))}
					style={({ pressed }) => [styles.next, pressed && styles.pressed]}
				>
					{isLast ? (
						<IKON name="confirmationCircleIcon" width={55} height={55} />
					) : (
						<IKON
							name={isRTL ? `orderAr${order}icon` : `order${order}Icon`}
							width={70}
							height={65}
						/>
					)}
				</Pressable>
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	card: { padding: 18, paddingBottom: 10 },
	title: {
		marginTop: 4,
		fontSize: theme.fonts.font15,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		marginTop: 4,
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	buttons: { flexDirection: "row", alignItems: "center", minHeight: 66 },
	skip: { minWidth: 60, minHeight: 40, justifyContent: "center" },
	skipText: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	next: { marginStart: "auto" },
	pressed: { opacity: 0.6 },
});
