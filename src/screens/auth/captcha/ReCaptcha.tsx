import { useEffect, useState } from "react";
import {
	Image,
	Pressable,
	type StyleProp,
	StyleSheet,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { CInput } from "../../../components/CInput";
import { FieldError } from "../../../components/FieldError";
import { Glyph } from "../../../components/Glyph";
import { Loader } from "../../../components/Loader";
import { SupportContact } from "../../../components/SupportContact";
import type { CaptchaRecord } from "../../../services/signIn";
import { theme } from "../../../theme/theme";
import { plainDigits } from "../../../utility/digits";
import { getString } from "../../../utility/language";

export interface ReCaptchaProps {
	captchaData?: Partial<CaptchaRecord>;
	/** A new picture is on its way. */
	loader?: boolean;
	errorMessage?: string;
	onCaptchaValue: (text: string) => void;
	oncaptchaRefresh: () => void;
	/** Empties the input; its owner keeps the text that it was last told. */
	reset?: boolean;
	style?: StyleProp<ViewStyle>;
	errorStyle?: StyleProp<TextStyle>;
	/** Of the input's label. */
	inputStyle?: StyleProp<TextStyle>;
	captchaview?: StyleProp<ViewStyle>;
	imagewidth?: StyleProp<ViewStyle>;
	refreshIconStyle?: StyleProp<ViewStyle>;
}

/** A picture of a few characters, and a field for what it says. */
export function ReCaptcha(props: ReCaptchaProps) {
	const { captchaData, loader, errorMessage, reset } = props;
	const [text, setText] = useState("");

	useEffect(() => {
		if (reset) setText("");
	}, [reset]);

	function change(typed: string) {
		const trimmed = plainDigits(typed).trim();
		setText(trimmed);
		props.onCaptchaValue(trimmed);
	}

	return (
		<View>
			<View style={[styles.row, props.style]}>
				<View style={styles.field}>
					<CInput
						label={getString("enter_captcha")}
						labelStyle={props.inputStyle}
						autoCapitalize="none"
						autoComplete="off"
						value={text}
						onChangeText={change}
					/>
				</View>
				<View style={[styles.shown, props.captchaview]}>
					<View style={[styles.picture, props.imagewidth]}>
						{loader ? (
							<Loader size="small" />
						) : (
							captchaData?.image && (
								<Image
									accessibilityLabel={getString("captcha_picture")}
									source={{ uri: captchaData.image }}
									resizeMode="contain"
									style={styles.image}
								/>
							)
						)}
					</View>
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={getString("new_picture")}
						disabled={loader}
						onPress={props.oncaptchaRefresh}
						style={[styles.refresh, props.refreshIconStyle]}
					>
						<Glyph name="refresh" size={24} color={theme.colors.primary} />
					</Pressable>
				</View>
			</View>
			<FieldError text={errorMessage} style={props.errorStyle} />
			<View style={styles.help}>
				<SupportContact lead={getString("cant_read_captcha")} />
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	help: { marginTop: 12 },
	row: { flexDirection: "row", alignItems: "flex-end", gap: 8 },
	field: { flex: 1, minWidth: 0 },
	shown: { flexDirection: "row", gap: 8 },
	picture: {
		width: 130,
		height: 50,
		justifyContent: "center",
		borderRadius: 10,
		overflow: "hidden",
		backgroundColor: theme.colors.newSkyColor,
	},
	image: { width: "100%", height: "100%" },
	refresh: {
		width: 44,
		height: 50,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 10,
		backgroundColor: theme.colors.newSkyColor,
	},
});
