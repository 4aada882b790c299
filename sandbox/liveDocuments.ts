/*
 * Keeps the latest fields of each path and streams them over open HTTP responses: a listener is
 * told the present state at once, null if there is none, and then each change until its connection
 * closes.
 */
import type { ServerResponse } from "node:http";

type Fields = Record<string, unknown> | null;

/** Documents that tell whoever looks at them of each change. */
export class LiveDocuments {
	private readonly kept = new Map<string, Fields>();
	private readonly lines = new Map<string, Set<ServerResponse>>();

	/** Without fields the document goes. */
	set(path: string, fields: Fields = null) {
		this.kept.set(path, fields);
		for (const line of this.lines.get(path) ?? []) this.tell(line, fields);
	}

	listen(path: string, line: ServerResponse) {
		const lines = this.lines.get(path) ?? new Set();
		this.lines.set(path, lines.add(line));
		line.on("close", () => lines.delete(line));
		this.tell(line, this.kept.get(path) ?? null);
	}

	private tell(line: ServerResponse, fields: Fields) {
		// The blank line ends a server-sent event.
		line.write(`data: ${JSON.stringify(fields)}\n\n`);
	}
}
