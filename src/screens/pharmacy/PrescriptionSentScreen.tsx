import type { StackNavigationProp } from "@react-navigation/stack";
import { useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { copyText } from "../../components/copyText";
import { DragHandle } from "../../components/DragHandle";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import type { RouteParams } from "../../navigation/params";
import { goBackBy, toHome } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import type { SentPrescription } from "../../services/pharmacy";
import { useStores } from "../../stores/context";
import { loadFamily } from "../../stores/loadFamily";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { leaveBooking } from "../payment/leaveBooking";
import { look } from "./styles";

/** A pharmacy has a prescription now. */
export function PrescriptionSentScreen({
	navigation,
	route: { params = {} },
}: {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: { response?: SentPrescription; fromAppnt?: boolean } };
}) {
	const stores = useStores();
	const { patients } = stores;
	const { title, order_id, desc } = params.response ?? {};
	const [busy, setBusy] = useState(false);
	const leaving = useRef(false);
	const later = useLater();

	function home() {
		if (busy) return;
		leaveBooking(stores);
		toHome(navigation);
	}

	/** From an appointment there is no list below: it opens with the holder's own. */
	async function openList(): Promise<string | undefined> {
		const { error, message, myself, everyone } = await loadFamily(stores);
		if (error) return message ?? "";
		patients.setSelectedPatientStore(myself);
		later(400, () =>
			navigation.navigate("MedicinePrescriptions", {
				patientList: everyone,
				selectedPatient: myself,
				fromAppnt: true,
			}),
		);
		return undefined;
	}

	async function prescriptions() {
		if (leaving.current) return;
		if (!params.fromAppnt) return goBackBy(navigation, 2);
		leaving.current = true;
		setBusy(true);
		const failure = await openList();
		leaving.current = false;
		setBusy(false);
		if (failure !== undefined)
			TOAST_REF.ShowToastFunction(failure || undefined, 2000);
	}

	return (
		<View style={styles.page}>
			<DragHandle />
			<ScrollView contentContainerStyle={styles.middle}>
				<IKON name="confirmationCircleIcon" width={65} height={65} />
				<CText accessibilityRole="header" style={styles.title}>
					{title}
				</CText>
				{order_id !== undefined && (
					<View style={styles.order}>
						<CText style={styles.number}>{order_id}</CText>
						<Pressable
							accessibilityRole="button"
							accessibilityLabel={getString("copy")}
							hitSlop={10}
							onPress={() =>
								copyText(order_id, getString("copied") || "Copied")
							}
							style={({ pressed }) => [styles.copy, pressed && look.pressed]}
						>
							<IKON name="newCopyIcon" width={18} height={18} />
						</Pressable>
					</View>
				)}
				<CText style={[look.text, look.centred]}>{desc}</CText>
			</ScrollView>
			<View style={[look.buttons, styles.foot]}>
				<CommonButton
					primary={false}
					title={getString("home")}
					onPress={home}
					style={look.button}
				/>
				<CommonButton
					title={getString("pres_cription")}
					onPress={prescriptions}
					style={look.button}
				/>
			</View>
			{busy && <Loader size="large" />}
		</View>
	);
}

const styles = StyleSheet.create({
	page: {
		flex: 1,
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: theme.colors.white,
	},
	middle: {
		flexGrow: 1,
		alignItems: "center",
		justifyContent: "center",
		gap: 16,
		padding: 32,
	},
	title: {
		fontSize: 20,
		lineHeight: 32,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	order: {
		flexDirection: "row",
		alignItems: "center",
		gap: 14,
		paddingVertical: 10,
		paddingHorizontal: 20,
		borderRadius: 14,
		backgroundColor: theme.colors.lightGreen,
	},
	number: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.goodNews,
	},
	copy: {
		width: 36,
		height: 36,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 18,
		backgroundColor: theme.colors.white,
	},
	foot: { padding: 20 },
});
