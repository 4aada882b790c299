const React = require("react");
const {
	FlatList,
	Image,
	Pressable,
	StyleSheet,
	View,
} = require("react-native");
const { CText } = require("../../../components");
const { theme } = require("../../../theme");

const { createElement: draw } = React;

/** One section of vaccinations: its name, and its packages side by side. */
exports.default = function SectionHList({ item, onPress }) {
	const { title, packages = [] } = item ?? {};
	return draw(
		View,
		{ style: styles.section },
		draw(CText, { style: styles.title }, title),
		draw(FlatList, {
			horizontal: true,
			data: packages,
			showsHorizontalScrollIndicator: false,
			keyExtractor: (entry) => String(entry.id),
			contentContainerStyle: styles.list,
			renderItem: ({ item: entry }) =>
				draw(
					Pressable,
					{
						accessibilityRole: "button",
						onPress: () => onPress?.(entry.id),
						style: styles.card,
					},
					entry.img
						? draw(Image, { source: { uri: entry.img }, style: styles.picture })
						: null,
					draw(CText, { style: styles.name }, entry.name),
					draw(CText, { style: styles.age }, entry.pck_age),
				),
		}),
	);
};

const styles = StyleSheet.create({
	section: { marginVertical: 10 },
	title: {
		marginHorizontal: 16,
		marginBottom: 8,
		fontSize: 16,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	list: { paddingHorizontal: 16, gap: 12 },
	card: {
		width: 150,
		padding: 12,
		borderRadius: 14,
		borderWidth: 1,
		borderColor: theme.colors.borderColor,
		backgroundColor: theme.colors.white,
	},
	picture: { width: 48, height: 48, borderRadius: 12, marginBottom: 8 },
	name: { fontSize: 14, color: theme.colors.titleBlue },
	age: { fontSize: 12, color: theme.colors.newgray },
});
