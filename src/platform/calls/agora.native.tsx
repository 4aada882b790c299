/*
 * Runs calls one at a time on a single Agora engine. joinAgora waits for the previous call's
 * released promise, then enter creates the engine, registers the handlers and joins the channel.
 * What the engine reports goes to the RoomEvents callbacks, and the ids of the other people also
 * go to the shared people list, which AgoraOthers draws. Once leave has run, left keeps late
 * reports from those callbacks, and a new released promise holds back the next call until the
 * engine is let go.
 */
import { Platform } from "react-native";
import createAgoraRtcEngine, {
	BackgroundBlurDegree,
	BackgroundSourceType,
	ChannelProfileType,
	ClientRoleType,
	ConnectionStateType,
	DegradationPreference,
	FeatureType,
	type IRtcEngine,
	RemoteVideoStateReason,
	RenderModeType,
	RtcSurfaceView,
	RtcTextureView,
	SegModelType,
} from "react-native-agora";
import { held } from "../held";
import type { PictureProps, Room, RoomEvents, Ticket } from "./room";

const people = held<number[]>([]);

/** There is one engine for the whole app: a call waits until the one before has let go of it. */
let released: Promise<void> = Promise.resolve();
/** How long leaving may take before the engine is let go of all the same. */
const PATIENCE = 1000;

/** The service answers with numbers; only those below 0 are refusals. */
const accepted = (code: number | undefined) => code !== undefined && code >= 0;

