import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useState } from "react";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { DateStrip } from "../../components/dates/DateStrip";
import { RetryNote } from "../../components/RetryNote";
import { Sheet } from "../../components/Sheet";
import { SlotChip } from "../../components/SlotChips";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import type { SessionRecord } from "../../services/programs";
import type { Slot } from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { useToday } from "../../utility/useToday";
import { bookNext } from "./timeOf";
import { useDayTimes } from "./useDayTimes";

interface DashboardSessionModalProps {
	modalVisible?: boolean;
	sessionData?: SessionRecord;
	closeModel?: () => void;
	navigation: StackNavigationProp<RouteParams>;
}

/** Books the next visit of a series with one tap on its time. */
export function DashboardSessionModal(props: DashboardSessionModalProps) {
	const { navigation, sessionData } = props;
	// Opened as a page of its own it has no series to book for.
	useEffect(() => {
		if (!sessionData) leaveToTabs(navigation);
	}, [sessionData, navigation]);
	return sessionData ? (
		<NextVisit {...props} sessionData={sessionData} />
	) : null;
}

function NextVisit({
	modalVisible = true,
	sessionData,
	closeModel,
	navigation,
}: DashboardSessionModalProps & { sessionData: SessionRecord }) {
	const stores = useStores();
	const today = useToday();
	const [chosen, setDate] = useState(today);
	const date = [chosen, today].sort()[1];
	const [slotId, setSlotId] = useState<Slot["slt_id"]>();
	const [busy, setBusy] = useState(false);
	const later = useLater();
	const { times, again } = useDayTimes(date, sessionData);

	async function onSlotPress(slot: Slot) {
		// A second tap would book a second visit.
		if (busy) return;
		setSlotId(slot.slt_id);
		setBusy(true);
		const result = await bookNext(stores, sessionData, slot, date);
		if (result.error) {
			setBusy(false);
			return TOAST_REF.ShowToastFunction(result.message, 2000, "top");
		}
		const { apnt_id = "" } = (
			"found" in result ? result.found : (result.response ?? {})
		) as { apnt_id?: string };
		later(0, () => {
			navigation.navigate("UpcomingScreen", { apnt_id, key: "upcoming" });
			closeModel?.();
		});
	}

	return (
		<Sheet
			visible={modalVisible}
			closesBy={["backdrop", "back"]}
			onClose={() => !busy && closeModel?.()}
			handle
		>
			<View style={styles.content}>
				<DateStrip
					showCalender
					selectedCalendarDate={date}
					dateChanged={setDate}
					disable={busy}
				/>
				{!times ? (
					<ActivityIndicator size="large" color={theme.colors.blue} />
				) : times.failed ? (
					<RetryNote again={again} />
				) : times.slots.length ? (
					<ScrollView
						key={date}
						horizontal
						showsHorizontalScrollIndicator={false}
						style={styles.edges}
						contentContainerStyle={styles.row}
					>
						{times.slots.map((slot) => (
							<SlotChip
								key={slot.slt_id}
								slot={slot}
								selected={slot.slt_id === slotId}
								onPress={onSlotPress}
							/>
						))}
					</ScrollView>
				) : (
					<CText style={styles.none}>{getString("no_slots_available")}</CText>
				)}
				{busy && (
					<View style={styles.busy}>
						<ActivityIndicator size="large" color={theme.colors.blue} />
					</View>
				)}
			</View>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	content: { gap: 12, minHeight: 210, padding: 20, paddingTop: 0 },
	// The times run on to the edges of the sheet.
	edges: { marginHorizontal: -20 },
	row: { gap: 8, paddingHorizontal: 23 },
	none: {
		fontSize: theme.fonts.font12,
		color: theme.colors.black,
		textAlign: "center",
	},
	busy: {
		...StyleSheet.absoluteFill,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: "rgba(255, 255, 255, 0.6)",
	},
});
