import { readFileSync } from "node:fs";

/** A file of the app's own, as an address that a page can hold. */
export const asset = (file: string, type: string) =>
	`data:${type};base64,${readFileSync(new URL(`../../src/assets/${file}`, import.meta.url), "base64")}`;

const face = (name: string, weight: number) =>
	`@font-face { font-family: Talvo; font-weight: ${weight}; src: url(${asset(`fonts/IBMPlexSansArabic_${name}.woff2`, "font/woff2")}) }`;
let faces = "";

/** A text of the address, as a page can show it. */
export const safe = (text: string | null) =>
	(text ?? "").replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);

/** One page of the operator's, in either language. `bridge(message)` tells the app something. */
export function page(
	language: string | null,
	title: string,
	content: string,
): string {
	const arabic = language !== "en";
	faces ||= face("400Regular", 400) + face("700Bold", 700);
	return `<!DOCTYPE html>
<html lang="${arabic ? "ar" : "en"}" dir="${arabic ? "rtl" : "ltr"}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  ${faces}
  * { box-sizing: border-box; scrollbar-width: none }
  body { margin: 0; min-height: 100vh; display: flex; flex-direction: column; padding: 28px 22px;
    font: 16px/1.7 Talvo, system-ui, sans-serif; color: #02204b; background: #fff }
  h1 { font-size: 26px; line-height: 1.4; margin: 18px 0 6px }
  p { margin: 6px 0; color: #706e7c }
  main { flex: 1 }
  button { width: 100%; margin-top: 12px; padding: 14px; border: 0; border-radius: 12px; font: inherit;
    background: #26a9e0; color: #fff; cursor: pointer }
  button.quiet { background: #eaf7fc; color: #00315e }
</style>
<script>
  const bridge = (message) =>
    (window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, "*") })
      .postMessage(typeof message === "string" ? message : JSON.stringify(message));
</script>
</head>
<body>${content}</body>
</html>`;
}
