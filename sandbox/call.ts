import type { IncomingHttpHeaders } from "node:http";
import { Refusal, type Reply, refuse } from "./reply.ts";
import type { Account, World } from "./world.ts";

/** One request of the app, as a handler sees it. */
export class Call {
	readonly world: World;
	readonly headers: IncomingHttpHeaders;
	readonly query: URLSearchParams;
	// biome-ignore lint/suspicious/noExplicitAny: whatever the app sends; handlers check it
	readonly body: any;
	/** Address of the sandbox, for links to its own pages and files. */
	readonly origin: string;
	/** What the address ends with, where an id is appended to an endpoint's own. */
	readonly id?: string;

	constructor(
		parts: Pick<Call, "world" | "headers" | "query" | "body" | "origin" | "id">,
	) {
		this.id = parts.id;
		this.world = parts.world;
		this.headers = parts.headers;
		this.query = parts.query;
		this.body = parts.body;
		this.origin = parts.origin;
	}

	get arabic(): boolean {
		return this.headers.lang !== "0";
	}

	text(en: string, ar: string): string {
		return this.arabic ? ar : en;
	}

	get token(): string {
		return this.headers.authorization ?? "";
	}

	/** Who is signed in, if anyone. */
	get guest(): Account | undefined {
		return this.world.sessions.get(this.token);
	}

	/** Who is signed in; without a valid session the request ends here. */
	get account(): Account {
		const account = this.guest;
		if (account) return account;
		throw new Refusal(
			refuse(
				2000,
				this.token
					? this.text("Your session has expired", "انتهت صلاحية الجلسة")
					: this.text("Please sign in first", "سجّل الدخول أولاً"),
			),
		);
	}
}

export type Handler = (call: Call) => Reply | Promise<Reply>;

/** By endpoint key; a path of its own ("/pharmacyHub/…") where the app appends one. */
export type Handlers = Partial<Record<string, Handler>>;
