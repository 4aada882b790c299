/*
 * Races the read of one Firebase document against a timer and hands on its services object, or
 * rejects.
 */
import { firebase } from "../../platform/firebase";
import type { RouterConfig } from "../../utility/routerConfig";

/** The router configuration; rejects when it cannot be read, lacks its services or is late. */
export async function readConfiguration(limit = 15_000): Promise<RouterConfig> {
	let timer: ReturnType<typeof setTimeout> | undefined;
	const late = new Promise<never>((_, reject) => {
		timer = setTimeout(
			() => reject(new Error("The configuration did not come in time")),
			limit,
		);
	});
	try {
		const document = await Promise.race([
			firebase.readDocument("Config", "talvo_app"),
			late,
		]);
		const services = document?.services;
		if (!services || typeof services !== "object") {
			throw new Error("The configuration names no services");
		}
		return services;
	} finally {
		// Runs on success and failure alike; without it a quick read would leave the timer pending
		// until the limit.
		clearTimeout(timer);
	}
}
