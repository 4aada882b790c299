import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../../assets/images";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import type { TrackingProvider } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { ContactButtons } from "./ContactButtons";
import { cards } from "./styles";

/** Who is on the way, under the map that shows where. */
export const TrackingBottomCard = ({
	trackingDetails,
}: {
	trackingDetails: TrackingProvider;
}) => {
	const { img, track_name, service_name } = trackingDetails;
	return (
		<View style={styles.card}>
			<CText accessibilityRole="header" style={cards.title}>
				{getString("provider_contact")}
			</CText>
			<View style={styles.line} />
			<View style={cards.row}>
				<Image
					source={img ? { uri: img } : ImageAssets.DefaultUserImg}
					style={styles.photo}
				/>
				<View style={cards.fill}>
					<CText style={cards.value}>{track_name}</CText>
					{service_name ? (
						<View style={styles.service}>
							<IKON name="employeeIcon" width={20} height={20} />
							<CText style={[cards.label, cards.fill]}>{service_name}</CText>
						</View>
					) : null}
				</View>
				<ContactButtons provider={trackingDetails} />
			</View>
		</View>
	);
};

const styles = StyleSheet.create({
	card: {
		gap: 12,
		padding: 20,
		marginTop: -20,
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: theme.colors.white,
		boxShadow: "0 -4px 16px rgba(0, 32, 75, 0.12)",
	},
	line: { height: 1, backgroundColor: theme.colors.cardBorder },
	photo: { width: 50, height: 50, borderRadius: 25 },
	service: { flexDirection: "row", alignItems: "center", gap: 6 },
});
