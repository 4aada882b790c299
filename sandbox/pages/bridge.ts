/*
 * Builds a test page with a button for each message that a web page can send to the app, and a log
 * of what the app sends back. The messages come in two shapes: those with a `type` keep their
 * fields under `payload`, those with an `action` carry them beside it. On a click the page makes
 * any `url` absolute and passes the message to the frame's own `bridge` function.
 */
import { plusDays, today } from "../care/days.ts";
import { providers } from "../care/providers.ts";
import { freeSlots, slotsOf } from "../care/slots.ts";
import { page, safe } from "./frame.ts";

/** A doctor's first time tomorrow, as a page hands it over. */
function firstFree() {
	const [doctor] = providers;
	const date = plusDays(today(), 1);
	// Takes the first free slot and drops its `available` flag, leaving the other fields to be
	// merged into the message. There must be a free slot tomorrow, as the pattern cannot unpack an
	// empty list.
	const [{ available: _, ...slot }] = freeSlots(
		slotsOf(doctor, date, () => false),
	);
	return { emp_id: doctor.id, date, ...slot };
}

/** What the operator's pages say to the app, each with something believable to say. */
const typed = (): Record<string, unknown> => ({
	home: {},
	payment: { url: "/pages/payment?amount=90.00&ref=", bookingid: "" },
	dashboard: undefined,
	pharmacydashboard: undefined,
	location: undefined,
	browse: ["902", "904"],
	addmore: [{ tst_id: "701", count: 1 }],
	telemedicine: { service: "4" },
	instant: { service: "1" },
	patientSelection: { ...firstFree(), steps_count: 4 },
	wishlist: undefined,
	login: undefined,
	share: { shareUrl: "https://talvo.example/offer" },
	analyticsEvent: { key: "Join_Now", params: { from: "page" } },
	lang: { lang: "en" },
	statusBarColor: { colorCode: "#EAF7FC" },
	vatPopup: undefined,
	allowNotification: undefined,
	skip: undefined,
});

const actions: Record<string, object> = {
	home: {},
	payment: { url: "/pages/payment?amount=90.00&web=1&ref=" },
	dashboard: {},
	pharmacydashboard: {},
	pharmacyReorder: { url: "/pages/bridge?reorder=1", items: [{ id: "1" }] },
	share: { payload: { file: "https://talvo.example/file.pdf" } },
};

/** Says everything that a page can say to the app, and shows what the app says to it. */
export const bridge = (query: URLSearchParams) => {
	// The message becomes an object literal inside an HTML attribute, so its double quotes have to
	// be escaped: each turns into `&#34;`, which the browser reads back as a quote before running
	// the script. An undefined payload is dropped by `JSON.stringify`, so `login` sends just
	// `{"type":"login"}`.
	const button = (label: string, message: unknown) =>
		`<button class="quiet" onclick="say(${safe(JSON.stringify(message))})">${label}</button>`;
	return page(
		query.get("lang"),
		"Bridge",
		`<style>
button.quiet { width: auto; margin: 4px; padding: 8px 12px; font-size: 13px }
#log p { font-size: 12px; overflow-wrap: anywhere }
</style>
<main dir="ltr"><h1>Bridge</h1>
<p id="query">${safe(query.toString())}</p>
<div id="log"></div>
<h2>type</h2>
${Object.entries(typed())
	.map(([type, payload]) => button(type, { type, payload }))
	.join("")}
<h2>action</h2>
${Object.entries(actions)
	.map(([action, fields]) => button(`action ${action}`, { action, ...fields }))
	.join("")}
${button("token", { action: "dashboard", token: "from%20the%20page" })}
<button class="quiet" onclick="history.pushState({}, '', '/pages/bridge/deeper')">go deeper</button></main>
<script>
	const absolute = (part) => {
		if (part?.url) part.url = new URL(part.url, location.href).href;
	};
	function say(message) {
		absolute(message);
		absolute(message.payload);
		bridge(message);
	}
	const log = ({ data }) => {
		const line = document.createElement("p");
		line.textContent = data;
		document.getElementById("log").append(line);
	};
	// Phones differ in where they deliver it.
	addEventListener("message", log);
	document.addEventListener("message", log);
</script>`,
	);
};
