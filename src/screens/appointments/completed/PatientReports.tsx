import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { CText } from "../../../components/CText";
import { ReportAttachment } from "../../../components/files/ReportAttachment";
import { Grid } from "../../../components/Grid";
import { IKON } from "../../../components/icons";
import type { AppointmentPatient } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

export const nameWithRelation = ({
	name = "",
	relation,
}: Pick<AppointmentPatient, "name" | "relation">) =>
	relation ? `${name} (${relation})` : name;

interface PatientPanelProps
	extends Pick<AppointmentPatient, "name" | "relation" | "bkd_id"> {
	/** What stands before the booking's number. */
	idLabel?: string;
	/** Nothing is there yet. */
	awaited?: boolean;
	children: ReactNode;
}

/** Whose results these are. */
export const PatientPanel = ({
	bkd_id,
	idLabel = getString("appointment_id"),
	awaited,
	children,
	...patient
}: PatientPanelProps) => (
	<View style={[styles.panel, awaited && styles.awaited]}>
		<CText style={cards.value}>{nameWithRelation(patient)}</CText>
		{bkd_id ? (
			<Text allowFontScaling={false} style={cards.label}>
				{`${idLabel} : `}
				<Text style={styles.id}>{`\u2066${bkd_id}\u2069`}</Text>
			</Text>
		) : null}
		<View style={styles.groups}>{children}</View>
	</View>
);

export const ReportTitle = ({ title }: { title?: string }) => (
	<View style={cards.row}>
		<IKON name="reports_Ikon" width={25} height={25} />
		<View style={cards.fill}>
			<CText style={cards.value}>{title}</CText>
		</View>
	</View>
);

/** The results of one patient, by kind. */
export const PatientReports = ({
	patient: { name, relation, bkd_id, attch = [] },
	onOpen,
}: {
	patient: AppointmentPatient;
	/** Before a file opens. */
	onOpen?: () => void;
}) => (
	<PatientPanel name={name} relation={relation} bkd_id={bkd_id}>
		{attch.map(({ title, files = [] }, index) => (
			// biome-ignore lint/suspicious/noArrayIndexKey: the results of a visit keep their places
			<View key={index} style={styles.group}>
				<ReportTitle title={title} />
				<Grid columns={3}>
					{files
						.filter(({ link }) => link)
						.map((file) => (
							<ReportAttachment
								key={file.link}
								item={file}
								newApptDetail={Boolean(onOpen)}
								closeModal={onOpen}
							/>
						))}
				</Grid>
			</View>
		))}
	</PatientPanel>
);

const styles = StyleSheet.create({
	panel: {
		gap: 4,
		padding: 14,
		borderRadius: 14,
		backgroundColor: "#ECFFEA",
	},
	awaited: { backgroundColor: "#F1F3F6" },
	id: { fontFamily: theme.fontFamily.medium, color: theme.colors.titleBlue },
	groups: {
		gap: 16,
		marginTop: 8,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.white,
	},
	group: { gap: 8 },
});
