import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { Loader } from "../../components/Loader";
import { LocationModal } from "../../components/LocationModal";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { InsuranceFlowComponent } from "../insurance/flow/InsuranceFlowComponent";
import { leaveToBelow } from "../payment/leaveBooking";
import { beginVaccination } from "./beginVaccination";

/**
 * From a vaccine that is due to the centres that give it. Who pays and where it
 * shall be are asked on the way, unless the booking knows that already.
 */
export function useVaccineBooking(
	child: RelativeRecord | undefined,
	{
		enableInsurance = true,
		settled,
	}: {
		enableInsurance?: boolean;
		/** Both questions were answered before. */
		settled?: { insured: boolean };
	} = {},
) {
	const stores = useStores();
	const { authentication, bookings } = stores;
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const later = useLater();
	/** As the insurance knows them, once it was asked. */
	const [linked, setLinked] = useState<RelativeRecord>();
	const patient = linked ?? child;
	const [vaccine, setVaccine] = useState<string>();
	const [asking, setAsking] = useState<"insurance" | "place">();
	const [waiting, setWaiting] = useState(false);

	function stop() {
		setWaiting(false);
		setAsking(undefined);
	}

	/** `known` came too late to be drawn with. */
	function book(vacc_id?: string, known = patient) {
		if (asking || !known || !navigation.isFocused()) return;
		const { current } = bookings;
		beginVaccination(stores, known, [vacc_id], settled?.insured);
		if (settled) bookings.partOf = current;
		bookings.insuranceOptional = !enableInsurance;
		if (settled) return navigation.navigate("SearchResults");
		setVaccine(vacc_id);
		if (enableInsurance) setAsking("insurance");
		else later(500, () => setAsking("place"));
	}

	function answered(known: RelativeRecord, insured: boolean) {
		stop();
		setLinked(known);
		beginVaccination(stores, known, [vaccine], insured);
		later(500, () => setAsking("place"));
	}

	return {
		patient,
		book,
		dialogs: (
			<>
				{waiting && <Loader size="large" />}
				{asking === "insurance" && patient && (
					<InsuranceFlowComponent
						key={patient.rel_id}
						selectedPatientValue={patient}
						acceptedCompanies={authentication.masterData.accepted_insurances}
						isforChild
						showLoader={setWaiting}
						onCloseMethod={(known) => {
							setLinked(known);
							stop();
						}}
						insuranceNotApplied={(known) => answered(known, false)}
						insuranceApplied={(known) => answered(known, true)}
						gotohome={() => {
							stop();
							leaveToBelow(stores, navigation);
						}}
					/>
				)}
				<LocationModal
					isLocation={asking === "place"}
					onBackClick={stop}
					onLocationConfirm={() => {
						stop();
						bookings.serviceUsed = { booking_steps: 2 };
						bookings.setStepIndex(0);
						navigation.navigate("SearchResults");
					}}
				/>
			</>
		),
	};
}
