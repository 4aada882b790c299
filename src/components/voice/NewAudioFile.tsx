import { StyleSheet, View } from "react-native";
import { Player } from "./Player";

/** A bare bar that plays a sound. */
export const NewAudioFile = ({ AudioPath }: { AudioPath: string }) => (
	<View style={styles.frame}>
		<Player path={AudioPath} />
	</View>
);

const styles = StyleSheet.create({
	frame: { borderWidth: 1, borderRadius: 12, borderColor: "#DDE0E6" },
});
