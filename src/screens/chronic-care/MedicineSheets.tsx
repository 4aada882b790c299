import { useRef, useState } from "react";
import {
	Pressable,
	ScrollView,
	StyleSheet,
	Text,
	TextInput,
	View,
} from "react-native";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { CustomToggle } from "../../components/CustomToggle";
import { FieldError } from "../../components/FieldError";
import { fieldStyles } from "../../components/fieldStyles";
import { IKON } from "../../components/icons";
import { Sheet } from "../../components/Sheet";
import { Toast } from "../../components/Toast";
import { isRTL, textStart } from "../../platform/direction";
import type { ChronicMedicationRecord } from "../../services/chronicCare";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { plainDigits } from "../../utility/digits";
import { getString } from "../../utility/language";
import { TOAST_REF, type ToastHandle } from "../../utility/toastRef";

interface SheetOwner {
	isVisible: boolean;
	onClose: () => void;
}

/** A refill begins with a consultation. */
export const MedicationRefillModal = ({
	isVisible,
	onClose,
	bookConsultation,
}: SheetOwner & { bookConsultation: () => void }) => (
	<Sheet visible={isVisible} onClose={onClose} style={styles.sheet}>
		<CText accessibilityRole="header" style={styles.title}>
			{getString("request_refill") || "Request A Medication Refill"}
		</CText>
		<View style={[styles.content, styles.refill]}>
			<CText style={styles.heading}>
				{getString("book_consult_doc") || "Book consultation with a doctor"}
			</CText>
			<CText style={styles.text}>
				{getString("med_refill_book") ||
					"Medication refill should be administered by a doctor, book your consultation now"}
			</CText>
		</View>
		<CommonButton
			title={getString("book_consultation")}
			onPress={bookConsultation}
		/>
	</Sheet>
);

/** What was prescribed, and whether the app reminds of the refill. */
export function PrescribedMedicineSheet({
	isVisible,
	onClose,
	prescriptionDetails: medicine,
	navigatepillsModal,
	updatepillsReminder,
}: SheetOwner & {
	prescriptionDetails: ChronicMedicationRecord;
	navigatepillsModal: () => void;
	updatepillsReminder: () => void;
}) {
	const { bookings } = useStores();
	const [on, setOn] = useState(medicine.isRefill === true);
	/** The switch keeps its own state: a new one stands as the server has it. */
	const [refusals, setRefusals] = useState(0);
	const [busy, setBusy] = useState(false);
	const toast = useRef<ToastHandle>(null);

	async function change(wanted: boolean) {
		setOn(wanted);
		if (wanted) return navigatepillsModal();
		setBusy(true);
		const { error, message } = await bookings.refillReminder({
			rem_id: medicine.reminder_id,
			is_refill: false,
			current_pills: 0,
			notify_pills: 0,
		});
		setBusy(false);
		toast.current?.ShowToastFunction(message, 5000, "bottom");
		if (!error) return updatepillsReminder();
		setOn(true);
		setRefusals((count) => count + 1);
	}

	const pills = getString("pill(s)") || "pill(s)";
	const refill = getString("refil_reminder") || "REFILL REMINDER";
	return (
		<Sheet visible={isVisible} onClose={onClose} style={styles.sheet}>
			<CText accessibilityRole="header" style={styles.title}>
				{medicine.name}
			</CText>
			<ScrollView contentContainerStyle={styles.content}>
				<CText style={styles.heading}>
					{getString("prescribed_details") || "Prescribed Medicine Details"}
				</CText>
				<View style={styles.box}>
					{(medicine.details ?? []).map(({ title, value }, index) => (
						<View key={title} style={[styles.fact, index > 0 && styles.next]}>
							<Text allowFontScaling={false} style={styles.label}>
								{title}
							</Text>
							<Text allowFontScaling={false} style={styles.value}>
								{value}
							</Text>
						</View>
					))}
				</View>
				{medicine.isRefill !== undefined && (
					<View style={styles.switch}>
						<Text
							allowFontScaling={false}
							style={[styles.heading, styles.fill]}
						>
							{refill}
						</Text>
						<CustomToggle
							key={refusals}
							label={refill}
							isActive={on}
							onToggle={change}
						/>
					</View>
				)}
				{on && (
					<View style={styles.box}>
						<Count
							onPress={navigatepillsModal}
							text={`${medicine.pills_left ?? 0} ${pills} ${getString("pills_left") || "left"}`}
						/>
						<View style={styles.next} />
						<Count
							onPress={navigatepillsModal}
							text={`${getString("Notify when") || "Notify when"} ${medicine.notify_pills ?? 0} ${pills} ${getString("are left") || "are left"}`}
						/>
					</View>
				)}
			</ScrollView>
			<Toast onRef={(shown) => (toast.current = shown)} />
			{busy && <Busy />}
		</Sheet>
	);
}

