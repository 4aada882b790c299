import { memo } from "react";
import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import type { ProductRecord } from "../../services/account";
import { theme, vw } from "../../theme/theme";
import { ServiceCard } from "./ServiceCard";

interface ServicesGridProps {
	services?: ProductRecord[];
	serviceOnpress: (service: ProductRecord, index: number) => void;
}

/** The services that come to the home, two in a row. */
export const ServicesGrid = memo(function ServicesGrid({
	services = [],
	serviceOnpress,
}: ServicesGridProps) {
	return (
		<View style={styles.grid}>
			{services.map((service, index) => (
				<ServiceCard
					key={service.prd_id}
					accessibilityLabel={service.name}
					onPress={() => serviceOnpress(service, index)}
					style={styles.tile}
				>
					<Image
						source={
							service.img ? { uri: service.img } : ImageAssets.ImgThumbnail
						}
						resizeMode="contain"
						style={styles.picture}
					/>
					<View style={styles.words}>
						<CText numberOfLines={2} style={styles.name}>
							{service.name}
						</CText>
					</View>
				</ServiceCard>
			))}
		</View>
	);
});

const sign = Math.min(36, 9 * vw);

const styles = StyleSheet.create({
	grid: {
		flexDirection: "row",
		flexWrap: "wrap",
		justifyContent: "space-between",
		marginTop: 5,
		marginBottom: 20,
		marginHorizontal: 15,
	},
	tile: {
		width: "48.5%",
		height: 19.8 * vw,
		marginVertical: 6,
		// A narrow phone keeps long names whole.
		paddingHorizontal: Math.min(10, 2.3 * vw),
		gap: 8,
	},
	picture: { width: sign, height: sign, borderRadius: 5 },
	words: { flex: 1 },
	name: {
		fontSize: theme.fonts.font11,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
});
