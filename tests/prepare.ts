import { execFileSync } from "node:child_process";
import type { TestProject } from "vitest/node";

/** The tests of an app that was built before the last change would say nothing of it. */
export default function prepare({ name }: TestProject) {
	if (name === "roads" && process.env.APP) return;
	const task = name === "roads" ? "build" : "shapes";
	execFileSync(process.execPath, ["scripts/run.mjs", task], {
		stdio: "inherit",
	});
}
