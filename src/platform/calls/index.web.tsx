import { type CSSProperties, useCallback } from "react";
import { settings } from "../../settings";
import { held } from "../held";
import { resting } from "./resting";
import type {
	Background,
	PictureProps,
	Room,
	RoomEvents,
	Ticket,
} from "./room";

export type { Background, Room } from "./room";

/** What the sandbox tells of the other side, which it plays. */
interface Scene {
	others: string[];
	/** A picture of whoever speaks; none while their camera is off. */
	picture?: string;
}

const own = held<MediaStream | undefined>(undefined);
const behind = held<{ kind?: Background; picture?: string }>({});
const others = held<string | undefined>(undefined);

const end = (stream?: MediaStream) => {
	for (const track of stream?.getTracks() ?? []) track.stop();
};
const open = (wanted: MediaStreamConstraints) =>
	navigator.mediaDevices?.getUserMedia(wanted).catch(() => undefined);

/** The browser's own camera and microphone, with the sandbox on the other side. */
function join(ticket: Ticket, events: RoomEvents): Room {
	let left = false;
	let joined = false;
	let microphone: MediaStream | undefined;
	let muted = false;
	let facing = "user";
	/** The latest press counts, however long the device takes. */
	let press = 0;

	const query = new URLSearchParams({
		room: ticket.room ?? "",
		token: ticket.token ?? "",
		service: ticket.service,
		pictures: String(ticket.pictures),
	});
	// Where there are no live lines, nobody comes.
	const line =
		typeof EventSource === "undefined"
			? undefined
			: new EventSource(`${settings.sandbox}/calls?${query}`);
	line?.addEventListener("scene", (event) => {
		const scene: Scene = JSON.parse(event.data);
		others.set(scene.picture);
		events.broken(false);
		if (!joined) events.joined();
		joined = true;
		events.others(scene.others);
		if (scene.others.length) events.paused(!scene.picture);
	});

	// The browser connects again by itself.
	if (line) line.onerror = () => events.broken(joined);

	const mute = () => {
		for (const track of microphone?.getTracks() ?? []) track.enabled = !muted;
	};
	open({ audio: true })?.then((stream) => {
		if (left) return end(stream);
		microphone = stream;
		mute();
	});

	async function film(on: boolean) {
		press += 1;
		const asked = press;
		if (!on || own.get()) {
			end(own.get());
			own.set(undefined);
		}
		if (!on) return true;
		const stream = await open({ video: { facingMode: facing } });
		if (left || asked !== press) {
			end(stream);
			return true;
		}
		own.set(stream);
		return stream !== undefined;
	}

	return {
		leave() {
			left = true;
			line?.close();
			end(microphone);
			film(false);
			behind.set({});
			others.set(undefined);
		},
		setCamera: film,
		flipCamera() {
			facing = facing === "user" ? "environment" : "user";
			if (own.get()) film(true);
		},
		setMicrophone(on) {
			muted = !on;
			mute();
		},
		setLoudspeaker() {},
		async setBackground(kind, picture) {
			behind.set({ kind, picture });
			return true;
		},
	};
}

export const joinCall = (ticket: Ticket, events: RoomEvents): Room =>
	resting(join(ticket, events));

/** A phone's service may need a place of its own. */
export const CallSeat = () => null;

const filling: CSSProperties = {
	position: "absolute",
	width: "100%",
	height: "100%",
	objectFit: "cover",
	// A browser would drag the picture itself, not what it lies in.
	pointerEvents: "none",
};
/** About where someone sits who looks into the camera. */
const person: CSSProperties = {
	maskImage:
		"radial-gradient(ellipse 42% 62% at 50% 62%, black 70%, transparent)",
};

function Film({
	stream,
	style,
}: {
	stream: MediaStream;
	style?: CSSProperties;
}) {
	const show = useCallback(
		(video: HTMLVideoElement | null) => {
			if (video) video.srcObject = stream;
		},
		[stream],
	);
	return (
		<video
			ref={show}
			autoPlay
			muted
			playsInline
			style={{ ...filling, transform: "scaleX(-1)", ...style }}
		/>
	);
}

export function OwnPicture(_: PictureProps) {
	const stream = own.use();
	const { kind, picture } = behind.use();
	if (!stream) return null;
	return (
		<>
			{kind === "blur" && (
				<Film stream={stream} style={{ filter: "blur(14px)" }} />
			)}
			{kind === "picture" && <img alt="" src={picture} style={filling} />}
			<Film stream={stream} style={kind && person} />
		</>
	);
}

export function OthersPicture(_: PictureProps) {
	const picture = others.use();
	return picture ? <img alt="" src={picture} style={filling} /> : null;
}
