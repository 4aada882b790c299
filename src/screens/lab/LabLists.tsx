import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { Offered } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useStores } from "../../stores/context";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { useCatalogue, useNarrowing, useResumedSelection } from "./catalogue";
import { ItemList } from "./ItemList";
import { LabPage } from "./LabPage";
import { LabSelectionBar } from "./LabSelectionBar";

interface LabListProps {
	navigation: NavigationProp<RouteParams>;
	/** The lab whose catalogue it is. */
	route: { params?: { eid?: string } };
}

/** Everything of one kind that the lab product offers. */
const LabList = observer(function LabList({
	navigation,
	route: { params },
	is_pkg,
}: LabListProps & { is_pkg: boolean }) {
	const { bookings } = useStores();
	const by = useNarrowing();
	const offer = useCatalogue((place) =>
		bookings.multiLabTechApi({
			utid: USER_TYPE.LAB,
			prd_id: bookings.productId,
			...place,
			is_pkg,
			eid: params?.eid,
		}),
	);
	useResumedSelection((returned) => {
		by.setText("");
		if (returned) by.setChip();
	});
	return (
		<LabPage
			title={getString(is_pkg ? "selctpckg" : "test_select")}
			navigateBack={() => leaveToTabs(navigation)}
			searchText={by.text}
			onChangeText={by.setText}
		>
			<Offered offer={offer}>
				{({ packages, tags, testList, categories }) => (
					<ItemList
						items={is_pkg ? packages : testList}
						chips={is_pkg ? tags : categories}
						by={by}
					/>
				)}
			</Offered>
			<LabSelectionBar
				navigation={navigation}
				onClick={() => navigation.navigate("SelectedServicesScreen")}
			/>
		</LabPage>
	);
});

export const LabPackageScreen = (props: LabListProps) => (
	<LabList {...props} is_pkg />
);
export const LabTestScreen = (props: LabListProps) => (
	<LabList {...props} is_pkg={false} />
);
