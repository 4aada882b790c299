import type { IncomingHttpHeaders } from "node:http";
import type { RouterConfig } from "../src/utility/routerConfig";

/** What the next answer of an endpoint shall be, in place of its own. */
export interface NextAnswer {
	/** Envelope status, with `message` and `data`. */
	status?: number;
	message?: string;
	data?: unknown;
	/** HTTP status instead of 200. */
	http?: number;
	/** The whole body, when it shall be no envelope. */
	raw?: string;
	/** Milliseconds to wait; without another field the usual answer follows. */
	delay?: number;
	/** For tests in process: what to wait for. */
	until?: Promise<unknown>;
	/** Hang up without an answer. */
	drop?: boolean;
	/** Do what is asked, then hang up all the same. */
	lost?: boolean;
	/** For how many requests; 1 when not given, 0 until the sandbox is reset. */
	times?: number;
}

export interface SeenRequest {
	/** The endpoint's key; "config" for the configuration document. */
	key: string;
	method: string;
	path: string;
	headers: IncomingHttpHeaders;
	body: unknown;
}

/** What tests steer the sandbox with, in process or through `/sandbox/…`. */
export class Controls {
	requests: SeenRequest[] = [];
	/** What outside services would have received, by service, in the order of its sending. */
	recorded: Record<string, unknown[]> = {};
	private beacons: Record<string, { entry: unknown; sent: number }[]> = {};
	/** Changes to the configuration document. */
	configuration: Partial<RouterConfig> = {};
	/** Every optional field comes as null, but for these. */
	nullsExcept?: string[];
	/** Milliseconds from the machine's clock to that of the servers. */
	ahead = 0;
	private planned = new Map<string, NextAnswer[]>();

	/** The key "*" stands for every endpoint. */
	next(key: string, answer: NextAnswer) {
		this.planned.set(key, [
			...(this.planned.get(key) ?? []),
			{ times: 1, ...answer },
		]);
	}

	take(keys: string[]): NextAnswer | undefined {
		for (const key of [...keys, "*"]) {
			const [first, ...later] = this.planned.get(key) ?? [];
			if (!first) continue;
			if (first.times === 1) this.planned.set(key, later);
			else if (first.times) first.times -= 1;
			return first;
		}
		return undefined;
	}

	see(request: SeenRequest) {
		this.requests = [...this.requests.slice(-999), request];
	}

	/** `sent` counts milliseconds: beacons can overtake each other. */
	record(service: string, entry: unknown, sent = Date.now()) {
		const beacons = [...(this.beacons[service] ?? []), { entry, sent }];
		this.beacons[service] = beacons.sort((one, other) => one.sent - other.sent);
		this.recorded[service] = beacons.map((beacon) => beacon.entry);
	}

	reset() {
		this.requests = [];
		this.recorded = {};
		this.beacons = {};
		this.configuration = {};
		this.nullsExcept = undefined;
		this.ahead = 0;
		this.planned.clear();
	}
}
