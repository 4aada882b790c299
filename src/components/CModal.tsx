import type { ReactNode } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { useWindow } from "../platform/window";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { IKON } from "./icons";
import { closingBy, Sheet, type SheetProps } from "./Sheet";

export interface CModalProps
	extends Pick<
		SheetProps,
		"avoidKeyboard" | "backdropColor" | "duration" | "onHidden"
	> {
	isVisible?: boolean;
	showCloseButton?: boolean;
	/** The close button; the other ways out are open only when they have a callback. */
	onClose?: () => void;
	onBackdropPress?: () => void;
	onBackButtonPress?: () => void;
	onSwipeComplete?: () => void;
	style?: StyleProp<ViewStyle>;
	children?: ReactNode;
}

/** The general dialog: a white card under a round close button. */
export function CModal({
	isVisible = false,
	showCloseButton = true,
	onClose,
	onBackdropPress,
	onBackButtonPress,
	onSwipeComplete,
	style,
	children,
	...presenter
}: CModalProps) {
	const { height } = useWindow();
	return (
		<Sheet
			{...presenter}
			visible={isVisible}
			place="center"
			handle={Boolean(onSwipeComplete)}
			{...closingBy({
				backdrop: onBackdropPress,
				back: onBackButtonPress,
				swipe: onSwipeComplete,
			})}
			frameStyle={[styles.frame, style]}
			style={[styles.box, { maxHeight: height / 1.2 }]}
		>
			{showCloseButton && (
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("close")}
					hitSlop={8}
					onPress={onClose}
					style={styles.close}
				>
					<IKON name="ModalCircleCrossCloseButton" width={36} height={36} />
				</Pressable>
			)}
			<View style={styles.card}>{children}</View>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	frame: { marginBottom: 20 },
	// Browsers darken what lies behind a clipped box without a ground twice.
	box: { backgroundColor: "transparent", borderRadius: 0, overflow: "visible" },
	close: { alignSelf: "flex-end", margin: 10 },
	card: {
		flexShrink: 1,
		borderRadius: 20,
		overflow: "hidden",
		backgroundColor: theme.colors.white,
	},
});
