/*
 * Edits who a patient is and saves it as the "personal" section. The record is copied into state,
 * with gender, birth day and calling code brought into the form's shape, and the fields write back
 * through change. Save runs the checks, sends the record when they pass, and then tells the parent
 * what was saved. Two facts about the original record shape the form: without a refid the patient
 * is the account holder, and isInsurance locks the birth date and identity number.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { AboveKeyboard } from "../../../components/AboveKeyboard";
import { Busy } from "../../../components/Busy";
import { CButton } from "../../../components/CButton";
import { CInput, type CInputProps } from "../../../components/CInput";
import { CPicker } from "../../../components/CPicker";
import { CText } from "../../../components/CText";
import { fieldStyles } from "../../../components/fieldStyles";
import { NationalityPicker } from "../../../components/NationalityPicker";
import { BirthDate } from "../../../components/person/BirthDate";
import { genderKey } from "../../../components/person/GenderChoice";
import { PhoneNumber } from "../../../components/phone/PhoneNumber";
import { RadioRow } from "../../../components/RadioRow";
import { fieldStart, textStart } from "../../../platform/direction";
import type { RelativeRecord } from "../../../services/account";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { dayFirst, readDay } from "../../../utility/calendars";
import { callingCode } from "../../../utility/callingCode";
import { plainDigits } from "../../../utility/digits";
import { personalValidation } from "../../../utility/formChecks";
import { messages } from "../../../utility/formChecks/check";
import { getString } from "../../../utility/language";
import { nationalNumber } from "../../../utility/phoneNumber";
import { sameId } from "../../../utility/sameId";
import { useFaults } from "../../../utility/useFaults";
import { useSection } from "./useSection";

/** The personal part of a patient's profile. Fields that this page does not show travel along. */
export interface PersonalRecord extends RelativeRecord {
	/** The relation's id, or its name. */
	relid?: string;
	/** Empty for the account holder. */
	refid?: string;
	/**
	 * Only true means married; a missing value is shown as single.
	 */
	marr?: boolean;
}

