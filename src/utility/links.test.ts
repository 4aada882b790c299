/*
 * Follows an address from its query to a decision: how `queryPairs` splits it, what record
 * `readDynamicLink` makes of it or with what message it rejects, and whether `isOperatorUrl`
 * accepts its host. The last of these depends on state shared by whole modules, the configuration
 * and `operatorPages.ofProducts`, which is set anew before each test here.
 */
import { beforeEach, expect, test } from "vitest";
import { setTableSource } from "./constants";
import { readDynamicLink } from "./dynamicLink";
import { isOperatorUrl, operatorPages } from "./operator";
import { queryPairs } from "./queryPairs";

const link = (query: string) => `https://app.talvo.example/open?${query}`;

test.each([
	[
		"uid=55&service_type_id=1&lat=24.7%2C",
		{ link_type: "doctor", uid: "55", productId: "ST01", lat: "24.7%2C" },
	],
	["uid=55&service_type_id=0", { link_type: "doctor", productId: "ST11" }],
	[
		"service_type_id=2",
		{
			link_type: "service",
			productId: "ST02",
			tasks: undefined,
			tasks_obj: {},
		},
	],
	["service_type_id=7", { link_type: "service", productId: "ST04" }],
	["service_type_id=7&product_id=ST9", { productId: "ST9" }],
	["service_type_id=0&dept_id=4", { link_type: "product", productId: "ST11" }],
	["service_type_id=3&tasks=a,b", { link_type: "product", tasks: ["a", "b"] }],
	["service_type_id=3&dept_id=", { link_type: "service" }],
	["service_type_id=3&tests_obj=%7B%22a%22:1%7D", { tests_obj: { a: 1 } }],
	[
		`service_type_id=4&packages_obj=${encodeURIComponent('{"751":3,"752":1}')}`,
		{ link_type: "product", packages_obj: { 751: 3, 752: 1 } },
	],
	[
		"tolink=care.example&linktype=offer&route=eid&type=2&uid=1",
		{ link_type: "offer", url: "https://care.example/eid?type=2&lang=ar" },
	],
	[
		"tolink=care.example&linktype=pharmacy&route=shop&product_id=9",
		{
			link_type: "pharmacy",
			url: "https://care.example/shop?",
			productId: "9",
		},
	],
	[
		"tolink=care.example",
		{ link_type: "labPreact", url: "https://care.example?" },
	],
])("a link with %s", async (query, expected) => {
	// A row names just the fields that it is about; others in the answer are ignored.
	expect(await readDynamicLink(link(query))).toMatchObject(expected);
});

test.each([
	["https://app.talvo.example/open", "to to dashboard"],
	[link("campaign=spring"), "Recieved unknown dynamic link"],
	[link("service_type_id=1&tasks_obj=%7B"), /JSON/],
	[link("service_type_id=1&tasks_obj=%"), /URI/],
])("%s opens nothing", async (address, message) => {
	// A cut-off JSON text ("%7B" is a lone brace) and a broken escape ("%") must reject, not yield
	// a half-read link.
	await expect(readDynamicLink(address)).rejects.toThrow(message);
	// The empty address is no failure: it resolves with a message.
	expect(await readDynamicLink("")).toEqual({
		message: "Not from dynamic link",
	});
});

test("pairs are read as they stand, the last of a name counts, and length does not matter", () => {
	// The "#" ends the value of b, yet the "?" after it starts a new pair, so a becomes 3. "=4"
	// has no name and "d" has no "=", so both are dropped.
	expect(queryPairs("x?a=1&b=2#c?a=3&=4&d")).toEqual({ a: "3", b: "2" });
	const start = performance.now();
	// Rescanning the rest at every sign would take quadratic time on these.
	for (const sign of ["?", "&", "?a", "?=", "a=&"])
		queryPairs(sign.repeat(200_000));
	expect(performance.now() - start).toBeLessThan(1000);
});

beforeEach(() => {
	// `socket` is the one unencrypted entry, so plain http passes for localhost alone; `twitter`
	// is set to show that its host stays outside.
	setTableSource({
		webviewUrl: "https://app.talvo.example/web?v=2",
		socket: "http://localhost:4400",
		twitter: "https://social.example/talvo",
	});
	operatorPages.ofProducts = () => [
		"https://clinic.example/book",
		undefined,
		"no address",
	];
});

// Subdomains need a dot before the operator's host, which is why "xapp." fails while "pay.app."
// passes. The port is not compared. Addresses with "@" or a backslash before the path are refused
// before any parsing.
test.each([
	["https://app.talvo.example/other", true],
	["https://pay.app.talvo.example", true],
	["HTTPS://APP.TALVO.EXAMPLE/", true],
	["https://clinic.example/x", true],
	["http://localhost:4400/page", true],
	["http://app.talvo.example/", false],
	["https://talvo.example", false],
	["https://evil-app.talvo.example.evil.example", false],
	["https://xapp.talvo.example", false],
	["https://app.talvo.example@evil.example/", false],
	["https://evil.example/?u=https://app.talvo.example", false],
	["https://evil.example\\@app.talvo.example", false],
	["https://app.talvo.example\\@evil.example/", false],
	["https://app.talvo.example\t@evil.example/", false],
	["https://app.talvo.example:8443/?addr=King Fahd Road", true],
	["https://social.example/talvo", false],
	["javascript:alert(1)//app.talvo.example", false],
	["//app.talvo.example", false],
	["", false],
	[undefined, false],
])("%s belongs to the operator: %s", (address, expected) => {
	expect(isOperatorUrl(address)).toBe(expected);
});
