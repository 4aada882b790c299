import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import type { FileActions } from "../../components/files/fileActions";
import { getString } from "../../utility/language";
import { look } from "./styles";

/** Keeps the paper of a prescription on the device, and shows it. */
export const DownloadPrescription = ({
	files,
	url,
}: {
	files: FileActions;
	url?: string;
}) => (
	<View style={look.foot}>
		<CommonButton
			title={getString("download_label")}
			onPress={() =>
				files.download(url, {
					folder: "/Medical Prescription",
					fileName: "/Medical Prescription",
					stored: "prescriptiondwnloadsuces",
					viewAfter: 1000,
				})
			}
			style={styles.button}
		/>
	</View>
);

const styles = StyleSheet.create({
	button: { marginBottom: 0 },
});
