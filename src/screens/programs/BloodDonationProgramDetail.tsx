import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { BloodDonationQuestionnare } from "../../components/BloodDonationQuestionnare";
import { CModal } from "../../components/CModal";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { LocationModal } from "../../components/LocationModal";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { Sheet } from "../../components/Sheet";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import type { DonationProgram } from "../../services/programs";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { PRODUCT_ID, ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { DonationHistoryList } from "./DonationHistoryList";
import {
	BloodPacketIconCard,
	Card,
	ColouredText,
	Points,
	styles,
	told,
} from "./parts";

interface BloodDonationProgramDetailProps {
	navigation: NavigationProp<RouteParams>;
	route: { params?: { subId?: string; showqs?: boolean } };
}

/** Pages and sheets have settled by then. */
const AFTER_OPENING = 200;
const AFTER_SHEET = 500;

/** Someone's donations: those that were, and the next one to be planned. */
export const BloodDonationProgramDetail = observer(
	function BloodDonationProgramDetail({
		navigation,
		route: { params: { subId = "", showqs } = {} },
	}: BloodDonationProgramDetailProps) {
		const { bloodDonation, bookings } = useStores();
		const offer = useOffer(
			told(() => bloodDonation.postProgramDetails({ sub_id: subId })),
		);
		const [open, setOpen] = useState<"questions" | "place" | "wait">();
		const [done, setDone] = useState<{ text?: string; set_text?: string }>();
		const later = useLater();
		const close = () => setOpen(undefined);
		const ask = () => setOpen("questions");

		// biome-ignore lint/correctness/useExhaustiveDependencies: asked once, as it opens
		useEffect(() => {
			if (showqs) later(AFTER_OPENING, ask);
		}, []);

		const { again } = offer;
		useFocusEffect(
			useCallback(() => {
				// Others raise the flag as well: only a text says that something was booked.
				if (!bookings.refreshPage) return;
				bookings.refreshPage = false;
				again();
				const success = bookings.getDontaionSucess;
				if (success.text) setDone(success);
			}, [bookings, again]),
		);

		function mayDonate() {
			close();
			// Nothing of an earlier booking belongs to this one.
			bookings.resetBookingContext();
			bookings.setKind(ServicesType.BLOOD_DONATION);
			bookings.setBloodSubId(subId);
			bookings.productId = offer.answer?.prd_id || PRODUCT_ID.BLOOD_DONATION;
			bookings.serviceUsed = {};
			later(AFTER_SHEET, () => setOpen("place"));
		}
		function toTimes() {
			close();
			bookings.setStepIndex(0);
			bookings.serviceUsed = { booking_steps: 2 };
			navigation.navigate("SearchResults");
		}

		return (
			<PageView pageTitle={getString("bld_dnt_prgm")}>
				<Offered offer={offer}>
					{(program) => (
						<ScrollView contentContainerStyle={styles.page}>
							<DonationScheduleView
								response={program}
								showQuestionermodel={ask}
								showWaitModal={() => setOpen("wait")}
							/>
							<CText accessibilityRole="header" style={styles.heading}>
								{getString("donation_history")}
							</CText>
							<DonationHistoryList
								historyData={program}
								openSchedulePopup={ask}
							/>
						</ScrollView>
					)}
				</Offered>
				{open === "questions" && (
					<BloodDonationQuestionnare
						selectedPatient={{}}
						onContinue={mayDonate}
						closeModel={close}
					/>
				)}
				<LocationModal
					isLocation={open === "place"}
					onBackClick={close}
					onLocationConfirm={toTimes}
				/>
				<CModal
					isVisible={open === "wait"}
					onClose={close}
					onBackdropPress={close}
					onBackButtonPress={close}
				>
					<ScrollView bounces={false} contentContainerStyle={styles.page}>
						{[offer.answer?.wait, offer.answer?.resn].map(
							(reasons) =>
								reasons && (
									<Card key={reasons.titl} title={reasons.titl}>
										<Points lines={reasons.lst} />
									</Card>
								),
						)}
					</ScrollView>
				</CModal>
				<Sheet
					visible={Boolean(done)}
					closesBy={["backdrop", "back"]}
					onClose={() => {
						bookings.setDonationSuccess({});
						setDone(undefined);
					}}
				>
					<View style={own.done}>
						<IKON name="successCalender" width={100} height={40} />
						<CText style={styles.text}>{done?.text}</CText>
						<CText style={own.good}>{done?.set_text}</CText>
					</View>
				</Sheet>
			</PageView>
		);
	},
);

/** The programme in short, and the way to its next donation. */
const DonationScheduleView = ({
	response: program,
	showQuestionermodel,
	showWaitModal,
}: {
	response: DonationProgram;
	showQuestionermodel: () => void;
	showWaitModal: () => void;
}) => (
	<>
		<Card style={own.middle}>
			<BloodPacketIconCard
				totalCount={program.totalCount}
				filledCount={program.filledCount}
			/>
			<CText style={own.times}>{program.times}</CText>
			<CText style={styles.text}>
				{[program.type, program.duration].filter(Boolean).join(" ")}
			</CText>
			{program.subc_lst?.map(({ icon = "", key = "", value = "" }) => (
				<View key={key} style={own.row}>
					<IKON name={icon} width={15} height={15} />
					<ColouredText words={[{ txt: key }, { txt: value, type: "bold" }]} />
				</View>
			))}
		</Card>
		{program.sessn_dur_note?.length ? (
			<Card style={styles.row}>
				<IKON name={program.donar_icn ?? ""} width={52} height={90} />
				<View style={[styles.fill, own.next]}>
					{program.sessn_dur_note.map((line) => (
						<ColouredText key={line.txt} words={[line]} />
					))}
					<CommonButton
						title={getString("schdul_sessn")}
						disabled={!program.schdl}
						onPress={showQuestionermodel}
						style={own.button}
					/>
					{program.wait?.titl ? (
						<Pressable
							accessibilityRole="button"
							hitSlop={10}
							onPress={showWaitModal}
						>
							<CText style={own.link}>{program.wait.titl}</CText>
						</Pressable>
					) : null}
				</View>
			</Card>
		) : null}
		<View style={own.facts}>
			{program.prgm_info?.map(({ desc, lbl }) => (
				<Card key={lbl} style={own.fact}>
					<CText style={own.factValue}>{desc}</CText>
					<CText style={own.centred}>{lbl}</CText>
				</Card>
			))}
		</View>
	</>
);

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	middle: { alignItems: "center" },
	times: { ...styles.heading, marginTop: 0, fontSize: 20, lineHeight: 32 },
	row: { flexDirection: "row", alignItems: "center", gap: 8 },
	next: { gap: 8 },
	button: { marginBottom: 0 },
	link: {
		...styles.text,
		color: colors.blueText,
		textDecorationLine: "underline",
	},
	facts: { flexDirection: "row", gap: 10 },
	fact: { flex: 1, alignItems: "center", gap: 2, padding: 10 },
	factValue: {
		fontSize: 17,
		lineHeight: 27,
		fontFamily: fontFamily.bold,
		color: colors.blueText,
		textAlign: "center",
	},
	centred: {
		...styles.text,
		fontSize: 12,
		lineHeight: 19,
		textAlign: "center",
	},
	done: { alignItems: "center", gap: 10, padding: 24 },
	good: { ...styles.text, color: colors.goodNews },
});
