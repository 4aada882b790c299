import { makeAutoObservable, observableRef, runInAction } from "mobx";
import type {
	ChatAttachment,
	ChatHistory,
	ChatMessage,
	ChatPartner,
	Presence,
} from "../../services/chat";
import type { Stores } from "../../stores";
import { turns } from "../../stores/flow";
import { LOG_EVENT } from "../../utility/analytics";
import { CallStatus } from "../../utility/enums";
import { getString } from "../../utility/language";
import { checkTimeSlotAndToggleFunction } from "../../utility/slotClock";
import { TOAST_REF } from "../../utility/toastRef";
import { getToken } from "../../utility/tokenUtil";
import { deskOf } from "./desk";
import * as merged from "./messages";
import { partnerName } from "./partner";

export interface ChatParams {
	/** The appointment. */
	roomId?: string | number;
	/** Until the history has come. */
	doctorDetails?: { uid?: string; nme?: string };
	appointmentItem?: { uid?: string };
	/** A past appointment's, which is only read. */
	isHistory?: boolean;
	/** Opened from a running call, to which a button leads back. */
	videoCall?: boolean;
	notificationSCreen?: boolean;
}

/** How long after the last change the doctor is told that nobody types any more. */
const TYPING = 3000;

/** What was typed returns as files go out: the second tap of a double one is not meant for it. */
const SECOND_TAP = 700;

