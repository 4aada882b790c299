import type { Ticket } from "../../platform/calls/room";

interface Manners {
	/** How long it needs before anybody can enter a room. */
	wait: number;
	/** Whoever is alone in the room counts as connected. */
	connectsAlone: boolean;
	/** Lets a patient who calls in under the other side's name. */
	takesTheirName: boolean;
	/** Can lay something behind the patient. */
	hasBackgrounds: boolean;
}

/** Where the calling services differ, whatever the device; `platform/calls` speaks to them. */
export const manners: Record<Ticket["service"], Manners> = {
	agora: {
		wait: 1000,
		connectsAlone: false,
		takesTheirName: false,
		hasBackgrounds: true,
	},
	twilio: {
		wait: 2000,
		connectsAlone: true,
		takesTheirName: true,
		hasBackgrounds: false,
	},
};

/** Servers may leave out which one it is, or use another word for the second. */
export const serviceOf = (provider = "") =>
	Object.hasOwn(manners, provider) ? (provider as Ticket["service"]) : "twilio";
