import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { Platform, StyleSheet } from "react-native";
import { type Edge, SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import {
	HeaderTitle,
	type HeaderTitleProps,
} from "../../components/LabFlow/HeaderTitle";
import { useBackPress } from "../../navigation/useBackPress";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";

interface LabPageProps extends Omit<HeaderTitleProps, "onBackPress"> {
	navigateBack: () => void;
	children: ReactNode;
}

/** The frame of the pages on which lab work, or what a nurse comes for, is chosen. */
export const LabPage = observer(function LabPage({
	navigateBack,
	children,
	...header
}: LabPageProps) {
	const { bookings } = useStores();
	useBackPress(navigateBack);
	return (
		<SafeAreaView edges={edges} style={styles.page}>
			<HeaderTitle
				backButtonTitleColor={theme.colors.titleBlue}
				stepIndex={bookings.getStepIndex}
				{...header}
				onBackPress={navigateBack}
			/>
			<AboveKeyboard style={styles.content}>{children}</AboveKeyboard>
		</SafeAreaView>
	);
});

/** On Android the header keeps clear of the status bar by itself. */
export const edges: Edge[] | undefined =
	Platform.OS === "android" ? ["bottom", "left", "right"] : undefined;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	content: { flex: 1 },
});
