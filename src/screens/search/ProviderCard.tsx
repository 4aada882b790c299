import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { ImagePreview } from "../../components/ImagePreview";
import { IKON } from "../../components/icons";
import { Price } from "../../components/Price";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { NoSlots, SlotChip, SlotRow } from "../../components/SlotChips";
import { isRTL, textStart } from "../../platform/direction";
import {
	categoriesOf,
	type LabCategory,
	type ProviderRecord,
	type Slot,
	selectionOf,
} from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { isPriced } from "../../utility/amounts";
import { addDays } from "../../utility/calendars";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { CoveredBadge, RatingBadge } from "./Badges";
import { lookOf } from "./kinds";
import { languagesOf, placeOf, providerView } from "./providerView";
import { useLowScreen } from "./useLowScreen";

type RowAction = (row: ProviderRecord) => void;

/** What a card can ask for. A link whose action is missing is not drawn. */
export interface CardActions {
	onPress: (row: ProviderRecord, slot: Slot, day: string) => void;
	onNextDate: () => void;
	showRatings: RowAction;
	doctorReview?: RowAction;
	packegeScreen?: RowAction;
	testOrTaskPopup?: RowAction;
	enableNursePopUp?: RowAction;
	multiLabPackageScreen?: RowAction;
	includedTests?: RowAction;
	insuranceReferralpopup?: RowAction;
	insuranceNursepopup?: RowAction;
}

export interface ProviderCardProps {
	listData: ProviderRecord;
	/** The day of the list, on which `slots` lie. */
	day: string;
	isRatingEnabled?: boolean;
	/** Each new value clears the mark of the chosen time. */
	resetSlotSelection: number;
	/** Stays the same object: hundreds of cards must not be drawn again for a new function. */
	actions: CardActions;
}

const weekDays = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];

/** The packages of a lab row that come with further tests: how many, and whose. */
function extraTests(
	row: ProviderRecord,
	service: Service | undefined,
	isPackage?: boolean,
): [count: number, name: string][] {
	const [first] = categoriesOf(row);
	const packages: Pick<LabCategory, "add_inc_test" | "pkg_nm">[] =
		service === Service.MULTI_LAB
			? (selectionOf(row).packages ?? [])
			: service === Service.LAB_TECHNICIAN && isPackage && first
				? [{ add_inc_test: first.add_inc_test }]
				: [];
	return packages
		.map(({ add_inc_test = [], pkg_nm }): [number, string] => [
			add_inc_test.length,
			pkg_nm ? `(${pkg_nm})` : "",
		])
		.filter(([count]) => count);
}

