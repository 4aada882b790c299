import type { StackNavigationProp } from "@react-navigation/stack";
import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { AppState } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import type { RouteParams } from "../../../navigation/params";
import { toHome } from "../../../navigation/service";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { LOG_EVENT } from "../../../utility/analytics";
import { ANALYTICS_EVENT } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { VideoIconSection } from "./Countdown";
import { DoctorCardLoader } from "./DoctorCard";
import { RequestPage } from "./RequestPage";
import { createRequest, say } from "./request";
import { Foot, InfoNoteSection, inFoot } from "./sections";

interface Props {
	navigation: StackNavigationProp<RouteParams>;
	route: { params: RouteParams["WaitingToAccept"] };
}

const log = (name: string, fields: object) =>
	LOG_EVENT(name, { ...fields }, undefined, ANALYTICS_EVENT.CLEVERTAP);

/** Until a doctor accepts: the server's news lead on from here, whatever else the app does. */
const Waiting = observer(function Waiting({
	navigation,
	app_id,
}: Pick<Props, "navigation"> & { app_id: string }) {
	const stores = useStores();
	const { bookings, socket } = stores;
	const [request] = useState(() =>
		createRequest(
			stores,
			app_id,
			bookings.waitingToacceptByDoctor,
			navigation.isFocused,
		),
	);
	/** Something has come of it: nothing that is heard later may move the patient. */
	const settled = useRef(false);
	const [ending, setEnding] = useState(false);

	const road = useRef({
		settle() {
			const first = !settled.current;
			settled.current = true;
			request.close();
			return first;
		},
		accepted(event: object) {
			if (!road.settle()) return;
			log("Instant_Booking_Accepted", event);
			navigation.navigate("InstantConfirmation", { ...event, apnt_id: app_id });
		},
		cancelled(event?: object) {
			if (!road.settle()) return;
			if (event) log("Instant_Booking_Cancelled", event);
			setEnding(true);
			say(
				getString("inst_apt_cancel") || "Appointment Cancelled Successfully",
				"bottom",
			);
			setTimeout(() => {
				if (navigation.isFocused())
					navigation.replace("CancelledScreen", {
						apnt_id: app_id,
						isITC: true,
					});
			}, 2000);
		},
		async update() {
			if (settled.current) return;
			const { refused, message } = await request.load();
			if (settled.current) return;
			const { first, isRequestActive } = request.record ?? {};
			if (first && !isRequestActive) return road.accepted({ apnt_id: app_id });
			// Nobody waits for a request that the server does not know.
			if (!refused || !road.settle()) return;
			say(message);
			setTimeout(() => navigation.isFocused() && toHome(navigation), 2000);
		},
	}).current;

	useEffect(() => {
		bookings.setInstuntconsultation_prd_id(null);
		const news = reaction(
			() => socket.instuntConsultation,
			(event) => {
				const own = event?.apnt_id === app_id;
				if (own && event.status === "confirmed") road.accepted(event);
				else if (own && event.status === "cancel") road.cancelled(event);
				else road.update();
			},
			{ fireImmediately: true },
		);
		// What happened while the phone slept or was cut off is not told again.
		const connection = reaction(() => socket.socketId, road.update);
		const app = AppState.addEventListener("change", (state) => {
			if (state === "active") road.update();
		});
		const back = navigation.addListener("focus", () => {
			if (settled.current) toHome(navigation);
		});
		return () => {
			news();
			connection();
			app.remove();
			back();
			request.close();
		};
	}, [bookings, socket, navigation, request, road, app_id]);

	async function decide(kind: "retry" | "cancel") {
		const [send, event] =
			kind === "retry"
				? ([bookings.retryInstuntConsultation, "Instant_user_retry"] as const)
				: ([
						bookings.cancellInstantConsultation,
						"Instant_user_cancell",
					] as const);
		request.busy = true;
		const { error, message, response } = await send({ apnt_id: app_id });
		request.busy = false;
		if (error) {
			say(message);
			// An answer that was lost may have been a yes.
			return road.update();
		}
		log(event, { apnt_id: app_id });
		if (kind === "cancel") road.cancelled();
		else if (!settled.current && response) request.keep(response);
	}

	return (
		<RequestPage
			navigation={navigation}
			request={request}
			again={road.update}
			title={getString("waiting_acc") || "Waiting for Acceptance"}
			top={(record) => (
				<VideoIconSection data={record} onFinish={road.update} />
			)}
			end={(record) =>
				record.isRequestActive ? (
					<DoctorCardLoader />
				) : (
					<InfoNoteSection data={record} />
				)
			}
			foot={({ isRequestActive }) =>
				!isRequestActive && (
					<Foot>
						<CommonButton
							containerStyle={inFoot}
							title={getString("tryagain")}
							disabled={ending}
							onPress={() => decide("retry")}
						/>
						<CommonButton
							primary={false}
							containerStyle={inFoot}
							fontStyle={{ color: theme.colors.newgray }}
							title={getString("cancel")}
							disabled={ending}
							onPress={() => decide("cancel")}
						/>
					</Foot>
				)
			}
		/>
	);
});

export const WaitingToAccept = ({ navigation, route }: Props) => {
	const { app_id = "" } = route.params;
	return <Waiting key={app_id} navigation={navigation} app_id={app_id} />;
};
