import { runInAction } from "mobx";
import { callSound } from "../../platform/callSound";
import { type Background, joinCall, type Room } from "../../platform/calls";
import { backgroundPicture } from "../../platform/calls/backgrounds";
import { TalvoLinks } from "../../utility/constants";
import { CallStatus, CallType, VIRTUAL_BG_IMAGES } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { authentication } from "../authentication";
import { bookings } from "../bookings";
import { common } from "../common";
import { turns } from "../flow";
import { manners, serviceOf } from "./services";
import type { CallState } from "./state";

/** How long a camera needs before a background can be laid behind the patient. */
const CAMERA_STARTS = 1000;

/** The running call's way into its room, and what the patient switches there. */
export function callRoom(state: CallState) {
	let room: Room | undefined;
	let joining: ReturnType<typeof setTimeout> | undefined;
	let clock: ReturnType<typeof setInterval> | undefined;
	const changeOfBackground = turns();

	/** By the clock on the wall: phones stop counting while another app is in front. */
	function count() {
		let last = Date.now();
		clock = setInterval(() => {
			const seconds = Math.round((Date.now() - last) / 1000);
			last += seconds * 1000;
			if (seconds > 0) media.getTime(seconds);
		}, 1000);
	}

	/** `endCall` is for a voice call whose other side has hung up. */
	function enter(endCall: () => void) {
		const { type, token, roomName, provider, providerId, docName } =
			state.videocallPayload ?? {};
		const service = serviceOf(provider);
		const { wait, connectsAlone } = manners[service];
		const voice = type === CallType.AUDIO;
		const connected = () => {
			state.callStatus = CallStatus.CONNECTED;
		};
		state.callStatus = CallStatus.CONNECTING;
		// Only the patient's own press switches the camera on.
		state.video = true;
		callSound.begin(docName ?? "", getString("curr_speaking"));
		// What the doctor writes during the call shows when the lists are next in front.
		bookings.refreshPage = true;
		common.refreshList = true;
		joining = setTimeout(() => {
			room = joinCall(
				{ service, appId: providerId, token, room: roomName, pictures: !voice },
				{
					joined() {
						count();
						if (connectsAlone) connected();
					},
					others(ids) {
						const left = state.peerIds.length > 0 && ids.length === 0;
						state.peerIds = ids;
						if (ids.length > 0 && !connectsAlone) connected();
						if (left && voice) endCall();
					},
					paused(stopped) {
						state.isPaused = stopped;
					},
					broken(isBroken) {
						state.isBroken = isBroken;
					},
				},
			);
		}, wait);
	}

	function leave() {
		clearTimeout(joining);
		clearInterval(clock);
		room?.leave();
		room = undefined;
	}

	/** What stands behind the patient. The switches show what the device does, not what was asked. */
	async function setBackground(kind?: Background): Promise<boolean> {
		const used = room;
		const isNewest = changeOfBackground();
		const show = (shown?: Background) => {
			if (room !== used || !isNewest()) return;
			state.blurVirtualBGEnabled = shown === "blur";
			state.whiteVirtualBGEnabled = shown === "picture";
		};
		show();
		if (!used) return false;
		let done = false;
		try {
			const file =
				kind === "picture"
					? await backgroundPicture(
							VIRTUAL_BG_IMAGES.STATIC,
							authentication.masterData?.agoraBgImages,
						)
					: undefined;
			if (room !== used || !isNewest()) return true;
			done = await used.setBackground(kind, file);
		} catch {}
		runInAction(() => show(done ? kind : undefined));
		return done;
	}

	async function chooseBackground(kind: Background, isOn: boolean) {
		if (state.video) return;
		if (!(await setBackground(isOn ? undefined : kind)))
			TOAST_REF.ShowToastFunction(getString("smethngwrng"));
	}

	const media = {
		getTime(seconds: number) {
			state.timer += seconds;
		},

		toggleAudio() {
			state.mute = !state.mute;
			room?.setMicrophone(!state.mute);
		},
		async toggleVideo() {
			const used = room;
			const on = state.video;
			state.video = !on;
			if (!used) return;
			const done = await used.setCamera(on);
			if (room !== used) return;
			if (!done) {
				runInAction(() => (state.video = true));
				TOAST_REF.ShowToastFunction(getString("smethngwrng"));
			} else if (on && TalvoLinks.defaultBg)
				setTimeout(() => {
					if (room === used && !state.video) media.setDefaultBackground();
				}, CAMERA_STARTS);
		},
		toggleSpeakerPhone() {
			state.audio = !state.audio;
			room?.setLoudspeaker(!state.audio);
		},
		switchCamera() {
			state.camera = !state.camera;
			room?.flipCamera();
		},
		controls(key: "MUTE" | "VIDEO" | "AUDIO" | "CAMERA") {
			const { toggleAudio, toggleVideo, toggleSpeakerPhone, switchCamera } =
				media;
			const press = {
				MUTE: toggleAudio,
				VIDEO: toggleVideo,
				AUDIO: toggleSpeakerPhone,
				CAMERA: switchCamera,
			};
			press[key]();
		},
		/** Swaps the large picture and the small one. */
		switchVideo() {
			state.isLocal = !state.isLocal;
		},

		whiteVirtualBG: () =>
			chooseBackground("picture", state.whiteVirtualBGEnabled),
		blurVirtualBG: () => chooseBackground("blur", state.blurVirtualBGEnabled),
		/** Once in a call, the first time that the camera comes on. */
		setDefaultBackground() {
			const service = serviceOf(state.videocallPayload?.provider);
			if (!manners[service].hasBackgrounds || state.isDefaultBackgroundActive)
				return;
			state.isDefaultBackgroundActive = true;
			setBackground("picture");
		},
	};
	return { enter, leave, media };
}
