import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { AutogrowInput } from "../../../components/AutogrowInput";
import { Busy } from "../../../components/Busy";
import { CText } from "../../../components/CText";
import { fieldStyles } from "../../../components/fieldStyles";
import { IKON } from "../../../components/icons";
import { Loader } from "../../../components/Loader";
import { RetryNote } from "../../../components/RetryNote";
import { SheetPage } from "../../../components/SheetPage";
import type { RouteParams } from "../../../navigation/params";
import { textStart } from "../../../platform/direction";
import type { DeletionReason } from "../../../services/profile";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import type { RouteOf } from "../AuthPage";
import { CodeSheet } from "../CodeSheet";
import { DeleteAccSuccesModal } from "./DeleteAccSuccesModal";
import { DeletionPage } from "./DeletionPage";
import { leaveForHome } from "./leaveForHome";
import { useDeletionCode } from "./useDeletionCode";

/** The reason that people write themselves. It stands alone. */
const OTHER = "RES0";

const say = (text?: string) => TOAST_REF.ShowToastFunction(text, 2000, "top");

/** Why someone leaves; then a code deletes the account. */
export function DeleteReasonsModal({
	route,
}: {
	route: RouteOf<"DeleteReasonsModal">;
}) {
	const stores = useStores();
	const { authentication } = stores;
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	// Kept: the store forgets the holder before this screen goes.
	const [holder] = useState(
		route.params?.personalData ?? authentication.personalData ?? {},
	);
	const [reasons, setReasons] = useState<DeletionReason[]>();
	const [failed, setFailed] = useState(false);
	const [selected, setSelected] = useState<string[]>([]);
	const [otherText, setOtherText] = useState("");
	const [deleted, setDeleted] = useState(false);
	const { ask, busy, code } = useDeletionCode(holder, () =>
		// One sheet has to be gone before the next can rise.
		setTimeout(() => setDeleted(true), 200),
	);
	const isOther = selected.includes(OTHER);

	const load = useCallback(async () => {
		setReasons(undefined);
		const { error, message, response } = await authentication.getReasons();
		if (error) say(message);
		setFailed(error);
		setReasons((!error && response) || []);
	}, [authentication]);
	useEffect(() => {
		load();
	}, [load]);

	function toggleSelection(id: string) {
		setSelected((before) => {
			if (before.includes(id)) return before.filter((other) => other !== id);
			return id === OTHER
				? [OTHER]
				: [...before.filter((other) => other !== OTHER), id];
		});
	}

	function confirm() {
		if (!selected.length) return say(getString("please_select_reason"));
		if (isOther && !otherText.trim()) return say(getString("tell_us"));
		ask({
			full_name: holder.fn,
			email: holder.email,
			reason_ids: selected,
			comment: isOther ? otherText : "",
		});
	}

	if (!reasons)
		return (
			<SheetPage title={getString("delete_acct")}>
				<Loader size="large" style={styles.loading} />
			</SheetPage>
		);
	return (
		<DeletionPage
			back="arrow"
			heading={getString("leave_app")}
			text={getString("optional_feedback")}
			onCancel={() => navigation.navigate("PersonalInformationScreen")}
			confirm={getString("confirm")}
			onConfirm={confirm}
			overlay={
				<>
					{busy && <Busy />}
					{code && <CodeSheet {...code} closesBy={["swipe", "back"]} />}
					<DeleteAccSuccesModal
						deleteSucessModal={deleted}
						onClickHome={() => leaveForHome(stores, navigation)}
					/>
				</>
			}
		>
			<View style={styles.reasons}>
				{failed && <RetryNote again={load} />}
				{reasons.map(({ id, name }) => {
					const chosen = selected.includes(id);
					return (
						<Pressable
							key={id}
							accessibilityRole="checkbox"
							accessibilityState={{ checked: chosen }}
							aria-checked={chosen}
							onPress={() => toggleSelection(id)}
							style={[styles.reason, chosen && styles.chosen]}
						>
							<View style={styles.fill}>
								<CText style={styles.name}>{name}</CText>
							</View>
							{chosen && <IKON name="bluetickIcon" width={20} height={20} />}
						</Pressable>
					);
				})}
				{isOther && (
					<AutogrowInput
						accessibilityLabel={getString("reason_here")}
						allowFontScaling={false}
						autoFocus
						defaultHeight={110}
						placeholder={getString("reason_here")}
						value={otherText}
						onChangeText={setOtherText}
						style={[fieldStyles.box, fieldStyles.typed, styles.other]}
					/>
				)}
			</View>
		</DeletionPage>
	);
}

const styles = StyleSheet.create({
	fill: { flex: 1 },
	reasons: { gap: 12 },
	reason: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 54,
		paddingVertical: 12,
		paddingHorizontal: 16,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
	},
	chosen: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.newSkyColor,
	},
	name: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	other: { paddingVertical: 12, textAlignVertical: "top" },
	loading: { position: "relative", marginTop: 200 },
});
