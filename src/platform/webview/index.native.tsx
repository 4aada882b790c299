import { useImperativeHandle, useRef, useState } from "react";
import { WebView as PhoneWebView } from "react-native-webview";
import { links } from "../links";
import type { WebViewHandle, WebViewProps } from "./props";

export type { WebViewHandle, WebViewProps };

/** What a page itself is made of; every other address belongs to another app, such as the phone's own. */
const isPage = (url: string) => /^(https?|about|data|blob):/i.test(url);

const isOrigin = (url: string) => /^https?:\/\/[^/]+$/i.test(url);

export function WebView({ ref, uri, style, ...page }: WebViewProps) {
	const view = useRef<PhoneWebView<object>>(null);
	const [lives, setLives] = useState(0);
	const address = useRef(uri);
	/** Of a message Android names no more than the origin; of the page itself the address is known. */
	const senderOf = (named: string) =>
		isOrigin(named) && address.current.startsWith(`${named}/`)
			? address.current
			: named;
	useImperativeHandle(ref, () => ({
		reload: () => view.current?.reload(),
		goBack: () => view.current?.goBack(),
		injectJavaScript: (script) => view.current?.injectJavaScript(script),
		postMessage: (text) => view.current?.postMessage(text),
	}));
	return (
		<PhoneWebView<object>
			key={lives}
			ref={view}
			source={{ uri }}
			incognito={page.incognito}
			cacheEnabled={!page.uncached}
			enableApplePay={page.applePay}
			geolocationEnabled={page.trusted ?? false}
			// Android's view would hand both to any page once the app has them; its
			// project is changed (plugins/phones.ts) so that this speaks for them, too.
			allowsProtectedMedia={page.trusted}
			mediaCapturePermissionGrantType={page.trusted ? "prompt" : "deny"}
			// A page's own camera picture stays in the page.
			allowsInlineMediaPlayback
			// Android would load a link's new window where nobody sees it.
			setSupportMultipleWindows={false}
			originWhitelist={["*"]}
			onShouldStartLoadWithRequest={({ url }) => {
				if (isPage(url)) return true;
				links.open(url);
				return false;
			}}
			style={style}
			injectedJavaScriptBeforeContentLoaded={page.injectedJavaScript}
			onMessage={({ nativeEvent }) =>
				page.onMessage?.(nativeEvent.data, senderOf(nativeEvent.url))
			}
			onNavigationStateChange={({ url, canGoBack }) => {
				address.current = url;
				page.onNavigate?.(url, canGoBack);
			}}
			onLoad={page.onLoad}
			onError={page.onError}
			onHttpError={page.onError}
			// A phone short of memory ends the page and leaves a white sheet: an
			// iPhone can load it again, Android needs a new view.
			onContentProcessDidTerminate={() => view.current?.reload()}
			onRenderProcessGone={() => setLives(lives + 1)}
		/>
	);
}
