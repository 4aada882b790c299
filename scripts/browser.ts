import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { chromium } from "playwright-core";

/** The first draws pages alone, without a window that nobody sees: half the work. */
const names = [
	"chromium-headless-shell",
	"chromium",
	"chromium-browser",
	"google-chrome",
	"google-chrome-stable",
	"msedge",
];

/** The browser for tests: the one named in CHROMIUM, one on the machine, or Playwright's own. */
export function findBrowser(): string | undefined {
	const folders: string[] = (process.env.PATH ?? "").split(delimiter);
	const places = [
		process.env.CHROMIUM,
		...names.flatMap((name) => folders.map((folder) => join(folder, name))),
		"/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
		"C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
		chromium.executablePath(),
	];
	return places.find((place) => place && existsSync(place));
}

function installPackage(name: string) {
	const apt = (...order: string[]) =>
		spawnSync("apt-get", order, {
			stdio: ["ignore", "ignore", "inherit"],
			env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
		});
	apt("update");
	apt("install", "-y", "--no-install-recommends", name);
}

if (import.meta.main) {
	if (process.getuid?.() === 0 && existsSync("/usr/bin/apt-get"))
		// Not every system has the first.
		for (const name of names.slice(0, 2))
			if (!findBrowser()) installPackage(name);
	if (!findBrowser())
		spawnSync("playwright-core", ["install", "chromium"], { stdio: "inherit" });
	if (!findBrowser()) {
		console.error(
			"The tests need Chromium or Chrome. Install one, or name it: CHROMIUM=/path",
		);
		process.exit(1);
	}
}
