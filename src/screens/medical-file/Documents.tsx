import type { RouteProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { FlatList, Pressable, StyleSheet } from "react-native";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { CText } from "../../components/CText";
import {
	FileActionRow,
	FileChoice,
} from "../../components/files/FileActionRow";
import {
	createFileActions,
	type Storing,
} from "../../components/files/fileActions";
import { IKON } from "../../components/icons";
import { SearchInput } from "../../components/lists/SearchInput";
import { NoRecords } from "../../components/records/NoRecords";
import { PatientRecordsPage } from "../../components/records/PatientRecordsPage";
import { ReportCard } from "../../components/records/ReportCard";
import { usePatientRecords } from "../../components/records/usePatientRecords";
import type { RouteParams } from "../../navigation/params";
import { navigate } from "../../navigation/service";
import type { CaseReportRecord, SickLeaveRecord } from "../../services/family";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { contains } from "../../utility/typedText";

/** Documents as cards, with what can be done with their files. */
function Documents<T extends SickLeaveRecord>({
	records,
	storing,
	head,
	children,
}: {
	records: T[];
	storing?: Storing;
	head?: ReactNode;
	/** Below the files of one. */
	children?: (record: T) => ReactNode;
}) {
	const [actions] = useState(createFileActions);
	return (
		<AboveKeyboard style={styles.page}>
			{head}
			<FlatList
				data={records}
				keyExtractor={(_, index) => String(index)}
				keyboardShouldPersistTaps="handled"
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
				ListEmptyComponent={<NoRecords />}
				renderItem={({ item }) => (
					<ReportCard record={item}>
						<FileActionRow
							actions={actions}
							urls={item.url}
							storing={storing}
							about={item.name}
						/>
						{children?.(item)}
					</ReportCard>
				)}
			/>
			<FileChoice actions={actions} />
		</AboveKeyboard>
	);
}

/** What doctors found, to be searched by their names. */
export const CaseReport = observer(function CaseReports({
	route,
}: {
	route: RouteProp<RouteParams, "CaseReport">;
}) {
	const { patients } = useStores();
	const records = usePatientRecords(route.params, ({ rel_id }) =>
		patients.getCaseReport({ rel_id }),
	);
	return (
		<PatientRecordsPage
			pageTitle={getString("c_rpt") || "Case Report"}
			records={records}
		>
			{(reports) => <SearchedReports reports={reports} />}
		</PatientRecordsPage>
	);
});

function SearchedReports({ reports }: { reports: CaseReportRecord[] }) {
	const [text, setText] = useState("");
	return (
		<Documents
			records={reports.filter(({ name }) => !text || contains(name, text))}
			head={
				<SearchInput
					icon="searchBtnIcon"
					placeholder={getString("srch_rpt") || "Search Report"}
					value={text}
					onChangeText={setText}
					boxStyle={styles.search}
				/>
			}
		>
			{({ chat_his, apnt_id, uid, name }) =>
				chat_his ? (
					<ChatHistory
						onPress={() =>
							navigate("Chat", {
								roomId: apnt_id,
								isHistory: true,
								doctorDetails: { uid, nme: name },
							})
						}
					/>
				) : null
			}
		</Documents>
	);
}

/** What was written during a consultation. */
export const ChatHistory = ({ onPress }: { onPress: () => void }) => (
	<Pressable
		accessibilityRole="button"
		onPress={onPress}
		style={({ pressed }) => [styles.chat, pressed && styles.pressed]}
	>
		<IKON name="chathistryIcon" width={20} height={20} />
		<CText style={styles.chatText}>{getString("chatHistry")}</CText>
	</Pressable>
);

/** Certificates for school or an employer. */
export const SickLeave = observer(function SickLeaves({
	route,
}: {
	route: RouteProp<RouteParams, "SickLeave">;
}) {
	const { patients } = useStores();
	const records = usePatientRecords(route.params, ({ rel_id }) =>
		patients.getSickLeave({ rel_id }),
	);
	return (
		<PatientRecordsPage
			pageTitle={getString("s_lve") || "Sick Leave"}
			records={records}
		>
			{(certificates) => (
				<Documents
					records={certificates}
					storing={{ folder: "/Sick Leave", fileName: "/Sick Leave" }}
				/>
			)}
		</PatientRecordsPage>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1 },
	search: {
		marginTop: 14,
		marginHorizontal: 16,
		marginBottom: 0,
		backgroundColor: theme.colors.white,
	},
	list: { gap: 12, padding: 16, paddingBottom: 30 },
	chat: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minHeight: 45,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	pressed: { opacity: 0.6 },
	chatText: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.titleBlue,
	},
});
