import { StyleSheet, View } from "react-native";
import { ImageAssets } from "../assets/images";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { ProgressiveImage } from "./ProgressiveImage";

export interface EmptySearchListProps {
	descriptionMessage: {
		image?: string;
		headerText?: string;
		descriptionText?: string;
	};
	/** Looks for the next day with a free time. */
	onPress?: () => void;
	/** A larger picture, higher up. */
	avblDate?: boolean;
}

/** A search for providers that found none. */
export function EmptySearchList({
	descriptionMessage: { image, headerText, descriptionText },
	onPress,
	avblDate = false,
}: EmptySearchListProps) {
	return (
		<View style={[styles.page, { marginTop: avblDate ? 50 : 100 }]}>
			{image ? (
				<ProgressiveImage
					source={{ uri: image }}
					thumbnailSource={ImageAssets.MY_HEALTH_BANNER_PLACEHOLDER}
					resizeMode="contain"
					style={avblDate ? styles.large : styles.wide}
				/>
			) : null}
			<CText accessibilityRole="header" style={styles.heading}>
				{headerText ?? getString("no_result")}
			</CText>
			<CText style={styles.description}>{descriptionText ?? ""}</CText>
			{image !== undefined && (
				<CommonButton
					title={getString("check_next_availablitity")}
					onPress={onPress}
					containerStyle={styles.button}
				/>
			)}
		</View>
	);
}

export default EmptySearchList;

const styles = StyleSheet.create({
	page: { alignItems: "center", paddingHorizontal: 20 },
	large: { width: 175, height: 168 },
	wide: { width: 200, height: 80 },
	heading: {
		marginTop: 20,
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	description: {
		marginTop: 4,
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	button: { alignSelf: "stretch", marginTop: 24 },
});
