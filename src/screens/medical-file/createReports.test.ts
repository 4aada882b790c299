/*
 * Drives the report list through a sandbox that can be told to refuse the next request of a given
 * name. Each test builds its own list, lets one request fail and then repeats it, because a
 * refusal must leave neither a gap nor a false result behind.
 */
import { beforeEach, expect, test } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { stores } from "../../stores";
import { createReports } from "./createReports";

beforeEach(async () => {
	await connect();
	await signIn();
});

test("a page that was refused is the next one again, and nothing is missing", async () => {
	const list = createReports(stores);
	await list.begin();
	expect(list.records).toHaveLength(10);

	sandbox.controls.next("myrecords", { status: 1001, message: "No" });
	await list.more();
	// No problem is kept, since the ten records of page 1 are still there to show.
	expect(list).toMatchObject({ problem: undefined, fetching: undefined });
	// The second call returns at once because the first has already set `fetching`, so page 2 is
	// added once.
	await Promise.all([list.more(), list.more()]);
	const ids = list.records.map(({ apnt_id }) => apnt_id);
	expect(ids.length).toBeGreaterThan(10);
	expect(new Set(ids).size).toBe(ids.length);
});

test("a refused search does not read as what was found, and its end brings everything back", async () => {
	const list = createReports(stores);
	await list.begin();
	const [{ apnt_id = "" }] = list.records;

	sandbox.controls.next("searchrecords", { status: 1001, message: "Not now" });
	await list.search(apnt_id);
	expect(list).toMatchObject({ problem: "Not now", records: [] });
	await list.search(apnt_id);
	expect(list.records).toHaveLength(1);
	await list.more();
	expect(list.records).toHaveLength(1);
	await list.search("");
	expect(list.records).toHaveLength(10);
});
