import {
	getAnalytics,
	logEvent,
	setAnalyticsCollectionEnabled,
} from "@react-native-firebase/analytics";
import {
	getCrashlytics,
	recordError,
	setCrashlyticsCollectionEnabled,
} from "@react-native-firebase/crashlytics";
import {
	doc,
	getDoc,
	getFirestore,
	onSnapshot,
} from "@react-native-firebase/firestore";
import {
	getInAppMessaging,
	isMessagesDisplaySuppressed,
	setMessagesDisplaySuppressed,
} from "@react-native-firebase/in-app-messaging";
import {
	fetchAndActivate,
	getRemoteConfig,
	getString,
} from "@react-native-firebase/remote-config";

export const firebase = {
	async readDocument(
		collection: string,
		name: string,
	): Promise<Record<string, unknown> | undefined> {
		const snapshot = await getDoc(doc(getFirestore(), collection, name));
		return snapshot.data() as Record<string, unknown> | undefined;
	},
	/** Tells the document's fields now and at each change, and nothing where there is none, until what it returns is called. */
	followDocument: (
		collection: string,
		name: string,
		changed: (fields?: Record<string, unknown>) => void,
	): (() => void) =>
		onSnapshot(
			doc(getFirestore(), collection, name),
			(snapshot) =>
				changed(snapshot.data() as Record<string, unknown> | undefined),
			// What was known last still holds.
			() => undefined,
		),
	/** Fetches anew at every call; a parameter that the service lacks reads as the empty text. */
	async remoteValue(name: string): Promise<string> {
		const config = getRemoteConfig();
		await fetchAndActivate(config);
		return getString(config, name);
	},
	logEvent: (name: string, fields: Record<string, unknown>) =>
		logEvent(getAnalytics(), name as string, fields as Record<string, string>),
	// A service that is missing refuses at once; its callers wait for a promise to say so.
	collectAnalytics: async (on: boolean) =>
		setAnalyticsCollectionEnabled(getAnalytics(), on),
	collectCrashes: async (on: boolean) =>
		setCrashlyticsCollectionEnabled(getCrashlytics(), on),
	recordError: (error: Error) => recordError(getCrashlytics(), error),
	allowInAppMessages: async (on: boolean) =>
		setMessagesDisplaySuppressed(getInAppMessaging(), !on),
	inAppMessagesAllowed: () => !isMessagesDisplaySuppressed(getInAppMessaging()),
};
