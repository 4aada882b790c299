import { StyleSheet, Text } from "react-native";
import { Pulse } from "../platform/pulse";
import { theme } from "../theme/theme";
import { TalvoIcon } from "./icons";

/** The product's mark, beating like the heart it is. */
export const NewTalvoSplash = () => (
	<>
		<Pulse>
			<TalvoIcon name="talvoIcon" width={112} height={108} />
		</Pulse>
		<Text allowFontScaling={false} style={styles.name}>
			Talvo
		</Text>
	</>
);

const styles = StyleSheet.create({
	name: {
		marginTop: 14,
		fontSize: 34,
		lineHeight: 48,
		letterSpacing: 0.5,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
});
