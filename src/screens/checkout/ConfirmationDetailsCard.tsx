import { observer } from "mobx-react-lite";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { copyText } from "../../components/copyText";
import { IKON } from "../../components/icons";
import { textEnd } from "../../platform/direction";
import type { ConfirmationDetail } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { cards } from "./styles";

/** What was booked, in the server's words. */
export const ConfirmationDetailsCard = observer(
	function ConfirmationDetailsCard({
		detailsItem,
		onOpen,
	}: {
		detailsItem: ConfirmationDetail[];
		/** Leads to the visit itself, where there is one. */
		onOpen?: () => void;
	}) {
		const order = useStores().bookings.service === Service.PHARMA_ECOMMERCE;

		const copyValue = (value?: string) =>
			copyText(
				value,
				order
					? getString("copied_order") || "Order Id Copied"
					: getString("copied_appointment") || "Appointment Id Copied",
			);

		return (
			<View style={cards.card}>
				<View style={styles.head}>
					<Text
						accessibilityRole="header"
						allowFontScaling={false}
						style={[cards.title, styles.title]}
					>
						{getString(order ? "order_details" : "appointment_details")}
					</Text>
					{onOpen && (
						<Pressable accessibilityRole="button" hitSlop={12} onPress={onOpen}>
							<Text allowFontScaling={false} style={styles.open}>
								{getString("view_details") || "View details"}
							</Text>
						</Pressable>
					)}
				</View>
				{detailsItem.map((item, index) => (
					<View
						key={`${item.label} ${item.value}`}
						style={[styles.row, !index && styles.first]}
					>
						<View style={styles.line}>
							<Text
								allowFontScaling={false}
								numberOfLines={2}
								style={[
									cards.text,
									styles.label,
									item.labelColor ? { color: item.labelColor } : undefined,
								]}
							>
								{item.label}
							</Text>
							<View style={styles.end}>
								{item.pat?.map((name) => (
									<Text
										key={name}
										allowFontScaling={false}
										style={[cards.strong, styles.value]}
									>
										{name}
									</Text>
								))}
								{item.value || item.copyIconname ? (
									<View style={styles.copied}>
										{item.value ? (
											<Text
												allowFontScaling={false}
												selectable
												style={[
													cards.strong,
													styles.value,
													item.showbold && styles.bold,
													item.valueColor
														? { color: item.valueColor }
														: undefined,
												]}
											>
												{item.value}
											</Text>
										) : null}
										{item.copyIconname && (
											<Pressable
												accessibilityRole="button"
												accessibilityLabel={getString("copy")}
												hitSlop={10}
												onPress={() => copyValue(item.value)}
												style={styles.copy}
											>
												<IKON name={item.copyIconname} width={13} height={13} />
											</Pressable>
										)}
									</View>
								) : null}
							</View>
						</View>
						{item.desc ? (
							<Text allowFontScaling={false} style={styles.tag}>
								{item.desc}
							</Text>
						) : null}
					</View>
				))}
			</View>
		);
	},
);

const styles = StyleSheet.create({
	head: { flexDirection: "row", alignItems: "center", gap: 12 },
	title: { flex: 1 },
	open: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
	row: { paddingVertical: 9, borderTopWidth: 1, borderColor: "#EEF3F8" },
	first: { marginTop: 10, borderColor: theme.colors.cardBorder },
	line: { flexDirection: "row", gap: 16 },
	label: { flexShrink: 1, maxWidth: "45%" },
	end: { flex: 1, alignItems: "flex-end" },
	value: { textAlign: textEnd, flexShrink: 1 },
	bold: { fontFamily: theme.fontFamily.bold },
	copied: { flexDirection: "row", alignItems: "center", gap: 8 },
	copy: {
		width: 24,
		height: 24,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 6,
		backgroundColor: theme.colors.bgone,
	},
	tag: {
		alignSelf: "flex-end",
		marginTop: 4,
		paddingHorizontal: 8,
		paddingVertical: 2,
		borderRadius: 6,
		overflow: "hidden",
		fontSize: 11,
		lineHeight: 18,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		backgroundColor: theme.colors.bgone,
	},
});
