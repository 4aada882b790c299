/*
 * Takes a new phone number, sends it with the rest of the personal details and acts on the status
 * that comes back. A taken number opens a notice over the page, a sent code leads on to the code
 * screen, and any other answer is shown as a toast. After a toast without an error, the new number
 * is handed to the personal information screen. The busy flag spans the request and holds off a
 * second one.
 */
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Busy } from "../../components/Busy";
import { CModal } from "../../components/CModal";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { usePhoneField } from "../../components/phone/usePhoneField";
import { SheetPage } from "../../components/SheetPage";
import { leaveToTabs, navigate } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import type { PersonalData } from "../../services/account";
import { CODE_SENT, NUMBER_TAKEN } from "../../stores/authentication/account";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { toForm } from "./usePersonalInformation";

/** A new phone number for the account. Until its code has come back the old one stays. */
export function UpdateNumberModal({
	route,
}: {
	/**
	 * The params may be missing altogether; the store's record then stands in.
	 */
	route: { params?: { personalData?: PersonalData } };
}) {
	const { authentication } = useStores();
	const navigation = useNavigation();
	// The record handed over by the calling screen wins over the stored one, since it may hold
	// edits not yet saved. With neither, the form starts from an empty object.
	const holder =
		route.params?.personalData ?? authentication.personalData ?? {};
	const phone = usePhoneField(holder);
	const [busy, setBusy] = useState(false);
	// Opens the notice about a number that belongs to another account. Closing it leaves the page
	// and the typed number in place for another try.
	const [taken, setTaken] = useState(false);
	const later = useLater();
	const leave = () => leaveToTabs(navigation);

	async function save() {
		const number = phone.read();
		// Nothing is sent without a readable number, nor while an earlier request is still
		// running.
		if (!number || busy) return;
		setBusy(true);
		// The two phone fields must follow the spread: they replace the old number that toForm
		// brings along, while all other details go back as they were.
		const { error, message, status } = await authentication.personalDetails({
			...toForm(holder),
			phoneCode: number.pc,
			phoneNumber: number.ph,
		});
		setBusy(false);
		// A taken number arrives as a status without an error, so it has to be caught here, or the
		// lines below would treat it as saved.
		if (!error && status === NUMBER_TAKEN) return setTaken(true);
		if (!error && status === CODE_SENT)
			return later(0, () => {
				// The code screen is opened without params. The number and the purpose of the code
				// therefore go into the store first, before the navigation.
				authentication.setAuthDetails(number);
				authentication.askForCode("isForupdateNumber");
				navigate("OtpVerificationV2");
			});
		// Reached by failures and by a plain success alike, so the message may be good or bad
		// news. Only the success moves on; after a failure the page stays open.
		TOAST_REF.ShowToastFunction(message, 2000);
		// The page beneath would save the old number again.
		if (!error)
			later(0, () =>
				navigate("PersonalInformationScreen", { updatedData: number }),
			);
	}

	return (
		<SheetPage
			title={getString("update_number") || "update Phone number"}
			foot={
				<View style={styles.answers}>
					<CommonButton
						primary={false}
						title={getString("cancel")}
						onPress={leave}
						style={styles.answer}
					/>
					<CommonButton
						title={getString("save_update") || "Save and Update"}
						loading={busy}
						timer={500}
						onPress={save}
						style={styles.answer}
					/>
				</View>
			}
			overlay={
				<>
					{busy && <Busy />}
					<CModal
						isVisible={taken}
						onClose={() => setTaken(false)}
						onBackButtonPress={() => setTaken(false)}
					>
						<View style={styles.notice}>
							<IKON name="warningSign" width={40} height={40} />
							<CText accessibilityRole="header" style={styles.noticeTitle}>
								{getString("nmbr_alrdy_assctd")}
							</CText>
							<CText style={styles.text}>{getString("wth_othr_accnt")}</CText>
							<CommonButton
								title={getString("verify")}
								onPress={() => setTaken(false)}
								style={styles.again}
							/>
						</View>
					</CModal>
				</>
			}
		>
			<CText style={styles.text}>{getString("enter_your_phone_number")}</CText>
			{phone.field}
		</SheetPage>
	);
}

/**
 * Both answers have flex 1 and so share the row equally, whatever the length of their titles.
 */
const styles = StyleSheet.create({
	text: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	answers: { flexDirection: "row", gap: 12 },
	answer: { flex: 1, marginBottom: 0 },
	notice: { alignItems: "center", gap: 8, padding: 24 },
	noticeTitle: {
		marginTop: 8,
		fontSize: theme.fonts.font12,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	again: { alignSelf: "stretch", marginTop: 16, marginBottom: 0 },
});
