import {
	type Ref,
	useEffect,
	useImperativeHandle,
	useRef,
	useState,
} from "react";
import { StyleSheet, TextInput, type TextInputProps } from "react-native";
import { fieldStart } from "../platform/direction";
import { fieldStyles } from "./fieldStyles";

export interface AutogrowHandle {
	/** Empties the box itself, and gives it its first height back. */
	resetInputText(): void;
	focus(): void;
}

export interface AutogrowInputProps extends TextInputProps {
	defaultHeight?: number;
	ref?: Ref<AutogrowHandle>;
}

/** A text box that grows with its lines. */
export function AutogrowInput({
	defaultHeight = 35,
	style,
	ref,
	...input
}: AutogrowInputProps) {
	const box = useRef<TextInput>(null);
	const [height, setHeight] = useState(defaultHeight);
	const { maxHeight } = StyleSheet.flatten(style) ?? {};

	useImperativeHandle(
		ref,
		() => ({
			resetInputText() {
				box.current?.clear();
				setHeight(defaultHeight);
			},
			focus: () => box.current?.focus(),
		}),
		[defaultHeight],
	);

	// A browser's box tells no smaller height than the one it has.
	const empty = input.value === "";
	useEffect(() => {
		if (empty) setHeight(defaultHeight);
	}, [empty, defaultHeight]);

	return (
		<TextInput
			multiline
			placeholderTextColor={fieldStyles.placeholder.color}
			// An iPhone moves the page above its keyboard only for a box that cannot scroll itself.
			scrollEnabled={height > Number(maxHeight ?? Infinity)}
			{...input}
			ref={box}
			onContentSizeChange={(event) => {
				setHeight(
					Math.max(defaultHeight, event.nativeEvent.contentSize.height),
				);
				input.onContentSizeChange?.(event);
			}}
			style={[{ textAlign: fieldStart }, style, { height }]}
		/>
	);
}

export default AutogrowInput;
