import { ScrollView, StyleSheet, View } from "react-native";
import { CardButton } from "../../components/CardButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { ReportFact } from "../../components/records/ReportCard";
import { Sheet } from "../../components/Sheet";
import { SheetTitle } from "../../components/SheetTitle";
import { useWindow } from "../../platform/window";
import type {
	LabAppointmentInfoRow,
	LabResultFiles,
	LabResultRecord,
	LabTestPackageInfo,
} from "../../services/family";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { isFilled } from "./parts";
import { TestsAndPackages } from "./TestsAndPackages";

/** What a lab visit has covered. Its cross and its buttons are the ways out. */
export const LabTestDetailsModal = ({
	isVisible,
	readResult,
	labReport,
	apnt_info = [],
	tst_pkg_info,
	onClose,
	onDisplayInnerViewResult,
	onReview,
}: {
	isVisible: boolean;
	/** The consultation in which a doctor looks at the result. */
	readResult?: LabResultRecord["read_result"];
	labReport?: LabResultFiles;
	apnt_info?: LabAppointmentInfoRow[];
	tst_pkg_info?: LabTestPackageInfo;
	onClose: () => void;
	onDisplayInnerViewResult: () => void;
	onReview: () => void;
}) => (
	<Sheet
		visible={isVisible}
		place="center"
		closesBy={[]}
		style={{ maxHeight: useWindow().height / 1.2 }}
	>
		<SheetTitle
			head={
				<View style={styles.head}>
					<IKON name="labDetailIcon" width={18} height={18} />
					<CText accessibilityRole="header" style={styles.title}>
						{getString("details")}
					</CText>
				</View>
			}
			wayLabel="close"
			onClose={onClose}
			style={styles.top}
		/>
		<ScrollView contentContainerStyle={styles.content}>
			<View style={styles.box}>
				{apnt_info.map((row, index) => (
					// biome-ignore lint/suspicious/noArrayIndexKey: the rows keep their places
					<ReportFact key={index} row={row} />
				))}
			</View>
			<TestsAndPackages of={tst_pkg_info} />
			<View style={styles.buttons}>
				{isFilled(labReport) && (
					<CardButton
						tall
						title={getString("view_result")}
						onPress={onDisplayInnerViewResult}
						style={styles.view}
					/>
				)}
				{isFilled(readResult) && (
					<CardButton
						tall
						outlined
						title={getString("review_result") || "Review result"}
						onPress={onReview}
						style={styles.review}
					/>
				)}
			</View>
		</ScrollView>
	</Sheet>
);

const styles = StyleSheet.create({
	top: { paddingVertical: 8 },
	head: { flexDirection: "row", alignItems: "center", gap: 8 },
	title: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	content: { gap: 14, padding: 16, paddingTop: 0, paddingBottom: 24 },
	box: {
		gap: 12,
		padding: 12,
		borderRadius: 14,
		backgroundColor: theme.colors.aliceBlue,
	},
	buttons: { flexDirection: "row", gap: 10, marginTop: 6 },
	view: { flexGrow: 1.4, flexBasis: 0 },
	review: { flexGrow: 1, flexBasis: 0 },
});
