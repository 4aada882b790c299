import { getApp } from "@react-native-firebase/app";
import { initializeApp } from "firebase/app";
import {
	type Database,
	getDatabase,
	off,
	onChildAdded,
	onValue,
	ref,
} from "firebase/database";
import type { LiveListener } from "./list";

let database: Database | undefined;
let ahead = 0;

/** The service's own library for phones does not fit the others; this one only reads, and takes over their settings. */
function open(): Database {
	if (database) return database;
	const { options } = getApp();
	// It stands in the project's service files, or there is no such list.
	if (!String(options.databaseURL).startsWith("https"))
		throw new Error("The live lists have no address");
	database = getDatabase(initializeApp(options as object, "chat"));
	onValue(ref(database, ".info/serverTimeOffset"), (offset) => {
		ahead = offset.val() ?? 0;
	});
	return database;
}

export const liveList = {
	listen<T>(path: string, { added, ready, failed }: LiveListener<T>) {
		try {
			const node = ref(open(), path);
			onChildAdded(
				node,
				(child) => added(child.key ?? "", child.val()),
				failed,
			);
			// The whole comes after each of its parts.
			onValue(node, ready, failed, { onlyOnce: true });
			return () => off(node);
		} catch {
			failed();
			return () => undefined;
		}
	},
	/** What the service's clock says, in milliseconds. */
	now: () => Date.now() + ahead,
};
