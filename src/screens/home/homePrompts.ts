import { runInAction } from "mobx";
import { device } from "../../platform/device";
import type { Permission } from "../../platform/permissions";
import type { Stores } from "../../stores";
import { TalvoConfig } from "../../utility/constants";
import {
	checkAppNotification,
	checkLocationPermission,
	checkPermission,
} from "../../utility/permissions";
import type { HomeState } from "./homeState";
import type { HomeNavigation } from "./serviceTaps";

/** "1.10" is newer than "1.9"; what cannot be read is no newer version. */
export function isNewer(offered: unknown, installed: string): boolean {
	const parts = (version: unknown) =>
		String(version ?? "")
			.split(".")
			.map(Number);
	const [ours, theirs] = [parts(installed), parts(offered)];
	if (offered === "" || theirs.some(Number.isNaN)) return false;
	const at = Array.from(
		{ length: Math.max(ours.length, theirs.length) },
		(_, index) => (theirs[index] ?? 0) - (ours[index] ?? 0),
	).find((difference) => difference !== 0);
	return (at ?? 0) > 0;
}

/** What the home asks of the user by itself: permissions, a newer app, the first steps. */
export function homePrompts(
	home: HomeState,
	{ authentication, common }: Stores,
	{ isFocused, open }: HomeNavigation,
) {
	let prompt: ReturnType<typeof setTimeout> | undefined;
	let run = 0;

	/** The answer is the system's to keep; calls ask again when they need it. */
	const permissionMethod = () => {
		checkPermission("microphone").catch(() => undefined);
	};

	return {
		permissionMethod,

		/** Runs whenever the app comes to the front, which is also how a prompt goes away again. */
		async permissionValidation() {
			if (!TalvoConfig.enablePopUp) return;
			clearTimeout(prompt);
			run += 1;
			const mine = run;
			const [signedIn, notifications, location] = await Promise.all([
				authentication.validateToken,
				checkAppNotification(),
				checkLocationPermission(),
			]);
			if (mine !== run) return;

			const wanted = (permission: Permission) =>
				!common.putOff.includes(permission);
			const missing =
				signedIn && !notifications && wanted("notifications")
					? "notifPermission"
					: location?.status === false && wanted("location")
						? "locationPermission"
						: undefined;
			runInAction(() => {
				if (missing !== "notifPermission") home.notifPermission = false;
				if (missing !== "locationPermission") home.locationPermission = false;
			});
			if (!missing) return;
			prompt = setTimeout(() => {
				if (isFocused()) runInAction(() => (home[missing] = true));
			}, 1000);
		},
		putOff(permission: Permission) {
			common.putOff.push(permission);
			home.notifPermission = false;
			home.locationPermission = false;
		},
		stopPrompts() {
			run += 1;
			clearTimeout(prompt);
		},

		versionCheck() {
			const { masterData } = authentication;
			const [offered, forceupdate] =
				device.os === "ios"
					? [masterData.versionnumber_ios, masterData.forceupdate_ios]
					: [masterData.versionnumber_android, masterData.forceupdate_android];
			if (isNewer(offered, device.version))
				open({ to: "AppUpdateScreen", params: { forceupdate } });
		},

		/** The welcome dialog has closed; whoever has just registered is shown around. */
		modalDisable() {
			home.modalEnabled = false;
			permissionMethod();
			if (common.isFromSignUp)
				setTimeout(() => runInAction(() => (home.enableUserGuid = true)), 200);
		},
		WelcomeModalV2Disable() {
			authentication.newregisterUser = false;
			home.enableUserGuid = false;
			permissionMethod();
		},
	};
}
