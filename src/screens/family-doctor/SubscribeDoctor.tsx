import type { StackScreenProps } from "@react-navigation/stack";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { HeaderTitle } from "../../components/HeaderTitle";
import { IKON } from "../../components/icons";
import { NextPage } from "../../components/lists/NextPage";
import { Offered } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import type {
	FamilyPlanPackage,
	FamilyPlanPage,
} from "../../services/familyDoctor";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import {
	Benefits,
	FamilyDoctorBgView,
	FamilyDoctorSubscriptionAdvantages,
	SubscribePackage,
	SubscriptionDescription,
	styles,
} from "./plans";
import { usePlans } from "./usePlans";

const LIMIT = 20;

/** The plans with which a family gets a doctor of its own. */
export function SubscribeDoctor({
	navigation,
	route,
}: StackScreenProps<RouteParams, "SubscribeDoctor">) {
	// Whoever had a plan is sent here with something to tell; nobody else is.
	const isPlanExpired = route.params !== undefined;
	const { offer, page, plans, more, loadingMore, reachedToEnd } =
		usePlans(LIMIT);
	const insured = page?.insurance_list;
	const onSelectPackage = (selectedPackage: FamilyPlanPackage) =>
		navigation.navigate("DoctorListScreen", { selectedPackage });

	return (
		<View style={styles.fill}>
			{isPlanExpired && (
				<HeaderTitle
					leftBtn
					whiteBackgroundContainer
					leftOnpress={() => navigation.goBack()}
					centerText={getString("family_plan")}
				/>
			)}
			<FamilyDoctorBgView
				navigation={navigation}
				tenure={page?.tenure}
				isPlanExpired={isPlanExpired}
			>
				<View style={own.content}>
					<Offered offer={offer}>
						{(answer) => (
							<View style={own.sections}>
								{insured && (
									<InsuredPlans
										plans={plans}
										insurer={answer.insurance_prov_details}
									/>
								)}
								{!isPlanExpired && (
									<FamilyDoctorSubscriptionAdvantages
										headerText={answer.desc}
										advantages={answer.advantages}
									/>
								)}
								{!insured && (
									<SubscribePackage
										packages={plans}
										headerText={
											isPlanExpired
												? getString("available_plans")
												: answer.subscribtion_plan
										}
										fetchLimit={LIMIT}
										reachedToEnd={reachedToEnd}
										onEndReached={more}
										onSelect={onSelectPackage}
										ListFooterComponent={loadingMore && <NextPage loading />}
									/>
								)}
								{!isPlanExpired && (
									<SubscriptionDescription
										howItWorks={answer.free_consul}
										termsAndConditions={answer.terms}
									/>
								)}
							</View>
						)}
					</Offered>
				</View>
			</FamilyDoctorBgView>
			{insured && plans[0] && (
				<View style={own.foot}>
					<CommonButton
						title={getString("set_doctor") || "Set Doctor"}
						onPress={() => onSelectPackage(plans[0] as FamilyPlanPackage)}
						style={own.button}
					/>
				</View>
			)}
		</View>
	);
}

/** Plans that an insurance pays, and for whom. */
const InsuredPlans = ({
	plans,
	insurer,
}: {
	plans: FamilyPlanPackage[];
	insurer: FamilyPlanPage["insurance_prov_details"];
}) =>
	plans.map((plan, index) => (
		<View key={plan.package_id ?? index} style={styles.card}>
			<View style={[styles.line, own.insurer]}>
				<IKON name="insuranceNew" width={25} height={26} />
				<CText style={own.strong}>{insurer}</CText>
			</View>
			<CText style={styles.planName}>{plan.package_name}</CText>
			<CText style={own.soft}>
				{[getString("valid_upto"), plan.valid_to].join(" ")}
			</CText>
			<Benefits texts={plan.description} />
			<CText style={own.strong}>{getString("eligible_patient_details")}</CText>
			{(plan.eligibile_pats ?? []).map(({ name, relation }) => (
				<View key={name} style={own.patient}>
					<CText style={own.strong}>{name}</CText>
					<CText style={own.soft}>{relation}</CText>
				</View>
			))}
		</View>
	));

const own = StyleSheet.create({
	content: { minHeight: 320 },
	sections: { gap: 16 },
	insurer: { alignItems: "center" },
	strong: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	soft: {
		fontSize: 14,
		lineHeight: 23,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	patient: {
		flexDirection: "row",
		justifyContent: "space-between",
		gap: 12,
		paddingTop: 10,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	foot: { padding: 16, backgroundColor: theme.colors.white },
	button: { marginBottom: 0 },
});
