import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { FacilityCard } from "../../components/LabFlow/FacilityCard";
import { LocationHeader } from "../../components/LocationHeader";
import { Offered } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { useStores } from "../../stores/context";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { leaveChoice } from "../search/choosing";
import {
	useCatalogue,
	useLabBooking,
	useNarrowing,
	useResumedSelection,
} from "./catalogue";
import { ItemList } from "./ItemList";
import { LabPage } from "./LabPage";
import { LabSelectionBar } from "./LabSelectionBar";
import { LabTabs } from "./LabTabs";

interface MultiLabTechProps {
	navigation: NavigationProp<RouteParams>;
	route: {
		params?: {
			/** More is added to a visit that stands, at the lab that comes for it. */
			isFromAppointment?: boolean;
			request?: { eid?: string; prd_id?: string };
		};
	};
}

interface Words {
	title?: string;
	placeholder?: string;
}

/** The older design of a choice for several people: everything on one page. */
const LabChoice = observer(function LabChoice({
	navigation,
	route: { params = {} },
	packagesOnly,
}: MultiLabTechProps & {
	/** Other lab products have no single tests, and bring the words of their page. */
	packagesOnly?: boolean;
}) {
	const { bookings, common } = useStores();
	const { isFromAppointment, request = {} } = params;
	const [selectedOption, setSelectedOption] = useState(true);
	const [fromLink, setFromLink] = useState(common.isFromDyamicLink);
	const packages = useNarrowing();
	const tests = useNarrowing();
	const by = selectedOption ? packages : tests;
	useLabBooking();
	useResumedSelection((returned) => {
		if (!returned) return;
		packages.setText("");
		tests.setText("");
	});
	const offer = useCatalogue(async (place) => {
		const answer = await (isFromAppointment
			? bookings.apptFollowupMultiLabTechApi(request)
			: bookings.multiLabTechApi({
					utid: USER_TYPE.LAB,
					prd_id: bookings.productId,
					...place,
				}));
		const { title, placeholder } = answer as Words;
		return {
			...answer,
			response: answer.response && { ...answer.response, title, placeholder },
		};
	});
	// While another place is asked for, the page keeps its name.
	const named = useRef<Words>({});
	if (offer.answer) named.current = offer.answer;
	const words = named.current;

	return (
		<LabPage
			title={packagesOnly ? words.title : getString("select_test_type")}
			placeholderText={packagesOnly ? words.placeholder : undefined}
			searchText={by.text}
			onChangeText={by.setText}
			navigateBack={() => leaveChoice(navigation, common)}
		>
			{!isFromAppointment && (
				<View style={packagesOnly && styles.place}>
					<LocationHeader {...offer.place} />
				</View>
			)}
			{!packagesOnly && (
				<LabTabs
					selectedOption={selectedOption}
					titles={["lab_packages", "individual_tests"]}
					choose={(option) => {
						by.setText("");
						setFromLink(false);
						setSelectedOption(option);
					}}
				/>
			)}
			<Offered
				offer={offer}
				instead={isFromAppointment ? undefined : offer.instead}
			>
				{(answer) => (
					<ItemList
						key={String(selectedOption)}
						wide
						by={by}
						items={selectedOption ? answer.packages : answer.testList}
						chips={
							packagesOnly
								? undefined
								: selectedOption
									? answer.tags
									: answer.categories
						}
						opened={fromLink ? answer.packages?.[0] : undefined}
						header={
							isFromAppointment && answer.hp?.hsp_name ? (
								<View style={styles.lab}>
									<FacilityCard
										hp={answer.hp}
										title={packagesOnly ? words.title : undefined}
									/>
								</View>
							) : undefined
						}
					/>
				)}
			</Offered>
			{offer.answer && (
				<LabSelectionBar
					logged
					navigation={navigation}
					onClick={
						packagesOnly
							? undefined
							: () => navigation.navigate("MultiSelectedListScreen")
					}
				/>
			)}
		</LabPage>
	);
});

/** Opened again for something else, a page begins anew. */
const keyOf = ({ route }: MultiLabTechProps) =>
	JSON.stringify(route.params ?? {});

/** Packages and single tests. */
export const MultiLabTech = (props: MultiLabTechProps) => (
	<LabChoice key={keyOf(props)} {...props} />
);
/** What every other lab product offers. */
export const NewTestOrPackageScreen = (props: MultiLabTechProps) => (
	<LabChoice key={keyOf(props)} {...props} packagesOnly />
);

const styles = StyleSheet.create({
	place: { marginBottom: 12 },
	lab: { marginBottom: 2 },
});
