import { StyleSheet, View } from "react-native";
import { Skeleton } from "../../components/Skeleton";
import { useWindow } from "../../platform/window";
import { theme } from "../../theme/theme";

interface PlaceHolderProps {
	loader?: boolean;
	placeholderCount?: number;
	cardWidth?: number;
	backgroundColor?: string;
	foregroundColor?: string;
}

/** Cards without content, while the first page is on its way. */
export function AppointmentPlaceHolder({
	loader,
	placeholderCount = 4,
	cardWidth,
	...colors
}: PlaceHolderProps) {
	const { width } = useWindow();
	if (!loader) return null;
	return (
		<View style={styles.cards}>
			{Array.from({ length: placeholderCount }, (_, index) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
				<View key={index} style={styles.card}>
					<Skeleton
						width={(cardWidth ?? width) - 62}
						height={104}
						viewBox={[340, 104]}
						speed={1}
						bars={[
							[0, 0, 52, 52, 14],
							[64, 4, 150, 14, 4],
							[64, 30, 110, 12, 4],
							[0, 68, 210, 12, 4],
							[0, 90, 140, 12, 4],
						]}
						{...colors}
					/>
				</View>
			))}
		</View>
	);
}

const styles = StyleSheet.create({
	cards: { paddingTop: 18, overflow: "hidden" },
	card: {
		marginHorizontal: 15,
		marginBottom: 12,
		padding: 16,
		borderRadius: 16,
		backgroundColor: theme.colors.white,
	},
});
