import dayjs from "dayjs";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { AppState } from "react-native";
import type { PickedDocument, PickedPicture } from "../../platform/attachments";
import type { Capture } from "../../platform/camera";
import { permissions } from "../../platform/permissions";
import { UploadImage, type UploadItem } from "../../services/shared";
import { getString } from "../../utility/language";
import {
	checkPermission,
	checkPermissionStatus,
} from "../../utility/permissions";
import { TOAST_REF } from "../../utility/toastRef";
import { ImageGallery } from "../ImageGallery";
import { PermissionModal } from "../PermissionModal";

/** A file that someone has added, as it goes with a booking or a record. */
export interface AttachmentRecord {
	file_nme?: string;
	url: string;
	/** When it was uploaded, "YYYY-MM-DD HH:mm". */
	date_time?: string;
}

interface UploadsProps {
	/** What one choice has brought, once it is on the server. */
	onAdded: (records: AttachmentRecord[]) => void;
	/** Says what went wrong; a toast does unless given. */
	onFailed?: (text: string) => void;
	inVideo?: boolean;
}

type Source = "gallery" | "cam";
type Picture = PickedPicture | Capture;

const toItem = (picture: Picture): UploadItem =>
	"uri" in picture
		? { path: picture.uri }
		: {
				uri: picture.path,
				type: picture.mime ?? "image/jpeg",
				name: picture.filename ?? "",
			};

const failed = () =>
	getString("upload_failed") || "Something went wrong. Please try again.";
const toast = (text: string) => TOAST_REF.ShowToastFunction(text, 3000);

/**
 * Files from the device: where they come from is chosen in a sheet, and each choice is
 * uploaded at once. `sheets` stands somewhere on the page; only the camera needs a permission.
 */
export function useUploads({
	onAdded,
	onFailed = toast,
	inVideo,
}: UploadsProps) {
	const [choosing, setChoosing] = useState(false);
	const [busy, setBusy] = useState(false);
	const [refused, setRefused] = useState(false);
	const latest = useRef({ onAdded, onFailed });
	latest.current = { onAdded, onFailed };
	const there = useRef(true);

	async function isAllowed(source: Source): Promise<boolean> {
		if (source === "gallery" || (await checkPermission("camera"))) return true;
		setChoosing(false);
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

	async function upload(
		files: UploadItem | UploadItem[],
		kind: "image" | "document",
	) {
		setChoosing(false);
		setBusy(true);
		try {
			const { status, data: answer } = await UploadImage(files);
			if (status !== 200 || answer.status !== "success")
				throw new Error(answer.message || failed());
			const now = dayjs();
			if (there.current)
				latest.current.onAdded(
					(answer.data ?? []).map(({ url, filename }) => ({
						file_nme:
							filename ||
							(kind === "image" ? `camImg${now.unix()}` : undefined),
						url,
						date_time: now.format("YYYY-MM-DD HH:mm"),
					})),
				);
		} catch (failure) {
			if (there.current)
				latest.current.onFailed(
					(failure instanceof Error && failure.message) || failed(),
				);
		} finally {
			if (there.current) setBusy(false);
		}
	}

	const close = () => setChoosing(false);
	const sheets: ReactNode = (
		<>
			{choosing && (
				<ImageGallery
					doctument
					inVideo={inVideo}
					devicePermissionCheck={isAllowed}
					imageDetails={(picked) =>
						upload(
							Array.isArray(picked) ? picked.map(toItem) : toItem(picked),
							"image",
						)
					}
					reportDetails={(document: PickedDocument) =>
						upload(document, "document")
					}
					cameraOpen={() => undefined}
					modalFalse={close}
					backButtonPress={close}
					onBackdropPress={close}
				/>
			)}
			<PermissionModal
				attachmentcell
				requiredPermissions={refused}
				camera={false}
				onBackdropPress={() => setRefused(false)}
			/>
		</>
	);

	return { open: () => !busy && setChoosing(true), busy, sheets };
}
