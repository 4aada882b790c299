import {
	type NavigationProp,
	useFocusEffect,
	useNavigation,
} from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import {
	FlatList,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { Busy } from "../../components/Busy";
import { CardButton } from "../../components/CardButton";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { viewFile } from "../../components/files/viewFile";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { PageView } from "../../components/PageView";
import {
	useAccount,
	usePersonalAnswer,
} from "../../components/records/usePatientRecords";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useChanges } from "../../navigation/useChanges";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import type {
	ImmunizationTimelinePoint,
	VaccinationHistoryEntry,
} from "../../services/vaccination";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { ReminderToggle } from "./ReminderToggle";
import { useVaccineBooking } from "./useVaccineBooking";

interface Params {
	/** From the card of a booking that is under way: it knows the child, and who pays. */
	relationID?: string;
	selectedPatientValue?: RelativeRecord;
	insuranceApplied?: boolean;
	enableInsurance?: boolean;
	/** From a message: the child's id alone. */
	relationData?: { rel_id?: string };
	isFromProgram?: boolean;
}

const say = (message?: string) =>
	TOAST_REF.ShowToastFunction(message, 2000, "top");

const childIn = ({ relationID, relationData }: Params = {}) =>
	relationID ?? relationData?.rel_id;

/** A child's vaccinations; those of a sibling are another page. */
export const VaccineReport = observer(function VaccineReport({
	route: { params: given },
}: {
	route: { params?: Params };
}) {
	const account = useAccount();
	// A sign-in comes back here without saying whom it was about.
	const [first, setFirst] = useState({ params: given, account });
	const params = childIn(given) === undefined ? first.params : given;
	if (params !== first.params || (account && !first.account))
		setFirst({ params, account });
	// An account's ids name its own children: under another one they are someone else.
	const isForeign = account !== undefined && account !== first.account;
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	// The sign-in, while it is in front, has its own way on.
	useFocusEffect(
		useCallback(() => {
			if (isForeign && first.account) leaveToTabs(navigation);
		}, [first.account, isForeign, navigation]),
	);
	useSession(account);
	return (
		<PageView
			pageTitle={getString("vaccination_report") || "Vaccination Report"}
		>
			{account && !isForeign ? (
				<Report key={`${account} ${childIn(params)}`} {...params} />
			) : (
				<Loader size="large" />
			)}
		</PageView>
	);
});

/** A message may come to a phone on which nobody is signed in. */
function useSession(account?: string) {
	const { authentication, common } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const asked = useRef(false);
	useFocusEffect(
		useCallback(() => {
			if (account) return;
			let left = false;
			authentication.validateToken.then((signedIn) => {
				if (left || signedIn) return;
				// They went back from there: without a session there is nothing to see.
				if (asked.current) return leaveToTabs(navigation);
				asked.current = true;
				common.navigationScreen = "VaccineReport";
				navigation.navigate("AuthFlow");
			});
			return () => {
				left = true;
			};
		}, [account, authentication, common, navigation]),
	);
}

const Report = observer(function Report(params: Params) {
	const { authentication, bookings } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const rel_id = childIn(params);
	const report = usePersonalAnswer({ rel_id }, (child) =>
		bookings.vaccinationHistory({ rel_id: child.rel_id }),
	);
	const { content, again } = report;

	const [profile, setProfile] = useState<RelativeRecord>();
	const booking = useVaccineBooking(
		params.isFromProgram ? profile : params.selectedPatientValue,
		{
			// The record itself does not always say it.
			enableInsurance: params.enableInsurance ?? content?.enable_insurance,
			settled: params.isFromProgram
				? undefined
				: { insured: params.insuranceApplied === true },
		},
	);
	const [busy, setBusy] = useState(false);
	const later = useLater();

	const loadProfile = useCallback(async () => {
		const { error, message, response } = await authentication.getUserData({
			rel_id,
		});
		const known = error ? undefined : (response?.data as RelativeRecord);
		if (known?.fn) setProfile({ rel_id, ...known });
		return { known, message };
	}, [authentication, rel_id]);
	useEffect(() => {
		if (params.isFromProgram)
			loadProfile().then(({ known, message }) => known || say(message));
	}, [loadProfile, params.isFromProgram]);

	useChanges(["vaccinations"], again);
	const seen = useRef(false);
	useFocusEffect(
		useCallback(() => {
			if (seen.current) bookings.refreshPage = false;
			seen.current = true;
		}, [bookings]),
	);

	async function book({ vacc_id }: VaccinationHistoryEntry) {
		if (booking.patient) return booking.book(vacc_id);
		// Who the child is did not come before; without it nobody can be booked for.
		setBusy(true);
		const { known } = await loadProfile();
		setBusy(false);
		if (known?.fn) return booking.book(vacc_id, { rel_id, ...known });
		say(getString("smethngwrng"));
		later(0, () => leaveToTabs(navigation));
	}

	async function remind(
		{ vacc_id = "" }: VaccinationHistoryEntry,
		on: boolean,
	) {
		setBusy(true);
		const { error, message } = await bookings.remindKidsVacc({
			rel_id,
			vacc_id,
			active: on,
		});
		setBusy(false);
		TOAST_REF.ShowToastFunction(message, 2000, "top", !error);
		return !error;
	}

	if (report.loading && !content) return <Loader size="large" />;
	if (!content)
		return (
			<APIErrorComponent message={report.message} fetchDataAgain={again} />
		);
	const { patient, timeline = [], url, vaccination_hstry = [] } = content;
	if (!patient && !vaccination_hstry.length)
		return <EmptyList msg={getString("no_result")} />;

	const actions = {
		completed: (entry: VaccinationHistoryEntry) => (
			<Link
				title={getString("view_certificate") || "View Certificate"}
				about={entry.title}
				onPress={() =>
					navigation.navigate("VaccCertificateDetails", { details: entry })
				}
			/>
		),
		unmarked: (entry: VaccinationHistoryEntry) => (
			<Link
				title={getString("click_here") || "Click Here"}
				about={entry.title}
				onPress={() =>
					navigation.navigate("AddVaccCertificate", {
						rel_id,
						item: entry,
						patientName: patient?.name,
					})
				}
			/>
		),
		scheduled: ({ date }: VaccinationHistoryEntry) =>
			date ? <CText style={styles.strong}>{date}</CText> : null,
		upcoming: (entry: VaccinationHistoryEntry) => (
			<CardButton title={getString("book_now")} onPress={() => book(entry)} />
		),
		future: (entry: VaccinationHistoryEntry) => (
			<>
				<CText style={styles.text}>{entry.rmd_me}</CText>
				<ReminderToggle entry={entry} onRemind={(on) => remind(entry, on)} />
			</>
		),
	};

	return (
		<>
			<FlatList
				data={vaccination_hstry}
				keyExtractor={({ vacc_id }, at) => `${vacc_id} ${at}`}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
				ListHeaderComponent={
					<>
						<Timeline points={timeline} />
						<View style={[styles.card, styles.child]}>
							<IKON name="childsvg" width={20} height={28} />
							<View style={styles.fill}>
								<CText style={styles.title}>{patient?.name}</CText>
							</View>
							{url ? (
								<Link
									title={getString("vaccine_history") || "Vaccination history"}
									onPress={() => viewFile({ url })}
								/>
							) : null}
						</View>
					</>
				}
				renderItem={({ item }) => (
					<VaccineCard
						item={item}
						action={actions[item.status as keyof typeof actions]?.(item)}
					/>
				)}
			/>
			{booking.dialogs}
			{(report.loading || busy) && <Busy />}
		</>
	);
});

