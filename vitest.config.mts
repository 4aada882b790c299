import { availableParallelism } from "node:os";
import { defineConfig } from "vitest/config";

/** Where nobody is there to look, a hiccup of the machine gets more tries. */
const retry = process.env.CI ? 2 : 0;

/** A busy machine is slow, not wrong. */
const patience = {
	testTimeout: 300_000,
	hookTimeout: 120_000,
	expect: { poll: { timeout: 60_000 } },
};

/** The logic runs over the browser side of the platform, against a sandbox of its own. */
const unit = {
	resolve: {
		alias: { "react-native": "react-native-web" },
		extensions: [
			".web.tsx",
			".web.ts",
			".web.js",
			".tsx",
			".ts",
			".jsx",
			".js",
			".json",
		],
		mainFields: ["browser", "module", "main"],
	},
	define: { __DEV__: "false", "process.env.EXPO_OS": '"web"' },
	test: {
		name: "unit",
		retry,
		include: ["src/**/*.test.{ts,tsx}", "sandbox/**/*.test.ts"],
		environment: "jsdom",
		...patience,
		globalSetup: "tests/prepare.ts",
		setupFiles: ["tests/morning.ts", "tests/sandbox.ts"],
		server: { deps: { inline: true as const } },
	},
};

/** What people do, in a real browser on the built app. */
const roads = {
	test: {
		name: "roads",
		// A press can be lost while a busy machine is still moving the page.
		retry: Math.max(retry, 1),
		include: ["tests/**/*.test.ts"],
		globalSetup: "tests/prepare.ts",
		setupFiles: ["tests/morning.ts"],
		...patience,
		// They wait for pages more than they work.
		maxWorkers: availableParallelism() + 2,
		sequence: { groupOrder: 1 },
	},
};

export default defineConfig({ test: { projects: [unit, roads] } });
