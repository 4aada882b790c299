import { Image } from "expo-image";
import type { ImageStyle, StyleProp } from "react-native";

interface PictureProps {
	uri: string;
	style?: StyleProp<ImageStyle>;
}

/** A picture from the net that may as well be a vector drawing; it fits inside its box. */
export const Picture = ({ uri, style }: PictureProps) => (
	<Image source={{ uri }} contentFit="contain" style={style} />
);
