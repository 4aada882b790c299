import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { createFileActions } from "../../components/files/fileActions";
import { Offered, useOffer } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import type {
	OrderId,
	PharmacyPrescription,
	PrescribedDrug,
} from "../../services/pharmacy";
import { useStores } from "../../stores/context";
import { getString } from "../../utility/language";
import { DownloadPrescription } from "./DownloadPrescription";
import { OrderFrame } from "./OrderFrame";
import { Lines, PrescriptionHead } from "./PrescriptionHead";
import { look } from "./styles";

interface PageProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: { details?: PharmacyPrescription; pres_id?: OrderId } };
}

/** A prescription as the doctor wrote it. Another one is another page. */
export const ViewPrescriptionDetails = ({
	navigation,
	route: { params = {} },
}: PageProps) => (
	<Document
		key={params.pres_id ?? params.details?.prescription_link}
		{...params}
		navigation={navigation}
	/>
);

const Document = observer(function Document({
	details,
	pres_id = "",
	navigation,
}: {
	details?: PharmacyPrescription;
	pres_id?: OrderId;
	navigation: PageProps["navigation"];
}) {
	const { pharmacy } = useStores();
	const [files] = useState(createFileActions);
	const offer = useOffer(
		() => pharmacy.getPrescriptionDetails({ id: pres_id }),
		{
			known: details,
		},
	);
	const leave = () => leaveToTabs(navigation);
	useBackPress(leave);

	return (
		<OrderFrame
			title={getString("prescription_details")}
			onBack={leave}
			busy={files.busy}
		>
			<Offered offer={offer}>
				{({ drugs, prescription_link, ...prescription }) => (
					<>
						<ScrollView
							showsVerticalScrollIndicator={false}
							contentContainerStyle={[look.scroll, styles.list]}
						>
							<PrescriptionHead
								prescription={{ ...prescription, insurance: undefined }}
							/>
							{drugs?.map((drug, at) => (
								// biome-ignore lint/suspicious/noArrayIndexKey: two medicines may share a number
								<Medicine key={at} drug={drug} />
							))}
						</ScrollView>
						<DownloadPrescription files={files} url={prescription_link} />
					</>
				)}
			</Offered>
		</OrderFrame>
	);
});

const Medicine = ({
	drug: { drug_nm, drug_details, instructions },
}: {
	drug: PrescribedDrug;
}) => (
	<View style={look.card}>
		<CText accessibilityRole="header" style={look.name}>
			{drug_nm}
		</CText>
		<View style={look.divider} />
		<View style={styles.rows}>
			{drug_details?.map((row, at) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: they stay as the server has listed them
				<View key={at} style={styles.half}>
					<Lines rows={[row]} />
				</View>
			))}
		</View>
		{instructions && <Lines rows={[instructions]} />}
	</View>
);

const styles = StyleSheet.create({
	list: { gap: 20 },
	rows: { flexDirection: "row", flexWrap: "wrap", rowGap: 6 },
	half: { width: "50%", paddingEnd: 8 },
});
