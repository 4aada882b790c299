import { observer } from "mobx-react-lite";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { useStores } from "../../stores/context";
import { theme, vw } from "../../theme/theme";
import { sameId } from "../../utility/sameId";

export interface Insurer {
	id: string;
	name: string;
	image?: string;
}

/** The insurance companies by their logos, one of them chosen. */
export const InsurerGrid = observer(function InsurerGrid({
	chosen,
	onChoose,
}: {
	chosen?: string;
	onChoose: (insurer: Insurer) => void;
}) {
	const { insurance_provide: insurers = [] } =
		useStores().authentication.masterData;
	return (
		<View style={styles.cards}>
			{insurers.map((insurer) => {
				const marked = sameId(insurer.id, chosen);
				return (
					<Pressable
						key={insurer.id}
						accessibilityRole="radio"
						accessibilityState={{ checked: marked }}
						aria-checked={marked}
						accessibilityLabel={insurer.name}
						onPress={() => onChoose(insurer)}
						style={[styles.card, marked && styles.marked]}
					>
						{insurer.image ? (
							<Image
								source={{ uri: insurer.image }}
								resizeMode="contain"
								style={styles.logo}
							/>
						) : (
							<CText style={styles.name}>{insurer.name}</CText>
						)}
					</Pressable>
				);
			})}
		</View>
	);
});

const styles = StyleSheet.create({
	cards: {
		flexDirection: "row",
		flexWrap: "wrap",
		justifyContent: "space-between",
		rowGap: 14,
	},
	card: {
		width: "48%",
		height: 21 * vw,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	marked: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.newSkyColor,
	},
	logo: { width: "80%", height: "55%" },
	name: {
		paddingHorizontal: 8,
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
