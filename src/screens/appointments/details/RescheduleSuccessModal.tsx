import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../../assets/images";
import { CommonButton } from "../../../components/CommonButton";
import { IKON } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import type { MovedAppointment } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "./styles";

interface RescheduleSuccessProps {
	modalVisible: boolean;
	rescheduleResponse?: MovedAppointment;
	closeModel: () => void;
}

/** The new time of an appointment, once the server has taken it. */
export const RescheduleSuccessModal = ({
	modalVisible,
	rescheduleResponse: { text, date, img = "", name, desg } = {},
	closeModel,
}: RescheduleSuccessProps) => (
	<Sheet visible={modalVisible} place="center" onClose={closeModel}>
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={getString("close")}
			onPress={closeModel}
			style={styles.close}
		>
			<IKON name="CloseIcon" width={18} height={18} />
		</Pressable>
		<View style={styles.body}>
			<IKON name="confirmationCircleIcon" width={80} height={80} />
			<Text allowFontScaling={false} style={[cards.title, styles.middle]}>
				{text}
			</Text>
			<Text allowFontScaling={false} style={[cards.value, styles.middle]}>
				{date}
			</Text>
			<View style={[cards.row, styles.provider]}>
				<Image
					source={img.length > 1 ? { uri: img } : ImageAssets.DefaultUserImg}
					style={styles.photo}
				/>
				<View style={cards.fill}>
					<Text allowFontScaling={false} style={cards.value}>
						{name}
					</Text>
					<Text allowFontScaling={false} style={cards.label}>
						{desg}
					</Text>
				</View>
			</View>
			<CommonButton
				title={getString("done") || "Done"}
				onPress={closeModel}
				style={styles.button}
			/>
		</View>
	</Sheet>
);

const styles = StyleSheet.create({
	close: {
		alignSelf: "flex-end",
		width: 48,
		height: 48,
		alignItems: "center",
		justifyContent: "center",
	},
	body: {
		alignItems: "center",
		gap: 8,
		paddingHorizontal: 20,
		paddingBottom: 20,
	},
	middle: { textAlign: "center" },
	provider: {
		alignSelf: "stretch",
		marginVertical: 8,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	photo: { width: 40, height: 40, borderRadius: 10 },
	button: { minWidth: 160, marginBottom: 0 },
});
