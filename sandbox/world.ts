import { randomBytes } from "node:crypto";
import type { PersonalData } from "../src/services/account";

export interface Account {
	personal: PersonalData & { uid: string; pc: string; ph: string };
	insurance?: { status: "SUCCESS" | "ERROR"; data?: Record<string, unknown> };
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
			natio: "national_id",
			natio_name: "Saudi Arabia",
			identity: "1098765432",
			email: "sara@example.com",
			pc: "966",
			ph: "500000001",
			img: "",
			blood_type: "O+",
			is_yakeen: true,
		},
		insurance: {
			status: "SUCCESS",
			data: { img: "", is_expiry: false, label: "Bupa" },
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
			natio: "national_id",
			natio_name: "Saudi Arabia",
			identity: "1087654321",
			email: "faisal@example.com",
			pc: "966",
			ph: "500000002",
			img: "",
			blood_type: "A+",
			is_yakeen: true,
		},
		insurance: { status: "ERROR" },
	},
];

/** A small believable world. It keeps what happens in it until it is reset. */
export class World {
	accounts: Account[] = structuredClone(people);
	/** Session tokens, and whose they are. */
	sessions = new Map<string, Account>();
	private kept = new Map<string, unknown>();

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
