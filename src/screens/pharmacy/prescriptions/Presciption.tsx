import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { FlatList, Pressable, StyleSheet, View } from "react-native";
import { AboveKeyboard } from "../../../components/AboveKeyboard";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Offered, useOffer } from "../../../components/Offered";
import { NoRecords } from "../../../components/records/NoRecords";
import { useAccount } from "../../../components/records/usePatientRecords";
import { SearchToolbar } from "../../../components/toolbar/SearchToolbar";
import type { RouteParams } from "../../../navigation/params";
import { isRTL } from "../../../platform/direction";
import type { PrescriptionRecord } from "../../../services/family";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { LOG_EVENT } from "../../../utility/analytics";
import { labelled } from "../../../utility/isolated";
import { getString } from "../../../utility/language";
import { contains } from "../../../utility/typedText";
import { line, look } from "../styles";

const HOME_VISIT = "Home visit";

interface PageProps {
	navigation: StackNavigationProp<RouteParams>;
}

/** Everything that anyone of the account has been prescribed. */
export const Presciption = observer(function Presciption({
	navigation,
}: PageProps) {
	const account = useAccount();
	// Whoever signs in next begins anew.
	return account ? (
		<Prescriptions key={account} navigation={navigation} />
	) : (
		<View style={styles.page} />
	);
});

function Prescriptions({ navigation }: PageProps) {
	const { authentication, patients } = useStores();
	const [typed, setTyped] = useState("");
	const offer = useOffer(() => {
		const user_id = authentication.personalData?.uid;
		LOG_EVENT("event_my_records", { user_id });
		LOG_EVENT("prescription_list", { user_id });
		return patients.getPrescriptionList(undefined);
	});
	return (
		<AboveKeyboard style={styles.page}>
			<SearchToolbar
				title={getString("my_prescription")}
				placeholder={getString("myreportsearchtxt")}
				value={typed}
				navigation={navigation}
				onSearch={setTyped}
			/>
			<Offered offer={offer}>
				{(prescriptions) => (
					<FlatList
						data={prescriptions.filter(
							({ name, p_name }) =>
								contains(name, typed) || contains(p_name, typed),
						)}
						keyExtractor={({ apnt_id }, at) => `${apnt_id} ${at}`}
						renderItem={({ item }) => (
							<Row
								item={item}
								onPress={() =>
									navigation.navigate("PresciptionDetails", {
										prescription: item,
									})
								}
							/>
						)}
						bounces={false}
						keyboardShouldPersistTaps="handled"
						showsVerticalScrollIndicator={false}
						contentContainerStyle={look.scroll}
						ListEmptyComponent={
							<NoRecords text={getString("Noprescription")} />
						}
					/>
				)}
			</Offered>
		</AboveKeyboard>
	);
}

const Row = ({
	item,
	onPress,
}: {
	item: PrescriptionRecord;
	onPress: () => void;
}) => {
	const when = [item.date, item.start_time].filter(Boolean).join(", ");
	return (
		<View style={look.card}>
			<CText style={look.name}>{item.name}</CText>
			<CText style={look.text}>
				{labelled(getString("booking_Id"), item.apnt_id)}
			</CText>
			<CText style={look.text}>
				{labelled(
					getString(
						item.service === HOME_VISIT ? "hmevisitslot" : "vidconsulslot",
					),
					when,
				)}
			</CText>
			<CText style={look.text}>
				{[getString("patient"), item.p_name].join(" ")}
			</CText>
			<Pressable
				accessibilityRole="button"
				onPress={onPress}
				style={({ pressed }) => [styles.panel, pressed && look.pressed]}
			>
				<IKON name="mytalvoPresciption" width={40} height={45} />
				<View style={look.fill}>
					<CText style={look.name}>{getString("digital_prescription")}</CText>
					<CText style={look.text}>
						{[item.medicine_count ?? 0, getString("medicinesview")].join(" ")}
					</CText>
				</View>
				<IKON
					name="arrow"
					width={20}
					height={20}
					style={isRTL && look.mirrored}
				/>
			</Pressable>
		</View>
	);
};

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	panel: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		marginTop: 8,
		padding: 12,
		borderRadius: 12,
		borderWidth: 1,
		borderColor: line,
		backgroundColor: theme.colors.aliceBlue,
	},
});
