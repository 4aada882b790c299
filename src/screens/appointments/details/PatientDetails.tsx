import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { FoldLink } from "../../../components/FoldLink";
import { IKON } from "../../../components/icons";
import { RowIcon } from "../../../components/RowIcon";
import type {
	AppointmentPatient,
	AppointmentRecord,
} from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { PRODUCT_ID, USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { cards } from "./styles";

interface PatientDetailsProps {
	record: AppointmentRecord;
	/** Between the patients and the link that hides them. */
	children?: ReactNode;
	/** Shows what is done at the visit; for one of several patients, what is done for them. */
	onTasksPress: (patient?: AppointmentPatient) => void;
}

const withRelation = (name = "", relation?: string) =>
	relation ? `${name} (${relation})` : name;

/** For whom an appointment is, and what was chosen for them; folded at first. */
export function PatientDetails({
	record,
	children,
	onTasksPress,
}: PatientDetailsProps) {
	const [open, setOpen] = useState(false);
	const { pat_details = [], ismulti, utid, prd_id, patientDetails } = record;
	const byNurse = utid === USER_TYPE.NURSE;
	const treatments = ismulti
		? []
		: (patientDetails ?? []).flatMap(({ treats }) => treats ?? []);
	const last = pat_details.length - 1;

	return (
		<>
			{open &&
				pat_details.map((row, index) => (
					// biome-ignore lint/suspicious/noArrayIndexKey: the rows of a record keep their places
					<View key={index} style={[cards.row, styles.row]}>
						<RowIcon name={row.icon_name} />
						<View style={cards.fill}>
							<Text allowFontScaling={false} style={cards.label}>
								{row.label}
							</Text>
							{row.value ? (
								<Text allowFontScaling={false} style={cards.value}>
									{withRelation(row.value, ismulti ? "" : row.relation)}
								</Text>
							) : null}
							{row.followup_title ? (
								<Text allowFontScaling={false} style={cards.label}>
									{row.followup_title}
								</Text>
							) : null}
							{row.valid_followup ? (
								<Text
									allowFontScaling={false}
									style={[cards.label, styles.limit]}
								>
									{row.valid_followup}
								</Text>
							) : null}
							{index === last &&
								treatments.map(({ name }) => (
									<Text key={name} allowFontScaling={false} style={cards.link}>
										{name}
									</Text>
								))}
							{ismulti &&
								row.multi_details?.map((patient) => (
									<View key={patient.rel_id ?? patient.name}>
										<Text allowFontScaling={false} style={cards.value}>
											{withRelation(patient.name, patient.relation)}
										</Text>
										{patient.status_text ? (
											<Text allowFontScaling={false} style={cards.label}>
												{`${getString("status")} : ${patient.status_text}`}
											</Text>
										) : null}
										{patient.tst_pkg_info?.map(({ icn_nm, name }) => (
											<View key={name} style={[cards.row, styles.item]}>
												{icn_nm ? (
													<IKON
														name={icn_nm}
														width={12}
														height={12}
														fill={theme.colors.newgray}
													/>
												) : null}
												<Text allowFontScaling={false} style={cards.label}>
													{name}
												</Text>
											</View>
										))}
										<Link
											title={getString(
												byNurse ? "viewtaskdetails" : "view_details",
											)}
											onPress={() => onTasksPress(patient)}
										/>
									</View>
								))}
						</View>
					</View>
				))}
			{open &&
				!ismulti &&
				pat_details.length > 0 &&
				(byNurse || prd_id === PRODUCT_ID.KIDS_VACCINATION) && (
					<Link
						title={getString("viewtaskdetails")}
						onPress={() => onTasksPress()}
					/>
				)}
			{children}
			<FoldLink
				title={getString(open ? "hide_appointment_details" : "showdetails")}
				open={open}
				onPress={() => setOpen(!open)}
			/>
		</>
	);
}

const Link = ({ title, onPress }: { title: string; onPress: () => void }) => (
	<Pressable
		accessibilityRole="button"
		onPress={onPress}
		style={({ pressed }) => [styles.link, pressed && cards.pressed]}
	>
		<Text allowFontScaling={false} style={[cards.link, styles.underlined]}>
			{title}
		</Text>
	</Pressable>
);

const styles = StyleSheet.create({
	row: {
		alignItems: "flex-start",
		paddingVertical: 12,
		borderBottomWidth: 1,
		borderColor: theme.colors.purple,
	},
	item: { gap: 6 },
	limit: { color: theme.colors.red },
	link: { justifyContent: "center", minHeight: 44 },
	underlined: { textDecorationLine: "underline" },
});
