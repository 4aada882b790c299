/*
 * Shows a form with an e-mail address, a phone number and a comment, and two rows that lead to
 * WhatsApp and to the support mailbox instead. What is typed goes into a draft, from which the
 * rules, the fields and the request all read. Pressing send runs the rules first, then the store's
 * request. A success empties the draft and opens a sheet that confirms it, while a refusal shows a
 * toast and leaves the typed text where it was.
 */
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { AutogrowInput } from "../../components/AutogrowInput";
import { CInput } from "../../components/CInput";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { FieldError } from "../../components/FieldError";
import { fieldStyles } from "../../components/fieldStyles";
import { IKON } from "../../components/icons";
import { openWhatsApp } from "../../components/openWhatsApp";
import { PageView } from "../../components/PageView";
import { PhoneNumber } from "../../components/phone/PhoneNumber";
import { Sheet } from "../../components/Sheet";
import { mailbox, writeToSupport } from "../../components/SupportContact";
import { textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { useDraft } from "../../stores/useDraft";
import { theme } from "../../theme/theme";
import { LOG_EVENT } from "../../utility/analytics";
import { patterns, validatePhoneNumber } from "../../utility/formChecks";
import { getString } from "../../utility/language";
import { nationalNumber } from "../../utility/phoneNumber";
import { TOAST_REF } from "../../utility/toastRef";
import { useFaults } from "../../utility/useFaults";

/**
 * The keys double as the names of the fields: the setter below accepts no others. The same object
 * starts the draft and empties it after a send, so it must never be changed in place.
 */
const nothing = { email: "", phonecode: "", phoneNumber: "", comment: "" };

/** Writes to the customer care, here or in another app. */
export const ContactUs = observer(function ContactUs() {
	const { authentication } = useStores();
	// The updater form of the setter serves the fields one at a time, and the plain object
	// replaces the whole draft after a send.
	const [typed, setTyped] = useDraft("ContactUs", () => nothing);
	const [busy, setBusy] = useState(false);
	// Turns true only after a request that came back without an error.
	const [isModal, setIsModal] = useState(false);
	// Taken from the first render and held by the ref, so a sign-in or sign-out while the screen
	// stays mounted does not alter it. It is an empty string when there is no personal data, and
	// it goes to the analytics event only, not into the request.
	const user_id = useRef(authentication.personalData?.uid ?? "").current;
	const { email, phoneNumber, comment } = typed;
	// Stands in until a code has been set. Both the rule for the number and the request use it, so
	// a number is sent with the same code it was checked against. The draft itself is not given
	// this fallback.
	const callingCode = typed.phonecode || "966";
	// An empty string means that the field is in order. The phone rule has two steps: no number at
	// all asks for digits, and only a number that is there gets tested against the calling code.
	// The comment is trimmed for the test alone, so three spaces fail, while a comment that passes
	// is sent with its spaces as typed.
	const { faults, check, reset } = useFaults(() => ({
		email: patterns.email.test(email) ? "" : getString("pls_enter_valid_email"),
		phoneNumber: !phoneNumber
			? getString("please_enter_digits")
			: validatePhoneNumber(callingCode, phoneNumber)
				? ""
				: getString("invalidPh"),
		comment: comment.trim() ? "" : getString("comment_validation"),
	}));

	// Called with a field's name, it gives back the handler for that field. The updater starts
	// from the newest draft, so two changes before the next render, such as a code and a number,
	// both survive. Spreading the draft of this render instead would lose the first of them.
	const change = (field: keyof typeof nothing) => (text: string) =>
		setTyped((now) => ({ ...now, [field]: text }));

	// Sends the form once it has passed the rules. A truthy answer from the check stops it before
	// the event is logged, so the event counts attempts that are really sent, whether or not they
	// succeed.
	async function checkValidation() {
		if (busy || check()) return;
		setBusy(true);
		LOG_EVENT("event_contact_us", { user_id });
		// The phone goes out as one string, the calling code followed by the national part of the
		// number. With no code set it therefore begins with 966.
		const { error, response, message } = await authentication.contactUs({
			comment,
			email,
			ph: callingCode + nationalNumber(callingCode, phoneNumber),
		});
		// Released before the answer is looked at, so the button is free again after a refusal as
		// well as after a success.
		setBusy(false);
		if (!error) {
			// It is with the customer care: nobody shall find it here once more.
			setTyped({ ...nothing, phonecode: typed.phonecode });
			// Emptied fields break all three rules, so the faults are reset together with the
			// draft.
			reset();
			return setIsModal(true);
		}
		// The store's answer has no type that names this text, hence the cast. The description
		// from the answer comes first, and the general message takes over when it is absent or
		// empty.
		const refusal = response as { desc?: string } | undefined;
		TOAST_REF.ShowToastFunction(refusal?.desc || message, 4000);
	}

	// Does not look at the form: its rules are not run and the draft stays as it is. A falsy
	// result from the opener is taken to mean that the app is not installed.
	async function sendOnWhatsApp() {
		if (!(await openWhatsApp("   ")))
			TOAST_REF.ShowToastFunction(getString("app_not_install"), 4000);
	}

	// Shared by the cross and by the sheet's own ways of closing. It only hides the sheet, since
	// the draft was already emptied when the request succeeded.
	const close = () => setIsModal(false);

	// The phone field gets the code from the draft rather than the fallback, and both its initial
	// value and a later choice are written back there. Taps are handled while the keyboard is up,
	// so the send button works without closing it first.
	return (
		<PageView
			pageTitle={getString("contact_Us")}
			showShadow
			backButtonIconColor={theme.colors.newgray}
		>
			<AboveKeyboard style={styles.fill}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					contentContainerStyle={styles.page}
				>
					<View style={styles.card}>
						<CInput
							label={getString("e-mail") || "E-mail"}
							placeholder={getString("example@") || "Example@"}
							keyboardType="email-address"
							autoCapitalize="none"
							value={email}
							onChangeText={change("email")}
							errorMessage={faults.email}
						/>
						<PhoneNumber
							label={getString("mobile_number")}
							numberValue
							valueNumber={phoneNumber}
							phoneNumberChange={change("phoneNumber")}
							// A number that was typed before a sign-in keeps its country.
							addDetailPage={Boolean(typed.phonecode)}
							callingCode={typed.phonecode}
							initialValue={change("phonecode")}
							onCodeChange={({ dial_code }) => change("phonecode")(dial_code)}
							errorMessage={faults.phoneNumber}
						/>
						<View>
							<CText style={fieldStyles.label}>
								{getString("write_comment_label")}
							</CText>
							<AutogrowInput
								accessibilityLabel={getString("write_comment_label")}
								allowFontScaling={false}
								defaultHeight={120}
								placeholder={getString("comment_label") || "comments here"}
								value={comment}
								onChangeText={change("comment")}
								style={[
									fieldStyles.typed,
									fieldStyles.box,
									styles.comment,
									faults.comment ? fieldStyles.wrong : undefined,
								]}
							/>
							<FieldError text={faults.comment} />
						</View>
						<CommonButton
							title={getString("send")}
							loading={busy}
							// What was wrong may be put right at once.
							timer={300}
							onPress={checkValidation}
						/>
					</View>
					<View style={styles.or}>
						<View style={styles.rule} />
						<CText style={styles.orText}>{getString("or")}</CText>
						<View style={styles.rule} />
					</View>
					<View style={styles.card}>
						<Way
							icon="whatsappContact"
							title={getString("contact_whtsapp")}
							onPress={sendOnWhatsApp}
						/>
						<Way
							icon="emailContact"
							title={mailbox()}
							onPress={writeToSupport}
						/>
					</View>
				</ScrollView>
			</AboveKeyboard>
			<Sheet
				visible={isModal}
				place="center"
				swipeDistance={50}
				backdropColor="rgba(0, 0, 0, 0.1)"
				onClose={close}
				style={styles.sent}
			>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("close")}
					onPress={close}
					style={styles.cross}
				>
					<IKON name="CloseIcon" width={16} height={16} />
				</Pressable>
				<IKON name="mailIkon" width={100} height={100} />
				<CText style={styles.sentTitle}>{getString("email_sent")}</CText>
				{["your_email_sent", "customer_care", "contact_you"].map((key) => (
					<CText key={key} style={styles.sentText}>
						{getString(key)}
					</CText>
				))}
			</Sheet>
		</PageView>
	);
});

