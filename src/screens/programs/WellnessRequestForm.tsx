import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { AutogrowInput } from "../../components/AutogrowInput";
import { CInput } from "../../components/CInput";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { fieldStyles } from "../../components/fieldStyles";
import { IKON } from "../../components/icons";
import { PageView } from "../../components/PageView";
import { PickerComponent } from "../../components/PickerComponent";
import { PhoneNumber } from "../../components/phone/PhoneNumber";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs, replaceRoute, toHome } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import type { InsuranceProviders } from "../../services/programs";
import { useStores } from "../../stores/context";
import { useDraft } from "../../stores/useDraft";
import { theme } from "../../theme/theme";
import { plainDigits } from "../../utility/digits";
import { ServicesType } from "../../utility/enums";
import { addWellnessDetails } from "../../utility/formChecks";
import { getString } from "../../utility/language";
import { nationalNumber } from "../../utility/phoneNumber";
import { TOAST_REF } from "../../utility/toastRef";
import { ReCaptcha } from "../auth/captcha/ReCaptcha";
import { useCaptcha } from "../auth/captcha/useCaptcha";
import { HeaderSection } from "../checkout/HeaderSection";
import { leaveBooking } from "../payment/leaveBooking";
import { Card, styles } from "./parts";

type Navigation = NavigationProp<RouteParams>;

const nothing = {
	phonecode: "",
	first_name: "",
	phoneNumber: "",
	email: "",
	cmpnyName: "",
	noOfEmp: "",
	compnyCity: "",
	insurance: "",
	notes: "",
};

const LONGEST_NOTE = 500;

/** A company asks for an offer on the packages that it has chosen. */
export const WellnessRequestForm = observer(function WellnessRequestForm({
	navigation,
	route: { key, params },
}: {
	navigation: Navigation;
	route: { key: string; params?: { packageList?: number[] } };
}) {
	const { bookings } = useStores();
	const [booking] = useState(() => bookings.current);
	const [typed, setTyped] = useDraft("WellnessRequestForm", () => ({
		...nothing,
		...booking.wellnessRequest,
	}));
	// Whoever goes back to the cart for another package finds it written.
	useEffect(() => {
		booking.wellnessRequest = typed;
	}, [booking, typed]);
	const phonecode = typed.phonecode || "966";
	const [faults, setFaults] = useState<Record<string, string | undefined>>({});
	const [providers, setProviders] = useState<
		InsuranceProviders["insurance_provide"]
	>([]);
	const [busy, setBusy] = useState(false);
	const captcha = useCaptcha();
	const page = useRef<ScrollView>(null);
	const company = useRef(0);
	/** The request has; its confirmation comes once the page is in front. */
	const arrived = useRef(false);
	/** Whoever left a request on its way would send it again. */
	function leave() {
		if (!busy) leaveToTabs(navigation);
	}
	useBackPress(leave);

	useEffect(() => {
		let open = true;
		bookings.getInsuranceProvider().then(({ error, message, response }) => {
			if (!open) return;
			if (error) TOAST_REF.ShowToastFunction(message, 2000, "bottom");
			else setProviders(response?.insurance_provide);
		});
		return () => {
			open = false;
		};
	}, [bookings]);

	const change = (field: keyof typeof nothing) => (text: string) =>
		setTyped((now) => ({ ...now, [field]: text }));
	const field = (name: keyof typeof nothing, fault: string) => ({
		value: typed[name],
		onChangeText: change(name),
		errorMessage: faults[fault],
	});

	async function submit() {
		if (busy) return;
		const { isError, errorObj } = addWellnessDetails({
			...typed,
			phonecode,
			captcha: captcha.answer.captcha_code,
		});
		setFaults(errorObj as typeof faults);
		captcha.check();
		if (isError) {
			const { first_nameErr, phoneNumberErr, emailErr, ...rest } = errorObj;
			const own = first_nameErr || phoneNumberErr || emailErr;
			const theirs = rest.cmpnyNameErr || rest.noOfEmpErr || rest.compnyCityErr;
			// The button stands below all of them: what is wrong comes into view.
			if (own || theirs)
				page.current?.scrollTo({ y: own ? 0 : company.current });
			return;
		}
		setBusy(true);
		const result = await bookings.sumbitWellnessRequestForm({
			pc: phonecode,
			ph: nationalNumber(phonecode, typed.phoneNumber),
			pkgs: params?.packageList,
			fn: typed.first_name,
			ln: "",
			email: typed.email,
			comp_name: typed.cmpnyName,
			emp_cnt: typed.noOfEmp,
			cty_nm: typed.compnyCity,
			insr: typed.insurance,
			notes: typed.notes,
			...captcha.answer,
		});
		setBusy(false);
		if (result.error) {
			TOAST_REF.ShowToastFunction(result.message, 4000, "top");
			return captcha.refuse({ ...result, message: "" });
		}
		setTyped(nothing);
		// What was said of an earlier try no longer holds.
		TOAST_REF.hide();
		arrived.current = true;
		if (navigation.isFocused()) return confirm();
		booking.wellnessCartStore = [];
		TOAST_REF.ShowToastFunction(getString("req_submit"), 4000);
	}

	/** Under another page it waits: that one may belong to another booking. */
	function confirm() {
		if (!arrived.current || !replaceRoute(key, "CorporateConfirmation")) return;
		arrived.current = false;
		// A follow-up of an earlier visit would be confirmed in its place.
		bookings.setFollowUp({});
		bookings.setKind(ServicesType.CORPORATE_WELLNESS);
	}

	useFocusEffect(
		// biome-ignore lint/correctness/useExhaustiveDependencies: once for each time it comes to the front
		useCallback(() => confirm(), []),
	);

	return (
		<PageView
			pageTitle={getString("Rqst_serviceform")}
			stepIndex={2}
			addBackClick
			backClick={leave}
		>
			<AboveKeyboard style={styles.fill}>
				<ScrollView
					ref={page}
					keyboardShouldPersistTaps="handled"
					contentContainerStyle={styles.page}
				>
					<Card>
						<CInput
							label={getString("your_name") || "Your Name"}
							{...field("first_name", "first_nameErr")}
						/>
						<PhoneNumber
							label={getString("mobile") || "Mobile"}
							numberValue
							valueNumber={typed.phoneNumber}
							phoneNumberChange={change("phoneNumber")}
							// A number that was typed before a sign-in keeps its country.
							addDetailPage={Boolean(typed.phonecode)}
							callingCode={typed.phonecode}
							initialValue={change("phonecode")}
							onCodeChange={({ dial_code }) => change("phonecode")(dial_code)}
							errorMessage={faults.phoneNumberErr}
						/>
						<CInput
							label={getString("emailRegistration")}
							keyboardType="email-address"
							autoCapitalize="none"
							{...field("email", "emailErr")}
						/>
					</Card>
					<View
						onLayout={({ nativeEvent }) => {
							company.current = nativeEvent.layout.y;
						}}
					>
						<Card>
							<CInput
								label={getString("company_name")}
								maxLength={30}
								{...field("cmpnyName", "cmpnyNameErr")}
							/>
							<CInput
								label={getString("no_employes")}
								maxLength={6}
								keyboardType="number-pad"
								{...field("noOfEmp", "noOfEmpErr")}
								onChangeText={(text) => change("noOfEmp")(plainDigits(text))}
							/>
							<CInput
								label={getString("cmpny_city")}
								{...field("compnyCity", "compnyCityErr")}
							/>
							<PickerComponent
								textLabel={getString("insurance_available")}
								selectLabel={
									typed.insurance || getString("please_select_an_insurance")
								}
								pickerData={providers?.map(({ id, name }) => ({
									id: id ?? name,
									name,
								}))}
								sendPickedItem={({ name }) => change("insurance")(name ?? "")}
							/>
							<View>
								<View style={styles.row}>
									<View style={styles.fill}>
										<CText style={fieldStyles.label}>
											{[getString("notes"), getString("optional")].join(" ")}
										</CText>
									</View>
									<CText style={own.count}>
										{[
											`${typed.notes.length}/${LONGEST_NOTE}`,
											getString("words"),
										].join(" ")}
									</CText>
								</View>
								<AutogrowInput
									accessibilityLabel={getString("notes")}
									allowFontScaling={false}
									defaultHeight={120}
									maxLength={LONGEST_NOTE}
									value={typed.notes}
									onChangeText={change("notes")}
									style={[fieldStyles.typed, fieldStyles.box, own.notes]}
								/>
							</View>
						</Card>
					</View>
					<Card>
						<ReCaptcha {...captcha.widget} />
					</Card>
					<CommonButton
						title={getString("submit")}
						loading={busy}
						// What was wrong may be put right at once.
						timer={300}
						onPress={submit}
					/>
				</ScrollView>
			</AboveKeyboard>
		</PageView>
	);
});

