import { StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { FileActionRow } from "../../../components/files/FileActionRow";
import type { FileActions } from "../../../components/files/fileActions";
import { Grid } from "../../../components/Grid";
import { IKON } from "../../../components/icons";
import type { BloodCaseReport } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

const kinds = [
	["/medical", "/Medical report"],
	["/donor", "/donorCard"],
] as const;

/** How a document of a visit is kept, by what its address says of it. */
const storingOf = (url: string) => ({
	folder: "/Medical Reports",
	fileName: kinds.find(([part]) => url.includes(part))?.[1] ?? "/Sick Leave",
	stored: "reportdwnloadsuces",
});

interface DonarCardProps {
	lable: string;
	icon: string;
	url?: string;
	actions: FileActions;
}

/** A document that can be read, kept and shared. */
export const DonarCard = ({ lable, icon, url, actions }: DonarCardProps) =>
	url ? (
		<View style={styles.panel}>
			<View style={cards.row}>
				<IKON name={icon} width={22} height={22} />
				<View style={cards.fill}>
					<CText style={cards.value}>{lable}</CText>
				</View>
			</View>
			<FileActionRow
				actions={actions}
				urls={[url]}
				storing={storingOf(url)}
				about={lable}
			/>
		</View>
	) : null;

/** What a blood donation has shown, and the donor's card. */
export const BloodDonationCard = ({
	bloodcasereport: { rpt_details = [], addnl_dtl, donor_card_link },
	actions,
}: {
	bloodcasereport: BloodCaseReport;
	actions: FileActions;
}) => (
	<View style={[cards.card, styles.card]}>
		<CText accessibilityRole="header" style={cards.title}>
			{getString("case_report")}
		</CText>
		<Grid columns={2} gap={8}>
			{rpt_details.map(({ label, value }) => (
				<View key={label} style={styles.tile}>
					<CText style={[cards.label, styles.middle]}>{label}</CText>
					<CText style={[cards.value, styles.middle]}>{value}</CText>
				</View>
			))}
		</Grid>
		{addnl_dtl && (
			<View style={styles.panel}>
				<CText style={cards.label}>
					{[addnl_dtl.label, addnl_dtl.sub_label].filter(Boolean).join("\n")}
				</CText>
				<CText style={cards.value}>{addnl_dtl.value}</CText>
			</View>
		)}
		<DonarCard
			lable={getString("donar_card")}
			icon="donorCard"
			url={donor_card_link}
			actions={actions}
		/>
	</View>
);

const styles = StyleSheet.create({
	card: { gap: 12 },
	tile: {
		flex: 1,
		gap: 2,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	middle: { textAlign: "center" },
	panel: {
		gap: 10,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
});
