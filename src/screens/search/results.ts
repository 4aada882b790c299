import { makeAutoObservable, observableRef, runInAction } from "mobx";
import type {
	Department,
	FilterSection,
	ProviderRecord,
	UnavailableDoctor,
} from "../../services/search";
import type { Stores } from "../../stores";
import type { KnownProvider } from "../../stores/bookings/choices";
import type { SlotSearchResult } from "../../stores/bookings/slotSearch";
import { LOG_EVENT } from "../../utility/analytics";
import { addDays, readDay, today } from "../../utility/calendars";
import {
	ANALYTICS_EVENT,
	PRODUCT_ID,
	SearchType,
	ServicesType,
} from "../../utility/enums";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { contains } from "../../utility/typedText";
import { logDepartment } from "./choosing";

/** The chosen ids of each section of the doctor filter; "A" stands for all of a section. */
export type FilterChoice = Record<string, string[]>;

const LAST_DAY = 94;
const ALL = "A";

/** Whether a day can be booked; says so when it cannot. */
export function withinWindow(day: string) {
	if (day <= addDays(today(), LAST_DAY)) return true;
	TOAST_REF.ShowToastFunction(getString("date_cannot_exceed_beyond"), 3000);
	return false;
}

const forKnownDoctor = (searchType: number) =>
	searchType === SearchType.BOOK_AGAIN ||
	searchType === SearchType.FAVOURIT_DOCTOR ||
	searchType === SearchType.DOCTOR_BIO;

const untied: Pick<
	Stores["bookings"],
	"followupreq" | "selectedPatientInfo" | "rebookAppId" | "productId"
> = {
	followupreq: {},
	selectedPatientInfo: {},
	rebookAppId: "",
	productId: PRODUCT_ID.VIDEO_CONSULTATION,
};

const nothing = {
	data: [],
	img: undefined,
	messageBold: undefined,
	avlb_date: undefined,
};

/** Whether a row passes what was chosen in a section of the doctor filter, by the section's key. */
const passes: Record<
	string,
	(row: ProviderRecord, chosen: string[]) => boolean
> = {
	0: ({ filter }, chosen) =>
		filter?.cls_id?.some((id) => chosen.some((other) => sameId(id, other))) ??
		false,
	1: ({ filter }, chosen) => chosen.includes(filter?.gnd ?? ""),
};

const fresh = () => ({
	/** Of the rows, and what the strip marks. */
	day: today(),
	loading: true,
	/** Everything is new: the place and the gender are not offered until it is there. */
	fullLoad: true,
	/** No answer came, which is another thing than an answer without rows. */
	failed: false,
	answer: {} as Partial<SlotSearchResult>,
	unavailable: undefined as UnavailableDoctor | undefined,
	/** Others are listed in place of the doctor who was asked for. */
	otherDoctors: false,
	text: "",
	/** The length of consultation that was asked for. */
	duration: undefined as string | number | undefined,
	filters: {} as FilterChoice,
	filterCount: 0,
});

