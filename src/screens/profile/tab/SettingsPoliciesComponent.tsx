/*
 * Draws the profile menu from the lists the server sends, in a fixed order: guest card, first
 * menu, language, licence banner, second menu, social links, last entries and the app version.
 * Within the first and second menus the route of an entry picks its look, and an unknown route
 * still gets a plain row that leads on. Taps go up through the props, so navigation and requests
 * stay with the parent. Personal details, photo, master data and language are read from the
 * stores, which lets the observers redraw when these change.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, useRef } from "react";
import {
	Animated,
	Image,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { ImageAssets } from "../../../assets/images";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Price } from "../../../components/Price";
import { personName } from "../../../components/person/PersonCard";
import { device } from "../../../platform/device";
import { isRTL, textStart } from "../../../platform/direction";
import type { RelativeRecord } from "../../../services/account";
import type {
	ProfileMenu,
	ProfileMenuEntry,
	ProfileMenuGroup,
} from "../../../services/profile";
import type { SocialLink } from "../../../services/shared";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { bloodGroup } from "../../../utility/bloodGroup";
import { callingCode } from "../../../utility/callingCode";
import { Language } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { sameId } from "../../../utility/sameId";
import { ProfileLicenseBanner } from "../../home/ProfileLicenseBanner";
import { FamilyMembers } from "./FamilyMembers";
import { Arrow, MenuCard, MenuRow } from "./MenuCard";

/**
 * The whole set is also spread into each entry, so a new callback reaches the entries without
 * further wiring.
 */
export interface SettingsPoliciesProps {
	/**
	 * Each of its lists may be missing; that part of the page is then left out.
	 */
	profileList: ProfileMenu;
	/**
	 * False puts the guest card on top and disables the photo and details buttons.
	 */
	isLogin: boolean;
	/**
	 * Gets the full entry, not just its route, from the ordinary rows and from the entries at the
	 * bottom.
	 */
	onPressListItem: (entry: ProfileMenuEntry) => void;
	onSocialPress: (link: SocialLink) => void;
	onCameraPress: () => void;
	onEditProfileClick: () => void;
	onSignUpClick: () => void;
	navigateRelativeInfo: (member: RelativeRecord) => void;
	/**
	 * Only asks for the removal; the parent shows the confirmation.
	 */
	setRemoveIns: (member: RelativeRecord) => void;
	/**
	 * True for English, false for Arabic. Called only when the language really changes.
	 */
	onLanguageChange: (english: boolean) => void;
}

/**
 * Worked out once, when the module loads. A change of direction shows here only after the code has
 * been loaded again.
 */
const version = `${isRTL ? "إصدار التطبيق" : "App Version"}  ${device.version}`;

/** "Photos" for "https://www.photos.example/talvo": no link has a name of its own. */
function siteName({ link = "" }: SocialLink) {
	const [, name = link] =
		/^\w+:\/\/(?:[^/]*\.)?([^./]+)\.[^./]+/.exec(link) ?? [];
	// Raises only the first letter. An empty name stays empty, as slice does not fail on it.
	return name.slice(0, 1).toUpperCase() + name.slice(1);
}

/** The profile tab as the server arranges it. */
export const SettingsPoliciesComponent = observer(
	function SettingsPoliciesComponent(props: SettingsPoliciesProps) {
		const { profileList, isLogin } = props;
		// The banner wants an animated scroll position, but nothing here ties one to the list, so
		// it stays at 0. The ref keeps the same value object across renders.
		const resting = useRef(new Animated.Value(0)).current;
		const social = profileList.socialMediadata ?? [];

		// Turns one group into one card. An empty or missing list yields false, which React skips,
		// so no empty frame appears. Groups are keyed by position and entries by route, hence a
		// route may occur only once in a group.
		const renderItem = ({ list = [] }: ProfileMenuGroup, at: number) =>
			list.length > 0 && (
				<MenuCard key={at}>
					{list.map((entry) => (
						<IkonView key={entry.route} entry={entry} {...props} />
					))}
				</MenuCard>
			);

		// The language row is wrapped in an array because MenuCard maps over its children, and a
		// single element has no map. It also gets no onPress, since the switch at its end handles
		// the taps.
		return (
			<ScrollView
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.cards}
			>
				{!isLogin && <Guest onPress={props.onSignUpClick} />}
				{profileList.menu1?.map(renderItem)}
				{profileList.menu4?.map((entry, at) => (
					<MenuCard key={String(entry.route ?? at)}>
						{[
							<MenuRow
								key="language"
								icon={entry.icon}
								name={entry.name}
								end={<LanguageSwitch onChange={props.onLanguageChange} />}
							/>,
						]}
					</MenuCard>
				))}
				{profileList.smhl && (
					<ProfileLicenseBanner
						saudiLicense={profileList.smhl}
						ScrollY={resting}
					/>
				)}
				{profileList.menu2?.map(renderItem)}
				{social.length > 0 && (
					<View style={styles.social}>
						{social.map((link) => (
							<Pressable
								key={link.link}
								accessibilityRole="link"
								accessibilityLabel={siteName(link)}
								hitSlop={8}
								onPress={() => props.onSocialPress(link)}
								style={({ pressed }) => pressed && styles.pressed}
							>
								<Image
									source={{ uri: link.icon }}
									resizeMode="contain"
									style={styles.socialIcon}
								/>
							</Pressable>
						))}
					</View>
				)}
				{profileList.menu3?.map((entry) => (
					<Pressable
						key={entry.route}
						accessibilityRole="button"
						onPress={() => props.onPressListItem(entry)}
						style={({ pressed }) => [styles.last, pressed && styles.pressed]}
					>
						<Image
							source={{ uri: entry.icon }}
							resizeMode="contain"
							style={styles.lastIcon}
						/>
						<CText style={styles.lastText}>{entry.name}</CText>
					</Pressable>
				))}
				<CText style={styles.version}>{version}</CText>
			</ScrollView>
		);
	},
);

