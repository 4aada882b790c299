import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { CButton } from "../../components/CButton";
import { CText } from "../../components/CText";
import { TalvoIcon } from "../../components/icons";
import { Sheet } from "../../components/Sheet";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { SessionChoice } from "../../services/search";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface SessionModalProps {
	isVisible: boolean;
	source: SessionChoice[];
	btnTitle?: string;
	onClose: () => void;
	onDone: (session: SessionChoice) => void;
	/** Once the sheet has gone without a choice. */
	onResetSlotSelection?: () => void;
}

/** How many sessions to book with the chosen provider. */
export function SessionModal({
	isVisible,
	source,
	btnTitle = getString("book_now"),
	onClose,
	onDone,
	onResetSlotSelection,
}: SessionModalProps) {
	const { height } = useWindow();
	const [chosen, setChosen] = useState<SessionChoice>();
	return (
		<Sheet
			visible={isVisible}
			swipeDistance={50}
			onClose={() => {
				setChosen(undefined);
				onClose();
				setTimeout(() => onResetSlotSelection?.(), 500);
			}}
			style={{ maxHeight: height / 1.8 }}
		>
			<ScrollView style={styles.list}>
				{source.map((session) => {
					const on = session.sesn_id === chosen?.sesn_id;
					const text = [styles.text, on && styles.onText];
					return (
						<Pressable
							key={session.sesn_id}
							accessibilityRole="radio"
							aria-checked={on}
							onPress={() => setChosen(session)}
							style={[styles.row, on && styles.on]}
						>
							<View style={[styles.box, on && styles.ticked]}>
								{on && (
									<TalvoIcon
										name="TickIkon"
										width={12}
										height={12}
										fill={theme.colors.white}
									/>
								)}
							</View>
							<Text allowFontScaling={false} style={[text, styles.title]}>
								{session.title}
							</Text>
							<Text allowFontScaling={false} style={text}>
								{session.sesn_prc}
							</Text>
						</Pressable>
					);
				})}
			</ScrollView>
			<View style={styles.footer}>
				<View style={styles.title}>
					{chosen && (
						<>
							<CText style={styles.label}>{getString("amount_pay")}</CText>
							<Text allowFontScaling={false} style={styles.amount}>
								{chosen.ttl_prc}{" "}
								<Text style={styles.label}>{chosen.ttl_lbl}</Text>
							</Text>
						</>
					)}
				</View>
				<CButton
					title={btnTitle}
					disabled={!chosen}
					onPress={() => {
						if (!chosen) return;
						setChosen(undefined);
						onDone(chosen);
					}}
					style={styles.title}
				/>
			</View>
		</Sheet>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	list: { flexShrink: 1, paddingHorizontal: 20 },
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 54,
		marginBottom: 10,
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: colors.borderGray,
	},
	on: { borderColor: colors.primary },
	box: {
		width: 22,
		height: 22,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1.5,
		borderRadius: 6,
		borderColor: colors.primary,
	},
	ticked: { backgroundColor: colors.primary },
	text: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	onText: { color: colors.blueText },
	title: { flex: 1 },
	footer: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingHorizontal: 20,
		paddingVertical: 12,
		borderTopWidth: 1,
		borderColor: colors.borderColor,
	},
	label: {
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
	},
	amount: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.blueText,
		textAlign: textStart,
	},
});
