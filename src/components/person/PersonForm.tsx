import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { CInput } from "../CInput";
import { BirthDate } from "./BirthDate";
import { CountryNumberBox } from "./CountryNumberBox";
import { GenderChoice, knownGender } from "./GenderChoice";

export type PersonDetails = Pick<
	RelativeRecord,
	"fn" | "sn" | "ln" | "natio" | "identity" | "dob" | "age" | "gnd"
>;

/** Who someone is, as far as a form can correct it. */
export function usePersonDetails(person: RelativeRecord) {
	const [details, setDetails] = useState<PersonDetails>(() => ({
		fn: person.fn,
		sn: person.sn,
		ln: person.ln,
		natio: person.natio,
		identity: person.identity,
		dob: person.dob,
		age: person.age,
		gnd: knownGender(person.gnd),
	}));
	const change = (fields: PersonDetails) =>
		setDetails((before) => ({ ...before, ...fields }));
	return [details, change] as const;
}

/** The fields for names, nationality, document, birthday and gender. */
export const PersonForm = observer(function PersonForm({
	details,
	onChange,
	faults,
	locked,
}: {
	details: PersonDetails;
	onChange: (fields: PersonDetails) => void;
	faults: Partial<Record<"fn" | "sn" | "ln" | "identity", string>>;
	/** The identity service or an insurer knows this person by their document and birthday. */
	locked?: boolean;
}) {
	const { nationality: countries = [] } = useStores().authentication.masterData;
	const name = (field: "fn" | "sn" | "ln", label: string) => (
		<CInput
			label={label}
			value={details[field] ?? ""}
			onChangeText={(text) => onChange({ [field]: text })}
			errorMessage={faults[field]}
			autoCapitalize="words"
			autoFocus={field === "fn"}
		/>
	);
	return (
		<>
			{name("fn", getString("first_name"))}
			{name("sn", getString("middle_name"))}
			{name("ln", getString("last_name"))}
			<CountryNumberBox
				label={getString("country")}
				countries={countries}
				country={countries.find(({ id }) => sameId(id, details.natio))}
				onCountry={({ id }) => onChange({ natio: id })}
				placeholder={getString("identity_number")}
				number={details.identity ?? ""}
				onNumber={(identity) => onChange({ identity })}
				locked={locked}
				errors={[faults.identity]}
			/>
			<BirthDate
				dob={details.dob}
				locked={locked}
				onChange={({ day, age }) => onChange({ dob: day, age: Number(age) })}
			/>
			<GenderChoice value={details.gnd} onChange={(gnd) => onChange({ gnd })} />
		</>
	);
});
