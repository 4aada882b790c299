/*
 * Shows a sheet that waits while someone is being removed from an account and then reports the
 * success. Two flags from the parent drive it: while loading there is only a loader, afterwards an
 * icon, a message and a back button. The close control in the title and that button share one
 * handler, which goes to the home screen.
 */
import { useNavigation } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Sheet } from "../../components/Sheet";
import { SheetTitle } from "../../components/SheetTitle";
import { toHome } from "../../navigation/service";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** Someone leaves another person's account: first the wait, then the good news. */
export function RemoveSuccessModal({
	isVisible,
	isLoading,
}: {
	isVisible: boolean;
	/**
	 * Left out, it counts as finished, and the success message shows at once.
	 */
	isLoading?: boolean;
}) {
	const navigation = useNavigation();
	// Undefined during the wait, so the title gets no close handler; with closesBy empty as well,
	// the sheet offers no way out until loading ends.
	const leave = isLoading ? undefined : () => toHome(navigation);
	return (
		<Sheet visible={isVisible} closesBy={[]}>
			<View style={styles.sheet}>
				<SheetTitle
					title={
						isLoading
							? getString("acc_removing")
							: getString("acc_removed") || "Account removed"
					}
					onClose={leave}
				/>
				<View style={styles.middle}>
					{isLoading ? (
						<AnimatedLoader size={55} />
					) : (
						<>
							<IKON name="confirmationCircleIcon" width={80} height={80} />
							<CText style={styles.text}>
								{getString("acc_removed_success") ||
									"You're removed from the account successfully"}
							</CText>
						</>
					)}
				</View>
				{!isLoading && (
					<CommonButton title={getString("back")} onPress={leave} />
				)}
			</View>
		</Sheet>
	);
}

/**
 * The minimum height keeps the sheet from shrinking around the small loader and growing again for
 * the message.
 */
const styles = StyleSheet.create({
	sheet: { paddingTop: 16, paddingHorizontal: 20, paddingBottom: 20 },
	middle: {
		minHeight: 170,
		gap: 16,
		alignItems: "center",
		justifyContent: "center",
	},
	text: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
