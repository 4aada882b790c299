/** Pages that move without loading tell so, in plain texts: their new address, or that they went back. */
export const historyHook = `(() => {
	const tell = (text) => window.ReactNativeWebView
		? window.ReactNativeWebView.postMessage(text)
		: parent.postMessage(text, "*");
	for (const step of ["pushState", "replaceState", "go"]) {
		const own = history[step];
		history[step] = function (...given) {
			const result = own.apply(history, given);
			tell(location.href);
			return result;
		};
	}
	addEventListener("popstate", () => tell("navigationStateChange"));
})(); true;`;

/** What a page has to say; its plain texts and everything unreadable say nothing. */
export function readMessage(text: string): object {
	try {
		const message = JSON.parse(text);
		return typeof message === "object" && message ? message : {};
	} catch {
		return {};
	}
}
