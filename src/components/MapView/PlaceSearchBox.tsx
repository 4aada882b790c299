/*
 * Turns typed text into a selected place and passes it to the owner. Each change of the text
 * restarts a short wait; then a text shaped like a link is resolved directly, and anything else,
 * or a link that yields nothing, is searched for and listed. The typed text is kept here, while
 * the typing flag belongs to the owner and decides whether the field shows that text or the map's
 * address. Answers are compared with the text asked for last before they are used.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { Pressable, StyleSheet, Text, TextInput, View } from "react-native";
import { fieldStart, textStart } from "../../platform/direction";
import {
	findPlaces,
	getShortURLLocation,
	type Prediction,
	placeOf,
	type Selection,
} from "../../services/places";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { Glyph } from "../Glyph";
import { IKON } from "../icons";

export interface PlaceSearchBoxProps {
	disabled: boolean;
	/** The map's address, shown while nothing is typed. */
	value: string;
	/** Something was typed, and no place taken since. */
	typing: boolean;
	inputFocus: (focused: boolean) => void;
	editingSearch: (typing: boolean) => void;
	onLocationSelect: (selection: Selection) => void;
}

/**
 * Milliseconds without a keystroke before a request goes out: with a key every 200 ms, only the
 * final text is asked for.
 */
const QUIET = 500;
const SHOWN = 25;
/**
 * Scheme and path are optional but a dot inside the host is required, and blanks are refused, so a
 * pasted link without its scheme still matches while a name of several words does not.
 */
const link = /^(https?:\/\/)?(www\.)?[a-z0-9-]+(\.[a-z0-9-]+)+(\/\S*)?$/i;

/**
 * A text of 30 characters shows its first 25 and three dots; one of exactly 25 stays whole. Only
 * the map's address is cut, never what the user types.
 */
const shortened = (text: string) =>
	text.length > SHOWN ? `${text.slice(0, SHOWN)}...` : text;

/** Finds a place by its name or by a pasted map link. */
export const PlaceSearchBox = observer(function PlaceSearchBox({
	disabled,
	value,
	typing,
	inputFocus,
	editingSearch,
	onLocationSelect,
}: PlaceSearchBoxProps) {
	const { authentication } = useStores();
	const field = useRef<TextInput>(null);
	const [typed, setTyped] = useState("");
	const [found, setFound] = useState<Prediction[]>([]);
	/** What was asked last; an answer to anything else comes too late. */
	const asked = useRef("");
	const within = authentication.masterData.plcWhtLst;

	// biome-ignore lint/correctness/useExhaustiveDependencies: what is asked depends on the text alone
	useEffect(() => {
		const text = typed.trim();
		// Set before the early return, so that emptying the box also outdates a request for the
		// former text.
		asked.current = text;
		// A single character is not searched for, and any list still open is closed.
		if (!typing || text.length < 2) {
			setFound([]);
			return;
		}
		const timer = setTimeout(async () => {
			// A link that resolves is taken without a list to choose from; without data the same
			// text goes on to the ordinary search.
			if (link.test(text)) {
				const { data } = await getShortURLLocation(text);
				if (data && asked.current === text) {
					take({
						currLocationDetails: data.currLocationDetails,
						geoLat: data.geoLat as number,
						geoLng: data.geoLng as number,
					});
					return;
				}
			}
			// A failed search counts as one without results, so it closes the list and shows no
			// error.
			const places = await findPlaces(text, within).catch(() => []);
			if (asked.current === text) setFound(places);
		}, QUIET);
		// This stops only a wait that has not run out. A request already sent goes on, which is
		// why its answer is checked against asked.
		return () => clearTimeout(timer);
	}, [typed, typing]);

	function leave() {
		inputFocus(false);
		// Someone who empties the box and goes elsewhere searches for nothing.
		if (typing && !typed.trim()) editingSearch(false);
	}

	// Typing is reported even for an empty text: the field then stays empty instead of falling
	// back to the map's address.
	function change(text: string) {
		setTyped(text);
		editingSearch(true);
	}

	// Both a resolved link and a pressed result end here. The blur runs leave, which reports the
	// lost focus; the typed text is not reset, as the field shows the map's address once the owner
	// ends the typing.
	function take(selection: Selection) {
		asked.current = "";
		setFound([]);
		field.current?.blur();
		onLocationSelect(selection);
	}

	async function choose(prediction: Prediction) {
		// Remembered because the user may type on while the place is fetched; the result is then
		// dropped. If the fetch fails, the list stays open for another press.
		const text = asked.current;
		const selection = await placeOf(prediction).catch(() => undefined);
		if (selection && asked.current === text) take(selection);
	}

	// While the owner has no known address value is empty, so the old address disappears as soon
	// as the pin moves.
	const shown = typing ? typed : isolated(shortened(value));
	return (
		<View
			pointerEvents={disabled ? "none" : "auto"}
			style={[styles.box, found.length > 0 && styles.open]}
		>
			<View style={styles.row}>
				<IKON name="SearchLocationIcon" width={22} height={22} />
				<TextInput
					ref={field}
					accessibilityLabel={getString("search")}
					allowFontScaling={false}
					autoCorrect={false}
					keyboardAppearance="light"
					placeholder={getString("search")}
					placeholderTextColor={theme.colors.newgray}
					returnKeyType="search"
					selectTextOnFocus
					value={shown}
					onBlur={leave}
					onChangeText={change}
					onFocus={() => inputFocus(true)}
					style={styles.text}
				/>
				{shown !== "" && (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={getString("clear")}
						hitSlop={10}
						onPress={() => {
							// The focus has to follow: leaving the box empty would end the typing
							// in leave and bring the map's address back.
							change("");
							field.current?.focus();
						}}
						style={styles.clear}
					>
						<Glyph name="close" size={10} color={theme.colors.newgray} />
					</Pressable>
				)}
			</View>
			{found.map((prediction) => {
				// Without the structured parts the full description stands as the name and the
				// second line is left out.
				const { main_text, secondary_text } =
					prediction.structured_formatting ?? {};
				return (
					<Pressable
						key={prediction.place_id}
						accessibilityRole="button"
						onPress={() => choose(prediction)}
						style={({ pressed }) => [styles.found, pressed && styles.pressed]}
					>
						<Text
							allowFontScaling={false}
							numberOfLines={1}
							style={styles.foundName}
						>
							{isolated(main_text ?? prediction.description)}
						</Text>
						{secondary_text ? (
							<Text
								allowFontScaling={false}
								numberOfLines={1}
								style={styles.foundArea}
							>
								{isolated(secondary_text)}
							</Text>
						) : null}
					</Pressable>
				);
			})}
		</View>
	);
});

/**
 * A result row of 60 leaves room for a name line of 24 and an area line of 20, 44 together.
 */
const styles = StyleSheet.create({
	box: {
		flex: 1,
		borderRadius: 10,
		backgroundColor: theme.colors.white,
		boxShadow: "0 3px 10px rgba(0, 32, 75, 0.16)",
	},
	open: { paddingBottom: 4 },
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		height: 45,
		paddingHorizontal: 12,
	},
	text: {
		flex: 1,
		minWidth: 0,
		height: 40,
		padding: 0,
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.black,
		textAlign: fieldStart,
	},
	clear: {
		width: 20,
		height: 20,
		borderRadius: 10,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.borderColor,
	},
	found: {
		height: 60,
		justifyContent: "center",
		paddingHorizontal: 15,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	pressed: { backgroundColor: theme.colors.aliceBlue },
	foundName: {
		fontSize: theme.fonts.font12,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	foundArea: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 20,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
