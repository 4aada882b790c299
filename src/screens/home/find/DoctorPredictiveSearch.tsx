/*
 * Narrows a given list of doctors while the user types, and hands the chosen name back to whoever
 * opened the screen. List and callback arrive as route params, so nothing is fetched, and the
 * typed text is the only state. Each render filters the whole list again; SearchFrame receives the
 * hits together with a function that draws one row, and a press on a row ends in choose.
 */
import { useState } from "react";
import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../../components/icons";
import { pictureOr } from "../../../components/ProgressiveImage";
import { isRTL } from "../../../platform/direction";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { contains, WORD_START } from "../../../utility/typedText";
import { MatchHighlightText } from "./MatchHighlightText";
import { SearchFrame } from "./SearchFrame";

export interface DoctorSearchEntry {
	nme?: string;
	classification?: string;
	/**
	 * Is searched but not drawn, so a row can be a hit without any marked text.
	 */
	clinic?: string;
	img?: string;
}

export interface DoctorPredictiveSearchProps {
	navigation: { goBack: () => void };
	route: {
		params?: {
			dataArray?: DoctorSearchEntry[];
			/**
			 * Gets the name alone, and an empty one if the entry has none.
			 */
			onSelectDoctor?: (name: string) => void;
		};
	};
}

/** Each word that was typed begins one of the entry's. */
export function filterDoctors(doctors: DoctorSearchEntry[], text: string) {
	// The fields become one text, so a query can reach across them. The space keeps their edges
	// apart: "Khalid" and "Dentist" give "Khalid Dentist", where "Dentist" still begins a word. A
	// field that is undefined adds nothing.
	return doctors.filter(({ nme = "", classification = "", clinic = "" }) =>
		contains([nme, classification, clinic].join(" "), text, WORD_START),
	);
}

/** Finds one of the doctors that the results list already shows. */
export function DoctorPredictiveSearch({
	navigation,
	route,
}: DoctorPredictiveSearchProps) {
	// Opened without params, the screen has an empty list and no callback.
	const { dataArray = [], onSelectDoctor } = route.params ?? {};
	const [query, setQuery] = useState("");

	function choose({ nme = "" }: DoctorSearchEntry) {
		// Without somebody to tell, a press does nothing and the screen stays open.
		if (!onSelectDoctor) return;
		// The name is reported first, so the callback has run before the screen is asked to go
		// back.
		onSelectDoctor(nme);
		navigation.goBack();
	}

	// The notice is set as soon as something is typed, whether or not there are hits; before that
	// an empty list stays without a message.
	return (
		<SearchFrame
			placeholder={getString("search_doc") || "Search Doctor "}
			query={query}
			onType={setQuery}
			hits={filterDoctors(dataArray, query)}
			notice={
				query ? getString("no_match_found") || "No matches found" : undefined
			}
		>
			{(doctor) => (
				<Pressable
					accessibilityRole="button"
					onPress={() => choose(doctor)}
					style={({ pressed }) => [styles.row, pressed && styles.pressed]}
				>
					<Image
						source={pictureOr({ uri: doctor.img })}
						resizeMode="cover"
						style={styles.photo}
					/>
					<View style={styles.lines}>
						<View style={styles.first}>
							<View style={styles.lines}>
								{doctor.nme && (
									<MatchHighlightText
										text={doctor.nme}
										query={query}
										color={theme.colors.blueText}
									/>
								)}
							</View>
							<Text allowFontScaling={false} style={styles.profile}>
								{getString("show_profile") || "Show Profile"}
							</Text>
							<IKON
								name="RightPointingArrow"
								width={12}
								height={12}
								style={isRTL && styles.turned}
							/>
						</View>
						{doctor.classification && (
							<MatchHighlightText
								showLightColor
								text={doctor.classification}
								query={query}
							/>
						)}
					</View>
				</Pressable>
			)}
		</SearchFrame>
	);
}

/**
 * lines is used twice, one inside the other: the outer one fills the row beside the photo, the
 * inner one takes the room that the profile text and the arrow leave. turned points the arrow the
 * other way for right-to-left languages.
 */
const styles = StyleSheet.create({
	row: { flexDirection: "row", gap: 12, paddingVertical: 12 },
	pressed: { opacity: 0.6 },
	photo: { width: 40, height: 40, borderRadius: 8 },
	lines: { flex: 1 },
	first: { flexDirection: "row", alignItems: "center", gap: 6 },
	profile: {
		fontSize: 12,
		lineHeight: 20,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	turned: { transform: [{ rotate: "180deg" }] },
});
