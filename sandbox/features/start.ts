import packageJson from "../../package.json" with { type: "json" };
import { profileOf } from "../accounts/people.ts";
import type { Handlers } from "../call.ts";
import { picture } from "../care/products.ts";
import { choices, insurerLogo, insurers } from "../choices.ts";
import { ok, refuse } from "../reply.ts";
import { textsIn } from "../texts.ts";

export const CACHE_VERSION = 1;

/** What the app asks for before it shows its first page. */
export const start: Handlers = {
	getLangTranslation: (call) => ok(textsIn(call.arabic ? "ar" : "en")),

	staticDATA: (call) =>
		ok({
			...choices(call),
			mapProvider: "mapbox",
			geocodeProvider: "mapbox",
			onDragGeoProvider: "mapbox",
			plcWhtLst: "country:sa",
			chat_extratime: 3600,
			is_inusrance: true,
			health_issue_reasons_note: call.text(
				"A few words help your provider to prepare.",
				"بضع كلمات تساعد مقدم الرعاية على الاستعداد.",
			),
			saved_card_note_app: call.text(
				"<p>To check the card, 1 riyal is taken and given back at once.</p>",
				"<p>للتحقق من البطاقة يُخصم ريال واحد ويُعاد إليك فوراً.</p>",
			),
			enableSteps: true,
			is_rating: true,
			showFeedback: true,
			showProblem: true,
			is_share_link: true,
			show_currency_icon: true,
			showCalender: true,
			appointment_grouping: false,
			new_dashboard: true,
			insuranceIconList: [
				...insurers.map(([id]) => insurerLogo(call, id)),
				// The row of logos stops here.
				picture(call, "dept-general"),
			],
			referralsInTop: true,
			referralsInBottom: true,
			versionnumber_android: packageJson.version,
			versionnumber_ios: packageJson.version,
			forceupdate_android: false,
			forceupdate_ios: false,
			cache_version: CACHE_VERSION,
		}),

	refreshToken({ world, account, token }) {
		world.sessions.delete(token);
		return ok({}, { token: world.signIn(account) });
	},
	profile: (call) => ok(profileOf(call, call.account)),

	saveFCM: ({ body, text }) =>
		body?.did && body?.fcmt
			? ok()
			: refuse(1001, text("No device given", "لم يحدد الجهاز")),
	fcmRemove: () => ok(),
};
