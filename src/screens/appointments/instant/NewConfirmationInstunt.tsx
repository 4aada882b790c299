import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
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
import { createRequest } from "./request";
import { Foot, inFoot } from "./sections";

interface Props {
	navigation: StackNavigationProp<RouteParams>;
	route: { params: RouteParams["InstantConfirmation"] };
}

/** A doctor has accepted, and waits in the chat. */
const Confirmed = observer(function Confirmed({
	navigation,
	apnt_id,
}: Pick<Props, "navigation"> & { apnt_id: string }) {
	const stores = useStores();
	const { bookings, common } = stores;
	const [request] = useState(() =>
		createRequest(
			stores,
			apnt_id,
			bookings.getConfirmationPageForInstunt,
			navigation.isFocused,
		),
	);
	useEffect(() => {
		request.load();
		return request.close;
	}, [request]);

	function navigateTochatScreen({ uid, title: nme }: Doctor) {
		common.activeScreen = true;
		bookings.instuntconsultation_prd_id = "";
		LOG_EVENT("Join_Now", { uid, nme }, undefined, ANALYTICS_EVENT.CLEVERTAP);
		navigation.navigate("Chat", {
			doctorDetails: { uid, nme },
			roomId: apnt_id,
			appointmentItem: { uid, apnt_id },
		});
	}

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
	const apnt_id = String(route.params.apnt_id);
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
