/*
 * Lets the user correct the names and identity number that an insurer did not recognise. The
 * person is read from the authentication store, edited as a local copy, and written back with a
 * modified flag when the checks pass. Going back without pressing the button leaves the store as
 * it was.
 */
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { Image, StyleSheet } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CommonButton } from "../../components/CommonButton";
import {
	PersonForm,
	usePersonDetails,
} from "../../components/person/PersonForm";
import { SheetPage } from "../../components/SheetPage";
import { useStores } from "../../stores/context";
import { validateInsuranceDetails } from "../../utility/formChecks";
import { messages } from "../../utility/formChecks/check";
import { getString } from "../../utility/language";
import { useFaults } from "../../utility/useFaults";

/** An insurer did not know the person: the details are corrected, and the page beneath tries again with them. */
export function ModifyDetailsScreen() {
	const { authentication } = useStores();
	const navigation = useNavigation();
	// Read once on mounting, so a later change in the store does not swap the person under the
	// form.
	const [person] = useState(() => authentication.getModifyDetails);
	const [details, change] = usePersonDetails(person);
	// The insurance check has field names of its own, so the details are renamed on the way in and
	// its messages on the way out: a fault in mName appears at sn.
	const { faults, check } = useFaults(() => {
		const { fName, mName, lName, number } = messages(
			validateInsuranceDetails({
				firstName: details.fn,
				middleName: details.sn,
				lastName: details.ln,
				identity: details.identity,
			}),
		);
		return { fn: fName, sn: mName, ln: lName, identity: number };
	});

	function next() {
		if (check()) return;
		authentication.setIsmodified(true);
		// Details come last, so corrected values win while fields outside the form survive. Flag
		// and details are both stored before going back, so the page beneath finds them on its
		// return.
		authentication.setModifydetails({ ...person, ...details });
		navigation.goBack();
	}

	return (
		<SheetPage
			head={
				<Image
					source={ImageAssets.newLogo}
					resizeMode="contain"
					style={styles.logo}
				/>
			}
			title={getString("modify_personal") || "Modify your personal information"}
			foot={
				<CommonButton
					title={getString("Next") || getString("next")}
					onPress={next}
				/>
			}
		>
			<PersonForm details={details} onChange={change} faults={faults} />
		</SheetPage>
	);
}

const styles = StyleSheet.create({ logo: { width: 79, height: 60 } });
