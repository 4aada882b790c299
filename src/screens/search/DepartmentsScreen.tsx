import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { FlatList, StyleSheet, Text } from "react-native";
import { EmptyList } from "../../components/EmptyList";
import { SearchFile } from "../../components/SearchFile";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import type { DepartmentRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { contains } from "../../utility/typedText";
import { ChoiceCard } from "./ChoiceCard";
import { ChoicePage } from "./ChoicePage";
import { logDepartment } from "./choosing";

interface DepartmentsScreenProps {
	navigation: NavigationProp<RouteParams>;
}

/** Which kind of doctor a consultation is with. */
export const DepartmentsScreen = observer(function DepartmentsScreen({
	navigation,
}: DepartmentsScreenProps) {
	const { authentication, bookings, talvo } = useStores();
	const { service } = bookings;
	const [searchText, changeSearchText] = useState("");
	const departments = (authentication.serviceData.dept ?? []).filter(
		({ dept_name, desc }) => contains([desc, dept_name].join(" "), searchText),
	);
	const isOffered = ({ video, homevisit }: DepartmentRecord) =>
		(service === Service.VIDEO_CONSULTATION && video) ||
		(service === Service.HOME_VISIT_CONSULTATION && homevisit);

	function onDeptSelect(department: DepartmentRecord) {
		// The first of two quick taps decides.
		if (!navigation.isFocused()) return;
		const { dept_id, dept_name } = department;
		bookings.setClinicId("");
		bookings.setSymptomStore({});
		bookings.setDeptId(dept_id);
		bookings.specialitySelected = department;
		logDepartment({ bookings, talvo }, dept_id, dept_name);
		navigation.navigate("SearchResults");
	}

	return (
		<ChoicePage
			navigation={navigation}
			title={getString(
				service === Service.VIDEO_CONSULTATION ? "eclinic" : "select_service",
			)}
		>
			<SearchFile
				rightSearch
				placeholderText={getString("select_speciality")}
				searchText={searchText}
				onChangeText={changeSearchText}
				containerStyle={styles.search}
			/>
			<FlatList
				data={departments}
				keyExtractor={({ dept_id }) => dept_id}
				scrollEnabled={departments.length > 0}
				keyboardShouldPersistTaps="handled"
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
				renderItem={({ item }) =>
					isOffered(item) ? (
						<ChoiceCard
							img={item.img}
							title={item.desc || item.dept_name}
							onPress={() => onDeptSelect(item)}
						>
							{item.dept_name ? (
								<Text allowFontScaling={false} style={styles.name}>
									{item.dept_name}
								</Text>
							) : null}
						</ChoiceCard>
					) : null
				}
				ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
			/>
		</ChoicePage>
	);
});

const styles = StyleSheet.create({
	search: { marginHorizontal: 15, marginTop: 4 },
	list: { paddingHorizontal: 15, paddingTop: 14, paddingBottom: 40 },
	name: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
