import { execFileSync, spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { chromium } from "playwright-core";

const names = [
	"chromium",
	"chromium-browser",
	"google-chrome",
	"google-chrome-stable",
	"msedge",
];

/** The browser for tests: the one named in CHROMIUM, one on the machine, or Playwright's own. */
export function findBrowser(): string | undefined {
	const places = [
		process.env.CHROMIUM,
		...(process.env.PATH ?? "")
			.split(delimiter)
			.flatMap((folder: string) => names.map((name) => join(folder, name))),
		"/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
		"C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
		chromium.executablePath(),
	];
	return places.find((place) => place && existsSync(place));
}

function installBrowser() {
	const isRoot = process.getuid?.() === 0;
	if (isRoot && existsSync("/usr/bin/apt-get")) {
		execFileSync("apt-get", ["update"], { stdio: "ignore" });
		spawnSync(
			"apt-get",
			["install", "-y", "--no-install-recommends", "chromium"],
			{
				stdio: "inherit",
				env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
			},
		);
	} else {
		spawnSync("playwright-core", ["install", "chromium"], { stdio: "inherit" });
	}
}

if (import.meta.main) {
	if (!findBrowser()) installBrowser();
	if (!findBrowser()) {
		console.error(
			"The tests need Chromium or Chrome. Install one, or name it: CHROMIUM=/path",
		);
		process.exit(1);
	}
}
