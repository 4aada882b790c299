import { NavigationContext } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useContext, useEffect, useRef, useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { navigate } from "../navigation/service";
import { isRTL } from "../platform/direction";
import { useWindow } from "../platform/window";
import type { RelativeRecord } from "../services/account";
import { useStores } from "../stores/context";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { sameId } from "../utility/sameId";
import { IKON } from "./icons";
import { ChoiceSheet } from "./lists/ChoiceSheet";

/** The entry that stands for all patients at once. */
export const EVERYONE = "111";

const joined = (...names: (string | undefined)[]) =>
	names.filter(Boolean).join(" ");

/** First and last name; people whose identity was verified have them in Arabic as well. */
function names(patient: RelativeRecord, shortest = 0) {
	const { fn, ln, fn_ar = "", ln_ar, is_yakeen } = patient;
	const inArabic = isRTL && is_yakeen && fn_ar.length >= shortest;
	return inArabic && joined(fn_ar, ln_ar) ? [fn_ar, ln_ar] : [fn, ln];
}

export const patientName = (patient: RelativeRecord = {}, shortest?: number) =>
	joined(...names(patient, shortest));

/** Keeps two Arabic letters from being written as one word. */
const APART = "\u2009";
/** Nearly all family names begin with it. */
const article = /^ال(?=..)/;

/** Of the name as it is shown. */
export function initials(patient: RelativeRecord) {
	const letters = names(patient).map((name = "") =>
		name.replace(article, "").slice(0, 1).toUpperCase(),
	);
	return letters.join(/[\u0600-\u06ff]/.test(letters.join()) ? APART : "");
}

/** Someone's initials, where lists show a face. */
export const PatientBadge = (patient: RelativeRecord) => (
	<View style={styles.avatar}>
		{sameId(patient.rel_id, EVERYONE) ? (
			<IKON name="ptIconWhite" width={18} height={18} />
		) : (
			<Text allowFontScaling={false} style={styles.initials}>
				{initials(patient)}
			</Text>
		)}
	</View>
);

export interface PatientListSheetProps {
	isVisible: boolean;
	/** The spelling is what callers use. */
	selectedPatinent?: RelativeRecord;
	onSwipeComplete: () => void;
	onBackdropPress: () => void;
	onClickPatient: (patient: RelativeRecord) => void;
	/** Accepted; the rows are those of the store. */
	patientList?: RelativeRecord[];
}

/** The account's patients, one of whom is marked. */
export const PatientListSheet = observer(function PatientListSheet({
	isVisible,
	selectedPatinent,
	onSwipeComplete,
	onBackdropPress,
	onClickPatient,
}: PatientListSheetProps) {
	const { patients } = useStores();
	const { height } = useWindow();
	return (
		<ChoiceSheet
			visible={isVisible}
			title={getString("select_patient")}
			height={height / 1.6}
			swipeDistance={50}
			onClose={(path) =>
				path === "swipe" ? onSwipeComplete() : onBackdropPress()
			}
			entries={patients.getListOfPatients.slice()}
			nameOf={(patient) => patientName(patient)}
			isMarked={({ rel_id }) => sameId(rel_id, selectedPatinent?.rel_id)}
			onPress={onClickPatient}
			lead={PatientBadge}
		/>
	);
});

/** Someone's name, that leads to a choice of others. */
export const PatientChip = ({
	name,
	arrow = true,
	onPress,
	style,
	nameStyle,
}: {
	name: string;
	/** Leaves its place to the name where room is scarce. */
	arrow?: boolean;
	onPress: () => void;
	style?: StyleProp<ViewStyle>;
	nameStyle?: StyleProp<TextStyle>;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={name}
		hitSlop={4}
		onPress={onPress}
		style={[styles.chip, style]}
	>
		<Text
			allowFontScaling={false}
			numberOfLines={1}
			style={[styles.name, nameStyle]}
		>
			{name}
		</Text>
		{arrow && (
			<IKON
				name="DropDownIcon"
				width={18}
				height={18}
				fill={theme.colors.primary}
			/>
		)}
	</Pressable>
);

export interface PatientSelectorProps {
	list?: RelativeRecord[];
	selectedPatient?: RelativeRecord;
	onUpdatePatient?: (patient: RelativeRecord) => void;
}

/** Whose data a page shows: the patient's name, a list to switch, and a way to add someone. */
export const PatientSelector = observer(function PatientSelector({
	list,
	selectedPatient,
	onUpdatePatient,
}: PatientSelectorProps) {
	const { common } = useStores();
	const page = useContext(NavigationContext);
	const narrow = useWindow().width < 360;
	const [open, setOpen] = useState(false);
	const [patient, setPatient] = useState(selectedPatient);

	// A page that is seen again shows its own patient, when something has changed meanwhile.
	const latest = useRef(selectedPatient);
	latest.current = selectedPatient;
	useEffect(() => {
		const follow = () => {
			if (common.getMedicalRefreshPage) setPatient(latest.current);
		};
		follow();
		const stops = [
			page?.addListener("focus", follow),
			page?.addListener("blur", follow),
		];
		return () => {
			for (const stop of stops) stop?.();
		};
	}, [common, page]);
	// Once there is a patient, only people and the rule above change it.
	useEffect(() => {
		if (selectedPatient) setPatient((current) => current ?? selectedPatient);
	}, [selectedPatient]);

	function choose(record: RelativeRecord) {
		setPatient(record);
		setOpen(false);
		onUpdatePatient?.(record);
	}
	const close = () => setOpen(false);

	return (
		<View style={styles.row}>
			<PatientChip
				name={patientName(patient, 2)}
				// The page's title needs the room.
				arrow={!narrow}
				onPress={() => setOpen(true)}
				nameStyle={narrow ? styles.shortest : styles.short}
			/>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("add_patient")}
				hitSlop={4}
				onPress={() =>
					navigate("AddNewpatientScreen", { isFromMedicalFile: true })
				}
				style={styles.add}
			>
				<IKON name="addPatientBlueIcon" width={20} height={20} />
			</Pressable>
			{open && (
				<PatientListSheet
					isVisible
					patientList={list}
					selectedPatinent={patient}
					onSwipeComplete={close}
					onBackdropPress={close}
					onClickPatient={choose}
				/>
			)}
		</View>
	);
});

export default PatientSelector;

const styles = StyleSheet.create({
	row: { flexDirection: "row", alignItems: "center", gap: 8 },
	chip: {
		flexDirection: "row",
		alignItems: "center",
		gap: 4,
		height: 36,
		paddingHorizontal: 10,
		borderWidth: 1,
		borderRadius: 20,
		borderColor: "#D4D4D4",
		backgroundColor: theme.colors.white,
	},
	short: { width: 100 },
	shortest: { width: 68 },
	name: {
		fontSize: theme.fonts.font10_5,
		lineHeight: theme.fontFamily.lineHt18,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		textAlign: "center",
	},
	add: {
		width: 36,
		height: 36,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 20,
		borderColor: "#D4D4D4",
		backgroundColor: theme.colors.white,
	},
	avatar: {
		width: 40,
		height: 40,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 10,
		backgroundColor: theme.colors.primary,
	},
	initials: {
		fontSize: 14,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.white,
	},
});
