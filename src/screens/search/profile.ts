import { makeAutoObservable, observableRef, runInAction } from "mobx";
import type { ProviderRecord, Slot } from "../../services/search";
import type { Stores } from "../../stores";
import type { SlotSearchResult } from "../../stores/bookings/slotSearch";
import { failureText } from "../../stores/flow";
import { LOG_EVENT } from "../../utility/analytics";
import {
	ANALYTICS_EVENT,
	SERVICE_TYPE_ID,
	ServicesType,
} from "../../utility/enums";
import { getString } from "../../utility/language";

export interface ProfileOpening {
	/** Names the doctor. */
	selectedDoctor: ProviderRecord;
	/** The day that is shown first. */
	selectedDate: string;
	/** The list has asked for this doctor alone: `serviceList` is what would be loaded. */
	isfromlink?: boolean;
	serviceList?: ProviderRecord;
	/** The doctor could not be shown, and the profile has closed. */
	noDoctor: (message: string, date: string) => void;
}

/** One doctor and their times on one day, from the opening of the profile to its end. */
export function createProfile(
	{ authentication, bookings }: Stores,
	{ selectedDoctor, selectedDate, noDoctor, ...opening }: ProfileOpening,
) {
	const { em: asked, hp: place } = selectedDoctor;
	let loads = 0;
	let presses = 0;
	/** As the server has it. */
	let favourite = false;
	let afterwards: (() => void) | undefined;

	return makeAutoObservable(
		{
			visible: true,
			loading: true,
			/** The row of days has yet to move to the first day. */
			settling: true,
			day: selectedDate,
			row: undefined as ProviderRecord | undefined,
			/** A list of times begins at its start each time it is loaded. */
			loads: 0,
			message: "",
			/** The time that was tapped last. */
			selectedSlot: undefined as Slot["slt_id"] | undefined,
			signedIn: false,
			heart: false,
			viewAllRating: false,

			async open() {
				const { isfromlink, serviceList } = opening;
				if (!isfromlink || !serviceList) return this.load(selectedDate);
				const signedIn = Boolean(await authentication.validateToken);
				runInAction(() => {
					this.signedIn = signedIn;
					this.show(serviceList);
				});
			},

			show(row: ProviderRecord) {
				this.loading = false;
				this.row = row;
				this.loads += 1;
				favourite = row.em?.fav === true;
				this.heart = favourite;
			},

			async load(day: string): Promise<void> {
				loads += 1;
				const own = loads;
				this.day = day;
				this.loading = true;
				bookings.setSearchDate(day);
				const signedIn = Boolean(await authentication.validateToken);
				if (own !== loads || !this.visible) return;
				bookings.setBookAgainInfo({
					service:
						bookings._serviceId === SERVICE_TYPE_ID.TELEMEDICINE
							? ServicesType.VIDEO_CONSULTATION
							: ServicesType.HOME_VISIT_CONSULTATION,
					serviceId: bookings._serviceId,
					empTypeId: bookings._empTypeId,
					employeeId: asked?.uid,
					eid: place?.eid,
				});

				let answer: SlotSearchResult;
				try {
					answer = await bookings.reBookingSearchResults(true);
				} catch (failure) {
					if (own === loads) this.giveUp(failureText(failure));
					return;
				}
				if (own !== loads || !this.visible) return;
				// The list behind has searched meanwhile, at midnight say.
				if (answer.outdated) return this.load(day);
				if (answer.error) return this.giveUp(answer.message);

				for (const event of answer.eventObj ?? [])
					LOG_EVENT("Doctor_Screen_View", event, "", ANALYTICS_EVENT.CLEVERTAP);
				const row = answer.data?.[0];
				if (!row) {
					bookings.setSearchDate(selectedDate);
					return this.giveUp(answer.message);
				}
				runInAction(() => {
					this.signedIn = signedIn;
					this.message = answer.message ?? "";
					this.viewAllRating = row.em?.rating_review?.view_all_rating === true;
					this.show(row);
				});
			},

			changeDate(day: string) {
				return this.load(day);
			},
			settled() {
				this.settling = false;
			},

			/** Answers whether it was still open: what closes it happens once. */
			hide(then: () => void): boolean {
				if (!this.visible) return false;
				this.visible = false;
				afterwards = then;
				return true;
			},
			hidden() {
				afterwards?.();
			},
			giveUp(message?: string) {
				this.hide(() =>
					noDoctor(message || getString("no_slots_available"), selectedDate),
				);
			},

			/** The heart turns before the server knows, and back if it does not agree. */
			async addRemoveFavourite() {
				presses += 1;
				const own = presses;
				const wanted = !this.heart;
				this.heart = wanted;
				const { status, message } = await bookings.addFavorite({
					uid: this.row?.em?.uid,
					favourite: wanted,
				});
				runInAction(() => {
					if (status === true) {
						favourite = wanted;
						if (this.row?.em) this.row.em.fav = wanted;
					} else if (own === presses) this.heart = favourite;
				});
				return message;
			},
		},
		{ row: observableRef },
		{ autoBind: true },
	);
}

export type Profile = ReturnType<typeof createProfile>;
