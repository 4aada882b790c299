import { Image, StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import type {
	KeyedValue,
	LabelledValue,
	PharmacyPrescription,
} from "../../services/pharmacy";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { look } from "./styles";

/** Labels with their values behind them, each as one text that wraps. */
export const Lines = ({ rows }: { rows?: (LabelledValue & KeyedValue)[] }) =>
	rows?.map(({ label, key, value }, at) => (
		// biome-ignore lint/suspicious/noArrayIndexKey: they stay as the server has listed them
		<Text key={at} allowFontScaling={false} style={look.text}>
			{label ?? key} <Text style={look.value}>{isolated(value)}</Text>
		</Text>
	));

/** Who has prescribed, for whom, and what the insurance says to it. */
export const PrescriptionHead = ({
	prescription: { emp_name, detailsArray, insurance },
}: {
	prescription: PharmacyPrescription;
}) => (
	<View style={[look.card, styles.head]}>
		<CText accessibilityRole="header" style={look.title}>
			{emp_name}
		</CText>
		<Lines rows={detailsArray} />
		{insurance && (
			<View style={[look.row, styles.insurance]}>
				{insurance.img ? (
					<Image source={{ uri: insurance.img }} style={styles.logo} />
				) : (
					<IKON name="insuranceNew" width={20} height={20} />
				)}
				<View style={look.fill}>
					<CText style={[look.text, look.value]}>{insurance.insrs_txt}</CText>
				</View>
			</View>
		)}
	</View>
);

const styles = StyleSheet.create({
	head: {
		borderColor: theme.colors.purple,
		backgroundColor: theme.colors.aliceBlue,
	},
	insurance: { marginTop: 6 },
	logo: { width: 20, height: 20 },
});
