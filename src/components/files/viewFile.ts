import { StackActions } from "@react-navigation/native";
import { navigationRef } from "../../navigation/service";

export interface ViewedFile {
	url?: string;
	attachment?: { name?: string; url?: string };
}

const addressOf = ({ url, attachment }: ViewedFile = {}) =>
	attachment?.url || url;

/** Each file has a viewer of its own, one above the other; a double tap opens one. */
export function viewFile(file: ViewedFile) {
	if (!navigationRef.isReady()) return;
	const front = navigationRef.getRootState()?.routes.at(-1);
	if (
		front?.name === "AttachmentViewFile" &&
		addressOf(front.params as ViewedFile) === addressOf(file)
	)
		return;
	navigationRef.dispatch(StackActions.push("AttachmentViewFile", file));
}
