import { useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useRef, useState } from "react";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { type ActionResult, turns } from "../../stores/flow";
import { TOAST_REF } from "../../utility/toastRef";

type Ask<T> = (
	patient: RelativeRecord,
) => Promise<ActionResult<T> & Record<string, unknown>>;

/** What is known of one patient: never more than theirs, never what did not load. */
export interface PersonalAnswer<T> {
	/** Changes with the patient, with what is asked about them, and with whoever is signed in. */
	subject?: string;
	loading: boolean;
	/** Absent until it has come. */
	content?: T;
	/** Why it has not, where the server said so. */
	message?: string;
	/** Asks again. What has come stays if that fails. */
	again: () => Promise<void>;
}

type Held<T> = Omit<PersonalAnswer<T>, "again">;

/** Who is signed in; nobody while a session has ended. */
export function useAccount(): string | undefined {
	const { personalData, sessionExpired } = useStores().authentication;
	return sessionExpired ? undefined : personalData?.uid;
}

/**
 * Asks about one patient, and anew when it is about another. An answer that comes
 * late, or to whoever signs in next, is dropped. Read it in an observer.
 */
export function usePersonalAnswer<T>(
	patient: RelativeRecord | undefined,
	ask: Ask<T>,
	/** Which of their things, where a page shows several. */
	about = "",
): PersonalAnswer<T> {
	const account = useAccount();
	const subject =
		account && patient ? `${account} ${patient.rel_id} ${about}` : undefined;
	const [answer, setAnswer] = useState<Held<T>>({ loading: false });
	const held = useRef(answer);
	const latest = useRef({ patient, ask });
	latest.current = { patient, ask };
	const newest = useRef(turns()).current;

	const again = useCallback(async () => {
		const isNewest = newest();
		const hold = (next: Held<T>) => {
			held.current = next;
			setAnswer(next);
		};
		if (!subject) return hold({ loading: false });
		const { content: before } =
			held.current.subject === subject ? held.current : {};
		hold({ subject, loading: true, content: before });
		const { patient: asked = {}, ask: now } = latest.current;
		const { error, message, response } = await now(asked);
		if (!isNewest()) return;
		const came = error ? undefined : (response ?? undefined);
		if (came === undefined && before !== undefined)
			TOAST_REF.ShowToastFunction(message, 2000, "top");
		hold({ subject, loading: false, content: came ?? before, message });
	}, [newest, subject]);

	useEffect(() => {
		again();
		return () => {
			newest();
		};
	}, [again, newest]);

	return answer.subject === subject
		? { ...answer, again }
		: { subject, loading: subject !== undefined, again };
}

export interface PatientRecords<T> extends PersonalAnswer<T> {
	patient: RelativeRecord;
	family: RelativeRecord[];
	/** Someone else of the family, or the same person as they now are. */
	choose: (patient: RelativeRecord) => void;
}

/** The records of one patient, whom the page's header can change. */
export function usePatientRecords<T>(
	opened:
		| { patientList?: RelativeRecord[]; selectedPatient?: RelativeRecord }
		| undefined,
	ask: Ask<T>,
	{
		about,
		everyFocus = false,
	}: {
		about?: string;
		/** What the pages above have changed shows on the way back. */
		everyFocus?: boolean;
	} = {},
): PatientRecords<T> {
	const { authentication, patients } = useStores();
	const account = useAccount();
	const [chosen, setChosen] = useState({
		account,
		patient: opened?.selectedPatient,
	});
	const holder = authentication.personalInfoRequestBody();
	// Ids of patients are an account's own: under another one they name someone else.
	const own = chosen.account === account;
	const patient = (own && chosen.patient) || holder || {};
	const answer = usePersonalAnswer(patient, ask, about);

	// The header's list shows the store's family, which nobody may have asked for yet.
	const known = patients.patientsList.length > 0;
	useEffect(() => {
		if (account && !known)
			patients.getPatiensList(authentication.personalInfoRequestBody());
	}, [account, authentication, known, patients]);

	const focused = useIsFocused();
	const seen = useRef(focused);
	const latest = useRef(answer.again);
	latest.current = answer.again;
	useEffect(() => {
		if (everyFocus && focused && !seen.current) latest.current();
		seen.current = focused;
	}, [everyFocus, focused]);

	return {
		...answer,
		patient,
		family: known
			? patients.patientsList.slice()
			: (own && opened?.patientList) || [patient],
		choose(next) {
			patients.setSelectedPatientStore(next);
			setChosen({ account, patient: next });
		},
	};
}
