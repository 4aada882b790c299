/*
 * Shows the confirmation of an instant consultation, with the way into the chat, and gives place
 * to another page once the visit is over. Confirmed creates one request for its appointment, loads
 * it and lets RequestPage draw it, adding the headline, the doctor's card and the button. Beside
 * it, useEnd asks the server for the visit's status at each sign that it may have changed. An end
 * found while the page is covered is kept, and acted on when the page has the focus again.
 */
import type { StackNavigationProp } from "@react-navigation/stack";
import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { AppState, StyleSheet } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import type { RouteParams } from "../../../navigation/params";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { LOG_EVENT } from "../../../utility/analytics";
import { ANALYTICS_EVENT } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { DoctorCard, DoctorCardLoader } from "./DoctorCard";
import { RequestPage } from "./RequestPage";
import { createRequest, say } from "./request";
import { Foot, inFoot } from "./sections";

interface Props {
	navigation: StackNavigationProp<RouteParams>;
	route: { params: RouteParams["InstantConfirmation"] };
}

/** The pages of a visit that is over, by its status. */
const ends: Record<string, "CompletedScreen" | "CancelledScreen"> = {
	1: "CompletedScreen",
	2: "CancelledScreen",
};

/** Once the visit is over no doctor waits any more: its own page comes in place of this one. */
function useEnd(navigation: Props["navigation"], apnt_id: string) {
	const { appointments, socket, videoConsultation } = useStores();
	useEffect(() => {
		let end: (typeof ends)[number] | undefined;
		let closed = false;
		function leave() {
			// Covered by the chat, the page must not replace itself; end stays set and the focus
			// listener tries again. closed allows one replacement, and none after the page has
			// gone.
			if (!end || closed || !navigation.isFocused()) return;
			closed = true;
			const isITC = end === "CancelledScreen";
			// Whoever was told of a doctor must not miss that there is none.
			if (isITC)
				say(
					getString("inst_apt_cancel") || "Appointment Cancelled Successfully",
					"bottom",
				);
			// Replaced rather than pushed, so that going back does not lead to a confirmation that
			// no longer holds.
			navigation.replace(end, { apnt_id, isITC });
		}
		async function look() {
			const { responce } = await appointments.multiPatientAppointmentHistory({
				value: apnt_id,
			});
			// A status of 1, as a number or a text, finds CompletedScreen. Any status not in ends,
			// or an answer without data, gives undefined: the page stays and asks again at the
			// next sign.
			end = ends[responce?.data?.status ?? ""];
			leave();
		}
		// Most ends are heard of in the chat, so that the way back from it finds them known.
		const news = [
			reaction(() => socket.instuntConsultation, look),
			reaction(() => videoConsultation.callInProgress, look),
		];
		// The visit may have ended while the app was in the background.
		const app = AppState.addEventListener("change", (state) => {
			if (state === "active") look();
		});
		// An end that is known already is acted on at once, without waiting for the server; only
		// if the page is still here does it ask again.
		const back = navigation.addListener("focus", () => {
			leave();
			if (!closed) look();
		});
		// Setting closed also silences a look whose answer is still on its way, which removing the
		// listeners could not do.
		return () => {
			closed = true;
			for (const stop of news) stop();
			app.remove();
			back();
		};
	}, [appointments, socket, videoConsultation, navigation, apnt_id]);
}

/** A doctor has accepted, and waits in the chat. */
const Confirmed = observer(function Confirmed({
	navigation,
	apnt_id,
}: Pick<Props, "navigation"> & { apnt_id: string }) {
	const stores = useStores();
	const { bookings, common } = stores;
	// Created once per mount, since a new request at each render would lose what has been loaded.
	// The page text and isFocused are therefore those of the first render.
	const [request] = useState(() =>
		createRequest(
			stores,
			apnt_id,
			bookings.getConfirmationPageForInstunt,
			navigation.isFocused,
		),
	);
	// The effect hands back close as its cleanup, so the request ends with the page.
	useEffect(() => {
		request.load();
		return request.close;
	}, [request]);
	useEnd(navigation, apnt_id);

	function navigateTochatScreen({ uid, title: nme }: Doctor) {
		common.activeScreen = true;
		bookings.instuntconsultation_prd_id = "";
		LOG_EVENT("Join_Now", { uid, nme }, undefined, ANALYTICS_EVENT.CLEVERTAP);
		// The room bears the appointment's number. This page stays mounted under the chat, so
		// useEnd goes on listening meanwhile.
		navigation.navigate("Chat", {
			doctorDetails: { uid, nme },
			roomId: apnt_id,
			appointmentItem: { uid, apnt_id },
		});
	}

	// The button into the chat needs a doctor with a uid and a request that is no longer active;
	// the outline of the card stands in for as long as first is missing.
	return (
		<RequestPage
			navigation={navigation}
			request={request}
			again={request.load}
			title={getString("confirmation")}
			top={({ confirmationText }) => (
				<>
					<IKON
						name="confirmationCircleIcon"
						width={112}
						height={112}
						style={styles.badge}
					/>
					<CText accessibilityRole="header" style={styles.headline}>
						{confirmationText}
					</CText>
				</>
			)}
			end={(record) =>
				record.first ? <DoctorCard data={record} /> : <DoctorCardLoader />
			}
			foot={({ first, isRequestActive }) =>
				first?.uid &&
				!isRequestActive && (
					<Foot>
						<CommonButton
							containerStyle={inFoot}
							title={getString("get_started") || "Get Started"}
							onPress={() => navigateTochatScreen(first)}
						/>
					</Foot>
				)
			}
		/>
	);
});

interface Doctor {
	uid?: string;
	title?: string;
}

export const NewConfirmationInstunt = ({ navigation, route }: Props) => {
	const { apnt_id = "" } = route.params;
	// Another number mounts everything anew. Without the key, Confirmed would keep the request
	// that its state was created with.
	return <Confirmed key={apnt_id} navigation={navigation} apnt_id={apnt_id} />;
};

const styles = StyleSheet.create({
	badge: { alignSelf: "center", marginTop: 12 },
	headline: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
