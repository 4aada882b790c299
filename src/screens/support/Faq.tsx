/*
 * Lists the questions that arrive with the route, each on a card with an arrow that shows or hides
 * its answer. Nothing is loaded here: without questions in the parameters the page shows its empty
 * notice. The only state is a record of which ids are open, and both the arrow and the answer read
 * it.
 */
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { IKON } from "../../components/icons";
import { PageView } from "../../components/PageView";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface FaqInfo {
	title?: string;
	/**
	 * An id may be a number or a string, but as a key of the open record both become strings: 5
	 * and "5" count as the same entry.
	 */
	list?: { id: string | number; title?: string; desc?: string }[];
}

/** Questions whose answers unfold. Whoever opens the page brings them. */
export function Faq({
	route: { params: { faqInfo: { title = "", list = [] } = {} } = {} },
}: {
	/**
	 * Each level may be absent. The nested defaults above turn a missing level into an empty title
	 * and an empty list, but they apply to undefined only, not to null.
	 */
	route: { params?: { faqInfo?: FaqInfo } };
}) {
	// An id that is not in the record counts as closed, so every answer starts folded. Several may
	// be open at once, and entries that share an id open and close together.
	const [open, setOpen] = useState<Record<string, boolean>>({});
	// The heading and the answers need at least two characters: a lone "-" is treated as no text
	// and left out. The arrow is still drawn for a question without an answer, and then only the
	// arrow itself changes.
	return (
		<PageView
			pageTitle={getString("faqs") || "Frequently Asked Questions"}
			enableCross
		>
			<ScrollView contentContainerStyle={styles.page}>
				{title.length > 1 && (
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
				)}
				{list.length === 0 && <EmptyList msg={getString("no_result")} />}
				{list.map(({ id, title: question, desc = "" }, index) => (
					// biome-ignore lint/suspicious/noArrayIndexKey: entries may share an id
					<View key={index} style={styles.card}>
						<View style={styles.row}>
							<View style={styles.fill}>
								<CText style={styles.question}>{question}</CText>
							</View>
							<Pressable
								accessibilityRole="button"
								accessibilityLabel={question}
								accessibilityState={{ expanded: Boolean(open[id]) }}
								hitSlop={8}
								onPress={() => setOpen({ ...open, [id]: !open[id] })}
								style={styles.arrow}
							>
								<IKON
									name={
										open[id] ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"
									}
									width={15}
									height={15}
								/>
							</Pressable>
						</View>
						{open[id] && desc.length > 1 && (
							<CText style={styles.answer}>{desc}</CText>
						)}
					</View>
				))}
			</ScrollView>
		</PageView>
	);
}

/**
 * The arrow's box is 32 points wide, and the hit slop of 8 on each side brings the touch area to
 * 48. The page may grow to the full height, so a short list still fills the screen.
 */
const styles = StyleSheet.create({
	page: { flexGrow: 1, gap: 12, padding: 15, paddingBottom: 32 },
	title: {
		fontSize: 17,
		lineHeight: 27,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	card: {
		gap: 8,
		padding: 16,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	fill: { flex: 1 },
	question: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	arrow: {
		width: 32,
		height: 32,
		alignItems: "center",
		justifyContent: "center",
	},
	answer: {
		fontSize: 14,
		lineHeight: 23,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
