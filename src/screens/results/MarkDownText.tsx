import { StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { withMeasures } from "../../utility/isolated";
import { type Piece, readMarkdown } from "./markdown";

const POINT = "•";

const Pieces = ({ of: pieces }: { of: Piece[] }) =>
	pieces.map(({ text, bold }, index) => (
		// biome-ignore lint/suspicious/noArrayIndexKey: a text does not change
		<Text key={index} style={bold && styles.bold}>
			{withMeasures(text)}
		</Text>
	));

/** A written analysis, line by line. */
export const MarkDownText = ({ markdown }: { markdown?: unknown }) =>
	typeof markdown === "string"
		? readMarkdown(markdown).map((block, index) => {
				const key = String(index);
				if (block.kind === "blank")
					return <View key={key} style={styles.blank} />;
				if (block.kind === "heading")
					return (
						<CText key={key} style={styles.heading}>
							{withMeasures(block.text)}
						</CText>
					);
				if (block.kind === "paragraph")
					return (
						<CText key={key} style={styles.text}>
							<Pieces of={block.pieces} />
						</CText>
					);
				return (
					<View key={key} style={styles.bullet}>
						<CText style={[styles.text, styles.dark]}>{POINT}</CText>
						<View style={styles.fill}>
							<CText style={[styles.text, styles.dark]}>
								<Pieces of={block.pieces} />
							</CText>
						</View>
					</View>
				);
			})
		: null;

const styles = StyleSheet.create({
	heading: {
		marginBottom: 5,
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.newtextColor,
		textAlign: textStart,
	},
	text: {
		fontSize: theme.fonts.font12,
		lineHeight: 25,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	blank: { height: 25 },
	dark: { color: theme.colors.newtextColor },
	bold: { fontFamily: theme.fontFamily.bold },
	bullet: { flexDirection: "row", gap: 8, marginVertical: 8 },
	fill: { flex: 1 },
});
