import { Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../../components/icons";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

interface OutcomeRowProps {
	icon: string;
	/** The icon is a dark one. */
	pale?: boolean;
	title?: string;
	lines?: (string | undefined)[];
	/** Opens it; without one the row only tells of it. */
	onView?: () => void;
}

/** One thing that a doctor has left, and the way to it. */
export const OutcomeRow = ({
	icon,
	pale,
	title,
	lines = [],
	onView,
}: OutcomeRowProps) => (
	<View style={[cards.row, styles.row]}>
		<View style={[cards.sign, pale && styles.pale]}>
			<IKON name={icon} width={22} height={22} />
		</View>
		<View style={cards.fill}>
			<Text allowFontScaling={false} style={cards.value}>
				{title}
			</Text>
			{lines.filter(Boolean).map((line) => (
				<Text key={line} allowFontScaling={false} style={cards.label}>
					{line}
				</Text>
			))}
		</View>
		{onView && (
			<OutcomeButton
				title={getString("view_header")}
				about={title}
				onPress={onView}
			/>
		)}
	</View>
);

export const OutcomeButton = ({
	title,
	about,
	onPress,
}: {
	title: string;
	/** What it opens, where others are called the same. */
	about?: string;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={about && `${title}, ${about}`}
		hitSlop={4}
		onPress={onPress}
		style={({ pressed }) => [styles.button, pressed && cards.pressed]}
	>
		<Text allowFontScaling={false} style={styles.buttonText}>
			{title}
		</Text>
	</Pressable>
);

const styles = StyleSheet.create({
	row: {
		paddingVertical: 12,
		borderTopWidth: 1,
		borderColor: theme.colors.purple,
	},
	pale: { backgroundColor: theme.colors.newSkyColor },
	button: {
		minHeight: 36,
		justifyContent: "center",
		paddingHorizontal: 16,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.primary,
	},
	buttonText: { ...cards.link, textAlign: "center" },
});
