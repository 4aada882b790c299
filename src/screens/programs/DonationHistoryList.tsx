import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { FoldLink } from "../../components/FoldLink";
import { viewFile } from "../../components/files/viewFile";
import { Grid } from "../../components/Grid";
import { IKON } from "../../components/icons";
import type {
	DonationHistoryItem,
	DonationProgram,
} from "../../services/programs";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { Card, ColouredText, styles } from "./parts";

const { colors, fontFamily } = theme;

/** The colour of a donation's day, and the ground of its state. */
const looks: Record<string, { band: string; ground?: string; text?: string }> =
	{
		completed: {
			band: colors.green,
			ground: colors.backgroundGreen,
			text: colors.goodNews,
		},
		upcoming: {
			band: colors.blue,
			ground: colors.lightGreyBlue,
			text: colors.blueText,
		},
		schedule: { band: colors.blue },
		cancelled: { band: "#FF6868", ground: "#FFF2F2", text: colors.red },
		no_show: { band: "#FFC14F", ground: "#FFF7EC", text: "#8A5A00" },
	};

interface DonationHistoryListProps {
	historyData: DonationProgram;
	openSchedulePopup: (open: true) => void;
}

/** The donations of a programme, each with its day. */
export function DonationHistoryList({
	historyData: { hstry = [] },
	openSchedulePopup,
}: DonationHistoryListProps) {
	const [unfolded, setUnfolded] = useState<Record<string, boolean>>({});
	if (!hstry.length)
		return <CText style={own.nothing}>{getString("no_history")}</CText>;
	return (
		<View>
			{hstry.map((item, index) => {
				const { typ = "", apnt_id = "" } = item;
				const open = Boolean(unfolded[apnt_id]);
				return (
					<View
						// biome-ignore lint/suspicious/noArrayIndexKey: several may belong to one appointment
						key={index}
						style={own.event}
					>
						<View style={own.track}>
							<View style={own.badge}>
								<View style={[own.band, { backgroundColor: looks[typ]?.band }]}>
									<CText style={own.month}>{item.clndr_month}</CText>
								</View>
								<CText style={own.day}>{item.clndr_date}</CText>
							</View>
							{index < hstry.length - 1 && <View style={own.line} />}
						</View>
						<View style={[styles.fill, own.body]}>
							<Card>
								{looks[typ] && (
									<Donation
										item={item}
										open={open}
										onFold={() =>
											setUnfolded({ ...unfolded, [apnt_id]: !open })
										}
										onPlan={() => openSchedulePopup(true)}
									/>
								)}
							</Card>
						</View>
					</View>
				);
			})}
		</View>
	);
}

const Donation = ({
	item,
	open,
	onFold,
	onPlan,
}: {
	item: DonationHistoryItem;
	open: boolean;
	onFold: () => void;
	onPlan: () => void;
}) => {
	const { typ = "", blood_case_report, donor_card_link } = item;
	const { ground, text } = looks[typ];
	const toPlan = typ === "schedule";
	return (
		<>
			<View style={own.row}>
				<IKON name="donationSessionTitleIcon" width={20} height={20} />
				<View style={styles.fill}>
					<CText style={own.title}>{item.sessn_ttl}</CText>
				</View>
			</View>
			{!toPlan && item.status ? (
				<CText style={[own.state, { backgroundColor: ground, color: text }]}>
					{item.status}
				</CText>
			) : null}
			{!toPlan &&
				item.sessn_info?.map(({ icn = "", key, value }) => (
					<View key={`${key}${value}`} style={own.row}>
						<IKON name={icn} width={14} height={14} />
						<View style={styles.fill}>
							<ColouredText
								words={[{ txt: key }, { txt: value, type: "bold" }]}
							/>
						</View>
					</View>
				))}
			<View style={own.row}>
				<IKON
					name={toPlan ? "donationCalendar" : "grayCalenderBtnIcon"}
					width={13}
					height={13}
				/>
				<CText style={styles.text}>{item.dt}</CText>
				{!toPlan && item.tm ? (
					<>
						<IKON name="grayclockIkon" width={13} height={13} />
						<CText style={styles.text}>{item.tm}</CText>
					</>
				) : null}
			</View>
			{toPlan && (
				<CommonButton
					title={getString("schdul_sessn")}
					onPress={onPlan}
					style={own.button}
				/>
			)}
			{typ === "upcoming" && (
				<CText style={own.later}>{getString("donar_card")}</CText>
			)}
			{typ === "completed" && blood_case_report && (
				<>
					{open && <CaseReport {...blood_case_report} />}
					<FoldLink
						title={getString(open ? "hide_details" : "more_details")}
						open={open}
						onPress={onFold}
					/>
				</>
			)}
			{typ === "completed" && donor_card_link ? (
				<Pressable
					accessibilityRole="button"
					onPress={() => viewFile({ url: donor_card_link })}
					style={({ pressed }) => [own.card, pressed && styles.pressed]}
				>
					<IKON name="donorCard" width={16} height={16} />
					<CText style={own.cardText}>{getString("donar_card")}</CText>
				</Pressable>
			) : null}
		</>
	);
};

const CaseReport = ({
	rpt_details = [],
	addnl_dtl,
}: NonNullable<DonationHistoryItem["blood_case_report"]>) => (
	<>
		<CText accessibilityRole="header" style={styles.cardTitle}>
			{getString("case_report")}
		</CText>
		<Grid columns={2} gap={8}>
			{rpt_details.map(({ label, value }) => (
				<View key={label} style={own.tile}>
					<CText style={own.middle}>{label}</CText>
					<CText style={[own.middle, styles.strong]}>{value}</CText>
				</View>
			))}
		</Grid>
		{addnl_dtl && (
			<View style={own.more}>
				<CText style={styles.text}>{addnl_dtl.label}</CText>
				{addnl_dtl.sub_label ? (
					<CText style={styles.text}>{addnl_dtl.sub_label}</CText>
				) : null}
				<CText style={own.title}>{addnl_dtl.value}</CText>
			</View>
		)}
	</>
);

const tile = {
	padding: 10,
	borderRadius: 12,
	backgroundColor: colors.newSkyColor,
} as const;

const own = StyleSheet.create({
	nothing: { ...styles.cardTitle, padding: 24, textAlign: "center" },
	event: { flexDirection: "row", gap: 12 },
	track: { alignItems: "center", width: 46 },
	badge: {
		alignSelf: "stretch",
		overflow: "hidden",
		alignItems: "center",
		borderRadius: 8,
		backgroundColor: colors.white,
	},
	band: { alignSelf: "stretch", alignItems: "center" },
	month: {
		fontSize: 11,
		lineHeight: 19,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
	},
	day: {
		fontSize: 15,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},
	line: { flex: 1, width: 1, backgroundColor: colors.borderGray },
	body: { paddingBottom: 16 },
	row: { flexDirection: "row", alignItems: "center", gap: 8 },
	title: { ...styles.text, ...styles.strong },
	state: {
		...styles.text,
		alignSelf: "flex-start",
		paddingHorizontal: 10,
		borderRadius: 8,
		fontSize: 12,
	},
	button: { marginBottom: 0 },
	later: { ...styles.text, ...tile, textAlign: "center" },
	tile: { ...tile, flex: 1 },
	middle: { ...styles.text, textAlign: "center" },
	more: tile,
	card: {
		...tile,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minHeight: 44,
	},
	cardText: {
		...styles.text,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
});
