import { getString } from "./language";

type Title = [key: string, fallback: string];

const onTheWay: Title = ["out_on_way", "Out on the Way"];
const arrived: Title = ["rchd_loc", "Reached Location"];
const done: Title = ["completed", "Completed"];

/** How a visit at home goes, by the provider's type. Entry 0, where there is one, names the provider. */
const stages: Record<string, Record<number, Title>> = {
	"1": {
		0: ["doctor_activity", "Home visit doctor"],
		1: ["dr_apt_cnfrm", "Appointment Confirmed"],
		2: onTheWay,
		3: arrived,
		4: done,
	},
	"2": {
		1: ["ph_apt_cnfrm", "Appointment Confirmed"],
		2: onTheWay,
		3: arrived,
		4: done,
	},
	"3": {
		0: ["nurse_live_activity", "Nurse"],
		1: ["waiting_nrs", "Waiting for Nurse"],
		2: ["asgnd_nrse", "Assigned Nurse"],
		3: onTheWay,
		4: arrived,
		5: ["tsk_cmpleted", "Task completed"],
	},
	"4": {
		0: ["lab_live_activity", "Lab Technician"],
		1: ["waiting_lab", "Waiting for Lab Technician"],
		2: ["lab_tech_assgnd", "Assigned Lab Technician"],
		3: onTheWay,
		4: arrived,
		5: ["smpl_cllcted", "Sample Collected"],
		6: ["result", "Result"],
	},
};

const numbers = (utid: string) => Object.keys(stages[utid]).map(Number);

/** Nothing follows the last stage: it stays the upcoming one. */
function titleOf(utid: string, stage: number): string {
	const last = Math.max(...numbers(utid));
	const [key, fallback] = stages[utid][Math.min(stage, last)];
	return getString(key) || fallback;
}

/** What the card on the lock screen starts with. */
export function getActivityPayload(
	stage: number | string,
	utid: string,
	trackingId: string,
) {
	const now = Number(stage);
	const stagesKnown = numbers(utid);
	const first = Math.min(...stagesKnown);
	return {
		trackingStatus: String(first),
		trackingId,
		utid,
		trackingTitle: titleOf(utid, first),
		upcomingTitle: titleOf(utid, now === stagesKnown.length ? now : now + 1),
	};
}

/** Where a visit stands, and what comes next. */
export function getTrackingStatus(utid: string, stage: number | string) {
	const now = Number(stage);
	const ended = now === numbers(utid).length;
	return {
		trackingTitle: titleOf(utid, ended ? now - 1 : now),
		upcomingTitle: titleOf(utid, ended ? now : now + 1),
	};
}
