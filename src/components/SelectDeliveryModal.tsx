import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useWindow } from "../platform/window";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { IKON, TalvoIcon } from "./icons";
import { Sheet } from "./Sheet";

export interface DeliveryOption {
	/** 0 is the pick-up. */
	id: number;
	icon?: string;
	title?: string;
}

interface SelectDeliveryModalProps {
	isVisible: boolean;
	deliveryOptions: DeliveryOption[];
	/** The owner closes the sheet, and goes on to the place. */
	navigateMap: (option: DeliveryOption) => void;
	onClose: () => void;
}

/** Asks how medicines shall reach someone. Each time anew: its owner mounts it with the question. */
export function SelectDeliveryModal({
	isVisible,
	deliveryOptions,
	navigateMap,
	onClose,
}: SelectDeliveryModalProps) {
	const { width } = useWindow();
	const [chosen, setChosen] = useState<number>();
	const option = deliveryOptions.find(({ id }) => id === chosen);
	return (
		<Sheet visible={isVisible} onClose={onClose} handle={false}>
			<View style={[styles.content, { minHeight: width * 0.85 }]}>
				<IKON
					name="newSwipeIcon"
					width={95}
					height={26}
					style={styles.handle}
				/>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("select_delivr") || "Select Delivery Option"}
				</CText>
				<View style={styles.line} />
				<View style={styles.options}>
					{deliveryOptions.map(({ id, icon, title }) => (
						<Pressable
							key={id}
							accessibilityRole="radio"
							accessibilityState={{ checked: id === chosen }}
							onPress={() => setChosen(id)}
							style={[styles.option, id === chosen && styles.chosen]}
						>
							<TalvoIcon name={icon} width={17} height={24} />
							<CText style={styles.text}>{title}</CText>
						</Pressable>
					))}
				</View>
				<CommonButton
					title={getString("continue")}
					disabled={!option}
					onPress={() => option && navigateMap(option)}
				/>
			</View>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	content: { paddingHorizontal: 16, paddingBottom: 20 },
	handle: { alignSelf: "center" },
	title: {
		fontSize: 17,
		lineHeight: 27,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	line: { height: 1, marginVertical: 14, backgroundColor: theme.colors.purple },
	options: {
		flex: 1,
		flexDirection: "row",
		flexWrap: "wrap",
		gap: 10,
		marginBottom: 20,
	},
	option: {
		flexGrow: 1,
		flexBasis: "40%",
		height: 126,
		alignItems: "center",
		justifyContent: "center",
		gap: 12,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
		boxShadow: "0 4px 14px rgba(0, 32, 75, 0.06)",
	},
	chosen: { borderColor: theme.colors.primary },
	text: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