/** The request has arrived; the button is the only way on. */
export const CorporateConfirmation = observer(function CorporateConfirmation({
	navigation,
	route: { params },
}: {
	navigation: Navigation;
	route: { params?: { message?: string } };
}) {
	const stores = useStores();
	useBackPress(() => undefined);
	const followUp = Boolean(stores.bookings.getfollowupreq.id);
	function home() {
		leaveBooking(stores);
		toHome(navigation);
	}
	return (
		<SafeAreaView style={own.page}>
			<HeaderSection showShareIcon />
			<View style={own.middle}>
				<IKON name="confirmationCircleIcon" width={80} height={80} />
				<CText accessibilityRole="header" style={own.title}>
					{params?.message ||
						(followUp
							? getString("fol_confirm") ||
								"Your follow apoointment is booked succesfully"
							: getString("req_submit"))}
				</CText>
				{!followUp && (
					<CText style={own.next}>{getString("email_shortly")}</CText>
				)}
			</View>
			<View style={own.bar}>
				<CommonButton
					primary={false}
					title={getString("back_home")}
					onPress={home}
					style={own.button}
				/>
			</View>
		</SafeAreaView>
	);
});

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	count: { fontSize: 12, lineHeight: 20, color: colors.goodNews },
	notes: { paddingVertical: 10, textAlignVertical: "top" },
	page: { flex: 1, backgroundColor: colors.purple },
	middle: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		padding: 28,
	},
	title: {
		marginTop: 16,
		fontSize: 20,
		lineHeight: 32,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	next: { ...styles.text, marginTop: 6, textAlign: "center" },
	bar: {
		padding: 16,
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: colors.white,
	},
	button: { marginBottom: 0 },
});
