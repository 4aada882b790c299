import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
} from "react-native";
import { textStart } from "../../platform/direction";
import type {
	AppointmentRecord,
	AttachmentEntry,
} from "../../services/appointments";
import { theme } from "../../theme/theme";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { Grid } from "../Grid";
import { IKON } from "../icons";
import { FileTile } from "./FileTile";
import { ReportAttachment } from "./ReportAttachment";
import { SourceButton } from "./SourceButton";

interface ReportsListViewProps {
	drugHistory: AttachmentEntry[];
	utid?: string;
	/** Shown for a lab's visit as well. */
	isForBloodDonation?: boolean;
	/** The number 0 is a visit that lies ahead. */
	appointmentStatus?: AppointmentRecord["status"];
	/** Files can be added and removed. */
	upcoming?: boolean;
	attachmentLabel?: boolean;
	showAttachemntLabel?: boolean;
	title?: string;
	titleStyle?: StyleProp<TextStyle>;
	uploadReport?: () => void;
	uploadFromTalvo?: () => void;
	/** Without it nobody's medical file can be chosen from. */
	relationId?: unknown;
	medicalreportList?: AttachmentEntry[];
	deleteAttachment?: (entry: AttachmentEntry, fromMedicalFile: boolean) => void;
}

/** The files of a booking. The owner keeps the lists, and does what they ask for. */
export function ReportsListView({
	drugHistory = [],
	medicalreportList = [],
	appointmentStatus,
	upcoming,
	deleteAttachment,
	...view
}: ReportsListViewProps) {
	if (view.utid === USER_TYPE.LAB && !view.isForBloodDonation) return null;
	const ahead = appointmentStatus === 0;
	const titled =
		ahead ||
		drugHistory.length > 0 ||
		(view.attachmentLabel && view.showAttachemntLabel);

	const heading =
		titled &&
		(view.attachmentLabel ? (
			<CText accessibilityRole="header" style={styles.heading}>
				{getString("Attachment") || "Attachment"}
				<Text style={styles.optional}>{` ${getString("optional")}`}</Text>
			</CText>
		) : (
			<CText
				accessibilityRole="header"
				style={[styles.reports, view.titleStyle]}
			>
				{view.title || getString("report")}
			</CText>
		));
	const chosen = medicalreportList.length > 0 && (
		<Grid columns={3}>
			{medicalreportList.map((entry, index) => (
				<FileTile
					// biome-ignore lint/suspicious/noArrayIndexKey: a visit can bring one report twice
					key={index}
					name={entry.file_nme}
					url={entry.url || entry.link}
					onDelete={() => deleteAttachment?.(entry, true)}
				/>
			))}
		</Grid>
	);
	const own = (
		<Grid columns={3}>
			{drugHistory
				.filter(({ link }) => link)
				.map((entry, index) => (
					<ReportAttachment
						key={entry.id ?? index}
						item={entry}
						upcoming={upcoming}
						deleteAttachment={() => deleteAttachment?.(entry, false)}
					/>
				))}
		</Grid>
	);

	if (upcoming)
		return (
			<View style={styles.block}>
				{heading}
				<SourceButton
					source="medicalFile"
					onPress={() => view.relationId && view.uploadFromTalvo?.()}
				/>
				{chosen}
				<SourceButton source="device" onPress={() => view.uploadReport?.()} />
				{own}
			</View>
		);
	return (
		<View style={styles.block}>
			<View style={styles.row}>
				{heading}
				{ahead && view.uploadReport && (
					<Pressable
						accessibilityRole="button"
						onPress={view.uploadReport}
						style={({ pressed }) => [styles.link, pressed && styles.pressed]}
					>
						<IKON name="PinIcon" width={15} height={15} />
						<Text allowFontScaling={false} style={styles.linkText}>
							{`  ${getString("uploadreport")}  `}
						</Text>
					</Pressable>
				)}
			</View>
			{chosen}
			{own}
		</View>
	);
}

const styles = StyleSheet.create({
	block: { gap: 8 },
	row: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
	},
	heading: {
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	optional: { fontFamily: theme.fontFamily.light },
	reports: { fontFamily: theme.fontFamily.medium, textAlign: textStart },
	link: { flexDirection: "row", alignItems: "center", minHeight: 44 },
	linkText: {
		color: theme.colors.blueText,
		textDecorationLine: "underline",
	},
	pressed: { opacity: 0.6 },
});
