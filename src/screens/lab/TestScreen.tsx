import { useState } from "react";
import { FlatList, Pressable, StyleSheet, Text, View } from "react-native";
import { CheckBox } from "../../components/CheckBox";
import { EmptyList } from "../../components/EmptyList";
import { IKON } from "../../components/icons";
import { SearchFile } from "../../components/SearchFile";
import { textStart } from "../../platform/direction";
import type { TestCategory } from "../../services/bookings";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { NextBar } from "../search/NextBar";
import { matching, type TestChoice } from "./testChoice";

interface TestScreenProps {
	testList: TestCategory[];
	choice: TestChoice;
	testContinueBtn: () => void;
}

/** Single lab tests by category, of which any number is chosen. */
export function TestScreen({
	testList,
	choice,
	testContinueBtn,
}: TestScreenProps) {
	const [searchText, changeSearchText] = useState("");
	const none = Object.values(choice.ticked).every((tests) => !tests.length);
	return (
		<>
			<SearchFile
				rightSearch
				placeholderText={getString("search_test")}
				searchText={searchText}
				onChangeText={changeSearchText}
				containerStyle={styles.search}
			/>
			<FlatList
				data={matching(testList, searchText)}
				extraData={choice}
				keyExtractor={({ catgoryid }) => catgoryid}
				keyboardShouldPersistTaps="handled"
				showsVerticalScrollIndicator={false}
				style={styles.fill}
				contentContainerStyle={styles.list}
				renderItem={({ item }) => <CategoryCard {...{ choice, item }} />}
				ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
			/>
			<NextBar
				title={getString("continue")}
				disabled={none}
				onPress={testContinueBtn}
			/>
		</>
	);
}

function CategoryCard({
	item,
	choice,
}: {
	item: TestCategory;
	choice: TestChoice;
}) {
	const { catgoryid: id, catgoryname, testdetails = [] } = item;
	const ticked = choice.ticked[id] ?? [];
	const open = choice.open.includes(id);
	return (
		<View style={[styles.card, ticked.length > 0 && styles.chosen]}>
			<View style={styles.row}>
				<CheckBox
					isState={ticked.length > 0}
					label={catgoryname}
					onPress={() => choice.tickCategory(item)}
				/>
				<Pressable
					accessibilityRole="button"
					aria-expanded={open}
					onPress={() => choice.fold(id)}
					style={styles.heading}
				>
					<Text allowFontScaling={false} style={styles.name}>
						{catgoryname}
					</Text>
					<IKON
						name={open ? "darkDropDownUpArrow" : "darkDropDownDownArrow"}
						width={14}
						height={14}
					/>
				</Pressable>
			</View>
			{open && (
				<View style={styles.tests}>
					{testdetails.map(({ tst_id, tst_nm }) => (
						<View key={tst_id} style={styles.row}>
							<CheckBox
								isState={ticked.includes(tst_id)}
								label={tst_nm}
								onPress={() => choice.tickTest(id, tst_id)}
							/>
							<Text allowFontScaling={false} style={styles.test}>
								{tst_nm}
							</Text>
						</View>
					))}
				</View>
			)}
		</View>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	fill: { flex: 1 },
	search: { marginHorizontal: 15, marginTop: 12 },
	list: { gap: 10, paddingHorizontal: 15, paddingTop: 14, paddingBottom: 24 },
	card: {
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	chosen: { borderColor: colors.primary },
	row: { flexDirection: "row", alignItems: "center", gap: 14 },
	heading: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 58,
	},
	name: {
		flex: 1,
		fontSize: 15.5,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	tests: {
		paddingVertical: 6,
		borderTopWidth: 1,
		borderColor: colors.cardBorder,
	},
	test: {
		flex: 1,
		paddingVertical: 11,
		fontSize: 14.5,
		lineHeight: 24,
		fontFamily: fontFamily.regular,
		color: colors.txtGrey,
		textAlign: textStart,
	},
});