const Count = ({ text, onPress }: { text: string; onPress: () => void }) => (
	<Pressable accessibilityRole="button" onPress={onPress} style={styles.fact}>
		<Text allowFontScaling={false} style={[styles.value, styles.fill]}>
			{text}
		</Text>
		<IKON
			name="RightPointingBlueArrow"
			width={18}
			height={18}
			style={isRTL && styles.mirrored}
		/>
	</Pressable>
);

/** Nothing that is known counts as nothing; a nought that someone types does not. */
const known = (count?: number) => (count ? String(count) : "");

/** Asks how many there are, and how few shall remind of the refill. */
export function RefillReminderSheet({
	isVisible,
	onClose,
	prescriptionDetails: medicine,
	onSucessclose,
}: SheetOwner & {
	prescriptionDetails: ChronicMedicationRecord;
	onSucessclose: (stock: number, remind: number) => void;
}) {
	const { bookings } = useStores();
	const [stock, setStock] = useState(() => known(medicine.pills_left));
	const [remind, setRemind] = useState(() => known(medicine.notify_pills));
	const [errors, setErrors] = useState<{ stock?: string; remind?: string }>({});
	const [busy, setBusy] = useState(false);

	async function save() {
		const wrong = {
			stock: stock
				? ""
				: getString("Please_enter_current_stock") ||
					"Please enter current stock",
			remind: !remind
				? getString("Please_enter_remind_pills") ||
					"Please enter reminder pills"
				: stock && Number(remind) >= Number(stock)
					? getString("Remind_pills_less_than_current") ||
						"Reminder pills must be less than current stock"
					: "",
		};
		setErrors(wrong);
		if (wrong.stock || wrong.remind || busy) return;
		setBusy(true);
		const left = {
			current_pills: Number(stock),
			notify_pills: Number(remind),
		};
		const { error, message } = await bookings.refillReminder({
			rem_id: medicine.reminder_id,
			is_refill: true,
			...left,
		});
		setBusy(false);
		if (error) return TOAST_REF.ShowToastFunction(message, 2000, "top");
		onSucessclose(left.current_pills, left.notify_pills);
		TOAST_REF.ShowToastFunction(message, 2000, "bottom", true);
	}

	const field = (
		title: string,
		value: string,
		name: "stock" | "remind",
		change: (text: string) => void,
	) => (
		<View>
			<CText style={fieldStyles.label}>{title}</CText>
			<TextInput
				accessibilityLabel={title}
				allowFontScaling={false}
				keyboardType="number-pad"
				value={value}
				onChangeText={(text) => {
					change(plainDigits(text).replace(/\D/g, ""));
					setErrors((before) => ({ ...before, [name]: "" }));
				}}
				style={[
					fieldStyles.box,
					fieldStyles.typed,
					Boolean(errors[name]) && fieldStyles.wrong,
				]}
			/>
			<FieldError text={errors[name]} />
		</View>
	);

	return (
		<Sheet visible={isVisible} onClose={onClose} style={styles.sheet}>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("refil_reminder") || "Refill Reminder"}
			</CText>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.content}
			>
				{field(
					getString("curnt_stock") || "Current Stock",
					stock,
					"stock",
					setStock,
				)}
				{field(
					getString("remind_me_i_have") || "Remind me when i have",
					remind,
					"remind",
					setRemind,
				)}
			</ScrollView>
			<CommonButton
				title={getString("set") || "Set"}
				timer={500}
				onPress={save}
			/>
			{busy && <Busy />}
		</Sheet>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	sheet: { paddingHorizontal: 20, paddingBottom: 24 },
	title: {
		paddingTop: 10,
		paddingBottom: 16,
		borderBottomWidth: 1,
		borderColor: colors.borderColor,
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	content: { gap: 16, paddingVertical: 20 },
	refill: { gap: 8 },
	heading: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 14.5,
		lineHeight: 24,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	box: { borderWidth: 1, borderRadius: 14, borderColor: colors.cardBorder },
	fact: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 48,
		paddingVertical: 10,
		paddingHorizontal: 14,
	},
	next: { borderTopWidth: 1, borderColor: colors.borderColor },
	label: {
		width: "34%",
		fontSize: 13.5,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	value: {
		flex: 1,
		fontSize: 14.5,
		lineHeight: 23,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	switch: { flexDirection: "row", alignItems: "center", gap: 12 },
	fill: { flex: 1 },
	mirrored: { transform: [{ scaleX: -1 }] },
});
