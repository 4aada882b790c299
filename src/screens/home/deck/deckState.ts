import type { AppointmentRecord } from "../../../services/appointments";

/** One thing that is going on: a visit, a referral to book, a session to plan. */
export type OngoingActivity = AppointmentRecord;

/** What there is to show. */
export interface News {
	/** As the server last told them. */
	entries: readonly OngoingActivity[];
	/** Those in which somebody waits for the patient: they lie on top, and are never done with. */
	waiting: readonly string[];
}

export interface Deck extends News {
	/** Cards whose badge was pressed in this pass. */
	clicked: readonly string[];
	/** Cards that were ticked off in the passes before. */
	done: readonly string[];
	/** Place of the front card; behind the last one while that flies out. */
	index: number;
	/** Counts the stacks that were dealt anew. */
	dealt: number;
	phase: "browsing" | "viewed" | "restart" | "restoring";
}

export type DeckAction =
	| ({ type: "list" } & News)
	| { type: "click"; id: string }
	| {
			type:
				| "forward"
				| "backward"
				| "passed"
				| "offer"
				| "restore"
				| "deal"
				| "look";
	  };

/** A request for a doctor right now is another card with each answer to it. */
export const idOf = (activity: OngoingActivity) => {
	const { activity_id, apnt_id, type_of_booking, status } = activity;
	const id = String(activity_id ?? apnt_id);
	return type_of_booking === "INSTANT" ? `${id} ${status}` : id;
};

export const cardsOf = ({ entries, waiting, done }: Deck) => {
	const waits = (entry: OngoingActivity) => waiting.includes(idOf(entry));
	return [
		...entries.filter(waits),
		...entries.filter((entry) => !waits(entry) && !done.includes(idOf(entry))),
	];
};

export const startDeck = (news: News): Deck => ({
	...news,
	clicked: [],
	done: [],
	index: 0,
	dealt: 0,
	phase: "browsing",
});

/** A new stack from its first card. */
const deal = (deck: Deck, done: readonly string[]): Deck => ({
	...deck,
	clicked: [],
	done,
	index: 0,
	dealt: deck.dealt + 1,
	phase: "browsing",
});

/**
 * The card in front stays in front, wherever the others come and go. Only somebody who begins
 * to wait comes before it, and whoever has not turned the cards yet sees at once what is new
 * before the first: it may just have been booked.
 */
function takeList(deck: Deck, { entries, waiting }: News): Deck {
	const next = { ...deck, entries, waiting };
	const cards = cardsOf(next);
	// "All viewed" is no longer true once something new is going on.
	if (deck.phase !== "browsing")
		return cards.length ? deal(next, deck.done) : next;
	if (waiting.some((id) => !deck.waiting.includes(id)))
		return { ...next, index: 0 };
	const before = cardsOf(deck);
	const front = before[deck.index];
	// The last card is on its way out.
	if (!front && before.length) return { ...next, index: cards.length };
	const found = cards.findIndex((card) => front && idOf(card) === idOf(front));
	const known = before.map(idOf);
	if (
		!deck.index &&
		cards.slice(0, found).some((card) => !known.includes(idOf(card)))
	)
		return { ...next, index: 0 };
	return {
		...next,
		index:
			found < 0 ? Math.max(0, Math.min(deck.index, cards.length - 1)) : found,
	};
}

export function deckReducer(deck: Deck, action: DeckAction): Deck {
	switch (action.type) {
		case "list":
			return takeList(deck, action);
		case "click":
			return deck.clicked.includes(action.id)
				? deck
				: { ...deck, clicked: [...deck.clicked, action.id] };
		case "forward":
			return { ...deck, index: Math.min(deck.index + 1, cardsOf(deck).length) };
		case "backward":
			return { ...deck, index: Math.max(deck.index - 1, 0) };
		case "look":
			return deck.waiting.length ? { ...deck, index: 0 } : deck;
		case "passed": {
			const next = deal(deck, [...deck.done, ...deck.clicked]);
			return cardsOf(next).length ? next : { ...next, phase: "viewed" };
		}
		case "offer":
			return { ...deck, phase: "restart" };
		case "restore":
			return { ...deck, phase: "restoring" };
		case "deal":
			return deal(deck, []);
	}
}

const MOST_DOTS = 20;

/** How many dots stand for the cards, and which of them is lit. */
export function getVisibleDots(cards: number, index: number) {
	if (cards <= MOST_DOTS) return { count: cards, active: index };
	const last = MOST_DOTS - 1;
	return {
		count: MOST_DOTS,
		active: index >= cards - 1 ? last : Math.min(index, last - 1),
	};
}
