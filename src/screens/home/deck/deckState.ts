import type { AppointmentRecord } from "../../../services/appointments";

/** One thing that is going on: a visit, a referral to book, a session to plan. */
export type OngoingActivity = AppointmentRecord;

export interface Deck {
	/** As the server last told them. */
	entries: readonly OngoingActivity[];
	/** Cards whose badge was pressed in this pass. */
	clicked: readonly string[];
	/** Cards that the pass before left over; while there are any, only they are shown. */
	unread: readonly string[];
	/** Place of the front card; behind the last one while that flies out. */
	index: number;
	/** Counts the stacks that were dealt anew. */
	dealt: number;
	phase: "browsing" | "viewed" | "restart" | "restoring";
}

export type DeckAction =
	| { type: "list"; entries: readonly OngoingActivity[] }
	| { type: "click"; id: string }
	| { type: "forward" | "backward" | "passed" | "offer" | "restore" | "deal" };

export const idOf = ({ activity_id, apnt_id }: OngoingActivity) =>
	String(activity_id ?? apnt_id);

export const cardsOf = ({ entries, unread }: Deck) => {
	const left = entries.filter((entry) => unread.includes(idOf(entry)));
	return left.length ? left : entries;
};

export const startDeck = (entries: readonly OngoingActivity[]): Deck => ({
	entries,
	clicked: [],
	unread: [],
	index: 0,
	dealt: 0,
	phase: "browsing",
});

/** A new stack from its first card. */
const deal = (deck: Deck, unread: readonly string[]): Deck => ({
	...deck,
	clicked: [],
	unread,
	index: 0,
	dealt: deck.dealt + 1,
	phase: "browsing",
});

/**
 * The card in front stays in front, wherever the others come and go. Only whoever has not
 * turned the cards yet sees at once what comes before the first: it may just have been booked.
 */
function takeList(deck: Deck, entries: readonly OngoingActivity[]): Deck {
	const next = { ...deck, entries };
	if (deck.phase !== "browsing") {
		// "All viewed" is no longer true once something new is going on.
		const known = deck.entries.map(idOf);
		const fresh = entries.map(idOf).filter((id) => !known.includes(id));
		return fresh.length ? deal(next, fresh) : next;
	}
	const before = cardsOf(deck);
	const cards = cardsOf(next);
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
	const cards = cardsOf(deck);
	switch (action.type) {
		case "list":
			return takeList(deck, action.entries);
		case "click":
			return deck.clicked.includes(action.id)
				? deck
				: { ...deck, clicked: [...deck.clicked, action.id] };
		case "forward":
			return { ...deck, index: Math.min(deck.index + 1, cards.length) };
		case "backward":
			return { ...deck, index: Math.max(deck.index - 1, 0) };
		case "passed": {
			const left = cards.map(idOf).filter((id) => !deck.clicked.includes(id));
			return left.length ? deal(deck, left) : { ...deck, phase: "viewed" };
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
