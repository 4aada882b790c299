import type { DeviceFile } from "../files/file";
import { record } from "../sandbox";
import { handOn } from "./browserFile";

export async function shareFile({ uri, type, name }: DeviceFile) {
	const answer = await fetch(uri);
	if (!answer.ok)
		throw new Error(`The file's server answered ${answer.status}`);
	const file = new File([await answer.arrayBuffer()], name, { type });
	record("share", { name, type, size: file.size });
	await handOn(file);
}
