import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { FailurePage } from "../../components/FailurePage";
import { network } from "../../platform/network";
import { builtInText } from "../../utility/builtInTexts";

/** Covers the app while the device is offline; a call goes before it. */
export function DataConnectivity({ ringing }: { ringing: boolean }) {
	const [connected, setConnected] = useState(true);
	useEffect(() => network.subscribe(setConnected), []);

	if (connected || ringing) return null;
	return (
		<View accessibilityViewIsModal style={styles.cover}>
			<FailurePage
				picture="no_internet_icon"
				title={builtInText("noconnection")}
				lines={[builtInText("chckinternetconnection")]}
				onRetry={async () => setConnected(await network.isConnected())}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	cover: { ...StyleSheet.absoluteFill, zIndex: 90 },
});
