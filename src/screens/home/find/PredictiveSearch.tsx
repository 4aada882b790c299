import { observer } from "mobx-react-lite";
import { navigate } from "../../../navigation/service";
import type { SearchHit } from "../../../services/search";
import { useStores } from "../../../stores/context";
import { PRODUCT_ID } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import { bookingPage, clinicDoctors, doctorTimes } from "./openHit";
import { HitRow, SearchFrame } from "./SearchFrame";
import { useTypedSearch } from "./useTypedSearch";

/** Finds a clinic or a doctor for the consultation that is being booked. */
export const PredictiveSearch = observer(function PredictiveSearch() {
	const stores = useStores();
	const { appointments, bookings } = stores;
	const search = useTypedSearch<SearchHit>(async (query) => {
		const { error, message, response } = await appointments.getPredictivesearch(
			{ query },
		);
		if (!error) return Array.isArray(response) ? response : [];
		TOAST_REF.ShowToastFunction(
			message || "An error occurred. Please try again.",
			2000,
		);
		return "nothing";
	});

	async function openClinicDoctorItem(hit: SearchHit) {
		const open = async () => {
			if (!hit.url)
				return hit.emp_id
					? doctorTimes(stores, hit, 1)
					: clinicDoctors(stores, hit, 1);
			const prd_id = PRODUCT_ID.VIDEO_CONSULTATION;
			bookings.productId = prd_id;
			const total = (bookings.serviceUsed || undefined)?.booking_steps;
			return bookingPage(stores, { ...hit, prd_id }, { total });
		};
		const { to, params } = await open();
		navigate(to, params as never);
	}

	return (
		<SearchFrame
			placeholder={getString("search_cli_doc") || "Search Clinic , Doctor "}
			query={search.query}
			onType={search.setQuery}
			isLoading={search.isLoading}
			hits={search.hits}
		>
			{(hit) => (
				<HitRow
					hit={hit}
					query={search.query}
					lines={["dr_name", "classification", "clinic"]}
					rule="wordStart"
					onPress={openClinicDoctorItem}
				/>
			)}
		</SearchFrame>
	);
});
