import type { NavigationProp } from "@react-navigation/native";
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { Offered, useOffer } from "../../components/Offered";
import { navigateBack, PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import type { CaregiverPackage } from "../../services/homeCare";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { CareCard, care } from "./CareCard";

/** What caregivers come for, each as a package. */
export function Caregiver({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const { bookings, common } = useStores();
	const offer = useOffer(() => bookings.careGiverList());
	useBackPress(() => navigateBack(navigation, common));
	useEffect(() => {
		bookings.setService(ServicesType.CAREGIVER);
	}, [bookings]);

	function open({ code }: CaregiverPackage) {
		bookings.setStepIndex(2);
		navigation.navigate("CaregiverTaskDetails", { package_code: code });
	}

	return (
		<PageView pageTitle={getString("caregiver")}>
			<Offered offer={offer}>
				{({ static: words, packages = [] }) => (
					<ScrollView
						showsVerticalScrollIndicator={false}
						contentContainerStyle={care.page}
					>
						{words?.how && (
							<View style={[care.card, styles.note]}>
								<CText style={care.title}>{words.how.title}</CText>
								<CText style={care.text}>{words.how.content}</CText>
							</View>
						)}
						<CText accessibilityRole="header" style={care.heading}>
							{getString("care_giver_task")}
						</CText>
						{packages.map((item) => (
							<CareCard
								key={item.code}
								item={item}
								onPress={() => open(item)}
							/>
						))}
						{!packages.length && <EmptyList msg={getString("no_result")} />}
					</ScrollView>
				)}
			</Offered>
		</PageView>
	);
}

const styles = StyleSheet.create({
	note: { gap: 4, padding: 16, backgroundColor: theme.colors.aliceBlue },
});
