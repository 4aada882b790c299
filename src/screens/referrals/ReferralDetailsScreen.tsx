import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { FoldLink } from "../../components/FoldLink";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { ReferralItemsModal } from "../../components/ReferralItemsModal";
import { useAccount } from "../../components/records/usePatientRecords";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs, toHome } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import type { AppointmentRecord } from "../../services/appointments";
import type { ReferralDetailsRecord } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { SocialView } from "../appointments/details/SocialView";
import { cards } from "../appointments/details/styles";
import { useReferralRoad } from "../appointments/useReferralRoad";
import { insuredReferral } from "../home/insuredReferral";
import { CancelReferalModal } from "./CancelReferalModal";
import {
	ReferralDetailsCard,
	ReferralDetailsView,
} from "./ReferralDetailsView";

const REJECTED = 1;

type Navigation = StackNavigationProp<RouteParams>;
interface ReferralProps {
	navigation: Navigation;
	/** As the list has it that led here. */
	referral: AppointmentRecord;
}

/** One referral of a doctor: what it is for, what the insurer says, and the way to book it. */
export const ReferralDetailsScreen = observer(function ReferralDetailsScreen({
	navigation,
	route: { params },
}: {
	navigation: Navigation;
	route: { params: RouteParams["ReferralDetailsScreen"] };
}) {
	// Whoever signs in after an ended session sees nothing of it.
	const account = useAccount();
	const data = params.data as AppointmentRecord | undefined;
	const referral_id = data?.referral_id ?? params.referral_id;
	return (
		<PageView
			pageTitle={getString("referal_details")}
			enableCross
			showShadow
			bgWhiteColor
		>
			{account && (
				<Referral
					key={`${account} ${referral_id}`}
					navigation={navigation}
					referral={{ ...data, referral_id }}
				/>
			)}
		</PageView>
	);
});

