import { observer } from "mobx-react-lite";
import { ImageAssets } from "../../../assets/images";
import { RatingModalView } from "../../../components/rating/RatingModalView";
import type { AppointmentRecord } from "../../../services/appointments";
import type { VisitRating } from "./rating";

/** For whom a visit was: whoever has booked it for several, else the only one. */
const nameOf = ({ ismulti, mainuser, patientDetails }: AppointmentRecord) =>
	ismulti
		? [mainuser?.first_nme, mainuser?.last_nme].filter(Boolean).join(" ")
		: (patientDetails?.[0]?.name ?? "");

export const RatingSheet = observer(function RatingSheet({
	record,
	rating,
}: {
	record: AppointmentRecord;
	rating: VisitRating;
}) {
	const { img, service_title } = record.e_info ?? {};
	return (
		<RatingModalView
			selectService={rating.open}
			closeModal={rating.close}
			feedbackGiven={rating.given > 0}
			loading={rating.sending}
			name={nameOf(record)}
			image={img ? { uri: img } : ImageAssets.DefaultUserImg}
			service_title={service_title}
			selectedRating={rating.stars}
			getSelectedStars={rating.choose}
			ratingList={rating.options}
			selectedId={rating.chosen}
			addId={rating.toggle}
			commentSectionEnable
			comment={rating.comment}
			onChangeText={rating.write}
			errorMsg={rating.problem}
			submitRating={rating.send}
			navigateToMyAppointments={rating.close}
		/>
	);
});
