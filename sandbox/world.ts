import { randomBytes } from "node:crypto";
import type { PersonalData, RelativeRecord } from "../src/services/account";
import { citizens, namesOf } from "./accounts/registry.ts";

/** Someone of the family, as kept; `id` names the relation. */
export type Relative = RelativeRecord & { rel_id: string; id: string };

export interface Account {
	personal: PersonalData & { uid: string; pc: string; ph: string };
	relatives?: Relative[];
	insurance?: { status: "SUCCESS" | "ERROR"; data?: Record<string, unknown> };
}

/** Someone of the family whom the identity service has confirmed. */
export function relative(
	rel_id: string,
	id: string,
	identity: string,
	more: Partial<RelativeRecord> = {},
): Relative {
	const citizen = citizens.find((person) => person.identity === identity);
	if (!citizen) throw new Error(`Nobody has the identity ${identity}`);
	return { rel_id, id, ...namesOf(citizen), is_yakeen: true, ...more };
}

const people: Account[] = [
	{
		personal: {
			uid: "1001",
			rel_id: "0",
			fn: "Sara",
			sn: "Ahmed",
			ln: "Al-Harbi",
			fn_ar: "سارة",
			ln_ar: "الحربي",
			ar_name: "سارة أحمد الحربي",
			gnd: "F",
			dob: "1991-04-18",
			age: 35,
			natio: "SA",
			identity: "1098765432",
			email: "sara@example.com",
			pc: "966",
			ph: "500000001",
			img: "",
			blood: "O+",
			is_yakeen: true,
		},
		relatives: [
			relative("101", "3", "1145678901", { blood: "O+" }),
			relative("102", "4", "1156789012", { blood: "A+" }),
			relative("103", "2", "1006543210", {
				blood: "B+",
				empc: "966",
				emph: "500000013",
				isInsurance: true,
				provider_code: "sidra",
			}),
		],
		insurance: {
			status: "SUCCESS",
			data: { img: "", is_expiry: false, label: "Sidra Insurance" },
		},
	},
	{
		personal: {
			uid: "1002",
			rel_id: "0",
			fn: "Faisal",
			sn: "Saad",
			ln: "Al-Otaibi",
			fn_ar: "فيصل",
			ln_ar: "العتيبي",
			ar_name: "فيصل سعد العتيبي",
			gnd: "M",
			dob: "1984-11-02",
			age: 42,
			natio: "SA",
			identity: "1087654321",
			email: "faisal@example.com",
			pc: "966",
			ph: "500000002",
			// An open payment, say.
			deleteuser: false,
			img: "",
			blood: "A+",
			is_yakeen: true,
		},
		relatives: [
			relative("201", "6", "1098765432", {
				blood: "O+",
				empc: "966",
				emph: "500000001",
				// Only she can end it.
				isUnlink: false,
			}),
		],
		insurance: { status: "ERROR" },
	},
	{
		// The insurance has run out, and can be linked again.
		personal: {
			uid: "1003",
			rel_id: "0",
			fn: "Badr",
			sn: "Saad",
			ln: "Al-Anazi",
			fn_ar: "بدر",
			ln_ar: "العنزي",
			ar_name: "بدر سعد العنزي",
			gnd: "M",
			dob: "1973-05-27",
			natio: "SA",
			identity: "1090123456",
			email: "badr@example.com",
			pc: "966",
			ph: "500000003",
			img: "",
			blood: "B+",
			is_yakeen: true,
			isInsurance: true,
			is_expiry: true,
			provider_code: "sidra",
		},
		insurance: {
			status: "SUCCESS",
			data: { img: "", is_expiry: true, label: "Sidra Insurance" },
		},
	},
];

/** A small believable world. It keeps what happens in it until it is reset. */
export class World {
	accounts: Account[] = structuredClone(people);
	/** Session tokens, and whose they are. */
	sessions = new Map<string, Account>();
	private kept = new Map<string, unknown>();
	/** The language of the phone that was heard last: push messages are written in it. */
	arabic = true;
	/** Says something over the live connection; the server takes it on. */
	tell: (event: string, payload: unknown) => void = () => {};
	/** The same as a push message. */
	push: (message: {
		notification?: { title?: string; body?: string };
		data?: Record<string, string>;
	}) => void = () => {};

	/** A feature's own state, made when first asked for. */
	keep<T>(name: string, make: () => T): T {
		if (!this.kept.has(name)) this.kept.set(name, make());
		return this.kept.get(name) as T;
	}

	findAccount(pc: unknown, ph: unknown): Account | undefined {
		return this.accounts.find(
			({ personal }) =>
				personal.pc === String(pc) && personal.ph === String(ph),
		);
	}

	signIn(account: Account): string {
		const token = randomBytes(24).toString("hex");
		this.sessions.set(token, account);
		return token;
	}

	reset() {
		this.accounts = structuredClone(people);
		this.sessions.clear();
		this.kept.clear();
	}
}
