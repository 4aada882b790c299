import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { pictureOr } from "../../../components/ProgressiveImage";
import { useWindow } from "../../../platform/window";
import type { AppointmentRecord } from "../../../services/appointments";
import { openOrder, orderView } from "../../../stores/pharmacyOrder";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { Line } from "../Line";
import { sectionTitle } from "../styles";
import { PageDots, PagedStrip } from "./PagedStrip";

interface RecentOrdersProps {
	items?: readonly AppointmentRecord[];
	onAppointmentPress?: (item: AppointmentRecord) => void;
	newDashboardDesign?: boolean;
}

export const isPharmacyOrder = ({ type_of_booking }: AppointmentRecord) =>
	type_of_booking?.toLowerCase() === "pharmacy";

/** The latest appointments and pharmacy orders. */
export const RecentOrdersCarousel = observer(function RecentOrdersCarousel({
	items = [],
	onAppointmentPress,
	newDashboardDesign,
}: RecentOrdersProps) {
	const [page, setPage] = useState(1);
	const { width } = useWindow();
	if (!items.length) return null;
	return (
		<View style={styles.section}>
			<View style={styles.header}>
				{newDashboardDesign && (
					<IKON name="RecentAppointmentIcon" width={24} height={24} />
				)}
				<View style={styles.title}>
					<CText accessibilityRole="header" style={sectionTitle}>
						{getString("recent_transaction")}
					</CText>
				</View>
				<PageDots pages={items.length} page={Math.min(page, items.length)} />
			</View>
			<PagedStrip
				items={items}
				keyOf={({ apnt_id, order_id }, index) =>
					order_id ?? apnt_id ?? String(index)
				}
				width={width - 2 * theme.pageMargin}
				onPage={setPage}
			>
				{(item) =>
					isPharmacyOrder(item) ? (
						<RecentPharmacyOrderCard item={item} />
					) : (
						<Appointment item={item} onAppointmentPress={onAppointmentPress} />
					)
				}
			</PagedStrip>
		</View>
	);
});

interface RecentCardProps {
	sign: ReactNode;
	title?: string;
	text?: string;
	end?: ReactNode;
	onPress?: () => void;
}

const RecentCard = ({ sign, title, text, end, onPress }: RecentCardProps) => (
	<Pressable
		accessibilityRole={onPress ? "button" : undefined}
		disabled={!onPress}
		onPress={onPress}
		style={({ pressed }) => [styles.card, pressed && styles.pressed]}
	>
		{sign}
		<View style={styles.lines}>
			<Line tone="title" lines={2}>
				{title}
			</Line>
			<Line>{text}</Line>
		</View>
		{end}
	</Pressable>
);

/** A pharmacy order, which a press goes on with. */
export function RecentPharmacyOrderCard({ item }: { item: AppointmentRecord }) {
	return (
		<RecentCard
			sign={
				<View style={styles.field}>
					<IKON name={orderView(item.status).icon} width={25} height={25} />
				</View>
			}
			title={item.ptnt_nm as string}
			text={item.status_lable as string}
			end={<Line tone="news">{item.drugs as string}</Line>}
			onPress={() => openOrder(item, { fromDashboard: true })}
		/>
	);
}

/** An appointment, which the home opens. */
export const Appointment = ({
	item,
	onAppointmentPress,
}: {
	item: AppointmentRecord;
	onAppointmentPress?: (item: AppointmentRecord) => void;
}) => (
	<RecentCard
		sign={
			<Image
				source={pictureOr({ uri: item.e_info?.img?.trim() })}
				resizeMode="cover"
				style={styles.picture}
			/>
		}
		title={item.e_info?.nme}
		text={item.date_string as string}
		onPress={onAppointmentPress && (() => onAppointmentPress(item))}
	/>
);

const styles = StyleSheet.create({
	section: {
		marginHorizontal: theme.pageMargin,
		marginTop: 8,
		marginBottom: 24,
	},
	header: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		marginBottom: 8,
	},
	title: { flex: 1 },
	card: {
		flexGrow: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 78,
		marginHorizontal: 1,
		padding: 12,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: "#E3F0F7",
		backgroundColor: theme.colors.white,
	},
	pressed: { opacity: 0.6 },
	field: {
		width: 50,
		height: 50,
		borderRadius: 14,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.aliceBlue,
	},
	picture: {
		width: 50,
		height: 50,
		borderRadius: 14,
		backgroundColor: theme.colors.newSkyColor,
	},
	lines: { flex: 1 },
});
