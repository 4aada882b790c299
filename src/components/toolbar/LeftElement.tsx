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
		style={toolbarStyles.button}
	>
		<BackSign />
	</Pressable>
);

export const toolbarStyles = StyleSheet.create({
	button: {
		minWidth: 44,
		minHeight: 44,
		alignItems: "center",
		justifyContent: "center",
	},
});
