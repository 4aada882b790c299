import { ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import type { CancellationChoices } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

/** The rules of cancelling, in the server's words. */
export const PolicyPage = ({
	policy_list = [],
	onClose,
}: Pick<CancellationChoices, "policy_list"> & { onClose: () => void }) => (
	<View style={[cards.fill, styles.page]}>
		<View style={cards.row}>
			<IKON name="infoIKon" width={22} height={22} />
			<View style={cards.fill}>
				<CText accessibilityRole="header" style={cards.title}>
					{getString("refund_policy") || "Cancellation and refund policy"}
				</CText>
			</View>
		</View>
		<ScrollView contentContainerStyle={styles.rules}>
			{policy_list.map(({ title, desc = [] }) => (
				<View key={title}>
					<CText style={styles.title}>{title}</CText>
					{desc.map((line) => (
						<CText key={line} style={cards.label}>
							{line}
						</CText>
					))}
				</View>
			))}
		</ScrollView>
		<CommonButton
			primary={false}
			title={getString("close")}
			onPress={onClose}
			style={styles.button}
		/>
	</View>
);

const styles = StyleSheet.create({
	page: { paddingHorizontal: 20, paddingBottom: 20 },
	rules: { gap: 14, paddingVertical: 14 },
	title: { ...cards.value, color: theme.colors.blueText },
	button: { marginBottom: 0 },
});
