/**
 * What to try, in turn, to open an address. Pages made for Android's browsers
 * write "this app, or else that page" as one address, which only they understand:
 * intent://send/?text=a#Intent;scheme=whatsapp;package=com.whatsapp;end
 */
export function waysTo(url: string): string[] {
	const [, place, details] = url.match(/^intent:(.*?)#Intent;(.*)$/) ?? [];
	if (details === undefined) return [url];
	const {
		scheme,
		package: app,
		"S.browser_fallback_url": page,
	} = Object.fromEntries(details.split(";").map((pair) => pair.split("=")));
	const ways = [];
	if (scheme) ways.push(`${scheme}:${place}`);
	if (/^https?(:|%3A)/i.test(page)) {
		try {
			ways.push(decodeURIComponent(page));
		} catch {}
	}
	if (app) ways.push(`market://details?id=${app}`);
	return ways;
}
