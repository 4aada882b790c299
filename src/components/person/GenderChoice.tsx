import { Pressable, StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { FieldError } from "../FieldError";
import { fieldStyles } from "../fieldStyles";
import { IKON } from "../icons";

export type GenderKey = "M" | "F";

/** Records name it by its letter, by its English word, or by that of the app's language; some not at all. */
export function knownGender(gender?: string): GenderKey | undefined {
	if (!gender) return undefined;
	if (["F", "Female", getString("female")].includes(gender)) return "F";
	return ["M", "Male", getString("male")].includes(gender) ? "M" : undefined;
}

export const genderKey = (gender?: string): GenderKey =>
	knownGender(gender) ?? "M";

/** A person's gender, one of two rows. */
export function GenderChoice({
	value,
	onChange,
	errorMessage,
}: {
	value?: string;
	errorMessage?: string;
	onChange: (gender: GenderKey) => void;
}) {
	const options = [
		["M", getString("male"), "maleIcon", "unslctmaleIcon"],
		["F", getString("female"), "femaleIcon", "unslctfemaleIcon"],
	] as const;
	return (
		<View accessibilityRole="radiogroup">
			<CText style={fieldStyles.label}>{getString("Your gender")}</CText>
			<View style={styles.options}>
				{options.map(([key, name, full, pale]) => {
					const chosen = key === value;
					return (
						<Pressable
							key={key}
							accessibilityRole="radio"
							accessibilityState={{ checked: chosen }}
							aria-checked={chosen}
							onPress={() => onChange(key)}
							style={[
								fieldStyles.box,
								styles.option,
								Boolean(errorMessage) && fieldStyles.wrong,
								chosen && styles.chosen,
							]}
						>
							<IKON name={chosen ? full : pale} width={18} height={25} />
							<View style={styles.name}>
								<CText style={[styles.text, chosen && styles.chosenText]}>
									{name}
								</CText>
							</View>
							{chosen && <IKON name="bluetickIcon" width={20} height={20} />}
						</Pressable>
					);
				})}
			</View>
			<FieldError text={errorMessage} />
		</View>
	);
}

const styles = StyleSheet.create({
	options: { flexDirection: "row", gap: 12 },
	option: { flex: 1, flexDirection: "row", alignItems: "center", gap: 10 },
	chosen: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.newSkyColor,
	},
	name: { flex: 1 },
	text: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	chosenText: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
});
