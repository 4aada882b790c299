import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import {
	ActivityIndicator,
	Image,
	Pressable,
	ScrollView,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { CText } from "../../components/CText";
import { MonthCalendar } from "../../components/dates/MonthCalendar";
import { IKON } from "../../components/icons";
import { pictureOr } from "../../components/ProgressiveImage";
import { RetryNote } from "../../components/RetryNote";
import { isRTL, textStart } from "../../platform/direction";
import type { SessionRecord } from "../../services/programs";
import type { Slot } from "../../services/search";
import { theme } from "../../theme/theme";
import { addDays, type Day } from "../../utility/calendars";
import { convertTimeFormat } from "../../utility/dates";
import { getString } from "../../utility/language";
import { useToday } from "../../utility/useToday";
import { type MovedVisit, useDayTimes } from "./useDayTimes";

export interface SessionSlotCalendarProps extends MovedVisit {
	empDetail?: SessionRecord;
	/** The first day that can be booked; today unless given. */
	bookFromDate?: Day;
	isReschedule?: boolean;
	isfromProgram?: boolean;
	myProgramTitle?: string;
	onBackPress: () => void;
	/** Nothing once another day is chosen. */
	onTime: (slot?: Slot) => void;
	onDate: (day: Day | "") => void;
}

const WINDOW = 90;

/** The days on which a visit can be, and the free times of the one that is chosen. */
export const SessionSlotCalendar = observer(function SessionSlotCalendar(
	props: SessionSlotCalendarProps,
) {
	const { empDetail = {}, isReschedule } = props;
	// Whoever has waited can no longer have the days that have passed.
	const first = [props.bookFromDate ?? "", useToday()].sort()[1];
	const [day, setDay] = useState(first);
	const [month, setMonth] = useState(first);
	const { times, again } = useDayTimes(
		day,
		empDetail,
		isReschedule ? props : undefined,
	);
	const free = times?.slots.filter(({ available }) => available) ?? [];
	const [chosen, setChosen] = useState<Slot>();

	function chooseDay(next: Day) {
		setDay(next);
		setMonth(next);
		setChosen(undefined);
		props.onTime(undefined);
		props.onDate("");
	}
	// biome-ignore lint/correctness/useExhaustiveDependencies: only a new day, while the sheet is open, matters
	useEffect(() => {
		if (day < first) chooseDay(first);
	}, [first]);
	function chooseTime(slot: Slot) {
		setChosen(slot);
		props.onTime(slot);
		props.onDate(day);
	}

	const title = isReschedule
		? getString("re_apnt") || "Reschedule Appointment"
		: props.isfromProgram
			? props.myProgramTitle
			: getString("next_ssn") || "Schedule Next Session";
	return (
		<>
			<View style={styles.header}>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("back")}
					onPress={props.onBackPress}
					style={styles.back}
				>
					<IKON
						name="mapBackBlackIcon"
						width={15}
						height={15}
						style={isRTL && styles.mirrored}
					/>
				</Pressable>
				<CText accessibilityRole="header" style={styles.title}>
					{title}
				</CText>
				<View style={styles.back} />
			</View>
			<ScrollView contentContainerStyle={styles.page}>
				{empDetail.name && (
					<View style={styles.provider}>
						<Image
							source={pictureOr({ uri: empDetail.img })}
							style={styles.photo}
						/>
						<View style={styles.fill}>
							<CText style={styles.name}>{empDetail.name}</CText>
							<CText style={styles.job}>
								{empDetail.dsgn || empDetail.prod_name}
							</CText>
						</View>
					</View>
				)}
				<MonthCalendar
					month={month}
					selected={day}
					min={first}
					max={addDays(first, WINDOW)}
					onMonth={setMonth}
					onSelect={chooseDay}
				/>
				<View style={styles.line} />
				{!times && (
					<ActivityIndicator size="large" color={theme.colors.primary} />
				)}
				{times?.none && (
					<View style={styles.none}>
						{(times.none.img ?? "").length > 1 && (
							<Image source={{ uri: times.none.img }} style={styles.photo} />
						)}
						<CText style={styles.noneTitle}>{times.none.messageBold}</CText>
						<CText style={styles.job}>{times.none.message}</CText>
					</View>
				)}
				{times?.failed && <RetryNote again={again} />}
				{times && !times.none && !times.failed && (
					<>
						<CText style={styles.timesTitle}>
							{getString("avl_time") || "Available times"}
						</CText>
						<View style={styles.times}>
							{!free.length && (
								<CText style={styles.job}>
									{getString("no_slots_available")}
								</CText>
							)}
							{free.map((slot) => {
								const selected = slot.slt_id === chosen?.slt_id;
								return (
									<Pressable
										key={slot.slt_id}
										accessibilityRole="button"
										accessibilityState={{ selected }}
										aria-selected={selected}
										onPress={() => chooseTime(slot)}
										style={[styles.time, selected && styles.chosen]}
									>
										<Text
											allowFontScaling={false}
											style={[
												styles.timeText,
												selected && { color: theme.colors.blueText },
											]}
										>
											{convertTimeFormat(slot.strt_tym)}
										</Text>
									</Pressable>
								);
							})}
						</View>
					</>
				)}
			</ScrollView>
		</>
	);
});

const styles = StyleSheet.create({
	fill: { flex: 1 },
	header: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		paddingHorizontal: 8,
		borderBottomWidth: 1,
		borderColor: "#E5E3E3",
	},
	back: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	title: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	page: { padding: 16, gap: 12 },
	provider: { flexDirection: "row", alignItems: "center", gap: 12 },
	photo: { width: 40, height: 40, borderRadius: 10 },
	name: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	job: {
		fontSize: theme.fonts.font11,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	line: { height: 1, backgroundColor: theme.colors.borderGray },
	none: { alignItems: "center", gap: 6, paddingVertical: 12 },
	noneTitle: {
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.newtextColor,
		textAlign: "center",
	},
	timesTitle: {
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.newtextColor,
		textAlign: textStart,
	},
	times: {
		flexDirection: "row",
		flexWrap: "wrap",
		justifyContent: "space-between",
		rowGap: 10,
	},
	time: {
		width: "48.5%",
		height: 44,
		borderRadius: 10,
		borderWidth: 1,
		borderColor: "#F1F9FF",
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: "#F1F9FF",
	},
	chosen: { borderColor: theme.colors.primary },
	timeText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.newtextColor,
	},
});
