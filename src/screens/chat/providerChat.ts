import { makeAutoObservable, observableRef, runInAction } from "mobx";
import { firebase } from "../../platform/firebase";
import { liveList } from "../../platform/liveList";
import type { ChatMessage, ChatPartner } from "../../services/chat";
import { asDeclared } from "../../services/declared";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { deskOf } from "./desk";

export interface ProviderChatParams {
	/** The appointment; that of the details counts first. */
	roomId?: string | number;
	doctorDetails?: { uid?: string; nme?: string; roomId?: string | number };
	/** The kind of provider, where a notification has told it. */
	utid?: string;
	notificationSCreen?: boolean;
}

/** How long the first reading may take; without a network the service only waits. */
const PATIENCE = 15_000;

/** The chat with someone who comes to the home. The app reads the live list; only the server writes it. */
export function createProviderChat(
	{ authentication, socket }: Stores,
	{ doctorDetails, roomId, utid }: ProviderChatParams,
) {
	const room = String(doctorDetails?.roomId ?? roomId ?? "");
	const uid = authentication.personalData?.uid;
	const desk = deskOf(uid, room);
	const state = makeAutoObservable(
		{
			messages: [] as ChatMessage[],
			user: {} as ChatPartner,
			/** How the first reading went. */
			status: "loading" as "loading" | "ready" | "failed",
			/** Messages on their way, which the list does not have yet. */
			sending: 0,
		},
		{ messages: observableRef, user: observableRef },
	);

	async function readPartner() {
		const found = await firebase
			.readDocument("ProviderChatStatus", room)
			.catch(() => undefined);
		const user = found?.prd as ChatPartner | undefined;
		if (user) runInAction(() => (state.user = user));
		LOG_EVENT("event_upcoming_provider_chat_press", {
			doc_id: doctorDetails?.uid ?? "",
			apnt_id: room,
			uid,
			doctorName: user?.name ?? "",
			utid,
		});
	}

	return {
		room,
		state,
		desk,
		readPartner,

		/** Follows the list until what it returns is called. */
		follow() {
			state.status = "loading";
			// A new connection tells everything again.
			const keys = new Set<string>();
			let first: ChatMessage[] = [];
			const fail = () => {
				if (state.status === "loading") state.status = "failed";
			};
			const patience = setTimeout(fail, PATIENCE);
			const stop = liveList.listen<ChatMessage>(
				`ProviderChatMessages/${room}`,
				{
					added(key, value) {
						if (keys.has(key)) return;
						keys.add(key);
						const message = {
							...asDeclared<ChatMessage>("message", value),
							message_id: key,
						};
						if (state.status === "ready")
							state.messages = [...state.messages, message];
						else first.push(message);
					},
					ready() {
						clearTimeout(patience);
						if (state.status === "ready") return;
						state.messages = first;
						first = [];
						state.status = "ready";
					},
					failed: fail,
				},
			);
			return () => {
				clearTimeout(patience);
				stop();
			};
		},

		type(text: string) {
			desk.text = text;
		},
		/** It shows once the list has it. One that does not get through comes back, before anything typed since. */
		async send() {
			const { text } = desk;
			if (!text.trim()) return;
			desk.text = "";
			state.sending += 1;
			const timestamps = liveList.now();
			const { error, message } = await socket.sendFirebaseMessageApi({
				chatroom_id: room,
				timestamps,
				body: text,
				from: uid,
				sender_type: 0,
				...(utid && { utid }),
				msg_type: "text",
			});
			runInAction(() => (state.sending -= 1));
			const isListed = (one: ChatMessage) =>
				sameId(one.timestamps, timestamps) && one.body === text;
			if (!error || state.messages.some(isListed)) return;
			desk.text = [text, desk.text].filter(Boolean).join("\n");
			TOAST_REF.ShowToastFunction(message || getString("smethngwrng"), 2000);
		},
	};
}