export function joinAgora(ticket: Ticket, events: RoomEvents): Room {
	let engine: IRtcEngine | undefined;
	let left = false;
	let whenLeft = () => {};
	let microphone = true;
	let loudspeaker = true;
	let filming = false;
	/** Which camera is wanted, and which one it is: only a running one can be turned round. */
	let back = false;
	let isBack = false;
	// Acts only while filming and only when the wanted side differs from the current one. One flip
	// with the camera off just sets back to true, and the next successful setCamera(true) switches
	// once; two flips cancel out.
	function turn() {
		if (!filming || back === isBack) return;
		isBack = back;
		engine?.switchCamera();
	}

	function change(next: number[]) {
		// The people list outlives this call, so a late event must not write into it when the next
		// call may be using it.
		if (left) return;
		people.set(next);
		events.others(next.map(String));
	}

	function enter() {
		// A call left while still waiting makes no engine, so leave has nothing to release.
		if (left) return;
		engine = createAgoraRtcEngine();
		engine.initialize({
			appId: ticket.appId,
			channelProfile: ChannelProfileType.ChannelProfileCommunication,
		});
		engine.registerEventHandler({
			onJoinChannelSuccess() {
				if (left) return;
				// Until then the phone decides where the sound comes out.
				engine?.setEnableSpeakerphone(loudspeaker);
				events.joined();
			},
			// Removing the id before adding it keeps it single, as AgoraOthers uses ids for keys:
			// 7 joining [7, 9] gives [9, 7].
			onUserJoined: (_, id) =>
				change([...people.get().filter((other) => other !== id), id]),
			onUserOffline: (_, id) =>
				change(people.get().filter((other) => other !== id)),
			onRemoteVideoStateChanged(_, _id, _state, reason) {
				if (left) return;
				if (reason === RemoteVideoStateReason.RemoteVideoStateReasonRemoteMuted)
					events.paused(true);
				if (
					reason === RemoteVideoStateReason.RemoteVideoStateReasonRemoteUnmuted
				)
					events.paused(false);
			},
			onConnectionStateChanged(_, state) {
				if (!left)
					events.broken(
						state === ConnectionStateType.ConnectionStateReconnecting,
					);
			},
			onLeaveChannel: () => whenLeft(),
		});
		if (ticket.pictures) {
			engine.enableVideo();
			// enableVideo turns on local capture too, so it is switched off here until setCamera
			// asks for it.
			engine.enableLocalVideo(false);
			engine.setVideoEncoderConfiguration({
				dimensions: { width: 720, height: 1280 },
				bitrate: 0,
				degradationPreference: DegradationPreference.MaintainQuality,
			});
		} else engine.enableAudio();
		engine.setDefaultAudioRouteToSpeakerphone(true);
		// Applies a choice that setMicrophone stored before there was an engine.
		engine.muteLocalAudioStream(!microphone);
		engine.joinChannel(ticket.token ?? "", ticket.room ?? "", 0, {
			clientRoleType: ClientRoleType.ClientRoleBroadcaster,
			publishMicrophoneTrack: true,
			publishCameraTrack: false,
			autoSubscribeAudio: true,
			autoSubscribeVideo: ticket.pictures,
		});
	}
	// A failure in enter is swallowed here; otherwise setCamera would reject and the next call,
	// chained on this promise, would not start.
	const entered = released.then(enter).catch(() => undefined);

	return {
		leave() {
			if (left) return;
			left = true;
			// Set directly, because change does nothing once left is true.
			people.set([]);
			const leaving = engine;
			leaving?.enableLocalVideo(false);
			leaving?.stopPreview();
			leaving?.leaveChannel();
			released = entered.then(
				() =>
					new Promise<void>((done) => {
						if (!leaving) return done();
						const timer = setTimeout(() => whenLeft(), PATIENCE);
						// The leave event or the timer, whichever comes first, releases the
						// engine. Replacing whenLeft with an empty function keeps the other from
						// releasing it a second time.
						whenLeft = () => {
							clearTimeout(timer);
							whenLeft = () => {};
							leaving.release();
							done();
						};
					}),
			);
		},
		async setCamera(on) {
			await entered;
			// With no engine the camera is off anyway: asking for off succeeds, asking for on is
			// refused.
			if (left || !engine) return !on;
			const done = accepted(engine.enableLocalVideo(on));
			if (on) engine.startPreview();
			else engine.stopPreview();
			// A camera that was off when the call began is not sent by itself.
			engine.updateChannelMediaOptions({ publishCameraTrack: on });
			filming = on && done;
			turn();
			return done;
		},
		flipCamera() {
			back = !back;
			turn();
		},
		setMicrophone(on) {
			microphone = on;
			engine?.muteLocalAudioStream(!on);
		},
		setLoudspeaker(on) {
			loudspeaker = on;
			engine?.setEnableSpeakerphone(on);
		},
		async setBackground(kind, picture) {
			if (left || !engine) return false;
			const able = engine.isFeatureAvailableOnDevice(
				FeatureType.VideoVirtualBackground,
			);
			// No kind means removing the background, which goes ahead even where the device lacks
			// the feature.
			if (kind && !able) return false;
			const source = {
				blur: {
					background_source_type: BackgroundSourceType.BackgroundBlur,
					blur_degree: BackgroundBlurDegree.BlurDegreeMedium,
				},
				picture: {
					background_source_type: BackgroundSourceType.BackgroundImg,
					source: picture,
				},
			};
			return accepted(
				engine.enableVirtualBackground(
					kind !== undefined,
					kind
						? source[kind]
						: { background_source_type: BackgroundSourceType.BackgroundNone },
					{ modelType: SegModelType.SegModelAi },
				),
			);
		},
	};
}

const filling = { renderMode: RenderModeType.RenderModeHidden };
const style = { flex: 1 };

/** Android draws pictures beneath the window; only this kind lies where it is laid. */
const Picture = ({
	id,
	small,
}: PictureProps & {
	id: number;
}) =>
	small && Platform.OS === "android" ? (
		<RtcTextureView canvas={{ uid: id, ...filling }} style={style} />
	) : (
		<RtcSurfaceView canvas={{ uid: id, ...filling }} style={style} />
	);

/**
 * Agora takes 0 as the id of the local user.
 */
export const AgoraOwn = (props: PictureProps) => <Picture id={0} {...props} />;

export const AgoraOthers = (props: PictureProps) =>
	people.use().map((id) => <Picture key={id} id={id} {...props} />);