/** One provider of a search: who it is, for how much, and when. */
export const DoctorAndHospitalDetailsCard = observer(
	function DoctorAndHospitalDetailsCard({
		listData: row,
		day,
		isRatingEnabled,
		resetSlotSelection,
		actions,
	}: ProviderCardProps) {
		const { bookings } = useStores();
		const [previewed, setPreviewed] = useState(false);
		const low = useLowScreen();
		const { service, isPackage } = bookings;
		const referral = bookings.getinsuranceReferalFlow;
		const { name, img, subtitle, rating, about } = providerView(row, service);
		const { doctorReview } = actions;
		const source = img ? { uri: img } : undefined;

		const { person, link, packageLink, referralLink } = lookOf(service);
		const [linkText, action] =
			(referral ? referralLink : (isPackage && packageLink) || link) ?? [];
		const byVoucher = service === Service.PRE_EMPLOYMENT;
		const openDetails =
			action &&
			(!byVoucher || row.services) &&
			(actions[action] as RowAction | undefined);
		const resultsIn =
			!referral &&
			(byVoucher || linkText === "view_selected_details") &&
			row.results_in;

		const speciality = getString(
			service === Service.HOME_VISIT_PROVIDER ? "speciality" : "general_spl",
		);
		const facts: [icon: string, label: string, value?: string][] = about
			? [
					[
						"doctorIcon",
						`${speciality} : `,
						person === "physiotherapist" ? undefined : about.general_special,
					],
					["calendarIcon", `${getString("experience")} `, about.exp],
					[
						"spokenLanguage",
						`${getString("spoken")} `,
						languagesOf(about.known_lang),
					],
					[
						"experienceIconGrey",
						"",
						service === Service.VIDEO_CONSULTATION ? undefined : placeOf(row),
					],
				]
			: [];

		return (
			<View style={[styles.card, low && styles.lowCard]}>
				<View style={styles.header}>
					{person ? (
						<ImagePreview
							source={source}
							name={name}
							style={styles.portrait}
							callingBack={setPreviewed}
						/>
					) : (
						<ProgressiveImage source={source} style={styles.portrait} />
					)}
					<View style={styles.who}>
						<View style={styles.line}>
							<Text
								allowFontScaling={false}
								numberOfLines={2}
								style={styles.name}
							>
								{name}
							</Text>
							{person === "doctor" && doctorReview && (
								<Pressable
									accessibilityRole="button"
									hitSlop={12}
									onPress={() => !previewed && doctorReview(row)}
									style={styles.link}
								>
									<Text allowFontScaling={false} style={styles.linkText}>
										{getString("show_profile")}
									</Text>
									<Arrow name="RightPointingArrow" />
								</Pressable>
							)}
						</View>
						<View style={styles.line}>
							<Text
								allowFontScaling={false}
								numberOfLines={1}
								style={styles.subtitle}
							>
								{subtitle}
							</Text>
							{isRatingEnabled && (
								<RatingBadge
									rating={rating}
									onPress={() => actions.showRatings(row)}
								/>
							)}
						</View>
					</View>
				</View>

				{facts.length > 0 && (
					<View style={styles.about}>
						{facts.map(
							([icon, label, value]) =>
								value && <Fact key={icon} icon={icon} text={label + value} />,
						)}
					</View>
				)}

				<View style={styles.price}>
					{extraTests(row, service, isPackage).map(([count, suffix]) => (
						<Fact
							key={suffix}
							icon="GiftIcon"
							text={`${getString("included")} ${count} ${getString(count > 1 ? "ext_tests" : "extra_test")} ${suffix}`}
						/>
					))}
					{(openDetails || resultsIn) && (
						<View style={styles.line}>
							{openDetails ? (
								<Pressable
									accessibilityRole="button"
									hitSlop={12}
									onPress={() => openDetails(row)}
								>
									<Text
										allowFontScaling={false}
										style={[styles.linkText, styles.underlined]}
									>
										{getString(linkText ?? "")}
									</Text>
								</Pressable>
							) : (
								<View />
							)}
							{resultsIn && (
								<Text allowFontScaling={false} style={styles.good}>
									{getString("res_in")}
									{" : "}
									{resultsIn}
								</Text>
							)}
						</View>
					)}
					{!byVoucher && (
						<Fee row={row} service={service} referral={referral} />
					)}
				</View>

				<Times
					row={row}
					day={day}
					marks={!bookings.isForConsult}
					leadsOn={!byVoucher}
					resetSlotSelection={resetSlotSelection}
					actions={actions}
				/>
			</View>
		);
	},
);

const Arrow = ({ name }: { name: string }) => (
	<IKON name={name} width={12} height={12} style={isRTL && styles.mirrored} />
);

const Fact = ({ icon, text }: { icon: string; text: string }) => (
	<View style={styles.fact}>
		<IKON name={icon} width={14} height={14} />
		<Text allowFontScaling={false} numberOfLines={1} style={styles.factText}>
			{text}
		</Text>
	</View>
);

interface FeeProps {
	row: ProviderRecord;
	service?: Service;
	referral: boolean;
}

function Fee({ row, service, referral }: FeeProps) {
	const { discounted_price: price, covered, slot_duration } = row;
	const onVideo = service === Service.VIDEO_CONSULTATION;
	const { visit } = lookOf(service);
	const label = visit ? getString(visit) : (row.visit_fee_txt ?? "");
	// A referral is either paid for by the insurance or has a price.
	const priced = referral ? isPriced(price?.fee) : price;
	return (
		<View style={styles.line}>
			<View style={styles.fee}>
				{onVideo && <IKON name="newVideoIcon" width={18} height={18} />}
				<Text allowFontScaling={false} style={styles.feeText}>
					{onVideo ? `${label} ${slot_duration ?? ""}` : label}
				</Text>
			</View>
			<View style={styles.amount}>
				{row.bookingCount ? (
					<Text allowFontScaling={false} style={styles.good}>
						{row.bookingCount}
					</Text>
				) : null}
				{priced ? (
					<Price
						value={price?.fee}
						currency={price?.currency}
						style={styles.priceText}
					/>
				) : null}
				{covered && !(referral && priced) && <CoveredBadge />}
			</View>
		</View>
	);
}

interface TimesProps
	extends Pick<ProviderCardProps, "day" | "resetSlotSelection" | "actions"> {
	row: ProviderRecord;
	/** Before a consultation for another booking a chosen time is not marked. */
	marks: boolean;
	/** Another day is a tap away below the groups. */
	leadsOn: boolean;
}

