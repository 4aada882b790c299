import { held } from "../held";
import { AgoraOthers, AgoraOwn, joinAgora } from "./agora";
import { resting } from "./resting";
import type { PictureProps, Room, RoomEvents, Ticket } from "./room";
import { joinTwilio, TwilioOthers, TwilioOwn, TwilioSeat } from "./twilio";

export type { Background, Room } from "./room";

const service = held<Ticket["service"]>("twilio");

export function joinCall(ticket: Ticket, events: RoomEvents): Room {
	service.set(ticket.service);
	const join = ticket.service === "agora" ? joinAgora : joinTwilio;
	return resting(join(ticket, events));
}

/** Must be drawn while there is a call, in whatever form it shows. */
export const CallSeat = TwilioSeat;

export function OwnPicture(props: PictureProps) {
	const Picture = service.use() === "agora" ? AgoraOwn : TwilioOwn;
	return <Picture {...props} />;
}

export function OthersPicture(props: PictureProps) {
	const Picture = service.use() === "agora" ? AgoraOthers : TwilioOthers;
	return <Picture {...props} />;
}
