import { Pressable } from "react-native";
import { getString } from "../../utility/language";
import { IKON } from "../icons";
import { toolbarStyles } from "./LeftElement";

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
		style={toolbarStyles.button}
	>
		<IKON
			name={isSearchActive ? "searchcross" : "myreportsearchicon"}
			width={18}
			height={18}
		/>
	</Pressable>
);
