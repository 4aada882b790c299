import type { Call } from "../call.ts";
import { clockTime } from "./days.ts";
import { findProduct, picture } from "./products.ts";
import { titleOf, type Words } from "./providers.ts";
import { Status, type Visit } from "./visits.ts";

/** How far a home visit has come. */
export const stages: { title: Words; desc: Words; news: Words }[] = [
	{
		title: ["Booked", "تم الحجز"],
		desc: [
			"We will tell you when they set out",
			"سنخبرك عند انطلاق مقدم الرعاية",
		],
		news: ["Everything is ready", "كل شيء جاهز"],
	},
	{
		title: ["On the way", "في الطريق إليك"],
		desc: ["Please keep your phone near", "يرجى إبقاء هاتفك قريباً"],
		news: ["Your visit is on its way", "زيارتك في الطريق"],
	},
	{
		title: ["Arrived", "وصل إلى موقعك"],
		desc: ["They are at your door", "مقدم الرعاية عند بابك"],
		news: ["Please open the door", "يرجى فتح الباب"],
	},
	{
		title: ["Finished", "انتهت الزيارة"],
		desc: ["We wish you well", "نتمنى لك السلامة"],
		news: ["Your visit is over", "انتهت زيارتك"],
	},
];

/** Moves a visit on; what the app's live event then tells. */
export function advance(visit: Visit, stage: number) {
	visit.stage = stage;
	const completed = stage >= stages.length - 1;
	if (completed)
		Object.assign(visit, { status: Status.completed, changed: Date.now() });
	const [en, ar] = stages[stage].title;
	return {
		apnt_id: visit.apnt_id,
		trackingData: stages.map((_, index) => ({ completed: index <= stage })),
		tracking_status: { en, ar },
		completed,
	};
}

const STEPS = 40;
const EACH = 2000;

/** Along one street and then along the other, a bit at a time, until they are there or the visit moves on. */
export function drive(
	visit: Visit,
	tell: (at: { lat: number; lon: number }) => void,
) {
	const { lat, lon } = visit.provider.facility;
	const [toLat, toLon] = [Number(visit.lat), Number(visit.lon)];
	const [wide, high] = [Math.abs(toLon - lon), Math.abs(toLat - lat)];
	const turn = wide / (wide + high || 1);
	let step = 0;
	const timer = setInterval(() => {
		step += 1;
		if (visit.stage !== 1 || step > STEPS) return clearInterval(timer);
		const part = step / STEPS;
		const along = Math.min(1, part / (turn || 1));
		const up = Math.max(0, (part - turn) / (1 - turn || 1));
		visit.driver = {
			lat: lat + (toLat - lat) * up,
			lon: lon + (toLon - lon) * along,
		};
		tell(visit.driver);
	}, EACH);
	timer.unref();
}

export function trackingOf(call: Call, visit: Visit) {
	const { stage = 0, provider } = visit;
	const text = (words: Words) => call.text(...words);
	const moving = stage > 0;
	return {
		trackingData: stages.map(({ title, desc }, index) => ({
			title: text(title),
			description: text(desc),
			icon: picture(call, index === 1 ? "service-doctor" : "service-nurse"),
			current_status: index === stage,
			completed: index <= stage,
		})),
		tracking_status: text(stages[stage].title),
		apnt_status_obj: {
			icon: "remClockIkon",
			status_title: text(stages[stage].news),
			status_desc: call.text(
				`Your time: ${clockTime(visit.slt_tym, false)}`,
				`موعدك: ${clockTime(visit.slt_tym, true)}`,
			),
		},
		...(moving && {
			trackingProvider: {
				user_Lat: visit.lat,
				user_Lon: visit.lon,
				driver_Lat: String(visit.driver?.lat ?? provider.facility.lat),
				driver_Lon: String(visit.driver?.lon ?? provider.facility.lon),
				reachedLocation: stage > 1,
				enableProviderCall: true,
				service_name: text(findProduct(visit.prd_id).name),
				img: picture(call, provider.img),
				tracking_title: text(titleOf(provider, visit.prd_id)),
				track_name: text(provider.name),
				isChatEnabled: true,
				emp_img: picture(call, provider.img),
			},
		}),
	};
}
