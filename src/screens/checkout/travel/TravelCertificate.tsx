import { observer } from "mobx-react-lite";
import { Sheet } from "../../../components/Sheet";
import type { Checkout } from "../createCheckout";
import { TravelCertificateAlert } from "./TravelCertificateAlert";
import { TravelCertificateScreen } from "./TravelCertificateScreen";

/** The question whether a certificate is needed, and the passports that it takes. */
export const TravelCertificate = observer(function TravelCertificate({
	checkout: { state, travel },
}: {
	checkout: Pick<Checkout, "state" | "travel">;
}) {
	const { travelling } = state;
	if (!travelling) return null;
	const { patients, rel_ids, step } = travelling;
	const back = () => travel.back();
	return (
		<>
			<TravelCertificateAlert
				showPopup={step === "question"}
				isCertificateNeeded={travel.isCertificateNeeded}
				closeModal={travel.close}
			/>
			<Sheet
				visible={step === "passports"}
				place="full"
				closesBy={["back"]}
				onClose={back}
			>
				{step === "passports" && (
					<TravelCertificateScreen
						patientList={patients}
						selectedRelationIds={rel_ids}
						known={state.travellers.slice()}
						transperantLoader={state.transperantLoader}
						onBack={travel.back}
						updateTravelList={travel.updateTravelList}
					/>
				)}
			</Sheet>
		</>
	);
});
