import { Pressable, StyleSheet } from "react-native";
import { getString } from "../../utility/language";
import { BackSign } from "../BackSign";

export interface LeftElementProps {
	isSearchActive: boolean;
	onSearchClose: () => void;
	navigation: { goBack: () => void };
}

/** Leaves the search while it is open, and the screen otherwise. */
export const LeftElement = ({
	isSearchActive,
	onSearchClose,
	navigation,
}: LeftElementProps) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={getString("back")}
		onPress={() => (isSearchActive ? onSearchClose() : navigation.goBack())}
		hitSlop={8}
		style={styles.back}
	>
		<BackSign />
	</Pressable>
);

const styles = StyleSheet.create({
	/** As wide as in the page frame, so that all titles begin at one place. */
	back: { minHeight: 44, justifyContent: "center", paddingEnd: 10 },
});
