import { type DeviceFile, files } from "../platform/files";
import { EndPoint } from "../utility/constants";
import { getToken } from "../utility/tokenUtil";
import { get, post } from "./calls";
import {
	type Answer,
	post as clientPost,
	type ResponseEnvelope,
	setHeaders as setHeader,
} from "./client";

export interface PushRegistration {
	app_type: "app";
	did: string;
	fcmt: string;
}

const saveFCM = post<unknown, PushRegistration>("saveFCM");

/** Without a session, a device id or a push token there is nothing to register. */
export async function updateFCM(
	registration: PushRegistration,
): Promise<Answer<ResponseEnvelope<unknown>>> {
	if (!(await getToken()) || !registration.did || !registration.fcmt) {
		return { status: 200, data: { status: 1001, data: undefined } };
	}
	return saveFCM(registration);
}

export const setSingleHeader = setHeader;

export function setHeaders(
	pairs: { key: string; value: string | number | boolean }[],
) {
	for (const { key, value } of pairs) setHeader(key, value);
}

/** A file that was picked, or one that the app itself made. */
export type UploadItem = DeviceFile | { path: string; type?: string };

export interface UploadAnswer {
	status: string;
	message?: string;
	/** In the order in which the files were given. */
	data?: { url: string; filename: string }[];
}

const nameIn = (path: string) => path.slice(path.lastIndexOf("/") + 1);

function toFile(item: UploadItem, alone: boolean): DeviceFile {
	if ("uri" in item) {
		const name = nameIn(item.uri);
		// A browser's own addresses say nothing of the file.
		return alone || !name.includes(".") ? item : { ...item, name };
	}
	const { path, type = "image/jpeg" } = item;
	return { uri: path, type, name: nameIn(path) };
}

export async function UploadImage(
	given: UploadItem | UploadItem[],
): Promise<Answer<UploadAnswer>> {
	const form = new FormData();
	const alone = !Array.isArray(given);
	for (const item of [given].flat())
		await files.add(form, "filename", toFile(item, alone));
	return clientPost(EndPoint.imageUpload, form);
}

export interface SocialLink {
	icon?: string;
	link?: string;
}
export const getSocialMedia = get<SocialLink[]>("getSocialMedia");
