import type { StackScreenProps } from "@react-navigation/stack";
import { useState } from "react";
import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import type { FamilyPlanInsurer } from "../../services/familyDoctor";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { withAccount } from "../home/productRouter";
import { Insurance } from "../insurance/Insurance";
import { FamilyDoctorBgView, styles } from "./plans";

/** Whose insurance pays for a family doctor. */
export function InsuranceEligibility({
	navigation,
}: StackScreenProps<RouteParams, "InsuranceEligibility">) {
	const stores = useStores();
	const offer = useOffer(() =>
		stores.familyDoctor.getFamilyDoctorInsuranceList(),
	);
	const [open, setOpen] = useState<string[]>([]);
	const [checked, setChecked] = useState<{ id: string; name?: string }>();

	const extendProvider = (id: string) =>
		setOpen((before) =>
			before.includes(id)
				? before.filter((one) => one !== id)
				: [...before, id],
		);

	async function check({ prov_id: id, name }: FamilyPlanInsurer) {
		const { to } = await withAccount(stores, { to: "InsuranceEligibility" });
		if (to === "AuthFlow") navigation.navigate(to);
		else setChecked({ id, name });
	}

	return (
		<View style={styles.fill}>
			<FamilyDoctorBgView
				navigation={navigation}
				tenure={offer.answer?.tenure}
				isInsured
			>
				<View style={own.content}>
					<Offered offer={offer}>
						{({
							desc,
							starting_from,
							check_header,
							check_text,
							ins_prov_data = [],
						}) => (
							<View style={own.sections}>
								<View style={styles.card}>
									<CText style={styles.intro}>{desc}</CText>
									<View style={own.prices}>
										<CText style={own.strong}>{starting_from}</CText>
										<Pressable
											accessibilityRole="link"
											hitSlop={10}
											onPress={() => navigation.navigate("SubscribeDoctor")}
										>
											<CText style={styles.link}>
												{getString("view_all_packages")}
											</CText>
										</Pressable>
									</View>
								</View>
								<View style={[styles.card, own.insurers]}>
									<View style={own.head}>
										<IKON name="insuranceNew" width={25} height={26} />
										<Text
											accessibilityRole="header"
											allowFontScaling={false}
											style={[own.strong, styles.fill]}
										>
											{check_header}
										</Text>
									</View>
									<CText style={own.soft}>{check_text}</CText>
									{ins_prov_data.map((insurer) => (
										<InsurerRow
											key={insurer.prov_id}
											insurer={insurer}
											open={open.includes(insurer.prov_id)}
											onPress={() => extendProvider(insurer.prov_id)}
											onCheck={() => check(insurer)}
										/>
									))}
								</View>
							</View>
						)}
					</Offered>
				</View>
			</FamilyDoctorBgView>
			{checked && (
				<Insurance
					setInsuranceProvider={checked}
					disableLable
					showInsuranceModalFromFamilyDoctor
					disableInsurancePopup={() => setChecked(undefined)}
					successfullyInsuranceLinked={() =>
						navigation.replace("SubscribeDoctor")
					}
				/>
			)}
		</View>
	);
}

const InsurerRow = ({
	insurer: { image, name, accepted_plans },
	open,
	onPress,
	onCheck,
}: {
	insurer: FamilyPlanInsurer;
	open: boolean;
	onPress: () => void;
	onCheck: () => void;
}) => (
	<View style={own.insurer}>
		<Pressable
			accessibilityRole="button"
			accessibilityState={{ expanded: open }}
			aria-expanded={open}
			onPress={onPress}
			style={own.row}
		>
			<Image
				source={image ? { uri: image } : ImageAssets.DefaultInsuranceImage}
				resizeMode="contain"
				style={own.logo}
			/>
			<Text
				allowFontScaling={false}
				style={[own.name, open && own.openName, styles.fill]}
			>
				{name}
			</Text>
			<IKON
				name={open ? "blueDropDownUpArrow" : "darkDropDownDownArrow"}
				width={14}
				height={16}
			/>
		</Pressable>
		{open && (
			<View style={own.details}>
				<CText style={styles.planName}>
					{getString("acceptd_insurance_details")}
				</CText>
				<CText style={own.soft}>{accepted_plans}</CText>
				<CommonButton
					title={getString("check_eligibility")}
					onPress={onCheck}
					style={own.button}
				/>
			</View>
		)}
	</View>
);

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	content: { minHeight: 320 },
	sections: { gap: 16 },
	prices: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 8,
	},
	strong: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	soft: {
		fontSize: 14,
		lineHeight: 23,
		color: colors.newgray,
		textAlign: textStart,
	},
	// On the page itself, in line with the card above.
	insurers: { padding: 0, backgroundColor: "transparent" },
	head: { flexDirection: "row", alignItems: "center", gap: 10 },
	insurer: { borderRadius: 14, backgroundColor: colors.white },
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 56,
		paddingHorizontal: 14,
	},
	logo: { width: 50, height: 25 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.regular,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	openName: { fontFamily: fontFamily.medium },
	details: { gap: 8, padding: 14, paddingTop: 0 },
	button: { marginTop: 8, marginBottom: 0 },
});
