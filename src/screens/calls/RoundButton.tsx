import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { theme } from "../../theme/theme";

interface Props {
	icon: string;
	/** What it does, for who cannot see the sign. */
	name: string;
	onPress: () => void;
	size?: number;
	iconSize?: number;
	colour?: string;
	/** Of the lines of the sign; its own unless given. */
	ink?: string;
	/** Colour of the name beneath; without one it is only spoken. */
	labelled?: string;
	/** For a switch: whether it is on. */
	isOn?: boolean;
}

/** Every button of a call is one of these. */
export const RoundButton = ({
	icon,
	name,
	onPress,
	size = 60,
	iconSize = size / 2,
	colour = "#787880A6",
	ink,
	labelled,
	isOn,
}: Props) => (
	<Pressable
		accessibilityRole={isOn === undefined ? "button" : "switch"}
		accessibilityLabel={name}
		accessibilityState={isOn === undefined ? undefined : { checked: isOn }}
		hitSlop={6}
		onPress={onPress}
		style={styles.button}
	>
		<View
			style={[
				styles.disc,
				{
					width: size,
					height: size,
					borderRadius: size / 2,
					backgroundColor: colour,
				},
			]}
		>
			<IKON name={icon} width={iconSize} height={iconSize} stroke={ink} />
		</View>
		{labelled && (
			<CText style={[styles.label, { color: labelled }]}>{name}</CText>
		)}
	</Pressable>
);

/** What the buttons of both ringers mean, wherever they stand. */
export const answers = {
	decline: { icon: "callDisconnectSv", colour: "#EB5545" },
	accept: { icon: "callAccept", colour: "#67CE67" },
};

const styles = StyleSheet.create({
	button: { alignItems: "center" },
	disc: { alignItems: "center", justifyContent: "center" },
	label: {
		marginTop: 8,
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		textAlign: "center",
	},
});
