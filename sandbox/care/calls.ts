import { randomBytes } from "node:crypto";
import type { ServerResponse } from "node:http";
import type { CallPayload } from "../../src/services/videoCalls";
import type { World } from "../world.ts";
import { finish } from "./instant.ts";
import type { Provider } from "./providers.ts";
import { careOf } from "./visits.ts";

/** One call, with the provider's side as the sandbox plays it. */
interface Room {
	name: string;
	provider?: Provider;
	tokens: Set<string>;
	/** The patient's side: a browser that listens. */
	lines: Set<ServerResponse>;
	here: boolean;
	/** Both were there at the same time. */
	met: boolean;
	camera: boolean;
}

/** What the provider's side does by itself; a test or a person sets it otherwise. */
const manners = {
	/** Which service carries the calls. */
	service: "agora",
	/** To a call of the patient's: "takes", "declines", or lets it ring. */
	answer: "takes",
	/** Whether they come into the room after a call was taken. */
	joins: true,
	/** Milliseconds until they do what they do. */
	after: 1500,
	/** And from the end of a consultation until its report is written. */
	writes: 60_000,
};

export class Calls {
	manners = { ...manners };
	private rooms = new Map<string, Room>();
	private readonly world: World;

	constructor(world: World) {
		this.world = world;
	}

	room(name: string): Room {
		const known = this.rooms.get(name);
		if (known) return known;
		const room: Room = {
			name,
			provider: careOf(this.world).held(name)?.provider,
			tokens: new Set(),
			lines: new Set(),
			here: false,
			met: false,
			camera: true,
		};
		this.rooms.set(name, room);
		return room;
	}

	token(name: string) {
		const token = randomBytes(12).toString("hex");
		this.room(name).tokens.add(token);
		return token;
	}

	/** A provider rings at the patient's. */
	record(origin: string, given: CallPayload & { from?: string }): CallPayload {
		const { from, roomName = "700101", ...more } = given;
		const room = this.room(roomName);
		const care = careOf(this.world);
		room.provider = care.find(from) ?? room.provider ?? care.providers[0];
		const [en, ar] = room.provider?.name ?? ["Talvo", "تالفو"];
		return {
			type: "videocall",
			provider: this.manners.service,
			providerId: "sandbox",
			token: this.token(roomName),
			roomName,
			sid: `provider-of-${roomName}`,
			doc_id: room.provider?.id ?? "",
			docName: en,
			docName_ar: ar,
			docProfile: room.provider
				? `${origin}/pictures/${room.provider.img}.png`
				: "",
			...more,
		};
	}

	private show(room: Room) {
		const { provider, here, camera, lines } = room;
		room.met ||= here && lines.size > 0;
		const scene = {
			others: here ? [provider?.id ?? "provider"] : [],
			picture: here && camera ? `/pictures/scene-${provider?.img}.png` : null,
		};
		for (const line of lines)
			line.write(`event: scene\ndata: ${JSON.stringify(scene)}\n\n`);
	}

	/** The patient's side comes in; false when the token is not for this room. */
	enter(name: string, token: string, line: ServerResponse): boolean {
		const room = this.rooms.get(name);
		if (!room?.tokens.has(token)) return false;
		room.lines.add(line);
		this.show(room);
		if (this.manners.joins && !room.here)
			setTimeout(() => {
				if (room.lines.size) this.side(name, "join");
			}, this.manners.after);
		return true;
	}

	leave(name: string, line: ServerResponse) {
		const room = this.rooms.get(name);
		room?.lines.delete(line);
		if (room && !room.lines.size) this.over(room);
	}

	/** Unless they speak again, the doctor writes down what was found. */
	private over({ name, met }: Room) {
		if (!met) return;
		setTimeout(() => {
			if (callsOf(this.world) === this && !this.rooms.get(name)?.lines.size)
				finish(this.world, name);
		}, this.manners.writes).unref();
	}

	/** What the provider does in the room: "join", "leave", "camera-on", "camera-off", "hang-up". */
	side(name: string, step: string) {
		const room = this.room(name);
		if (step === "join" || step === "leave") room.here = step === "join";
		if (step.startsWith("camera")) room.camera = step === "camera-on";
		if (step === "hang-up") {
			this.close(name);
			this.world.tell("CALL_REJECTED", {});
		} else this.show(room);
	}

	close(name: string) {
		const room = this.rooms.get(name);
		if (room) this.over(room);
		this.rooms.delete(name);
	}

	/** The patient rings; asked again and again, they answer once. */
	ringing(name: string) {
		const room = this.room(name);
		const { answer, after } = this.manners;
		if (room.here || answer === "rings") return;
		room.here = answer === "takes";
		setTimeout(() => {
			if (this.rooms.get(name) !== room) return;
			this.world.tell(
				answer === "takes" ? "CALL_ACCEPTED" : "CALL_REJECTED",
				{},
			);
		}, after);
	}
}

export const callsOf = (world: World) =>
	world.keep("calls", () => new Calls(world));
