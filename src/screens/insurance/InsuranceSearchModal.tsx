import { observer } from "mobx-react-lite";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { LinkSteps } from "./LinkSteps";

export interface InsuranceSearchModalProps {
	showModel: boolean;
	/** Closed, with nothing decided. */
	closeModel: () => void;
	/** The booking goes on, and the patient pays. */
	payByCash: () => void;
	/** An insurance is linked: the list has other prices now. */
	refreshScreen: () => void;
	setInsuranceProvider?: { id?: string; name?: string };
}

/** Offers the patient of a consultation to link their insurance before a time is booked. */
export const InsuranceSearchModal = observer(function InsuranceSearchModal({
	showModel,
	closeModel,
	payByCash,
	refreshScreen,
	setInsuranceProvider,
}: InsuranceSearchModalProps) {
	const { authentication, bookings } = useStores();
	if (!showModel) return null;
	const consulted: RelativeRecord = bookings.getConsultPatient;
	const person =
		consulted.rel_id && consulted.fn
			? consulted
			: (authentication.personalData ?? {});

	/** From here on the consultation is this person's, and nobody asks again. */
	function settle(next: () => void) {
		if (!bookings.getConsultPatient.rel_id)
			bookings.setConsultPatient(authentication.personalData ?? {});
		next();
	}
	return (
		<LinkSteps
			place="search"
			person={person}
			insurer={setInsuranceProvider}
			notes={authentication.serviceData.healthcare_service?.insurance_note}
			payByCash={() => settle(payByCash)}
			onClose={(linked) => (linked ? settle(refreshScreen) : closeModel())}
		/>
	);
});
