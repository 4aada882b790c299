import type { NavigationProp } from "@react-navigation/native";
import { useRef, useState } from "react";
import {
	Pressable,
	RefreshControl,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { TabStrip } from "../../components/TabPages";
import type { RouteParams } from "../../navigation/params";
import { isRTL } from "../../platform/direction";
import type {
	MyProgram,
	MyProgramRecord,
	ProgramSession,
} from "../../services/programs";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { dayFirstToIso } from "../../utility/dates";
import { getString } from "../../utility/language";
import { SessionScheduleModal } from "../sessions/SessionScheduleModal";
import {
	Card,
	ColouredText,
	Picture,
	styles,
	told,
	useRefreshOnReturn,
} from "./parts";

type Navigation = NavigationProp<RouteParams>;

const tabs = ["upcoming", "past"] as const;

/** The programmes that one patient has subscribed to. */
export function BloodDonationProgram({
	navigation,
	route: { params },
}: {
	navigation: Navigation;
	route: { params?: { rel_id?: string } };
}) {
	const { bookings } = useStores();
	const [index, setIndex] = useState(0);
	const shown = useRef(0);
	const offer = useOffer(
		told(async () => {
			const { response, ...result } = await bookings.getNewMyProgramList({
				status: tabs[shown.current],
				rel_id: params?.rel_id,
			});
			return { ...result, response: response ?? [] };
		}),
	);
	useRefreshOnReturn(offer.refresh);

	function show(next: number) {
		shown.current = next;
		setIndex(next);
		offer.again();
	}

	return (
		<PageView pageTitle={getString("my_prgms")} enableCross>
			<TabStrip
				light
				index={index}
				onPress={show}
				tabs={[
					{ key: "upcoming", title: getString("current") },
					{ key: "past", title: getString("past") },
				]}
			/>
			<Offered offer={offer}>
				{(list) =>
					list.length ? (
						<MyProgramList
							list={list}
							onPress={({ sub_id, title }) =>
								navigation.navigate("MyProgramDetails", {
									sub_id,
									headerTitle: title,
								})
							}
						/>
					) : (
						<EmptyList msg={getString("no_result")} />
					)
				}
			</Offered>
		</PageView>
	);
}

const MyProgramList = ({
	list,
	onPress,
}: {
	list: MyProgram[];
	onPress: (program: MyProgram) => void;
}) => (
	<ScrollView contentContainerStyle={styles.page}>
		{list
			.filter(({ type }) => type === "MSP")
			.map((program) => (
				<Pressable
					key={program.sub_id ?? program.title}
					accessibilityRole="button"
					onPress={() => onPress(program)}
					style={({ pressed }) => [
						styles.card,
						styles.row,
						pressed && styles.pressed,
					]}
				>
					<View style={styles.fill}>
						{program.pgrm_icon ? (
							<Picture uri={program.pgrm_icon} size={30} />
						) : null}
						<CText style={styles.cardTitle}>{program.title}</CText>
						{program.sub_id && program.sub_title ? (
							<CText style={styles.text}>{program.sub_title}</CText>
						) : null}
					</View>
					<View style={own.end}>
						{program.pgrm_dtls?.map(({ txt_arr }, at) => (
							<ColouredText
								// biome-ignore lint/suspicious/noArrayIndexKey: lines have no name of their own
								key={at}
								words={txt_arr}
							/>
						))}
					</View>
				</Pressable>
			))}
	</ScrollView>
);

const AHEAD = 0;
/** By the state of the visit. */
const pages = ["UpcomingScreen", "CompletedScreen", "CancelledScreen"] as const;

/** The visits of one programme: those that were, and those still to be planned. */
export function MyProgramDetails({
	navigation,
	route: { params },
}: {
	navigation: Navigation;
	route: { params?: { sub_id?: string; headerTitle?: string } };
}) {
	const { bookings } = useStores();
	const [planned, setPlanned] = useState<ProgramSession>();
	const offer = useOffer(
		told(() => bookings.getNewMyProgramDetails({ sub_id: params?.sub_id })),
		{ of: ["visits"] },
	);

	function open({ status, apnt_id }: ProgramSession) {
		const page = pages[status ?? -1];
		if (page && apnt_id) navigation.navigate(page, { apnt_id } as never);
	}

	return (
		<PageView pageTitle={params?.headerTitle ?? ""} enableCross>
			<Offered offer={offer}>
				{(details) => (
					<ScrollView
						refreshControl={
							<RefreshControl
								refreshing={offer.refreshing}
								onRefresh={offer.refresh}
							/>
						}
						contentContainerStyle={styles.page}
					>
						<EmpDetails details={details} />
						{details.sessions?.map((session, index) => (
							<Session
								key={session.apnt_id ?? `${index}`}
								session={session}
								onPress={() => open(session)}
								onPlan={() => setPlanned(session)}
							/>
						))}
					</ScrollView>
				)}
			</Offered>
			{planned && (
				<SessionScheduleModal
					isVisible
					isfromProgram
					myProgramTitle={planned.session}
					empDetail={planned}
					bookFromDate={
						planned.con_date ? dayFirstToIso(planned.con_date) : undefined
					}
					onclose={() => setPlanned(undefined)}
				/>
			)}
		</PageView>
	);
}

const EmpDetails = ({
	details: { emp, hsp, txt, pgrm_dtls = [] },
}: {
	details: MyProgramRecord;
}) => {
	const person = emp && Object.keys(emp).length > 0;
	const who = person ? emp : hsp;
	const { aboutSession: about } = emp ?? {};
	return (
		<>
			<Card style={styles.row}>
				<Picture uri={who?.image} size={56} round />
				<View style={styles.fill}>
					<CText style={own.name}>{who?.name}</CText>
					{[!person && hsp?.sub_title, who?.skill, who?.spec].map((line) =>
						line ? (
							<CText key={line} style={styles.text}>
								{line}
							</CText>
						) : null,
					)}
				</View>
			</Card>
			{about && Object.keys(about).length > 0 && (
				<Card title={about.aboutTitle}>
					{about.desc ? <CText style={styles.text}>{about.desc}</CText> : null}
					{about.majoringDetails?.length ? (
						<>
							<CText style={own.strong}>{about.majoringTitle}</CText>
							<View style={own.chips}>
								{about.majoringDetails.map((line) => (
									<CText key={line} style={own.chip}>
										{line}
									</CText>
								))}
							</View>
						</>
					) : null}
					{about.duration ? (
						<View style={styles.row}>
							<IKON name="stopWatchIcon" width={18} height={18} />
							<CText style={styles.text}>
								{[about.durTitle, about.duration].filter(Boolean).join(" ")}
							</CText>
						</View>
					) : null}
				</Card>
			)}
			<View style={styles.row}>
				<View style={styles.fill}>
					<CText accessibilityRole="header" style={styles.heading}>
						{txt}
					</CText>
				</View>
				<ColouredText
					words={pgrm_dtls.flatMap(({ txt_arr = [] }) => txt_arr)}
				/>
			</View>
		</>
	);
};

const Session = ({
	session: item,
	onPress,
	onPlan,
}: {
	session: ProgramSession;
	onPress: () => void;
	onPlan: () => void;
}) => {
	const toPlan = Boolean(item.ScheduleLabel);
	const over = !toPlan && item.status !== AHEAD;
	const coloured = (clr?: string) => (clr ? { color: clr } : undefined);
	const content = (
		<>
			<View style={[styles.fill, own.session]}>
				<View style={own.first}>
					<CText style={[own.strong, coloured(item.session_clr)]}>
						{item.session}
					</CText>
					<IKON
						name={over ? "checkCircleIcon" : "greyCheckCircleIcon"}
						width={16}
						height={16}
					/>
				</View>
				{item.apnt_id ? (
					<CText style={[styles.text, coloured(item.apnt_clr)]}>
						{item.apnt_id}
					</CText>
				) : null}
				{item.date ? (
					<CText style={[styles.text, coloured(item.date_clr)]}>
						{item.date}
					</CText>
				) : null}
			</View>
			{toPlan ? (
				<Pressable
					accessibilityRole="button"
					accessibilityState={{ disabled: !item.onclick }}
					disabled={!item.onclick}
					onPress={onPlan}
					style={[own.plan, !item.onclick && own.notYet]}
				>
					<IKON
						name={item.onclick ? "sessionCalendarIcon" : "scheduleIcon"}
						width={16}
						height={16}
					/>
					<CText style={[own.planText, !item.onclick && own.notYetText]}>
						{getString("schedule_now")}
					</CText>
				</Pressable>
			) : (
				<View style={isRTL && own.mirrored}>
					<IKON name="smallRightArrowBlueIcon" width={14} height={14} />
				</View>
			)}
		</>
	);
	// A card that cannot be pressed must not switch off the button in it.
	return toPlan ? (
		<Card style={styles.row}>{content}</Card>
	) : (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [
				styles.card,
				styles.row,
				pressed && styles.pressed,
			]}
		>
			{content}
		</Pressable>
	);
};

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	end: { alignItems: "flex-end", flexShrink: 1 },
	name: { ...styles.cardTitle, color: colors.blueText },
	strong: { ...styles.text, ...styles.strong },
	chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
	chip: {
		...styles.text,
		paddingHorizontal: 12,
		paddingVertical: 4,
		borderRadius: 14,
		backgroundColor: colors.newSkyColor,
	},
	session: { gap: 2 },
	first: { flexDirection: "row", alignItems: "center", gap: 8 },
	plan: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		minHeight: 44,
		paddingHorizontal: 14,
		borderRadius: 10,
		backgroundColor: colors.newSkyColor,
	},
	planText: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
	},
	notYet: { backgroundColor: "#F8F8F8" },
	notYetText: { color: colors.thinGray },
	mirrored: { transform: [{ scaleX: -1 }] },
});
