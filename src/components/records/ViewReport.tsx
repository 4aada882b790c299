/*
 * Shows the files of one result in a sheet: a heading, the patient, a count and a grid of tiles,
 * three to a row. The owner decides whether the sheet is visible, and `onCloseModal` is the
 * request to hide it. That callback is handed down as `dismissPopup`, so that a pressed tile can
 * ask for the sheet to close and then pass its file to `viewFile`.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { textStart } from "../../platform/direction";
import type { LabResultFiles, ResultAttachment } from "../../services/family";
import { theme } from "../../theme/theme";
import { isPdf } from "../../utility/fileTypes";
import { getString } from "../../utility/language";
import { CModal } from "../CModal";
import { CText } from "../CText";
import { viewFile } from "../files/viewFile";
import { Grid } from "../Grid";
import { IKON } from "../icons";
import { ProgressiveImage } from "../ProgressiveImage";

/** The files of one result, and whose it is. */
export const ViewReport = ({
	modalVisible,
	onCloseModal,
	data: {
		report_title,
		pat_name,
		rel_label,
		rel_id,
		results_header,
		count,
		att = [],
	},
}: {
	modalVisible: boolean;
	/** Also before a file opens: sheets lie above every page. */
	onCloseModal: () => void;
	/**
	 * `count` is shown as it comes and is not compared with the length of `att`, so the two need
	 * not agree. A missing `att` is read as an empty list, and the grid is then left out along
	 * with its title.
	 */
	data: LabResultFiles;
}) => (
	<CModal isVisible={modalVisible} onClose={onCloseModal}>
		<View style={styles.panel}>
			<CText accessibilityRole="header" style={styles.title}>
				{report_title}
			</CText>
			<View style={styles.patient}>
				<CText style={styles.strong}>{pat_name}</CText>
				<View style={styles.row}>
					<CText style={styles.label}>{rel_label}</CText>
					<CText style={styles.strong}>{rel_id}</CText>
				</View>
				<View style={styles.results}>
					<View style={styles.row}>
						<IKON name="reports_Ikon" width={20} height={20} />
						<View style={styles.fill}>
							<CText style={styles.strong}>{results_header}</CText>
						</View>
						<CText style={styles.strong}>{count}</CText>
					</View>
					{att.length > 0 && (
						<ViewAttachementList
							title={getString("pkg_rslt") || "Package Results"}
							drugHistory={att}
							dismissPopup={onCloseModal}
						/>
					)}
				</View>
			</View>
		</View>
	</CModal>
);

/**
 * The component has a name and is the default too, so either form of import gets the same one.
 */
export default ViewReport;

const ViewAttachementList = ({
	title,
	drugHistory,
	dismissPopup,
}: {
	title: string;
	/**
	 * The attachments of the result, whatever the name says. The caller checks that there is at
	 * least one; an empty list would leave the title standing alone.
	 */
	drugHistory: ResultAttachment[];
	dismissPopup: () => void;
}) => (
	<View>
		<CText style={styles.label}>{title}</CText>
		<Grid columns={3}>
			{drugHistory.map((item, index) => (
				<ViewAttachement
					// biome-ignore lint/suspicious/noArrayIndexKey: a result may name one file twice
					key={index}
					item={item}
					dismissPopup={dismissPopup}
				/>
			))}
		</Grid>
	</View>
);

function ViewAttachement({
	item: { link, filename },
	dismissPopup,
}: {
	item: ResultAttachment;
	dismissPopup: () => void;
}) {
	// A file without a link can be neither shown nor opened, so it gets no tile. A missing
	// `filename` is no obstacle: the label falls back to a general word.
	if (!link) return null;
	return (
		<Pressable
			accessibilityRole="imagebutton"
			accessibilityLabel={filename || getString("view")}
			onPress={() => {
				dismissPopup();
				// The address is the same `link` that `isPdf` judged for the tile; `filename`
				// plays no part in choosing between icon and picture.
				viewFile({ attachment: { name: filename, url: link } });
			}}
			style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
		>
			{isPdf(link) ? (
				<IKON name="PdfIcon" width={44} height={44} />
			) : (
				<ProgressiveImage
					source={{ uri: link }}
					thumbnailSource={ImageAssets.Attplaceholder}
					style={styles.picture}
					containerStyle={styles.picture}
				/>
			)}
		</Pressable>
	);
}

/**
 * `tile` has a fixed height and clips its content. `picture` fills it by percentages, so it
 * depends on that height, and the clipping gives it the rounded corners.
 */
const styles = StyleSheet.create({
	panel: { gap: 14, padding: 20 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	patient: {
		gap: 10,
		padding: 14,
		borderRadius: 14,
		backgroundColor: theme.colors.backgroundGreen,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	fill: { flex: 1 },
	label: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	strong: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	results: {
		gap: 12,
		padding: 14,
		borderRadius: 14,
		backgroundColor: theme.colors.white,
	},
	tile: {
		height: 84,
		marginTop: 10,
		marginEnd: 10,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
		overflow: "hidden",
	},
	pressed: { opacity: 0.7 },
	picture: { width: "100%", height: "100%" },
});
