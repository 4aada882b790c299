import type { Call } from "../call.ts";
import type { World } from "../world.ts";
import { picture } from "./products.ts";
import type { Words } from "./providers.ts";

const states: Record<string, { info: Words; text: Words }> = {
	waiting: {
		info: ["We are finding you a doctor", "نبحث لك عن طبيب"],
		text: ["This takes a few minutes", "يستغرق ذلك بضع دقائق"],
	},
	retry: {
		info: ["All doctors are busy right now", "جميع الأطباء مشغولون حالياً"],
		text: ["Please try again", "يرجى المحاولة مرة أخرى"],
	},
	confirmed: {
		info: ["Dr. Huda Al-Zahrani", "د. هدى الزهراني"],
		text: ["Your doctor is ready", "طبيبتك جاهزة الآن"],
	},
};

/** A doctor who was asked for right away; without a state nobody has been. */
export const instantOf = (world: World) =>
	world.keep("instant", () => ({ apnt_id: "790001", status: "" }));

export function instantCard(call: Call) {
	const { apnt_id, status } = instantOf(call.world);
	const state = states[status];
	if (!state) return [];
	return [
		{
			type_of_booking: "INSTANT",
			activity_id: `itc-${apnt_id}`,
			apnt_id,
			status,
			product_img: picture(call, "service-video"),
			product_name: call.text("Instant consultation", "استشارة فورية"),
			info_text: call.text(...state.info),
			text: call.text(...state.text),
		},
	];
}
