export interface Piece {
	text: string;
	bold: boolean;
}
export type Block =
	| { kind: "heading"; text: string }
	| { kind: "bullet" | "paragraph"; pieces: Piece[] }
	| { kind: "blank" };

const HEADING = "## ";
const BULLET = "- ";
const MARK = "**";

const pieces = (line: string): Piece[] =>
	line
		.split(/(\*\*[^*]+\*\*)/)
		.filter(Boolean)
		.map((text) => {
			const bold =
				text.length > 2 * MARK.length &&
				text.startsWith(MARK) &&
				text.endsWith(MARK);
			return { text: bold ? text.slice(2, -2) : text, bold };
		});

/** The little markdown that the written analysis uses; everything else stays as it is. */
export const readMarkdown = (markdown: string): Block[] =>
	markdown.split("\n").map((raw): Block => {
		const line = raw.trim();
		if (line.startsWith(HEADING))
			return { kind: "heading", text: line.slice(HEADING.length) };
		if (line.startsWith(BULLET))
			return { kind: "bullet", pieces: pieces(line.slice(BULLET.length)) };
		return line
			? { kind: "paragraph", pieces: pieces(line) }
			: { kind: "blank" };
	});
