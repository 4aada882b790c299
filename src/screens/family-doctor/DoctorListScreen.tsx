import { useFocusEffect } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useCallback, useEffect, useRef, useState } from "react";
import {
	FlatList,
	Image,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { HeaderTitle } from "../../components/HeaderTitle";
import { IKON } from "../../components/icons";
import { NextPage } from "../../components/lists/NextPage";
import { Offered } from "../../components/Offered";
import { SearchFile } from "../../components/SearchFile";
import type { RouteParams } from "../../navigation/params";
import { _goto, leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import type {
	FamilyDoctorEntry,
	FamilyPlanPackage,
} from "../../services/familyDoctor";
import { keepUnconfirmed } from "../../stores/confirmBooking";
import { useStores } from "../../stores/context";
import { heard, once, turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { today } from "../../utility/calendars";
import { PRODUCT_ID, SERVICE_TYPE_ID, USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { beginBooking, withAccount } from "../home/productRouter";
import { FamilyDoctorProfile } from "./FamilyDoctorProfile";

const LIMIT = 10;
const TYPING = 500;

/** The doctors of a plan, page after page, by name. */
function useDoctors(package_id?: string) {
	const { familyDoctor } = useStores();
	const turn = useRef(turns()).current;
	const [doctors, setDoctors] = useState<FamilyDoctorEntry[]>();
	const [loading, setLoading] = useState(true);
	const [message, setMessage] = useState<string>();
	const [text, setText] = useState("");
	const reached = useRef({ page: 0, total: 1, asking: false }).current;

	const load = useCallback(
		async (search_by_name: string, first: boolean) => {
			if (first) Object.assign(reached, { page: 0, total: 1 });
			else if (reached.asking || reached.page >= reached.total) return;
			const newest = turn();
			reached.asking = true;
			setLoading(true);
			const page = reached.page + 1;
			const answer = await familyDoctor.getFamilyDoctorList({
				package_id,
				page,
				limit: LIMIT,
				search_by_name,
			});
			// Of a name that is no longer looked for.
			if (!newest()) return;
			reached.asking = false;
			setLoading(false);
			const { response } = answer;
			if (answer.error || !response) {
				setMessage(answer.message);
				// What is there stays; its end asks again.
				if (!first) TOAST_REF.ShowToastFunction(answer.message, 2000);
				return;
			}
			reached.page = page;
			reached.total = response.metadata?.total_pages ?? page;
			const found = response.data;
			setDoctors((before = []) => (first ? found : [...before, ...found]));
		},
		[familyDoctor, package_id, reached, turn],
	);

	useEffect(() => {
		turn();
		setLoading(true);
		setDoctors(undefined);
		const timer = setTimeout(() => load(text, true), TYPING);
		return () => clearTimeout(timer);
	}, [load, text, turn]);

	return {
		text,
		setText,
		more: () => load(text, false),
		loadingMore: loading && doctors !== undefined,
		offer: {
			loading: loading && !doctors,
			answer: doctors,
			message,
			again: () => load(text, true),
		},
	};
}

/** Who shall look after the family; whoever is chosen is paid for next. */
export function DoctorListScreen({
	navigation,
	route,
}: StackScreenProps<RouteParams, "DoctorListScreen">) {
	const stores = useStores();
	const { familyDoctor } = stores;
	// A sign-in brings people back here without the plan.
	const [{ package_id }] = useState(
		() => (route.params?.selectedPackage ?? {}) as FamilyPlanPackage,
	);
	const { offer, text, setText, more, loadingMore } = useDoctors(package_id);
	const [profileOf, setProfileOf] = useState<string>();
	const [busy, setBusy] = useState(false);
	const [bookOnce] = useState(once);
	const later = useLater();
	/** Left before the answer, a plan would be booked without a word. */
	const leave = () => busy || leaveToTabs(navigation);
	useBackPress(leave);

	// What was begun before, or over this page meanwhile, is not what will be paid.
	useFocusEffect(
		useCallback(
			() =>
				beginBooking(stores, {
					productId: PRODUCT_ID.VIDEO_CONSULTATION,
					stid: SERVICE_TYPE_ID.TELEMEDICINE,
					utid: USER_TYPE.DOCTOR,
					video: true,
					serviceUsed: {},
				}),
			[stores],
		),
	);

	/** An insurance may have paid for it by now. */
	async function hasPlan() {
		const plan = heard(
			await familyDoctor.getFamilyDoctorSlots({ date: today() }),
		);
		return sameId(plan?.package_info?.package_id, package_id);
	}

	async function subscribe({ uid }: FamilyDoctorEntry) {
		if (busy) return;
		setBusy(true);
		const { to } = await withAccount(stores, { to: "DoctorListScreen" });
		if (to === "AuthFlow") {
			setBusy(false);
			return navigation.navigate(to);
		}
		const result = await bookOnce(
			() => familyDoctor.bookPackageSubscription({ package_id, doc_id: uid }),
			hasPlan,
		);
		setBusy(false);
		if ("found" in result)
			return later(0, () => navigation.navigate("FamilyDoctor"));
		const { error, message, response } = result;
		if (error || !response) return TOAST_REF.ShowToastFunction(message, 2000);
		// It is booked: under another page, what is left of it waits.
		later(0, () => {
			familyDoctor.setSubscriptionId(response.sub_id);
			if (response.paymentLink)
				return navigation.navigate("Payment", {
					paymentUrl: response.paymentLink,
				});
			// An insurance pays for it: there is nothing left but to confirm it.
			keepUnconfirmed(stores).catch(() => undefined);
			familyDoctor.setFamilyDocBookingStatus(true);
			_goto(navigation, "NewConfirmation", true);
		});
	}

	return (
		<AboveKeyboard style={styles.page}>
			<HeaderTitle
				leftBtn
				whiteBackgroundContainer
				leftOnpress={leave}
				centerText={getString("select_family_doctor")}
			/>
			<SearchFile
				placeholderText={getString("search_doctor")}
				rightSearch
				searchText={text}
				onChangeText={setText}
				containerStyle={styles.search}
			/>
			<Offered offer={offer}>
				{(doctors) => (
					<FlatList
						data={doctors}
						keyExtractor={({ uid }, index) => `${uid} ${index}`}
						keyboardShouldPersistTaps="handled"
						onEndReached={more}
						onEndReachedThreshold={0.2}
						contentContainerStyle={styles.list}
						ListEmptyComponent={
							<CText style={styles.none}>{getString("no_result")}</CText>
						}
						ListFooterComponent={<NextPage loading={loadingMore} />}
						renderItem={({ item }) => (
							<DoctorCard
								doctor={item}
								onOpen={() => setProfileOf(item.uid)}
								onSelect={() => subscribe(item)}
							/>
						)}
					/>
				)}
			</Offered>
			{busy && <Busy />}
			{profileOf !== undefined && (
				<FamilyDoctorProfile
					navigation={navigation}
					isVisible
					docId={profileOf}
					closeModal={() => setProfileOf(undefined)}
				/>
			)}
		</AboveKeyboard>
	);
}

const DoctorCard = ({
	doctor: { image, name, sub_title, rating, general_special, exp },
	onOpen,
	onSelect,
}: {
	doctor: FamilyDoctorEntry;
	onOpen: () => void;
	onSelect: () => void;
}) => (
	<View style={styles.card}>
		<Pressable
			accessibilityRole="button"
			onPress={onOpen}
			style={({ pressed }) => [styles.row, pressed && styles.pressed]}
		>
			<Image
				source={image ? { uri: image } : ImageAssets.DefaultUserImg}
				style={styles.picture}
			/>
			<View style={styles.fill}>
				<CText style={styles.name}>{name}</CText>
				<CText style={styles.soft}>{sub_title}</CText>
			</View>
			{rating ? (
				<View style={styles.rating}>
					<IKON name="yellowFilledStarIcon" width={18} height={18} />
					<CText style={styles.name}>{rating}</CText>
				</View>
			) : null}
		</Pressable>
		{general_special ? (
			<View style={styles.row}>
				<IKON name="doctorIcon" width={15} height={15} />
				<Text allowFontScaling={false} style={[styles.soft, styles.fill]}>
					{`${getString("general_spl")} : ${general_special}`}
				</Text>
			</View>
		) : null}
		<View style={styles.row}>
			<IKON name="calendarIcon" width={15} height={15} />
			<Text allowFontScaling={false} style={[styles.soft, styles.fill]}>
				{`${getString("experience")} ${exp ?? ""}`}
			</Text>
			<CommonButton
				primary={false}
				title={getString("select")}
				onPress={onSelect}
				style={styles.select}
			/>
		</View>
	</View>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: colors.purple },
	fill: { flex: 1 },
	pressed: { opacity: 0.6 },
	search: { marginVertical: 14, marginHorizontal: 16 },
	list: { flexGrow: 1, gap: 12, padding: 16, paddingTop: 0, paddingBottom: 40 },
	none: {
		marginTop: 120,
		fontSize: 15,
		lineHeight: 25,
		color: colors.newgray,
		textAlign: "center",
	},
	card: {
		gap: 10,
		padding: 16,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	picture: { width: 48, height: 48, borderRadius: 14 },
	rating: { flexDirection: "row", alignItems: "center", gap: 4 },
	name: {
		fontSize: 15.5,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	soft: {
		fontSize: 13.5,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	select: { minWidth: 104, marginBottom: 0 },
});
