import { useFocusEffect } from "@react-navigation/native";
import { type ReactNode, useCallback, useRef } from "react";
import {
	Image,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { textStart } from "../../platform/direction";
import type { ColouredWords } from "../../services/programs";
import { theme } from "../../theme/theme";
import { TOAST_REF } from "../../utility/toastRef";

/** Says what went wrong as well as the page does: the page may be covered by then. */
export const told =
	<R extends { error: boolean; message?: string }>(
		ask: () => Promise<R>,
		place = "top",
	) =>
	async () => {
		const result = await ask();
		if (result.error) TOAST_REF.ShowToastFunction(result.message, 2000, place);
		return result;
	};

/** Whoever comes back may have booked, moved or cancelled something of the page. */
export function useRefreshOnReturn(refresh: () => void) {
	const opened = useRef(false);
	useFocusEffect(
		useCallback(() => {
			if (opened.current) refresh();
			opened.current = true;
		}, [refresh]),
	);
}

/** One paragraph, each piece in the colour that the server gives it. */
export const ColouredText = ({
	words = [],
	style,
}: {
	words?: ColouredWords[];
	style?: StyleProp<TextStyle>;
}) => (
	<Text allowFontScaling={false} style={[styles.text, style]}>
		{words.map(({ txt = "", clr, type }, index) => (
			<Text
				// biome-ignore lint/suspicious/noArrayIndexKey: pieces of a sentence may be alike
				key={index}
				style={[type === "bold" && styles.strong, clr ? { color: clr } : null]}
			>
				{index && !/^\s/.test(txt) ? ` ${txt}` : txt}
			</Text>
		))}
	</Text>
);

export const Card = ({
	title,
	style,
	children,
}: {
	title?: string;
	style?: StyleProp<ViewStyle>;
	children?: ReactNode;
}) => (
	<View style={[styles.card, style]}>
		{title ? (
			<CText accessibilityRole="header" style={styles.cardTitle}>
				{title}
			</CText>
		) : null}
		{children}
	</View>
);

/** A text beside something, in all the room that is left. */
export const Beside = ({
	style,
	children,
}: {
	style?: StyleProp<TextStyle>;
	children?: ReactNode;
}) => (
	<View style={styles.fill}>
		<CText style={style ?? styles.text}>{children}</CText>
	</View>
);

/** Lines of a list, each behind a sign. */
export const Points = ({
	lines = [],
	icon,
}: {
	lines?: (string | undefined)[];
	/** A bullet unless given. */
	icon?: string;
}) => (
	<>
		{lines
			.filter((line): line is string => Boolean(line))
			.map((line) => (
				<View key={line} style={styles.point}>
					<View style={styles.sign}>
						{icon ? (
							<IKON name={icon} width={16} height={16} />
						) : (
							<View style={styles.bullet} />
						)}
					</View>
					<Beside>{line}</Beside>
				</View>
			))}
	</>
);

/** A picture of the server's, or what stands for one that is missing. */
export const Picture = ({
	uri,
	size = 40,
	round,
	missing = ImageAssets.DefaultUserImg,
}: {
	uri?: string;
	size?: number;
	round?: boolean;
	missing?: number;
}) => (
	<Image
		source={uri ? { uri } : missing}
		resizeMode={round ? "cover" : "contain"}
		style={{ width: size, height: size, borderRadius: round ? size / 2 : 8 }}
	/>
);

interface BloodPacketIconCardProps {
	totalCount?: number;
	filledCount?: number;
}

/** How many donations there can be, and how many of them there are. */
export const BloodPacketIconCard = ({
	totalCount = 0,
	filledCount = 0,
}: BloodPacketIconCardProps) => (
	<View aria-hidden style={styles.packets}>
		{Array.from({ length: totalCount }, (_, index) => (
			<IKON
				// biome-ignore lint/suspicious/noArrayIndexKey: they are told apart by their place alone
				key={index}
				name={index < filledCount ? "fillBloodPacket" : "emptyBloodPacket"}
				width={20}
				height={20}
			/>
		))}
	</View>
);

const { colors, fontFamily } = theme;

export const styles = StyleSheet.create({
	page: { gap: 14, padding: 16, paddingBottom: 32 },
	fill: { flex: 1 },
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	card: {
		gap: 10,
		padding: 16,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	cardTitle: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	heading: {
		marginTop: 6,
		fontSize: 17,
		lineHeight: 27,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 14,
		lineHeight: 23,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	strong: { fontFamily: fontFamily.semiBold, color: colors.titleBlue },
	pressed: { opacity: 0.7 },
	rule: { height: 1, backgroundColor: colors.cardBorder },
	point: { flexDirection: "row", gap: 8 },
	sign: {
		width: 16,
		height: 23,
		alignItems: "center",
		justifyContent: "center",
	},
	bullet: {
		width: 6,
		height: 6,
		borderRadius: 3,
		backgroundColor: colors.primary,
	},
	packets: { flexDirection: "row", flexWrap: "wrap", rowGap: 5, columnGap: 8 },
});
