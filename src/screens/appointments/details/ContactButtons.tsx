import { Pressable, StyleSheet } from "react-native";
import { IKON } from "../../../components/icons";
import { navigate } from "../../../navigation/service";
import type { TrackingProvider } from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { CallType } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { cards } from "./styles";

const RoundButton = ({
	icon,
	label,
	onPress,
}: {
	icon: string;
	label: string;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={getString(label)}
		onPress={onPress}
		style={({ pressed }) => [styles.button, pressed && cards.pressed]}
	>
		<IKON name={icon} width={20} height={20} />
	</Pressable>
);

/** The ways to reach who is coming, as far as the patient may use them. */
export function ContactButtons({ provider }: { provider: TrackingProvider }) {
	const { videoConsultation } = useStores();
	const { uid = "", nme, roomId = "", track_name = "", emp_img } = provider;
	return (
		<>
			{provider.isChatEnabled && (
				<RoundButton
					icon="DoubleChatIcon"
					label="write_to_provider"
					onPress={() =>
						navigate("FirebaseChat", { doctorDetails: { uid, nme, roomId } })
					}
				/>
			)}
			{provider.enableProviderCall && (
				<RoundButton
					icon="newcallAccept"
					label="call_provider"
					onPress={() =>
						videoConsultation.callProvider({
							type: CallType.AUDIO,
							roomName: roomId,
							doc_id: uid,
							name: track_name,
							photo: emp_img,
							subTitle: false,
						})
					}
				/>
			)}
		</>
	);
}

const styles = StyleSheet.create({
	button: {
		width: 48,
		height: 48,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 24,
		backgroundColor: theme.colors.newSkyColor,
	},
});
