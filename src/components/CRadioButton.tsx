import { memo } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	type ViewStyle,
} from "react-native";
import { theme } from "../theme/theme";
import { IKON, TalvoIcon } from "./icons";

export interface CRadioButtonProps {
	/** Whether it is selected. */
	isState?: boolean;
	label?: string;
	onPress?: () => void;
	/** A disc that fills, in place of the plain circle, which callers give its ring. */
	newUi?: boolean;
	style?: StyleProp<ViewStyle>;
	/** Of the tick in the plain circle. */
	fillcolor?: string;
}

/** The mark of one choice among several. Its owner decides which one is selected. */
export const CRadioButton = memo(function CRadioButton({
	isState = false,
	label,
	onPress,
	newUi,
	style,
	fillcolor = theme.colors.blue,
}: CRadioButtonProps) {
	return (
		<Pressable
			accessibilityRole="radio"
			accessibilityLabel={label}
			accessibilityState={{ checked: isState }}
			aria-checked={isState}
			hitSlop={12}
			onPress={onPress}
			style={[
				styles.body,
				newUi ? (isState ? styles.full : styles.pale) : [styles.classic, style],
			]}
		>
			{isState &&
				(newUi ? (
					<TalvoIcon name="blueFilledTickIcon" width={19} height={19} />
				) : (
					<IKON name="CheckBox" width={13} height={13} fill={fillcolor} />
				))}
		</Pressable>
	);
});

const styles = StyleSheet.create({
	body: {
		width: 20,
		height: 20,
		borderRadius: 40,
		alignItems: "center",
		justifyContent: "center",
	},
	classic: {
		marginStart: 15,
		marginEnd: 5,
		backgroundColor: theme.colors.white,
	},
	full: { borderWidth: 1, borderColor: theme.colors.blue },
	pale: {
		borderWidth: 2,
		borderRadius: 50,
		borderColor: "#F0F4FD",
		backgroundColor: "#F0F4FD",
	},
});
