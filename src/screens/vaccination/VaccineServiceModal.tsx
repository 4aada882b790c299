import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { Counter } from "../../components/Counter";
import { CText } from "../../components/CText";
import { InstructionsList } from "../../components/InstructionsList";
import { IKON } from "../../components/icons";
import { ItemPrice } from "../../components/LabFlow/ItemPrice";
import { Loader } from "../../components/Loader";
import { useOffer } from "../../components/Offered";
import { RetryNote } from "../../components/RetryNote";
import { Sheet } from "../../components/Sheet";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { SelectionItem } from "../../services/bookings";
import type { Stores } from "../../stores";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType, USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";

interface Vaccine extends SelectionItem {
	tsk_nm?: string;
	fee?: { val?: number; tst_price?: string };
	starting_price?: string;
	desc?: string;
	tst_inst?: string[];
}

interface VaccineServiceModalProps {
	isVisible: boolean;
	onClose: () => void;
	/** With it the owner asks for the place before the booking goes on. */
	noMap?: boolean;
	onShowMap?: (
		item: Vaccine,
		selection: SelectionItem,
		isFromAppointment: boolean,
	) => void;
	nextScreen?: (route: "CommonPatientDetails" | "SearchResults") => void;
	/** More of it, for a visit that is booked already. */
	isFromAppointment?: boolean;
	vaccineRequest?: { eid?: string; prd_id?: string };
}

async function loadVaccine(
	{ bookings, talvo }: Stores,
	request?: VaccineServiceModalProps["vaccineRequest"],
) {
	const { error, message, response } = request
		? await bookings.apptFollowupMultiLabTechApi(request)
		: await bookings.getNurseTaskList({
				utid: USER_TYPE.NURSE,
				prd_id: bookings.productId,
				...talvo.coordinates,
			});
	if (error) return { error, message };
	const { tasksList, data } = (response ?? {}) as {
		tasksList?: Vaccine[];
		data?: Vaccine[];
	};
	const [first] = (request ? tasksList : data) ?? [];
	return { error, response: first?.tsk_id ? { vaccine: first } : {} };
}

/** A vaccine that a nurse gives at home, and for how many. */
export const VaccineServiceModal = observer(function VaccineServiceModal({
	isVisible,
	onClose,
	noMap,
	onShowMap,
	nextScreen,
	isFromAppointment = false,
	vaccineRequest,
}: VaccineServiceModalProps) {
	const stores = useStores();
	const { height } = useWindow();
	const offer = useOffer<{ vaccine?: Vaccine }>(() =>
		loadVaccine(stores, isFromAppointment ? vaccineRequest : undefined),
	);
	const vaccine = offer.answer?.vaccine;
	const [count, setCount] = useState(1);

	function select() {
		if (!vaccine) return;
		const { bookings } = stores;
		const item = { ...vaccine, count };
		const selection = { tsk_id: vaccine.tsk_id, count };
		if (!noMap) bookings.setKind(ServicesType.COVID_VACCINE);
		bookings.setSelectedIds([selection]);
		bookings.setCovidVaccineList([item], count);
		if (noMap) onShowMap?.(item, selection, isFromAppointment);
		else
			nextScreen?.(
				isFromAppointment ? "CommonPatientDetails" : "SearchResults",
			);
	}

	const close = (
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={getString("close")}
			hitSlop={12}
			onPress={onClose}
			style={styles.close}
		>
			<IKON name="CloseIcon" width={20} height={20} />
		</Pressable>
	);
	return (
		<Sheet
			visible={isVisible}
			place="center"
			closesBy={[]}
			frameStyle={styles.frame}
			style={styles.card}
		>
			{offer.loading && <Loader size="large" />}
			{!offer.loading && !vaccine && (
				<>
					{close}
					{offer.answer ? (
						<CText style={styles.name}>{getString("no_result")}</CText>
					) : (
						<RetryNote message={offer.message} again={offer.again} />
					)}
				</>
			)}
			{vaccine && (
				<>
					<View style={styles.row}>
						<View style={styles.tile}>
							<IKON
								name="vaccinationIKon"
								width={25}
								height={25}
								fill={theme.colors.primary}
							/>
						</View>
						<View style={styles.fill}>
							<CText accessibilityRole="header" style={styles.name}>
								{vaccine.tsk_nm}
							</CText>
							<ItemPrice
								item={vaccine}
								count={count}
								style={vaccine.fee ? styles.price : styles.text}
							/>
						</View>
						{close}
					</View>
					<ScrollView
						style={[styles.page, { maxHeight: height / 2.5 }]}
						contentContainerStyle={styles.texts}
					>
						<CText style={styles.text}>{vaccine.desc}</CText>
						<InstructionsList
							title={getString("instructions")}
							instructions={vaccine.tst_inst}
						/>
					</ScrollView>
					<View style={[styles.row, styles.choice]}>
						<View style={styles.people}>
							<CText style={styles.text}>
								{getString("nmbr_of_person") || "Number of person"}
							</CText>
							<Counter start={1} min={0} max={10} onChange={setCount} />
						</View>
						<CommonButton
							title={getString("select")}
							disabled={count === 0}
							onPress={select}
							style={styles.button}
						/>
					</View>
				</>
			)}
		</Sheet>
	);
});

const styles = StyleSheet.create({
	frame: { margin: 15 },
	card: { minHeight: 200, padding: 18 },
	fill: { flex: 1 },
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	choice: { alignItems: "flex-end", justifyContent: "space-between" },
	people: { flexShrink: 1, gap: 8 },
	close: { alignSelf: "flex-start", marginStart: "auto" },
	tile: {
		padding: 10,
		borderRadius: 12,
		backgroundColor: theme.colors.purple,
	},
	name: {
		fontSize: theme.fonts.font13,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	price: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	page: { flexGrow: 0, marginVertical: 14 },
	texts: { gap: 12 },
	text: {
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	button: { flexGrow: 1, maxWidth: 140, marginBottom: 0 },
});
