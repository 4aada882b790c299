import type { StackScreenProps } from "@react-navigation/stack";
import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Offered, useOffer } from "../../components/Offered";
import { SheetPage } from "../../components/SheetPage";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import type { AssignDoctorProposal } from "../../services/chronicCare";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { findDoctor } from "./programme";

type Props = StackScreenProps<RouteParams, "AssignDoctorScreen">;

/** After a visit: shall this doctor look after the condition from now on? */
export function AssignDoctorScreen({ navigation, route }: Props) {
	const stores = useStores();
	const { bookings, common } = stores;
	const apnt_id = String(route.params?.apnt_id ?? "");
	const offer = useOffer(() => bookings.getAssignDoctor({ apnt_id }));
	const [busy, setBusy] = useState(false);
	const later = useLater();

	async function assign({ con_id, con_type_id }: AssignDoctorProposal) {
		if (busy) return;
		setBusy(true);
		const { error, message } = await bookings.assignDoctor({ apnt_id });
		if (error) {
			setBusy(false);
			return TOAST_REF.ShowToastFunction(message, 2000, "top");
		}
		bookings.refreshPage = true;
		later(0, () =>
			navigation.replace("ChronicAppointments", {
				condition: con_id,
				Type: con_type_id,
			}),
		);
		setTimeout(
			() => TOAST_REF.ShowToastFunction(message, 2000, "bottom", true),
			1000,
		);
	}

	function findOther({
		eclinics,
		patient_obj,
		con_id,
		con_type_id,
	}: AssignDoctorProposal) {
		common.isFromFindOtherDoctor = true;
		findDoctor(stores, navigation, {
			condition: con_id,
			Type: con_type_id,
			patient: patient_obj,
			clinicIds: eclinics,
		});
	}

	const { answer } = offer;
	return (
		<SheetPage
			title={getString("assign_doc") || "Assign Doctor"}
			// Nobody is assigned whom they have not seen.
			foot={
				answer && (
					<View style={styles.foot}>
						<CommonButton
							title={getString("yes_assign") || "yes, assign a doctor"}
							timer={500}
							onPress={() => assign(answer)}
							style={styles.button}
						/>
						<CommonButton
							primary={false}
							title={getString("other_doc") || "Find other doctor"}
							onPress={() => findOther(answer)}
							style={styles.button}
						/>
					</View>
				)
			}
			overlay={busy && <Busy />}
		>
			<View style={styles.proposal}>
				<Offered offer={offer}>
					{({ img, dr_name, general_special, monitor_text, benefit_text }) => (
						<View style={styles.who}>
							{img ? (
								<LinearGradient
									colors={["#2AF598", "#08B3E5"]}
									start={{ x: 0, y: 0 }}
									end={{ x: 1, y: 1 }}
									style={styles.ring}
								>
									<Image source={{ uri: img }} style={styles.photo} />
								</LinearGradient>
							) : (
								<Image
									source={ImageAssets.DefaultUserImg}
									style={styles.ring}
								/>
							)}
							<View style={styles.card}>
								<CText style={styles.name}>{dr_name}</CText>
								<CText style={styles.text}>{general_special}</CText>
							</View>
							<CText style={styles.monitor}>{monitor_text}</CText>
							<CText style={styles.text}>{benefit_text}</CText>
						</View>
					)}
				</Offered>
			</View>
		</SheetPage>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	proposal: { minHeight: 380 },
	who: { alignItems: "center", gap: 16 },
	ring: { width: 152, height: 152, borderRadius: 76, padding: 4 },
	photo: {
		width: 144,
		height: 144,
		borderRadius: 72,
		backgroundColor: colors.white,
	},
	card: {
		alignSelf: "stretch",
		padding: 16,
		borderRadius: 16,
		backgroundColor: colors.purple,
	},
	name: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	text: {
		fontSize: 14.5,
		lineHeight: 24,
		color: colors.txtGrey,
		textAlign: "center",
	},
	monitor: {
		fontSize: 16,
		lineHeight: 27,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	foot: { gap: 12 },
	button: { marginBottom: 0 },
});
