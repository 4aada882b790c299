import type { Answer } from "../../services/client";
import type {
	BrowseRequest,
	DoctorSearch,
	ProviderRecord,
	SearchEnvelope,
	SlotGroup,
} from "../../services/search";
import * as api from "../../services/search";
import { ServicesType as Service } from "../../utility/enums";
import { consulted, kindOf } from "./kinds";
import type { Requests } from "./requests";
import type { Booking, BookingState } from "./state";

/** The day's providers and slots, as every result screen reads them. */
export interface SlotSearchResult
	extends Pick<
		SearchEnvelope,
		| "eventObj"
		| "medical_presc"
		| "title"
		| "genderTitle"
		| "avlb_date"
		| "doctor_obj"
	> {
	error: boolean;
	/** A newer search has been started since: this one shows and changes nothing. */
	outdated?: boolean;
	message?: string;
	data?: ProviderRecord[];
	img?: string | null;
	messageBold?: string | null;
	isInsuranceApplicable?: boolean;
	insuranceNote?: string;
	trackingIdSource?: api.TrackingSource;
	departments?: api.Department[];
	slotDuration?: api.SlotDurations;
	matchedDoctorflag?: boolean;
	filter?: api.FilterSection[];
}

type Browse = (body: BrowseRequest) => Promise<Answer<SearchEnvelope>>;

const SUCCESS = 1000;

/** A voucher for one certain hospital: its times come in labelled groups, under the name of plain ones. */
const grouped = ({ slots, ...row }: ProviderRecord): ProviderRecord => ({
	...row,
	grouped_slots: slots as SlotGroup[] | undefined,
});

export function slotSearch(state: BookingState, requests: Requests) {
	/** Of each booking: one over another leaves that one's search alone. */
	const newest = new WeakMap<Booking, number>();

	async function getRouteFlow(request: BrowseRequest) {
		const { times, referral } = kindOf(state._service);
		return (state.isForInsuranceReferal ? referral?.times : times)?.(request);
	}

	/**
	 * Answers may arrive in another order than they were asked for. Only the newest
	 * search speaks: a Monday's slots must not appear under the Tuesday chosen since.
	 */
	async function latest(
		ask: () => Promise<Answer<SearchEnvelope> | undefined>,
		read: (body: SearchEnvelope) => SlotSearchResult,
	): Promise<SlotSearchResult> {
		const booking = state.current;
		const own = (newest.get(booking) ?? 0) + 1;
		newest.set(booking, own);

		try {
			const answer = await ask();
			if (own !== newest.get(booking)) return { error: true, outdated: true };
			if (!answer) throw new Error("This service has no search for free times");
			return state.inBooking(booking, () => read(answer.data));
		} catch (failure) {
			if (own !== newest.get(booking)) return { error: true, outdated: true };
			throw failure;
		}
	}

	function refused({ message, desc }: SearchEnvelope): SlotSearchResult {
		const text = message || desc;
		state.setError(text);
		return { error: true, message: text };
	}

	const shared = (body: SearchEnvelope) => ({
		error: false,
		message: body.message,
		img: body.img || null,
		messageBold: body.messageBold || null,
		eventObj: body.eventObj,
	});

	return {
		getRouteFlow,

		/** The providers of the chosen service on the chosen day. A failed request is the caller's to catch. */
		getSearchResults: ({
			lat,
			lng,
		}: {
			lat?: string | number;
			lng?: string | number;
		} = {}) =>
			latest(
				() => getRouteFlow(requests.getBookingRequest(lat, lng)),
				(body): SlotSearchResult => {
					const wrapped =
						state._service === Service.VIDEO_CONSULTATION ||
						state._service === Service.HOME_VISIT_CONSULTATION;
					const inner = ((wrapped && body.data) || {}) as DoctorSearch;
					const rows = body.data as ProviderRecord[];
					const source = wrapped ? inner.source : body.source;
					state.trackingIdSource = source;
					state.showInsurnacePopup = body.show_insurance;
					if (body.status !== SUCCESS) return refused(body);

					state.resetError();
					const data = body.data as DoctorSearch | undefined;
					return {
						...shared(body),
						data: wrapped
							? inner.slotsArr
							: source?.isSpecificHosp === true
								? rows?.map(grouped)
								: rows,
						isInsuranceApplicable: data?.insurance || false,
						insuranceNote: data?.insurance_note,
						trackingIdSource: source,
						...(wrapped && { departments: inner.depts ?? [] }),
						...(data?.slot_duration && { slotDuration: data.slot_duration }),
						medical_presc: body.medical_presc,
						title: body.title || data?.title,
						genderTitle: body.genderTitle,
						matchedDoctorflag: data?.allMatched,
						filter: data?.filter || [],
						avlb_date: body.avlb_date,
					};
				},
			),

		/** The slots of one known doctor. Their own page never books in place of an earlier appointment. */
		reBookingSearchResults: (fromProfile = false) => {
			const date = state.searchForDate;
			const uid = state._employeeId;
			const eid = state._eid;
			const [call, own]: [Browse, BrowseRequest] = state.isForchronicDisease
				? [
						api.chronicBookAgainDoctor,
						{ date, uid, chronicDisease: !state.newLabFollowup || undefined },
					]
				: state.isForInsuranceReferal
					? [
							api.getReferalDoctor,
							{
								isfollowup: false,
								date,
								uid,
								referral_id: state.refferalId,
								eid,
							},
						]
					: [
							api.GetFollowUpDoc,
							{
								isfollowup: false,
								emp_type_id: state._empTypeId,
								service_type_id: state._serviceId,
								uid,
								eid,
								date,
								parent_apnt_id: state.followupreq.id || undefined,
								rel_id: consulted(state),
							},
						];
			const request = {
				...own,
				slot_duration: state._duration || undefined,
				rebook_appid: (!fromProfile && state.rebookAppId) || undefined,
			};
			return latest(
				() => call(request),
				(body) => {
					if (body.status !== SUCCESS) return refused(body);
					const rows = (body.data ?? []) as ProviderRecord[];
					if (rows[0])
						state.doctorsBioData = { ...state.doctorsBioData, ...rows[0] };
					state.resetError();
					return {
						...shared(body),
						data: rows,
						trackingIdSource: body.source ?? {},
						...(body.slot_duration && { slotDuration: body.slot_duration }),
						filter: body.filter || [],
						doctor_obj: body.doctor_obj,
					};
				},
			);
		},
	};
}