/** The providers of one day for the service in the booking, and all that narrows them. */
export function createResults({ bookings, talvo }: Stores) {
	let searches = 0;
	/** What the list answers; the booking may have become another meanwhile. */
	let asked = "";
	/** Another page has searched since, and this one's answer was lost. */
	let overtaken = false;
	let known: KnownProvider = {};
	/** What ties the booking to an earlier visit of theirs, which nobody else could know of. */
	let tied = untied;
	/** Where a booking has led from a doctor's own page; the list follows once it is in front again. */
	let followed: string | undefined;

	function question(ofKnown: boolean) {
		const { date, slot_duration, ...request } = bookings.getBookingRequest();
		return JSON.stringify(
			ofKnown ? [bookings._employeeId] : [bookings.service, request],
		);
	}

	function logSearch(events: Record<string, unknown>[] = []) {
		const { geoLat, geoLng, city, ...location } = talvo.getLocation;
		for (const [index, event] of events.entries())
			LOG_EVENT(
				index ? "Sub_Service_Selected_Additional" : "Sub_Service_Selected",
				{
					...event,
					location_lang: Number(geoLng),
					location_lat: Number(geoLat),
					location_city: city || location.place,
				},
				"",
				ANALYTICS_EVENT.CLEVERTAP,
			);
	}

	return makeAutoObservable(
		{
			...fresh(),
			searchType: SearchType.NORMAL as number,

			/** The rows that pass the doctor filter. */
			get rows(): ProviderRecord[] {
				const offered = this.filterSections?.map(({ key }) => String(key));
				// What cannot be changed here must not hide anybody.
				const narrowing = Object.entries(this.filters).filter(
					([key, chosen]) =>
						offered?.includes(key) && chosen.length && !chosen.includes(ALL),
				);
				return (this.answer.data ?? []).filter((row) =>
					narrowing.every(([key, chosen]) => passes[key](row, chosen)),
				);
			},
			/** What is offered to narrow them: a section that nobody here can apply would do nothing. */
			get filterSections(): FilterSection[] | undefined {
				const { filter } = this.answer;
				return Array.isArray(filter)
					? filter.filter(({ key }) => passes[key])
					: undefined;
			},
			/** Those of them whose name was searched for. */
			get listed(): ProviderRecord[] {
				const { text } = this;
				if (!text) return this.rows;
				return this.rows.filter(({ hp, em, name }) =>
					[hp?.en_nm, em?.nme, name].some((entry) => contains(entry, text)),
				);
			},

			/** A new list for what the booking has become. */
			begin(searchType: number = SearchType.NORMAL) {
				Object.assign(this, fresh(), { searchType });
				bookings.gender = ALL;
				bookings.refreshPage = false;
				known = {
					service: bookings._service,
					serviceId: bookings._serviceId,
					empTypeId: bookings._empTypeId,
					employeeId: bookings._employeeId,
					eid: bookings._eid,
				};
				tied = {
					followupreq: bookings.followupreq,
					selectedPatientInfo: bookings.selectedPatientInfo,
					rebookAppId: bookings.rebookAppId,
					productId: bookings.productId,
				};
				return this.load();
			},

			/** The screen has closed: a late answer is no one's concern. */
			end() {
				searches += 1;
			},

			load() {
				this.fullLoad = true;
				return this.search();
			},

			/** At another place other names are listed. */
			changePlace() {
				this.text = "";
				return this.load();
			},

			async search() {
				searches += 1;
				const own = searches;
				const booking = bookings.current;
				overtaken = false;
				this.loading = true;
				const ofKnown = this.ofKnownDoctor;
				// The profile of another doctor may have been opened meanwhile.
				if (ofKnown) {
					bookings.setBookAgainInfo(known);
					Object.assign(bookings, tied);
				}
				bookings.setSearchDate(this.day);
				bookings._duration = this.duration;
				asked = question(ofKnown);

				let answer: SlotSearchResult | undefined;
				try {
					answer = await (ofKnown
						? bookings.reBookingSearchResults()
						: bookings.getSearchResults(
								bookings.service === ServicesType.VIDEO_CONSULTATION
									? {}
									: talvo.coordinates,
							));
				} catch {
					// Shown below as a page that can be tried again.
				}
				if (own !== searches) return;
				if (answer?.outdated) {
					overtaken = true;
					return;
				}
				runInAction(() => {
					this.loading = false;
					this.fullLoad = false;
					this.failed = !answer;
					// What narrows the list stays: it may be what has to be changed.
					this.answer =
						answer && !answer.error
							? answer
							: { ...this.answer, ...nothing, message: answer?.message };
					if (!answer || answer.error) this.unavailable = undefined;
					else if (answer.doctor_obj) this.unavailable = answer.doctor_obj;
				});
				if (!answer) return;
				if (answer.error) {
					TOAST_REF.ShowToastFunction(answer.message, 2000);
					return;
				}
				booking.trackingIdSource = answer.trackingIdSource;
				if (answer.medical_presc?.title)
					booking.medicalPresc = answer.medical_presc;
				logSearch(answer.eventObj);
			},

			/**
			 * The screen is in front again: the booking may be another one, or for another number
			 * of people, or its time may have been refused. False when nothing is left to search for.
			 */
			resume(searchType: number): boolean {
				const counts = bookings.refreshPage ? bookings.takeCounts() : "same";
				bookings.refreshPage = false;
				if (counts === "emptied") return false;
				const recounted = counts === "changed";
				if (recounted) asked = question(this.ofKnownDoctor);
				if (bookings.isFromNextDaySlotClick)
					bookings.isClickedFromNextDaySlots(false);
				const moved = followed && followed !== this.day;
				if (moved) this.day = followed as string;
				followed = undefined;
				bookings.setSearchDate(this.day);
				const refused = bookings.paymentFailed;
				bookings.paymentFailed = false;
				const same =
					searchType === this.searchType &&
					asked === question(this.ofKnownDoctor);
				if (!same) this.begin(searchType);
				else if (recounted || refused || moved || overtaken) this.load();
				return true;
			},
			follow(day: string) {
				followed = day;
			},

			changeDate(day: string) {
				// Back to the doctor who was asked for: what narrowed the others would hide them.
				if (this.otherDoctors) this.setFilters({}, 0);
				this.otherDoctors = false;
				this.text = "";
				this.day = day;
				return this.search();
			},
			/** Whether the one listed is the one who was asked for. */
			get ofKnownDoctor(): boolean {
				return forKnownDoctor(this.searchType) && !this.otherDoctors;
			},
			/** The day that the server names, else the next one. */
			get nextFreeDay(): string {
				const free = readDay(this.answer.avlb_date);
				const distance = free
					? Math.abs(Date.parse(free) - Date.parse(this.day)) / 86_400_000
					: 1;
				return addDays(this.day, Math.max(1, distance));
			},

			setGender(gender: string) {
				bookings.gender = gender;
				this.text = "";
				return this.search();
			},
			setDuration(duration: string | number) {
				this.duration = duration;
				return this.search();
			},
			setDepartment({ dept_id, name }: Department) {
				bookings.setDeptId(dept_id);
				logDepartment({ bookings, talvo }, dept_id, name);
				return this.search();
			},
			setFilters(filters: FilterChoice, count: number) {
				this.filters = filters;
				this.filterCount = count;
				this.text = "";
			},
			setText(text: string) {
				this.text = text;
			},

			/** The doctor who was asked for has no time: others of the same department, on video. */
			findOtherDoctors() {
				bookings.setDeptId(this.unavailable?.dept_id);
				bookings.setKind(ServicesType.VIDEO_CONSULTATION);
				Object.assign(bookings, untied);
				this.otherDoctors = true;
				return this.load();
			},
		},
		// Hundreds of rows with dozens of times each: they are only ever replaced.
		{
			answer: observableRef,
			unavailable: observableRef,
			filters: observableRef,
		},
		{ autoBind: true },
	);
}

export type Results = ReturnType<typeof createResults>;
