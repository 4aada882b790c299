/*
 * Lets people search a list of countries and pick one. The owner holds the visibility, while the
 * search text lives in an inner component that is mounted only while the sheet is visible. Each
 * change of the text filters the full list again, and a tap passes from a memoized row through one
 * shared callback to the owner.
 */
import { memo, useCallback, useState } from "react";
import {
	FlatList,
	Keyboard,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { isRTL, textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { callingCode } from "../../utility/callingCode";
import { getString } from "../../utility/language";
import { EmptyList } from "../EmptyList";
import { type ClosePath, Sheet } from "../Sheet";
import { SearchInput } from "./SearchInput";
import { type CountryNames, searchCountries } from "./searchCountries";

/** A country or a nationality. Other fields travel with it. */
export interface CountryOption extends CountryNames {
	id?: string | number;
	/**
	 * First choice for a row's key, then id, then the position. It has to be unique within a list,
	 * and an empty string still counts, since ?? passes over only null and undefined.
	 */
	code?: string;
	flag?: string;
}

export interface CountrySheetProps<T extends CountryOption> {
	visible: boolean;
	list: T[];
	/** A tap on a row; the owner closes the sheet. */
	onPick: (entry: T) => void;
	onClose: () => void;
	closesBy?: ClosePath[];
}

/** A long list of countries with a search field. It opens each time with the whole list. */
export function CountrySheet<T extends CountryOption>(
	props: CountrySheetProps<T>,
) {
	const { visible, onClose, closesBy } = props;
	return (
		<Sheet
			visible={visible}
			onClose={onClose}
			closesBy={closesBy}
			swipeDistance={300}
			duration={400}
			avoidKeyboard={false}
			style={styles.sheet}
		>
			{visible && <Countries {...props} />}
		</Sheet>
	);
}

/**
 * Mounted afresh at each opening, which is what empties the search text and gives the field the
 * focus again.
 */
function Countries<T extends CountryOption>({
	list,
	onPick,
}: CountrySheetProps<T>) {
	const [text, setText] = useState("");
	// Stays the same function as long as onPick does, and the memo on Row depends on that. An
	// owner that passes a new onPick with each render makes all drawn rows render again.
	const pick = useCallback(
		(entry: CountryOption) => {
			Keyboard.dismiss();
			// The row returns the very object it was given, so the cast only restores the type
			// that Row does not carry.
			onPick(entry as T);
		},
		[onPick],
	);
	return (
		<>
			<SearchInput
				autoFocus
				placeholder={isRTL ? "بحث" : "Search"}
				value={text}
				onChangeText={setText}
			/>
			<FlatList
				data={searchCountries(list, text)}
				keyExtractor={(entry, at) => String(entry.code ?? entry.id ?? at)}
				renderItem={({ item }) => <Row entry={item} onPress={pick} />}
				ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
				initialNumToRender={14}
				windowSize={11}
				keyboardShouldPersistTaps="handled"
				keyboardDismissMode="on-drag"
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
			/>
		</>
	);
}

/**
 * Exactly 20 characters stay whole. "Saint Vincent and the Grenadines" has 32 and, beside a
 * calling code, becomes "Saint Vincent and th...".
 */
const LONGEST_NAME = 20;

/** The list grows in steps, and draws all that it has with each of them. */
const Row = memo(function Row({
	entry,
	onPress,
}: {
	entry: CountryOption;
	onPress: (entry: CountryOption) => void;
}) {
	// A missing name turns into an empty string, so length and slice below have something to work
	// on.
	const name = (isRTL ? entry.a_name : entry.name) ?? "";
	// Beside a calling code there is no room for the longest names.
	const cut = entry.dial_code !== undefined && name.length > LONGEST_NAME;
	// The label for screen readers keeps the full name even where the visible one is cut.
	return (
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={name}
			onPress={() => onPress(entry)}
			style={({ pressed }) => [styles.row, pressed && styles.pressed]}
		>
			<View style={styles.flag}>
				<Text allowFontScaling={false} style={styles.emoji}>
					{entry.flag}
				</Text>
			</View>
			<Text allowFontScaling={false} style={styles.name}>
				{cut ? `${name.slice(0, LONGEST_NAME)}...` : name}
			</Text>
			{entry.dial_code !== undefined && (
				<Text allowFontScaling={false} style={styles.code}>
					{callingCode(entry.dial_code)}
				</Text>
			)}
		</Pressable>
	);
});

const styles = StyleSheet.create({
	sheet: { height: "100%" },
	list: { paddingHorizontal: 20, paddingBottom: 30 },
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 56,
		borderBottomWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	pressed: { opacity: 0.6 },
	flag: {
		width: 40,
		height: 40,
		borderRadius: 20,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.searchBarColor,
	},
	emoji: { fontSize: 22 },
	name: {
		flex: 1,
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.black,
		textAlign: textStart,
	},
	code: {
		fontSize: 15,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		// The plus sign stands before the digits in Arabic, too.
		writingDirection: "ltr",
	},
});
