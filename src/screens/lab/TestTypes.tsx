import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import type { LabPackage, TestCategory } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { LOG_EVENT } from "../../utility/analytics";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { ChoicePage } from "../search/ChoicePage";
import { PackageScreen } from "./PackageScreen";
import { TestScreen } from "./TestScreen";
import { requestsOf, useTestChoice } from "./testChoice";

interface TestTypesProps {
	navigation: NavigationProp<RouteParams>;
}

/** Lab work for one patient: a package, or tests one by one. */
export const TestTypes = observer(function TestTypes({
	navigation,
}: TestTypesProps) {
	const { bookings } = useStores();
	const offer = useOffer(() => bookings.labTechApi({ utid: USER_TYPE.LAB }));
	/** The packages show first. */
	const [selectedOption, setSelectedOption] = useState(true);
	const choice = useTestChoice();

	function choosePackage({ pkg_id, pkg_nm }: LabPackage) {
		LOG_EVENT("event_service_sub_type", {
			packageName: pkg_nm,
			pacakgeId: pkg_id,
		});
		bookings.isPackage = true;
		bookings.setPackages([pkg_id]);
		navigation.navigate("SearchResults");
	}
	function chooseTests(tests: TestCategory[]) {
		const { selectedTestList, ...chosen } = requestsOf(tests, choice.ticked);
		LOG_EVENT("event_service_sub_type", { selectedTestList });
		bookings.isPackage = false;
		bookings.setTests(chosen.tests);
		bookings.prebookTests = chosen.prebookTests;
		navigation.navigate("SearchResults");
	}

	const tab = (option: boolean, title: string, icon: string) => {
		const current = option === selectedOption;
		const colour = current ? theme.colors.blue : theme.colors.headerIcon;
		return (
			<Pressable
				accessibilityRole="tab"
				aria-selected={current}
				onPress={() => {
					choice.clear();
					setSelectedOption(option);
				}}
				style={[styles.tab, current && styles.current]}
			>
				<IKON name={icon} width={24} height={24} stroke={colour} />
				<Text
					allowFontScaling={false}
					style={[styles.title, { color: colour }]}
				>
					{title}
				</Text>
			</Pressable>
		);
	};
	return (
		<ChoicePage navigation={navigation} title={getString("lab_pckg")}>
			<View accessibilityRole="tablist" style={styles.tabs}>
				{tab(true, getString("packages"), "packageIcon")}
				{tab(false, getString("tests"), "testIcon")}
			</View>
			<Offered offer={offer}>
				{({ packages = [], package_tags = [], tests = [] }) =>
					selectedOption ? (
						<PackageScreen
							packageList={packages}
							packageHeaderList={package_tags}
							selectScreen={choosePackage}
						/>
					) : (
						<TestScreen
							testList={tests}
							choice={choice}
							testContinueBtn={() => chooseTests(tests)}
						/>
					)
				}
			</Offered>
		</ChoicePage>
	);
});

const styles = StyleSheet.create({
	tabs: {
		flexDirection: "row",
		marginHorizontal: 15,
		padding: 4,
		borderRadius: 14,
		backgroundColor: theme.colors.aliceBlue,
	},
	tab: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		height: 44,
		borderRadius: 11,
	},
	current: { backgroundColor: theme.colors.white },
	title: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
	},
});
