import type { StackNavigationProp } from "@react-navigation/stack";
import { memo } from "react";
import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CardButton } from "../../components/CardButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import type { RouteParams } from "../../navigation/params";
import { isRTL, textStart } from "../../platform/direction";
import type { AppointmentRecord } from "../../services/appointments";
import { theme } from "../../theme/theme";
import { SERVICE_TYPE_ID } from "../../utility/enums";
import { getString } from "../../utility/language";
import { BookAgain } from "./BookAgain";
import type { CardActions } from "./cardActions";
import { displayCardImage } from "./provider";
import { UpcomingView } from "./UpcomingView";

interface Offer {
	action: keyof CardActions;
	title: (item: AppointmentRecord) => string;
	icon?: string;
	outlined?: boolean;
	when: (item: AppointmentRecord) => unknown;
}

/** What came of a visit. */
const outcomes: Offer[] = [
	{
		action: "viewResult",
		title: () => getString("view_result"),
		outlined: true,
		when: ({ results_avlb }) => results_avlb,
	},
	{
		action: "viewPrescription",
		title: () => getString("presc"),
		outlined: true,
		when: ({ prescriptionDetails }) => prescriptionDetails?.prescription_id,
	},
	{
		action: "viewReport",
		title: () => getString("reprt"),
		outlined: true,
		when: ({ med_report = "" }) => med_report.length > 2,
	},
	{
		action: "readresultdoctor",
		title: () => getString("read_result_doctor"),
		when: ({ resultwithdoctor }) => resultwithdoctor,
	},
];

/** What can follow it. */
const next: Offer[] = [
	{
		action: "scheduleSession",
		title: () => getString("next_ssn"),
		icon: "sessionIcon",
		when: ({ next_session }) => next_session,
	},
	{
		action: "viewDonarCard",
		title: () => getString("donar_card"),
		icon: "donorCard",
		outlined: true,
		when: ({ donor_card_link }) => donor_card_link,
	},
	{
		action: "readResult",
		title: () => getString("read_result"),
		when: ({ read_result }) => Object.keys(read_result ?? {}).length,
	},
];

const pending: Offer[] = [
	{
		action: "onBookFromPending",
		title: () => getString("book_now"),
		when: ({ book_now }) => book_now,
	},
	{
		action: "onBookFromPending",
		title: () => getString("proceed_payment"),
		when: ({ pay_incash }) => pay_incash,
	},
];

const moving: Offer[] = [
	{
		action: "onRescheduleItemPress",
		title: () => getString("re_shedule"),
		outlined: true,
		when: ({ isReschedule }) => isReschedule,
	},
];

const followUpTitle = () =>
	getString("flw_consult") || "Follow-Up Consultation";
const followUp: Offer[] = [
	{
		action: "BookfollowUp",
		title: followUpTitle,
		icon: "followUpIcon",
		when: ({ is_follow_up }) => is_follow_up,
	},
];

/** In a group the server says what the next steps are called. */
const groupedOutcomes: Offer[] = [
	...outcomes.filter(({ action }) => action !== "readresultdoctor"),
	{
		action: "BookfollowUp",
		title: ({ follow_up_lbl }) => follow_up_lbl || followUpTitle(),
		when: ({ is_follow_up }) => is_follow_up,
	},
	{
		action: "readresultdoctor",
		title: ({ rd_rslt_lbl }) => rd_rslt_lbl || getString("read_result_doctor"),
		when: ({ resultwithdoctor }) => resultwithdoctor,
	},
];

interface AppointmentCardProps {
	item: AppointmentRecord;
	/** It stands in a box with others. */
	grouped?: boolean;
	/** Another one follows in that box. */
	showLine?: boolean;
	/** The visit that comes next stands out. */
	isNext?: boolean;
	timestamp?: number;
	actions: CardActions;
	navigation: StackNavigationProp<RouteParams>;
}

/** An appointment in a list: with whom, when, and what can be done now. */
export const AppointmentCardV3 = memo(AppointmentCard);

/** The same in a box that it shares with others. */
export const AppointmentCardV4 = memo((card: AppointmentCardProps) => (
	<AppointmentCard grouped {...card} />
));

