import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useRef, useState } from "react";
import { useOffer } from "../../components/Offered";
import type { LabPackageOrTest } from "../../services/bookings";
import type { Bookings } from "../../stores/bookings";
import { useStores } from "../../stores/context";
import { useOwnBooking } from "../../stores/useOwnBooking";
import { finder } from "../../utility/typedText";

/** What a nurse comes for is listed like a package. */
export const isPackage = ({ pkg_id, tsk_id }: LabPackageOrTest) =>
	Boolean(pkg_id || tsk_id);

const labelOf = (item: LabPackageOrTest) =>
	isPackage(item) ? item.pkg_nm : (item.tst_nm as string | undefined);

/** Those under a chip whose name has what was typed; an empty chip does not keep a name from being found. */
export function narrowed(
	items: LabPackageOrTest[],
	chip?: string,
	text = "",
): LabPackageOrTest[] {
	const under =
		chip === undefined
			? items
			: items.filter(({ pkg_id, tags, ctgry }) =>
					(pkg_id ? tags : ctgry)?.some((id) => String(id) === String(chip)),
				);
	if (!text) return under;
	const fits = finder(text);
	return (under.length ? under : items).filter((item) => {
		const label = labelOf(item);
		return label && fits(label);
	});
}

interface Answer<T> {
	error: boolean;
	message?: string;
	response?: T;
	/** Only the server's own refusals have one. */
	status?: unknown;
}

type Place = { lat: string | number; lng: string | number };

/** What can be chosen at the chosen place; a place that was changed on a later page has other offers. */
export function useCatalogue<T>(ask: (place: Place) => Promise<Answer<T>>) {
	const { bookings, talvo } = useStores();
	const latest = useRef(ask);
	latest.current = ask;
	const open = useRef(true);
	const asked = useRef("");
	const offer = useOffer(async () => {
		const place = talvo.coordinates;
		asked.current = JSON.stringify(place);
		const { response = {} as T, ...answer } = await latest.current(place);
		// What is no longer offered cannot be booked; without an answer nobody knows.
		if (answer.error && answer.status && open.current)
			bookings.emptySelection();
		return { ...answer, response };
	});
	useEffect(() => {
		open.current = true;
		return () => {
			open.current = false;
		};
	}, []);
	const { again } = offer;
	useFocusEffect(
		useCallback(() => {
			const moved = JSON.stringify(talvo.coordinates) !== asked.current;
			if (asked.current && moved) again();
		}, [again, talvo]),
	);
	return offer;
}

const contextOf = ({
	productId,
	serviceUsed,
	previousAppointentId,
	selectedLabtechPatientList,
}: Bookings) => ({
	productId,
	serviceUsed,
	previousAppointentId,
	selectedLabtechPatientList,
});

/**
 * For the page that a choice of lab work begins on: it opens with nothing chosen, takes
 * the choice along when it closes, and keeps its booking while others are made from it.
 */
export function useLabBooking() {
	const { bookings } = useStores();
	const own = useRef(contextOf(bookings));
	useOwnBooking();
	useEffect(() => {
		const { begun } = bookings;
		bookings.emptySelection();
		return () => {
			// Below, another booking may be in front again with its own choice.
			if (bookings.begun === begun) bookings.emptySelection();
			// The next visit to be extended may be there already.
			const { selectedLabtechPatientList: visit } = own.current;
			if (bookings.selectedLabtechPatientList === visit)
				bookings.setSelectedLabtechPatientList([]);
		};
	}, [bookings]);
	useFocusEffect(
		useCallback(() => {
			const visit = bookings.selectedLabtechPatientList;
			const known = own.current.selectedLabtechPatientList;
			if (visit !== known && visit.length) {
				own.current = contextOf(bookings);
				bookings.emptySelection();
			} else Object.assign(bookings, own.current);
			bookings.setConsultDoctor(false);
			bookings.setConsultPatient({});
		}, [bookings]),
	);
}

/** The chosen counts as the later steps have left them. Tells `back` whether there were any. */
export function useResumedSelection(back?: (returned: boolean) => void) {
	const { authentication, bookings } = useStores();
	const latest = useRef(back);
	latest.current = back;
	useFocusEffect(
		useCallback(() => {
			const returned = bookings.refreshPage;
			bookings.resumeSelection(
				authentication.masterData.clear_selected_items === true,
			);
			latest.current?.(returned);
		}, [authentication, bookings]),
	);
}

/** What a list is narrowed by. A chip begins a new search. */
export function useNarrowing() {
	const [chip, chooseChip] = useState<string>();
	const [text, setText] = useState("");
	return {
		chip,
		text,
		setText,
		setChip(id?: string) {
			chooseChip(id);
			setText("");
		},
	};
}