const VaccineCard = ({
	item: { status = "", suTxt, title, txt, txtColr },
	action,
}: {
	item: VaccinationHistoryEntry;
	action?: React.ReactNode;
}) => (
	<View style={styles.card}>
		<View style={styles.row}>
			<IKON name="kidInjectionIcon" width={22} height={22} />
			<View style={styles.fill}>
				<CText style={styles.title}>{title}</CText>
				{txt ? (
					<CText
						style={[styles.text, txtColr ? { color: txtColr } : undefined]}
					>
						{txt}
					</CText>
				) : null}
			</View>
		</View>
		{["completed", "unmarked"].includes(status) && <View style={styles.line} />}
		{suTxt ? (
			<View style={[styles.row, styles.foot]}>
				<View style={styles.fill}>
					<CText style={styles.text}>{suTxt}</CText>
				</View>
				{action}
			</View>
		) : null}
	</View>
);

const Link = ({
	title,
	about,
	onPress,
}: {
	title: string;
	/** Tells a screen reader which of several it is. */
	about?: string;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={about ? `${title}, ${about}` : title}
		hitSlop={10}
		onPress={onPress}
		style={({ pressed }) => pressed && styles.pressed}
	>
		<CText style={styles.link}>{title}</CText>
	</Pressable>
);

const Timeline = ({ points }: { points: ImmunizationTimelinePoint[] }) => (
	<View>
		<CText accessibilityRole="header" style={styles.heading}>
			{getString("vaccine_tmln") || "Vaccination Timeline"}
		</CText>
		<ScrollView
			horizontal
			showsHorizontalScrollIndicator={false}
			style={styles.strip}
			contentContainerStyle={styles.points}
		>
			{points.map(({ available, tmln }, index) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: the points keep their places
				<View key={index} style={styles.point}>
					<CText style={styles.age}>{tmln}</CText>
					<View
						style={[
							styles.tick,
							{
								backgroundColor: available
									? theme.colors.backgroundGreen
									: theme.colors.grey,
							},
						]}
					>
						<IKON
							name={available ? "greenTickIcon" : "ashTickIkon"}
							width={15}
							height={15}
						/>
					</View>
				</View>
			))}
		</ScrollView>
	</View>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	list: { gap: 12, padding: 16, paddingBottom: 32 },
	fill: { flex: 1 },
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	foot: { minHeight: 36 },
	card: {
		gap: 12,
		padding: 16,
		borderRadius: 16,
		backgroundColor: colors.white,
	},
	child: {
		flexDirection: "row",
		alignItems: "center",
		backgroundColor: colors.backgroundGreen,
	},
	heading: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	title: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	strong: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},
	text: {
		fontSize: 13,
		lineHeight: 21,
		color: colors.newgray,
		textAlign: textStart,
	},
	link: {
		fontSize: 13.5,
		lineHeight: 22,
		color: colors.blueText,
		textDecorationLine: "underline",
	},
	line: { height: 1, backgroundColor: colors.purple },
	pressed: { opacity: 0.6 },
	strip: { marginTop: 10, marginBottom: 14, marginHorizontal: -16 },
	points: { gap: 8, paddingHorizontal: 16 },
	point: {
		minWidth: 84,
		alignItems: "center",
		justifyContent: "space-between",
		gap: 8,
		paddingVertical: 12,
		paddingHorizontal: 10,
		borderRadius: 14,
		backgroundColor: colors.white,
	},
	age: {
		fontSize: 12,
		lineHeight: 19,
		color: colors.titleBlue,
		textAlign: "center",
	},
	tick: {
		width: 28,
		height: 28,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 14,
	},
});
