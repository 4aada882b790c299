import { readFileSync } from "node:fs";
import { join } from "node:path";
import { ed25519 } from "@noble/curves/ed25519.js";
import { bytesToHex, hexToBytes, utf8ToBytes } from "@noble/hashes/utils.js";

/** The stand-in's own; its public half stands in the app's settings for the browser build, and no release trusts it. */
const secret = hexToBytes(
	"5f0e9a4b7d2c41b6a8f3e1907c6d5b2a4f8e7d6c5b4a39281706f5e4d3c2b1a0",
);

function read(name: string): string | undefined {
	if (!/^\w+$/.test(name)) return undefined;
	try {
		return readFileSync(
			join(import.meta.dirname, "components", `${name}.js`),
			"utf8",
		);
	} catch {
		return undefined;
	}
}

/** How a component can arrive other than it should, after its name: "SectionHList.unsigned.js". */
type Fault = "unsigned" | "altered";

/** A component's source and the signature over exactly that text. */
export function component(
	file: string,
): { source: string; signature?: string } | undefined {
	const [name = "", fault] = file.replace(/\.js$/, "").split(".") as [
		string?,
		Fault?,
	];
	const source = read(name);
	if (source === undefined) return undefined;
	if (fault === "unsigned") return { source };
	const signature = bytesToHex(ed25519.sign(utf8ToBytes(source), secret));
	return fault === "altered"
		? { source: `${source}\n`, signature }
		: { source, signature };
}
