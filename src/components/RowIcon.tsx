import { Image, StyleSheet, View } from "react-native";
import { theme } from "../theme/theme";
import { IKON } from "./icons";

/** What a row is about: an icon by its name, else a picture, else nothing. */
export const RowIcon = ({
	name = "",
	picture = "",
}: {
	name?: string;
	picture?: string;
}) =>
	name.length > 1 || picture.length > 1 ? (
		<View style={styles.field}>
			{name.length > 1 ? (
				<IKON name={name} width={20} height={20} />
			) : (
				<Image
					source={{ uri: picture }}
					resizeMode="contain"
					style={styles.picture}
				/>
			)}
		</View>
	) : null;

const styles = StyleSheet.create({
	field: {
		width: 38,
		height: 38,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	picture: { width: 20, height: 20 },
});
