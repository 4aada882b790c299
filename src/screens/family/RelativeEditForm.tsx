import { observer } from "mobx-react-lite";
import { useState } from "react";
import { CInput } from "../../components/CInput";
import { CommonButton } from "../../components/CommonButton";
import { sameId } from "../../components/lists/ChoiceSheet";
import { CountryNumberBox } from "../../components/person/CountryNumberBox";
import { GenderChoice } from "../../components/person/GenderChoice";
import { SheetPage } from "../../components/SheetPage";
import { navigate } from "../../navigation/service";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { getString } from "../../utility/language";
import { useFaults } from "../../utility/useFaults";
import { BirthDate } from "./BirthDate";

/** Latin letters with what stands between them in names. */
const NAME = /^(?=.*[a-zA-Z])[a-zA-Z\s.'-]+$/;

const nameFault = (name: string, missing: string) =>
	!name.trim()
		? missing
		: NAME.test(name)
			? ""
			: getString("please_enter_valid_Pname");

type Details = Pick<
	RelativeRecord,
	"fn" | "sn" | "ln" | "natio" | "identity" | "dob" | "age" | "gnd"
>;

/** Corrects who someone is. The screen beneath receives the details and saves them. */
export const RelativeEditForm = observer(function RelativeEditForm({
	route,
}: {
	route: { params?: { personalData?: RelativeRecord } };
}) {
	const { nationality: countries = [] } = useStores().authentication.masterData;
	const person = route.params?.personalData ?? {};
	const [details, setDetails] = useState<Details>(() => ({
		fn: person.fn,
		sn: person.sn,
		ln: person.ln,
		natio: person.natio,
		identity: person.identity,
		dob: person.dob,
		age: person.age,
		gnd: person.gnd,
	}));
	const { faults, check } = useFaults(findFaults);
	// The identity service or the insurer knows this person by them.
	const locked = Boolean(person.is_yakeen || person.isInsurance);
	const change = (fields: Details) =>
		setDetails((before) => ({ ...before, ...fields }));

	function findFaults() {
		const { fn = "", sn = "", ln = "", identity = "" } = details;
		return {
			fn: nameFault(fn, getString("fN_letterCount_validation")),
			sn: nameFault(
				sn,
				getString("mN_letterCount_validation") ||
					"Middle Name must contain at least 1 character",
			),
			ln: nameFault(ln, getString("lN_letterCount_validation")),
			identity: identity.trim()
				? ""
				: getString("enter_nationaliqama") || "Please enter national id",
		};
	}

	function save() {
		if (check()) return;
		navigate("RelativeInformationScreen", { updatedData: details });
	}

	const name = (field: "fn" | "sn" | "ln", label: string) => (
		<CInput
			label={label}
			value={details[field] ?? ""}
			onChangeText={(text) => change({ [field]: text })}
			errorMessage={faults[field]}
			autoCapitalize="words"
			autoFocus={field === "fn"}
		/>
	);
	return (
		<SheetPage
			title={getString("personal_info")}
			foot={<CommonButton title={getString("save")} onPress={save} />}
		>
			{name("fn", getString("first_name"))}
			{name("sn", getString("middle_name"))}
			{name("ln", getString("last_name"))}
			<CountryNumberBox
				label={getString("country")}
				countries={countries}
				country={countries.find(({ id }) => sameId(id, details.natio))}
				onCountry={({ id }) => change({ natio: id })}
				placeholder={getString("identity_number")}
				number={details.identity ?? ""}
				onNumber={(identity) => change({ identity })}
				locked={locked}
				errors={[faults.identity]}
			/>
			<BirthDate
				dob={details.dob}
				locked={locked}
				onChange={({ day, age }) => change({ dob: day, age: Number(age) })}
			/>
			<GenderChoice value={details.gnd} onChange={(gnd) => change({ gnd })} />
		</SheetPage>
	);
});
