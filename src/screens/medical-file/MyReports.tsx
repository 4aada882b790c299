import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { Busy } from "../../components/Busy";
import { CText } from "../../components/CText";
import { AttachmentView } from "../../components/files/AttachmentView";
import { ActionBox } from "../../components/files/FileActionRow";
import {
	createFileActions,
	type FileActions,
	type Storing,
} from "../../components/files/fileActions";
import { viewFile } from "../../components/files/viewFile";
import { Loader } from "../../components/Loader";
import { NextPage } from "../../components/lists/NextPage";
import { NoRecords } from "../../components/records/NoRecords";
import { useAccount } from "../../components/records/usePatientRecords";
import { SearchToolbar } from "../../components/toolbar/SearchToolbar";
import type { RouteParams } from "../../navigation/params";
import { navigate } from "../../navigation/service";
import { isRTL, textStart } from "../../platform/direction";
import type { ReportsRecord } from "../../services/family";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { LOG_EVENT } from "../../utility/analytics";
import { labelled } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { createReports } from "./createReports";
import { ChatHistory } from "./Documents";

interface PageProps {
	navigation: NavigationProp<RouteParams>;
}

/** A search waits until the typing pauses. */
const PAUSE = 800;

/** Every appointment of the account that has ended, with its papers. */
export const MyReports = observer(function MyReports({
	navigation,
}: PageProps) {
	const account = useAccount();
	// Whoever signs in next begins anew.
	return account ? (
		<Reports key={account} navigation={navigation} />
	) : (
		<View style={styles.page} />
	);
});

const Reports = observer(function Reports({ navigation }: PageProps) {
	const stores = useStores();
	const [list] = useState(() => createReports(stores));
	const [actions] = useState(createFileActions);
	const [typed, setTyped] = useState("");
	const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
	useEffect(() => {
		list.begin();
		return () => clearTimeout(waiting.current);
	}, [list]);

	function search(text: string) {
		setTyped(text);
		clearTimeout(waiting.current);
		if (text) waiting.current = setTimeout(() => list.search(text), PAUSE);
		else list.search("");
	}

	const { searched, problem } = list;
	return (
		<AboveKeyboard style={styles.page}>
			<SearchToolbar
				title={getString("my_Reports")}
				placeholder={getString("myreportsearchtxt")}
				value={typed}
				navigation={navigation}
				onSearch={search}
			/>
			<View style={styles.content}>
				{list.loading ? (
					<Loader size="large" />
				) : problem !== undefined ? (
					<APIErrorComponent
						message={problem}
						fetchDataAgain={() =>
							searched ? list.search(searched) : list.begin()
						}
					/>
				) : (
					<FlatList
						data={list.records.slice()}
						keyExtractor={({ apnt_id }, index) => `${apnt_id} ${index}`}
						keyboardShouldPersistTaps="handled"
						bounces={false}
						showsVerticalScrollIndicator={false}
						contentContainerStyle={styles.list}
						onEndReachedThreshold={0.1}
						onEndReached={list.more}
						ListEmptyComponent={
							<NoRecords text={getString("no_records_found")} />
						}
						ListFooterComponent={
							<NextPage loading={list.fetching === "more"} />
						}
						renderItem={({ item }) => <Report item={item} actions={actions} />}
					/>
				)}
			</View>
			{(actions.busy || list.fetching === "search") && <Busy />}
		</AboveKeyboard>
	);
});

const VIDEO = "ST1";
/** Of a consultation whose chat can be read. */
const ENDED = 4;
/** The server sends it in the language of the layout. */
const TRAVEL = isRTL ? "شهادة سفر" : "Travel Certificate";

const stored = "reportdwnloadsuces";
const report: Storing = {
	folder: "/Medical Reports",
	fileName: "/Medical report",
	stored,
};
const certificate: Storing = {
	folder: "/Travel Certificates",
	fileName: "/Travel certificate",
	stored,
};

const Report = ({
	item: { stid, status, e_info, apnt_id, date_time, em, p_details = [] },
	actions,
}: {
	item: ReportsRecord;
	actions: FileActions;
}) => (
	<View style={styles.card}>
		<View>
			<CText style={styles.name}>{e_info?.name}</CText>
			<CText style={styles.text}>
				{labelled(getString("booking_Id"), apnt_id)}
			</CText>
			<CText style={styles.text}>
				{labelled(
					getString(stid === VIDEO ? "vidconsulslot" : "hmevisitslot"),
					date_time,
				)}
			</CText>
		</View>
		{p_details.map(({ name, med_report, attachments = [] }, index) => (
			// biome-ignore lint/suspicious/noArrayIndexKey: the people of a visit keep their places
			<View key={index} style={styles.patient}>
				<CText style={styles.strong}>
					{[getString("patient"), name].join(" ")}
				</CText>
				<Paper
					name={getString("medicalreport")}
					link={med_report}
					view="view_report"
					download="download_report"
					onDownload={(link) => actions.download(link, report)}
				/>
				{attachments.map(({ title, files = [] }, at) =>
					title === TRAVEL ? (
						files.map(({ link }, place) => (
							<Paper
								// biome-ignore lint/suspicious/noArrayIndexKey: the files of a visit keep their places
								key={`${at} ${place}`}
								name={title}
								link={link}
								view="view_cert"
								download="download_cert"
								onDownload={(url) => actions.download(url, certificate)}
							/>
						))
					) : (
						<AttachmentView
							// biome-ignore lint/suspicious/noArrayIndexKey: the files of a visit keep their places
							key={at}
							isFromMyReports
							title={title}
							attachments={files}
							downloadMedicalReport={(url, folder, fileName) =>
								actions.download(url, {
									folder,
									fileName,
									description: "Image",
									stored,
									askFirst: false,
								})
							}
						/>
					),
				)}
			</View>
		))}
		{stid === VIDEO && status === ENDED && (
			<ChatHistory
				onPress={() => {
					const isHistory = true;
					LOG_EVENT("event_chat_history", {
						doctor_details: em,
						room_id: apnt_id,
						isHistory,
					});
					navigate("Chat", { doctorDetails: em, roomId: apnt_id, isHistory });
				}}
			/>
		)}
	</View>
);

/** One paper, to look at or to keep; nothing where there is none. */
const Paper = ({
	name,
	link,
	view,
	download,
	onDownload,
}: {
	name?: string;
	link?: string;
	/** Keys of what the two buttons say. */
	view: string;
	download: string;
	onDownload: (link: string) => void;
}) =>
	link ? (
		<View style={styles.paper}>
			<ActionBox
				name="viewReport"
				title={getString(view)}
				onPress={() => viewFile({ attachment: { name, url: link } })}
			/>
			<ActionBox
				name="dwndReport"
				title={getString(download)}
				onPress={() => onDownload(link)}
			/>
		</View>
	) : null;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	content: { flex: 1, backgroundColor: theme.colors.purple },
	list: { gap: 12, padding: 16, paddingBottom: 30 },
	card: {
		gap: 14,
		padding: 16,
		borderRadius: 16,
		backgroundColor: theme.colors.white,
	},
	name: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	patient: { gap: 10 },
	strong: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	paper: { flexDirection: "row", gap: 8 },
});
