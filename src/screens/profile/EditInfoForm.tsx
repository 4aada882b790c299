/*
 * Lets the names and identity number of a person be corrected, with one form serving both the
 * account holder and a relative. EditForm copies the person into editable details, checks them on
 * save and hands them to the page beneath as updatedData. The two exported screens differ just in
 * which page that is.
 */
import { CommonButton } from "../../components/CommonButton";
import {
	PersonForm,
	usePersonDetails,
} from "../../components/person/PersonForm";
import { SheetPage } from "../../components/SheetPage";
import { navigate } from "../../navigation/service";
import type { RelativeRecord } from "../../services/account";
import { getString } from "../../utility/language";
import { patterns } from "../../utility/patterns";
import { useFaults } from "../../utility/useFaults";

/**
 * Gives the text to show, or an empty string for a good name. A name of spaces trims to nothing
 * and counts as missing, while one that fails the letters pattern gets the other message.
 */
const nameFault = (name = "", missing: string) =>
	!name.trim()
		? missing
		: patterns.letters.test(name)
			? ""
			: getString("please_enter_valid_Pname");

interface EditFormProps {
	route: { params?: { personalData?: RelativeRecord } };
}

/** Corrects who someone is. The page beneath receives the details and saves them. */
function EditForm({
	route,
	beneath,
}: EditFormProps & {
	beneath: "PersonalInformationScreen" | "RelativeInformationScreen";
}) {
	const person = route.params?.personalData ?? {};
	const [details, change] = usePersonDetails(person);
	// Either mark is enough to lock the form, and a locked person passes the identity check even
	// when the number is empty.
	const locked = Boolean(person.is_yakeen || person.isInsurance);
	const { faults, check } = useFaults(() => ({
		fn: nameFault(details.fn, getString("fN_letterCount_validation")),
		sn: nameFault(
			details.sn,
			getString("mN_letterCount_validation") ||
				"Middle Name must contain at least 1 character",
		),
		ln: nameFault(details.ln, getString("lN_letterCount_validation")),
		// Nobody can mend what is locked.
		identity:
			locked || details.identity?.trim()
				? ""
				: getString("enter_nationaliqama") || "Please enter national id",
	}));
	// check answers truthy when there is a fault, hence the negation; the user then stays here
	// with the faults shown.
	function save() {
		if (!check()) navigate(beneath, { updatedData: details });
	}
	return (
		<SheetPage
			title={getString("personal_info")}
			foot={<CommonButton title={getString("save")} onPress={save} />}
		>
			<PersonForm
				details={details}
				onChange={change}
				faults={faults}
				locked={locked}
			/>
		</SheetPage>
	);
}

export const EditInfoForm = (props: EditFormProps) => (
	<EditForm {...props} beneath="PersonalInformationScreen" />
);
export const RelativeEditForm = (props: EditFormProps) => (
	<EditForm {...props} beneath="RelativeInformationScreen" />
);
