/*
 * Shows entries of any type as cards in a sheet of fixed height and leaves the choice itself to
 * the owner. It keeps no state: each card asks isMarked how to look, and a tap goes out through
 * onPress, so a mark moves only when the owner renders again with a different answer. The
 * remaining props pass straight on to the sheet.
 */
import type { ReactNode } from "react";
import {
	FlatList,
	Keyboard,
	Pressable,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { CText } from "../CText";
import { EmptyList } from "../EmptyList";
import { Sheet, type SheetProps } from "../Sheet";

export interface ChoiceSheetProps<T>
	extends Pick<
		SheetProps,
		"visible" | "onClose" | "closesBy" | "swipeDistance" | "duration"
	> {
	/**
	 * Height of the whole sheet. The list flexes into what the title, head and foot leave over.
	 */
	height: number;
	title?: string;
	/** Above the list, below the title. */
	head?: ReactNode;
	/** Below the list. */
	foot?: ReactNode;
	/**
	 * Cards are keyed by position, so entries need no id and may repeat. After a reorder a key
	 * stays with the place, not with the entry.
	 */
	entries: T[];
	/** Shown when there are none. */
	emptyText?: string;
	nameOf: (entry: T) => string | undefined;
	/** A quieter line under the name. */
	noteOf?: (entry: T) => string | undefined;
	/**
	 * Nothing here limits the marks to one when several is unset; that is up to the owner.
	 */
	isMarked: (entry: T) => boolean;
	/** More than one can be marked. */
	several?: boolean;
	/**
	 * Called for a marked card too, so the owner decides whether a second tap removes the mark.
	 */
	onPress: (entry: T) => void;
	/** Before an entry's name. */
	lead?: (entry: T) => ReactNode;
	/** After the name of the marked one. */
	tick?: ReactNode;
	listStyle?: StyleProp<ViewStyle>;
}

/** A tall sheet of cards, one or several of which are marked. A tap on a card is reported at once. */
export function ChoiceSheet<T>({
	height,
	title,
	head,
	foot,
	entries,
	emptyText,
	nameOf,
	noteOf,
	isMarked,
	several,
	onPress,
	lead,
	tick,
	listStyle,
	...sheet
}: ChoiceSheetProps<T>) {
	return (
		<Sheet {...sheet} avoidKeyboard={false} style={{ height }}>
			{title ? (
				<CText accessibilityRole="header" style={styles.title}>
					{title}
				</CText>
			) : null}
			{head}
			<FlatList
				data={entries}
				keyExtractor={(_, at) => String(at)}
				renderItem={({ item }) => {
					// renderItem is a new function on each render, which makes the list draw its
					// cards again, so changed marks appear without extraData.
					const marked = isMarked(item);
					return (
						<Pressable
							accessibilityRole={several ? "checkbox" : "radio"}
							accessibilityState={{ checked: marked }}
							aria-checked={marked}
							onPress={() => {
								// Cards accept taps while the keyboard is up, as
								// keyboardShouldPersistTaps is "handled", so the keyboard has to
								// be put away here.
								Keyboard.dismiss();
								onPress(item);
							}}
							style={[styles.card, marked && styles.marked]}
						>
							{lead?.(item)}
							<View style={styles.text}>
								<CText style={styles.name}>{nameOf(item)}</CText>
								{noteOf?.(item) ? (
									<CText style={styles.note}>{noteOf(item)}</CText>
								) : null}
							</View>
							{marked && tick}
						</Pressable>
					);
				}}
				ListEmptyComponent={
					emptyText ? <EmptyList msg={emptyText} /> : undefined
				}
				keyboardShouldPersistTaps="handled"
				showsVerticalScrollIndicator={false}
				style={styles.list}
				contentContainerStyle={[styles.cards, listStyle]}
			/>
			{foot}
		</Sheet>
	);
}

const styles = StyleSheet.create({
	title: {
		marginHorizontal: 20,
		marginBottom: 14,
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	list: { flex: 1 },
	cards: { gap: 10, paddingHorizontal: 20, paddingBottom: 20 },
	card: {
		flexDirection: "row",
		alignItems: "center",
		gap: 15,
		minHeight: 56,
		paddingVertical: 8,
		paddingHorizontal: 12,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.grey,
		backgroundColor: theme.colors.grey,
	},
	marked: {
		borderColor: theme.colors.blue,
		backgroundColor: theme.colors.purple,
	},
	text: { flex: 1 },
	name: {
		fontSize: theme.fonts.font11_5,
		color: theme.colors.black,
		textAlign: textStart,
	},
	note: {
		fontSize: theme.fonts.font10_2,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
