import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { network } from "../platform/network";
import { useAnnounced } from "../platform/screenReader/useAnnounced";
import { theme } from "../theme/theme";
import { CText } from "./CText";

// The same in both languages.
const message = "No Internet Connection";

/** Says so for as long as the device is offline. */
export function NetworkConnection() {
	const [isConnected, setConnected] = useState(true);
	useEffect(() => network.subscribe(setConnected), []);

	useAnnounced(!isConnected && message);

	if (isConnected) return null;
	return (
		<View pointerEvents="none" style={styles.overlay}>
			<View accessibilityLiveRegion="polite" style={styles.banner}>
				<CText style={styles.text}>{message}</CText>
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	overlay: {
		position: "absolute",
		top: 50,
		start: 20,
		end: 20,
		zIndex: 20,
		alignItems: "center",
	},
	banner: {
		paddingVertical: 10,
		paddingHorizontal: 20,
		borderRadius: 10,
		backgroundColor: theme.colors.veryDarkGray,
	},
	text: { fontSize: 14, color: theme.colors.white, textAlign: "center" },
});
