import {
	Image,
	type ImageProps,
	type ImageSourcePropType,
	type ImageStyle,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { ImageAssets } from "../assets/images";

export interface ProgressiveImageProps extends Omit<ImageProps, "source"> {
	/** Stands in until the real picture is there; the default person unless given. */
	thumbnailSource?: ImageSourcePropType;
	source?: ImageSourcePropType;
	styleThumb?: StyleProp<ImageStyle>;
	containerStyle?: StyleProp<ViewStyle>;
}

/** A record without a picture often brings an address without a text. */
export function pictureOr(
	source: ImageSourcePropType | undefined,
	other: ImageSourcePropType = ImageAssets.DefaultUserImg,
): ImageSourcePropType {
	const empty =
		!source ||
		(typeof source === "object" && !Array.isArray(source) && !source.uri);
	return empty ? other : source;
}

/** A picture over a local one, which shows until the real one is drawn, or for good when that fails. */
export const ProgressiveImage = ({
	thumbnailSource,
	source,
	style,
	styleThumb,
	containerStyle,
	...rest
}: ProgressiveImageProps) => (
	<View style={containerStyle}>
		<Image
			{...rest}
			source={pictureOr(thumbnailSource)}
			blurRadius={1}
			style={[style, styleThumb]}
		/>
		<Image {...rest} source={pictureOr(source)} style={[style, styles.over]} />
	</View>
);

export default ProgressiveImage;

const styles = StyleSheet.create({
	over: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
});
