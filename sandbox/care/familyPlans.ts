import type { Call } from "../call.ts";
import type { World } from "../world.ts";
import type { Words } from "./providers.ts";
import { careOf } from "./visits.ts";

interface Plan {
	id: string;
	name: Words;
	before: number;
	price: number;
	visits: number;
	benefits: Words[];
}

export const plans: Plan[] = [
	{
		id: "FP1",
		name: ["For two", "لشخصين"],
		before: 1200,
		price: 960,
		visits: 12,
		benefits: [
			["12 video consultations a year", "12 استشارة فيديو في السنة"],
			["For you and one family member", "لك ولفرد واحد من عائلتك"],
		],
	},
	{
		id: "FP2",
		name: ["For the whole family", "لكل العائلة"],
		before: 2100,
		price: 1500,
		visits: 24,
		benefits: [
			["24 video consultations a year", "24 استشارة فيديو في السنة"],
			["For up to six family members", "لستة من أفراد العائلة"],
			["Prescriptions are renewed without a visit", "تجديد الوصفات دون زيارة"],
		],
	},
	{
		id: "FP3",
		name: ["Family and grandparents", "العائلة والأجداد"],
		before: 0,
		price: 2280,
		visits: 40,
		benefits: [
			["40 video consultations a year", "40 استشارة فيديو في السنة"],
			["Two home visits", "زيارتان منزليتان"],
		],
	},
];

export interface Subscription {
	sub_id: string;
	account: string;
	plan: Plan;
	doctor: string;
	paid: boolean;
	/** How often they had seen the doctor before, which the plan does not count. */
	before: number;
	/** The app has come back for it. */
	confirmed: number;
}

const all = (world: World) =>
	world.keep("family doctors", () => [] as Subscription[]);

export const subscriptionWith = (world: World, id: unknown) =>
	all(world).find(({ sub_id }) => sub_id === String(id));

/** The latest one that is paid. */
export const subscriptionOf = (call: Call) =>
	all(call.world).findLast(
		({ account, paid }) => paid && account === call.guest?.personal.uid,
	);

/** The visits with a doctor that have taken place or will. */
const seen = (call: Call, doctor: string) =>
	careOf(call.world)
		.of(call.account)
		.filter(({ provider, status }) => provider.id === doctor && status < 2)
		.length;

/** Of the visits that the plan pays for, those that were used, and those that are left. */
export function usageOf(call: Call, { before, doctor, plan }: Subscription) {
	const consulted = Math.max(0, seen(call, doctor) - before);
	return { consulted, available: Math.max(0, plan.visits - consulted) };
}

/** Whether the account's plan pays for another visit with this doctor. */
export function planPays(call: Call, doctor: unknown) {
	const subscription = subscriptionOf(call);
	return (
		subscription?.doctor === String(doctor) &&
		usageOf(call, subscription).available > 0
	);
}

export function subscribe(call: Call, plan: Plan, doctor: string) {
	const subscriptions = all(call.world);
	const subscription: Subscription = {
		sub_id: `FD${7001 + subscriptions.length}`,
		account: String(call.account.personal.uid),
		plan,
		doctor,
		paid: false,
		before: seen(call, doctor),
		confirmed: 0,
	};
	subscriptions.push(subscription);
	return subscription;
}
