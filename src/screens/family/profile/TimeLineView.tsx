/*
 * Draws appointments as a vertical timeline: a day square at the start of each row, a card beside
 * it, and a thin line running down to the next square. It keeps no state and takes the list in the
 * order given. A press on a card goes back to the caller with the whole appointment. An empty list
 * shows a picture and a note under the heading, whose count is then 0.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { ProgressiveImage } from "../../../components/ProgressiveImage";
import { ViewHeader } from "../../../components/ViewHeader";
import { textStart } from "../../../platform/direction";
import type { PastAppointment } from "../../../services/profile";
import { theme } from "../../../theme/theme";
import { USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";

/** Appointments one under the other, each at its day. */
export const TimeLineView = ({
	appointments,
	onTimeLineAppointmentPress,
}: {
	/**
	 * Already filtered and ordered by the caller. Each apnt_id must be unique, since it is the
	 * row's key.
	 */
	appointments: PastAppointment[];
	onTimeLineAppointmentPress: (appointment: PastAppointment) => void;
}) => (
	<View style={styles.section}>
		<ViewHeader
			headerTitle="appointments_label"
			iconName="appointment_calendar"
			count={appointments.length}
			iconWidth={16}
			iconHeight={22}
			containerStyle={styles.head}
		/>
		{appointments.map((appointment, index) => (
			<View key={appointment.apnt_id} style={styles.row}>
				{/* The line leads from one day to the next. */}
				{index < appointments.length - 1 && <View style={styles.line} />}
				<View style={styles.day}>
					<CText style={styles.date}>{appointment.date}</CText>
					<CText numberOfLines={1} style={styles.month}>
						{appointment.date_string}
					</CText>
				</View>
				<Appointment
					item={appointment}
					onPress={() => onTimeLineAppointmentPress(appointment)}
				/>
			</View>
		))}
		{!appointments.length && (
			<View style={styles.nothing}>
				<IKON name="noappointments" width={80} height={80} />
				<CText style={styles.label}>{getString("no_appointments")}</CText>
			</View>
		)}
	</View>
);

/**
 * The card for one appointment: who it is with, its number, and the service line.
 */
function Appointment({
	item: { img, emp_name, apnt_id, stid, utid, dept_name, userType },
	onPress,
}: {
	item: PastAppointment;
	onPress: () => void;
}) {
	const isDoctor = utid === USER_TYPE.DOCTOR;
	// A doctor is described by department, anyone else by user type.
	const kind = isDoctor ? dept_name : userType;
	const number = `${getString("appointment_id")} : ${apnt_id}`;
	// A stid of "A" and a kind of "B" give "A   ( B )". Without a kind the brackets are left out
	// too, and without either the line is empty.
	const service = `${stid ?? ""}${kind ? `   ( ${kind} )` : ""}`;
	// Spaces around the image address are trimmed; without an image the uri is undefined and
	// ProgressiveImage has to cope with that.
	return (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [styles.card, pressed && styles.pressed]}
		>
			<View style={styles.provider}>
				<ProgressiveImage
					source={{ uri: img?.trim() }}
					style={styles.picture}
					containerStyle={styles.picture}
				/>
				<View style={styles.fill}>
					<CText numberOfLines={2} style={styles.name}>
						{emp_name}
					</CText>
				</View>
			</View>
			<CText style={styles.label}>{number}</CText>
			<CText style={styles.label}>{service}</CText>
		</Pressable>
	);
}

/**
 * The side of the day square. The connecting line is placed from it as well, so the two move
 * together when it changes.
 */
const DAY = 62;

/**
 * The line begins at the square's lower edge, 62 down, and at its middle, 31 in. It ends at the
 * bottom of the row, and the gap between rows is padding inside the row, so the line crosses it
 * and meets the next square. With a margin there it would stop short. Using start instead of left
 * keeps it under the square in right-to-left layouts.
 */
const styles = StyleSheet.create({
	fill: { flex: 1 },
	section: { marginHorizontal: 20, marginTop: 10 },
	head: { marginBottom: 16 },
	row: { flexDirection: "row", gap: 12, paddingBottom: 20 },
	line: {
		position: "absolute",
		top: DAY,
		bottom: 0,
		start: DAY / 2,
		width: 1,
		backgroundColor: "#BCE9E2",
	},
	day: {
		width: DAY,
		height: DAY,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 14,
		backgroundColor: theme.colors.primary,
	},
	date: {
		fontSize: 15,
		lineHeight: 22,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
	},
	month: { fontSize: 12, lineHeight: 20, color: theme.colors.white },
	card: {
		flex: 1,
		gap: 4,
		padding: 14,
		borderRadius: 14,
		backgroundColor: theme.colors.white,
		boxShadow: "0 2px 10px rgba(0, 32, 75, 0.1)",
	},
	pressed: { opacity: 0.6 },
	provider: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		marginBottom: 4,
	},
	picture: { width: 40, height: 40, borderRadius: 12 },
	name: {
		fontSize: 16,
		lineHeight: 25,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	label: {
		fontSize: 13,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	nothing: { alignItems: "center", gap: 12, marginVertical: 30 },
});
