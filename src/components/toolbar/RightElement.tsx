import { Pressable, StyleSheet } from "react-native";
import { getString } from "../../utility/language";
import { IKON } from "../icons";

export interface RightElementProps {
	isSearchActive: boolean;
	onSearchPress: () => void;
	onSearchClear: () => void;
}

/** Opens the search; once that is open, empties it. */
export const RightElement = ({
	isSearchActive,
	onSearchPress,
	onSearchClear,
}: RightElementProps) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={getString(isSearchActive ? "delete" : "search")}
		onPress={isSearchActive ? onSearchClear : onSearchPress}
		style={styles.button}
	>
		<IKON
			name={isSearchActive ? "searchcross" : "myreportsearchicon"}
			width={18}
			height={18}
		/>
	</Pressable>
);

const styles = StyleSheet.create({
	button: {
		minWidth: 44,
		minHeight: 44,
		alignItems: "flex-end",
		justifyContent: "center",
	},
});