/**
 * Stands in for the account while nobody is signed in: a placeholder picture, a general name and
 * the way to sign in.
 */
const Guest = ({ onPress }: { onPress: () => void }) => (
	<View style={styles.guest}>
		<Image source={ImageAssets.NewProfileIcon} style={styles.avatar} />
		<View style={styles.names}>
			<CText style={styles.name}>{getString("guest") || "Guest"}</CText>
		</View>
		<CommonButton
			title={getString("login_register")}
			onPress={onPress}
			style={styles.signIn}
		/>
	</View>
);

/** An entry as its route has it: most lead on, some show what they are about. */
const IkonView = observer(function IkonView({
	entry,
	...props
}: SettingsPoliciesProps & { entry: ProfileMenuEntry }) {
	const { authentication } = useStores();
	// Without personal details the empty object takes over, so the insurance and blood group rows
	// show their invitations instead of failing.
	const { masterData, personalData: holder = {} } = authentication;
	const { icon, name, route } = entry;
	const press = () => props.onPressListItem(entry);
	// The common shape of rows that lead on: whatever the route wants to show, then the arrow.
	// Pressing one reports the entry to the parent.
	const row = (end: ReactNode) => (
		<MenuRow
			icon={icon}
			name={name}
			onPress={press}
			end={
				<>
					{end}
					<Arrow />
				</>
			}
		/>
	);

	// The strings are compared exactly with what the server sends, so their spelling here must not
	// be changed on its own.
	switch (route) {
		case "Profile":
			return <Holder {...props} />;
		// The row opens in place and its members have their own actions, so it does not use
		// onPressListItem.
		case "ListOffamilyMembers":
			return (
				<FamilyMembers
					icon={icon}
					name={name}
					members={props.profileList.family_members ?? []}
					onDetails={props.navigateRelativeInfo}
					onRemove={props.setRemoveIns}
				/>
			);
		// Shows the provider when insurance is linked, cut to one line so that a long name cannot
		// stretch the row; otherwise an invitation to link one.
		case "insurnace":
			return row(
				holder.isInsurance ? (
					<CText numberOfLines={1} style={styles.value}>
						{holder.provider_name}
					</CText>
				) : (
					<CText style={styles.invitation}>{getString("link_now")}</CText>
				),
			);
		case "bloodGrp": {
			// The stored blood group is an id, kept as a string when it is set on this page, so it
			// is matched through sameId and not with ===.
			const group = masterData.bloodgroup?.find(({ id }) =>
				sameId(id, holder.blood),
			);
			// No match, be it an unset group or master data that has not arrived, shows the
			// invitation to add one.
			return row(
				<CText style={group ? styles.value : styles.invitation}>
					{group ? bloodGroup(group.name) : getString("add")}
				</CText>,
			);
		}
		// Has its own symbol at the end, and therefore does not go through row, which would add
		// the arrow.
		case "newPatient":
			return (
				<MenuRow
					icon={icon}
					name={name}
					onPress={press}
					end={<IKON name="AddPatientIcon" width={24} height={24} />}
				/>
			);
		// Either badge, both or none may show. The ternaries matter: with && a count of 0 would
		// itself be rendered, and React Native does not accept a bare number outside a text
		// element. As written, 0 gives no badge.
		default:
			return row(
				<>
					{entry.orders_count ? (
						<View style={styles.badge}>
							<CText style={styles.badgeText}>{entry.orders_count}</CText>
						</View>
					) : null}
					{entry.balance ? (
						<View style={styles.badge}>
							<Price
								value={entry.balance}
								currency={entry.currency}
								icon="walletSarIcon"
								style={styles.badgeText}
								size={16}
							/>
						</View>
					) : null}
				</>,
			);
	}
});

