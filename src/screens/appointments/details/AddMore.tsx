import type { StackNavigationProp } from "@react-navigation/stack";
import { useState } from "react";
import type { RouteParams } from "../../../navigation/params";
import type { AppointmentRecord } from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { VaccineServiceModal } from "../../vaccination/VaccineServiceModal";
import { addMore, addMoreTitle } from "./addMoreRoad";
import { AddMoreTestAndPackageButton } from "./pieces";

/** Books more into a visit, where that is possible; for a vaccine a sheet asks for how many people. */
export function AddMore({
	record,
	navigation,
}: {
	record: AppointmentRecord;
	navigation: StackNavigationProp<RouteParams>;
}) {
	const stores = useStores();
	const [addingVaccine, setAddingVaccine] = useState(false);
	const title = addMoreTitle(record);
	if (!title) return null;
	return (
		<>
			<AddMoreTestAndPackageButton
				title={title}
				buttonPress={async () => {
					const next = await addMore(stores, navigation, record);
					if (next === "vaccine") setAddingVaccine(true);
				}}
			/>
			{addingVaccine && (
				<VaccineServiceModal
					isVisible
					isFromAppointment
					vaccineRequest={{ eid: record.eid, prd_id: record.prd_id }}
					onClose={() => setAddingVaccine(false)}
					nextScreen={(to) => {
						setAddingVaccine(false);
						navigation.navigate(to);
					}}
				/>
			)}
		</>
	);
}
