export type Permission =
	| "camera"
	| "microphone"
	| "photos"
	| "storage"
	| "bluetooth"
	| "location"
	| "notifications";

/** Why something is asked for, where the system lets the app say so. */
export interface Reason {
	title: string;
	message: string;
}

/** "denied" can still be asked for; "blocked" only changes in the system settings. */
export type PermissionStatus =
	"unavailable" | "denied" | "limited" | "granted" | "blocked";
