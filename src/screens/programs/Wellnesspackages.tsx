import type { NavigationProp } from "@react-navigation/native";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CheckBox } from "../../components/CheckBox";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { FoldedText } from "../../components/FoldedText";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { isRTL } from "../../platform/direction";
import type { WellnessPackage } from "../../services/programs";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { NextBar } from "../search/NextBar";
import { Card, ColouredText, styles, told } from "./parts";

/** An older list of the packages for companies, without a cart: what is ticked is asked about. */
export function Wellnesspackages({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const { bookings } = useStores();
	const offer = useOffer(
		told(async () => {
			const { response, ...result } = await bookings.getWellnesslist();
			return { ...result, response: response ?? {} };
		}),
	);
	const [ticked, setTicked] = useState<WellnessPackage["pkg_id"][]>([]);
	const toggle = (id: WellnessPackage["pkg_id"]) =>
		setTicked(
			ticked.includes(id)
				? ticked.filter((one) => one !== id)
				: [...ticked, id],
		);

	return (
		<PageView
			pageTitle={getString("corporate_wellness")}
			stepIndex={bookings.getStepIndex}
		>
			<Offered offer={offer}>
				{({ packages = [], headerText = [] }) => (
					<>
						<ScrollView contentContainerStyle={styles.page}>
							{headerText.length > 0 && (
								<ColouredText
									words={headerText.map(({ text_ar, text_en, color }) => ({
										txt: isRTL ? text_ar : text_en,
										clr: color,
										type: "bold",
									}))}
								/>
							)}
							<CText accessibilityRole="header" style={styles.heading}>
								{getString("service_offer")}
							</CText>
							{packages.length === 0 && (
								<EmptyList msg={getString("no_result")} />
							)}
							{packages.map((item) => (
								<PackageCard
									key={item.pkg_id}
									item={item}
									ticked={ticked.includes(item.pkg_id)}
									onTick={() => toggle(item.pkg_id)}
								/>
							))}
						</ScrollView>
						<NextBar
							title={getString("rqst_service")}
							disabled={!ticked.length}
							onPress={() =>
								navigation.navigate("WellnessRequestForm", {
									// In the order of the list, whatever the order of the taps.
									packageList: packages
										.map(({ pkg_id }) => pkg_id)
										.filter((id) => ticked.includes(id)),
								})
							}
						/>
					</>
				)}
			</Offered>
		</PageView>
	);
}

const PackageCard = ({
	item: { pkg_nm, desc, inclusions = "" },
	ticked,
	onTick,
}: {
	item: WellnessPackage;
	ticked: boolean;
	onTick: () => void;
}) => {
	const [open, setOpen] = useState(false);
	return (
		<Card style={ticked && own.ticked}>
			<View style={styles.row}>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={pkg_nm}
					accessibilityState={{ expanded: open }}
					hitSlop={14}
					onPress={() => setOpen(!open)}
				>
					<IKON
						name={open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
						width={16}
						height={10}
					/>
				</Pressable>
				<View style={styles.fill}>
					<CText style={styles.cardTitle}>{pkg_nm}</CText>
					{desc ? <FoldedText style={styles.text}>{desc}</FoldedText> : null}
				</View>
				<CheckBox isState={ticked} label={pkg_nm} onPress={onTick} />
			</View>
			{open && inclusions.length > 1 && (
				<View style={own.more}>
					<CText style={styles.text}>
						{[getString("includes"), inclusions].join(" : ")}
					</CText>
				</View>
			)}
		</Card>
	);
};

const own = StyleSheet.create({
	ticked: { borderColor: theme.colors.primary },
	more: {
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
});
