import { Pressable, StyleSheet, View } from "react-native";
import { CButton } from "../../../components/CButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import { links } from "../../../platform/links";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { line, look } from "../styles";

interface MapModalProps {
	showModal: boolean;
	closeModal: () => void;
	/** The way there on the outside map. */
	url: string;
	onclickInApp: () => void;
}

/** Asks which map shall show the way. */
export const MapModal = ({
	showModal,
	closeModal,
	url,
	onclickInApp,
}: MapModalProps) => (
	<Sheet visible={showModal} onClose={closeModal}>
		<View style={styles.content}>
			<View style={look.buttons}>
				<Tile icon="LocationMarker" text="in_app_map" onPress={onclickInApp} />
				<Tile
					icon="GoogleMapIcon"
					text="google_map"
					onPress={() => {
						closeModal();
						links.open(url);
					}}
				/>
			</View>
			<CButton secondary title={getString("close")} onPress={closeModal} />
		</View>
	</Sheet>
);

const Tile = ({
	icon,
	text,
	onPress,
}: {
	icon: string;
	text: string;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		onPress={onPress}
		style={({ pressed }) => [styles.tile, pressed && look.pressed]}
	>
		<IKON name={icon} width={35} height={35} />
		<CText style={styles.text}>{getString(text)}</CText>
	</Pressable>
);

const styles = StyleSheet.create({
	content: { gap: 16, paddingHorizontal: 16, paddingBottom: 20 },
	tile: {
		flex: 1,
		alignItems: "center",
		gap: 10,
		paddingVertical: 20,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: line,
	},
	text: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
