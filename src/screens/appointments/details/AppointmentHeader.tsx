import { useState } from "react";
import { Platform, Pressable, StyleSheet, Text, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { IKON, TalvoIcon } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import type { AppointmentRecord } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "./styles";

interface AppointmentHeaderProps {
	title: string;
	onBackPress: () => void;
	invoice?: AppointmentRecord["invoice_url"];
	onInvoicePress: (url?: string) => void;
}

const InvoiceIcon = () => (
	<TalvoIcon
		name="invoiceIcon"
		width={22}
		height={22}
		fill={theme.colors.newgray}
	/>
);

/** Over the pages of one appointment: the way out, and what was paid. */
export function AppointmentHeader({
	title,
	onBackPress,
	invoice,
	onInvoicePress,
}: AppointmentHeaderProps) {
	const [choosing, setChoosing] = useState(false);
	// Servers write an empty list in more than one way.
	const invoices = Array.isArray(invoice) ? invoice : [];
	const several = invoices.length > 1;
	return (
		<SafeAreaView
			edges={
				Platform.OS === "android" ? ["left", "right"] : ["top", "left", "right"]
			}
			style={styles.safe}
		>
			<View style={styles.bar}>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("back")}
					onPress={onBackPress}
					style={({ pressed }) => [styles.back, pressed && cards.pressed]}
				>
					<IKON name="aptCrossIcon" width={24} height={24} />
					<Text
						accessibilityRole="header"
						allowFontScaling={false}
						numberOfLines={1}
						style={styles.title}
					>
						{title}
					</Text>
				</Pressable>
				{invoices.length > 0 && (
					<Pressable
						accessibilityRole="button"
						onPress={() =>
							several ? setChoosing(true) : onInvoicePress(invoices[0].url)
						}
						style={({ pressed }) => [styles.invoice, pressed && cards.pressed]}
					>
						<InvoiceIcon />
						<Text allowFontScaling={false} style={cards.link}>
							{getString("Invoice") || "Invoice"}
						</Text>
						{several && (
							<Text allowFontScaling={false} style={styles.count}>
								{invoices.length}
							</Text>
						)}
					</Pressable>
				)}
			</View>
			<Sheet
				visible={choosing}
				place="center"
				backdropColor="rgba(0, 0, 0, 0.1)"
				closesBy={["backdrop", "back"]}
				onClose={() => setChoosing(false)}
				frameStyle={styles.menuPlace}
				style={styles.menu}
			>
				{invoices.map(({ label, url }, index) => (
					<Pressable
						key={url}
						accessibilityRole="button"
						onPress={() => {
							setChoosing(false);
							onInvoicePress(url);
						}}
						style={[cards.row, styles.entry, index > 0 && styles.ruled]}
					>
						<View style={cards.fill}>
							<Text allowFontScaling={false} style={cards.link}>
								{label}
							</Text>
						</View>
						<InvoiceIcon />
					</Pressable>
				))}
			</Sheet>
		</SafeAreaView>
	);
}

const styles = StyleSheet.create({
	safe: {
		borderBottomWidth: 1,
		borderColor: theme.colors.borderColor,
		backgroundColor: theme.colors.white,
	},
	bar: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 12,
		// The status bar lies over the page there.
		marginTop: Platform.OS === "android" ? 30 : 0,
		paddingVertical: 6,
		paddingHorizontal: 16,
	},
	back: {
		flexShrink: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 48,
	},
	title: {
		flexShrink: 1,
		fontSize: 17,
		lineHeight: 27,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	invoice: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		minHeight: 40,
		paddingHorizontal: 12,
		borderRadius: 10,
		backgroundColor: theme.colors.newSkyColor,
	},
	count: {
		position: "absolute",
		top: -6,
		end: -6,
		minWidth: 18,
		height: 18,
		borderRadius: 9,
		overflow: "hidden",
		fontSize: 11,
		lineHeight: 18,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.white,
		textAlign: "center",
		backgroundColor: theme.colors.primary,
	},
	menuPlace: {
		justifyContent: "flex-start",
		alignItems: "flex-end",
		marginTop: 110,
		marginHorizontal: 16,
	},
	menu: { width: 248, paddingHorizontal: 16 },
	entry: { minHeight: 52 },
	ruled: { borderTopWidth: 1, borderColor: theme.colors.newSkyColor },
});
