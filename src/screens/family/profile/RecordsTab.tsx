/*
 * Shows one patient's records in a sideways row and their appointments below, both narrowed by a
 * single search field. The lists come from the authentication store, and the filtering is done
 * here at each draw. Typing reaches the filter only through a timer, which a new keystroke, the
 * add button and leaving the page cancel. Pressing a record or an appointment opens a screen for
 * it.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import {
	SearchFile,
	type SearchFileHandle,
} from "../../../components/SearchFile";
import { ViewHeader } from "../../../components/ViewHeader";
import { navigate } from "../../../navigation/service";
import { textStart } from "../../../platform/direction";
import type { RelativeRecord } from "../../../services/account";
import type { MedicalRecord, PastAppointment } from "../../../services/profile";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { contains } from "../../../utility/typedText";
import { TimeLineView } from "./TimeLineView";

/** A search waits until the typing pauses. */
const PAUSE = 600;

/**
 * The two statuses with a screen of their own. Anything else, a missing status included, opens as
 * upcoming.
 */
const COMPLETED = 1;
const CANCELLED = 2;

/**
 * The comparison is strict, so a status sent as the text "1" would not count as completed.
 */
function openAppointment({ apnt_id, status }: PastAppointment) {
	if (status === COMPLETED) navigate("CompletedScreen", { apnt_id });
	else if (status === CANCELLED) navigate("CancelledScreen", { apnt_id });
	else navigate("UpcomingScreen", { apnt_id, key: "Upcoming" });
}

/** What is kept of one patient: the papers they have added, and their appointments. */
export const RecordsTab = observer(function Records({
	details,
	position,
}: {
	details?: RelativeRecord;
	/**
	 * Used only to tell the AddRecords screen which patient is selected.
	 */
	position?: number;
}) {
	const { recordsData, appointmentsData } = useStores().authentication;
	// The search in force, which trails what the field shows by up to one pause.
	const [text, setText] = useState("");
	const field = useRef<SearchFileHandle>(null);
	// Kept in a ref because a new timer needs no redraw, and because the field, add and the
	// clean-up must reach the same one.
	const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
	// A timer left running would set state after the page has gone.
	useEffect(() => () => clearTimeout(waiting.current), []);

	// Blank text, or spaces alone, lets everything through. Otherwise one matching name is enough,
	// and a missing name is handed to contains as undefined.
	const found = (...names: (string | undefined)[]) =>
		!text.trim() || names.some((name) => contains(name, text));
	const records = recordsData.filter(({ report_name, file_name }) =>
		found(report_name, file_name),
	);

	// The timer goes first. A search typed 200 ms before the press would otherwise take effect 400
	// ms after it, filtering the lists under an empty field. The field's text and the search in
	// force are held apart, so both are cleared.
	function add() {
		clearTimeout(waiting.current);
		field.current?.clearText();
		setText("");
		navigate("AddRecords", {
			isFromRecordsTab: true,
			selectedPatientPosition: position,
			patientDetails: details,
		});
	}

	// The count and the empty note follow the filtered records, so a search without a match reads
	// like a patient without records. The add button stays in either case. With no cards beside it
	// to stretch it, it takes a fixed height of 120.
	return (
		<ScrollView
			keyboardShouldPersistTaps="handled"
			showsVerticalScrollIndicator={false}
			contentContainerStyle={styles.page}
		>
			<SearchFile
				ref={field}
				rightSearch
				placeholderText={getString("search_records_apppintments")}
				autoCorrect={false}
				autoCapitalize="none"
				autoComplete="off"
				onChangeText={(typed) => {
					// Each keystroke starts the wait again: letters at 0, 200 and 400 ms lead to
					// one search, at 1000 ms.
					clearTimeout(waiting.current);
					waiting.current = setTimeout(() => setText(typed), PAUSE);
				}}
				containerStyle={styles.search}
			/>
			<ViewHeader
				headerTitle="records"
				iconName="record_icon"
				count={records.length}
				iconWidth={16}
				iconHeight={20}
				containerStyle={styles.inset}
			/>
			<ScrollView
				horizontal
				// Or an Android turns the page instead.
				nestedScrollEnabled
				bounces={false}
				showsHorizontalScrollIndicator={false}
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.row}
			>
				<Pressable
					accessibilityRole="button"
					onPress={add}
					style={({ pressed }) => [
						styles.add,
						!records.length && styles.tall,
						pressed && styles.pressed,
					]}
				>
					<IKON name="plus_icon" width={16} height={16} />
					<CText style={styles.addText}>{getString("add_a_record")}</CText>
				</Pressable>
				{records.map((record) => (
					<Record
						key={record.report_id}
						item={record}
						onPress={() =>
							navigate("ViewRecordScreen", {
								item: record,
								personalDetails: details,
							})
						}
					/>
				))}
				{!records.length && (
					<View style={styles.nothing}>
						<CText style={styles.note}>{getString("no_records_found")}</CText>
					</View>
				)}
			</ScrollView>
			<TimeLineView
				appointments={appointmentsData.filter(({ emp_name }) =>
					found(emp_name),
				)}
				onTimeLineAppointmentPress={openAppointment}
			/>
		</ScrollView>
	);
});

/**
 * The category id doubles as the icon's name. A missing one becomes an empty name, so IKON still
 * receives a string.
 */
const Record = ({
	item: { category_id = "", file_name, report_name },
	onPress,
}: {
	item: MedicalRecord;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		onPress={onPress}
		style={({ pressed }) => [styles.record, pressed && styles.pressed]}
	>
		<IKON name={category_id} width={24} height={24} />
		<CText numberOfLines={2} style={styles.name}>
			{file_name}
		</CText>
		<CText style={styles.kind}>{report_name}</CText>
	</Pressable>
);

/**
 * flexGrow lets the row's content fill the screen's width when there is little in it, which gives
 * the "nothing" box space to take beside the add button. Cards have a fixed width, so more of them
 * make the row scroll.
 */
const styles = StyleSheet.create({
	page: { gap: 14, paddingVertical: 20 },
	search: { marginHorizontal: 20, marginBottom: 6 },
	inset: { marginHorizontal: 20 },
	pressed: { opacity: 0.6 },
	row: { flexGrow: 1, gap: 12, paddingHorizontal: 20, paddingVertical: 4 },
	add: {
		width: 104,
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		padding: 8,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: "#D1DDE6",
		backgroundColor: theme.colors.white,
	},
	tall: { height: 120 },
	addText: {
		fontSize: 12,
		lineHeight: 20,
		color: theme.colors.blueText,
		textAlign: "center",
	},
	record: {
		width: 210,
		gap: 6,
		padding: 14,
		borderRadius: 14,
		backgroundColor: theme.colors.white,
		boxShadow: "0 2px 10px rgba(0, 32, 75, 0.1)",
	},
	name: {
		flexGrow: 1,
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.black,
		textAlign: textStart,
	},
	kind: {
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	nothing: { flex: 1, justifyContent: "center" },
	note: {
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
