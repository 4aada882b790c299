/*
 * Edits the certificate of one vaccine, starting from the rows, description and attachments that
 * came with it. The date and centre rows are recognised first, because they are the two that can
 * be pressed and that show the edited value. A press opens the matching picker, whose answer goes
 * to the certificate hook, and the rows are then drawn from there. Saving stops with a toast at
 * the first missing entry and otherwise hands over to the hook.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, TextInput, View } from "react-native";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { CButton } from "../../components/CButton";
import { CText } from "../../components/CText";
import { CustomDatePicker } from "../../components/dates/CustomDatePicker";
import { AttachmentCell } from "../../components/files/AttachmentCell";
import { PageView } from "../../components/PageView";
import { fieldStart } from "../../platform/direction";
import type {
	CertificateDetailRow,
	VaccinationHistoryEntry,
} from "../../services/vaccination";
import { addYears, shownDay, today } from "../../utility/calendars";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { CertificateRows, certificate } from "./certificateRows";
import { missingOf, useCertificate } from "./useCertificate";
import { VaccineCenterModal } from "./VaccineCenterModal";

/**
 * Details may be absent, in which case the form opens with no rows and no id for the vaccine.
 */
interface PageProps {
	route: {
		params?: {
			rel_id?: string;
			details?: VaccinationHistoryEntry;
			/** It stands nowhere yet; otherwise it was entered here before. */
			isUnmarked?: boolean;
		};
	};
}

/** Each vaccine of each child has a form of its own. */
export const EditVaccineCertificate = ({
	route: { params: { rel_id, details = {} } = {} },
}: PageProps) => (
	<Form
		key={`${rel_id} ${details.vacc_id}`}
		rel_id={rel_id}
		details={details}
	/>
);

/**
 * The ids by which the two editable rows are known. They also serve as the names of the two
 * pickers and as the keys of the positions below.
 */
const DATE = "vccn_dt";
const CENTRE = "vccn_center";
/** Where servers that name no row put them. */
const places: Record<string, number> = { [DATE]: 1, [CENTRE]: 2 };

/**
 * The rows are taken from the route once more at each render, but what has been edited lives in
 * the hook, so the rows themselves are never changed.
 */
const Form = observer(function Form({
	rel_id,
	details: {
		vacc_id,
		certificateDetails: rows = [],
		desc = "",
		attachments = [],
	},
}: {
	rel_id?: string;
	details: VaccinationHistoryEntry;
}) {
	// One recognised id is enough to trust ids for the whole list. Positions are used only when no
	// row carries either id, so the two ways are never mixed.
	const named = rows.some(({ id }) => id === DATE || id === CENTRE);
	// In a list without known ids, the row at index 1 is the date and the one at index 2 the
	// centre. As soon as one row is called "vccn_dt", only ids count, and index 2 means nothing
	// any more.
	const isRow = (id: string, row: CertificateDetailRow, index: number) =>
		named ? row.id === id : index === places[id];
	// Gives an empty string when the row is absent or has no value, so the form starts with text
	// in either case.
	const valueAt = (id: string) =>
		rows.find((row, index) => isRow(id, row, index))?.value ?? "";

	// The starting values come from the entry. Attachments are reshaped into the form's file
	// records, with the file name under another key and empty strings for whatever is absent.
	const form = useCertificate({ rel_id, vac_id: vacc_id }, () => ({
		date: valueAt(DATE),
		centre: valueAt(CENTRE),
		desc,
		files: attachments.map(({ link, filename, date_time }) => ({
			url: link ?? "",
			file_nme: filename ?? "",
			date_time: date_time ?? "",
		})),
	}));
	const { busy, uploading, write, written } = form;
	const { date, centre, files } = written;
	// Holds which picker is open, or undefined for neither. One value for both means that they can
	// never be open together.
	const [asking, setAsking] = useState<typeof DATE | typeof CENTRE>();
	// Shows one message at a time: with both the date and the centre missing, the second appears
	// only after the first has been put right and save is pressed again.
	function onSave() {
		const missing = Object.values(missingOf(written)).find(Boolean);
		if (missing) TOAST_REF.ShowToastFunction(missing, 2000);
		else form.save();
	}

	// The date and centre rows show what the form holds and not what the row brought, so a new
	// choice is visible before it is saved. A date that cannot be put into its display form is
	// shown as it stands, and an empty one gives way to the prompt.
	function shownValue(row: CertificateDetailRow, index: number) {
		if (isRow(DATE, row, index))
			return (
				shownDay(date) ||
				isolated(date) ||
				getString("slct_dt") ||
				"Select date"
			);
		// An empty centre falls through to the prompt in the same way.
		if (isRow(CENTRE, row, index))
			return centre || getString("slct_cnter") || "Select center";
		return row.value;
	}
	// Returns a handler for the two editable rows and undefined for the rest, which leaves those
	// without an action. The cast only satisfies the type checker: the id found may be that of
	// either row.
	function press(row: CertificateDetailRow, index: number) {
		const id = [DATE, CENTRE].find((one) => isRow(one, row, index));
		return id ? () => setAsking(id as typeof DATE) : undefined;
	}

	// The date can be chosen from a hundred years back up to today, so a day in the future is not
	// on offer. The centre dialog is mounted only while it is asked for and so starts afresh each
	// time.
	return (
		<PageView
			pageTitle={getString("vccn_certificate") || "Vaccination certificate"}
		>
			<AboveKeyboard style={styles.fill}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					contentContainerStyle={certificate.page}
				>
					<CertificateRows
						rows={rows}
						shownValue={shownValue}
						onPress={press}
					/>
					<View>
						<CText style={certificate.label}>
							{getString("desc") || "Description"}
						</CText>
						<TextInput
							accessibilityLabel={getString("desc") || "Description"}
							allowFontScaling={false}
							value={written.desc}
							onChangeText={(text) => write({ desc: text })}
							style={[certificate.field, styles.field]}
						/>
					</View>
					<AttachmentCell
						title={getString("reports")}
						previousAppointmentList={files}
						attachments={(list) => write({ files: list })}
						onBusy={form.setUploading}
					/>
				</ScrollView>
			</AboveKeyboard>
			<View style={styles.foot}>
				<CButton
					title={getString("save")}
					loading={busy}
					disabled={uploading}
					onPress={onSave}
				/>
			</View>
			<CustomDatePicker
				enabled={asking === DATE}
				minDate={addYears(today(), -100)}
				maxDate={today()}
				showCalendereType
				disablePicker={() => setAsking(undefined)}
				onDateChange={(day) => {
					// The value is written before the picker closes. Closing it without a choice
					// skips this line and leaves the earlier date in place.
					write({ date: day });
					setAsking(undefined);
				}}
			/>
			{asking === CENTRE && (
				<VaccineCenterModal
					showModal
					dismissModal={() => setAsking(undefined)}
					onAddCenterName={(name) => {
						// Same order as for the date: first the value, then the dialog goes away.
						write({ centre: name });
						setAsking(undefined);
					}}
				/>
			)}
		</PageView>
	);
});

/**
 * The side from which the description is written follows the layout direction.
 */
const styles = StyleSheet.create({
	fill: { flex: 1 },
	field: { textAlign: fieldStart },
	foot: { paddingHorizontal: 16, paddingBottom: 8 },
});
