import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import {
	Keyboard,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { textStart } from "../../platform/direction";
import type { SavedLocation } from "../../services/addresses";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { CRadioButton } from "../CRadioButton";
import { CText } from "../CText";
import { IKON } from "../icons";
import { Loader } from "../Loader";
import { PanelFrame, PanelLink } from "./panelParts";

const NONE_SAVED = 1001;

export interface AddressListViewProps {
	/** `loc_id` of the chosen one. */
	ticked?: string;
	onBack: () => void;
	onAdd: () => void;
	onChoose: (address: SavedLocation) => void;
}

/** The account's saved addresses, to move the pin to one of them. */
export const AddressListView = observer(function AddressListView({
	ticked,
	onBack,
	onAdd,
	onChoose,
}: AddressListViewProps) {
	const { talvo } = useStores();
	const [rows, setRows] = useState<SavedLocation[]>();
	/** What stands in place of the rows. */
	const [note, setNote] = useState<{ text?: string; again?: boolean }>();

	const load = useCallback(async () => {
		setRows(undefined);
		setNote(undefined);
		const { error, status, message, response } = await talvo.getLocationList();
		const found = response ?? [];
		setRows(error ? [] : found);
		if (error && status !== NONE_SAVED) setNote({ text: message, again: true });
		else if (error || !found.length) setNote({ text: getString("no_result") });
	}, [talvo]);

	useEffect(() => {
		Keyboard.dismiss();
		load();
	}, [load]);

	return (
		<PanelFrame
			title="select_adres"
			onBack={onBack}
			titleSide={
				<Pressable
					accessibilityRole="button"
					hitSlop={8}
					onPress={onAdd}
					style={({ pressed }) => [styles.add, pressed && styles.pressed]}
				>
					<IKON name="addButtonIconWhite" width={16} height={16} />
					<CText fontFamily={theme.fontFamily.medium} style={styles.addText}>
						{getString("add _new _adress")}
					</CText>
				</Pressable>
			}
		>
			<CText style={styles.caption}>{getString("saved_address")}</CText>
			<View style={styles.room}>
				{!rows && <Loader size="large" />}
				{note && (
					<View style={styles.note}>
						<CText style={styles.noteText}>{note.text}</CText>
						{note.again && <PanelLink text="tryagain" onPress={load} />}
					</View>
				)}
				<ScrollView
					keyboardShouldPersistTaps="handled"
					showsVerticalScrollIndicator={false}
				>
					{rows?.map((address) => {
						const choose = () => onChoose(address);
						return (
							<Pressable
								key={address.loc_id}
								accessibilityLabel={address.label}
								onPress={choose}
								style={({ pressed }) => [
									styles.card,
									pressed && styles.pressed,
								]}
							>
								<CRadioButton
									isState={address.loc_id === ticked}
									label={address.label}
									onPress={choose}
									style={styles.radio}
								/>
								<View style={styles.text}>
									<CText
										fontFamily={theme.fontFamily.medium}
										numberOfLines={1}
										style={styles.label}
									>
										{isolated(address.label)}
									</CText>
									<CText numberOfLines={2} style={styles.address}>
										{isolated(address.add)}
									</CText>
								</View>
							</Pressable>
						);
					})}
				</ScrollView>
			</View>
		</PanelFrame>
	);
});

const styles = StyleSheet.create({
	add: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		paddingHorizontal: 14,
		paddingVertical: 6,
		borderRadius: 18,
		backgroundColor: theme.colors.primary,
	},
	pressed: { opacity: 0.75 },
	addText: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 24,
		color: theme.colors.white,
	},
	caption: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
	},
	room: { height: 200 },
	note: { alignItems: "center", gap: 6, marginTop: 15 },
	noteText: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	card: {
		flexDirection: "row",
		alignItems: "flex-start",
		gap: 12,
		marginBottom: 8,
		padding: 12,
		borderRadius: 10,
		backgroundColor: theme.colors.aliceBlue,
	},
	radio: {
		marginTop: 3,
		marginStart: 0,
		marginEnd: 0,
		borderWidth: 1,
		borderColor: theme.colors.blue,
	},
	text: { flex: 1, alignItems: "flex-start" },
	label: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.titleBlue,
	},
	address: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 20,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
