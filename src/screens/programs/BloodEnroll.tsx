import type { NavigationProp } from "@react-navigation/native";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CRadioButton } from "../../components/CRadioButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import type { BloodPackage } from "../../services/programs";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { LOG_EVENT } from "../../utility/analytics";
import { ANALYTICS_EVENT } from "../../utility/enums";
import { getString } from "../../utility/language";
import { NextBar } from "../search/NextBar";
import { BloodPacketIconCard, Card, ColouredText, styles, told } from "./parts";

const { colors } = theme;

/**
 * How often someone wants to give blood. The step that it counts as belongs to the
 * patient's page below, which sets its own again when this one closes.
 */
export function BloodEnroll({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const { bookings } = useStores();
	const offer = useOffer(told(() => bookings.getEnrollDetails()));
	const [chosenId, setChosenId] = useState<string>();

	function enroll({ time, pkg_id }: BloodPackage) {
		LOG_EVENT(
			"Enrolled_Program",
			{ enroll_name: time },
			"",
			ANALYTICS_EVENT.CLEVERTAP,
		);
		bookings.setBloodPckgId(pkg_id);
		navigation.navigate("SearchResults");
	}

	return (
		<PageView pageTitle={getString("enroll_program")}>
			<Offered offer={offer}>
				{(packages) => {
					const chosen =
						packages.find(({ pkg_id }) => pkg_id === chosenId) ?? packages[0];
					return (
						<>
							<ScrollView contentContainerStyle={styles.page}>
								{chosen?.notes?.length ? <Notes notes={chosen.notes} /> : null}
								<CText accessibilityRole="header" style={styles.heading}>
									{getString("select_donationnumber")}
								</CText>
								{packages.map((one) => (
									<PackageCard
										key={one.pkg_id}
										item={one}
										chosen={one === chosen}
										onPress={() => setChosenId(one.pkg_id)}
									/>
								))}
							</ScrollView>
							<NextBar
								title={getString("enroll_now")}
								disabled={!chosen}
								onPress={() => enroll(chosen)}
							>
								{chosen && <Price {...chosen} />}
							</NextBar>
						</>
					);
				}}
			</Offered>
		</PageView>
	);
}

const Notes = ({ notes }: { notes: NonNullable<BloodPackage["notes"]> }) => (
	<Card>
		{notes.map(({ title, desc }) => (
			<View key={title} style={[styles.row, own.note]}>
				<View style={own.tick}>
					<IKON name="greentickValue" width={14} height={14} />
				</View>
				<View style={styles.fill}>
					<ColouredText words={[{ txt: title, type: "bold" }, { txt: desc }]} />
				</View>
			</View>
		))}
	</Card>
);

const kindOf = ({ type, donation }: BloodPackage) =>
	[type, donation].filter(Boolean).join(" ");

const PackageCard = ({
	item,
	chosen,
	onPress,
}: {
	item: BloodPackage;
	chosen: boolean;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="radio"
		accessibilityLabel={[item.time, kindOf(item)].join(" ")}
		accessibilityState={{ checked: chosen }}
		aria-checked={chosen}
		onPress={onPress}
		style={[styles.card, styles.row, chosen && own.chosen]}
	>
		<View style={[styles.fill, own.words]}>
			<BloodPacketIconCard
				totalCount={item.per_year}
				filledCount={item.count}
			/>
			<CText style={own.time}>{item.time}</CText>
			<ColouredText
				words={[{ txt: item.type, type: "bold" }, { txt: item.donation }]}
			/>
		</View>
		<View aria-hidden pointerEvents="none">
			<CRadioButton newUi isState={chosen} />
		</View>
	</Pressable>
);

const Price = (item: BloodPackage) => (
	<View style={styles.fill}>
		<ColouredText
			words={[
				{ txt: getString("starting") },
				{ txt: String(item.price ?? ""), clr: colors.blueText, type: "bold" },
				{ txt: getString("/visit") },
			]}
		/>
		<CText style={own.small}>
			{[item.time, kindOf(item)].filter(Boolean).join(" · ")}
		</CText>
	</View>
);

const own = StyleSheet.create({
	note: { alignItems: "flex-start", gap: 8 },
	tick: { height: 23, justifyContent: "center" },
	chosen: { borderColor: colors.primary },
	words: { gap: 4 },
	time: {
		...styles.heading,
		marginTop: 4,
		fontSize: 19,
		lineHeight: 30,
	},
	small: { ...styles.text, fontSize: 12, lineHeight: 19 },
});
