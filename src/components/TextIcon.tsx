import {
	type StyleProp,
	StyleSheet,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { theme } from "../theme/theme";
import { CText, type CTextProps } from "./CText";
import { IKON } from "./icons";

const directions = {
	left: "row",
	right: "row-reverse",
	top: "column",
	bottom: "column-reverse",
} as const;

export interface TextIconProps {
	title?: string;
	titleStyle?: StyleProp<TextStyle>;
	titleProps?: CTextProps;
	iconName?: string;
	/** "left" is where a line starts. */
	iconPosition?: keyof typeof directions;
	/** Wins over `iconPosition`. */
	iconRight?: boolean;
	iconContainerStyle?: StyleProp<ViewStyle>;
	containerStyle?: StyleProp<ViewStyle>;
}

/** A small icon with its title. */
export const TextIcon = ({
	title = "",
	iconName = "covidIcon",
	iconPosition = "left",
	iconRight,
	...more
}: TextIconProps) => (
	<View
		style={[
			{
				flexDirection:
					directions[iconRight ? "right" : iconPosition] ?? directions.left,
			},
			styles.box,
			more.containerStyle,
		]}
	>
		<IKON
			name={iconName}
			width={20}
			height={20}
			style={[styles.icon, more.iconContainerStyle]}
		/>
		<CText {...more.titleProps} style={[styles.title, more.titleStyle]}>
			{title}
		</CText>
	</View>
);

const styles = StyleSheet.create({
	box: { gap: 5 },
	icon: { alignSelf: "center" },
	title: {
		paddingVertical: 1,
		fontSize: theme.fonts.font14,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.blueText,
		textAlign: "center",
	},
});
