import { StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import type { ProviderRecord } from "../../services/search";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { InstructionsList } from "../InstructionsList";
import { SwipeWithScrollModal } from "../SwipeWithScrollModal";
import { TestNames, Turnaround } from "./LabDetails";

interface PreEmployDetailsModalProps {
	isVisible: boolean;
	/** The lab's row. */
	modalItem: ProviderRecord;
	onBackDropPress: () => void;
	onSwipeComplete: () => void;
}

/** What a lab does for the voucher of a check before an employment. */
export function PreEmployDetailsModal({
	isVisible,
	modalItem: { services = {} },
	onBackDropPress,
	onSwipeComplete,
}: PreEmployDetailsModalProps) {
	return (
		<SwipeWithScrollModal
			isVisible={isVisible}
			onSwipeComplete={onSwipeComplete}
			onBackdropPress={onBackDropPress}
			onBackButtonPress={onBackDropPress}
		>
			<View style={styles.content}>
				<CText accessibilityRole="header" style={styles.title}>
					{services.service}
				</CText>
				<TestNames title={getString("includes")} names={services.tests} />
				<Turnaround text={services.tat_text} />
				<InstructionsList
					title={getString("instructions")}
					instructions={services.instructions}
				/>
			</View>
		</SwipeWithScrollModal>
	);
}

const styles = StyleSheet.create({
	content: { gap: 18, paddingBottom: 40 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
