import type { StackNavigationProp } from "@react-navigation/stack";
import { useRef, useState } from "react";
import { FlatList, Pressable, StyleSheet, Text, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { Counter } from "../../components/Counter";
import { CText } from "../../components/CText";
import { LocationModal } from "../../components/LocationModal";
import { Offered, useOffer } from "../../components/Offered";
import { Price } from "../../components/Price";
import { RemoveTestItem } from "../../components/RemoveTestItem";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import type {
	OrderId,
	OrderRequest,
	PharmacyOrder,
	PharmacyPrescription,
	PrescribedDrug,
} from "../../services/pharmacy";
import { useStores } from "../../stores/context";
import { once } from "../../stores/flow";
import { openOrder } from "../../stores/pharmacyOrder";
import { theme } from "../../theme/theme";
import { DELIVERY_MODE, ORDER_STATUS } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { OrderFrame } from "./OrderFrame";
import { deliveryAddress, orderLines, priceOf } from "./order";
import { PrescriptionHead } from "./PrescriptionHead";
import { standingOrder } from "./standingOrder";
import { line, look } from "./styles";

interface PageProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: { pres_id?: OrderId } };
}

/** A prescription that can be ordered. Another one is another page, with counts of its own. */
export const PharmacyPrescriptionDetails = ({
	navigation,
	route: { params: { pres_id = "" } = {} },
}: PageProps) => (
	<Prescription key={pres_id} id={pres_id} navigation={navigation} />
);

function Prescription({
	id,
	navigation,
}: {
	id: OrderId;
	navigation: PageProps["navigation"];
}) {
	const { pharmacy } = useStores();
	const [busy, setBusy] = useState(false);
	const offer = useOffer(() => pharmacy.getPrescriptionDetails({ id }));
	const leave = () => busy || leaveToTabs(navigation);
	useBackPress(leave);

	return (
		<OrderFrame
			title={getString("prescription_details")}
			onBack={leave}
			busy={busy}
		>
			<Offered offer={offer}>
				{(prescription) => (
					<Medicines
						id={id}
						prescription={prescription}
						navigation={navigation}
						setBusy={setBusy}
					/>
				)}
			</Offered>
		</OrderFrame>
	);
}

interface Line extends PrescribedDrug {
	/** Its place in the prescription: two medicines may share a number. */
	at: number;
	count: number;
}

