import type { Done, LiveActivityModule } from "./activity";

/** Only iPhones have such cards; elsewhere the caller hears that none was started. */
export const LiveActivity: LiveActivityModule = {
	startActivity(...card) {
		(card.at(-1) as Done)(new Error("Live Activities are not available here"));
	},
};

/** Only iPhones change the app's icon on the home screen. */
export const changeIcon = async (_name: string): Promise<unknown> => undefined;
