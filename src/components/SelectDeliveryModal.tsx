import { useState } from "react";
import { StyleSheet } from "react-native";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { TalvoIcon } from "./icons";
import { Tile, TileSheet } from "./TileSheet";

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
	const [chosen, setChosen] = useState<number>();
	const option = deliveryOptions.find(({ id }) => id === chosen);
	return (
		<TileSheet
			isVisible={isVisible}
			title={getString("select_delivr") || "Select Delivery Option"}
			onClose={onClose}
			foot={
				<CommonButton
					title={getString("continue")}
					disabled={!option}
					onPress={() => option && navigateMap(option)}
				/>
			}
		>
			{deliveryOptions.map(({ id, icon, title }) => (
				<Tile key={id} chosen={id === chosen} onPress={() => setChosen(id)}>
					<TalvoIcon name={icon} width={17} height={24} />
					<CText style={styles.text}>{title}</CText>
				</Tile>
			))}
		</TileSheet>
	);
}

const styles = StyleSheet.create({
	text: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
