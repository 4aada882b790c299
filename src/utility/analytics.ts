import dayjs from "dayjs";
import { attribution } from "../platform/attribution";
import { device } from "../platform/device";
import { isRTL } from "../platform/direction";
import { firebase } from "../platform/firebase";
import { marketing } from "../platform/marketing";
import { getCountry } from "./deviceSettings";
import { ANALYTICS_EVENT } from "./enums";

type Fields = Record<string, unknown>;

/** No failure of an outside service reaches a screen. */
async function quietly(report: () => unknown) {
	try {
		await report();
	} catch {
		// Reporting is no one's concern.
	}
}

const channelled = (params?: Fields) => ({
	...params,
	salesChannel: device.os,
});

export function FIRLogEvent(name: string, params?: Fields) {
	return quietly(async () => {
		const country = await getCountry();
		const language = isRTL ? "arabic" : "english";
		const datetime = dayjs().locale("en").format("YYYY-MM-DD HH:mm:ss");
		if (name)
			await firebase.logEvent(name, { ...params, language, country, datetime });
	});
}

export function WEEventLog(name: string, params?: Fields) {
	if (name) quietly(() => marketing.track(name, channelled(params)));
}

export function KcvEvent(name: string, params?: Fields) {
	if (name) quietly(() => attribution.track(name, channelled(params)));
}

/** Reports what the user does. Only the channel `CLEVERTAP` also reaches the attribution service. */
export function LOG_EVENT(
	name: string,
	params?: Fields,
	_attributionCode?: string,
	channel?: number,
) {
	FIRLogEvent(name, params);
	WEEventLog(name, params);
	if (channel === ANALYTICS_EVENT.CLEVERTAP) KcvEvent(name, params);
}

export function LOG_CURRENTSCREEN(name?: string) {
	if (!name) return;
	quietly(() =>
		firebase.logEvent("screen_view", { screen_name: name, screen_class: name }),
	);
}

export interface AnalyticsUser {
	uid?: string;
	firstName?: string;
	lastName?: string;
	dob?: string;
	gender?: string;
	bloodGroup?: string;
	nationality?: string;
	fcmToken?: string;
}

const genders: Record<string, string> = {
	F: "female",
	Female: "female",
	M: "male",
	Male: "male",
};

export function webEngageInit({
	gender = "",
	bloodGroup,
	nationality,
	fcmToken,
	...user
}: AnalyticsUser) {
	quietly(() =>
		marketing.login({
			...user,
			gender: genders[gender] ?? "NA",
			attributes: { "Blood Group": bloodGroup, Nationality: nationality },
			pushToken: fcmToken ?? "",
		}),
	);
}

export const webEngageUserLogOut = () => quietly(() => marketing.logout());
