import { execFile } from "node:child_process";
import { mkdtempSync, readdirSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { promisify } from "node:util";
import { afterAll, beforeAll, expect, test } from "vitest";
import { createSandbox, type Sandbox } from "../sandbox/server.ts";

const run = promisify(execFile);
const project = join(import.meta.dirname, "..");
const tool = (name: string) => join(project, "node_modules/.bin", name);
const bundles = mkdtempSync(join(tmpdir(), "talvo-bundles-"));
let sandbox: Sandbox;

beforeAll(async () => {
	sandbox = await createSandbox();
	await run(
		tool("expo"),
		[
			...["export", "--platform", "android", "--output-dir", bundles],
			...["--dev", "--no-bytecode", "--no-minify"],
		],
		{
			cwd: project,
			env: { ...process.env, EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" },
			maxBuffer: 1e8,
		},
	);
}, 240_000);
afterAll(async () => {
	rmSync(bundles, { recursive: true, force: true });
	await sandbox.close();
});

/** A browser forgives what ends the app on a phone, such as words outside a text. */
test("the app starts on a phone, and every screen can be drawn", async () => {
	const folder = join(bundles, "_expo/static/js/android");
	const [bundle = ""] = readdirSync(folder).filter((name) =>
		name.endsWith(".js"),
	);
	const { stdout } = await run(
		tool("node"),
		[
			join(import.meta.dirname, "phone.ts"),
			join(folder, bundle),
			sandbox.url,
			sandbox.signIn("500000001"),
		],
		{ maxBuffer: 1e8 },
	);
	const { home, screens, problems, ...phone } = JSON.parse(stdout);
	expect(home).toContain("الرئيسية");
	expect(phone).toEqual({
		// Of a call, by the service that carries it.
		pictures: { agora: true, twilio: true },
		// Connected, then over.
		hungUp: [3, 0],
		splash: ["kept", "gone"],
		// It begins 200 above the page's end.
		keyboard: [200, 0],
		cleared: true,
		// By the access token of their service.
		maps: { "": false, token: true },
		opened: ["tel:920000000", "bank://pay"],
		// The page's own messages come from where it is.
		senders: [`${sandbox.url}/pages/next?step=2`, "https://other.example"],
	});
	expect(screens).toBeGreaterThan(40);
	expect(problems).toEqual({});
}, 240_000);
