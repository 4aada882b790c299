import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { ScrollView, StyleSheet } from "react-native";
import { CheckRow } from "../../components/CheckBox";
import { Offered, useOffer } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { ChoicePage } from "./ChoicePage";
import { useTicks } from "./choosing";
import { NextBar } from "./NextBar";

interface TreatmentTypeScreenProps {
	navigation: NavigationProp<RouteParams>;
}

/** What a physiotherapist shall come for. */
export const TreatmentTypeScreen = observer(function TreatmentTypeScreen({
	navigation,
}: TreatmentTypeScreenProps) {
	const { bookings } = useStores();
	const offer = useOffer(() =>
		bookings.getTasksList({ utid: String(bookings.service) }),
	);
	const treatments = offer.answer ?? [];
	const { chosen, tick } = useTicks(
		treatments.map(({ trtmnt_id }) => trtmnt_id),
	);

	function nextScreen() {
		bookings.setTreatments(chosen);
		bookings.treatmentNames = treatments
			.filter(({ trtmnt_id }) => chosen.includes(trtmnt_id))
			.map(({ trtmnt_nm }) => trtmnt_nm);
		navigation.navigate("SearchResults");
	}

	return (
		<ChoicePage navigation={navigation} title={getString("treatment_type")}>
			<Offered offer={offer}>
				{() => (
					<ScrollView
						showsVerticalScrollIndicator={false}
						contentContainerStyle={styles.list}
					>
						{treatments.map(({ trtmnt_id, trtmnt_nm }) => (
							<CheckRow
								key={trtmnt_id}
								label={trtmnt_nm}
								isState={chosen.includes(trtmnt_id)}
								onPress={() => tick(trtmnt_id)}
								style={[
									styles.row,
									chosen.includes(trtmnt_id) && styles.chosen,
								]}
							/>
						))}
					</ScrollView>
				)}
			</Offered>
			<NextBar
				timer={3000}
				title={getString("search_physio")}
				disabled={!chosen.length}
				onPress={nextScreen}
			/>
		</ChoicePage>
	);
});

const { colors } = theme;

const styles = StyleSheet.create({
	list: {
		gap: 10,
		paddingHorizontal: 15,
		paddingTop: 14,
		paddingBottom: 24,
	},
	row: {
		minHeight: 60,
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	chosen: { borderColor: colors.primary },
});
