import { StyleSheet, View } from "react-native";
import { Skeleton, type SkeletonProps } from "../../components/Skeleton";
import { useWindow } from "../../platform/window";
import { theme } from "../../theme/theme";

interface SearchResultsPlaceholderProps {
	loader: boolean;
	placeholderCount?: number;
	/** Room for the header that lies above the cards. */
	top?: number;
}

/** Picture, name and subtitle, two lines about the provider, the price, and the row of times. */
const bars: SkeletonProps["bars"] = [
	[0, 0, 56, 56, 14],
	[68, 6, 150, 16, 5],
	[68, 34, 210, 12, 5],
	[0, 72, 230, 12, 5],
	[0, 96, 330, 12, 5],
	[0, 122, 88, 42, 10],
	[96, 122, 88, 42, 10],
	[192, 122, 88, 42, 10],
	[288, 122, 42, 42, 10],
];

/** The cards of providers who are being looked for. */
export function SearchResultsPlaceholder({
	loader,
	placeholderCount = 4,
	top = 0,
}: SearchResultsPlaceholderProps) {
	const { width } = useWindow();
	if (!loader) return null;
	return (
		<View aria-busy style={{ paddingTop: top }}>
			{Array.from({ length: placeholderCount }, (_, index) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
				<View key={index} style={styles.card}>
					<Skeleton
						width={width - 64}
						height={164}
						viewBox={[330, 164]}
						bars={bars}
						speed={1}
						backgroundColor={theme.colors.skyBlue}
					/>
				</View>
			))}
		</View>
	);
}

const styles = StyleSheet.create({
	card: {
		marginHorizontal: 15,
		marginBottom: 12,
		padding: 16,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
});
