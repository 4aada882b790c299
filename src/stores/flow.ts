import { runInAction } from "mobx";
import type { Answer, ResponseEnvelope } from "../services/client";
import { after } from "../utility/after";
import { getString } from "../utility/language";

/** What a store action returns to a screen. */
export interface ActionResult<T = unknown> {
	error: boolean;
	message?: string;
	response?: T;
	/** The envelope's own, or whether it went well, as the flow says. */
	status?: number | boolean;
	desc?: string;
	tryagain?: boolean;
	/** No answer came: what was asked for may have been done all the same. */
	unanswered?: boolean;
}

/**
 * The state that every flow of a store shares; spread it into the store's own.
 * A store's getters state their type: TypeScript cannot infer it from `this` there.
 */
export const flowFlags = () => ({
	loading: false,
	error: false,
	message: undefined as string | undefined,
	resetError() {
		this.error = false;
		this.loading = false;
	},
	setError(text?: string) {
		this.error = true;
		this.message = text;
		this.loading = false;
	},
});

export type FlowFlags = ReturnType<typeof flowFlags>;

type Extra<R> = Partial<Omit<ActionResult<R>, "error">> &
	Record<string, unknown>;

export interface FlowOptions<T, R> {
	/** Judge the answer by its envelope alone, whatever the HTTP status. */
	envelopeOnly?: boolean;
	/** Envelope statuses besides 1000 that are no error. */
	accept?: number[];
	/** Leave `loading` as it is. */
	quiet?: boolean;
	/** Keeps what the answer brought, in one action; what it returns is the result. */
	success?: (
		body: ResponseEnvelope<T>,
	) => Extra<R> | Promise<Extra<R>> | undefined;
	/** Differs from the answer's `message` only where a flow says so; `kept` is for the store's own `message`. */
	refusal?: (body: ResponseEnvelope<T>) => Extra<R> & { kept?: string };
	/** Added to the result when no usable answer came; `message` stands in for a missing text. */
	failure?: Extra<R>;
}

/**
 * Answers may arrive in another order than they were asked for. Each call of what
 * this returns begins a turn, which can tell whether it is still the newest.
 */
export function turns() {
	let newest = 0;
	return () => {
		newest += 1;
		const own = newest;
		return () => own === newest;
	};
}

/** For a look-up after a failure: a line that has gone quiet must not hold the page a second time. */
export const PATIENCE = 8000;

type Find<Found> = () => Promise<Found | undefined>;

/** What a look-up brings in time; nothing where nobody can tell. */
export const findSoon = <Found>(find: Find<Found>) =>
	Promise.race([find().catch(() => undefined), after(PATIENCE, undefined)]);

/**
 * For what must not be there twice. Where no answer came, perhaps only that was lost:
 * `find` looks for what the try has made, at once, and again before anything else is
 * sent. Where it throws, nobody can tell yet, and nothing is sent. A form also says what
 * it holds: once that has been corrected, what was sent before is no answer to it.
 * `earlier` looks for what may be there before the first try.
 */
export function once<Found = true>(earlier?: Find<Found>) {
	let unsure: { find: Find<Found>; content?: string } | undefined = earlier && {
		find: earlier,
	};
	const made = (found: Found) => {
		unsure = undefined;
		return { error: false, message: undefined, found } as const;
	};
	return async <Result extends { error?: boolean; unanswered?: boolean }>(
		send: () => Promise<Result>,
		find: Find<Found>,
		form?: unknown,
	) => {
		const content = JSON.stringify(form);
		try {
			const before =
				unsure && unsure.content === content && (await unsure.find());
			if (before) return made(before);
		} catch (failure) {
			const message = failureText(failure);
			return { error: true, unanswered: true, message } as unknown as Result;
		}
		const result = await send();
		if (!result.unanswered) {
			// A refusal, as of a session that has ended, tells nothing of the tries before it.
			if (!result.error) unsure = undefined;
			return result;
		}
		unsure = { find, content };
		const there = await findSoon(find);
		return there ? made(there) : result;
	};
}

/** For `find`: what a look-up has brought, nothing where it was refused. Only silence leaves a try open. */
export function heard<T>({
	error,
	unanswered,
	message,
	response,
}: ActionResult<T>) {
	if (unanswered) throw new Error(message);
	return error ? undefined : response;
}

/** For `success`: the result tells the server's text, too. */
export const told = <T>({ message, data }: ResponseEnvelope<T>) => ({
	message,
	response: data,
});

const SUCCESS = 1000;

/**
 * The one road of a server call through a store: sets `loading`, runs the call,
 * tells success, refusal and failure apart and never lets a failure escape.
 * Without options a success answers with the envelope's `data`.
 */
export async function serverFlow<T, R = T>(
	store: FlowFlags,
	call: () => Promise<Answer<ResponseEnvelope<T>>>,
	options: FlowOptions<T, R> = {},
): Promise<ActionResult<R> & Record<string, unknown>> {
	try {
		if (!options.quiet) runInAction(() => (store.loading = true));
		const { status, data: body } = await call();
		const accepted =
			body.status === SUCCESS ||
			(options.accept?.includes(body.status as number) ?? false);

		if (accepted && (options.envelopeOnly || status === 200)) {
			const result = runInAction(() => {
				store.resetError();
				return options.success
					? options.success(body)
					: { response: body.data as unknown as R };
			});
			return { error: false, ...(await result) };
		}

		const { kept, ...refusal } = options.refusal?.(body) ?? {};
		// An empty text says nothing: whoever shows it has words of their own.
		const message = (refusal.message ?? body.message) || undefined;
		runInAction(() => store.setError(kept ?? message));
		return { error: true, ...refusal, message };
	} catch (thrown) {
		const message =
			failureText(thrown) || options.failure?.message || "Something went wrong";
		runInAction(() => store.setError(message));
		return { error: true, unanswered: true, ...options.failure, message };
	}
}

/** A mistake in the program is no text for the user; everything else speaks for itself. */
export function failureText(thrown: unknown): string {
	const mistake =
		thrown instanceof TypeError ||
		thrown instanceof ReferenceError ||
		thrown instanceof SyntaxError;
	if (mistake) {
		if (__DEV__) console.error(thrown);
		return getString("smethngwrng");
	}
	return thrown instanceof Error ? thrown.message : "";
}
