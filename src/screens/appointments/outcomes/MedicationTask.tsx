import { ScrollView, StyleSheet, Text, View } from "react-native";
import { AttachmentView } from "../../../components/files/AttachmentView";
import { useWindow } from "../../../platform/window";
import type {
	AttachmentEntry,
	Medication,
} from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

interface MedicationTaskProps {
	medication?: Medication[];
	attachments?: AttachmentEntry[];
	utid?: string;
}

/** Whether there is a case report to read. */
export const hasReport = ({
	medication,
	attachments,
}: Pick<MedicationTaskProps, "medication" | "attachments">) =>
	Boolean(medication?.length || attachments?.length);

/** What a doctor has found and prescribed, with the files; the content of a sheet. */
export function MedicationTask({
	medication,
	attachments,
	utid,
}: MedicationTaskProps) {
	const { height } = useWindow();
	if (!hasReport({ medication, attachments })) return null;
	return (
		<ScrollView
			showsVerticalScrollIndicator={false}
			style={{ maxHeight: height / 1.6 }}
			contentContainerStyle={styles.content}
		>
			<Text
				accessibilityRole="header"
				allowFontScaling={false}
				style={cards.title}
			>
				{getString("medic_tion")}
			</Text>
			<MedicationView medication={medication} />
			<AttachmentView attachments={attachments} utid={utid} />
		</ScrollView>
	);
}

export const MedicationView = ({
	medication = [],
}: {
	medication?: Medication[];
}) =>
	medication.map(({ title, desc }, index) => (
		// biome-ignore lint/suspicious/noArrayIndexKey: the entries of a report keep their places
		<View key={index} style={styles.entry}>
			<Text allowFontScaling={false} style={cards.value}>
				{title}
			</Text>
			{desc?.length ? (
				<View style={styles.box}>
					{typeof desc === "string" ? (
						<Text allowFontScaling={false} style={cards.label}>
							{desc}
						</Text>
					) : (
						desc.map((part, at) => (
							// biome-ignore lint/suspicious/noArrayIndexKey: they are numbered
							<View key={at}>
								<Text allowFontScaling={false} style={cards.label}>
									{`${at + 1}.  ${part.title ?? ""}`}
								</Text>
								{part.value?.map((line) => (
									<Text
										key={line}
										allowFontScaling={false}
										style={[cards.label, styles.line]}
									>
										{line}
									</Text>
								))}
							</View>
						))
					)}
				</View>
			) : null}
		</View>
	));

const styles = StyleSheet.create({
	content: { gap: 12, padding: 15, paddingTop: 0, paddingBottom: 32 },
	entry: { gap: 6 },
	box: {
		gap: 8,
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.lightGreyBlue,
	},
	line: { paddingStart: 20, color: theme.colors.titleBlue },
});
