import { NativeModules } from "react-native";

type Done = (error: unknown, activityToken?: string) => void;

/** The card on an iPhone's lock screen that follows a visit or asks for a rating. */
interface LiveActivityModule {
	startActivity(
		trackingStatus: string,
		title: string,
		nextTitle: string,
		trackingId: string,
		utid: string,
		serviceTitle: string,
		isRating: boolean,
		first: string,
		second: string,
		third: string,
		done: Done,
	): void;
	updateActivity?(
		trackingStatus: string,
		title: string,
		nextTitle: string,
		trackingId: string,
		utid: string,
		providerType?: string,
		providerName?: string,
	): void;
	endActivity?(): void;
}

/** Only iPhones have the module; elsewhere the caller hears that the card did not start. */
export const LiveActivity: LiveActivityModule = NativeModules.LiveActivity ?? {
	startActivity(...given: unknown[]) {
		(given.at(-1) as Done)(new Error("Live Activities are not available here"));
	},
};

/** Changes the app's icon on the home screen, where that can be done. */
export const changeIcon = async (name: string): Promise<unknown> =>
	NativeModules.ChangeIcon?.changeIcon(name);
