import { StyleSheet, View } from "react-native";
import { useWindow } from "../../platform/window";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CommonButton } from "../CommonButton";
import { CText } from "../CText";
import { IKON } from "../icons";
import { Sheet } from "../Sheet";

interface PharmacySubmittedModalProps {
	showModal: boolean;
	/** The pharmacy's own words. */
	title?: string;
	desc?: string;
	onHome: () => void;
	onPrescription?: () => void;
	showPresButton?: boolean;
}

/** A pharmacy has the prescription now. Only its buttons lead on. */
export const PharmacySubmittedModal = ({
	showModal,
	title,
	desc,
	onHome,
	onPrescription,
	showPresButton,
}: PharmacySubmittedModalProps) => (
	<Sheet
		visible={showModal}
		closesBy={[]}
		handle={false}
		style={{ minHeight: useWindow().height / 2.3 }}
	>
		<View style={styles.handle}>
			<IKON name="newSwipeIcon" width={95} height={27} />
		</View>
		<View style={styles.middle}>
			<IKON name="confirmationCircleIcon" width={105} height={80} />
			<CText accessibilityRole="header" numberOfLines={2} style={styles.title}>
				{title}
			</CText>
			<CText numberOfLines={2} style={styles.text}>
				{desc}
			</CText>
		</View>
		<View style={styles.buttons}>
			<CommonButton
				primary={false}
				title={getString("home")}
				onPress={onHome}
				style={styles.button}
			/>
			{showPresButton && (
				<CommonButton
					title={getString("pres_cription") || "Prescription"}
					onPress={onPrescription}
					style={styles.button}
				/>
			)}
		</View>
	</Sheet>
);

const styles = StyleSheet.create({
	handle: { alignItems: "center" },
	middle: {
		flexGrow: 1,
		alignItems: "center",
		justifyContent: "center",
		gap: 14,
		paddingHorizontal: 24,
	},
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	buttons: { flexDirection: "row", gap: 12, padding: 20 },
	button: { flex: 1, marginBottom: 0 },
});
