import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { BackArrow } from "../../components/BackArrow";
import { IKON } from "../../components/icons";
import { Sheet, type SheetProps } from "../../components/Sheet";
import { OtpVerification, type OtpVerificationProps } from "./OtpVerification";

export interface CodeSheetProps extends OtpVerificationProps {
	dissimsModel: () => void;
	closesBy?: SheetProps["closesBy"];
}

/**
 * Asks for a code over the screen that needs it. Each opening counts down anew.
 * It stays while a code is checked: what that confirms is done whether or not someone waits.
 */
export function CodeSheet({ closesBy, ...code }: CodeSheetProps) {
	const [checking, setChecking] = useState(false);
	return (
		<Sheet
			visible
			handle
			duration={500}
			closesBy={checking ? [] : closesBy}
			onClose={code.dissimsModel}
		>
			<BackArrow
				onPress={() => checking || code.dissimsModel()}
				style={styles.back}
			/>
			<ScrollView keyboardShouldPersistTaps="handled">
				<View style={styles.picture}>
					<IKON name="smsIkon" width={72} height={72} />
				</View>
				<View style={styles.form}>
					<OtpVerification {...code} onChecking={setChecking} />
				</View>
			</ScrollView>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	back: { alignSelf: "flex-start", marginStart: 8 },
	form: { paddingHorizontal: 20 },
	picture: { alignItems: "center", marginBottom: 16 },
});