/** Whose account it is: their photo, and the way to their details. */
const Holder = observer(function Holder({
	isLogin,
	onCameraPress,
	onEditProfileClick,
}: SettingsPoliciesProps) {
	const { profileImage, personalData: holder = {} } =
		useStores().authentication;
	// A stored value of two characters or fewer does not count as a photo, and neither does one
	// left over while nobody is signed in; both give the placeholder.
	const photo = isLogin && profileImage.length > 2;
	// Stays falsy without a number, so a calling code does not stand there alone. A missing code
	// is passed on as an empty string.
	const phone = holder.ph && `${callingCode(holder.pc ?? "")} ${holder.ph}`;
	// Two buttons side by side, not one inside the other: the photo changes the picture, the rest
	// of the row opens the details. Each is disabled on its own for guests.
	return (
		<View style={styles.holder}>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("change_photo")}
				disabled={!isLogin}
				hitSlop={6}
				onPress={onCameraPress}
			>
				<Image
					source={photo ? { uri: profileImage } : ImageAssets.NewProfileIcon}
					style={styles.photo}
				/>
			</Pressable>
			<Pressable
				accessibilityRole="button"
				disabled={!isLogin}
				onPress={onEditProfileClick}
				style={({ pressed }) => [styles.toDetails, pressed && styles.pressed]}
			>
				<View style={styles.names}>
					<CText numberOfLines={1} style={styles.name}>
						{personName(holder)}
					</CText>
					{phone ? <CText style={styles.phone}>{phone}</CText> : null}
				</View>
				<Arrow />
			</Pressable>
		</View>
	);
});

/**
 * Each language is named in itself, not through getString, so that people find their own whatever
 * the app currently speaks. The order here is the order on the screen.
 */
const languages = [
	[Language.English, "English"],
	[Language.Arabic, "العربية"],
] as const;

/**
 * Two options that act as radio buttons. It keeps no choice of its own: the mark follows the
 * store, so it moves only once the language there has changed.
 */
const LanguageSwitch = observer(function LanguageSwitch({
	onChange,
}: {
	onChange: (english: boolean) => void;
}) {
	const { getLanguage } = useStores().talvo;
	return (
		<View accessibilityRole="radiogroup" style={styles.languages}>
			{languages.map(([code, name]) => {
				// Serves the look, the state for screen readers and the guard below: a tap on the
				// current language does nothing. With English chosen, a tap on Arabic calls
				// onChange(false).
				const chosen = code === getLanguage;
				return (
					<Pressable
						key={code}
						accessibilityRole="radio"
						aria-checked={chosen}
						onPress={() => chosen || onChange(code === Language.English)}
						style={[styles.language, chosen && styles.chosen]}
					>
						<CText style={[styles.languageText, chosen && styles.chosenText]}>
							{name}
						</CText>
					</Pressable>
				);
			})}
		</View>
	);
});

/**
 * The frame shared by the guest card, the social links and the last entries. It is spread first in
 * each, so that keys written after it win.
 */
const card = {
	borderWidth: 1,
	borderRadius: 14,
	borderColor: theme.colors.borderGray,
	backgroundColor: theme.colors.white,
};

/**
 * The phone number is forced to run from left to right, or an Arabic layout could move its parts
 * around, while textAlign still sets it at the reading start. Pictures get a radius of half their
 * width, such as 24 for 48, which makes them round.
 */
const styles = StyleSheet.create({
	cards: {
		gap: 14,
		paddingHorizontal: theme.pageMargin,
		paddingTop: 20,
		paddingBottom: 32,
	},
	pressed: { opacity: 0.6 },
	guest: {
		...card,
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		padding: 14,
	},
	avatar: { width: 50, height: 50, borderRadius: 25 },
	signIn: { minHeight: 40, marginBottom: 0, paddingVertical: 6 },
	holder: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 76,
	},
	photo: { width: 48, height: 48, borderRadius: 24 },
	toDetails: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingVertical: 12,
	},
	names: { flex: 1 },
	name: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	phone: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		writingDirection: "ltr",
		textAlign: textStart,
	},
	value: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
	},
	invitation: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
	badge: {
		minWidth: 28,
		alignItems: "center",
		paddingVertical: 2,
		paddingHorizontal: 8,
		borderRadius: 12,
		backgroundColor: "#EAFCF9",
	},
	// The light green of the mark would not be read on this ground.
	badgeText: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: "#0B7D5C",
	},
	languages: {
		flexDirection: "row",
		padding: 3,
		borderRadius: 10,
		backgroundColor: theme.colors.searchBarColor,
	},
	language: {
		minWidth: 72,
		minHeight: 36,
		alignItems: "center",
		justifyContent: "center",
		paddingHorizontal: 10,
		borderRadius: 8,
	},
	chosen: { backgroundColor: theme.colors.primary },
	languageText: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
	},
	chosenText: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.white,
	},
	social: {
		...card,
		flexDirection: "row",
		justifyContent: "space-evenly",
		padding: 14,
	},
	socialIcon: { width: 25, height: 25 },
	last: {
		...card,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 10,
		minHeight: 52,
	},
	lastIcon: { width: 20, height: 20 },
	lastText: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.red,
	},
	version: {
		fontSize: theme.fonts.font10,
		lineHeight: 20,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
