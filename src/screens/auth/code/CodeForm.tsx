import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { AnimatedLoader } from "../../../components/AnimatedLoader";
import { CText } from "../../../components/CText";
import { FieldError } from "../../../components/FieldError";
import { isRTL } from "../../../platform/direction";
import { theme } from "../../../theme/theme";
import { callingCode } from "../../../utility/callingCode";
import { getString } from "../../../utility/language";
import { OtpInput } from "./OtpInput";
import type { CodeEntry } from "./useCodeEntry";
import type { Countdown } from "./useCountdown";

/** Enough of a number to recognise one's own. */
export const protectedNumber = (number = "") =>
	number.length < 6 ? number : `${number.slice(0, 3)}...${number.slice(-3)}`;

export interface CodeFormProps {
	entry: CodeEntry;
	countdown: Countdown;
	phoneCode?: string;
	phoneNumber?: string;
	/** What the code is for, where that is not plain. */
	reason?: string;
	/** Why the last code was refused. */
	message?: string;
	suggests?: boolean;
	busy?: boolean;
	onResend: () => void;
	/** In place of the row that asks for another code. */
	resend?: ReactNode;
}

/** Asks for the code that a phone has just been sent. */
export function CodeForm({
	entry,
	countdown,
	phoneCode = "",
	phoneNumber,
	reason,
	message,
	suggests,
	busy = entry.checking,
	onResend,
	resend,
}: CodeFormProps) {
	const number = `${callingCode(phoneCode)} - ${protectedNumber(phoneNumber)}`;
	return (
		<View>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("enter_one-time_passcode") || "Enter one-time passcode"}
			</CText>
			{reason ? <CText style={styles.text}>{reason}</CText> : null}
			<CText style={styles.text}>{getString("verification_desc")}</CText>
			<CText style={styles.phone}>{number}</CText>
			<View style={styles.boxes}>
				{entry.boxes.map((box, index) => (
					<OtpInput
						// biome-ignore lint/suspicious/noArrayIndexKey: the boxes never change places
						key={index}
						{...box}
						suggests={suggests}
						accessibilityLabel={`${getString("code_digit")} ${index + 1}`}
					/>
				))}
			</View>
			<FieldError text={message} style={styles.error} />
			{resend ?? (
				<Pressable
					accessibilityRole="button"
					accessibilityState={{ disabled: !countdown.over }}
					disabled={!countdown.over || busy}
					onPress={onResend}
					style={styles.resend}
				>
					<CText style={[styles.text, countdown.over && styles.link]}>
						{countdown.over
							? getString("resend_otp")
							: `${getString("resend_in") || "resend in"} ${countdown.text}`}
					</CText>
				</Pressable>
			)}
			<View style={styles.loader}>{busy && <AnimatedLoader size={40} />}</View>
		</View>
	);
}

const styles = StyleSheet.create({
	title: {
		fontSize: theme.fonts.font16,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		marginTop: 6,
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	phone: {
		marginTop: 4,
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
		writingDirection: "ltr",
	},
	/** A code reads from left to right in Arabic, too. */
	boxes: {
		flexDirection: isRTL ? "row-reverse" : "row",
		justifyContent: "space-between",
		marginTop: 28,
	},
	error: {
		marginTop: 10,
		fontSize: theme.fonts.font11,
		lineHeight: 22,
	},
	resend: {
		alignSelf: "center",
		justifyContent: "center",
		minHeight: 44,
		marginTop: 16,
		paddingHorizontal: 20,
	},
	link: {
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
	loader: { height: 48, justifyContent: "center" },
});
