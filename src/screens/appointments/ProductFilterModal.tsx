import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { IKON } from "../../components/icons";
import { ChoiceSheet } from "../../components/lists/ChoiceSheet";
import { useWindow } from "../../platform/window";
import type { ProductEntry } from "../../services/appointments";
import { getString } from "../../utility/language";

interface ProductFilterProps {
	showModal: boolean;
	ProductList: ProductEntry[];
	/** The ids that the list is narrowed to. */
	selectedProductId: string[];
	/** Given no ids when every service shall be listed. */
	applyBtn: (ids: string[]) => void;
	resetBtn: () => void;
	dismissModel: () => void;
	swipeThreshold?: number;
}

const ALL = "all";

/** Which services a list shows. Mounted while it is open: what was not applied is forgotten. */
export function ProductFilterModal({
	showModal,
	ProductList,
	selectedProductId,
	applyBtn,
	resetBtn,
	dismissModel,
	swipeThreshold,
}: ProductFilterProps) {
	const { height } = useWindow();
	const [chosen, setChosen] = useState(
		selectedProductId.length ? selectedProductId : [ALL],
	);
	const every = chosen.includes(ALL);

	function toggle(id: string) {
		if (id === ALL) return setChosen(every ? [] : [ALL]);
		const others = chosen.filter((one) => one !== ALL && one !== id);
		setChosen(chosen.includes(id) ? others : [...others, id]);
	}

	return (
		<ChoiceSheet
			several
			visible={showModal}
			height={height / 1.3}
			swipeDistance={swipeThreshold}
			onClose={dismissModel}
			title={getString("filter_service") || "Filter by service"}
			entries={[{ id: ALL, name: getString("all") }, ...ProductList]}
			nameOf={({ name }) => name}
			isMarked={({ id }) => chosen.includes(id)}
			onPress={({ id }) => toggle(id)}
			lead={({ icon }: ProductEntry) =>
				icon ? (
					<Image
						source={{ uri: icon }}
						resizeMode="contain"
						style={styles.icon}
					/>
				) : null
			}
			tick={<IKON name="bluetickIcon" width={20} height={20} />}
			foot={
				<View style={styles.foot}>
					<CommonButton
						primary={false}
						disabled={every}
						title={getString("reset")}
						onPress={resetBtn}
						style={styles.button}
					/>
					<CommonButton
						title={getString("apply")}
						onPress={() => applyBtn(every ? [] : chosen)}
						style={styles.button}
					/>
				</View>
			}
		/>
	);
}

export default ProductFilterModal;

const styles = StyleSheet.create({
	icon: { width: 25, height: 25 },
	foot: { flexDirection: "row", gap: 12, padding: 20 },
	button: { flex: 1, marginBottom: 0 },
});
