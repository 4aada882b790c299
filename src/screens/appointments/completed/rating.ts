import { makeAutoObservable, observableRef, runInAction } from "mobx";
import type { RatingOption } from "../../../components/rating/RatingDoctor";
import type { AppointmentRecord } from "../../../services/appointments";
import type { Stores } from "../../../stores";
import { LOG_EVENT } from "../../../utility/analytics";
import { ANALYTICS_EVENT } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { sameId } from "../../../utility/sameId";
import { TOAST_REF } from "../../../utility/toastRef";

const ALL_STARS = 5;

const blank = () => ({
	stars: ALL_STARS,
	chosen: [] as RatingOption[],
	comment: "",
	problem: "",
});

/** What has not arrived, to begin with the next time. */
export interface UnsentRating {
	typed?: { stars: number; chosen: RatingOption[]; comment: string };
}

/** What someone says of a visit that is over, until it has been sent. */
export function createRating({ authentication }: Stores, unsent: UnsentRating) {
	const rating = makeAutoObservable(
		{
			...blank(),
			record: {} as AppointmentRecord,
			open: false,
			sending: false,
			/** Sent during this look at the visit, whatever its record tells yet. */
			given: 0,

			/** Asks by itself, but never again once it has an answer. */
			look(next: AppointmentRecord) {
				rating.record = next;
				const { status, rating: stars } = next.rating_review ?? {};
				if (status && !stars && !rating.given) rating.show();
			},
			show() {
				if (rating.open || rating.given) return;
				const { stars, chosen, comment } = unsent.typed ?? blank();
				Object.assign(rating, blank(), { stars, chosen, comment, open: true });
				unsent.typed = rating;
			},
			get options(): RatingOption[] {
				return rating.record.ratingTitle?.[rating.stars] ?? [];
			},
			choose(stars: number) {
				Object.assign(rating, { stars, chosen: [], problem: "" });
			},
			toggle(option: RatingOption) {
				const others = rating.chosen.filter(({ id }) => !sameId(id, option.id));
				rating.chosen =
					others.length < rating.chosen.length ? others : [...others, option];
			},
			write(text: string) {
				rating.comment = text;
				if (text.trim()) rating.problem = "";
			},
			close() {
				if (rating.sending || !rating.open) return;
				unsent.typed = undefined;
				rating.open = false;
			},
			async send() {
				if (rating.sending || rating.given) return;
				const { stars, chosen, comment } = rating;
				rating.problem =
					stars <= 3 && !comment.trim() ? getString("error_feedback") : "";
				if (rating.problem) return;

				rating.sending = true;
				const { error, message, desc } = (await authentication.addRating({
					rating: String(stars),
					review: comment,
					review_id: chosen.map((option) => ({ ...option })),
					hide_name: false,
					dont_publish: false,
					apnt_id: rating.record.apnt_id,
				})) as { error: boolean; message?: string; desc?: string };
				if (error) {
					const told = [message, desc !== message && desc].filter(Boolean);
					TOAST_REF.ShowToastFunction(
						told.join("\n") || getString("smethngwrng"),
						2000,
					);
					// The sheet stays, and with it what has been written.
					return runInAction(() => (rating.sending = false));
				}
				report(stars);
				runInAction(() =>
					Object.assign(rating, { given: stars, sending: false }),
				);
			},
		},
		{ record: observableRef },
	);

	function report(feedback_stars: number) {
		const { apnt_id, e_info, patientDetails = [] } = rating.record;
		LOG_EVENT(
			"Review_Completed",
			{
				feedback_stars,
				booking_id: apnt_id ?? "",
				user_id: authentication.personalData?.uid,
				patient_id: patientDetails.map(({ rel_id }) => rel_id),
			},
			undefined,
			ANALYTICS_EVENT.CLEVERTAP,
		);
		LOG_EVENT("event_appointment_rating", {
			name: e_info?.nme,
			dept_name: e_info?.dept_name,
			apnt_id,
			prod_name: e_info?.prod_name,
		});
	}

	return rating;
}

export type VisitRating = ReturnType<typeof createRating>;
