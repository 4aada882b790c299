import { Image } from "react-native";
import { WebView } from "../webview";
import type { DocumentProps } from "./props";

/** A browser lays a picture that stands alone on a black page. */
export function DocumentView({
	uri,
	type,
	onLoad,
	onError,
	style,
}: DocumentProps) {
	if (!type.startsWith("image/"))
		return (
			<WebView uri={uri} onLoad={onLoad} onError={onError} style={style} />
		);
	return (
		<Image
			source={{ uri }}
			resizeMode="contain"
			onLoad={onLoad}
			onError={onError}
			style={{ flex: 1 }}
		/>
	);
}
