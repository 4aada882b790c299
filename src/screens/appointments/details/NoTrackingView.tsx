import { Text, View } from "react-native";
import { IKON } from "../../../components/icons";
import type { AppointmentRecord } from "../../../services/appointments";
import { cards } from "./styles";

/** In place of the provider's way, while there is none to follow. */
export const NoTrackingView = ({
	noTrackingData: { title, desc },
}: {
	noTrackingData: NonNullable<AppointmentRecord["noTrackingData"]>;
}) => (
	<View style={[cards.card, cards.row]}>
		<View style={cards.fill}>
			<Text allowFontScaling={false} style={cards.value}>
				{title}
			</Text>
			<Text allowFontScaling={false} style={cards.label}>
				{desc}
			</Text>
		</View>
		<IKON name="locationicon" width={35} height={35} />
	</View>
);
