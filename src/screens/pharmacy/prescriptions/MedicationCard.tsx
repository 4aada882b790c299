import { memo } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { TalvoIcon } from "../../../components/icons";
import { ProgressiveImage } from "../../../components/ProgressiveImage";
import { isRTL } from "../../../platform/direction";
import type { PharmacyOrder } from "../../../services/pharmacy";
import { theme } from "../../../theme/theme";
import { ORDER_STATUS } from "../../../utility/enums";
import { isolated } from "../../../utility/isolated";
import { line, look } from "../styles";

/** A prescription: whose, of when, and whether it still holds. */
export const MedicationCard = memo(function MedicationCard({
	item,
	onDetails,
}: {
	item: PharmacyOrder;
	onDetails: (item: PharmacyOrder) => void;
}) {
	const { emp_img, emp_name, dt_time, drugs, prescription_id } = item;
	const expired = item.status === ORDER_STATUS.EXPIRED;
	return (
		<View style={styles.card}>
			<Pressable
				accessibilityRole="button"
				onPress={() => onDetails(item)}
				style={({ pressed }) => [styles.upper, pressed && look.pressed]}
			>
				<ProgressiveImage
					source={{ uri: emp_img }}
					resizeMode="cover"
					style={styles.picture}
					containerStyle={styles.picture}
				/>
				<View style={look.fill}>
					<CText style={look.name}>{emp_name}</CText>
					<Fact icon="calendarIcon" text={dt_time} />
					<Fact icon="medIcon" text={drugs} />
				</View>
				<TalvoIcon
					name="primaryRightArrow"
					width={22}
					height={22}
					style={isRTL && look.mirrored}
				/>
			</Pressable>
			<View style={styles.lower}>
				<CText style={look.text}>{isolated(prescription_id)}</CText>
				{item.status_lable && (
					<CText style={[styles.badge, expired && styles.expired]}>
						{item.status_lable}
					</CText>
				)}
			</View>
		</View>
	);
});

const Fact = ({ icon, text }: { icon: string; text?: string }) =>
	text ? (
		<View style={styles.fact}>
			<TalvoIcon name={icon} width={20} height={20} />
			<View style={look.fill}>
				<CText style={look.text}>{text}</CText>
			</View>
		</View>
	) : null;

const styles = StyleSheet.create({
	card: {
		borderRadius: 16,
		borderWidth: 1,
		borderColor: line,
		backgroundColor: theme.colors.white,
		boxShadow: "0 4px 14px rgba(0, 32, 75, 0.05)",
	},
	upper: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
	picture: { width: 40, height: 40, borderRadius: 12, overflow: "hidden" },
	fact: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 4 },
	lower: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		paddingVertical: 12,
		paddingHorizontal: 16,
		borderTopWidth: 1,
		borderColor: line,
	},
	badge: {
		paddingHorizontal: 12,
		paddingVertical: 3,
		borderRadius: 12,
		overflow: "hidden",
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		backgroundColor: theme.colors.newSkyColor,
	},
	expired: {
		color: theme.colors.newgray,
		backgroundColor: theme.colors.grey,
	},
});
