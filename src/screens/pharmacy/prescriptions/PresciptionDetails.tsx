import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { createFileActions } from "../../../components/files/fileActions";
import { Loader } from "../../../components/Loader";
import { PageView } from "../../../components/PageView";
import type { RouteParams } from "../../../navigation/params";
import type { PrescriptionRecord } from "../../../services/family";
import { shownType } from "../../../utility/fileTypes";
import { getString } from "../../../utility/language";
import { ShownFile } from "../../web/ShownFile";
import { useShownFile } from "../../web/useShownFile";
import { DownloadPrescription } from "../DownloadPrescription";

interface PageProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: { prescription?: PrescriptionRecord } };
}

/** A prescription as it was written. Another one is another page. */
export const PresciptionDetails = ({
	navigation,
	route: { params: { prescription = {} } = {} },
}: PageProps) => (
	<Paper
		key={prescription.prescription_url}
		prescription={prescription}
		navigation={navigation}
	/>
);

const Paper = observer(function Paper({
	navigation,
	prescription: { prescription_url = "", downLnk, fromMedicalFile },
}: {
	navigation: PageProps["navigation"];
	prescription: PrescriptionRecord;
}) {
	// A signed address ends with its signature, and says nothing of the file.
	const type =
		prescription_url && (shownType(prescription_url) || "application/pdf");
	const { covered, leave } = useShownFile(navigation, prescription_url, type);
	const [files] = useState(createFileActions);
	return (
		<PageView
			pageTitle={getString("prescription_details")}
			enableCross
			bgWhiteColor
			addBackClick
			backClick={leave}
		>
			<ShownFile url={prescription_url} type={type} covered={covered} />
			{!fromMedicalFile && <DownloadPrescription files={files} url={downLnk} />}
			{files.busy && <Loader size="large" style={styles.busy} />}
		</PageView>
	);
});

const styles = StyleSheet.create({
	busy: { backgroundColor: "rgba(255, 255, 255, 0.7)" },
});
