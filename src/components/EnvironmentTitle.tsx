import { StyleSheet, Text, View } from "react-native";
import { device } from "../platform/device";
import { theme } from "../theme/theme";
import { Environment } from "../utility/enums";

/** Tells a development build apart from the real one. */
export function EnvironmentTitle({
	environmentName,
}: {
	environmentName: string;
}) {
	const prelive = environmentName === Environment.Prelive;
	return (
		<View
			pointerEvents="none"
			style={[
				styles.badge,
				{ backgroundColor: prelive ? theme.colors.primary : "green" },
			]}
		>
			<Text
				allowFontScaling={false}
				style={{ color: prelive ? "white" : "black" }}
			>
				{`${environmentName} - ${device.version}`}
			</Text>
		</View>
	);
}

const styles = StyleSheet.create({
	badge: {
		position: "absolute",
		top: 30,
		right: 10,
		zIndex: 300,
		padding: 5,
		opacity: 0.5,
	},
});
