/** Letters that people type for one another. */
const alike = ["اأإآٱ", "يىئ", "هة", "وؤ"];
/** Vowel signs and the stretched line, which stand in texts and are hardly ever typed. */
const signs = "\u0640\u064b-\u065f\u0670";

/** A pattern of every way to write what was typed. Capitals are left to the flag "i". */
export const typedPattern = (typed: string) =>
	[...typed.replace(new RegExp(`[${signs}]`, "g"), "")]
		.map((letter) => {
			const group = alike.find((letters) => letters.includes(letter));
			const literal = letter.replace(/[.*+?^${}()|[\]\\]/, "\\$&");
			return /[\u0600-\u06ff]/.test(letter)
				? `${group ? `[${group}]` : literal}[${signs}]*`
				: literal;
		})
		.join("");

/** The words that were typed. An article says nothing of what is looked for. */
const typedWords = (typed: string) =>
	typed
		.trim()
		.split(/\s+/)
		.map((word) => word.replace(/^[اأ]ل(?=...)/, ""));

/** Put before a word, lets it only begin one of the text's; those may have an article, too. */
export const WORD_START = "(?:^|\\s)(?:ال)?";

/** For long lists: what was typed is read once, whatever the number of texts. */
export function finder(typed: string, place = "") {
	const words = typedWords(typed).map(
		(word) => new RegExp(place + typedPattern(word), "i"),
	);
	return (text = "") => words.every((word) => word.test(text));
}

/** Whether a text has every word that was typed; no words are in every text. */
export const contains = (text = "", typed: string, place = "") =>
	finder(typed, place)(text);
