import { Platform } from "react-native";
import Pdf from "react-native-pdf";
import { WebView } from "../webview";
import type { DocumentProps } from "./props";

/** Android's web views show no PDF. */
export function DocumentView({
	uri,
	type,
	onLoad,
	onError,
	style,
}: DocumentProps) {
	if (Platform.OS === "android" && type === "application/pdf")
		return (
			<Pdf
				// A kept copy would never be compared with the server's.
				source={{ uri, cache: false }}
				trustAllCerts={false}
				onLoadComplete={onLoad}
				onError={onError}
				style={[{ flex: 1 }, style]}
			/>
		);
	return (
		<WebView
			uri={uri}
			uncached
			onLoad={onLoad}
			onError={onError}
			style={style}
		/>
	);
}
