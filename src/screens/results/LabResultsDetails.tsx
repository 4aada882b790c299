import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { FileActionRow } from "../../components/files/FileActionRow";
import { createFileActions } from "../../components/files/fileActions";
import { IKON } from "../../components/icons";
import { PageView } from "../../components/PageView";
import { NoRecords } from "../../components/records/NoRecords";
import { ReportFact } from "../../components/records/ReportCard";
import { Turnaround } from "../../components/records/Turnaround";
import { ViewReport } from "../../components/records/ViewReport";
import { textStart } from "../../platform/direction";
import type {
	LabAppointmentInfoRow,
	LabResultFiles,
	LabResultRecord,
	LabTestPackageInfo,
} from "../../services/family";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TestsAndPackages } from "./TestsAndPackages";

interface ResultParams {
	item?: LabResultRecord;
	appnt_info?: LabAppointmentInfoRow[];
	tst_pkg_info?: LabTestPackageInfo;
	viewresult?: LabResultFiles;
}

const storing = { folder: "/Lab Results", fileName: "/Lab Results" };

/** One lab result on a page of its own. */
export const LabResultsDetails = observer(function LabResultsDetails({
	route: { params: { item, ...given } = {} },
}: {
	route: { params?: ResultParams };
}) {
	const { appnt_info = [], tst_pkg_info } = given;
	const viewresult = given.viewresult ?? item?.results;
	const [files] = useState(createFileActions);
	const [viewing, setViewing] = useState(false);
	return (
		<PageView pageTitle={getString("details")}>
			{item ? (
				<ScrollView
					showsVerticalScrollIndicator={false}
					contentContainerStyle={styles.page}
				>
					<View style={styles.panel}>
						<View style={[styles.box, styles.facts]}>
							{appnt_info.map((row, index) => (
								// biome-ignore lint/suspicious/noArrayIndexKey: the rows keep their places
								<ReportFact key={index} row={row} />
							))}
							<View style={styles.row}>
								<Sign name="grayCalenderBtnIcon" text={item.date} />
								<Sign name="grayclockIkon" text={item.strt_tym} />
							</View>
						</View>
						{tst_pkg_info && (
							<View style={[styles.box, styles.row, styles.counts]}>
								<Sign painted name="testIcon" text={tst_pkg_info.tst_count} />
								<Sign
									painted
									name="packageIcon"
									text={tst_pkg_info.pkg_count}
								/>
							</View>
						)}
						<TestsAndPackages of={tst_pkg_info} folds />
						<Turnaround of={item.tat} />
						{item.results && (
							<FileActionRow
								actions={files}
								urls={viewresult?.url ?? []}
								storing={storing}
								onView={() => setViewing(true)}
							/>
						)}
					</View>
				</ScrollView>
			) : (
				<NoRecords />
			)}
			{viewing && viewresult && (
				<ViewReport
					modalVisible
					data={viewresult}
					onCloseModal={() => setViewing(false)}
				/>
			)}
		</PageView>
	);
});

const Sign = ({
	name,
	text,
	painted,
}: {
	name: string;
	text?: string;
	painted?: boolean;
}) =>
	text ? (
		<View style={styles.sign}>
			<IKON
				name={name}
				width={20}
				height={20}
				{...(painted && { fill: theme.colors.primary })}
			/>
			<CText style={[styles.text, painted && styles.strong]}>{text}</CText>
		</View>
	) : null;

const styles = StyleSheet.create({
	page: { padding: 16 },
	panel: {
		gap: 14,
		padding: 16,
		borderRadius: 16,
		backgroundColor: theme.colors.white,
	},
	box: { padding: 12, borderRadius: 14 },
	facts: { gap: 12, backgroundColor: theme.colors.aliceBlue },
	counts: { backgroundColor: theme.colors.backgroundGreen },
	row: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "center",
		gap: 16,
	},
	sign: { flexDirection: "row", alignItems: "center", gap: 8 },
	text: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	strong: { fontFamily: theme.fontFamily.semiBold },
});
