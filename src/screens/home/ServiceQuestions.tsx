import { observer } from "mobx-react-lite";
import { MapView } from "../../components/MapView";
import { Sheet } from "../../components/Sheet";
import { VaccineServiceModal } from "../vaccination/VaccineServiceModal";
import type { HomeState } from "./homeState";
import type { ServiceTaps } from "./serviceTaps";

/** What a chosen service asks before its own page opens: for whom, and where. */
export const ServiceQuestions = observer(function ServiceQuestions({
	home,
}: {
	home: HomeState & ServiceTaps;
}) {
	return (
		<>
			<Sheet
				visible={home.isLocation}
				place="full"
				closesBy={["back"]}
				onClose={home.onLocationBack}
			>
				<MapView
					onLocationConfirm={home.onLocationConfirm}
					onSaveLocationNavigation={home.saveLocationNavigation}
					onBack={home.onLocationBack}
				/>
			</Sheet>
			{home.enableVaccineModal && (
				<VaccineServiceModal
					isVisible
					noMap
					onClose={home.closeVaccine}
					onShowMap={home.onVaccineChosen}
				/>
			)}
		</>
	);
});
