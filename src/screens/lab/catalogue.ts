import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback, useEffect, useRef, useState } from "react";
import { useOffer } from "../../components/Offered";
import type { LabPackageOrTest } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { getString } from "../../utility/language";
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
					(pkg_id ? tags : ctgry)?.some((id) => id === chip),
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
	const navigation = useNavigation();
	const turn = useRef(turns()).current;
	const latest = useRef(ask);
	latest.current = ask;
	const asked = useRef("");
	/** The refusal came under other pages, which go on with what was chosen. */
	const refusedBelow = useRef(false);
	const [refused, setRefused] = useState(false);
	const [choosing, setChoosing] = useState(false);
	const offer = useOffer(async () => {
		const newest = turn();
		const place = talvo.coordinates;
		asked.current = JSON.stringify(place);
		const { response = {} as T, ...answer } = await latest.current(place);
		// What is no longer offered cannot be booked; without an answer nobody knows.
		if (newest()) {
			const refusal = Boolean(answer.error && answer.status);
			setRefused(refusal);
			if (refusal && navigation.isFocused()) bookings.emptySelection();
			else refusedBelow.current = refusal;
		}
		return { ...answer, response };
	});
	const { again } = offer;
	useFocusEffect(
		useCallback(() => {
			const moved = JSON.stringify(talvo.coordinates) !== asked.current;
			if (asked.current && (moved || refusedBelow.current)) again();
			refusedBelow.current = false;
		}, [again, talvo]),
	);
	return {
		...offer,
		/** Where nothing is offered, another place may be all that it takes. */
		instead: refused
			? {
					action: getString("select_location"),
					onPress: () => setChoosing(true),
				}
			: undefined,
		/** For the page's `LocationHeader`. */
		place: {
			isLocation: choosing,
			resetLocation: () => setChoosing(false),
			onLocationConfirm() {
				bookings.emptySelection();
				again();
			},
		},
	};
}

/** For the page that a choice of lab work begins on: it opens with nothing chosen, and takes the choice along when it closes. */
export function useLabBooking() {
	const { bookings } = useStores();
	useEffect(() => {
		const own = bookings.current;
		bookings.emptySelection();
		return () => bookings.inBooking(own, () => bookings.emptySelection());
	}, [bookings]);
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
