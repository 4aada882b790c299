// What the start costs: the app against a bare page with the same libraries and
// 196 empty routes. Script time counts work only, so the app's fixed waits do not weigh.
import { execFileSync } from "node:child_process";
import { mkdirSync, readdirSync, statSync, writeFileSync } from "node:fs";
import { basename, join } from "node:path";
import { fileURLToPath } from "node:url";
import { type Browser, chromium } from "playwright-core";
import { createSandbox } from "../sandbox/server.ts";
import { findBrowser } from "./browser.ts";

const RUNS = 9;
const root = fileURLToPath(new URL("..", import.meta.url));
const bareFolder = join(root, ".cache", "bare");

function buildBare() {
	mkdirSync(bareFolder, { recursive: true });
	const options = ["--platform", "web", "--dev", "false", "--minify", "true"];
	const output = ["--bundle-output", join(bareFolder, "bare.js")];
	const entry = ["--entry-file", "bench/bare.tsx"];
	execFileSync("expo", ["export:embed", ...options, ...entry, ...output], {
		cwd: root,
		stdio: "ignore",
	});
	writeFileSync(
		join(bareFolder, "index.html"),
		'<!DOCTYPE html><meta charset="utf-8"><style>html,body{height:100%;margin:0}#root{display:flex;height:100%}</style><div id="root"></div><script src="/bare.js"></script>',
	);
}

interface Start {
	script: number;
	memory: number;
}

async function measure(browser: Browser, url: string, tab: string) {
	const context = await browser.newContext({
		viewport: { width: 390, height: 844 },
	});
	const page = await context.newPage();
	await page.addInitScript(() => localStorage.setItem("initial_setup", "true"));
	const tools = await context.newCDPSession(page);
	await tools.send("Performance.enable");
	// Looked for inside the page and often: between two looks from outside, up to half a second would count or not.
	await page.goto(url);
	await page.waitForFunction(
		(text) =>
			[...document.querySelectorAll("div,span")].some(
				(element) =>
					element.childElementCount === 0 && element.textContent === text,
			),
		tab,
		{ polling: 20 },
	);
	const read = async () => {
		const { metrics } = await tools.send("Performance.getMetrics");
		return Object.fromEntries(metrics.map(({ name, value }) => [name, value]));
	};
	const script = (await read()).ScriptDuration * 1000;
	await tools.send("HeapProfiler.collectGarbage");
	const memory = (await read()).JSHeapUsedSize / 1024 / 1024;
	await context.close();
	return { script, memory };
}

const median = (values: number[]) =>
	values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

const middle = (starts: Start[]) => ({
	script: median(starts.map(({ script }) => script)),
	memory: median(starts.map(({ memory }) => memory)),
});

const kilobytes = (file: string) => Math.round(statSync(file).size / 1024);

buildBare();
const executablePath = findBrowser();
const browser = await chromium.launch({ executablePath });
/** Each draws at its own speed: only what one of them has measured can be compared. */
const drawnBy = `${basename(executablePath ?? "")} ${browser.version()}`;
const pages = [
	{ folder: join(root, "dist"), tab: "الرئيسية", starts: [] as Start[] },
	{ folder: bareFolder, tab: "One", starts: [] as Start[] },
];
// In turns: the machine's speed changes within minutes.
for (let run = 0; run < RUNS; run += 1)
	for (const { folder, tab, starts } of pages) {
		const sandbox = await createSandbox({ app: folder });
		starts.push(await measure(browser, sandbox.url, tab));
		await sandbox.close();
	}
const [app, bare] = pages.map(({ starts }) => middle(starts));
await browser.close();

const scripts = join(root, "dist", "_expo", "static", "js", "web");
const bundle = readdirSync(scripts)
	.map((name) => kilobytes(join(scripts, name)))
	.reduce((sum, size) => sum + size, 0);

console.table({
	app: {
		browser: drawnBy,
		"script until the tabs, ms": Math.round(app.script),
		"bundle, KB": bundle,
		"memory, MB": Number(app.memory.toFixed(1)),
	},
	"bare page": {
		browser: drawnBy,
		"script until the tabs, ms": Math.round(bare.script),
		"bundle, KB": kilobytes(join(bareFolder, "bare.js")),
		"memory, MB": Number(bare.memory.toFixed(1)),
	},
});
console.log(
	`Ratio of the script times: ${(app.script / bare.script).toFixed(2)}`,
);
