import { expect, test } from "vitest";
import { getActivityPayload, getTrackingStatus } from "./trackingStages";

test.each([
	["1", 1, "0", "Home visit doctor", "Out on the Way"],
	["2", "1", "1", "Appointment Confirmed", "Out on the Way"],
	["3", 3, "0", "Nurse", "Reached Location"],
	["4", 1, "0", "Lab Technician", "Assigned Lab Technician"],
	["2", 4, "1", "Appointment Confirmed", "Completed"],
	["1", 4, "0", "Home visit doctor", "Completed"],
])(
	"a visit of type %s at stage %s begins its card with %s",
	(utid, stage, trackingStatus, trackingTitle, upcomingTitle) => {
		expect(getActivityPayload(stage, utid, "7")).toEqual({
			trackingStatus,
			trackingId: "7",
			utid,
			trackingTitle,
			upcomingTitle,
		});
	},
);

test.each([
	["2", 4, "Reached Location", "Completed"],
	["3", 2, "Assigned Nurse", "Out on the Way"],
	["4", 5, "Sample Collected", "Result"],
	["1", 4, "Completed", "Completed"],
])("type %s, stage %s", (utid, stage, trackingTitle, upcomingTitle) => {
	expect(getTrackingStatus(utid, stage)).toEqual({
		trackingTitle,
		upcomingTitle,
	});
});
