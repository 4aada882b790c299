/*
 * Puts the profile page together from the menu, the photo sheets and the dialogs that can open
 * over it. The profile tab hook supplies the menu, the name of the open sheet and the handlers,
 * and this component hands them to the views. The blood group, country and logout dialogs hang on
 * that single name, so no two of them are open together. Each return to the screen runs the hook's
 * visit again.
 */
import { useFocusEffect, useRoute } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { APIErrorComponent } from "../../../components/APIErrorComponent";
import { Loader } from "../../../components/Loader";
import { Loader as ModalLoader } from "../../../components/ModalLoader";
import { PageView } from "../../../components/PageView";
import { BloodGroupModal } from "../../../components/person/BloodGroupModal";
import { personName } from "../../../components/person/PersonCard";
import { navigate } from "../../../navigation/service";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";
import { checkPermission } from "../../../utility/permissions";
import { WelcomeModalView } from "../../home/welcome/WelcomeModalView";
import { RemoveInsModal } from "../RemoveInsModal";
import { CountryModal } from "./CountryModal";
import { LogOutModal } from "./LogOutModal";
import { SettingsPoliciesComponent } from "./SettingsPoliciesComponent";
import { useProfilePhoto } from "./useProfilePhoto";
import { useProfileTab } from "./useProfileTab";

/** The account's home: the person, the family, and everything else that the server offers. */
export const NewProfileScreen = observer(function NewProfileScreen() {
	const { authentication } = useStores();
	// The same component may stand under another route name; only as the "Profile" route does it
	// ask the page to hide its navigation.
	const isTab = useRoute().name === "Profile";
	const tab = useProfileTab();
	const photo = useProfilePhoto();
	const { menu, sheet, close, removal } = tab;
	const { personalData: holder } = authentication;

	// useFocusEffect runs its effect again whenever it gets a new function. The second ref
	// therefore keeps one function for good, and that one calls the newest visit through the first
	// ref. Passing tab.visit directly could repeat the visit on each render.
	const visit = useRef(tab.visit);
	visit.current = tab.visit;
	useFocusEffect(useRef(() => visit.current()).current);

	// A menu takes precedence over a failure, so a failed reload does not wipe out entries that
	// are already there. The error view needs both a failure and no menu; with neither, the loader
	// shows.
	return (
		<PageView
			pageTitle={getString("my_profile")}
			hidenavigation={isTab}
			showShadow
			bgWhiteColor
		>
			{menu ? (
				<SettingsPoliciesComponent
					profileList={menu}
					isLogin={tab.isLogin}
					onPressListItem={tab.navigateOnClickListItem}
					onSocialPress={tab.navigatesocialItem}
					onCameraPress={photo.change}
					onEditProfileClick={() =>
						navigate("PersonalInformationScreen", { details: holder })
					}
					onSignUpClick={tab.navigateLogin}
					navigateRelativeInfo={(familyDetails) =>
						navigate("RelativeInformationScreen", { familyDetails })
					}
					setRemoveIns={removal.ask}
					onLanguageChange={tab.switchLanguage}
				/>
			) : tab.failed ? (
				<APIErrorComponent fetchDataAgain={tab.fetchDataAgain} />
			) : (
				<Loader size="large" />
			)}

			{photo.sheets}
			{holder && (
				<BloodGroupModal
					showModal={sheet === "blood"}
					personalData={holder}
					updateBlood={({ id }) => {
						// The chosen id is stored as a string, and the spread carries the other
						// details over, so that the record stays whole.
						authentication.setPersonalData({ ...holder, blood: String(id) });
					}}
					dismissModel={close}
				/>
			)}
			{sheet === "country" && (
				<CountryModal onCountrySave={tab.onCountrySave} disableModal={close} />
			)}
			<LogOutModal
				enablePopUp={sheet === "logout"}
				leaving={tab.leaving}
				closeModel={close}
				onClickYes={tab.logoutUser}
			/>
			{removal.member && (
				<RemoveInsModal
					showModal
					isforProfile
					name={personName(removal.member)}
					rel_name={removal.member.rel_name}
					verifiedTxt={
						removal.member.is_yakeen
							? getString("verified_sucesful")
							: undefined
					}
					transParentLoader={removal.busy}
					closeModal={removal.close}
					onContinuePress={removal.confirm}
				/>
			)}
			{tab.welcome && (
				<WelcomeModalView
					enabledMethod={() => {
						// The welcome goes away first and does not wait for the answer about the
						// microphone.
						tab.dismissWelcomeModal();
						// A refusal or failure that comes as a rejection is swallowed here; it
						// would otherwise surface as an unhandled rejection.
						checkPermission("microphone").catch(() => undefined);
					}}
				/>
			)}
			<ModalLoader loading={tab.busy} />
		</PageView>
	);
});
