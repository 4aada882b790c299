import type { ReactNode } from "react";
import {
	ScrollView,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { useWindow } from "../platform/window";
import { theme } from "../theme/theme";
import { closingBy, Sheet } from "./Sheet";

export interface SwipeWithScrollModalProps {
	isVisible: boolean;
	onSwipeComplete: () => void;
	onBackdropPress: () => void;
	onBackButtonPress: () => void;
	swipeThreshold?: number;
	style?: StyleProp<ViewStyle>;
	containerStyle?: StyleProp<ViewStyle>;
	/** Takes the place of the content's own ground and side room. */
	childContainer?: StyleProp<ViewStyle>;
	children?: ReactNode;
}

/** A tall sheet whose content scrolls; its handle is dragged down to close it. */
export function SwipeWithScrollModal({
	isVisible,
	onSwipeComplete,
	onBackdropPress,
	onBackButtonPress,
	swipeThreshold = 200,
	style,
	containerStyle,
	childContainer = styles.content,
	children,
}: SwipeWithScrollModalProps) {
	const { height } = useWindow();
	return (
		<Sheet
			visible={isVisible}
			swipeDistance={swipeThreshold}
			{...closingBy({
				swipe: onSwipeComplete,
				backdrop: onBackdropPress,
				back: onBackButtonPress,
			})}
			frameStyle={[styles.frame, style]}
			style={[{ height: height / 1.3 }, containerStyle]}
		>
			<ScrollView
				showsVerticalScrollIndicator={false}
				keyboardShouldPersistTaps="handled"
			>
				<View style={childContainer}>{children}</View>
			</ScrollView>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	frame: { marginTop: 50 },
	content: { paddingHorizontal: 15, backgroundColor: theme.colors.white },
});
