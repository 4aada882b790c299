import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useCallback, useRef, useState } from "react";
import { FlatList, Pressable, StyleSheet, View } from "react-native";
import { APIErrorComponent } from "../../../components/APIErrorComponent";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Loader } from "../../../components/Loader";
import { NextPage } from "../../../components/lists/NextPage";
import type { RouteParams } from "../../../navigation/params";
import { leaveToTabs, toHome } from "../../../navigation/service";
import { useBackPress } from "../../../navigation/useBackPress";
import { useChanges } from "../../../navigation/useChanges";
import type { PharmacyOrder } from "../../../services/pharmacy";
import { useStores } from "../../../stores/context";
import { openOrder } from "../../../stores/pharmacyOrder";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { OrderFrame } from "../OrderFrame";
import { line, look } from "../styles";
import { createOrders, type Kind } from "./createOrders";
import { FilterModel } from "./FilterModel";
import { OrderItem } from "./OrderItem";

const tabs: { kind: Kind; title: string }[] = [
	{ kind: "new", title: "new_order" },
	{ kind: "previous", title: "previous" },
];

const open = (order: PharmacyOrder) =>
	openOrder(order, { fromDashboard: false });

/** Every prescription of the family, with the order that it has become. */
export const PrescriptionOrders = observer(function PrescriptionOrders({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const stores = useStores();
	const { authentication, bookings, common, pharmacy } = stores;
	const [orders] = useState(() => createOrders(stores));
	const [filters, setFilters] = useState(false);
	const begun = useRef(false);

	useFocusEffect(
		useCallback(() => {
			let inFront = true;
			authentication.validateToken.then((signedIn) => {
				if (!inFront) return;
				if (!signedIn) {
					common.navigationScreen = "PrescriptionOrders";
					return navigation.replace("AuthFlow");
				}
				if (begun.current && !pharmacy.isRefreshPage) return;
				begun.current = true;
				pharmacy.setRefreshPage(false);
				orders.kind = "new";
				orders.renew();
			});
			return () => {
				inFront = false;
			};
		}, [authentication, common, navigation, orders, pharmacy]),
	);

	function leave() {
		if (!pharmacy.isFromConfirm) return leaveToTabs(navigation);
		pharmacy.setIsFromConfirm(false);
		bookings.setAppointmentListStatus(true);
		toHome(navigation, "AppointmentScreen");
	}
	useBackPress(leave);
	useChanges(
		["orders"],
		// It may be about to begin anew.
		(back) => (back && pharmacy.isRefreshPage) || orders.update(),
	);

	return (
		<OrderFrame
			title={getString("pres_order")}
			onBack={leave}
			rightBtn="filter"
			rightOnPress={() => setFilters(true)}
		>
			<View accessibilityRole="tablist" style={styles.bar}>
				{tabs.map(({ kind, title }) => {
					const selected = kind === orders.kind;
					return (
						<Pressable
							key={kind}
							accessibilityRole="tab"
							aria-selected={selected}
							onPress={() => selected || orders.show(kind)}
							style={styles.tab}
						>
							<CText style={[styles.label, selected && styles.chosen]}>
								{getString(title)}
							</CText>
							<View style={[styles.mark, selected && styles.shown]} />
						</Pressable>
					);
				})}
			</View>
			{orders.loading ? (
				<View style={look.fill}>
					<Loader size="large" />
				</View>
			) : orders.failed ? (
				<APIErrorComponent
					message={orders.failure}
					fetchDataAgain={orders.renew}
				/>
			) : (
				<FlatList
					key={orders.kind}
					data={orders.rows}
					keyExtractor={({ prescription_id, order_id }, at) =>
						`${prescription_id ?? at}-${order_id ?? ""}`
					}
					renderItem={({ item }) => <OrderItem item={item} onPress={open} />}
					onEndReached={orders.more}
					onEndReachedThreshold={0.1}
					showsVerticalScrollIndicator={false}
					style={styles.list}
					contentContainerStyle={[look.scroll, styles.rows]}
					ListEmptyComponent={
						<View style={styles.empty}>
							<IKON name="noappointments" width={80} height={80} />
							<CText style={[look.text, look.centred]}>
								{getString("Noprescription")}
							</CText>
						</View>
					}
					ListFooterComponent={<NextPage loading={orders.loadingMore} />}
				/>
			)}
			<FilterModel
				patients={orders.patients}
				selected={orders.patient}
				showModel={filters}
				onDismiss={() => setFilters(false)}
				onApply={(patient) => {
					setFilters(false);
					orders.narrow(patient);
				}}
				onClear={() => {
					setFilters(false);
					if (orders.patient) orders.narrow();
				}}
			/>
		</OrderFrame>
	);
});

const styles = StyleSheet.create({
	bar: {
		flexDirection: "row",
		justifyContent: "center",
		borderBottomWidth: 1,
		borderColor: line,
	},
	tab: { width: 140, minHeight: 48, justifyContent: "flex-end" },
	label: {
		marginBottom: 8,
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.black,
		textAlign: "center",
	},
	chosen: { fontFamily: theme.fontFamily.bold, color: theme.colors.blueText },
	mark: { height: 6, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
	shown: { backgroundColor: theme.colors.primary },
	list: { backgroundColor: theme.colors.aliceBlue },
	rows: { flexGrow: 1 },
	empty: { flex: 1, alignItems: "center", justifyContent: "center", gap: 12 },
});
