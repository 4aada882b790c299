import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { CommonButton } from "../../components/CommonButton";
import { VerifiedDetails } from "../../components/person/VerifiedDetails";
import type { RouteParams } from "../../navigation/params";
import { getString } from "../../utility/language";
import { AuthPage, type RouteOf } from "./AuthPage";

const joined = (...names: (string | undefined)[]) =>
	names.filter(Boolean).join(" ");

/** Someone new sees who the identity service says they are. */
export function YakeenVerifiedDetailScreen({
	route,
}: {
	route: RouteOf<"YakeenVerifiedDetailScreen">;
}) {
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const person = route.params.verifiedDatials;
	return (
		<AuthPage
			foot={
				<CommonButton
					title={getString("Next")}
					timer={700}
					onPress={() => navigation.navigate("EmailCapchaForm")}
				/>
			}
		>
			<VerifiedDetails
				hidesEmpty
				person={{
					name: joined(person.first_name, person.last_name),
					ar_name: joined(person.first_name_ar, person.last_name_ar),
					nationality: person.natio_name,
					identity: person.identity,
					dob: person.dob,
					age: person.age === undefined ? "" : String(person.age),
					gender: getString(person.gender === "M" ? "male" : "female"),
				}}
			/>
		</AuthPage>
	);
}
