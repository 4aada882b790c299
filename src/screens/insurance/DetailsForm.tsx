import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CInput } from "../../components/CInput";
import { CommonButton } from "../../components/CommonButton";
import { CPicker } from "../../components/CPicker";
import { NationalityPicker } from "../../components/NationalityPicker";
import { BirthDate } from "../../components/person/BirthDate";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { dayFirst, readDay } from "../../utility/calendars";
import { plainDigits } from "../../utility/digits";
import { updatePersonalDetailsValidation } from "../../utility/formChecks";
import { messages } from "../../utility/formChecks/check";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { useFaults } from "../../utility/useFaults";
import { genderOf, type LinkRequest } from "./link";

interface DetailsFormProps {
	/** Whose details are corrected. */
	person: RelativeRecord;
	/** Fields that only some of the forms ask for. */
	asks?: { middleName?: boolean; gender?: boolean };
	/** Already chosen elsewhere. */
	insurer?: { id?: string; name?: string };
	title: string;
	busy?: boolean;
	onSubmit: (details: LinkRequest, insurer: string) => void;
}

/** What an insurer compares with its own records. */
export const DetailsForm = observer(function DetailsForm({
	person,
	asks = {},
	insurer,
	title,
	busy,
	onSubmit,
}: DetailsFormProps) {
	const { nationality = [] } = useStores().authentication.masterData;
	const [form, setForm] = useState(() => ({
		fn: person.fn ?? "",
		sn: person.sn ?? "",
		ln: person.ln ?? "",
		dob: dayFirst(readDay(person.dob) ?? ""),
		gnd: genderOf(person.gnd),
		natio: person.natio ?? "",
		identity: person.identity ?? "",
		insurer: insurer ?? {},
	}));
	const change = (fields: Partial<typeof form>) =>
		setForm((before) => ({ ...before, ...fields }));
	const { faults, check } = useFaults(() => {
		const found = messages(
			updatePersonalDetailsValidation({
				first_name: form.fn,
				middle_name: form.sn,
				last_name: form.ln,
				dob: form.dob,
				gender: form.gnd,
				identity: form.natio,
				identityNumber: form.identity,
				insurance: form.insurer.id ?? "",
			}),
		);
		return {
			...found,
			middle_name: asks.middleName ? found.middle_name : "",
			gender: asks.gender ? found.gender : "",
		};
	});

	const genders = [
		{ id: "M", name: getString("male") },
		{ id: "F", name: getString("female") },
	];
	const name = (field: "fn" | "sn" | "ln", label: string, fault?: string) => (
		<CInput
			label={getString(label)}
			value={form[field]}
			maxLength={30}
			keyboardType="ascii-capable"
			onChangeText={(text) =>
				!text.startsWith(" ") && change({ [field]: text })
			}
			errorMessage={fault}
		/>
	);

	function submit() {
		if (busy || check()) return;
		const { insurer: chosen, gnd, sn, ...details } = form;
		onSubmit(
			{
				...details,
				...(asks.middleName && { sn }),
				...(asks.gender && { gnd }),
				provider_code: chosen.id,
				rel_id: person.rel_id,
			},
			chosen.name ?? "",
		);
	}

	return (
		<View style={styles.form}>
			{name("fn", "first_name", faults.first_name)}
			{asks.middleName && name("sn", "middle_name", faults.middle_name)}
			{name("ln", "last_name", faults.last_name)}
			<BirthDate
				dob={form.dob}
				onChange={({ day }) => change({ dob: dayFirst(day) })}
				errorMessage={faults.dob}
			/>
			{asks.gender && (
				<CPicker
					label={getString("gender")}
					placeholder={getString("select")}
					list={genders}
					selectedValue={genders.find(({ id }) => id === form.gnd)}
					onDone={(option) => change({ gnd: genderOf(option?.id as string) })}
					errorMessage={faults.gender}
				/>
			)}
			<NationalityPicker
				label={getString("nationality")}
				placeholder={getString("select")}
				list={nationality}
				selectedValue={nationality.find(({ id }) => sameId(id, form.natio))}
				onDone={({ id }) => change({ natio: String(id) })}
				errorMessage={faults.identity}
			/>
			<CInput
				label={getString("identity_number")}
				value={form.identity}
				autoCapitalize="characters"
				onChangeText={(text) => change({ identity: plainDigits(text) })}
				errorMessage={faults.identityNumber}
			/>
			<CPicker
				showSectionType
				showfulltext
				disabled={Boolean(insurer)}
				patientMyself={Boolean(insurer)}
				label={getString("select_insurance_company")}
				placeholder={getString("select")}
				selectedValue={form.insurer.id ? form.insurer : undefined}
				onDone={(option) =>
					change({
						insurer: { id: String(option?.id ?? ""), name: option?.name },
					})
				}
				errorMessage={faults.insurance}
			/>
			<CommonButton title={title} timer={500} loading={busy} onPress={submit} />
		</View>
	);
});

const styles = StyleSheet.create({ form: { gap: 14 } });
