/*
 * Chooses the calling service by the ticket and hides the difference from the screens. joinCall
 * records the chosen service in taken, which CallSeat, OwnPicture and OthersPicture follow, so
 * they switch to its components together.
 */
import type { ComponentType } from "react";
import { held } from "../held";
import { AgoraOthers, AgoraOwn, joinAgora } from "./agora";
import { resting } from "./resting";
import type { PictureProps, Room, RoomEvents, Ticket } from "./room";
import { joinTwilio, TwilioOthers, TwilioOwn, TwilioSeat } from "./twilio";

export type { Background, Room } from "./room";

interface Service {
	join: (ticket: Ticket, events: RoomEvents) => Room;
	Own: ComponentType<PictureProps>;
	Others: ComponentType<PictureProps>;
	/** Draws nothing, but without it there is no call. */
	Seat?: ComponentType;
}

const services: Record<Ticket["service"], Service> = {
	agora: { join: joinAgora, Own: AgoraOwn, Others: AgoraOthers },
	twilio: {
		join: joinTwilio,
		Own: TwilioOwn,
		Others: TwilioOthers,
		Seat: TwilioSeat,
	},
};
/**
 * The components need some service before the first call; TwilioSeat draws nothing while its seat
 * is empty.
 */
const taken = held<Service>(services.twilio);

export function joinCall(ticket: Ticket, events: RoomEvents): Room {
	const service = services[ticket.service];
	// TwilioVideo connects only once its seat is drawn, so CallSeat must learn of the service.
	taken.set(service);
	return resting(service.join(ticket, events));
}

/** Must be drawn while there is a call, in whatever form it shows. */
export function CallSeat() {
	const { Seat } = taken.use();
	return Seat ? <Seat /> : null;
}

export function OwnPicture(props: PictureProps) {
	const { Own } = taken.use();
	return <Own {...props} />;
}

export function OthersPicture(props: PictureProps) {
	const { Others } = taken.use();
	return <Others {...props} />;
}
