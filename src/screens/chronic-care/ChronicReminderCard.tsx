import type { ReactNode } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON, TalvoIcon } from "../../components/icons";
import { PopOver } from "../../components/PopOver";
import { navigate } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import type { ChronicMedicationRecord } from "../../services/chronicCare";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { withSession } from "../../utility/webAddress";
import { FoldedRows, SmallButton } from "./rows";

/** By its place in the list: not every medicine has an id. */
type Press = (medicine: ChronicMedicationRecord, index: number) => void;

interface ChronicReminderCardProps {
	reminderList: ChronicMedicationRecord[];
	showAll: boolean;
	setShowAll: (all: boolean) => void;
	onReminderPress: Press;
	onRefillMedication: Press;
	onPrescriptionDetails: Press;
	reminderactdeac: Press;
}

/** A sheet opens once the menu has gone. */
const CLOSING = 300;

/** The medicines of a condition, each with a menu. */
export const ChronicReminderCard = ({
	reminderList,
	showAll,
	setShowAll,
	...presses
}: ChronicReminderCardProps) => {
	const later = useLater();
	return (
		<FoldedRows list={reminderList} open={showAll} onFold={setShowAll}>
			{(medicine, index) => {
				const { name, info, sub_details = [], isActive } = medicine;
				return (
					<View style={styles.row}>
						<TalvoIcon name="refillIcon" width={32} height={32} />
						<View style={styles.words}>
							<CText style={styles.name}>{name}</CText>
							{info && <Line {...info} />}
							{sub_details.map((line) => (
								<Line key={line.title} {...line} />
							))}
							{sub_details.length > 0 && isActive === false && (
								<CText style={[styles.line, styles.off]}>
									{getString("reminder_is_off")}
								</CText>
							)}
							{sub_details.length === 0 && (
								<View style={styles.set}>
									<SmallButton
										title={getString("set_reminder") || "set reminder"}
										onPress={() => presses.onReminderPress(medicine, index)}
									>
										<IKON name="bellIcon" width={18} height={18} />
									</SmallButton>
								</View>
							)}
						</View>
						<PopOver
							label={name ?? ""}
							button={<IKON name="dotsIcon" width={15} height={15} />}
							buttonStyle={styles.dots}
							backdropColor="rgba(0, 0, 0, 0.1)"
							style={styles.menu}
						>
							{({ close }) => (
								<Menu
									medicine={medicine}
									index={index}
									close={close}
									later={later}
									{...presses}
								/>
							)}
						</PopOver>
					</View>
				);
			}}
		</FoldedRows>
	);
};

const Line = ({ title, value }: { title?: string; value?: string }) => (
	<CText style={styles.line}>{[title, value].join(" : ")}</CText>
);

/** The times of a reminder are changed on a page of the operator. */
async function openTimes(page = "") {
	const url = await withSession(page);
	navigate("WebPage", { url });
}

function Menu({
	medicine,
	index,
	close,
	later,
	onReminderPress,
	onRefillMedication,
	onPrescriptionDetails,
	reminderactdeac,
}: Omit<ChronicReminderCardProps, "reminderList" | "showAll" | "setShowAll"> & {
	medicine: ChronicMedicationRecord;
	index: number;
	close: () => void;
	/** Of the card: the menu itself has gone by then. */
	later: ReturnType<typeof useLater>;
}) {
	const { edit_details, isActive, web_url } = medicine;
	const reminded = Boolean(edit_details?.options);
	const afterwards = (press: Press) => () => {
		close();
		later(CLOSING, () => press(medicine, index));
	};
	function atOnce(act: () => void) {
		close();
		act();
	}
	return (
		<>
			{reminded ? (
				<Entry
					title={getString("edit_reminder") || "Edit Reminder Time"}
					icon={<TalvoIcon name="clockBlueIcon" width={24} height={24} />}
					onPress={() => atOnce(() => openTimes(web_url))}
				/>
			) : (
				<Entry
					title={getString("set_reminder_time") || "Set Reminder Time"}
					icon={<IKON name="bellIcon" width={24} height={24} />}
					onPress={afterwards(onReminderPress)}
				/>
			)}
			<View style={styles.divider} />
			<Entry
				title={getString("Refill_medicine") || "Refill Medicine"}
				icon={<TalvoIcon name="refillIcon" width={24} height={24} />}
				onPress={afterwards(onRefillMedication)}
			/>
			<View style={styles.divider} />
			<Entry
				title={getString("prescription_details")}
				icon={<IKON name="eyeIcon" width={24} height={24} />}
				onPress={afterwards(onPrescriptionDetails)}
			/>
			{reminded && (
				<>
					<View style={styles.divider} />
					<Entry
						title={
							isActive
								? getString("deactivate_reminder") || "Deactivate Reminder"
								: getString("activate_reminder") || "Activate Reminder"
						}
						color={isActive ? theme.colors.red : "#1E7D2C"}
						icon={
							isActive ? (
								<TalvoIcon name="bellRedIcon" width={24} height={24} />
							) : (
								<IKON name="greenBellIkon" width={24} height={24} />
							)
						}
						onPress={() => atOnce(() => reminderactdeac(medicine, index))}
					/>
				</>
			)}
		</>
	);
}

export const Entry = ({
	title,
	icon,
	color,
	onPress,
}: {
	title: string;
	icon?: ReactNode;
	color?: string;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="menuitem"
		onPress={onPress}
		style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
	>
		{icon}
		<Text
			allowFontScaling={false}
			style={[styles.entryText, color ? { color } : undefined]}
		>
			{title}
		</Text>
	</Pressable>
);

const { colors, fontFamily } = theme;

/** The little menus of the programme's page. */
export const menuStyle = {
	minWidth: 210,
	borderRadius: 14,
	paddingVertical: 6,
	backgroundColor: colors.white,
	boxShadow: "0 6px 24px rgba(0, 32, 75, 0.18)",
} as const;

const styles = StyleSheet.create({
	row: { flexDirection: "row", gap: 12, padding: 16, paddingEnd: 6 },
	words: { flex: 1, gap: 2 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	line: {
		fontSize: 13.5,
		lineHeight: 22,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	off: { color: colors.red },
	set: { flexDirection: "row", maxWidth: 190, marginTop: 8 },
	dots: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	menu: menuStyle,
	divider: {
		height: 1,
		marginHorizontal: 16,
		backgroundColor: colors.borderColor,
	},
	entry: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 48,
		paddingHorizontal: 16,
	},
	pressed: { backgroundColor: colors.purple },
	entryText: {
		flexShrink: 1,
		fontSize: 14.5,
		lineHeight: 23,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: textStart,
	},
});
