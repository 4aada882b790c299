import { type ReactNode, useEffect, useRef, useState } from "react";
import { AppState } from "react-native";
import { permissions } from "../../platform/permissions";
import {
	checkPermission,
	checkPermissionStatus,
} from "../../utility/permissions";
import { ImageGallery, type ImageGalleryProps } from "../ImageGallery";
import { PermissionModal } from "../PermissionModal";

/**
 * Where a picture or a document comes from: a sheet to choose in, which its owner closes
 * once it has something, and word of a camera that may not be used. Nothing else needs a
 * permission: the phone's own page hands over just what was chosen there.
 */
export function useSources(
	gallery: Pick<ImageGalleryProps, "imageDetails"> & Partial<ImageGalleryProps>,
) {
	const [choosing, setChoosing] = useState(false);
	const [refused, setRefused] = useState(false);
	const there = useRef(true);
	const close = () => setChoosing(false);

	async function isAllowed(source: "gallery" | "cam"): Promise<boolean> {
		if (source === "gallery" || (await checkPermission("camera"))) return true;
		close();
		setTimeout(() => {
			if (there.current && !checkPermissionStatus()) setRefused(true);
		}, 500);
		return false;
	}

	useEffect(() => {
		there.current = true;
		// Whoever comes back from the settings may have allowed it there.
		const watch = AppState.addEventListener("change", async (state) => {
			if (state !== "active") return;
			const status = await permissions.check("camera").catch(() => undefined);
			if (status === "granted" && there.current) setRefused(false);
		});
		return () => {
			there.current = false;
			watch.remove();
		};
	}, []);

	const sheets: ReactNode = (
		<>
			{choosing && (
				<ImageGallery
					devicePermissionCheck={isAllowed}
					cameraOpen={() => undefined}
					modalFalse={close}
					backButtonPress={close}
					onBackdropPress={close}
					{...gallery}
				/>
			)}
			<PermissionModal
				requiredPermissions={refused}
				camera={false}
				onBackdropPress={() => setRefused(false)}
			/>
		</>
	);
	return { open: () => setChoosing(true), close, sheets };
}
