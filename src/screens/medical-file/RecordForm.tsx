import { useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CInput } from "../../components/CInput";
import { CPicker } from "../../components/CPicker";
import { AttachmentCell } from "../../components/files/AttachmentCell";
import type { AttachmentRecord } from "../../components/files/useUploads";
import { HeaderTitle } from "../../components/LabFlow/HeaderTitle";
import { Loader } from "../../components/Loader";
import type { Option } from "../../components/lists/OptionSheet";
import { useAccount } from "../../components/records/usePatientRecords";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

/** The page of one record: what it is, its name, its files. */
export const RecordPage = observer(function RecordPage({
	title,
	foot,
	overlay,
	children,
}: {
	title: string;
	foot?: ReactNode;
	overlay?: ReactNode;
	children: ReactNode;
}) {
	const navigation = useNavigation();
	const account = useAccount();
	const [owner] = useState(account);
	// Whoever signs in over it finds nothing of the last person's.
	const isTheirs = account === owner;
	return (
		<SafeAreaView style={styles.page}>
			<HeaderTitle
				backButtonTitleColor={theme.colors.titleBlue}
				title={title}
				searchEnabled={false}
				onBackPress={() => navigation.goBack()}
			/>
			<AboveKeyboard style={styles.fill}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					showsVerticalScrollIndicator={false}
					contentContainerStyle={styles.content}
				>
					{isTheirs && children}
				</ScrollView>
				{isTheirs && foot && <View style={styles.foot}>{foot}</View>}
			</AboveKeyboard>
			{overlay}
		</SafeAreaView>
	);
});

export interface RecordFaults {
	reportType?: string;
	reportTypeFileName?: string;
	reportAttachments?: string;
}

/** What can be said of a record of either page. */
export const RecordFields = ({
	types = [],
	type,
	typeKey,
	onType,
	name,
	onName,
	files,
	onFiles,
	onUploading,
	faults,
}: {
	/** None where its kind has no types. */
	types?: Option[];
	type?: Option;
	/** Changes when the choice of a type begins anew; files on their way stay. */
	typeKey?: number;
	onType: (type?: Option) => void;
	name: string;
	onName: (name: string) => void;
	files: AttachmentRecord[];
	onFiles: (files: AttachmentRecord[]) => void;
	/** A record that is saved now would lack a file. */
	onUploading: (uploading: boolean) => void;
	faults: RecordFaults;
}) => (
	<>
		{types.length > 0 && (
			<CPicker
				key={typeKey}
				label={getString("radiology_type")}
				placeholder={getString("select")}
				list={types}
				selectedValue={type}
				showfulltext
				onDone={onType}
				errorMessage={faults.reportType}
			/>
		)}
		<CInput
			label={getString("fileName")}
			value={name}
			onChangeText={onName}
			errorMessage={faults.reportTypeFileName}
		/>
		<AttachmentCell
			previousAppointmentList={files}
			attachments={onFiles}
			onBusy={onUploading}
			reportAttachments={faults.reportAttachments}
		/>
	</>
);

/** Without the kinds of records nothing can be said of one: they are asked for again. */
export function NoCategories() {
	const { authentication } = useStores();
	const [loading, setLoading] = useState(false);
	async function again() {
		setLoading(true);
		const { error, message } = await authentication.getMasterData();
		setLoading(false);
		if (error) TOAST_REF.ShowToastFunction(message, 2000);
	}
	return loading ? (
		<Loader size="large" />
	) : (
		<APIErrorComponent fetchDataAgain={again} />
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	fill: { flex: 1 },
	content: { flexGrow: 1, gap: 20, padding: 20, paddingBottom: 32 },
	foot: {
		flexDirection: "row",
		gap: 12,
		paddingVertical: 12,
		paddingHorizontal: 20,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
	},
});
