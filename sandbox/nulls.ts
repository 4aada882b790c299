import { globSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Reply } from "./reply.ts";

const services = join(import.meta.dirname, "../src/services");

/** Names that the app's own types of the answers call optional. */
const readOptional = () =>
	new Set(
		globSync(`${services}/*.ts`)
			.flatMap((file) => [
				...readFileSync(file, "utf8").matchAll(/^\t+(\w+)\?: /gm),
			])
			.map(([, name]) => name),
	);
let optional: Set<string> | undefined;

/** The answer of a server that says null for "none", and has little to say. */
export function withNulls(answer: Reply, except: string[]): Reply {
	optional ??= readOptional();
	const kept = new Set(["", "data", ...except]);
	const sparing = JSON.parse(JSON.stringify(answer), (name, value) =>
		optional?.has(name) && !kept.has(name) ? null : value,
	);
	return { ...sparing, status: answer.status };
}
