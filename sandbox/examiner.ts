import type { Call } from "./call.ts";
import { all as products } from "./care/products.ts";
import { careOf } from "./care/visits.ts";
import type { Reply } from "./reply.ts";

// biome-ignore lint/suspicious/noExplicitAny: whatever the app sends
type Sent = any;

/** Every value of a record, with its name and the record that it stands in. */
function* values(
	record: unknown,
	name = "",
	around: Sent = undefined,
): Generator<[name: string, value: unknown, around: Sent]> {
	yield [name, record, around];
	if (record && typeof record === "object")
		for (const [key, value] of Object.entries(record))
			yield* values(value, Array.isArray(record) ? name : key, record);
}

const broken = /undefined|\bNaN\b|^null$|Invalid Date|\[object /;
const persons = /^(pid|rel_id|relative_id|patient_id)$/;
const paper = /\/papers\//;
const utids: Record<string, string> = {
	doctor: "1",
	physio: "2",
	nurse: "3",
	lab: "4",
};
const near = (one: unknown, other: unknown) =>
	Math.abs(Number(one) - Number(other)) < 1e-4;

/**
 * The servers know more than the app: whose a paper is, what a provider does, and where a time
 * was offered. Notes what no patient can have meant, and changes no answer.
 */
export class Examiner {
	/** Tests expect none. */
	complaints: string[] = [];
	/** What was asked for when a time was offered. */
	private offers = new Map<string, Sent>();
	/** Whose a paper is, by its address. */
	private owners = new Map<string, Set<string>>();
	/** The people of each account, also those who have just left it. */
	private families = new Map<string, Set<string>>();

	reset() {
		this.complaints = [];
		for (const kept of [this.offers, this.owners, this.families]) kept.clear();
	}

	/** Pages of the operator's own offer times as well, for what they have asked about themselves. */
	offer(slot: string, sent: Sent) {
		this.offers.set(slot, sent);
	}

	/** Looks at a request before it is answered. What this returns looks at the answer. */
	ask(key: string, call: Call, body: unknown) {
		const sent: Sent = structuredClone(body ?? {});
		const complain = (text: string) => this.complaints.push(`${key}: ${text}`);
		const own = this.familyOf(call);

		for (const [name, value] of values(sent))
			if (typeof value === "string" && broken.test(value))
				complain(`${name} is "${value}"`);
		if (broken.test(String(call.query))) complain(`the query is ${call.query}`);

		const people = [...values(sent)]
			.filter(
				([name, value]) => persons.test(name) && typeof value === "string",
			)
			.map(([, value]) => String(value))
			.filter(Boolean);
		// Leaving somebody else's account names their own family.
		if (own && !/^(check|delete)Patient$/.test(key))
			for (const person of people)
				if (!own.has(person)) complain(`${person} is not of the family`);

		const slot = typeof sent.slt_id === "string" ? sent.slt_id : "";
		const books = slot !== "" && /book|followUp|subscr/i.test(key);
		if (books || /insurancePrice/i.test(key)) {
			for (const [, value] of values(sent)) {
				const owners = this.owners.get(value as string);
				if (owners && !people.some((person) => owners.has(person)))
					complain(`${value} is of ${[...owners]}, sent for ${people}`);
			}
			this.examineProduct(call, sent, slot, complain);
		}
		if (books) this.examineOffer(sent, slot, complain);

		return (answered: Reply | undefined) => {
			this.familyOf(call);
			for (const [, value, around] of values(answered?.data)) {
				if (typeof value === "string" && paper.test(value)) {
					const owner = around?.rel_id ?? (people.length === 1 && people[0]);
					if (!owner) continue;
					const owners = this.owners.get(value) ?? new Set();
					this.owners.set(value, owners.add(String(owner)));
				}
				const { slt_id } = (value ?? {}) as Sent;
				if (typeof slt_id === "string") this.offer(slt_id, sent);
			}
		};
	}

	private examineProduct(
		{ world }: Call,
		sent: Sent,
		slot: string,
		complain: (text: string) => void,
	) {
		const named = sent.prd_id ?? sent.prod_id;
		if (named === undefined) return;
		const product = products.find(({ prd_id }) => prd_id === named);
		if (!product) return complain(`there is no product "${named}"`);
		const stid = sent.stid ?? sent.service_type_id;
		if (stid !== undefined && stid !== product.stid)
			complain(`${named} is ${product.stid}, sent as ${stid}`);
		const provider = careOf(world).find(
			slot ? slot.split("-")[0] : sent.emp_id,
		);
		if (provider && utids[provider.kind] !== product.utid)
			complain(`${named} from a ${provider.kind}`);
	}

	private examineOffer(
		{ lat, lon, prd_id }: Sent,
		slot: string,
		complain: (text: string) => void,
	) {
		const offer = this.offers.get(slot);
		if (!offer) return complain(`${slot} was never offered`);
		const at = [offer.lat, offer.lon ?? offer.lng];
		if (at[0] && lat && !(near(at[0], lat) && near(at[1], lon)))
			complain(`looked for at ${at}, sent to ${lat}, ${lon}`);
		const offered = offer.prd_id ?? offer.prod_id;
		if (offered && prd_id && offered !== prd_id)
			complain(`a time for ${offered}, taken for ${prd_id}`);
	}

	private familyOf({ guest }: Call) {
		if (!guest) return undefined;
		const { personal, relatives = [] } = guest;
		const known = this.families.get(personal.uid ?? "") ?? new Set(["0"]);
		for (const { rel_id } of [personal, ...relatives])
			known.add(String(rel_id));
		this.families.set(personal.uid ?? "", known);
		return known;
	}
}