/**
 * One row of the lower card. It is declared below the screen that uses it, which works because the
 * screen reads it only when it renders, after the whole module has run.
 */
const Way = ({
	icon,
	title,
	onPress,
}: {
	/**
	 * A name that the icon component looks up, not a picture.
	 */
	icon: string;
	title: string;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="link"
		onPress={onPress}
		style={({ pressed }) => [styles.way, pressed && styles.pressed]}
	>
		<IKON name={icon} width={24} height={24} />
		<CText style={styles.wayText}>{title}</CText>
	</Pressable>
);

/**
 * The two thin rules share the free width equally, which keeps the word between them in the
 * middle. The cross is a 44 by 44 target around a 16 by 16 icon, and it is placed from the end
 * edge, so it changes sides with the layout direction.
 */
const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { gap: 14, padding: 15, paddingBottom: 32 },
	card: {
		gap: 14,
		padding: 16,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	comment: { paddingVertical: 10, textAlignVertical: "top" },
	or: { flexDirection: "row", alignItems: "center", gap: 12 },
	rule: { flex: 1, height: 1, backgroundColor: "#D5DEE8" },
	orText: { color: theme.colors.newgray },
	way: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 44 },
	pressed: { opacity: 0.6 },
	wayText: {
		flexShrink: 1,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	sent: {
		minHeight: 300,
		alignItems: "center",
		justifyContent: "center",
		padding: 24,
	},
	cross: {
		position: "absolute",
		top: 4,
		end: 4,
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	sentTitle: {
		marginTop: 12,
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	sentText: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
