import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { CustomToggle } from "../../components/CustomToggle";
import { EmptyList } from "../../components/EmptyList";
import { FieldError } from "../../components/FieldError";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import type { SessionSeriesDetails } from "../../services/homeCare";
import type { Slot } from "../../services/search";
import { useStepUntilClosed } from "../../stores/bookingPages";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { LOG_EVENT } from "../../utility/analytics";
import { convertDateFormat, convertTimeFormat } from "../../utility/dates";
import { ANALYTICS_EVENT, ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { withAccount } from "../home/productRouter";
import { NextBar } from "../search/NextBar";
import { care } from "./CareCard";
import { SessionSlotPicker } from "./SessionSlotPicker";
import {
	askDay,
	clashes,
	type PlannedSession,
	type SeriesRequest,
	seriesRequest,
	without,
	withoutTime,
	withTime,
} from "./series";

interface NurseSessionDetailsProps {
	navigation: NavigationProp<RouteParams>;
	route: { params?: { req?: SeriesRequest } };
}

/** The visits of a series: the first one gets its day and time here, the others now or later. */
export function NurseSessionDetails({
	navigation,
	route: { params },
}: NurseSessionDetailsProps) {
	const stores = useStores();
	const { bookings } = stores;
	const [req] = useState(params?.req ?? {});
	const [physiotherapy] = useState(
		bookings.service === ServicesType.PHYSIOTHERAPIST_SESSION,
	);
	const offer = useOffer(() => bookings.getSessionDetails(req, physiotherapy));
	useStepUntilClosed({ countsItself: true });

	return (
		<PageView
			pageTitle={getString(physiotherapy ? "physio_title" : "nurse_title")}
		>
			<Offered offer={offer}>
				{(series) =>
					series.actv_sesn ? (
						<Planner navigation={navigation} req={req} series={series} />
					) : (
						<EmptyList msg={getString("no_result")} />
					)
				}
			</Offered>
		</PageView>
	);
}

interface PlannerProps {
	navigation: NavigationProp<RouteParams>;
	req: SeriesRequest;
	series: SessionSeriesDetails;
}

function Planner({ navigation, req, series }: PlannerProps) {
	const stores = useStores();
	const { bookings } = stores;
	const [sessions, setSessions] = useState<PlannedSession[]>(() =>
		[series.actv_sesn, ...(series.upcmg_sesn ?? [])].flatMap(
			(session) => session ?? [],
		),
	);
	const [all, setAll] = useState(false);
	/** Which visit is being set; at most one. */
	const [opened, setOpened] = useState<number>();
	/** They want a day whose times are not there: the time on the old one is not what they mean. */
	const [dayMissing, setDayMissing] = useState(false);
	const turn = useRef(turns()).current;
	const shown = all ? sessions : sessions.slice(0, 1);

	async function askShown(day: string) {
		const newest = turn();
		setDayMissing(true);
		const answer = await askDay(stores, req, day);
		if (newest()) setDayMissing(!answer.slots);
		return answer;
	}
	/** A visit whose panel closes keeps the day that it had. */
	function openOnly(at?: number) {
		turn();
		setDayMissing(false);
		setOpened(at);
	}

	const change = (
		at: number,
		to: (session: PlannedSession) => PlannedSession,
	) =>
		setSessions((before) =>
			before.map((session, index) => (index === at ? to(session) : session)),
		);

	const page = useRef<ScrollView>(null);
	const places = useRef<number[]>([]);
	/** Among thirty visits, the one that needs a time may be out of sight. */
	const show = useCallback((at: number) => {
		if (at < 0) return;
		page.current?.scrollTo({ y: Math.max(0, (places.current[at] ?? 0) - 16) });
	}, []);

	const latest = useRef({ sessions, opened });
	latest.current = { sessions, opened };
	const returned = useRef(false);
	useFocusEffect(
		useCallback(() => {
			const first = !returned.current;
			returned.current = true;
			if (first) return;
			// Someone else was faster with one of the times, or may have been.
			const { sessions: planned, opened: open } = latest.current;
			const asked = bookings.refreshPage
				? planned
				: planned.slice(open, (open ?? -1) + 1);
			bookings.refreshPage = false;
			const days = [
				...new Set(
					asked.flatMap(({ date, strt_tym }) => (strt_tym && date) || []),
				),
			];
			Promise.all(
				days.map(async (day) => {
					const { slots } = await askDay(stores, req, day);
					return slots ? [[day, slots] as const] : [];
				}),
			).then((answers) => {
				const free = new Map(answers.flat());
				const text = getString("session_taken");
				const lost = without(latest.current.sessions, free, text);
				show(lost.findIndex(({ errorMsg }) => errorMsg === text));
				setSessions((before) => without(before, free, text));
			});
		}, [stores, bookings, req, show]),
	);

	function choose(at: number, slot: Slot, day: string) {
		if (clashes(sessions, day, slot))
			return TOAST_REF.ShowToastFunction(
				getString("slot_alrdy_slctd") || "Slot already selected",
				2000,
			);
		change(at, (session) => withTime(session, day, slot));
	}

	async function goOn() {
		const [first] = shown;
		// Once the first visit has a time, the others are looked at.
		const lacking = first.strt_tym ? shown : [first];
		if (lacking.some(({ strt_tym }) => !strt_tym)) {
			const errorMsg = getString("please_sel_slot") || "please select slot";
			show(lacking.findIndex(({ strt_tym }) => !strt_tym));
			return setSessions((before) =>
				before.map((session) =>
					lacking.includes(session) && !session.strt_tym
						? { ...session, errorMsg }
						: session,
				),
			);
		}
		bookings.setSessionRequest(seriesRequest(stores, req, shown));
		const { date = "", strt_tym = "", end_tym = "", slct_slt_id = "" } = first;
		bookings.chooseSlot(
			bookings.doctorBio ?? {},
			{
				slt_id: slct_slt_id,
				strt_tym,
				end_tym,
				available: true,
			},
			date,
		);
		LOG_EVENT(
			"Set_All_Sessions",
			{ sessionCount: series.sessn_count_lbl, status: all ? "Yes" : "No" },
			undefined,
			ANALYTICS_EVENT.CLEVERTAP,
		);
		const { to } = await withAccount(stores, { to: "CommonPatientDetails" });
		if (navigation.isFocused())
			navigation.navigate(to as "CommonPatientDetails");
	}

	const row = (session: PlannedSession, at: number) => (
		// The place tells the visits apart: nothing moves in this list.
		<View
			key={at}
			style={styles.visit}
			onLayout={({ nativeEvent }) => {
				places.current[at] = nativeEvent.layout.y;
			}}
		>
			{at === opened ? (
				<SessionSlotPicker
					item={session}
					ask={askShown}
					onClose={() => openOnly()}
					onUpdateDate={(day, slots) =>
						change(at, (before) => withoutTime(before, day, slots))
					}
					updateSlots={(slot, day) => choose(at, slot, day)}
				/>
			) : (
				<SessionCard session={session} onPress={() => openOnly(at)} />
			)}
			<FieldError text={session.errorMsg} />
		</View>
	);

	return (
		<>
			<ScrollView
				ref={page}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={care.page}
			>
				<CText accessibilityRole="header" style={styles.count}>
					{series.sessn_count_lbl}
				</CText>
				{row(sessions[0], 0)}
				{series.shw_all_slts && (
					<View style={[care.card, styles.all]}>
						<IKON name="vistCalendar" width={24} height={24} />
						<View style={styles.fill}>
							<CText style={care.title}>{series.visit_title}</CText>
						</View>
						<CustomToggle
							label={series.visit_title}
							onToggle={(on) => {
								// The panel of a later visit goes, and what it still waits for.
								if (!on) openOnly();
								setAll(on);
							}}
						/>
					</View>
				)}
				{shown.slice(1).map((session, index) => row(session, index + 1))}
			</ScrollView>
			<NextBar
				timer={2000}
				title={getString("continue")}
				disabled={dayMissing}
				onPress={goOn}
			/>
		</>
	);
}

function SessionCard({
	session: { timng_lbl, date, strt_tym },
	onPress,
}: {
	session: PlannedSession;
	onPress: () => void;
}) {
	return (
		<View style={[care.card, styles.card]}>
			<View style={styles.fill}>
				<CText style={care.title}>{timng_lbl}</CText>
				{strt_tym ? (
					<View style={styles.when}>
						<IKON name="gryClndr" width={15} height={15} />
						<CText style={care.text}>{convertDateFormat(date ?? "")}</CText>
						<CText style={[care.text, styles.time]}>
							{convertTimeFormat(strt_tym)}
						</CText>
					</View>
				) : null}
			</View>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={`${getString(strt_tym ? "edit" : "select_slot")}, ${timng_lbl}`}
				hitSlop={12}
				onPress={onPress}
				style={!strt_tym && styles.outlined}
			>
				<CText style={[styles.link, Boolean(strt_tym) && styles.underlined]}>
					{getString(strt_tym ? "edit" : "select_slot")}
				</CText>
			</Pressable>
		</View>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	fill: { flex: 1 },
	visit: { gap: 6 },
	count: {
		...StyleSheet.flatten(care.heading),
		marginTop: 0,
		color: colors.blueText,
	},
	all: { flexDirection: "row", alignItems: "center", gap: 12, padding: 14 },
	card: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 72,
		padding: 14,
	},
	when: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 4 },
	time: { fontFamily: fontFamily.semiBold, color: colors.titleBlue },
	outlined: {
		minHeight: 38,
		justifyContent: "center",
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: colors.primary,
	},
	link: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
	},
	underlined: { textDecorationLine: "underline" },
});
