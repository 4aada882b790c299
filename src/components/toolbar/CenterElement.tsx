import { useEffect, useRef, useState } from "react";
import {
	Animated,
	Easing,
	Platform,
	StyleSheet,
	Text,
	TextInput,
	type TextInputProps,
} from "react-native";
import { fieldStart, isRTL } from "../../platform/direction";
import { windowWidth } from "../../platform/window";
import { theme } from "../../theme/theme";
import { pageTitle } from "../HeaderTitle";

export interface CenterElementProps extends TextInputProps {
	title?: string;
	isSearchActive: boolean;
	searchValue?: string;
	placeholderText?: string;
	onSearchTextChange?: (text: string) => void;
}

const useNativeDriver = Platform.OS !== "web";

/** The screen's title, which turns into its search field. */
export function CenterElement({
	title,
	isSearchActive,
	searchValue,
	placeholderText,
	onSearchTextChange: _,
	style,
	...input
}: CenterElementProps) {
	const [textInput, setTextInput] = useState(isSearchActive);
	const opacityValue = useRef(new Animated.Value(1)).current;
	const slide = useRef(new Animated.Value(isSearchActive ? 1 : 0)).current;

	// Out with the one, in with the other; a change of mind on the way turns the fade round.
	useEffect(() => {
		const settled = isSearchActive === textInput;
		const fade = Animated.timing(opacityValue, {
			toValue: settled ? 1 : 0,
			duration: 112,
			easing: Easing.linear,
			useNativeDriver,
		});
		fade.start(({ finished }) => finished && setTextInput(isSearchActive));
		return () => fade.stop();
	}, [isSearchActive, textInput, opacityValue]);

	useEffect(() => {
		if (!textInput) return;
		slide.setValue(1);
		Animated.timing(slide, {
			toValue: 0,
			duration: 500,
			useNativeDriver,
		}).start();
	}, [textInput, slide]);

	const translateX = Animated.multiply(
		slide,
		isRTL ? -windowWidth : windowWidth,
	);
	return (
		<Animated.View style={[styles.middle, { opacity: opacityValue }]}>
			{textInput ? (
				<Animated.View style={[styles.field, { transform: [{ translateX }] }]}>
					<TextInput
						allowFontScaling={false}
						value={searchValue}
						placeholder={placeholderText}
						placeholderTextColor={theme.colors.newgray}
						{...input}
						style={[styles.input, style]}
					/>
				</Animated.View>
			) : (
				<Text
					allowFontScaling={false}
					accessibilityRole="header"
					numberOfLines={1}
					style={styles.title}
				>
					{title}
				</Text>
			)}
		</Animated.View>
	);
}

const styles = StyleSheet.create({
	middle: { flex: 1, justifyContent: "center", overflow: "hidden" },
	title: pageTitle,
	field: { width: "90%" },
	input: {
		height: 50,
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.regular,
		textAlign: fieldStart,
	},
});
