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

	/** Pages of other origins are closed to us; theirs is the address that was asked for. */
	const address = () => {
		try {
			return frame.current?.contentWindow?.location.href ?? uri;
		} catch {
			return uri;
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
	}));

	// biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt asks again
	useEffect(() => {
		let left = false;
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
		const receive = ({ source, data }: MessageEvent) => {
			if (source !== frame.current?.contentWindow || typeof data !== "string")
				return;
			latest.current.onMessage?.(data, address());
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
		allow: "camera; microphone; geolocation; clipboard-write",
		style: [{ flex: 1, width: "100%", borderWidth: 0 }, style],
		onLoad: () => {
			if (page.injectedJavaScript) run(page.injectedJavaScript);
			page.onNavigate?.(address(), false);
			page.onLoad?.();
		},
	});
}
