import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import type { TextInput } from "react-native";
import { CInput } from "../../components/CInput";
import { CommonButton } from "../../components/CommonButton";
import { CalendarNative } from "../../components/dates/CalendarNative";
import { CountryNumberBox } from "../../components/person/CountryNumberBox";
import { GenderChoice } from "../../components/person/GenderChoice";
import { COUNTRY_CODES } from "../../components/phone/countryCodes";
import type { RouteParams } from "../../navigation/params";
import { useStores } from "../../stores/context";
import { after } from "../../utility/after";
import { addYears, today } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { patterns } from "../../utility/patterns";
import { useFaults } from "../../utility/useFaults";
import { ErrorModal } from "../profile/ErrorModal";
import { AuthPage } from "./AuthPage";
import { FetchingInfoModal } from "./FetchingInfoModal";

/** "03/03/1990" as the servers read it. */
const toIso = (day: string) => day.split("/").reverse().join("-");

/** Someone new: the identity service is asked who they are, or they say it themselves. */
export const Registration = observer(function Registration() {
	const { authentication } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const draft = authentication.registrationDraft;
	const change = (fields: Partial<typeof draft>) =>
		Object.assign(draft, fields);
	const [byHand, setByHand] = useState(Boolean(draft.fn || draft.ln));
	const { faults, check, reset } = useFaults(findFaults);
	const [progress, setProgress] = useState<"looking" | "found">("looking");
	const [showsProgress, setShowsProgress] = useState(false);
	const [refusal, setRefusal] = useState<{ title?: string; desc?: string }>();
	const looking = useRef(false);
	const firstName = useRef<TextInput>(null);
	const middleName = useRef<TextInput>(null);
	const lastName = useRef<TextInput>(null);

	useEffect(() => {
		if (!byHand) return;
		const timer = setTimeout(() => firstName.current?.focus(), 500);
		return () => clearTimeout(timer);
	}, [byHand]);

	function findFaults() {
		const nameFault = (name: string, missing: string) => {
			if (!name) return missing;
			return patterns.name.test(name)
				? undefined
				: getString("please_enter_valid_Pname");
		};
		const identityFault = draft.identity
			? getString("please_select_number")
			: getString("enter_nationaliqama");
		return {
			identity: patterns.identity.test(draft.identity)
				? undefined
				: identityFault || "Please enter national id",
			dob: draft.dob ? undefined : getString("please_enter_dob"),
			gender: draft.gender ? undefined : getString("please_enter_gender"),
			...(byHand && {
				fn: nameFault(draft.fn, getString("please_enter_fN")),
				sn: nameFault(
					draft.sn,
					getString("Please_enter_middle_name") || "Please enter middle name",
				),
				ln: nameFault(draft.ln, getString("please_enter_lN")),
			}),
		};
	}

	async function lookUp() {
		if (check()) return;
		setShowsProgress(true);
		if (looking.current) return;
		looking.current = true;
		setProgress("looking");
		const { error, desc, message, response } = await authentication.yakkenuser({
			IDENTITY: draft.identity,
			DOB: toIso(draft.dob),
		});
		if (!error && response && navigation.isFocused()) {
			setProgress("found");
			await after(1000);
		}
		looking.current = false;
		setShowsProgress(false);
		if (!navigation.isFocused()) return;
		if (error || !response) return setRefusal({ title: desc, desc: message });

		const person = { ...response, gender: response.gender || draft.gender };
		authentication.IsFromYakeenNewUser = true;
		authentication.setAuthDetails({
			...authentication.getautheData,
			...person,
		});
		navigation.navigate("YakeenVerifiedDetailScreen", {
			verifiedDatials: person,
		});
	}

	function goOnByHand() {
		if (check()) return;
		const { fn, ln, sn, gender, identity, country, dob } = draft;
		authentication.IsFromYakeenNewUser = false;
		authentication.isFromNewRegisterUser = true;
		authentication.setAuthDetails({
			...authentication.getautheData,
			fn,
			ln,
			sn,
			natio_id: country,
			dob: toIso(dob),
			gender,
			identity,
		});
		navigation.navigate("EmailCapchaForm");
	}

	const hideProgress = () => setShowsProgress(false);
	return (
		<AuthPage
			title={getString("create_account")}
			foot={
				<CommonButton
					title={getString(byHand ? "Next" : "check")}
					timer={500}
					onPress={byHand ? goOnByHand : lookUp}
				/>
			}
			overlay={
				<>
					<FetchingInfoModal
						checkingVerification={showsProgress}
						getAnimatedloader={progress === "looking"}
						onBackdropPress={hideProgress}
						onBackButtonPress={hideProgress}
					/>
					<ErrorModal
						showErrorModal={refusal !== undefined}
						{...refusal}
						tryagain={() => setRefusal(undefined)}
						tryManually={() => {
							setRefusal(undefined);
							setByHand(true);
							reset();
						}}
						dismissModel={() => setRefusal(undefined)}
					/>
				</>
			}
		>
			{byHand && (
				<>
					<CInput
						ref={firstName}
						label={getString("first_nm")}
						value={draft.fn}
						onChangeText={(fn) => change({ fn })}
						errorMessage={faults.fn}
						autoCapitalize="words"
						returnKeyType="next"
						submitBehavior="submit"
						onSubmitEditing={() => middleName.current?.focus()}
					/>
					<CInput
						ref={middleName}
						label={getString("middle_name")}
						value={draft.sn}
						onChangeText={(sn) => change({ sn })}
						errorMessage={faults.sn}
						autoCapitalize="words"
						returnKeyType="next"
						submitBehavior="submit"
						onSubmitEditing={() => lastName.current?.focus()}
					/>
					<CInput
						ref={lastName}
						label={getString("last_nm")}
						value={draft.ln}
						onChangeText={(ln) => change({ ln })}
						errorMessage={faults.ln}
						autoCapitalize="words"
					/>
				</>
			)}
			<CountryNumberBox
				label={getString("country")}
				countries={COUNTRY_CODES}
				country={COUNTRY_CODES.find(({ code }) => code === draft.country)}
				onCountry={({ code }) => change({ country: code })}
				placeholder={getString("identity_number")}
				number={draft.identity}
				onNumber={(identity) => change({ identity })}
				errors={[faults.identity]}
			/>
			<CalendarNative
				headText
				headTxtLabel={getString("date_birth")}
				isForSignUp
				greyCalendarIcon
				showCalendereType
				newValue={draft.dob || getString("select")}
				// From today a grown-up would have to turn the years for long.
				fromCalendarStrip
				selectedDate={draft.dob || addYears(today(), -30)}
				onDateChange={(day) =>
					change({ dob: day.split("-").reverse().join("/") })
				}
				errorMessage={faults.dob}
			/>
			<GenderChoice
				value={draft.gender}
				onChange={(gender) => change({ gender })}
				errorMessage={faults.gender}
			/>
		</AuthPage>
	);
});
