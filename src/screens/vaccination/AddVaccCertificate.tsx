/*
 * Records a vaccination that has no certificate yet, with its date, centre, description and
 * attached files. The outer component only chooses a key, and the form inside does the work. The
 * values live in the certificate hook: each field hands its change to the hook and is drawn again
 * from what the hook holds. Saving looks for missing entries first, puts their messages under the
 * fields, and calls the hook only when there are none.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { AutogrowInput } from "../../components/AutogrowInput";
import { CButton } from "../../components/CButton";
import { CInput } from "../../components/CInput";
import { CText } from "../../components/CText";
import { CalendarNative } from "../../components/dates/CalendarNative";
import { FieldError } from "../../components/FieldError";
import { fieldStyles } from "../../components/fieldStyles";
import { AttachmentCell } from "../../components/files/AttachmentCell";
import { IKON } from "../../components/icons";
import { PageView } from "../../components/PageView";
import { fieldStart, textStart } from "../../platform/direction";
import type { VaccinationHistoryEntry } from "../../services/vaccination";
import { theme } from "../../theme/theme";
import { dayFirst } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { certificate } from "./certificateRows";
import { missingOf, useCertificate } from "./useCertificate";

/**
 * All of these may be absent, in which case the form still opens, with an empty name and title.
 */
interface Params {
	rel_id?: string;
	/** The vaccine that nobody has entered yet. */
	item?: VaccinationHistoryEntry;
	patientName?: string;
}

/** Each vaccine of each child has a form of its own. */
export const AddVaccCertificate = ({
	route: { params = {} },
}: {
	/**
	 * React discards a form's state when its key changes, so values typed for one child or vaccine
	 * cannot turn up under another. The space keeps the two ids apart: without it, 1 with 23 and
	 * 12 with 3 would give the same key.
	 */
	route: { params?: Params };
}) => <Form key={`${params.rel_id} ${params.item?.vacc_id}`} {...params} />;

/** A vaccine that was given elsewhere: when, where, and the paper that says so. */
const Form = observer(function Form({
	rel_id,
	item = {},
	patientName,
}: Params) {
	// The two ids tell the hook which child and which vaccine the entry belongs to. No starting
	// values are passed, unlike on the editing screen.
	const form = useCertificate({ rel_id, vac_id: item.vacc_id });
	const { busy, uploading, write, written } = form;
	const { date, centre, desc, files } = written;
	// Set by a press on save and by nothing else, so a message stays under its field while the
	// user types and goes away at the next save.
	const [errors, setErrors] = useState<Partial<ReturnType<typeof missingOf>>>(
		{},
	);

	// The new result replaces the old one as a whole, which clears the messages of fields that
	// have been filled in since. It is read from the local constant because the state just set is
	// not visible until the next render.
	function save() {
		const found = missingOf(written);
		setErrors(found);
		if (!Object.values(found).some(Boolean)) form.save();
	}

	// Used twice, as the visible label and as the name that a screen reader speaks.
	const description = getString("desc") || "Description";
	// The vaccine's name is shown but cannot be changed. The attachment cell reports its uploads
	// to the hook, and save stays disabled for as long as one is running, so an entry is not saved
	// without a file that is still on its way.
	return (
		<PageView
			pageTitle={
				getString("add_vccn_certificate") || "Add vaccination certificate"
			}
			bgWhiteColor
		>
			<AboveKeyboard style={styles.fill}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					contentContainerStyle={certificate.page}
				>
					<View style={styles.child}>
						<IKON name="childsvg" width={20} height={28} />
						<CText style={styles.name}>{patientName}</CText>
					</View>
					<CInput
						disabled
						label={getString("vccn_name") || "Vaccination Name"}
						value={item.title}
					/>
					<CalendarNative
						headText
						headTxtLabel={getString("srvc_dt") || "Service date"}
						newValue={dayFirst(date) || getString("select")}
						showCalendereType
						errorMessage={errors.date}
						onDateChange={(day) => write({ date: day })}
					/>
					<View>
						<CText style={fieldStyles.label}>{description}</CText>
						<AutogrowInput
							accessibilityLabel={description}
							allowFontScaling={false}
							defaultHeight={80}
							maxLength={500}
							value={desc}
							onChangeText={(text) => write({ desc: text })}
							style={[certificate.field, styles.text]}
						/>
					</View>
					<CInput
						label={getString("vccn_cntr")}
						maxLength={30}
						keyboardType="ascii-capable"
						value={centre}
						errorMessage={errors.centre}
						onChangeText={(text) => {
							// A text that begins with a space is dropped as a whole, and the field
							// goes on showing the old value. So " A" changes nothing, while "A B"
							// is taken, and so is an empty text, which lets the user clear the
							// field.
							if (!text.startsWith(" ")) write({ centre: text });
						}}
					/>
					<View>
						<AttachmentCell
							title={getString("vccn_certificate") || "Vaccination certificate"}
							previousAppointmentList={files}
							attachments={(list) => write({ files: list })}
							onBusy={form.setUploading}
						/>
						<FieldError text={errors.files} />
					</View>
				</ScrollView>
			</AboveKeyboard>
			<View style={styles.foot}>
				<CButton
					title={getString("save")}
					loading={busy}
					disabled={uploading}
					onPress={save}
				/>
			</View>
		</PageView>
	);
});

/**
 * The foot lies outside the scrolling part, so the save button stays in view however long the form
 * gets.
 */
const styles = StyleSheet.create({
	fill: { flex: 1 },
	child: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		padding: 14,
		borderRadius: 14,
		backgroundColor: theme.colors.backgroundGreen,
	},
	name: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: { textAlign: fieldStart, textAlignVertical: "top" },
	foot: { paddingHorizontal: 16, paddingBottom: 8 },
});
