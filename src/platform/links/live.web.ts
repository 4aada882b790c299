/** The address that opened the app, which a reload would follow again. */
export const kept = {
	read: (): string | null => location.href,
	forget: () => history.replaceState(history.state, "", location.pathname),
};

/** Beside the app: a page that took its place would end it, with all that was typed. */
export async function openAddress(url: string): Promise<void> {
	const beside = /^https?:/i.test(url) ? window.open(url, "_blank") : null;
	if (beside) beside.opener = null;
	else location.href = url;
}

/** An open page gets no links, so whoever develops sends them: `dispatchEvent(new CustomEvent("link", { detail: address }))`. */
export function onLink(handler: (url: string) => void): () => void {
	const tell = (event: Event) => handler((event as CustomEvent<string>).detail);
	window.addEventListener("link", tell);
	return () => window.removeEventListener("link", tell);
}
