/*
 * Lets someone pick a country from the master data in a sheet with a list. A tap only moves the
 * mark, which lives in local state; the save button passes the marked code to the parent. Closing
 * the sheet any other way drops the choice.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { ChoiceSheet } from "../../../components/lists/ChoiceSheet";
import { isRTL } from "../../../platform/direction";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";

/** The country whose services the app offers; only "save" takes it over. Mounted while it is open. */
export const CountryModal = observer(function CountryModal({
	onCountrySave,
	disableModal,
}: {
	/**
	 * Gets the marked code even if it was not changed. Closing the sheet is left to the parent, as
	 * nothing here calls disableModal after saving.
	 */
	onCountrySave: (code: string) => void;
	disableModal: () => void;
}) {
	const { authentication, talvo } = useStores();
	// Read once, at mount, as the starting mark. The sheet must be mounted afresh for each
	// opening, or an abandoned choice would still be marked.
	const [code, setCode] = useState(talvo.getCountry);
	return (
		<ChoiceSheet
			visible
			onClose={disableModal}
			swipeDistance={50}
			duration={400}
			height={450}
			title={getString("select_country")}
			entries={authentication.masterData.country_list ?? []}
			emptyText={getString("no_result")}
			nameOf={({ a_name, name }) => (isRTL && a_name) || name}
			isMarked={(country) => country.code === code}
			onPress={(country) => setCode(country.code)}
			lead={({ flag }) => <CText style={styles.flag}>{flag}</CText>}
			tick={<IKON name="bluetickIcon" width={22} height={22} />}
			foot={
				<CommonButton
					title={getString("save")}
					onPress={() => onCountrySave(code)}
					style={styles.save}
				/>
			}
		/>
	);
});

const styles = StyleSheet.create({
	flag: { fontSize: 22, lineHeight: 32 },
	save: { marginHorizontal: 20, marginTop: 12, marginBottom: 20 },
});
