import {
	type Participant,
	type TrackEventCbArgs,
	TwilioVideo,
	TwilioVideoLocalView,
	TwilioVideoParticipantView,
	type TwilioVideoProps,
} from "@twilio/video-react-native-sdk";
import { Platform } from "react-native";
import { held } from "../held";
import type { PictureProps, Room, RoomEvents, Ticket } from "./room";

/** What the component can do besides what its types say. */
interface Service extends TwilioVideo {
	setRemoteAudioPlayback(of: {
		participantSid: string;
		enabled: boolean;
	}): void;
	/** iPhones only: lets go of the camera, where switching it off only hides the picture. */
	_stopLocalVideo?(): void;
}

/** The service is a component: whoever is in a call keeps its place drawn. */
const seat = held<(TwilioVideoProps & { key: number }) | undefined>(undefined);
const picture = held<TrackEventCbArgs | undefined>(undefined);
let calls = 0;

export function joinTwilio(ticket: Ticket, events: RoomEvents): Room {
	let service: Service | undefined;
	let left = false;
	let others: Participant[] = [];
	let speaker: Participant | undefined;
	let backCamera = false;
	let filmed = false;

	const change = (next: Participant[]) => {
		if (left) return;
		others = next;
		events.others(others.map(({ sid }) => sid));
	};
	const without = ({ sid }: Participant) =>
		others.filter((other) => other.sid !== sid);
	const show = (track?: TrackEventCbArgs) => {
		if (left) return;
		picture.set(track);
		events.paused(!track);
	};
	const paused = (stopped: boolean) => () => {
		if (!left) events.paused(stopped);
	};
	const broken = (isBroken: boolean) => () => {
		if (!left) events.broken(isBroken);
	};

	calls += 1;
	const settings = { disableOpenSLES: true };
	seat.set({
		key: calls,
		...settings,
		ref(arrived: Service | null) {
			if (!arrived || service || left) return;
			service = arrived;
			service.connect({
				roomName: ticket.room,
				accessToken: ticket.token ?? "",
				enableVideo: false,
				enableNetworkQualityReporting: true,
				// Otherwise it films with as many pixels as the camera has.
				videoFormat: { width: 1280, height: 720, frameRate: 24 },
			});
		},
		onRoomDidConnect({ participants, localParticipant }) {
			if (left) return;
			events.joined();
			// The patient is among them.
			change(
				(participants ?? []).filter(({ sid }) => sid !== localParticipant?.sid),
			);
		},
		onRoomParticipantDidConnect: ({ participant }) =>
			change([...without(participant), participant]),
		onRoomParticipantDidDisconnect: ({ participant }) =>
			change(without(participant)),
		onParticipantAddedAudioTrack({ participant }) {
			speaker = participant;
		},
		onParticipantAddedVideoTrack: show,
		onParticipantRemovedVideoTrack: () => show(),
		onRoomIsReconnecting: broken(true),
		onRoomDidReconnect: broken(false),
		onParticipantDisabledVideoTrack: paused(true),
		onParticipantEnabledVideoTrack: paused(false),
	});

	return {
		leave() {
			if (left) return;
			left = true;
			// Before its place goes: the component itself would leave the room open.
			service?.disconnect();
			seat.set(undefined);
			picture.set(undefined);
		},
		async setCamera(on) {
			if (left || !service) return !on;
			if (!on && service._stopLocalVideo) {
				service._stopLocalVideo();
				return true;
			}
			await service.setLocalVideoEnabled(on);
			// It begins with the front camera: an iPhone each time, Android the first time.
			const turns = on && backCamera && (Platform.OS === "ios" || !filmed);
			filmed ||= on;
			if (turns)
				setTimeout(() => {
					if (!left) service?.flipCamera();
				}, 400);
			return true;
		},
		flipCamera() {
			backCamera = !backCamera;
			service?.flipCamera();
		},
		setMicrophone(on) {
			service?.setLocalAudioEnabled(on);
		},
		// This service has no earpiece: it silences the other side.
		setLoudspeaker(on) {
			if (Platform.OS === "android") service?.setRemoteAudioEnabled(on);
			else if (speaker)
				service?.setRemoteAudioPlayback({
					participantSid: speaker.sid,
					enabled: on,
				});
		},
		setBackground: async () => false,
	};
}

/** Draws nothing; without it no call runs on this service. */
export function TwilioSeat() {
	const taken = seat.use();
	if (!taken) return null;
	const { key, ...props } = taken;
	return <TwilioVideo key={key} {...props} />;
}

const style = { flex: 1 };

export const TwilioOwn = ({ small = false }: PictureProps) => (
	<TwilioVideoLocalView enabled applyZOrder={small} style={style} />
);

/** Android's view ends the app when its track goes, so each track has a view of its own. */
export function TwilioOthers({ small = false }: PictureProps) {
	const shown = picture.use();
	if (!shown) return null;
	const { participant, track } = shown;
	return (
		<TwilioVideoParticipantView
			key={track.trackSid}
			trackIdentifier={{
				participantSid: participant.sid,
				videoTrackSid: track.trackSid,
			}}
			scaleType="fill"
			applyZOrder={small}
			style={style}
		/>
	);
}
