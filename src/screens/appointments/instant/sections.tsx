import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { FoldLink } from "../../../components/FoldLink";
import { ReportsListView } from "../../../components/files/ReportsListView";
import { IKON } from "../../../components/icons";
import { AudioPlayer } from "../../../components/voice/AudioPlayer";
import { useAnnounced } from "../../../platform/screenReader/useAnnounced";
import type { InstantConsultationRecord } from "../../../services/bookings";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";
import type { InstantRequest } from "./request";

interface Section {
	data: InstantConsultationRecord;
}

export function WaitingForAcceptanceText({ data }: Section) {
	useAnnounced(data.status_msg);
	return (
		<CText accessibilityLiveRegion="polite" style={styles.status}>
			{data.status_msg}
		</CText>
	);
}

export const ConsultationServiceSection = ({ data }: Section) => (
	<View style={[cards.card, cards.row]}>
		<IKON name="newInstuntIcon" width={30} height={30} />
		<View style={cards.fill}>
			<CText style={cards.value}>{data.typeOfConsultation}</CText>
			<CText style={cards.label}>{data.providingService}</CText>
		</View>
		<CText style={cards.link}>
			{["(", data.duration || "15", getString("min"), ")"].join(" ")}
		</CText>
	</View>
);

/** For whom it is, and what they want the doctor to know; it can be added to until the end. */
export const PatientDetailsSection = observer(function PatientDetailsSection({
	request,
	uploadReport,
	UploadFromTalvo,
}: {
	request: InstantRequest;
	uploadReport: () => void;
	UploadFromTalvo: () => void;
}) {
	const { bookings } = useStores();
	const { note, sending, unsent } = request.words;
	const isUnsent = Boolean(unsent.text || unsent.note);
	// Whoever is led here from the page before must see it.
	const [open, setOpen] = useState(isUnsent);
	const { name, relation, reason, reson_att, curr_med_att } =
		request.record ?? {};
	return (
		<View style={cards.card}>
			<CText accessibilityRole="header" style={cards.title}>
				{getString("patient_details")}
			</CText>
			<View style={styles.patient}>
				<CText style={cards.value}>
					{[name, relation && `(${relation})`].filter(Boolean).join("  ")}
				</CText>
			</View>
			{open && (
				<View style={styles.notes}>
					<AudioPlayer
						symptomReason={unsent.text?.[2] ?? reason}
						note={note}
						storedNote={reson_att}
						updateReasons={request.updateReasons}
					/>
					{isUnsent && !sending && (
						<Pressable
							accessibilityRole="button"
							onPress={request.sendAgain}
							style={({ pressed }) => [styles.again, pressed && cards.pressed]}
						>
							<CText style={cards.link}>{getString("msg_not_sent")}</CText>
						</Pressable>
					)}
					<ReportsListView
						drugHistory={curr_med_att ?? []}
						medicalreportList={bookings.getMedicalReportList}
						utid={USER_TYPE.DOCTOR}
						appointmentStatus={0}
						upcoming
						attachmentLabel
						showAttachemntLabel
						relationId={{}}
						uploadReport={uploadReport}
						uploadFromTalvo={UploadFromTalvo}
						deleteAttachment={request.remove}
					/>
				</View>
			)}
			<FoldLink
				title={getString(open ? "hide_detail" : "showdetails")}
				open={open}
				onPress={() => setOpen(!open)}
			/>
		</View>
	);
});

/** What is told when nobody was free. */
export const InfoNoteSection = ({ data }: Section) => (
	<View style={[cards.row, styles.note]}>
		<IKON name="newInfo" width={20} height={20} fill="red" />
		<CText style={[styles.noteText, cards.fill]}>{data.infoNote}</CText>
	</View>
);

/** What can be pressed, on a band of its own below the page. */
export const Foot = ({ children }: { children: ReactNode }) => (
	<View style={styles.foot}>{children}</View>
);

/** The band has room of its own. */
export const inFoot = { marginBottom: 0 };

const styles = StyleSheet.create({
	status: {
		fontSize: 17,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	patient: {
		marginTop: 12,
		paddingHorizontal: 14,
		paddingVertical: 10,
		borderRadius: 12,
		backgroundColor: theme.colors.aliceBlue,
	},
	notes: { gap: 16, marginTop: 16 },
	again: { justifyContent: "center", minHeight: 44 },
	note: {
		padding: 14,
		borderRadius: 14,
		backgroundColor: "#FFF0D1",
	},
	noteText: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.titleBlue,
	},
	foot: {
		gap: 10,
		paddingHorizontal: 16,
		paddingVertical: 14,
		backgroundColor: theme.colors.white,
	},
});
