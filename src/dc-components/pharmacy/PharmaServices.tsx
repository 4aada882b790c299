import { Image, Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

export interface PharmaService {
	label?: string;
	icon?: string;
	[field: string]: unknown;
}

/** What the pharmacy offers, two to a row. */
export const PharmaServices = ({
	list,
	onPressService,
}: {
	list: PharmaService[];
	onPressService: (service: PharmaService) => void;
}) => (
	<View>
		<CText accessibilityRole="header" style={styles.heading}>
			{getString("How_can_we_help_you_today") || "How can we help you today ?"}
		</CText>
		<View style={styles.grid}>
			{list.map((service, at) => (
				<Pressable
					// biome-ignore lint/suspicious/noArrayIndexKey: the operator lists them in its own order
					key={at}
					accessibilityRole="button"
					onPress={() => onPressService(service)}
					style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
				>
					{service.icon ? (
						<Image
							source={{ uri: service.icon }}
							resizeMode="contain"
							style={styles.icon}
						/>
					) : null}
					<CText style={styles.label}>{service.label}</CText>
				</Pressable>
			))}
		</View>
	</View>
);

const styles = StyleSheet.create({
	heading: {
		marginBottom: 6,
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	grid: { flexDirection: "row", flexWrap: "wrap", marginHorizontal: -5 },
	tile: {
		flexGrow: 1,
		flexBasis: "40%",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		margin: 5,
		padding: 10,
		minHeight: 90,
		borderWidth: 1,
		borderRadius: 8,
		borderColor: theme.colors.primary,
	},
	pressed: { opacity: 0.6 },
	icon: { width: 30, height: 30 },
	label: {
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
