import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { TalvoIcon } from "../../components/icons";
import { isRTL } from "../../platform/direction";
import type { ProductRecord } from "../../services/account";
import { theme } from "../../theme/theme";
import { ServiceCard } from "./ServiceCard";

interface VideoConsultationCardProps {
	service: ProductRecord;
	onPress: () => void;
}

/** A doctor at once, above everything that has to be planned. */
export const VideoConsultationCard = ({
	service,
	onPress,
}: VideoConsultationCardProps) => (
	<ServiceCard
		accessibilityLabel={service.name}
		onPress={onPress}
		style={styles.card}
	>
		<View style={styles.field}>
			<Image
				source={
					service.img ? { uri: service.img } : ImageAssets.DefaultServiceIcon
				}
				resizeMode="contain"
				style={styles.picture}
			/>
		</View>
		<View style={styles.words}>
			<CText style={styles.name}>{service.name}</CText>
			<CText numberOfLines={2} style={styles.subtitle}>
				{service.video_service_subtitle as string}
			</CText>
		</View>
		<TalvoIcon
			name="gradientRightArrowIcon"
			width={9}
			height={16}
			style={isRTL && styles.mirrored}
		/>
	</ServiceCard>
);

const styles = StyleSheet.create({
	card: {
		marginHorizontal: 15,
		padding: 14,
		gap: 14,
		borderColor: "#D8EFFA",
		backgroundColor: "#F4FBFF",
	},
	field: {
		width: 64,
		height: 64,
		borderRadius: 16,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.white,
	},
	picture: { width: 48, height: 48 },
	words: { flex: 1, gap: 2 },
	name: {
		fontSize: theme.fonts.font15,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	subtitle: {
		fontSize: theme.fonts.font11,
		color: theme.colors.newgray,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
});
