/*
 * Draws the patient picker in three states, and the family list, on data from the stores. Picker
 * asks for the family when it mounts and, as an observer, draws again when the list it reads
 * changes. The two filled pickers share one index, so a choice in either shows in both.
 */
import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SelectPatientComponent } from "../../components/SelectPatientComponent";
import type { RouteParams } from "../../navigation/params";
import { navigate } from "../../navigation/service";
import { PatientList } from "../../screens/family/PatientList";
import { useStores } from "../../stores/context";

/** The picker as a booking has it, with the family of whoever is signed in. */
const Picker = observer(function Picker() {
	const { authentication, patients } = useStores();
	const [index, setIndex] = useState(0);
	useEffect(() => {
		patients.getPatiensList(authentication.personalInfoRequestBody());
	}, [authentication, patients]);
	const list = patients.getListOfPatients;
	const chosen = list[index];
	const shared = {
		relationData: list,
		selectedIndex: index,
		selectedPatient: `${chosen?.fn} ${chosen?.ln}`,
		// Only the position is kept. The person and the name are looked up in the list on each
		// render.
		selectedValue: (_: object, at: number) => setIndex(at),
	};
	return (
		<View style={styles.column}>
			<SelectPatientComponent
				{...shared}
				onPress={() => navigate("AddNewpatientScreen")}
			/>
			<SelectPatientComponent {...shared} showNote />
			<SelectPatientComponent selectedValue={() => undefined} />
		</View>
	);
});

/**
 * useNavigation is a hook and needs a navigation container above it, so it is called while this
 * component renders.
 */
const Cards = () => (
	<PatientList navigation={useNavigation<NavigationProp<RouteParams>>()} />
);

export const familySections = {
	"Patient picker": () => <Picker />,
	"Patient list": () => <Cards />,
};

const styles = StyleSheet.create({ column: { gap: 30, alignSelf: "stretch" } });
