import { beforeAll, beforeEach, expect, test } from "vitest";
import { connect } from "../../tests/connect";
import { sandbox } from "../../tests/sandbox";
import { ServicesType } from "../utility/enums";
import { getToken, storeToken } from "../utility/tokenUtil";
import { stores } from ".";

type Store = Record<string, unknown>;
const all = Object.entries(stores as unknown as Record<string, Store>);

/** No flows: their callers deal with what goes wrong. */
const others = new Set([
	"getSearchResults",
	"reBookingSearchResults",
	"getPreBookRoute",
	"installSession",
	"getFIRConfigData",
	"initiateSocketConnection",
	"setLanguage",
	"setup",
	"locationSetup",
]);

beforeAll(connect);
beforeEach(() => storeToken("someone's"));

/** What a screen could not read without failing: lists that are none, computed members that throw. */
function unreadable(lists: [store: Store, field: string, list: unknown][]) {
	const broken = lists
		.filter(([store, field]) => !Array.isArray(store[field]))
		.map(([, field]) => field);
	for (const [name, store] of all)
		for (const field of Object.keys(Object.getOwnPropertyDescriptors(store))) {
			try {
				void store[field];
			} catch {
				broken.push(`${name}.${field}`);
			}
		}
	return broken;
}

test.each([
	["the log-in page of a public network", { raw: "<html>Welcome</html>" }],
	["nothing at all", { raw: "" }],
	["null", { raw: "null" }],
	["an HTTP error over a success", { http: 500, status: 1000 }],
	["a refusal", { status: 1990 }],
	["a success that brings nothing", { raw: '{"status":1000}' }, true],
])(
	"no flow fails, waits for ever or lies after %s",
	async (_, answer, succeeds = false) => {
		const lists = all.flatMap(([, store]) =>
			Object.keys(store)
				.filter((field) => Array.isArray(store[field]))
				.map((field): [Store, string, unknown] => [store, field, store[field]]),
		);
		const faults: string[] = [];
		let asked = 0;
		for (const [name, store] of all)
			for (const [flow, run] of Object.entries(store)) {
				if (typeof run !== "function" || others.has(flow)) continue;
				sandbox.reset();
				sandbox.controls.next("*", { ...answer, times: 0 });
				const fault = (what: unknown) =>
					faults.push(`${name}.${flow}: ${what}`);
				const result = await Promise.resolve({})
					.then((nothing) => run.call(store, nothing))
					.catch((thrown: unknown) => ({ error: true, thrown }));
				// Only a flow asks a server; a setter makes of the empty record what it can.
				if (sandbox.controls.requests.length) {
					asked += 1;
					if (result.thrown) fault(result.thrown);
					if (!result.error && !succeeds) fault("told as a success");
					if (store.loading) fault("still loading");
					for (const field of unreadable(lists)) fault(`breaks ${field}`);
				}
				for (const [owner, field, list] of lists) owner[field] = list;
			}
		expect(faults).toEqual([]);
		expect(asked).toBeGreaterThan(100);
	},
);

test("a search that the network has answered for the server has found out nothing", async () => {
	const { bookings } = stores;
	bookings.setService(ServicesType.NURSE);
	sandbox.controls.next("*", { raw: "<html>Welcome</html>" });
	await expect(bookings.getSearchResults()).rejects.toThrow();
});

test("a network that wants a log-in signs nobody out", async () => {
	sandbox.controls.next("refreshToken", { raw: "<html>Welcome</html>" });
	expect((await stores.authentication.getRefreshToken()).error).toBe(true);
	expect(await getToken()).toBe("someone's");
});

const { appointments, authentication, patients, pharmacy } = stores;

test.each([
	[
		"a patient's file",
		"getUserPersonalInfo",
		(rel_id: string) => authentication.getUserPersonalInfo({ rel_id }),
		(report_id: string) => ({ records: [{ report_id }] }),
		() => authentication.recordsData,
	],
	[
		"a search in records",
		"searchrecords",
		() => patients.getSearchRecordsList({} as never),
		(report_id: string) => [{ report_id }],
		() => patients.recordsList,
	],
	[
		"the recent orders",
		"multiPatientMyAppointments",
		() => pharmacy.getRecentOrdersList({ upcomming: true }),
		(report_id: string) => [{ report_id }],
		() => pharmacy.recentOrders,
	],
	[
		"the appointments",
		"multiPatientMyAppointments",
		() => appointments.getMultiPatientAppointments({ upcomming: true }),
		(report_id: string) => [{ report_id }],
		() => appointments.appointmentList,
	],
])(
	"%s: an answer that comes late does not replace a newer one",
	async (_, key, ask, data, kept) => {
		const { controls } = sandbox;
		controls.next(key, { status: 1000, data: data("first"), delay: 300 });
		controls.next(key, { status: 1000, data: data("second") });
		const first = ask("101");
		await expect.poll(() => controls.requests.length).toBe(1);
		await Promise.all([first, ask("102")]);
		expect(kept()).toEqual([{ report_id: "second" }]);
	},
);
