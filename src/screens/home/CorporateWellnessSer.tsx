import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import type { ProductRecord } from "../../services/account";
import { theme } from "../../theme/theme";
import { ServiceCard } from "./ServiceCard";
import { sectionTitle } from "./styles";

interface CorporateWellnessSerProps {
	corporateWellness: ProductRecord & { title?: string };
	pressService: (service: ProductRecord) => void;
}

/** What employers can book for their people. */
export const CorporateWellnessSer = ({
	corporateWellness,
	pressService,
}: CorporateWellnessSerProps) => (
	<View style={styles.section}>
		<CText accessibilityRole="header" style={sectionTitle}>
			{corporateWellness.title}
		</CText>
		<ServiceCard
			accessibilityLabel={corporateWellness.name}
			onPress={() => pressService(corporateWellness)}
			style={styles.card}
		>
			<Image
				source={
					corporateWellness.img
						? { uri: corporateWellness.img }
						: ImageAssets.ImgThumbnail
				}
				resizeMode="contain"
				style={styles.picture}
			/>
			<CText style={styles.name}>{corporateWellness.name}</CText>
		</ServiceCard>
	</View>
);

const styles = StyleSheet.create({
	section: { marginHorizontal: 15, marginBottom: 24 },
	card: { marginTop: 10, padding: 16, gap: 12 },
	picture: { width: 35, height: 35 },
	name: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
});
