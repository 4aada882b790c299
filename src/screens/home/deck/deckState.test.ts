/*
 * Plays actions through deckReducer and checks which cards remain from the front one on. Decks are
 * written as strings: list makes an activity of each letter, play folds the actions over a fresh
 * deck, and left turns the result back into letters, so "bc" means b in front and c behind it. The
 * reducer returns new decks and leaves the old ones alone, so one deck can be the start of several
 * branches. The dots are checked apart from this at the end.
 */
import { expect, test } from "vitest";
import {
	cardsOf,
	type Deck,
	type DeckAction,
	deckReducer,
	getVisibleDots,
	idOf,
	startDeck,
} from "./deckState";

/** "abc" stands for three activities, in this order. */
const list = (ids: string) =>
	[...ids].map((activity_id) => ({ activity_id, type_of_booking: "NORMAL" }));
/** A doctor waits in those that are named last. */
const news = (ids: string, waiting = ""): DeckAction => ({
	type: "list",
	entries: list(ids),
	waiting: [...waiting],
});
/**
 * Only marks a card. Turning it takes a forward of its own, which is why the two often come in
 * pairs.
 */
const click = (id: string): DeckAction => ({ type: "click", id });
const forward: DeckAction = { type: "forward" };
const passed: DeckAction = { type: "passed" };

const play = (ids: string, ...actions: DeckAction[]) =>
	actions.reduce(deckReducer, startDeck({ entries: list(ids), waiting: [] }));
/** The cards from the front one on. */
const left = (deck: Deck) => cardsOf(deck).slice(deck.index).map(idOf).join("");

// Each case turns at least once, since at index 0 a newcomer would take the front. In the first
// one b moves from place 1 to place 2 as x arrives, and the index follows it.
test.each<[string, Deck, string]>([
	["one comes before it", play("abc", forward, news("xabc")), "bc"],
	["one before it goes", play("abc", forward, news("bc")), "bc"],
	["the order changes", play("abc", forward, news("bca")), "bca"],
	["it goes itself", play("abc", forward, news("ac")), "c"],
	["it was the last and goes", play("abc", forward, forward, news("ab")), "b"],
])("the card in front stays when %s", (_, deck, cards) => {
	expect(left(deck)).toBe(cards);
});

test("what was just booked is seen at once, unless someone has turned the cards", () => {
	expect(left(play("abc", news("xabc")))).toBe("xabc");
	// b was known already, but x was not, and one newcomer before a is enough to go back to the
	// first card.
	expect(left(play("abc", news("bxac")))).toBe("bxac");
	// Nothing new: only the order has changed.
	expect(left(play("abc", news("bca")))).toBe("a");
});

test("a pass ends when every card was ticked off; the others come again, alone", () => {
	// Three forwards put the index behind the last of three cards. passed then moves b from
	// clicked to done and deals a and c again.
	const pass = [click("b"), forward, forward, forward, passed];
	const again = play("abc", ...pass);
	expect(left(again)).toBe("ac");
	// What comes meanwhile is seen with them.
	const more = deckReducer(again, news("dabc"));
	expect(left(more)).toBe("dac");

	// Ticks off the remaining three. Together with b from the first pass nothing is left, so the
	// phase becomes "viewed"; "deal" then forgets what was done and brings back all four.
	const done = [..."dac"].flatMap((id) => [click(id), forward]).concat(passed);
	const viewed = done.reduce(deckReducer, more);
	expect(viewed.phase).toBe("viewed");
	expect(left(deckReducer(viewed, { type: "deal" }))).toBe("dabc");
});

test("nothing is all viewed while something new is going on", () => {
	const viewed = play("ab", click("a"), click("b"), forward, forward, passed);
	expect(viewed.phase).toBe("viewed");
	// b was ticked off before, so this list leaves no card to deal.
	expect(deckReducer(viewed, news("b")).phase).toBe("viewed");
	const fresh = deckReducer(viewed, news("abc"));
	expect([fresh.phase, left(fresh)]).toEqual(["browsing", "c"]);
});

test("whoever a doctor waits for sees it first, whatever was ticked off or turned before", () => {
	const ticked = [click("a"), click("b"), forward, forward];
	const viewed = play("ab", ...ticked, passed);
	// Four starting points: b ticked off and turned away, the last card flying out, everything
	// viewed, and a stack about to be restored.
	for (const deck of [
		play("ab", click("b"), forward),
		play("ab", ...ticked),
		viewed,
		deckReducer(viewed, { type: "restore" }),
	]) {
		const waits = deckReducer(deck, news("ab", "b"));
		expect([waits.phase, left(waits)[0]]).toEqual(["browsing", "b"]);
		// It can be turned, for the others' sake, but it never goes.
		const turned = [click("b"), forward, click("a"), forward, passed];
		// Here b lands in done as well, but cardsOf takes the waiting ones without asking done.
		expect(left(turned.reduce(deckReducer, waits))).toBe("b");
		const away = [forward, { type: "look" } as const];
		expect(left(away.reduce(deckReducer, waits))[0]).toBe("b");
	}
});

test("news while the last card flies out neither brings it back nor is lost", () => {
	const leaving = play("ab", click("a"), click("b"), forward, forward);
	// The index moves on to 3, behind the new end. Had it stayed at 2, c would have come up during
	// the flight.
	const changed = deckReducer(leaving, news("abc"));
	expect(left(changed)).toBe("");
	expect(left(deckReducer(changed, passed))).toBe("c");
});

// Places count from 0. With 25 cards, places 18 to 23 share dot 18, and dot 19 is kept for the
// last card.
test.each([
	[3, 1, 3, 1],
	[20, 19, 20, 19],
	[25, 18, 20, 18],
	[25, 23, 20, 18],
	[25, 24, 20, 19],
])(
	"%i cards, number %i in front: %i dots, %i lit",
	(cards, at, count, active) => {
		expect(getVisibleDots(cards, at)).toEqual({ count, active });
	},
);
