import { type Ref, useImperativeHandle, useRef } from "react";
import {
	Platform,
	Pressable,
	type StyleProp,
	StyleSheet,
	TextInput,
	type TextInputProps,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { fieldStart } from "../platform/direction";
import { theme } from "../theme/theme";
import { IKON } from "./icons";

export interface SearchFileHandle {
	/** Empties the box without telling anyone: the owner resets its search itself. */
	clearText(): void;
	focusTextInput(): void;
}

export interface SearchFileProps
	extends Omit<TextInputProps, "value" | "style"> {
	placeholderText?: string;
	leftSearch?: boolean;
	rightSearch?: boolean;
	searchText?: string;
	containerStyle?: StyleProp<ViewStyle>;
	textInputStyle?: StyleProp<TextStyle>;
	ref?: Ref<SearchFileHandle>;
}

/** The search box above a list. */
export function SearchFile({
	placeholderText,
	leftSearch,
	rightSearch,
	searchText,
	containerStyle,
	textInputStyle,
	ref,
	...input
}: SearchFileProps) {
	const box = useRef<TextInput>(null);
	const focusTextInput = () => box.current?.focus();
	useImperativeHandle(
		ref,
		() => ({
			clearText: () => box.current?.clear(),
			focusTextInput: () => box.current?.focus(),
		}),
		[],
	);

	const icon = (
		<Pressable accessible={false} hitSlop={12} onPress={focusTextInput}>
			<IKON name="searchBtnIcon" width={20} height={20} />
		</Pressable>
	);
	return (
		<View style={[styles.box, containerStyle]}>
			{leftSearch && icon}
			<TextInput
				accessibilityLabel={placeholderText}
				placeholderTextColor={theme.colors.newgray}
				{...input}
				ref={box}
				allowFontScaling={false}
				placeholder={placeholderText}
				value={searchText}
				style={[styles.input, textInputStyle]}
			/>
			{rightSearch && icon}
		</View>
	);
}

export default SearchFile;

const styles = StyleSheet.create({
	box: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 50,
		marginHorizontal: 30,
		paddingHorizontal: 20,
		paddingVertical: Platform.OS === "ios" ? 14 : 0,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.border,
		backgroundColor: theme.colors.white,
	},
	input: {
		flex: 1,
		minWidth: 0,
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.black,
		textAlign: fieldStart,
	},
});
