/*
 * Shows the app's own notices as buttons at the top of the page. Each goes into a tray that is
 * made on first use; a click removes the notice and hands its data to the registered tap handlers.
 */
import { fontTable } from "../../assets/fonts";
import type { LocalNotice } from "./notice";

export type { LocalNotice };

type Tap = (data: LocalNotice["data"]) => void;

/**
 * Being a set, it holds a handler that is registered twice only once, and the first removal ends
 * it.
 */
const taps = new Set<Tap>();
let tray: HTMLElement | undefined;

function openTray(): HTMLElement {
	if (!tray) {
		tray = document.createElement("div");
		tray.style.cssText =
			"position:absolute;top:12px;inset-inline:12px;z-index:300;display:flex;flex-direction:column;gap:8px";
		document.body.append(tray);
	}
	return tray;
}

function line(text: string, style: string) {
	const element = document.createElement("div");
	// The text's own letters decide its direction, and "start" in the alignment follows it.
	element.dir = "auto";
	element.textContent = text;
	element.style.cssText = `text-align:start;${style}`;
	return element;
}

/** Notices at the top of the page stand in for a phone's tray. */
export const notifications = {
	async prepare() {},
	async setUp() {},

	onTap(handler: Tap): () => void {
		taps.add(handler);
		return () => {
			taps.delete(handler);
		};
	},

	async show({ title, message, data }: LocalNotice) {
		const notice = document.createElement("button");
		notice.dataset.notice = "";
		notice.style.cssText = `border:0;border-radius:16px;padding:12px 16px;cursor:pointer;background:#fff;color:#00315E;box-shadow:0 6px 24px rgba(0,20,46,.22);font:14px/22px ${fontTable.regular}`;
		notice.append(
			line(title, `font-family:${fontTable.semiBold}`),
			line(message, "color:#706E7C"),
		);
		notice.onclick = () => {
			notice.remove();
			for (const tap of taps) tap(data);
		};
		openTray().append(notice);
		// An untouched notice leaves after ten seconds; for one already clicked or cleared, this
		// removal changes nothing.
		setTimeout(() => notice.remove(), 10_000);
	},

	async clear() {
		tray?.replaceChildren();
	},
};