/** Who a patient is. */
export const PersonalTab = observer(function Personal({
	personalDetails,
	relationId,
	sendUpdatedDetails,
}: {
	personalDetails: PersonalRecord;
	relationId?: string;
	/** Told what has been saved. */
	sendUpdatedDetails?: (saved: PersonalRecord) => void;
}) {
	const { authentication } = useStores();
	// Empty lists stand in until master data has them, so the lookups below find nothing instead
	// of failing.
	const { relation = [], nationality = [] } = authentication.masterData;
	// Runs on the first draw only; later changes of the prop do not reach the form. A birth day
	// that cannot be read goes to dayFirst as an empty string. The calling code becomes "966" when
	// it is missing or empty.
	const [person, setPerson] = useState(() => ({
		...personalDetails,
		gnd: genderKey(personalDetails.gnd) as string,
		dob: dayFirst(readDay(personalDetails.dob) ?? ""),
		empc: personalDetails.empc || "966",
	}));
	// The checks use other names than the record: their identity is the nationality, and their
	// number is the identity number. So faults.identity belongs under the nationality picker and
	// faults.number under the identity field. The two renamed fields must follow the spread, or
	// the record's own identity would win.
	const { faults, check } = useFaults(() =>
		messages(
			personalValidation({
				...person,
				identity: person.natio,
				number: person.identity,
			}),
		),
	);
	const { save, saving } = useSection("personal", relationId);
	// Merges into the latest state, so two changes before a redraw are both kept.
	const change = (fields: Partial<PersonalRecord>) =>
		setPerson((before) => ({ ...before, ...fields }) as typeof before);

	// Decided by the record as it was opened, not by edits. The holder sees their own phone
	// number, disabled; for others an optional emergency number can be edited.
	const holder = !personalDetails.refid;
	const locked = Boolean(personalDetails.isInsurance);
	const genders = [
		{ id: "M", name: getString("male") },
		{ id: "F", name: getString("female") },
	];
	// relid holds an id or a name. With a relationId it is compared as an id, otherwise as a name.
	// When no entry matches for a relative, the picker shows relid itself as its placeholder.
	const related = relation.find((entry) =>
		relationId ? sameId(entry.id, person.relid) : entry.name === person.relid,
	);

	// A truthy check() means a fault was found, and nothing is sent. On a failed save the parent
	// is not told, and the form keeps what was entered.
	async function submit() {
		if (check()) return;
		// An empty emergency number is optional and passes as it is; otherwise it is brought to
		// its national form under the chosen calling code.
		const emph = person.emph && nationalNumber(person.empc, person.emph);
		const told = { ...person, emph };
		// The server gets a plain true or false, so an unanswered marital status goes out as
		// false. The parent is told the value as it stood in the form.
		const saved = await save({ ...told, marr: person.marr === true });
		if (saved) sendUpdatedDetails?.(told);
	}

	// One text field, half a row wide. The props come last and can override the value or handler
	// set here. String() is needed because a field may hold something other than text, and
	// plainDigits runs on names as well as on numbers.
	const input = (
		field: "fn" | "ln" | "identity" | "hgt" | "wgt",
		label: string,
		props: CInputProps,
	) => (
		<View style={styles.half}>
			<CInput
				label={label}
				value={String(person[field] ?? "")}
				onChangeText={(text) => change({ [field]: plainDigits(text) })}
				{...props}
			/>
		</View>
	);

	// Age follows the birth date when there is one: BirthDate hands over both and the age field is
	// disabled. With a date, an age of 0 reads as the "baby" text; without one, a typed "0" stays
	// "0". The limit of three characters applies only to a typed age, as the text for a baby may
	// be longer.
	return (
		<AboveKeyboard style={styles.fill}>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.page}
			>
				<View style={styles.row}>
					{input("fn", getString("first_name"), {
						maxLength: 30,
						errorMessage: faults.fName,
					})}
					{input("ln", getString("last_name"), {
						maxLength: 30,
						errorMessage: faults.lName,
					})}
				</View>
				<View style={styles.row}>
					<View style={styles.half}>
						<CPicker
							label={getString("relationship")}
							list={relation}
							selectedValue={related}
							placeholder={
								holder
									? getString("myself")
									: person.relid || getString("myself")
							}
							patientMyself={holder}
							onDone={(entry) => entry && change({ relid: String(entry.id) })}
						/>
					</View>
					<View style={styles.half}>
						<CPicker
							label={getString("gender")}
							list={genders}
							selectedValue={genders.find(({ id }) => id === person.gnd)}
							onDone={(entry) => entry && change({ gnd: String(entry.id) })}
						/>
					</View>
				</View>
				<View style={styles.row}>
					<View style={styles.half}>
						<BirthDate
							dob={person.dob}
							locked={locked}
							onChange={({ day, age }) => change({ dob: dayFirst(day), age })}
						/>
					</View>
					<View style={styles.half}>
						<CInput
							label={getString("age")}
							value={
								person.dob && Number(person.age) === 0
									? getString("baby")
									: String(person.age ?? "")
							}
							onChangeText={(text) => change({ age: plainDigits(text) })}
							keyboardType="numeric"
							maxLength={person.dob ? undefined : 3}
							disabled={Boolean(person.dob)}
						/>
					</View>
				</View>
				{holder ? (
					<CInput
						label={getString("phone_num")}
						value={`${callingCode(person.pc ?? "")} ${person.ph ?? ""}`}
						disabled
						inputStyle={styles.number}
					/>
				) : (
					<PhoneNumber
						label={`${getString("phone_number")} ${getString("optional")}`}
						callingCode={person.empc}
						addDetailPage
						numberValue
						valueNumber={person.emph}
						phoneNumberChange={(text) => change({ emph: text })}
						onCodeChange={({ dial_code }) => change({ empc: dial_code })}
						errorMessage={faults.emergency_number}
						containerStyle={styles.phone}
					/>
				)}
				<View style={styles.row}>
					<View style={styles.half}>
						<NationalityPicker
							label={getString("nationality")}
							list={nationality}
							selectedValue={nationality.find(({ id }) =>
								sameId(id, person.natio),
							)}
							placeholder={person.natio || getString("select")}
							onDone={({ id }) => change({ natio: String(id) })}
							errorMessage={faults.identity}
						/>
					</View>
					{input("identity", getString("identity_number"), {
						disabled: locked,
						errorMessage: faults.number,
					})}
				</View>

				<CText accessibilityRole="header" style={styles.heading}>
					{getString("additionalinfo")}
				</CText>
				<View>
					<CText style={fieldStyles.label}>{getString("marital_status")}</CText>
					<View style={styles.row}>
						{(
							[
								[true, getString("married")],
								[false, getString("single")],
							] as const
						).map(([marr, label]) => (
							<RadioRow
								key={label}
								label={label}
								chosen={(person.marr === true) === marr}
								onPress={() => change({ marr })}
								style={styles.half}
							/>
						))}
					</View>
				</View>
				<View style={styles.row}>
					{input("hgt", `${getString("height")} (${getString("feet")})`, {
						maxLength: 6,
						keyboardType: "numeric",
						errorMessage: faults.height,
					})}
					{input("wgt", `${getString("weight")} (${getString("kg")})`, {
						maxLength: 6,
						keyboardType: "numeric",
						errorMessage: faults.weight,
					})}
				</View>
				<CButton title={getString("save")} onPress={submit} />
			</ScrollView>
			{saving && <Busy />}
		</AboveKeyboard>
	);
});

/**
 * Two halves share a row equally; minWidth 0 lets each shrink below the width of its content.
 */
const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { gap: 18, padding: 20, paddingBottom: 32 },
	row: { flexDirection: "row", gap: 14 },
	half: { flex: 1, minWidth: 0 },
	phone: { minHeight: 0 },
	// A number keeps its order in Arabic.
	number: { writingDirection: "ltr", textAlign: fieldStart },
	heading: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
