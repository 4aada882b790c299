import type { StackScreenProps } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { AutogrowInput } from "../../components/AutogrowInput";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { fieldStyles } from "../../components/fieldStyles";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { SheetPage } from "../../components/SheetPage";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import type { ChronicClinic } from "../../services/chronicCare";
import { useStores } from "../../stores/context";
import { useDraft } from "../../stores/useDraft";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { findDoctor } from "./programme";

type Props = StackScreenProps<RouteParams, "ChangeDoctorScreen">;

interface Given {
	emp_id?: string;
	clinicsData?: ChronicClinic[];
	condition_id?: string;
	condition_type_id?: string;
	selectPatient?: RelativeRecord;
}

/** The reason that is told in one's own words. */
const OWN_WORDS = "RES0";

/** Why someone wants another doctor for their condition, if they like to tell; then the search. */
export const ChangeDoctorScreen = observer(function ChangeDoctorScreen({
	navigation,
	route,
}: Props) {
	const stores = useStores();
	const { bookings } = stores;
	const given = (route.params ?? {}) as Given;
	const offer = useOffer(async () => {
		const { response = [], ...answer } = await bookings.getDoctorReasons();
		return { ...answer, response };
	});
	const [{ chosen, words }, setTold] = useDraft(
		`ChangeDoctorScreen ${given.emp_id}`,
		() => ({ chosen: [] as string[], words: "" }),
	);
	const [busy, setBusy] = useState(false);
	const later = useLater();
	const inOwnWords = chosen.includes(OWN_WORDS);

	const setChosen = (ids: string[]) => setTold({ chosen: ids, words });
	/** Own words stand alone. */
	function toggleSelection(id: string) {
		if (chosen.includes(id)) setChosen(chosen.filter((one) => one !== id));
		else if (id === OWN_WORDS) setChosen([id]);
		else setChosen([...chosen.filter((one) => one !== OWN_WORDS), id]);
	}

	const search = () =>
		findDoctor(stores, navigation, {
			condition: given.condition_id,
			Type: given.condition_type_id,
			patient: given.selectPatient,
			clinicIds: given.clinicsData?.map(({ clinicId }) => clinicId),
			emp: given.emp_id,
			replacing: true,
		});

	async function next() {
		const say = (text?: string) =>
			TOAST_REF.ShowToastFunction(text, 2000, "top");
		const comment = words.trim();
		if (!chosen.length) return say(getString("please_select_reason"));
		if (inOwnWords && !comment) return say(getString("tell_us"));
		if (busy) return;
		setBusy(true);
		const { error, message } = await bookings.changeDoctor({
			emp_id: given.emp_id,
			reason: chosen,
			...(inOwnWords && { comment }),
		});
		setBusy(false);
		// What was written stays, for another try; the search is open without it too.
		if (error) say(message);
		else later(0, search);
	}

	return (
		<SheetPage
			title={getString("change_doc") || "Change Doctor"}
			foot={
				<View style={styles.foot}>
					<CommonButton
						primary={false}
						title={getString("skip") || "Skip"}
						onPress={search}
						containerStyle={styles.button}
						style={styles.button}
					/>
					<CommonButton
						title={getString("Next") || "Next"}
						timer={500}
						onPress={next}
						containerStyle={styles.button}
						style={styles.button}
					/>
				</View>
			}
			overlay={busy && <Busy />}
		>
			<View>
				<CText style={styles.heading}>
					{getString("why_change") || "Why you want to change current doctor?"}
				</CText>
				<CText style={styles.optional}>{getString("optional_feedback")}</CText>
			</View>
			<View style={styles.reasons}>
				<Offered offer={offer}>
					{(reasons) =>
						reasons.map(({ ID, reason }) => {
							const ticked = chosen.includes(ID);
							return (
								<Pressable
									key={ID}
									accessibilityRole="checkbox"
									accessibilityState={{ checked: ticked }}
									aria-checked={ticked}
									onPress={() => toggleSelection(ID)}
									style={[styles.reason, ticked && styles.ticked]}
								>
									<Text allowFontScaling={false} style={styles.text}>
										{reason}
									</Text>
									{ticked && (
										<IKON name="bluetickIcon" width={20} height={20} />
									)}
								</Pressable>
							);
						})
					}
				</Offered>
			</View>
			{inOwnWords && (
				<AutogrowInput
					accessibilityLabel={getString("reason_here")}
					allowFontScaling={false}
					defaultHeight={110}
					placeholder={getString("reason_here")}
					value={words}
					onChangeText={(text) => setTold({ chosen, words: text })}
					style={[fieldStyles.box, fieldStyles.typed, styles.words]}
				/>
			)}
		</SheetPage>
	);
});

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	heading: {
		fontSize: 17,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	optional: {
		fontSize: 13.5,
		lineHeight: 22,
		color: colors.newgray,
		textAlign: textStart,
	},
	reasons: { minHeight: 260 },
	reason: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 54,
		marginBottom: 10,
		paddingHorizontal: 16,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: colors.borderGrayLight,
	},
	ticked: { borderColor: colors.primary, backgroundColor: colors.purple },
	text: {
		flex: 1,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	words: { paddingVertical: 12, textAlignVertical: "top" },
	foot: { flexDirection: "row", gap: 12 },
	button: { flex: 1, marginBottom: 0 },
});
