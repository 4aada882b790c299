import { useState } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { theme } from "../../theme/theme";
import { CenterElement } from "./CenterElement";
import { LeftElement } from "./LeftElement";
import { RightElement } from "./RightElement";

/** The head of a list that can be searched: its title turns into the field. */
export function SearchToolbar({
	title,
	placeholder,
	value,
	navigation,
	onSearch,
}: {
	title: string;
	placeholder: string;
	value: string;
	navigation: { goBack: () => void };
	/** Each typed text; an empty one when the search is emptied or closed. */
	onSearch: (typed: string) => void;
}) {
	const [isSearchActive, setSearchActive] = useState(false);
	return (
		<SafeAreaView edges={["top", "left", "right"]} style={styles.page}>
			<View style={styles.bar}>
				<LeftElement
					isSearchActive={isSearchActive}
					navigation={navigation}
					onSearchClose={() => {
						setSearchActive(false);
						onSearch("");
					}}
				/>
				<CenterElement
					isSearchActive={isSearchActive}
					title={title}
					placeholder={placeholder}
					autoFocus
					value={value}
					onChangeText={onSearch}
				/>
				<RightElement
					isSearchActive={isSearchActive}
					onSearchPress={() => setSearchActive(true)}
					onSearchClear={() => onSearch("")}
				/>
			</View>
		</SafeAreaView>
	);
}

const styles = StyleSheet.create({
	page: { backgroundColor: theme.colors.white },
	bar: {
		flexDirection: "row",
		alignItems: "center",
		minHeight: 60,
		paddingHorizontal: theme.pageMargin,
		paddingTop: Platform.OS === "android" ? 6 : 0,
		borderBottomWidth: 1,
		borderColor: theme.colors.purple,
	},
});
