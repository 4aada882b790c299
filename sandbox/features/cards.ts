import type { NewCard, SavedCard } from "../../src/services/cards";
import { need } from "../accounts/people.ts";
import type { Call, Handlers } from "../call.ts";
import { picture } from "../care/products.ts";
import { ok, refuse } from "../reply.ts";

/** The bank says no to any card whose number ends with these. */
const DECLINED = /0002$/;

interface Stored extends SavedCard {
	/** In both languages. */
	bankName: [en: string, ar: string];
}

const cardsOf = (call: Call) =>
	call.world.keep(`cards-${call.account.personal.uid}`, () => ({
		last: 1,
		list: (call.account.personal.uid === "1001"
			? [
					{
						cId: "1",
						cardNo: "**** **** **** 4242",
						cardName: "Sara Al-Harbi",
						expiryMonth: "8",
						expiryYear: "2029",
						bankName: ["Bank of the Coast", "بنك الساحل"],
					},
				]
			: []) as Stored[],
	}));

export const cards: Handlers = {
	getSavedCardlist: (call) =>
		ok(
			cardsOf(call).list.map(({ bankName, ...card }) => ({
				...card,
				cardImg: picture(call, "bank-card"),
				bank: call.text(...bankName),
			})),
		),
	saveCardDetails(call) {
		const card: NewCard = call.body;
		need(
			call,
			{ ...card },
			"cardName",
			"number",
			"expiry_month",
			"expiry_year",
			"cvv",
		);
		if (card.number.length < 12 || DECLINED.test(card.number))
			return refuse(
				1001,
				call.text(
					"Your bank has declined this card. Try another one.",
					"رفض البنك هذه البطاقة. جرّب بطاقة أخرى.",
				),
			);
		const kept = cardsOf(call);
		kept.last += 1;
		// Nobody keeps a whole number.
		kept.list.push({
			cId: String(kept.last),
			cardNo: `**** **** **** ${card.number.slice(-4)}`,
			cardName: card.cardName,
			expiryMonth: card.expiry_month,
			expiryYear: card.expiry_year,
			bankName: ["Oasis Bank", "بنك الواحة"],
		});
		return ok(
			{},
			{ message: call.text("Your card has been saved", "تم حفظ بطاقتك") },
		);
	},
	deleteSavedCard(call) {
		const kept = cardsOf(call);
		const at = kept.list.findIndex(({ cId }) => cId === call.body?.cId);
		if (at < 0)
			return refuse(
				1001,
				call.text("There is no such card", "لا توجد بطاقة كهذه"),
			);
		kept.list.splice(at, 1);
		return ok(
			{},
			{ message: call.text("The card has been removed", "تمت إزالة البطاقة") },
		);
	},
};
