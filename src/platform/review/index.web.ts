import { record } from "../sandbox";

/** A browser has no store to review the app in. */
export async function askForReview(): Promise<void> {
	record("review", {});
}
