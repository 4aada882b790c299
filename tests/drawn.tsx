import { act, type ReactElement } from "react";
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeAll, beforeEach, vi } from "vitest";
import { textsIn } from "../sandbox/texts.ts";
import { stores } from "../src/stores";
import { StoresContext } from "../src/stores/context";
import { loadTranslations, setTextLoader } from "../src/utility/language";

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

let root: Root;
let page: HTMLElement;

beforeAll(async () => {
	setTextLoader(async () => ({ error: false, response: textsIn("en") }));
	await loadTranslations();
});
beforeEach(() => {
	vi.useFakeTimers({
		toFake: [
			"setTimeout",
			"clearTimeout",
			"setInterval",
			"clearInterval",
			"Date",
			"performance",
			"requestAnimationFrame",
			"cancelAnimationFrame",
		],
	});
	page = document.body.appendChild(document.createElement("div"));
	root = createRoot(page);
});
afterEach(() => {
	act(() => root.unmount());
	page.remove();
	vi.useRealTimers();
});

/** Importing this file draws the components of a test on a page of their own, with a clock that the test moves. */
export const draw = (element: ReactElement) =>
	act(() =>
		root.render(<StoresContext value={stores}>{element}</StoresContext>),
	);
export const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
export const text = () => document.body.textContent ?? "";

/** The smallest element that reads as given; an open sheet goes before the page. */
export function find(content: string): HTMLElement {
	const found = ["[role=dialog] *", "body *"]
		.flatMap((place) =>
			[...document.querySelectorAll<HTMLElement>(place)].reverse(),
		)
		.find((element) => element.textContent === content);
	if (!found) throw new Error(`"${content}" is not on the page: ${text()}`);
	return found;
}
export const press = (content: string) => act(() => find(content).click());
