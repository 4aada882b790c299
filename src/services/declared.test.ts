/*
 * Runs asDeclared on answers whose values arrive in other types than declared and compares the
 * whole result. Each row gives a title, the name whose shape applies, the data received and the
 * data expected.
 */
import { expect, test } from "vitest";
import { asDeclared } from "./declared";

test.each([
	[
		"numbers for texts, and 0 for the holder",
		"getTotalPatientList",
		[{ rel_id: 0, pc: 971, ph: 501234567, identity: 1012345678 }],
		[{ rel_id: "0", pc: "971", ph: "501234567", identity: "1012345678" }],
	],
	[
		"a record that stands alone",
		"getTotalPatientList",
		{ fn: "Sara" },
		[{ fn: "Sara" }],
	],
	["nothing for a list", "getTotalPatientList", undefined, []],
	[
		"lists in lists, numbered by the server",
		"newAppointmentsList",
		{ 0: { 0: { apnt_id: 7, status: "0", ismulti: 0, slt_tym: null } }, 1: {} },
		[[{ apnt_id: "7", status: 0, ismulti: false }], []],
	],
	[
		"a time that has no start",
		"getdoctorSlots",
		[
			{ slt_id: 1, strt_tym: "09:00", available: "1" },
			{ slt_id: 2, end_tym: "10:00" },
		],
		[{ slt_id: "1", strt_tym: "09:00", available: true }],
	],
])("%s", (_, name, data, expected) => {
	// The status goes in as text and has to come out as a number, whatever the data.
	expect(asDeclared(name, { status: "1000", data })).toEqual({
		status: 1000,
		data: expected,
	});
});