const Referral = observer(function Referral({
	navigation,
	referral,
}: ReferralProps) {
	const stores = useStores();
	const { bookings, common, pharmacy, talvo } = stores;
	const { referral_id = "" } = referral;
	const later = useLater();
	const { road, place } = useReferralRoad(navigation);
	const { bookSeen } = useMemo(
		() => insuredReferral(stores, road),
		[stores, road],
	);
	const [expanded, setExpanded] = useState(true);
	const [busy, setBusy] = useState(false);
	const [open, setOpen] = useState<"items" | "cancel">();
	const close = () => setOpen(undefined);

	const offer = useOffer<ReferralDetailsRecord>(() => {
		const { geoLat = "", geoLng = "" } = talvo.getLocation;
		return bookings.getPendingRefferalDetails({
			ref_id: referral_id,
			lat: String(geoLat),
			lon: String(geoLng),
		});
	});

	const tell = (message?: string) =>
		TOAST_REF.ShowToastFunction(message || getString("smethngwrng"), 2000);

	/** Perhaps only the answer was lost: the referral is read again. */
	function failed(message?: string) {
		tell(message);
		offer.again();
	}

	/** A list's row may name itself where the details name the consultation. */
	const book = (details: ReferralDetailsRecord, items: string[] = []) =>
		bookSeen(
			{
				...referral,
				apnt_id: details.apnt_id,
				pat_data: details.pat_data,
				dept_id: details.dept_id || referral.dept_id,
			},
			{ items },
		);

	const start = (details: ReferralDetailsRecord) =>
		details.showModel ? setOpen("items") : book(details);

	async function askAgain() {
		setBusy(true);
		const { error, message } = await bookings.updateReferralStatus({
			ref_id: referral_id,
		});
		setBusy(false);
		if (error) return failed(message);
		offer.again();
	}

	/** The home shows it no more. */
	function forget() {
		const index = pharmacy.ongoingOrders.findIndex(({ ref_id }) =>
			sameId(ref_id, referral_id),
		);
		if (index >= 0)
			pharmacy.ongoingOrders = pharmacy.ongoingOrders.toSpliced(index, 1);
	}

	async function cancel(rejected: boolean) {
		if (busy) return;
		setBusy(true);
		const { error, message } = await bookings.updateReferralItem({
			ref_id: referral_id,
			rejected,
		});
		close();
		if (error) {
			setBusy(false);
			return failed(message);
		}
		forget();
		// It is told on the page below. Until this one has gone nothing of it can be pressed.
		setTimeout(
			() => TOAST_REF.ShowToastFunction(message, 2000, "bottom", true),
			1000,
		);
		later(200, () => leaveToTabs(navigation));
	}

	function dismiss({ insStatusCode }: ReferralDetailsRecord) {
		if ((referral.insStatusCode ?? insStatusCode) === REJECTED)
			return cancel(true);
		forget();
		bookings.setrefreshRecentList(false);
		leaveToTabs(navigation);
	}

	function toMainPage() {
		common.newListSelected = 0;
		common.navigationScreen = "";
		common.homeScreen = true;
		toHome(navigation);
	}

	return (
		<>
			<Offered offer={offer}>
				{(details) => {
					const { insuranceNote: note } = details;
					return (
						<>
							<ScrollView
								showsVerticalScrollIndicator={false}
								contentContainerStyle={styles.content}
							>
								{note && (
									<View style={styles.note}>
										<View style={cards.fill}>
											<CText style={cards.value}>{note.approval_status}</CText>
											<View style={styles.status}>
												<IKON
													name={note.status_icon ?? ""}
													width={16}
													height={16}
												/>
												<CText style={[cards.label, cards.fill]}>
													{note.status}
												</CText>
											</View>
										</View>
										{note.dismisstxt ? (
											<Pressable
												accessibilityRole="button"
												hitSlop={12}
												onPress={() => dismiss(details)}
												style={({ pressed }) => pressed && cards.pressed}
											>
												<CText style={cards.link}>{note.dismisstxt}</CText>
											</Pressable>
										) : null}
									</View>
								)}
								<View style={[cards.card, styles.card]}>
									<ReferralDetailsCard
										status={details.statuslabel}
										apnt_detail={details.apnt_info}
										bgColor={details.bgColor}
										textColor={details.textColor}
									/>
									{expanded && <ReferralDetailsView referalDetails={details} />}
									<FoldLink
										title={getString(
											expanded ? "hide_details" : "view_rdetails",
										)}
										open={expanded}
										onPress={() => setExpanded(!expanded)}
									/>
								</View>
								<SocialView
									appointmentdetails={details}
									referralId={referral_id}
									cancelreferal={details.cancel_referal}
									onCancelPress={() => setOpen("cancel")}
								/>
							</ScrollView>
							<Ways
								details={details}
								onBook={() => start(details)}
								onAskAgain={askAgain}
								onMainPage={toMainPage}
							/>
							{open === "items" && (
								<ReferralItemsModal
									isVisible
									coverlist={details.covered ?? []}
									uncoverlist={details.uncovered ?? []}
									currency={details.currency}
									closeModel={close}
									onContinue={(ids) => {
										close();
										book(details, ids);
									}}
								/>
							)}
							<CancelReferalModal
								showModal={open === "cancel"}
								loading={busy}
								closeModal={close}
								onContinuePress={() => cancel(false)}
								referalDesc={details.cancel_desc}
							/>
						</>
					);
				}}
			</Offered>
			{busy && <Busy />}
			{place}
		</>
	);
});

interface WaysProps {
	details: ReferralDetailsRecord;
	onBook: () => void;
	onAskAgain: () => void;
	onMainPage: () => void;
}

/** What can be done with the referral as it stands. */
function Ways({
	details: { book_now, requestAgain, pay_incash, try_again },
	onBook,
	onAskAgain,
	onMainPage,
}: WaysProps) {
	if (!book_now && !requestAgain && !pay_incash && !try_again) return null;
	return (
		<View style={cards.foot}>
			{book_now && (
				<CommonButton
					title={getString("book_now")}
					onPress={onBook}
					style={styles.button}
				/>
			)}
			{requestAgain && (
				<CommonButton
					title={getString("file_again") || "File Register Again"}
					onPress={onAskAgain}
					style={styles.button}
				/>
			)}
			{pay_incash && (
				<CommonButton
					primary={!book_now && !requestAgain}
					title={getString("proceed_payment")}
					onPress={onBook}
					style={styles.button}
				/>
			)}
			{try_again && (
				<Pressable
					accessibilityRole="button"
					onPress={onMainPage}
					style={({ pressed }) => [styles.link, pressed && cards.pressed]}
				>
					<CText style={cards.link}>
						{getString("main_page") || "Return to Main Page"}
					</CText>
				</Pressable>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	content: { gap: 12, padding: 16, paddingBottom: 32 },
	card: { gap: 8, paddingBottom: 4 },
	note: {
		...cards.card,
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		backgroundColor: "#FFF9ED",
		borderColor: "#F5E5C3",
	},
	status: { flexDirection: "row", alignItems: "center", gap: 6 },
	button: { marginBottom: 0 },
	link: { minHeight: 44, alignItems: "center", justifyContent: "center" },
});
