import { observer } from "mobx-react-lite";
import { useId } from "react";
import { StyleSheet, Text, View } from "react-native";
import { FileTile } from "../../components/files/FileTile";
import { SourceButton } from "../../components/files/SourceButton";
import { useUploads } from "../../components/files/useUploads";
import { Grid } from "../../components/Grid";
import { Loader } from "../../components/Loader";
import { navigate } from "../../navigation/service";
import { useStores } from "../../stores/context";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import type { CheckoutState } from "./state";
import { cards } from "./styles";

export const takesFiles = ({ service, isForVaccine }: CheckoutState) =>
	!isForVaccine &&
	service !== Service.PRE_EMPLOYMENT &&
	service !== Service.MULTI_LAB;

/** Reports and pictures for the provider, of the medical file or of the device. */
export const AttachmentsView = observer(function AttachmentsView({
	state,
}: {
	state: CheckoutState;
}) {
	const { bookings } = useStores();
	const { patientData } = bookings.selectedPatientDetails;
	const page = useId();
	const uploads = useUploads({
		onAdded(records) {
			if (state.uploading === page)
				state.attachmentList = [...state.attachmentList, ...records];
		},
		onBusy(busy) {
			if (busy) state.uploading = page;
			else if (state.uploading === page) state.uploading = undefined;
		},
		// Another time may be chosen meanwhile.
		outlives: true,
	});

	function uploadFromTalvo() {
		if (!patientData?.rel_id)
			return TOAST_REF.ShowToastFunction(
				getString("please_select_or_add_patient"),
				3000,
			);
		navigate("SelectPrescriptionModal", { selectedPatient: patientData });
	}

	return (
		<View style={[cards.card, styles.card]}>
			<Text
				allowFontScaling={false}
				accessibilityRole="header"
				style={cards.title}
			>
				{getString("achment")}
				<Text style={cards.text}>{` ${getString("optional")}`}</Text>
			</Text>
			<SourceButton source="medicalFile" onPress={uploadFromTalvo} />
			<Grid columns={4}>
				{bookings.getMedicalReportList.map((report, index) => (
					<FileTile
						// biome-ignore lint/suspicious/noArrayIndexKey: two reports may be alike in everything
						key={index}
						name={report.file_nme}
						url={report.url}
						onDelete={() =>
							bookings.setmedicalReportList(
								bookings.getMedicalReportList.filter((one) => one !== report),
							)
						}
					/>
				))}
			</Grid>
			<SourceButton
				source="device"
				onPress={() => state.uploading || uploads.open()}
			/>
			<Grid columns={4}>
				{state.attachmentList.map((file, index) => (
					<FileTile
						// biome-ignore lint/suspicious/noArrayIndexKey: two files may be alike in everything
						key={index}
						name={file.file_nme}
						url={file.url}
						onDelete={() => {
							state.attachmentList = state.attachmentList.filter(
								(one) => one !== file,
							);
						}}
					/>
				))}
			</Grid>
			{(state.uploading || uploads.busy) && (
				<Loader size="large" style={styles.busy} />
			)}
			{uploads.sheets}
		</View>
	);
});

const styles = StyleSheet.create({
	card: { gap: 10, overflow: "hidden" },
	busy: { backgroundColor: "rgba(255, 255, 255, 0.7)" },
});
