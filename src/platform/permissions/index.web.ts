/*
 * Tells and asks for permissions in a browser. A request checks first, prompts only where the
 * answer is still open, then checks again, so the result comes from the browser's state and not
 * from the prompt's outcome.
 */
import type { Permission, PermissionStatus, Reason } from "./status";

export type { Permission, PermissionStatus };

const browserNames: Partial<Record<Permission, string>> = {
	camera: "camera",
	microphone: "microphone",
	location: "geolocation",
};

async function check(permission: Permission): Promise<PermissionStatus> {
	const name = browserNames[permission];
	// Photos, for example, have no browser name here: they count as granted, and a request never
	// prompts for them.
	if (!name || !navigator.permissions) return "granted";
	try {
		const { state } = await navigator.permissions.query({
			name: name as PermissionName,
		});
		return state === "granted"
			? "granted"
			: state === "denied"
				? "blocked"
				: "denied";
	} catch {
		// A browser throws for a permission name it does not know.
		return "unavailable";
	}
}

/** A browser shows its prompt when the facility is first used. */
async function prompt(permission: Permission) {
	if (permission === "location") {
		await new Promise<void>((done) =>
			navigator.geolocation.getCurrentPosition(
				() => done(),
				() => done(),
			),
		);
	} else {
		const stream = await navigator.mediaDevices
			.getUserMedia({
				video: permission === "camera",
				audio: permission === "microphone",
			})
			.catch(() => undefined);
		// The stream was opened only for its prompt; stopping the tracks turns the camera or
		// microphone off again.
		for (const track of stream?.getTracks() ?? []) track.stop();
	}
}

export const permissions = {
	check,
	async request(
		permission: Permission,
		_reason?: Reason,
	): Promise<PermissionStatus> {
		if ((await check(permission)) === "denied") await prompt(permission);
		return check(permission);
	},
};
