import { type ReactNode, useRef } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

interface CancellationStepProps {
	title?: string;
	/** Something is chosen. */
	ready: boolean;
	sending: boolean;
	onConfirm: () => void;
	/** The last answer asks for more, which is brought into sight. */
	showsEnd?: boolean;
	/** Over the button. */
	note?: ReactNode;
	children: ReactNode;
}

/** One question of a cancellation. */
export function CancellationStep({
	title,
	ready,
	sending,
	onConfirm,
	showsEnd,
	note,
	children,
}: CancellationStepProps) {
	const list = useRef<ScrollView>(null);
	return (
		<View style={cards.fill}>
			<ScrollView
				ref={list}
				onContentSizeChange={() => showsEnd && list.current?.scrollToEnd()}
				keyboardShouldPersistTaps="handled"
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.content}
			>
				{title ? (
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
				) : null}
				{children}
			</ScrollView>
			<View style={styles.foot}>
				{note}
				<CommonButton
					title={getString("confirm")}
					disabled={!ready}
					loading={sending}
					onPress={onConfirm}
					style={styles.button}
				/>
			</View>
		</View>
	);
}

/** One of its answers. */
export const Choice = ({
	chosen,
	disabled,
	onPress,
	children,
}: {
	chosen: boolean;
	disabled: boolean;
	onPress: () => void;
	children: ReactNode;
}) => (
	<Pressable
		accessibilityRole="radio"
		accessibilityState={{ checked: chosen, disabled }}
		aria-checked={chosen}
		disabled={disabled}
		onPress={onPress}
		style={({ pressed }) => [
			cards.row,
			styles.choice,
			chosen && styles.chosen,
			pressed && cards.pressed,
		]}
	>
		<View style={cards.fill}>{children}</View>
		{chosen && (
			<IKON
				name="bluetickIcon"
				width={22}
				height={22}
				fill={theme.colors.primary}
			/>
		)}
	</Pressable>
);

const styles = StyleSheet.create({
	content: { gap: 10, paddingHorizontal: 20, paddingBottom: 20 },
	title: { ...cards.title, fontSize: 18, lineHeight: 28, marginBottom: 4 },
	choice: {
		minHeight: 54,
		paddingVertical: 10,
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.purple,
		backgroundColor: theme.colors.purple,
	},
	chosen: { borderColor: theme.colors.primary },
	foot: {
		paddingVertical: 12,
		paddingHorizontal: 20,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	button: { marginBottom: 0 },
});
