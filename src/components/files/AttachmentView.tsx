import { StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import type { AttachmentEntry } from "../../services/appointments";
import { theme } from "../../theme/theme";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { Grid } from "../Grid";
import { ReportAttachment } from "./ReportAttachment";

interface AttachmentViewProps {
	attachments?: AttachmentEntry[];
	utid?: string;
	title?: string;
	/** A press stores the file as well. */
	isFromMyReports?: boolean;
	downloadMedicalReport?: (
		url: string | undefined,
		folder: string,
		fileName: string,
		description: string,
	) => void;
}

/** The files that a visit has brought. */
export function AttachmentView({
	attachments = [],
	utid,
	title,
	isFromMyReports,
	downloadMedicalReport,
}: AttachmentViewProps) {
	if (!attachments.length) return null;
	return (
		<View>
			<CText accessibilityRole="header" style={styles.title}>
				{title || getString(utid === USER_TYPE.LAB ? "labreports" : "achment")}
			</CText>
			<Grid columns={3}>
				{attachments.map((item, index) => (
					<ReportAttachment
						// biome-ignore lint/suspicious/noArrayIndexKey: the files of a visit keep their places
						key={index}
						item={item}
						isFromMyReports={isFromMyReports}
						downloadMedicalReport={() =>
							downloadMedicalReport?.(
								item.link,
								"/Lab Reports",
								"/Lab technician report",
								"Image",
							)
						}
					/>
				))}
			</Grid>
		</View>
	);
}

const styles = StyleSheet.create({
	title: {
		fontSize: 14,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
