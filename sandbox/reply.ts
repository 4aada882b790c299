/** The envelope that every answer of the operator's servers comes in. */
export interface Reply {
	status: number;
	message: string;
	data?: unknown;
	[field: string]: unknown;
}

export const ok = (
	data: unknown = {},
	extra: Record<string, unknown> = {},
): Reply => ({
	status: 1000,
	message: "",
	data,
	...extra,
});

export const refuse = (
	status: number,
	message: string,
	extra: Record<string, unknown> = {},
): Reply => ({ status, message, ...extra });

/** Thrown by `call.account` when nobody is signed in, and answered like any reply. */
export class Refusal extends Error {
	readonly reply: Reply;
	constructor(reply: Reply) {
		super(reply.message);
		this.reply = reply;
	}
}
