import { Pressable, StyleSheet, View } from "react-native";
import { IKON } from "../../components/icons";
import { Sheet, type SheetProps } from "../../components/Sheet";
import { isRTL } from "../../platform/direction";
import { getString } from "../../utility/language";
import { OtpVerification, type OtpVerificationProps } from "./OtpVerification";

export interface CodeSheetProps extends OtpVerificationProps {
	dissimsModel: () => void;
	closesBy?: SheetProps["closesBy"];
}

/** Asks for a code over the screen that needs it. Each opening counts down anew. */
export const CodeSheet = ({ closesBy, ...code }: CodeSheetProps) => (
	<Sheet
		visible
		handle
		duration={400}
		closesBy={closesBy}
		onClose={code.dissimsModel}
	>
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={getString("back")}
			onPress={code.dissimsModel}
			style={styles.back}
		>
			<IKON
				name="LeftPointingArrow"
				width={18}
				height={18}
				style={isRTL && styles.turned}
			/>
		</Pressable>
		<View style={styles.picture}>
			<IKON name="smsIkon" width={72} height={72} />
		</View>
		<OtpVerification {...code} />
	</Sheet>
);

const styles = StyleSheet.create({
	back: {
		alignSelf: "flex-start",
		width: 44,
		height: 44,
		marginStart: 8,
		alignItems: "center",
		justifyContent: "center",
	},
	turned: { transform: [{ rotate: "180deg" }] },
	picture: { alignItems: "center", marginBottom: 16 },
});
