import { type ReactNode, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import { changed } from "../../services/changes";
import type { PrescribedDrug } from "../../services/pharmacy";
import { useStores } from "../../stores/context";
import { failureText, once } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { addYears, gregorian, today } from "../../utility/calendars";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { CommonButton } from "../CommonButton";
import { CText } from "../CText";
import { DayWheels } from "../dates/DayWheels";
import { halves, TimeWheels } from "../dates/TimeWheels";
import { Wheel, Wheels } from "../dates/Wheel";
import { IKON } from "../icons";
import { Loader } from "../Loader";
import { Sheet } from "../Sheet";
import {
	afterDay,
	conflict,
	dayText,
	formatTo12Hour,
	type ReminderSlot,
	reminderRequest,
	reopened,
	type View as Step,
	showsDates,
	slotsFor,
	weekDayName,
} from "./schedule";

interface MedicationReminderModalProps {
	isVisible: boolean;
	prescribedMedication: PrescribedDrug;
	/** The owner takes the sheet away. */
	onClose: () => void;
	/** Asks the server whether the medicine is reminded of by now. Fails when it does not tell. */
	isSet: () => Promise<true | undefined>;
	/** Says what the server has answered to a saved schedule. */
	showMessage: (message?: string) => void;
}

const now = () => {
	const moment = new Date();
	return {
		day: today(),
		time: moment.getHours() * 60 + moment.getMinutes(),
	};
};
const say = (text?: string) => TOAST_REF.ShowToastFunction(text, 5000);

/** Asks when to remind someone of a medicine, a time after the other. Its owner mounts it for one medicine. */
export function MedicationReminderModal({
	isVisible,
	prescribedMedication: medicine,
	onClose,
	isSet,
	showMessage,
}: MedicationReminderModalProps) {
	const { bookings } = useStores();
	const { height } = useWindow();
	const [step, setStep] = useState<Step>("dayModal");
	const [slots, setSlots] = useState(() => slotsFor(medicine));
	const [edited, setEdited] = useState(1);
	const [saving, setSaving] = useState(false);
	const sent = useRef(false);
	/** Reminded twice, someone may take a dose twice. The page may not have heard of the first reminder. */
	const [setOnce] = useState(() => once(isSet));
	/** What the wheels show: the next ones begin there. */
	const wheels = useRef({ ...now(), week: 0 }).current;

	function choose(choice: Partial<ReminderSlot>, next: Step) {
		const slot = slots.find(({ id }) => id === edited);
		if (!slot) return;
		const refusal = conflict(medicine, slots, slot, choice);
		if (refusal) return say(refusal);
		setSlots(slots.map((one) => (one === slot ? { ...one, ...choice } : one)));
		setStep(next);
	}

	function open({ id }: ReminderSlot) {
		Object.assign(wheels, now());
		setEdited(id);
		setStep(reopened(medicine));
	}

	async function save() {
		if (sent.current) return;
		const open = slots.find(({ time }) => time === undefined);
		if (open) return say(`${getString("add_reminder")} ${open.label}`);
		sent.current = true;
		setSaving(true);
		let isNew = false;
		const { error, message } = await setOnce(() => {
			isNew = true;
			return bookings.PrescribedSetReminder(reminderRequest(medicine, slots));
		}, isSet).catch((failure) => ({
			error: true,
			message: failureText(failure),
		}));
		if (error) {
			sent.current = false;
			setSaving(false);
			return say(message);
		}
		if (isNew) showMessage(message);
		else {
			// Perhaps for other times.
			say(getString("reminder_stands"));
			changed("prescriptions");
		}
		onClose();
	}

	const views: Record<Step, () => ReactNode> = {
		dayModal: () => (
			<Question
				title={getString("Set_Start_Day") || "Set Start Day"}
				onSet={() => choose({ day: wheels.day }, afterDay(medicine))}
			>
				<DayWheels
					calendar={gregorian}
					day={wheels.day}
					min={today()}
					max={addYears(today(), 5)}
					onChange={(day) => {
						wheels.day = day;
					}}
				/>
			</Question>
		),
		weekmodal: () => (
			<Question
				title={getString("Select_Week") || "Select Week Day"}
				onSet={() => choose({ week: wheels.week }, "timemodal")}
			>
				<WeekWheel
					start={wheels.week}
					onChange={(week) => {
						wheels.week = week;
					}}
				/>
			</Question>
		),
		timemodal: () => (
			<Question
				title={getString("rem_time") || "Reminder Time"}
				onSet={() => choose({ time: wheels.time }, "schedulemodal")}
			>
				<TimeWheels
					minutes={wheels.time}
					onChange={(time) => {
						wheels.time = time;
					}}
				/>
			</Question>
		),
		schedulemodal: () => (
			<>
				<Title>
					{getString("Medication_Schedule") || "Medication Schedule"}
				</Title>
				<ScrollView
					showsVerticalScrollIndicator={false}
					contentContainerStyle={styles.slots}
				>
					{slots.map((slot) => (
						<Slot
							key={slot.id}
							slot={slot}
							dated={showsDates(medicine)}
							onPress={() => open(slot)}
						/>
					))}
				</ScrollView>
				<CommonButton title={getString("done")} timer={500} onPress={save} />
				{saving && <Loader size="large" style={styles.saving} />}
			</>
		),
	};

	return (
		<Sheet
			visible={isVisible}
			closesBy={saving ? [] : undefined}
			onClose={onClose}
			style={{ minHeight: height / (step === "schedulemodal" ? 1.7 : 1.8) }}
		>
			{/* Each step has a button of its own: the quiet time of one must not swallow the next. */}
			<View key={`${step} ${edited}`} style={styles.content}>
				{views[step]()}
			</View>
		</Sheet>
	);
}

const Title = ({ children }: { children: string }) => (
	<CText accessibilityRole="header" style={styles.title}>
		{children}
	</CText>
);

const Question = ({
	title,
	onSet,
	children,
}: {
	title: string;
	onSet: () => void;
	children: ReactNode;
}) => (
	<>
		<Title>{title}</Title>
		<View style={styles.middle}>{children}</View>
		<CommonButton
			title={getString("set") || "Set"}
			// After a refusal another choice may follow at once.
			timer={500}
			onPress={onSet}
		/>
	</>
);

function WeekWheel({
	start,
	onChange,
}: {
	start: number;
	onChange: (day: number) => void;
}) {
	const [day, setDay] = useState(start);
	return (
		<Wheels>
			<Wheel
				label={getString("Select_Week") || "Select Week Day"}
				from={0}
				to={6}
				value={day}
				text={weekDayName}
				onPass={onChange}
				onChange={(next) => {
					setDay(next);
					onChange(next);
				}}
			/>
		</Wheels>
	);
}

function Slot({
	slot: { label, day, week, time },
	dated,
	onPress,
}: {
	slot: ReminderSlot;
	dated: boolean;
	onPress: () => void;
}) {
	const chosen = [
		dated && day && `${isolated(dayText(day))},`,
		week !== undefined && weekDayName(week),
		time !== undefined && isolated(formatTo12Hour(time, halves)),
	];
	return (
		<View style={styles.slot}>
			<View style={styles.fill}>
				<CText style={styles.label}>{label}</CText>
				<CText style={styles.chosen}>{chosen.filter(Boolean).join(" ")}</CText>
			</View>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={`${getString("rem_time") || "Reminder Time"}, ${label}`}
				onPress={onPress}
				style={({ pressed }) => [styles.clock, pressed && styles.pressed]}
			>
				<IKON name="remClockIkon" width={24} height={24} />
			</Pressable>
		</View>
	);
}

const styles = StyleSheet.create({
	content: { flexGrow: 1, flexShrink: 1, padding: 20, paddingTop: 0 },
	title: {
		paddingBottom: 12,
		borderBottomWidth: 1,
		borderColor: theme.colors.purple,
		fontSize: 17,
		lineHeight: 27,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	middle: { flexGrow: 1, justifyContent: "center", marginVertical: 16 },
	slots: { gap: 10, paddingVertical: 16 },
	slot: {
		flexDirection: "row",
		alignItems: "center",
		paddingVertical: 10,
		paddingStart: 16,
		paddingEnd: 8,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.borderGrayLight,
	},
	fill: { flex: 1 },
	label: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	chosen: {
		minHeight: 24,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	clock: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	pressed: { opacity: 0.6 },
	saving: { backgroundColor: "rgba(255, 255, 255, 0.7)" },
});
