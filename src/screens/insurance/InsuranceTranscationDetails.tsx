import {
	type NavigationProp,
	type RouteProp,
	StackActions,
	useNavigation,
} from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { DragHandle } from "../../components/DragHandle";
import { Loader } from "../../components/Loader";
import { SheetTitle } from "../../components/SheetTitle";
import { TabPages } from "../../components/TabPages";
import type { RouteParams } from "../../navigation/params";
import type {
	InsuranceCardRecord,
	InsuranceHistoryRecord,
} from "../../services/profile";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { ClaimDetails } from "./ClaimDetails";
import { CoverageDetails } from "./CoverageDetails";
import { InsuranceCard, InsuranceRows } from "./InsuranceCard";
import { ExpiryNotice, InsuranceMenu } from "./insuranceParts";
import { TransactionsDetails } from "./TransactionsDetails";
import { useInsuredPerson } from "./useInsuredPerson";
import { useRemoval } from "./useRemoval";

/** The insurance of whoever the Auth store keeps for it: what it covers, and what it has paid. */
export const InsuranceTranscationDetails = observer(
	function InsuranceTranscationDetails({
		route,
	}: {
		route: RouteProp<RouteParams, "InsuranceTranscationDetails">;
	}) {
		const { authentication } = useStores();
		const navigation = useNavigation<NavigationProp<RouteParams>>();
		const insured = useInsuredPerson();
		const { rel_id } = insured();
		const [shown, setCard] = useState<InsuranceCardRecord>();
		const card = rel_id === undefined ? undefined : shown;
		const [begun, setBegun] = useState(false);
		const [showsRows, setShowsRows] = useState(false);
		const [menu, setMenu] = useState(false);

		const { popUpCount, keepsBelow } = route.params ?? {};
		const close = () =>
			navigation.dispatch(StackActions.pop(keepsBelow ? 1 : popUpCount || 1));
		function linkAnother() {
			authentication.setModifydetails(insured());
			navigation.dispatch(StackActions.replace("InsuranceSelectionPage"));
		}

		const ask = useCallback(
			async (type: number) => {
				if (rel_id === undefined) {
					setBegun(true);
					return undefined;
				}
				const { error, response } = await authentication.getInsuranceHistory({
					rel_id,
					type,
				});
				setBegun(true);
				if (error) return undefined;
				if (response?.insuranceData) setCard(response.insuranceData);
				return response ?? {};
			},
			[authentication, rel_id],
		);

		const removal = useRemoval(rel_id, close);

		const page = (
			key: string,
			type: number,
			draw: (record: InsuranceHistoryRecord) => React.ReactNode,
		) => ({
			key,
			title: getString(key),
			render: () => (
				<HistoryPage ask={ask} type={type} relink={linkAnother} draw={draw} />
			),
		});

		return (
			<View style={styles.page}>
				<DragHandle />
				<SheetTitle
					title={
						getString("insurance_coverage_details") ||
						"Insurance Coverage Details"
					}
					wayLabel="close"
					onClose={close}
				/>
				{card && (
					<InsuranceCard
						card={card}
						open={showsRows}
						onToggle={() => setShowsRows(!showsRows)}
						onMenu={() => setMenu(true)}
					/>
				)}
				{showsRows && card ? (
					<InsuranceRows rows={card.insuranceDetails} />
				) : null}
				<View style={[styles.fill, showsRows && styles.hidden]}>
					<TabPages
						barStyle={styles.bar}
						pages={[
							page("coverage", 1, (record) => (
								<CoverageDetails response={record} />
							)),
							page("claims", 2, (record) => <ClaimDetails response={record} />),
							page("transactions", 3, (record) => (
								<TransactionsDetails response={record} />
							)),
						]}
					/>
				</View>
				{!begun && (
					<View style={styles.cover}>
						<AnimatedLoader size={100} />
					</View>
				)}
				<InsuranceMenu
					visible={menu}
					onClose={() => setMenu(false)}
					onLink={linkAnother}
					onRemove={
						card?.isUnlink && removal.ask
							? () => {
									setMenu(false);
									removal.ask?.();
								}
							: undefined
					}
				/>
				{removal.sheet}
			</View>
		);
	},
);

interface HistoryPageProps {
	type: number;
	/** Nothing when the server could not tell. */
	ask: (type: number) => Promise<InsuranceHistoryRecord | undefined>;
	relink: () => void;
	draw: (record: InsuranceHistoryRecord) => React.ReactNode;
}

/** One side of the insurance, asked for when it is first shown. */
function HistoryPage({ type, ask, relink, draw }: HistoryPageProps) {
	const [record, setRecord] = useState<InsuranceHistoryRecord | "failed">();
	const load = useCallback(async () => {
		setRecord(undefined);
		setRecord((await ask(type)) ?? "failed");
	}, [ask, type]);
	useEffect(() => {
		load();
	}, [load]);

	if (!record) return <Loader size="large" />;
	if (record === "failed") return <APIErrorComponent fetchDataAgain={load} />;
	return record.exp_Obj?.img ? (
		<ExpiryNotice notice={record.exp_Obj} onRelink={relink} />
	) : (
		draw(record)
	);
}

const styles = StyleSheet.create({
	page: {
		flex: 1,
		overflow: "hidden",
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: theme.colors.white,
	},
	fill: { flex: 1 },
	hidden: { display: "none" },
	bar: { marginTop: 16 },
	cover: {
		position: "absolute",
		top: 60,
		bottom: 0,
		start: 0,
		end: 0,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.white,
	},
});
