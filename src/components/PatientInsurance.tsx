import {
	Pressable,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { isRTL, textStart } from "../platform/direction";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CText } from "./CText";
import { IKON } from "./icons";

/** Invites to link a patient's insurance. */
export const PatientInsurance = ({
	onPress,
	headerText,
	Tstyle,
}: {
	onPress: () => void;
	headerText?: string;
	Tstyle?: StyleProp<ViewStyle>;
}) => (
	<View style={Tstyle}>
		<CText style={styles.title}>
			{headerText ?? getString("add_patient_insurance")}
		</CText>
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [styles.row, pressed && styles.pressed]}
		>
			<IKON name="insuranceNew" width={23} height={25} />
			<View style={styles.fill}>
				<CText style={styles.text}>{getString("link_insurance")}</CText>
			</View>
			<IKON
				name="right_arrow"
				width={24}
				height={16}
				style={isRTL && styles.turned}
			/>
		</Pressable>
	</View>
);

const styles = StyleSheet.create({
	title: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		marginTop: 6,
		padding: 14,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.insurance_border,
		backgroundColor: theme.colors.insurance_fill,
	},
	pressed: { opacity: 0.7 },
	fill: { flex: 1 },
	text: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	turned: { transform: [{ rotate: "180deg" }] },
});
