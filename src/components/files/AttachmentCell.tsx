import { useEffect, useRef, useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { textStart } from "../../platform/direction";
import { takeOut } from "../../platform/layer/TouchPause";
import { theme } from "../../theme/theme";
import { isPdf } from "../../utility/fileTypes";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { FieldError } from "../FieldError";
import { Grid } from "../Grid";
import { IKON } from "../icons";
import { Loader } from "../Loader";
import { ProgressiveImage } from "../ProgressiveImage";
import { type AttachmentRecord, useUploads } from "./useUploads";
import { viewFile } from "./viewFile";

interface AttachmentCellProps {
	title?: string;
	/** What is there already; read once. */
	previousAppointmentList?: AttachmentRecord[];
	/** The whole list, after each change. */
	attachments: (list: AttachmentRecord[]) => void;
	/** Whether a file is on its way: a form that is sent now would lack it. */
	onBusy?: (busy: boolean) => void;
	/** What the form has to say about the files. */
	reportAttachments?: string;
	containerStyle?: StyleProp<ViewStyle>;
}

/** The files of a form: a tile that adds some, and those that are there. */
export function AttachmentCell({
	title,
	previousAppointmentList = [],
	attachments,
	onBusy,
	reportAttachments,
	containerStyle,
}: AttachmentCellProps) {
	const list = useRef([...previousAppointmentList]);
	const [shown, setShown] = useState(list.current);
	function change(next: AttachmentRecord[]) {
		list.current = next;
		setShown(next);
		attachments(next);
	}
	const uploads = useUploads({
		onAdded: (records) => change([...list.current, ...records]),
	});
	const { busy } = uploads;
	const tell = useRef(onBusy);
	tell.current = onBusy;
	useEffect(() => {
		tell.current?.(busy);
	}, [busy]);

	return (
		<View style={containerStyle}>
			<CText style={styles.title}>{title ?? getString("achment")}</CText>
			<View>
				<Grid columns={3}>
					<View style={styles.cell}>
						<Pressable
							accessibilityRole="button"
							onPress={uploads.open}
							style={({ pressed }) => [
								styles.file,
								styles.upload,
								pressed && styles.pressed,
							]}
						>
							<IKON name="uploadIcon" width={24} height={24} />
							<CText style={styles.uploadText}>{getString("upload")}</CText>
						</Pressable>
					</View>
					{shown.map((record, index) => (
						// biome-ignore lint/suspicious/noArrayIndexKey: two files may be alike in everything
						<View key={index} style={styles.cell}>
							<Pressable
								accessibilityRole="imagebutton"
								accessibilityLabel={record.file_nme || getString("view")}
								onPress={() =>
									viewFile({
										attachment: { name: record.file_nme, url: record.url },
									})
								}
								style={({ pressed }) => [
									styles.file,
									pressed && styles.pressed,
								]}
							>
								{isPdf(record.url) ? (
									<IKON name="PdfIcon" width={44} height={44} />
								) : (
									<ProgressiveImage
										source={{ uri: record.url }}
										thumbnailSource={ImageAssets.Attplaceholder}
										style={styles.picture}
										containerStyle={styles.picture}
									/>
								)}
							</Pressable>
							<Pressable
								accessibilityRole="button"
								accessibilityLabel={`${getString("delete")} ${record.file_nme ?? ""}`}
								hitSlop={10}
								onPress={() =>
									takeOut(() =>
										change(list.current.filter((one) => one !== record)),
									)
								}
								style={styles.badge}
							>
								<IKON name="redDleteIcon" width={10} height={12} />
							</Pressable>
						</View>
					))}
				</Grid>
				{busy && <Loader size="large" style={styles.busy} />}
			</View>
			<FieldError text={reportAttachments} />
			{uploads.sheets}
		</View>
	);
}

const styles = StyleSheet.create({
	title: {
		marginBottom: 4,
		fontSize: theme.fonts.font13,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	cell: { paddingTop: 10, paddingEnd: 10 },
	file: {
		height: 96,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.cardBorder,
		overflow: "hidden",
		backgroundColor: theme.colors.grey,
	},
	upload: {
		gap: 6,
		borderStyle: "dashed",
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.white,
	},
	uploadText: {
		color: theme.colors.blueText,
		textDecorationLine: "underline",
	},
	picture: { width: "100%", height: "100%" },
	pressed: { opacity: 0.7 },
	badge: {
		position: "absolute",
		top: 0,
		end: 0,
		width: 24,
		height: 24,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 12,
		backgroundColor: theme.colors.red,
	},
	busy: { backgroundColor: "rgba(255, 255, 255, 0.7)" },
});
