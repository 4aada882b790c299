import type { StackScreenProps } from "@react-navigation/stack";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { Offered } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { getString } from "../../utility/language";
import {
	FamilyDoctorBgView,
	FamilyDoctorSubscriptionAdvantages,
	SubscriptionDescription,
} from "./plans";
import { usePlans } from "./usePlans";

/** The plan that an insurance pays. */
export function InsuranceSubscriptionDetails({
	navigation,
}: StackScreenProps<RouteParams, "InsuranceSubscriptionDetails">) {
	const { offer, page, plans } = usePlans(5);
	const [selectedPackage] = plans;
	return (
		<FamilyDoctorBgView navigation={navigation} tenure={page?.tenure}>
			<View style={own.content}>
				<Offered offer={offer}>
					{({ desc, advantages, free_consul, terms }) => (
						<View style={own.sections}>
							<FamilyDoctorSubscriptionAdvantages
								headerText={desc}
								advantages={advantages}
							/>
							<SubscriptionDescription
								howItWorks={free_consul}
								termsAndConditions={terms}
							/>
							{selectedPackage && (
								<CommonButton
									title={getString("set_doctor") || "Set Doctor"}
									onPress={() =>
										navigation.navigate("DoctorListScreen", { selectedPackage })
									}
								/>
							)}
						</View>
					)}
				</Offered>
			</View>
		</FamilyDoctorBgView>
	);
}

const own = StyleSheet.create({
	content: { minHeight: 320 },
	sections: { gap: 16 },
});
