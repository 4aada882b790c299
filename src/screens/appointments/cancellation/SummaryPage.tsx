import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Price } from "../../../components/Price";
import type { CancellationSummary } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

/** What was cancelled, and what comes back. */
export const SummaryPage = ({
	summary: { your_app, app_id, app_desc, list = [] },
	onDone,
}: {
	summary: CancellationSummary;
	onDone: () => void;
}) => (
	<ScrollView bounces={false} contentContainerStyle={styles.page}>
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={getString("close")}
			onPress={onDone}
			style={styles.close}
		>
			<IKON name="CloseIcon" width={20} height={20} />
		</Pressable>
		<IKON name="confirmationCircleIcon" width={80} height={80} />
		<CText accessibilityRole="header" style={styles.text}>
			{[your_app, app_id && `\u2066${app_id}\u2069`, app_desc]
				.filter(Boolean)
				.join(" ")}
		</CText>
		<View style={styles.rows}>
			{list.map(({ label, img = [], currency, value }, index) => (
				<View key={label} style={[cards.row, index > 0 && styles.ruled]}>
					<View style={[cards.fill, styles.label]}>
						<CText style={cards.label}>{label}</CText>
					</View>
					{img.map((uri) => (
						<Image
							key={uri}
							source={{ uri }}
							resizeMode="contain"
							style={styles.image}
						/>
					))}
					{currency ? (
						<Price
							value={value}
							currency={currency}
							style={cards.value}
							size={14}
						/>
					) : (
						<CText style={cards.value}>{value}</CText>
					)}
				</View>
			))}
		</View>
		<CommonButton
			title={getString("done") || "Done"}
			onPress={onDone}
			style={styles.button}
		/>
	</ScrollView>
);

const styles = StyleSheet.create({
	page: { alignItems: "center", gap: 12, paddingBottom: 20 },
	close: {
		alignSelf: "flex-end",
		width: 48,
		height: 48,
		alignItems: "center",
		justifyContent: "center",
	},
	text: { ...cards.title, paddingHorizontal: 20, textAlign: "center" },
	rows: { alignSelf: "stretch", marginHorizontal: 20 },
	ruled: { borderTopWidth: 1, borderColor: theme.colors.borderColor },
	label: { paddingVertical: 10 },
	image: { width: 40, height: 15 },
	button: { alignSelf: "stretch", marginHorizontal: 20, marginBottom: 0 },
});
