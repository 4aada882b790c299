import { afterAll, beforeEach } from "vitest";
import { WebSocket } from "ws";
import { createSandbox } from "../sandbox/server.ts";

/** The servers that the tests of a file talk to, over real HTTP. */
export const sandbox = await createSandbox();

// The page stands where the sandbox serves it.
(
	globalThis as unknown as { jsdom: { reconfigure(o: { url: string }): void } }
).jsdom.reconfigure({ url: sandbox.url });
// The page's own socket does not get on with Node's events.
Object.assign(globalThis, { WebSocket });
globalThis.ResizeObserver ??= class {
	observe() {}
	unobserve() {}
	disconnect() {}
};

navigator.sendBeacon = (url, body) => {
	fetch(url, { method: "POST", body }).catch(() => undefined);
	return true;
};

// Sounds are neither played nor missed here.
HTMLMediaElement.prototype.play = async () => undefined;
HTMLMediaElement.prototype.pause = () => undefined;

beforeEach(() => {
	sandbox.reset();
	localStorage.clear();
});
afterAll(() => sandbox.close());
