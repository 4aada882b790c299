/*
 * Takes the shared props from the web view's.
 */
import type { WebViewProps } from "../webview/props";

export interface DocumentProps
	extends Pick<WebViewProps, "uri" | "onLoad" | "onError" | "style"> {
	/**
	 * A MIME type, by which DocumentView picks its renderer.
	 */
	type: string;
}
