/*
 * Builds the flows around a signed-in account on top of the shared `state`: profile edits,
 * relatives, medical records, the wallet and deletion. Most wrap one service call in `serverFlow`
 * and differ in how they shape a success, a refusal and a failure. The wallet and patient file
 * flows also write lists into `state`, on success only, so a refusal leaves the earlier lists
 * standing.
 */
import type { Profile, RelativeRecord } from "../../services/account";
import type { ResponseEnvelope } from "../../services/client";
import * as server from "../../services/profile";
import { serverFlow, told, turns } from "../flow";
import { rows, UNANSWERED } from "../forms";
import type { AuthState } from "./state";

type Body = ResponseEnvelope<unknown>;

/** Tells a failure from a refusal, whose `response` is the server's own answer. */
const failure = { response: { status: UNANSWERED } as never };
/**
 * The cast lets the refused envelope sit under `response` without widening the type that a success
 * gives there. Callers must check `error` before they read it as data.
 */
const answered = (body: Body) => ({ response: body as never });

const described = ({ desc }: Body) => ({ message: desc });

/**
 * Shared by editing and deleting a record. Neither changes `recordsData`; the caller updates the
 * list or loads it again.
 */
const changed = {
	success: ({ message }: Body) => ({ message }),
	refusal: answered,
	failure,
};

/** The phone number belongs to another account. */
export const NUMBER_TAKEN = 1004;
/** A new phone number must be confirmed first: nothing is stored yet. */
export const CODE_SENT = 1005;

/** The profile, the family's records, and the account as a whole. */
export function account(state: AuthState) {
	// Made once per store, so that all calls of `getUserPersonalInfo` compete for the same newest
	// turn.
	const openFile = turns();

	const flow = rows(state);

	return {
		personalDetails: (form: server.PersonalForm) =>
			serverFlow(state, () => server.PersonalDetailsApi(form), {
				accept: [NUMBER_TAKEN, CODE_SENT],
				// Three statuses arrive here without being errors. 1000 tells `desc` and unwraps
				// `data`; 1004 and 1005 tell `message` and pass the whole envelope as `data`, so
				// callers must branch on `status` first.
				success(body): Record<string, unknown> {
					const { status, message, desc, data } = body;
					return status === 1000
						? { message: desc, status, data }
						: { message, status, data: body };
				},
			}),

		upDatePersonalDetails: (section: server.SectionUpdate) =>
			serverFlow(state, () => server.UpDatePersonalApi(section), {
				success: (body) => ({ ...described(body), response: body as Body }),
			}),

		addImage: (image: Parameters<typeof server.AddImageApi>[0]) =>
			serverFlow(state, () => server.AddImageApi(image), {
				success: described,
			}),

		contactUs: (message: Parameters<typeof server.SendEmail>[0]) =>
			serverFlow(state, () => server.SendEmail(message), {
				envelopeOnly: true,
				success: (body) => ({ ...described(body), response: body as Body }),
				refusal: (body) => ({ response: body }),
			}),

		getMoreSectionMenu: () =>
			serverFlow(state, () => server.GetMoreSectionMenu(), {
				// `smhl` and `wallet` stand beside `data` in the envelope, so they are picked out
				// here or the caller would not get them.
				success: (
					body: ResponseEnvelope<server.ProfileMenu> & {
						smhl?: unknown;
						wallet?: unknown;
					},
				) => ({ ...told(body), saudiLicense: body.smhl, wallet: body.wallet }),
			}),

		getWalletTranscation: () =>
			serverFlow(state, () => server.GetWalletTranscation(), {
				success({ data }) {
					// An answer without transactions empties the list, unlike a refusal, which
					// keeps it.
					state.walletTranscationList = data.transactions ?? [];
					return { response: data };
				},
				refusal: answered,
				failure,
			}),

		getUserPersonalInfo(patient: { rel_id?: string }) {
			// The turn is taken before the request leaves. If patient A is opened and then B, and
			// A's answer comes last, `isNewest` is false for A and the lists stay B's.
			const isNewest = openFile();
			return serverFlow(state, () => server.GetUserPersonalInfo(patient), {
				success({ data }) {
					// Nobody's records may stand under someone else's name.
					if (isNewest()) {
						state.recordsData = data.records ?? [];
						state.appointmentsData = data.appointments ?? [];
					}
					// An overtaken call still gets its own data back; only the shared lists are
					// withheld from it.
					return { response: data };
				},
				refusal: answered,
				failure,
			});
		},

		getRecordDetails: (wanted: Record<string, unknown>) =>
			serverFlow(state, () => server.GetRecordDetails(wanted), {
				refusal: answered,
				failure,
			}),
		editRecordDetails: (record: server.RecordUpdate) =>
			serverFlow(state, () => server.EditRecordDetails(record), changed),
		deleteRecordDetails: (record: { report_id: string }) =>
			serverFlow(state, () => server.DeleteRecordDetails(record), changed),

		getrelativeList: flow.judged(server.getRelativeList),
		getRelativeDetails: flow.judged(server.getRelativeDetails),
		getUserAccounts: flow.judged(server.getUserAccounts),
		getMedicalInsurance: flow.judged(server.GetMedicalInsurance),
		getInsuranceHistory: flow.judged(server.GetInsuranceHistory),
		getReasons: flow.judged(server.getReasons),

		getUserData: (patient: { rel_id?: string }) =>
			serverFlow(state, () => server.getUserData(patient), {
				envelopeOnly: true,
				// Here `response` is the whole envelope, not its `data`, so callers reach one
				// level deeper than with `getUserPersonalInfo`.
				success: (body) => ({ message: body.message, response: body }),
			}),

		deleteAccount: (request: Parameters<typeof server.deleteAccount>[0]) =>
			serverFlow(state, () => server.deleteAccount(request), {
				success: ({ message, data }): Record<string, unknown> => ({
					message,
					data,
				}),
			}),

		/** The holder as the first of the account's patients; nothing while no one is known. */
		personalInfoRequestBody(
			profile?: Partial<Profile>,
		): RelativeRecord | undefined {
			// A freshly loaded profile wins over the stored one; a profile that lacks `personal`
			// counts as none.
			const own = profile?.personal ?? state.personalData;
			if (!own) return undefined;
			// Relatives are known by `id`, so `uid` is renamed to match. The photo and blood type
			// are taken out only to keep them from `shared`.
			const { uid, img: _photo, blood_type: _label, ...shared } = own;
			return { ...shared, id: uid, rel_name: "Myself" };
		},
	};
}
