import type { Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export interface WebViewHandle {
	reload(): void;
	goBack(): void;
	injectJavaScript(script: string): void;
	/** Reaches the page as a message event. */
	postMessage(text: string): void;
}

export interface WebViewProps {
	ref?: Ref<WebViewHandle>;
	uri: string;
	/** The page's own storage and cookies end with the view; phones only. */
	incognito?: boolean;
	/** Always asks the server anew; phones only. */
	uncached?: boolean;
	/** Lets the page use the camera, the microphone and the position, as far as the app may. */
	trusted?: boolean;
	/** Lets the page take Apple Pay. Such a page runs no script of ours. */
	applePay?: boolean;
	/** Run in the page before its own scripts where the platform can, else once it has loaded. */
	injectedJavaScript?: string;
	/** A message of the page, and the address it came from. */
	onMessage?: (text: string, from: string) => void;
	/** The page's address, at every change: as soon as it leaves for another, and when that has loaded. Empty when it cannot be known. */
	onNavigate?: (url: string, canGoBack: boolean) => void;
	onLoad?: () => void;
	onError?: () => void;
	style?: StyleProp<ViewStyle>;
}
