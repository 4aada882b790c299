// Runs a task of package.json with everything in place that it needs: packages,
// a built app, a browser. Plain JavaScript, since nothing may be installed yet.
import { spawn, spawnSync } from "node:child_process";
import { existsSync, readdirSync, statSync } from "node:fs";
import { delimiter, join } from "node:path";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("..", import.meta.url));
const bin = join(root, "node_modules", ".bin");
// The project brings a Node of its own, newer than the machine's may be.
const env = {
	...process.env,
	PATH: bin + delimiter + process.env.PATH,
	EXPO_OFFLINE: "1",
	EXPO_NO_TELEMETRY: "1",
};
const windows = process.platform === "win32";

function run(command, args = [], more = {}) {
	const { status } = spawnSync(command, args, {
		cwd: root,
		env: { ...env, ...more },
		stdio: "inherit",
		shell: windows,
	});
	if (status !== 0) process.exit(status ?? 1);
}

const changed = (path) => (existsSync(path) ? statSync(path).mtimeMs : 0);

function newest(path) {
	if (!statSync(path).isDirectory()) return changed(path);
	return Math.max(
		0,
		...readdirSync(path).map((name) => newest(join(path, name))),
	);
}

function install() {
	const installed = changed(join(root, "node_modules", ".package-lock.json"));
	if (installed >= changed(join(root, "package-lock.json"))) return;
	run("npm", ["ci", "--no-audit", "--no-fund"]);
}

function build() {
	const sources = [
		"src",
		"public",
		"index.ts",
		"app.config.ts",
		"package.json",
	];
	const built = changed(join(root, "dist", "index.html"));
	if (sources.every((name) => newest(join(root, name)) < built)) return;
	run("expo", ["export", "--platform", "web"]);
}

// Some of the sandbox's modules are the app's own, which name no module type.
const node = (...args) =>
	run("node", ["--disable-warning=MODULE_TYPELESS_PACKAGE_JSON", ...args]);
const sandbox = (...args) => node("sandbox/main.ts", ...args);

const tasks = {
	build,
	/** What the types say of the servers' answers, for the app. */
	shapes: () => node("scripts/shapes.ts"),
	start() {
		build();
		sandbox();
	},
	dev() {
		const port = process.env.BUNDLER_PORT ?? "8081";
		const bundler = spawn("expo", ["start", "--web", "--port", port], {
			cwd: root,
			env: { ...env, BROWSER: "none", CI: "" },
			stdio: ["ignore", "inherit", "inherit"],
			shell: windows,
		});
		process.on("exit", () => bundler.kill());
		sandbox("--bundler", port);
	},
	test() {
		run("npm", ["run", "--silent", "check"]);
		build();
		node("scripts/browser.ts");
		run("vitest", ["run"]);
		run("expo", [
			"export",
			"--platform",
			"android",
			"--output-dir",
			".cache/phones",
			"--platform",
			"ios",
		]);
	},
	bench() {
		build();
		node("scripts/browser.ts");
		node("scripts/bench.ts");
	},
};

install();
tasks[process.argv[2]]();
