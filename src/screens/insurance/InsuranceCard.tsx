import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { IKON, TalvoIcon } from "../../components/icons";
import { textStart } from "../../platform/direction";
import type { InsuranceCardRecord } from "../../services/profile";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";

/** A linked insurance, as it would stand on its card. */
export const InsuranceCard = ({
	card,
	open,
	onToggle,
	onMenu,
}: {
	card: InsuranceCardRecord;
	/** The rows of the policy show below. */
	open: boolean;
	onToggle: () => void;
	/** What can be done with it, where that is offered on the card itself. */
	onMenu?: () => void;
}) => (
	<View style={styles.card}>
		<Image
			source={ImageAssets.InsuranceBg}
			resizeMode="cover"
			style={styles.picture}
		/>
		<View style={styles.line}>
			{card.img ? (
				<Image source={{ uri: card.img }} style={styles.logo} />
			) : null}
			<View style={styles.fill}>
				<CText style={styles.text}>{isolated(`#${card.IDNumber ?? ""}`)}</CText>
			</View>
			{onMenu && (
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("more")}
					onPress={onMenu}
					style={styles.tool}
				>
					<TalvoIcon name="moreIcon" width={22} height={22} />
				</Pressable>
			)}
		</View>
		<CText style={styles.state}>
			{getString(card.is_expiry ? "expired_ins" : "success_link")}
		</CText>
		<View style={styles.line}>
			<View style={styles.fill}>
				<CText numberOfLines={1} style={styles.text}>
					{[
						getString("plan") || "Plan",
						isolated(card.memberClass ?? ""),
						"•",
						getString("effective_till") || "Effective till",
						isolated(card.endDate ?? ""),
					].join(" ")}
				</CText>
				<CText numberOfLines={1} style={styles.text}>
					{[getString("co_pay") || "Co-pay", isolated(card.Co_pay ?? "")].join(
						" ",
					)}
				</CText>
			</View>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString(open ? "hide_details" : "details")}
				accessibilityState={{ expanded: open }}
				onPress={onToggle}
				style={[styles.tool, styles.eye]}
			>
				{open ? (
					<TalvoIcon name="closeEyeIcon" width={22} height={22} />
				) : (
					<IKON name="openEyeIcon" width={22} height={22} />
				)}
			</Pressable>
		</View>
	</View>
);

/** What the policy says, line by line. */
export const InsuranceRows = ({
	rows = [],
}: {
	rows: InsuranceCardRecord["insuranceDetails"];
}) => (
	<ScrollView
		showsVerticalScrollIndicator={false}
		contentContainerStyle={styles.rows}
	>
		{rows.map(({ label, value, color }, index) => (
			<View key={label} style={[styles.row, index > 0 && styles.ruled]}>
				<CText style={styles.label}>{label}</CText>
				<CText style={[styles.value, color ? { color } : undefined]}>
					{value}
				</CText>
			</View>
		))}
	</ScrollView>
);

const styles = StyleSheet.create({
	card: {
		minHeight: 160,
		justifyContent: "space-between",
		marginHorizontal: 18,
		marginTop: 8,
		padding: 16,
		borderRadius: 16,
		overflow: "hidden",
	},
	picture: {
		position: "absolute",
		top: 0,
		start: 0,
		width: "100%",
		height: "100%",
	},
	fill: { flex: 1 },
	line: { flexDirection: "row", alignItems: "center", gap: 10 },
	logo: { width: 40, height: 40, borderRadius: 8 },
	tool: {
		width: 40,
		height: 40,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 20,
		backgroundColor: "rgba(255, 255, 255, 0.9)",
	},
	eye: { backgroundColor: "rgba(255, 255, 255, 0.18)" },
	text: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 24,
		color: theme.colors.white,
		textAlign: textStart,
	},
	state: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
		textAlign: textStart,
	},
	rows: { padding: 18 },
	row: { paddingVertical: 10 },
	ruled: { borderTopWidth: 1, borderColor: "#EAF7FC" },
	label: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
