import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { Sheet } from "./Sheet";

/** A sheet that asks for one thing. Its owner checks it, and closes the sheet. */
export const FieldSheet = ({
	visible,
	title,
	swipeDistance,
	onSave,
	onClose,
	children,
}: {
	visible: boolean;
	title: string;
	swipeDistance?: number;
	onSave: () => void;
	onClose: () => void;
	children: ReactNode;
}) => (
	<Sheet visible={visible} swipeDistance={swipeDistance} onClose={onClose}>
		<ScrollView
			keyboardShouldPersistTaps="handled"
			contentContainerStyle={styles.content}
		>
			<CText accessibilityRole="header" style={styles.title}>
				{title}
			</CText>
			{children}
			<CommonButton title={getString("save")} timer={500} onPress={onSave} />
		</ScrollView>
	</Sheet>
);

const styles = StyleSheet.create({
	content: { gap: 18, paddingHorizontal: 20, paddingBottom: 24 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