function Times({
	row,
	day,
	marks,
	leadsOn,
	resetSlotSelection,
	actions,
}: TimesProps) {
	const [selected, setSelected] = useState<Slot["slt_id"]>();
	// biome-ignore lint/correctness/useExhaustiveDependencies: each new value is a signal
	useEffect(() => setSelected(undefined), [resetSlotSelection]);

	const choose = (slot: Slot, own = day) => {
		if (marks) setSelected(slot.slt_id);
		actions.onPress(row, slot, own);
	};
	const chip = (slot: Slot) => (
		<SlotChip
			key={slot.slt_id}
			slot={slot}
			selected={slot.slt_id === selected}
			onPress={choose}
			style={styles.gridChip}
		/>
	);

	const {
		slots = [],
		nextday_slots: nextSlots = [],
		grouped_slots: groups = [],
	} = row;
	const none = !slots.length && !nextSlots.length;
	const explained = (row.err_lbl ?? "").length > 1;

	if (groups.length)
		return (
			<View style={styles.times}>
				{groups.map(({ label, value }) => (
					<View key={label} style={styles.group}>
						<Text allowFontScaling={false} style={styles.groupLabel}>
							{label}
						</Text>
						<View style={styles.grid}>{value.map(chip)}</View>
					</View>
				))}
				{leadsOn && <NextDay day={day} onPress={actions.onNextDate} />}
			</View>
		);
	if (none)
		return (
			<View style={styles.times}>
				<NoSlots reason={row.err_lbl} />
				{(row.is_grouped || explained) && (
					<NextDay day={day} onPress={actions.onNextDate} />
				)}
			</View>
		);
	if (row.is_grouped)
		return (
			<View style={styles.times}>
				<View style={styles.grid}>{slots.map(chip)}</View>
				<NextDay day={day} onPress={actions.onNextDate} />
			</View>
		);
	return (
		<SlotRow
			slots={slots}
			nextSlots={nextSlots}
			nextDate={row.next_date}
			nextLabel={row.calendar_date_formatted}
			selected={selected}
			onPress={choose}
			padding={16}
		/>
	);
}

function NextDay({ day, onPress }: { day: string; onPress: () => void }) {
	const next = addDays(day, 1);
	const weekDay = weekDays[new Date(`${next}T00:00:00Z`).getUTCDay()];
	return (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={styles.nextDay}
		>
			<Text allowFontScaling={false} style={styles.nextDayText}>
				{getString("show_nxtday") || "Show Next day"} {getString(weekDay)}{" "}
				{Number(next.slice(-2))}
			</Text>
			<Arrow name="RightPointingBlueArrow" />
		</Pressable>
	);
}

const styles = StyleSheet.create({
	card: {
		marginHorizontal: 15,
		marginBottom: 12,
		paddingVertical: 14,
		gap: 10,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	lowCard: { paddingVertical: 10, gap: 6 },
	header: { flexDirection: "row", gap: 12, paddingHorizontal: 16 },
	portrait: { width: 56, height: 56, borderRadius: 14, overflow: "hidden" },
	who: { flex: 1, justifyContent: "center", gap: 2 },
	line: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 10,
	},
	name: {
		flexShrink: 1,
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	subtitle: {
		flexShrink: 1,
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	link: { flexDirection: "row", alignItems: "center", gap: 4 },
	linkText: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	underlined: { textDecorationLine: "underline" },
	mirrored: { transform: [{ scaleX: -1 }] },
	about: {
		flexDirection: "row",
		flexWrap: "wrap",
		columnGap: 14,
		rowGap: 4,
		paddingHorizontal: 16,
	},
	fact: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		maxWidth: "100%",
	},
	factText: {
		flexShrink: 1,
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	price: { gap: 8, paddingHorizontal: 16 },
	fee: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 6 },
	feeText: {
		flexShrink: 1,
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.txtGrey,
		textAlign: textStart,
	},
	amount: { alignItems: "flex-end", gap: 2 },
	priceText: {
		fontSize: 16,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
	good: {
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.goodNews,
	},
	times: { gap: 10, paddingHorizontal: 16 },
	group: { gap: 6 },
	groupLabel: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	grid: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
	gridChip: { width: "31%", paddingHorizontal: 4 },
	nextDay: {
		flexDirection: "row",
		alignItems: "center",
		alignSelf: "flex-start",
		gap: 6,
		minHeight: 40,
	},
	nextDayText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
});
