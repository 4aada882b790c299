import type { Ref } from "react";
import {
	type KeyboardTypeOptions,
	Platform,
	StyleSheet,
	TextInput,
} from "react-native";
import { useWindow } from "../../../platform/window";
import { theme } from "../../../theme/theme";

export interface OtpInputProps {
	value: string;
	onChangeText: (text: string) => void;
	onFocus: () => void;
	onBlur: () => void;
	/** Called with every key. */
	onbackpress: (key: string) => void;
	isError?: boolean;
	isFocused?: boolean;
	inputRef?: Ref<TextInput>;
	/** The phone offers the code of a message that has just come in. */
	suggests?: boolean;
	accessibilityLabel?: string;
}

const digitsOnly = (
	Platform.OS === "ios" ? "ascii-capable-number-pad" : "numeric"
) as KeyboardTypeOptions;

/** One box of a code. It takes longer texts: a suggested or pasted code arrives whole. */
export function OtpInput({
	isError,
	isFocused,
	inputRef,
	suggests = true,
	onbackpress,
	...input
}: OtpInputProps) {
	const { width } = useWindow();
	return (
		<TextInput
			{...input}
			ref={inputRef}
			allowFontScaling={false}
			autoComplete={suggests ? "one-time-code" : "off"}
			keyboardType={digitsOnly}
			onKeyPress={({ nativeEvent }) => onbackpress(nativeEvent.key)}
			secureTextEntry
			selectTextOnFocus
			style={[
				styles.box,
				{ width: width * 0.2 },
				isFocused && styles.focused,
				isError && styles.wrong,
			]}
		/>
	);
}

const styles = StyleSheet.create({
	box: {
		height: 70,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.border,
		backgroundColor: theme.colors.white,
		boxShadow: "0 2px 8px rgba(0, 49, 94, 0.08)",
		fontSize: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.black,
		textAlign: "center",
		// The border says where the cursor is.
		outlineWidth: 0,
	},
	focused: { borderRadius: 10, borderColor: theme.colors.blue },
	wrong: { borderRadius: 10, borderColor: theme.colors.red },
});
