/*
 * Shows the confirmed identity details of one person in a sheet. Both exported pages pass their
 * props on to IdentityPage and differ in the title they give it. IdentityPage takes the record
 * from the route, joins and translates its fields, and hands the result to VerifiedDetails.
 */
import { ageText } from "../../components/person/birth";
import { knownGender } from "../../components/person/GenderChoice";
import { VerifiedDetails } from "../../components/person/VerifiedDetails";
import { SheetPage } from "../../components/SheetPage";
import type { RelativeRecord } from "../../services/account";
import { getString } from "../../utility/language";

interface IdentityPageProps {
	route: { params?: { details?: RelativeRecord } };
}

/** Someone of the family whose identity is confirmed. */
export const RelativeYakeenModal = (props: IdentityPageProps) => (
	<IdentityPage
		{...props}
		title={getString("patient_personal_info") || "Patient personal information"}
	/>
);

/** Anyone whose identity has just been confirmed, the account holder among them. */
export const YakeenDetailsModal = (props: IdentityPageProps) => (
	<IdentityPage {...props} title={getString("personal_info")} />
);

function IdentityPage({ route, title }: IdentityPageProps & { title: string }) {
	// Opened without details, the page works from an empty record instead of failing. Missing name
	// parts are dropped before joining, so "Sara", nothing and "Ali" give "Sara Ali" with a single
	// space.
	const person = route.params?.details ?? {};
	// A falsy result is passed on as it is, without a label.
	const gender = knownGender(person.gnd);
	return (
		<SheetPage title={title}>
			<VerifiedDetails
				person={{
					name: [person.fn, person.sn, person.ln].filter(Boolean).join(" "),
					ar_name: person.ar_name,
					nationality: person.natio_name,
					identity: person.identity,
					dob: person.dob,
					age: ageText(person.age),
					gender: gender && getString(gender === "M" ? "male" : "female"),
				}}
			/>
		</SheetPage>
	);
}
