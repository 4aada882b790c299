import { type ReactNode, useContext } from "react";
import { Platform, Pressable, StyleSheet, Text, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { isRTL, textStart } from "../platform/direction";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { BackSign } from "./BackSign";
import { CText } from "./CText";
import { IKON } from "./icons";

export interface HeaderTitleProps {
	leftBtn?: boolean;
	leftOnpress?: () => void;
	/** A house in place of the arrow. */
	leftBtnHome?: boolean;
	centerText?: string;
	/** Keeps the title on one line, with more room for it. */
	ischat?: boolean;
	/** Any other text leaves the end of the row empty. */
	rightBtn?:
		| "filter"
		| "share"
		| "support"
		| "view_details"
		| "sharePdf"
		| (string & {});
	rightText?: string;
	rightOnPress?: () => void;
	ignoreBottomLine?: boolean;
	whiteBackgroundContainer?: boolean;
}

/** The header of screens that stand by themselves. Screens in the page frame have another. */
export function HeaderTitle(props: HeaderTitleProps) {
	const { leftBtn, centerText, ischat, rightBtn, rightText } = props;
	const insets = useContext(SafeAreaInsetsContext);
	const ruled = !props.ignoreBottomLine && rightBtn !== "filter";

	const label = (style: object) => (
		<CText numberOfLines={1} style={style}>
			{rightText}
		</CText>
	);
	const ends: Record<string, () => ReactNode> = {
		sharePdf: () => <CText style={styles.done}>{getString("done")}</CText>,
		filter: () => (
			<IKON name="filterBtn" width={30} height={30} style={styles.filter} />
		),
		share: () => (
			<View style={[styles.pill, styles.share]}>
				{label(styles.shareText)}
				<IKON name="shareIcon" width={14} height={14} />
			</View>
		),
		support: () => (
			<View style={styles.pill}>
				<IKON name="HeadPhoneIcon" width={14} height={14} />
				{label(styles.support)}
			</View>
		),
		view_details: () => (
			<View style={styles.pill}>
				{label([styles.support, styles.underlined])}
			</View>
		),
	};
	const end =
		rightBtn && Object.hasOwn(ends, rightBtn) ? ends[rightBtn] : undefined;

	return (
		<View
			style={[
				styles.safe,
				Platform.OS === "ios" && { paddingTop: insets?.top },
				props.whiteBackgroundContainer && styles.white,
			]}
		>
			<View style={[styles.row, ruled && styles.ruled]}>
				<Pressable
					accessible={Boolean(leftBtn)}
					tabIndex={leftBtn ? 0 : -1}
					accessibilityRole={leftBtn ? "button" : undefined}
					accessibilityLabel={leftBtn ? getString("back") : undefined}
					hitSlop={{ left: 8, right: 8 }}
					onPress={leftBtn ? props.leftOnpress : undefined}
					style={styles.start}
				>
					{leftBtn && (
						<View style={styles.sign}>
							{props.leftBtnHome ? (
								<IKON
									name="TabMenuHomeIcon"
									width={25}
									height={18}
									fill={theme.background.primary}
									style={isRTL && styles.mirrored}
								/>
							) : (
								<BackSign />
							)}
						</View>
					)}
				</Pressable>
				<View style={styles.middle}>
					{centerText ? (
						ischat ? (
							<Text
								accessibilityRole="header"
								allowFontScaling={false}
								numberOfLines={1}
								style={styles.chatTitle}
							>
								{centerText}
							</Text>
						) : (
							<CText accessibilityRole="header" style={styles.title}>
								{centerText}
							</CText>
						)
					) : null}
				</View>
				<Pressable
					accessible={Boolean(end)}
					tabIndex={end ? 0 : -1}
					accessibilityRole={end ? "button" : undefined}
					accessibilityLabel={
						rightBtn === "filter" ? getString("filters") : undefined
					}
					onPress={props.rightOnPress}
					style={styles.end}
				>
					{end?.()}
				</Pressable>
			</View>
		</View>
	);
}

/** Both page headers write their title so. */
export const pageTitle = {
	fontSize: 18,
	lineHeight: 28,
	fontFamily: theme.fontFamily.semiBold,
	color: theme.colors.titleBlue,
	textAlign: textStart,
} as const;

const OUTSET = theme.pageMargin - 20;

const styles = StyleSheet.create({
	safe: { zIndex: 99 },
	white: { backgroundColor: theme.colors.white },
	row: {
		flexDirection: "row",
		alignItems: "center",
		height: 60,
		marginTop: Platform.OS === "android" ? 30 : 0,
		paddingHorizontal: 20,
		paddingVertical: 5,
	},
	ruled: { borderBottomWidth: 1, borderColor: theme.colors.inputText },
	// The way back stands where the page frame has it, in line with the cards below.
	start: { minHeight: 44, justifyContent: "center", marginStart: OUTSET },
	sign: { minWidth: 28 },
	mirrored: { transform: [{ scaleX: -1 }] },
	middle: { flex: 1 },
	title: pageTitle,
	chatTitle: pageTitle,
	end: {
		marginEnd: OUTSET,
		minWidth: 44,
		minHeight: 44,
		alignItems: "flex-end",
		justifyContent: "center",
	},
	done: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
	filter: { marginTop: 8, marginStart: 10 },
	pill: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		paddingVertical: 4,
		paddingHorizontal: 10,
		borderRadius: 8,
		backgroundColor: theme.colors.white,
	},
	share: { backgroundColor: theme.colors.shareColor },
	shareText: { fontSize: theme.fonts.font12 },
	support: { fontSize: theme.fonts.font10, color: theme.colors.blueText },
	underlined: { textDecorationLine: "underline" },
});
