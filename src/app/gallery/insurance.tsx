/*
 * Shows the insurance parts in place and, behind three buttons, as dialogs. Dialogs keeps the name
 * of the open one; a dialog is mounted only while its name matches, and its callbacks clear the
 * name again.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { PatientInsurance } from "../../components/PatientInsurance";
import { InsuranceFlowComponent } from "../../screens/insurance/flow/InsuranceFlowComponent";
import { Insurance } from "../../screens/insurance/Insurance";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";

const nothing = () => undefined;

/** Whoever is signed in stands for the patient. */
function Dialogs() {
	const { authentication } = useStores();
	// One value for three dialogs means that two cannot be open at once; undefined means none.
	const [open, setOpen] = useState<"kids" | "panel" | "child">();
	// Applying, declining and closing all end here, so no outcome of a dialog is kept.
	const close = () => setOpen(undefined);
	// The empty record keeps selectedPatientValue an object when the store has no request body to
	// give.
	const patient: RelativeRecord =
		authentication.personalInfoRequestBody() ?? {};
	return (
		<View style={{ gap: 12 }}>
			<CommonButton title="Children" onPress={() => setOpen("kids")} />
			<CommonButton title="One insurer" onPress={() => setOpen("panel")} />
			<CommonButton title="A child's flow" onPress={() => setOpen("child")} />
			{open === "kids" && (
				<Insurance isfromKidsVac disableInsurancePopup={close} />
			)}
			{open === "panel" && (
				<Insurance
					disableLable
					showInsuranceModalFromFamilyDoctor
					setInsuranceProvider={{ id: "sidra", name: "Sidra" }}
					disableInsurancePopup={close}
				/>
			)}
			{open === "child" && (
				<InsuranceFlowComponent
					isforChild
					selectedPatientValue={patient}
					insuranceApplied={close}
					insuranceNotApplied={close}
					onCloseMethod={close}
				/>
			)}
		</View>
	);
}

export const insuranceSections: Record<string, () => ReactNode> = {
	Insurance: () => (
		<View style={{ gap: 24 }}>
			<Insurance />
			<Insurance isfromMedical />
			<PatientInsurance onPress={nothing} />
			<Dialogs />
		</View>
	),
};