/** The chat of one appointment, from its opening until it is left. */
export function createDoctorChat(
	stores: Stores,
	params: ChatParams,
	/** A page or a call may cover it. */
	isSeen = () => true,
) {
	const { authentication, socket, videoConsultation } = stores;
	const room = String(params.roomId ?? "");
	const { doctorDetails = {}, appointmentItem } = params;
	const fromPush = params.notificationSCreen;
	const desk = deskOf(authentication.personalData?.uid, room);
	const begin = turns();
	let typing: ReturnType<typeof setTimeout> | undefined;
	let left = false;
	let filesSentAt = 0;

	const state = makeAutoObservable(
		{
			/** What the server has. */
			taken: [] as ChatMessage[],
			user: {} as ChatPartner,
			presence: {} as Presence,
			notice: undefined as ChatHistory["actionLabels"],
			isTyping: false,
			/** Now, in the visit's own hours. */
			mayCall: false,
			ready: false,

			get messages(): ChatMessage[] {
				return [...this.taken, ...desk.waiting];
			},
			get doctorId(): string | undefined {
				return state.user.id ?? doctorDetails.uid;
			},
			get doctorName(): string {
				return partnerName(state.user) || (doctorDetails.nme ?? "");
			},
		},
		{
			taken: observableRef,
			user: observableRef,
		},
	);

	async function emit(event: string, payload: object) {
		const headerToken = await getToken().catch(() => "");
		socket.socket?.emit(event, JSON.stringify({ headerToken, ...payload }));
	}

	function tellTyping(isTyping: boolean) {
		emit("TYPING_STATUS", {
			reciever_id: state.doctorId,
			roomName: room,
			isTyping,
		});
	}
	function changed() {
		if (!typing) tellTyping(true);
		clearTimeout(typing);
		typing = setTimeout(() => {
			typing = undefined;
			tellTyping(false);
		}, TYPING);
	}

	async function askForCalls(isNewest: () => boolean) {
		const { error, response } = await socket.createRoom({
			doc_id: state.doctorId,
			roomName: room,
			uid: authentication.personalData?.uid,
		});
		if (error || !response || !isNewest()) return;
		const { START_TIME = "", END_TIME = "", usr_call } = response;
		state.mayCall =
			usr_call === true &&
			checkTimeSlotAndToggleFunction({
				slt_tym: START_TIME,
				slt_end: END_TIME,
			});
	}

	/** The desk outlives this page: a message that fails later is marked there. */
	async function deliver(message: ChatMessage) {
		const { tempId } = message;
		const waits = () => desk.waiting.find((one) => one.tempId === tempId);
		const { unsent: _, ...body } = message;
		const { error, message: text, response } = await socket.sendMessage(body);
		const waiting = waits();
		if (error) {
			// The history or an event may tell that it has got through all the same.
			if (!waiting || waiting.status) return;
			desk.waiting = desk.waiting.map((one) =>
				one === waiting ? { ...one, unsent: true } : one,
			);
			// Lower down it would cover the mark.
			TOAST_REF.ShowToastFunction(
				text || getString("smethngwrng"),
				2000,
				"top",
			);
			return;
		}
		const { messageDetails = {}, ...presence } = response ?? {};
		if (left) {
			// Opened again meanwhile, the chat has it from the desk until its next history.
			desk.waiting = merged.confirmed(desk.waiting, {
				tempId,
				...messageDetails,
			});
			return;
		}
		runInAction(() => {
			desk.waiting = desk.waiting.filter((one) => one !== waiting);
			state.presence = presence;
			const news = { tempId, ...messageDetails };
			state.taken = merged.confirmed(
				waiting ? [...state.taken, waiting] : state.taken,
				news,
			);
		});
	}

	const here = (id?: string) => id === room;
	const events = {
		READ_MESSAGES(news: unknown) {
			state.taken = merged.marked(state.taken, news);
			desk.waiting = merged.marked(desk.waiting, news);
		},
		MESSAGE_DELIVERED(news: unknown) {
			state.taken = merged.delivered(state.taken, news, room);
			desk.waiting = merged.delivered(desk.waiting, news, room);
		},
		INCOMING_MESSAGE(message?: ChatMessage) {
			if (!message || !here(message.chatroom_id)) return;
			state.taken = merged.received(state.taken, message);
			const { callStatus, isThumbnailView } = videoConsultation;
			if (callStatus === CallStatus.CONNECTED && !isThumbnailView)
				videoConsultation.setNewChatLable();
		},
		TYPING_INDICATOR(news?: { roomName?: string; isTyping?: boolean }) {
			if (here(news?.roomName)) state.isTyping = Boolean(news?.isTyping);
		},
		USER_ACTIVE_STATUS(news?: Presence & { chatroom_id?: string }) {
			if (here(news?.chatroom_id)) state.presence = news ?? {};
		},
	};

	return {
		room,
		state,
		desk,

		/** Answers what went wrong while nothing has come yet; later failures leave what is there. */
		async load(): Promise<string | undefined> {
			const isNewest = begin();
			const before = state.taken;
			// The history has these, whatever else it lacks.
			const told = desk.waiting.filter(({ message_id }) => message_id);
			const { error, message, response } = await socket.getMessages({
				chatroom_id: room,
			});
			if (!isNewest()) return undefined;
			if (error || !response) {
				if (state.ready) {
					askForCalls(isNewest);
					return undefined;
				}
				return message || getString("smethngwrng");
			}
			const { messages = [], user = {}, actionLabels, ...presence } = response;
			runInAction(() => {
				state.taken = merged.withHistory(messages, state.taken, before);
				desk.waiting = merged.lacking(desk.waiting, [...messages, ...told]);
				state.user = user;
				state.notice = actionLabels;
				state.presence = presence;
				state.ready = true;
			});
			if (messages.length && isSeen())
				emit("MARK_READ_MESSAGES", {
					reciever_id: user.id,
					messages: messages.filter(
						({ status, sender_type, msg_type }) =>
							status !== "read" && sender_type === 1 && msg_type !== "event",
					),
					roomName: room,
				});
			LOG_EVENT("event_upcoming_chat_press", {
				doc_id: state.doctorId,
				apnt_id: room,
				uid: authentication.personalData?.uid,
			});
			askForCalls(isNewest);
			return undefined;
		},

		listen(connection = socket.socket) {
			left = false;
			for (const [event, handler] of Object.entries(events))
				connection?.on(event, handler);
			return () => {
				left = true;
				for (const [event, handler] of Object.entries(events))
					connection?.off(event, handler);
			};
		},

		type(text: string) {
			desk.text = text;
			changed();
		},
		/** What is typed waits meanwhile: a message has either text or files. */
		setFiles(files: ChatAttachment[]) {
			desk.files = files;
			if (!left) changed();
		},

		/** Answers whether there was anything to send. */
		send(): boolean {
			const { files } = desk;
			const body = files.length ? files : desk.text.trim();
			if (!body.length) return false;
			if (files.length) filesSentAt = Date.now();
			else if (Date.now() - filesSentAt < SECOND_TAP) return false;
			const message: ChatMessage = {
				chatroom_id: room,
				timestamps: Date.now(),
				body,
				from: authentication.personalData?.uid,
				sender_type: 0,
				tempId: Math.random().toString(36).slice(2, 11),
				...(files.length
					? { msg_type: "attachment", file_type: files[0].type }
					: { msg_type: "text" }),
			};
			desk.waiting = [...desk.waiting, message];
			if (files.length) desk.files = [];
			else desk.text = "";
			deliver(message);
			return true;
		},
		/** Once more, as the same message. */
		sendAgain(message: ChatMessage) {
			// A second tap finds it on its way already.
			if (!desk.waiting.includes(message)) return;
			const again = { ...message, unsent: undefined };
			desk.waiting = desk.waiting.map((one) => (one === message ? again : one));
			deliver(again);
		},

		callee: () => ({
			type: "videocall" as const,
			roomName: room,
			// A notification's own data says nothing of the doctor.
			doc_id:
				(fromPush
					? (state.user.id ?? appointmentItem?.uid)
					: (appointmentItem?.uid ?? state.user.id)) ?? "",
			name: state.doctorName,
			photo: state.user.img,
			subTitle: state.user.medInfo,
		}),
	};
}

export type DoctorChat = ReturnType<typeof createDoctorChat>;
