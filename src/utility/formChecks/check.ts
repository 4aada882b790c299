import { getString } from "../language";

/** What stands under a field; nothing when it is right. */
export interface FieldCheck {
	message?: string;
	error?: true;
	inputType?: string;
}

export interface ValidationResult<Key extends string = string> {
	error: boolean;
	fields: Record<Key, FieldCheck>;
}

/** The values of a form; empty fields may be missing. */
export type Form<Field extends string> = { [field in Field]?: unknown };

export type Step<Key extends string> = [
	key: Key,
	failed: boolean,
	message: string,
	/** Stands in while the texts have no such message. */
	fallback?: string,
	/** Merged into the entry; `error` undefined leaves the message alone. */
	more?: { error?: undefined; inputType?: string },
];

export const messageOnly = { error: undefined };

/** Every step runs; the last that failed speaks for its field. */
export function check<Key extends string>(
	keys: readonly Key[],
	steps: Step<Key>[],
): ValidationResult<Key> {
	const failures = steps.filter(([, failed]) => failed);
	const fields = Object.fromEntries(keys.map((key) => [key, {}]));
	for (const [key, , message, fallback = "", more] of failures) {
		const { error, ...rest } = { error: true as const, ...more };
		fields[key] = {
			...rest,
			message: getString(message) || fallback,
			...(error && { error }),
		};
	}
	return {
		error: failures.length > 0,
		fields: fields as Record<Key, FieldCheck>,
	};
}

/** Only the texts, for screens that keep nothing else. */
export const messages = <Key extends string>({
	fields,
}: ValidationResult<Key>) =>
	Object.fromEntries(
		Object.entries<FieldCheck>(fields).map(([key, { message }]) => [
			key,
			message ?? "",
		]),
	) as Record<Key, string>;

export const isEmpty = (value: unknown) =>
	value === undefined || value === null || value === "";

export const fits = (value: unknown, pattern: RegExp) =>
	pattern.test(isEmpty(value) ? "" : String(value));

/** Filled in, but not as it should be. */
export const isOdd = (value: unknown, pattern: RegExp) =>
	!isEmpty(value) && !fits(value, pattern);
