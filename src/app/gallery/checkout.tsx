/*
 * Shows the checkout card for several people twice, once for a lab test and once for a vaccine,
 * with no cart behind it. Item holds the chosen item in its own state, and the card's callbacks
 * write a changed copy back.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { MultiPatientAndTestScreen } from "../../screens/checkout/MultiPatientAndTestScreen";
import type { ChosenItem } from "../../screens/checkout/state";
import type { RelativeRecord } from "../../services/account";

const people: RelativeRecord[] = [
	{ rel_id: "1", fn: "Sara", ln: "Al-Harbi", fn_ar: "سارة", ln_ar: "الحربي" },
	{
		rel_id: "2",
		fn: "Layan",
		ln: "Al-Otaibi",
		fn_ar: "ليان",
		ln_ar: "العتيبي",
	},
].map((person) => ({ ...person, is_yakeen: true }));

function Item({ vaccine }: { vaccine?: boolean }) {
	// The two kinds use different fields for name and fee, so just one pair is filled. Picking a
	// person replaces the list: ["1"] becomes ["2"], not both, while count stays at 2.
	const [item, setItem] = useState<ChosenItem>({
		...(vaccine
			? { name: "Seasonal vaccine", base_fee: 120 }
			: { tst_nm: "Complete blood count", tst_base_fee: 45 }),
		count: 2,
		selectedRIds: ["1"],
		tat_text: "24 h",
	});
	return (
		<MultiPatientAndTestScreen
			item={item}
			index={0}
			patientsList={people}
			isForVaccine={vaccine}
			showTAT
			showRemoveAlert={() => undefined}
			updateSelectedCount={(_, count) => setItem({ ...item, count })}
			updateSelectedPatient={({ rel_id = "" }) =>
				setItem({ ...item, selectedRIds: [rel_id] })
			}
		/>
	);
}

export const checkoutSections: Record<string, () => ReactNode> = {
	"Items for several people": () => (
		<View style={{ gap: 12 }}>
			<Item />
			<Item vaccine />
		</View>
	),
};
