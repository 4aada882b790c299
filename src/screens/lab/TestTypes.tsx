import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Offered, useOffer } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import type { LabPackage, TestCategory } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { LOG_EVENT } from "../../utility/analytics";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { ChoicePage } from "../search/ChoicePage";
import { LabTabs } from "./LabTabs";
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

	return (
		<ChoicePage navigation={navigation} title={getString("lab_pckg")}>
			<LabTabs
				selectedOption={selectedOption}
				titles={["packages", "tests"]}
				choose={(option) => {
					choice.clear();
					setSelectedOption(option);
				}}
			/>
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
