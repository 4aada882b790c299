import { useEffect, useImperativeHandle, useRef, useState } from "react";
import { unstable_createElement as createElement } from "react-native-web";
import type { WebViewHandle, WebViewProps } from "./props";

export type { WebViewHandle, WebViewProps };

/** A frame only tells that something has loaded, an error page included; so ask for the page first. */
async function canLoad(uri: string): Promise<boolean> {
	try {
		const sameOrigin = new URL(uri, location.href).origin === location.origin;
		const answer = await fetch(uri, {
			mode: sameOrigin ? "same-origin" : "no-cors",
		});
		return answer.ok || answer.type === "opaque";
	} catch {
		return false;
	}
}

export function WebView({ ref, uri, style, ...page }: WebViewProps) {
	const frame = useRef<HTMLIFrameElement>(null);
	const latest = useRef(page);
	latest.current = page;
	const [attempt, setAttempt] = useState(0);
	const [ready, setReady] = useState(false);

	/** Pages of other origins are closed to us. The first one is at the address that was asked for; where it leads is its secret. */
	const loads = useRef(0);
	const address = (closed = loads.current > 1 ? "" : uri) => {
		try {
			return frame.current?.contentWindow?.location.href ?? uri;
		} catch {
			return closed;
		}
	};
	const tellAddress = (url = address()) =>
		latest.current.onNavigate?.(url, false);
	/** A phone tells where a page goes before it has loaded; so does the history of a page that is open to us. */
	const followNavigation = () => {
		try {
			const page = frame.current?.contentWindow as unknown as
				| { navigation?: EventTarget }
				| undefined;
			page?.navigation?.addEventListener("navigate", (event) =>
				tellAddress(
					(event as unknown as { destination: { url: string } }).destination
						.url,
				),
			);
		} catch {
			// Not ours to watch.
		}
	};
	const run = (script: string) => {
		try {
			(
				frame.current?.contentWindow as unknown as {
					eval(script: string): void;
				}
			)?.eval(script);
		} catch {
			// Not ours to script.
		}
	};

	useImperativeHandle(ref, () => ({
		reload: () => setAttempt((count) => count + 1),
		goBack: () => frame.current?.contentWindow?.history.back(),
		injectJavaScript: run,
		postMessage(text) {
			const page = address();
			// If it has moved on in the meantime, the browser drops the message.
			if (page)
				frame.current?.contentWindow?.postMessage(
					text,
					new URL(page, location.href).origin,
				);
		},
	}));

	// biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt asks again
	useEffect(() => {
		let left = false;
		loads.current = 0;
		setReady(false);
		canLoad(uri).then((loads) => {
			if (left) return;
			if (loads) setReady(true);
			else latest.current.onError?.();
		});
		return () => {
			left = true;
		};
	}, [uri, attempt]);

	useEffect(() => {
		const receive = ({ source, data, origin }: MessageEvent) => {
			if (source !== frame.current?.contentWindow || typeof data !== "string")
				return;
			latest.current.onMessage?.(data, address(`${origin}/`));
		};
		window.addEventListener("message", receive);
		return () => window.removeEventListener("message", receive);
	});

	if (!ready) return null;
	return createElement("iframe", {
		ref: frame,
		key: attempt,
		src: uri,
		title: "Talvo",
		allow: page.trusted
			? "camera; microphone; geolocation; clipboard-write"
			: "clipboard-write",
		style: [{ flex: 1, width: "100%", borderWidth: 0 }, style],
		onLoad: () => {
			loads.current += 1;
			if (page.injectedJavaScript) run(page.injectedJavaScript);
			tellAddress();
			followNavigation();
			page.onLoad?.();
		},
	});
}
