import { type ReactNode, useEffect, useRef, useState } from "react";
import { AppState, Keyboard } from "react-native";
import { PermissionModal } from "../../components/PermissionModal";
import { device } from "../../platform/device";
import { type Permission, permissions } from "../../platform/permissions";
import { useStores } from "../../stores/context";
import { CallType } from "../../utility/enums";

const needed = (type?: string): Permission[] => [
	...(type === CallType.AUDIO ? [] : (["camera"] as const)),
	"microphone",
	...(device.os === "android" ? (["bluetooth"] as const) : []),
];

type Granted = Partial<Record<Permission, boolean>>;

/** One after the other: a phone shows one question at a time. */
async function examine(type: string | undefined, ask: boolean) {
	const granted: Granted = {};
	for (const permission of needed(type)) {
		let status = await permissions.check(permission).catch(() => "denied");
		if (ask && status === "denied")
			status = await permissions.request(permission).catch(() => "denied");
		granted[permission] = status !== "denied" && status !== "blocked";
	}
	return granted;
}

const complete = (granted: Granted) => !Object.values(granted).includes(false);

/**
 * What every call page needs: whether the phone lets the call through, and the
 * notice that says what is missing.
 */
export function useCallPermissions(type?: string): {
	allowed(): Promise<boolean>;
	notice: ReactNode;
} {
	const { notification } = useStores();
	const [missing, setMissing] = useState<Granted>();
	const here = useRef(true);
	const asking = useRef(false);

	const check = useRef(async (ask: boolean) => {
		asking.current ||= ask;
		const granted = await examine(type, ask);
		if (ask) asking.current = false;
		if (here.current) setMissing(complete(granted) ? undefined : granted);
		return complete(granted);
	}).current;

	useEffect(() => {
		here.current = true;
		Keyboard.dismiss();
		notification.notificationClear();
		// A browser asks by switching the camera on, which waits for a press.
		if (device.os !== "web") check(true);
		// Whoever comes back from the settings may have changed them.
		const returns = AppState.addEventListener("change", (state) => {
			// Each question of Android's own is a return, too.
			if (state === "active" && device.os === "android" && !asking.current)
				check(false);
		});
		return () => {
			here.current = false;
			returns.remove();
		};
	}, [notification, check]);

	return {
		allowed: () => check(true),
		notice: missing && (
			<PermissionModal
				requiredPermissions
				videocall
				{...missing}
				onBackdropPress={() => setMissing(undefined)}
			/>
		),
	};
}
