import dayjs from "dayjs";
import { useEffect, useRef, useState } from "react";
import type { PickedPicture } from "../../platform/attachments";
import type { Capture } from "../../platform/camera";
import { UploadImage, type UploadItem } from "../../services/shared";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { useSources } from "./useSources";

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
	/** Told as an upload begins and ends, also once the page has closed. */
	onBusy?: (busy: boolean) => void;
	inVideo?: boolean;
	/** What arrives after the page has closed is wanted as well. */
	outlives?: boolean;
}

type Picture = PickedPicture | Capture;

const toItem = (picture: Picture): UploadItem =>
	"uri" in picture
		? { path: picture.uri }
		: {
				uri: picture.path,
				type: picture.mime ?? "image/jpeg",
				name: picture.filename ?? "",
			};

const failed = () => getString("upload_failed");
const toast = (text: string) => TOAST_REF.ShowToastFunction(text, 3000);

/**
 * Files from the device: where they come from is chosen in a sheet, and each choice is
 * uploaded at once. `sheets` stands somewhere on the page; only the camera needs a permission.
 */
export function useUploads({
	onAdded,
	onFailed = toast,
	onBusy,
	inVideo,
	outlives,
}: UploadsProps) {
	const [busy, setBusy] = useState(false);
	const latest = useRef({ onAdded, onFailed });
	latest.current = { onAdded, onFailed };
	const there = useRef(true);

	useEffect(() => {
		there.current = true;
		return () => {
			there.current = false;
		};
	}, []);

	const sources = useSources({
		doctument: true,
		inVideo,
		imageDetails: (picked) =>
			upload(
				Array.isArray(picked) ? picked.map(toItem) : toItem(picked),
				"image",
			),
		reportDetails: (document) => upload(document, "document"),
	});

	async function upload(
		files: UploadItem | UploadItem[],
		kind: "image" | "document",
	) {
		sources.close();
		setBusy(true);
		onBusy?.(true);
		try {
			const { status, data: answer } = await UploadImage(files);
			if (status !== 200 || answer.status !== "success")
				throw new Error(answer.message || failed());
			const now = dayjs();
			if (there.current || outlives)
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
			if (there.current || outlives)
				latest.current.onFailed(
					(failure instanceof Error && failure.message) || failed(),
				);
		} finally {
			if (there.current) setBusy(false);
			onBusy?.(false);
		}
	}

	return {
		open: () => busy || sources.open(),
		busy,
		sheets: sources.sheets,
	};
}
