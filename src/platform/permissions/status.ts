export type Permission =
	| "camera"
	| "microphone"
	| "photos"
	| "storage"
	| "bluetooth"
	| "location"
	| "notifications";

/** "denied" can still be asked for; "blocked" only changes in the system settings. */
export type PermissionStatus =
	"unavailable" | "denied" | "limited" | "granted" | "blocked";