function Medicines({
	id,
	prescription,
	navigation,
	setBusy,
}: {
	id: OrderId;
	prescription: PharmacyPrescription;
	navigation: PageProps["navigation"];
	setBusy: (busy: boolean) => void;
}) {
	const stores = useStores();
	const { pharmacy, talvo } = stores;
	const later = useLater();
	const [drugs, setDrugs] = useState<Line[]>(() =>
		(prescription.drugs ?? []).map((drug, at) => ({
			...drug,
			at,
			count: drug.quantity || 0,
		})),
	);
	const [leaving, setLeaving] = useState<Line>();
	/** How it shall be received; the place is chosen next. */
	const [mode, setMode] = useState("");
	const sending = useRef(false);
	const [orderOnce] = useState(() => once<PharmacyOrder>());
	const { disablePickup, disableDelivery } = prescription;
	const products = orderLines(drugs);

	function remove(confirmed: boolean) {
		setLeaving(undefined);
		if (!confirmed) return;
		const left = drugs.filter((drug) => drug !== leaving);
		setDrugs(left);
		if (!left.length) leaveToTabs(navigation);
	}

	async function order() {
		setMode("");
		if (sending.current) return;
		const address = deliveryAddress(talvo.getLocation);
		if (!address)
			return TOAST_REF.ShowToastFunction(getString("enter_location"), 2000);
		sending.current = true;
		setBusy(true);
		const made = await send(address);
		// A notification may have come over the page: the order's own opens when this one is back.
		later(0, () => {
			sending.current = false;
			setBusy(false);
			if (typeof made === "string")
				return TOAST_REF.ShowToastFunction(made || undefined, 2000);
			openOrder(made, { fromDashboard: false });
			pharmacy.setIsFromDetails(true);
		});
	}

	/** The order, or why there is none. */
	async function send(
		address: OrderRequest["address"],
	): Promise<PharmacyOrder | string> {
		const made = await orderOnce(
			() =>
				pharmacy.creatOrder({
					prescription: id,
					products,
					apnt_id: prescription.apnt_id,
					address,
					mode_of_delivery: mode,
				}),
			() => standingOrder(stores, id),
		);
		if ("found" in made) return made.found as PharmacyOrder;
		const { message, response } = made;
		return response
			? { order_id: response.order_id, status: ORDER_STATUS.REQUESTED }
			: (message ?? "");
	}

	const way = (by: "PICKUP" | "DELIVERY", title: string) => (
		<CommonButton
			primary={by === DELIVERY_MODE.DELIVERY}
			disabled={!products.length}
			title={getString(title)}
			onPress={() => setMode(by)}
			style={look.button}
		/>
	);

	return (
		<>
			<FlatList
				data={drugs}
				keyExtractor={({ at }) => String(at)}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={look.scroll}
				ListHeaderComponent={
					<>
						<PrescriptionHead prescription={prescription} />
						<View style={[look.row, styles.caption]}>
							<View style={look.fill}>
								<CText accessibilityRole="header" style={look.title}>
									{getString("diag_details")}
								</CText>
							</View>
							<Pressable
								accessibilityRole="link"
								hitSlop={12}
								onPress={() =>
									navigation.navigate("ViewPrescriptionDetails", {
										details: prescription,
									})
								}
							>
								<CText style={[look.link, styles.underlined]}>
									{getString("view_prescription")}
								</CText>
							</Pressable>
						</View>
					</>
				}
				renderItem={({ item }) => (
					<Medicine
						drug={item}
						onRemove={() => setLeaving(item)}
						onCount={(count) =>
							setDrugs((all) =>
								all.map((drug) =>
									drug.at === item.at ? { ...drug, count } : drug,
								),
							)
						}
					/>
				)}
			/>
			<View style={look.foot}>
				<CText style={look.name}>
					{getString(
						disablePickup && disableDelivery
							? "take_to_pharmacy"
							: "choose_delivery_mode",
					)}
				</CText>
				<View style={look.buttons}>
					{!disablePickup && way("PICKUP", "pickup")}
					{!disableDelivery && way("DELIVERY", "delivery")}
				</View>
			</View>
			{leaving && <RemoveTestItem isForDrug removeItem={remove} />}
			<LocationModal
				isLocation={mode !== ""}
				onBackClick={() => setMode("")}
				onLocationConfirm={order}
			/>
		</>
	);
}

const Medicine = ({
	drug,
	onCount,
	onRemove,
}: {
	drug: Line;
	onCount: (count: number) => void;
	onRemove: () => void;
}) => (
	<View style={[look.card, styles.medicine]}>
		<View style={look.fill}>
			<CText style={look.name}>{drug.drug_nm}</CText>
		</View>
		<View style={styles.end}>
			<View style={[look.row, styles.price]}>
				<Text allowFontScaling={false} style={look.text}>
					{getString("price")} :
				</Text>
				<Price
					value={priceOf(drug)}
					currency={drug.currency}
					style={styles.amount}
					size={15}
				/>
			</View>
			<Counter
				of={drug.drug_nm}
				start={drug.count}
				min={0}
				max={drug.quantity || 0}
				shouldCountUpdate
				showRemoveAlert={onRemove}
				onChange={onCount}
			/>
		</View>
	</View>
);

const styles = StyleSheet.create({
	caption: { marginTop: 16 },
	underlined: { textDecorationLine: "underline" },
	medicine: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		borderColor: line,
	},
	end: { alignItems: "flex-end", gap: 8 },
	price: { gap: 6 },
	amount: {
		fontSize: 15,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
});
