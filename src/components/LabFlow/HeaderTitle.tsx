import { NavigationContext } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useContext, useEffect, useRef, useState } from "react";
import {
	Image,
	type ImageSourcePropType,
	Platform,
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	TextInput,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { fieldStart, isRTL, textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { BackSign } from "../BackSign";
import { CText } from "../CText";
import { pageTitle } from "../HeaderTitle";
import { IKON, TalvoIcon } from "../icons";
import { PatientSelector } from "../PatientSelector";
import { StepBar, type StepBarProps } from "./StepBar";

export interface HeaderTitleProps
	extends Pick<StepBarProps, "isForSignUp" | "showMap" | "onConfirmLocation"> {
	title?: string;
	/** A round picture before the title. */
	image?: ImageSourcePropType;
	onBackPress?: () => void;
	/** The title alone. */
	hidenavigation?: boolean;
	/** A cross in place of the arrow. */
	enableCross?: boolean;
	/** A small grey cross, before either. */
	CrossIcon?: boolean;
	backButtonTitleColor?: string;

	searchEnabled?: boolean;
	/** A bar in place of the search entry. */
	labSearchBar?: boolean;
	/** What a tap on the search does, in place of opening the field here. */
	navigateToNewScreen?: () => void;
	/** Without `navigateToNewScreen` the search stays closed. */
	predictiveSearch?: boolean;
	isFromHomePage?: boolean;
	color?: StyleProp<TextStyle>;
	placeholderText?: string;
	searchText?: string;
	onChangeText?: (text: string) => void;
	searchBarInputContainerStyle?: StyleProp<ViewStyle>;
	containerStyleOnSearchInactive?: StyleProp<ViewStyle>;

	/** The row takes no touches; the step bar still does. */
	disable?: boolean;
	shareEnabled?: boolean;
	ShareClick?: () => void;
	enableShareHeader?: boolean;
	onShareAction?: () => void;

	patientList?: RelativeRecord[];
	selectedPatient?: RelativeRecord;
	onUpdatePatient?: (patient: RelativeRecord) => void;

	/** Counted from 1; without one there is no step bar. */
	stepIndex?: number;
	hideSteps?: boolean;

	/** Accepted from callers; they change nothing. */
	backButtonIconColor?: string;
	containerStyle?: unknown;
	showIkon?: unknown;
	searchBar?: string;
}

const ink = theme.colors.newgray;

const DOUBLE_TAP = 350;

/**
 * The page above had its arrow in the same place: an impatient second tap on that
 * one reaches this page, and would close it as well.
 */
function useOwnTap(action?: () => void) {
	const page = useContext(NavigationContext);
	const returnedAt = useRef(Number.NEGATIVE_INFINITY);
	useEffect(() => {
		let covered = false;
		const stops = [
			page?.addListener("blur", () => {
				covered = true;
			}),
			page?.addListener("focus", () => {
				if (covered) returnedAt.current = performance.now();
				covered = false;
			}),
		];
		return () => {
			for (const stop of stops) stop?.();
		};
	}, [page]);
	return () => {
		if (performance.now() - returnedAt.current > DOUBLE_TAP) action?.();
	};
}

/** The header of the page frame: back and title, search, sharing, the patient, and the steps of a booking. */
export const HeaderTitle = observer(function HeaderTitle({
	searchEnabled = true,
	backButtonTitleColor = ink,
	...props
}: HeaderTitleProps) {
	const { enableSteps } = useStores().authentication.masterData;
	const [searching, setSearching] = useState(false);
	const leave = useOwnTap(props.onBackPress);
	const { labSearchBar, patientList, stepIndex = 0 } = props;
	const withSteps = !props.hideSteps && stepIndex !== 0 && enableSteps;
	const closes = props.CrossIcon || props.enableCross;

	function openSearch() {
		if (props.navigateToNewScreen) props.navigateToNewScreen();
		else if (!props.predictiveSearch) setSearching(true);
	}
	function closeSearch() {
		props.onChangeText?.("");
		setSearching(false);
	}

	const written = (role?: "header") => (
		<Text
			accessibilityRole={role}
			allowFontScaling={false}
			numberOfLines={2}
			style={[
				styles.title,
				patientList && styles.beside,
				{ color: backButtonTitleColor },
			]}
		>
			{props.title}
		</Text>
	);

	return (
		<View>
			<View
				pointerEvents={props.disable ? "none" : "auto"}
				style={[styles.row, !searching && props.containerStyleOnSearchInactive]}
			>
				{searching ? (
					<View style={[styles.field, props.searchBarInputContainerStyle]}>
						<Pressable
							accessibilityRole="button"
							accessibilityLabel={getString("back")}
							hitSlop={8}
							onPress={closeSearch}
							style={styles.back}
						>
							<IKON
								name="mapBackBlackIcon"
								width={15}
								height={15}
								fill={theme.colors.greyText}
								style={mirrored}
							/>
						</Pressable>
						<TextInput
							autoFocus
							allowFontScaling={false}
							placeholder={props.placeholderText || getString("search")}
							placeholderTextColor={theme.colors.newgray}
							value={props.searchText}
							onChangeText={props.onChangeText}
							style={styles.input}
						/>
						<IKON name="searchBtnIcon" width={15} height={15} />
					</View>
				) : props.hidenavigation ? (
					<View style={styles.start}>
						{props.title ? written("header") : null}
					</View>
				) : (
					<View style={styles.start}>
						<Pressable
							accessibilityRole="button"
							accessibilityLabel={getString(closes ? "close" : "back")}
							hitSlop={{ top: 8, bottom: 8, left: 8, right: 8 }}
							onPress={leave}
							style={styles.sign}
						>
							{props.CrossIcon ? (
								<TalvoIcon
									name="greyCrossIcon"
									width={13}
									height={13}
									style={mirrored}
								/>
							) : props.enableCross ? (
								<IKON name="blackCrossIcon" width={24} height={24} fill={ink} />
							) : (
								<BackSign />
							)}
						</Pressable>
						{(props.title || props.image) && (
							// A finger goes back here, too; a screen reader finds the page's heading.
							<Pressable
								accessibilityRole={props.title ? "header" : undefined}
								tabIndex={-1}
								hitSlop={{ top: 8, bottom: 8 }}
								onPress={leave}
								style={styles.name}
							>
								{props.image && (
									<Image source={props.image} style={styles.picture} />
								)}
								{props.title ? written() : null}
							</Pressable>
						)}
					</View>
				)}

				{searchEnabled && !labSearchBar && (
					<Pressable
						accessibilityRole="button"
						hitSlop={8}
						onPress={openSearch}
						style={[styles.entry, searching && styles.hidden]}
					>
						<CText style={[styles.grey, props.color]}>
							{getString("search")}
						</CText>
						{props.isFromHomePage ? (
							<IKON name="serachLab" width={20} height={20} />
						) : (
							<IKON name="searchicon" width={15} height={15} />
						)}
					</Pressable>
				)}
				{labSearchBar && (
					<Pressable
						accessibilityRole="button"
						onPress={openSearch}
						style={styles.labBar}
					>
						<IKON name="searchicon" width={15} height={15} />
						<Text
							allowFontScaling={false}
							numberOfLines={1}
							style={[styles.grey, styles.labText]}
						>
							{getString("srch_pkg_tst") || "Search for packages or tests"}
						</Text>
					</Pressable>
				)}
				{props.shareEnabled && (
					<Pressable
						accessibilityRole="button"
						hitSlop={6}
						onPress={props.ShareClick}
						style={styles.share}
					>
						<IKON
							name="whitenewShareIcon"
							width={16}
							height={16}
							style={mirrored}
						/>
					</Pressable>
				)}
				{patientList && patientList.length > 0 && (
					<PatientSelector
						list={patientList}
						selectedPatient={props.selectedPatient}
						onUpdatePatient={props.onUpdatePatient}
					/>
				)}
				{props.enableShareHeader && (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={getString("share")}
						hitSlop={14}
						onPress={props.onShareAction}
					>
						<IKON name="shareVector" width={16} height={16} />
					</Pressable>
				)}
			</View>
			{withSteps && (
				<StepBar
					stepIndex={stepIndex}
					isForSignUp={props.isForSignUp === true}
					showMap={props.showMap}
					onConfirmLocation={props.onConfirmLocation}
				/>
			)}
		</View>
	);
});

export default HeaderTitle;

/** Fixed at start, as the direction is. */
const mirrored = isRTL && ({ transform: [{ scaleX: -1 }] } as const);

const styles = StyleSheet.create({
	row: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 12,
		minHeight: Platform.OS === "android" ? 50 : 60,
		marginTop: Platform.OS === "android" ? 40 : 0,
		paddingHorizontal: theme.pageMargin,
		paddingVertical: 4,
	},
	start: {
		flexShrink: 1,
		flexDirection: "row",
		alignItems: "center",
		minHeight: 44,
	},
	sign: { minHeight: 44, justifyContent: "center", paddingEnd: 10 },
	name: {
		flexShrink: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 44,
	},
	picture: { width: 50, height: 50, borderRadius: 25 },
	title: {
		...pageTitle,
		flexShrink: 1,
	},
	/** The patient's name takes half the row, and two lines have to leave some air. */
	beside: { fontSize: 16, lineHeight: 22 },
	field: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		height: 44,
		paddingEnd: 14,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.primary,
	},
	back: {
		width: 40,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	input: {
		flex: 1,
		minWidth: 0,
		height: 42,
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.black,
		textAlign: fieldStart,
	},
	entry: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 40 },
	hidden: { display: "none" },
	grey: { fontSize: theme.fonts.font11, color: theme.colors.newgray },
	labBar: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		height: 44,
		paddingHorizontal: 12,
		borderRadius: 10,
		backgroundColor: theme.colors.grey,
	},
	labText: {
		flex: 1,
		lineHeight: 24,
		fontFamily: theme.fontFamily.regular,
		textAlign: textStart,
	},
	share: {
		width: 32,
		height: 32,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 6,
		borderColor: theme.colors.white,
	},
});
