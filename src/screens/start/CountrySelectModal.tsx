import { observer } from "mobx-react-lite";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CButton } from "../../components/CButton";
import { CText } from "../../components/CText";
import { Sheet } from "../../components/Sheet";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { MasterData } from "../../services/account";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";

const title = "Select Country";

type Country = NonNullable<MasterData["country_list"]>[number];

interface Props {
	isModal: boolean;
	/** Without it the sheet has nothing to show. */
	country?: boolean;
	/** Of the marked row. */
	code: string;
	countrySelect: (country: Country) => void;
	onCountrySave: () => void;
	disableModal: () => void;
}

/** Marks a country; only "Save" takes it over. */
export const CountrySelectModal = observer(function CountrySelectModal({
	isModal,
	country,
	code,
	countrySelect,
	onCountrySave,
	disableModal,
}: Props) {
	const { masterData } = useStores().authentication;
	const { height } = useWindow();
	return (
		<Sheet
			visible={isModal}
			swipeDistance={50}
			duration={400}
			onClose={disableModal}
			style={{ minHeight: 450, maxHeight: height - 50 }}
		>
			{country && (
				<>
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
					<ScrollView style={styles.list}>
						{masterData.country_list?.map((entry) => (
							<Pressable
								key={entry.code}
								accessibilityRole="radio"
								accessibilityState={{ checked: entry.code === code }}
								onPress={() => countrySelect(entry)}
								style={[styles.row, entry.code === code && styles.marked]}
							>
								<CText style={styles.flag}>{entry.flag}</CText>
								<CText style={styles.name}>{entry.name}</CText>
							</Pressable>
						))}
					</ScrollView>
					<View style={styles.save}>
						<CButton title="Save" onPress={onCountrySave} />
					</View>
				</>
			)}
		</Sheet>
	);
});

const styles = StyleSheet.create({
	title: {
		marginBottom: 12,
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	list: { flex: 1, paddingHorizontal: 20 },
	row: {
		minHeight: 52,
		marginBottom: 10,
		paddingHorizontal: 14,
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.borderGray,
	},
	marked: { borderColor: theme.colors.primary },
	flag: { fontSize: 22, lineHeight: 30 },
	name: {
		fontSize: 15,
		lineHeight: 26,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	save: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 30 },
});
