import {
	type StyleProp,
	StyleSheet,
	TextInput,
	type TextInputProps,
	View,
	type ViewStyle,
} from "react-native";
import { fieldStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { IKON } from "../icons";

export interface SearchInputProps extends TextInputProps {
	icon?: string;
	boxStyle?: StyleProp<ViewStyle>;
}

/** The search field at the top of a long list. */
export const SearchInput = ({
	icon = "searchBtnIcon",
	boxStyle,
	...input
}: SearchInputProps) => (
	<View style={[styles.box, boxStyle]}>
		<IKON name={icon} width={18} height={18} />
		<TextInput
			accessibilityLabel={input.placeholder}
			allowFontScaling={false}
			autoCorrect={false}
			placeholderTextColor={theme.colors.newgray}
			{...input}
			style={[styles.input, input.style]}
		/>
	</View>
);

const styles = StyleSheet.create({
	box: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		height: 48,
		marginHorizontal: 20,
		marginBottom: 8,
		paddingHorizontal: 14,
		borderRadius: 10,
		backgroundColor: theme.colors.searchBarColor,
	},
	input: {
		flex: 1,
		minWidth: 0,
		height: 48,
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.black,
		textAlign: fieldStart,
	},
});