function AppointmentCard({
	item,
	grouped,
	showLine,
	isNext,
	timestamp,
	actions,
	navigation,
}: AppointmentCardProps) {
	const { status, stid, apnt_info = [], insurance_details } = item;
	const isPast = status === 1 || status === 2;
	const isVideo = stid === SERVICE_TYPE_ID.TELEMEDICINE;

	const offered = (offers: Offer[]) =>
		offers.map(({ action, when, title, ...look }) => {
			const act = actions[action];
			return act && when(item) ? (
				<CardButton
					key={action}
					tall
					title={title(item)}
					onPress={() => act(item)}
					{...look}
				/>
			) : null;
		});

	return (
		<View
			style={[
				grouped ? styles.inGroup : styles.card,
				grouped && showLine && styles.ruled,
				isNext && styles.next,
			]}
		>
			<Pressable
				accessibilityRole="button"
				onPress={() => actions.onAppointmentPress(item)}
				style={({ pressed }) => pressed && styles.pressed}
			>
				<View style={styles.head}>
					<Image
						source={displayCardImage(item)}
						defaultSource={ImageAssets.DefaultUserImg}
						style={styles.portrait}
					/>
					<View style={styles.who}>
						<Text allowFontScaling={false} style={styles.name}>
							{item.name}
						</Text>
						<View style={styles.service}>
							<IKON
								name={
									stid === SERVICE_TYPE_ID.HOME ? "homeVisitIcon" : "videoIcon"
								}
								width={18}
								height={18}
							/>
							<Text allowFontScaling={false} style={styles.product}>
								{item.prod_name}
							</Text>
							{status === 2 && (
								<Text allowFontScaling={false} style={styles.cancelled}>
									{getString("visit_cancelled")}
								</Text>
							)}
						</View>
						{item.subType ? (
							<Text allowFontScaling={false} style={styles.subType}>
								{item.subType}
							</Text>
						) : null}
					</View>
					<IKON
						name="RightPointingBlueArrow"
						width={20}
						height={20}
						style={isRTL && styles.mirrored}
					/>
				</View>
				<View style={[styles.facts, isNext && styles.nextFacts]}>
					{apnt_info.map(({ label, value, colour }, index) => (
						<Text
							// biome-ignore lint/suspicious/noArrayIndexKey: the lines of a record stay in their places
							key={index}
							allowFontScaling={false}
							style={[
								styles.fact,
								!label && styles.plain,
								isNext && !label && styles.nextFact,
								{ color: colour },
							]}
						>
							{label}
							{value}
						</Text>
					))}
				</View>
			</Pressable>

			<View style={styles.actions}>
				{status === 0 && (
					<>
						{item.tat_obj && (
							<Note label={item.tat_obj.label} text={item.tat_obj.value} />
						)}
						{isVideo && (
							<UpcomingView
								listData={item}
								timestamp={timestamp}
								icon={grouped ? "" : undefined}
								onChatPress={actions.navigateTochatScreen}
							/>
						)}
						{offered(moving)}
					</>
				)}
				{isPast && (
					<>
						{item.waiting_report ? <Note text={item.waiting_report} /> : null}
						{offered(grouped ? groupedOutcomes : outcomes)}
						{item.rebook && (
							<BookAgain
								appointmentdetails={item}
								navigation={navigation}
								isfromAppointmentList
							/>
						)}
						{offered(next)}
					</>
				)}
				{status === 3 && (
					<>
						{insurance_details && (
							<Note
								icon={insurance_details.icon_name}
								picture={item.title_icons || insurance_details.icon}
								label={insurance_details.key}
								text={insurance_details.value}
							/>
						)}
						{offered(pending)}
					</>
				)}
				{!grouped && offered(followUp)}
			</View>
		</View>
	);
}

interface NoteProps {
	icon?: string;
	/** In place of an icon. */
	picture?: string;
	label?: string;
	text?: string;
}

const Note = ({ icon = "", picture = "", label, text }: NoteProps) => (
	<View style={styles.note}>
		{icon.length > 1 ? (
			<IKON name={icon} width={20} height={20} />
		) : picture.length > 1 ? (
			<Image source={{ uri: picture }} style={styles.noteIcon} />
		) : null}
		<View style={styles.noteText}>
			<CText style={styles.noteLabel}>
				{label}
				<Text style={styles.noteValue}>{text}</Text>
			</CText>
		</View>
	</View>
);

const styles = StyleSheet.create({
	card: {
		marginHorizontal: 15,
		marginBottom: 12,
		padding: 16,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	inGroup: { paddingVertical: 16 },
	ruled: { borderBottomWidth: 1, borderColor: "#E6E5EB" },
	next: {
		borderColor: theme.colors.primary,
		borderWidth: 1.5,
	},
	pressed: { opacity: 0.6 },
	head: { flexDirection: "row", gap: 12 },
	portrait: {
		width: 52,
		height: 52,
		borderRadius: 14,
		backgroundColor: theme.colors.newSkyColor,
	},
	who: { flex: 1, gap: 1 },
	name: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	service: { flexDirection: "row", alignItems: "center", gap: 6 },
	product: {
		flexShrink: 1,
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
	cancelled: {
		marginStart: 4,
		paddingHorizontal: 8,
		borderRadius: 8,
		overflow: "hidden",
		fontSize: 12,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.red,
		backgroundColor: theme.colors.cancelColor,
	},
	subType: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.goodNews,
		textAlign: textStart,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	facts: {
		flexDirection: "row",
		flexWrap: "wrap",
		columnGap: 16,
		marginTop: 10,
	},
	nextFacts: {
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	fact: {
		fontSize: 13,
		lineHeight: 23,
		fontFamily: theme.fontFamily.regular,
		textAlign: textStart,
	},
	plain: { fontSize: 14, fontFamily: theme.fontFamily.semiBold },
	nextFact: { fontSize: 18, lineHeight: 30, fontFamily: theme.fontFamily.bold },
	actions: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 12 },
	note: {
		flexBasis: "100%",
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		paddingVertical: 8,
		paddingHorizontal: 12,
		borderRadius: 10,
		backgroundColor: theme.colors.grey,
	},
	noteIcon: { width: 20, height: 20 },
	noteText: { flex: 1 },
	noteLabel: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	noteValue: { color: theme.colors.black },
});
