import {
	type Ref,
	useEffect,
	useImperativeHandle,
	useRef,
	useState,
} from "react";
import {
	Platform,
	StyleSheet,
	TextInput,
	type TextInputProps,
} from "react-native";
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

/** A browser's box has to be told its height. An iPhone's tells what it needs only when it may take it. */
const growsAlone = Platform.OS !== "web";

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
			scrollEnabled={height >= Number(maxHeight ?? Infinity)}
			{...input}
			ref={box}
			onLayout={(event) => {
				if (growsAlone) setHeight(event.nativeEvent.layout.height);
				input.onLayout?.(event);
			}}
			onContentSizeChange={(event) => {
				const { height: needed } = event.nativeEvent.contentSize;
				if (!growsAlone) setHeight(Math.max(defaultHeight, needed));
				input.onContentSizeChange?.(event);
			}}
			style={[
				{ textAlign: fieldStart },
				style,
				growsAlone ? { minHeight: defaultHeight } : { height },
			]}
		/>
	);
}

export default AutogrowInput;
