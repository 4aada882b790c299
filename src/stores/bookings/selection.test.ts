import { expect, test } from "vitest";
import { stores } from "../index";

const { bookings } = stores;
const maps = () => bookings.getMultiBrowseReq;

test("one number for a card, the total and the search; a package is not the test of the same id", () => {
	const pack = { pkg_id: "7", pkg_nm: "Check-up", tst_nm: ["Iron"] };
	const single = { tst_id: 7 as never, tst_nm: "Iron" };
	bookings.emptySelection();
	bookings.choose(pack, 3);
	bookings.choose(single, 2);
	// Another page of the same catalogue has a record of its own.
	bookings.choose({ ...pack }, 4);
	expect([bookings.countOf({ ...pack }), bookings.countOf(single)]).toEqual([
		4, 2,
	]);
	expect(maps()).toEqual({
		pacakgeReq: { 7: 4 },
		testReq: { 7: 2 },
		totalCount: 6,
	});
	expect(bookings.getSelectedMultiLabList).toHaveLength(2);

	bookings.choose(pack, 0);
	expect(bookings.countOf(pack)).toBe(0);
	expect(maps()).toMatchObject({ pacakgeReq: {}, totalCount: 2 });
});

test("back from a later step the choice is as it was counted there, unless the operator has it begin anew", () => {
	const pack = { pkg_id: "1" };
	const single = { tst_id: "2" };
	const leaveResults = () => {
		bookings.resetList();
		bookings.refreshPage = true;
	};
	bookings.emptySelection();
	bookings.choose(pack, 2);
	bookings.choose(single, 1);

	bookings.countSelected({ pkg_id: "1" }, 1);
	leaveResults();
	bookings.resumeSelection();
	expect([bookings.countOf(pack), bookings.countOf(single)]).toEqual([1, 1]);
	expect(maps()).toMatchObject({ pacakgeReq: { 1: 1 }, totalCount: 2 });

	// Nothing has come back since.
	bookings.choose(pack, 5);
	bookings.resumeSelection();
	expect(bookings.countOf(pack)).toBe(5);

	leaveResults();
	bookings.resumeSelection(true);
	expect([bookings.countOf(pack), maps().totalCount]).toEqual([0, 0]);
});
