import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Sheet } from "../../components/Sheet";
import { textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { type Insurer, InsurerGrid } from "./InsurerGrid";

export interface SelectInsuranceModalProps {
	showModal: boolean;
	selectedId?: string;
	updateselectedDetails: (insurer: Insurer) => void;
	dismissModel: () => void;
}

/** A patient's insurance company, by its logo. Mounted only while it is shown. */
export const SelectInsuranceModal = observer(function SelectInsuranceModal({
	showModal,
	selectedId = "",
	updateselectedDetails,
	dismissModel,
}: SelectInsuranceModalProps) {
	const { insurance_provide: insurers = [] } =
		useStores().authentication.masterData;
	const [chosen, choose] = useState<Insurer | undefined>(() =>
		insurers.find(({ id }) => sameId(id, selectedId)),
	);
	return (
		<Sheet visible={showModal} swipeDistance={0} onClose={dismissModel}>
			<View style={styles.head}>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("medical_insurance") || "Medical Insurance"}
				</CText>
				<CText style={styles.subtitle}>
					{getString("select_insurance") || "Select Your Insurance"}
				</CText>
			</View>
			<ScrollView
				style={styles.list}
				contentContainerStyle={styles.cards}
				showsVerticalScrollIndicator={false}
			>
				<InsurerGrid chosen={chosen?.id} onChoose={choose} />
			</ScrollView>
			<View style={styles.foot}>
				<CommonButton
					title={getString("save")}
					disabled={!chosen}
					onPress={() => chosen && updateselectedDetails(chosen)}
				/>
			</View>
		</Sheet>
	);
});

const styles = StyleSheet.create({
	head: {
		marginHorizontal: 20,
		paddingBottom: 14,
		borderBottomWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	subtitle: {
		marginTop: 2,
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	list: { flexShrink: 1 },
	cards: { padding: 20 },
	foot: { paddingHorizontal: 20, paddingBottom: 20 },
});
