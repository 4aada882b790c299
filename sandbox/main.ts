/*
 * Starts the sandbox from the command line and prints its address; `--port` goes before `PORT`,
 * and 4400 is used if neither is given.
 */
import { fileURLToPath } from "node:url";
import { parseArgs } from "node:util";
import { createSandbox } from "./server.ts";

const { values } = parseArgs({
	options: { port: { type: "string" }, bundler: { type: "string" } },
});

const sandbox = await createSandbox({
	port: Number(values.port ?? process.env.PORT ?? 4400),
	// Only this machine reaches it, unless told otherwise: a phone needs HOST=0.0.0.0.
	host: process.env.HOST,
	app: process.env.APP ?? fileURLToPath(new URL("../dist", import.meta.url)),
	bundler: values.bundler ? Number(values.bundler) : undefined,
}).catch((failure: NodeJS.ErrnoException) => {
	// Only a taken port gets the friendly hint; other failures keep their stack trace.
	if (failure.code !== "EADDRINUSE") throw failure;
	console.error("That port is taken. Choose another: PORT=4401 npm start");
	process.exit(1);
});

console.log(`\n  Talvo is at ${sandbox.url}\n`);
