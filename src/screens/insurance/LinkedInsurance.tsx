import {
	type NavigationProp,
	type RouteProp,
	StackActions,
	useNavigation,
} from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { DragHandle } from "../../components/DragHandle";
import { TalvoIcon } from "../../components/icons";
import { SheetTitle } from "../../components/SheetTitle";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import type { InsuranceCardRecord } from "../../services/profile";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { InsuranceRows } from "./InsuranceCard";
import { InsuranceMenu } from "./insuranceParts";
import { useInsuredPerson } from "./useInsuredPerson";
import { useRemoval } from "./useRemoval";

/** Everything that a linked insurance says, and what can be done with it. */
const LinkedInsurance = observer(function LinkedInsurance({
	card: shown = {},
	rows,
	removable,
	/** So many pages close with the header's cross, and once it is removed. */
	closes = 1,
	closesOnceRemoved = 1,
	isfromMedical,
}: {
	card?: InsuranceCardRecord;
	rows: InsuranceCardRecord["insuranceDetails"];
	removable?: boolean;
	closes?: number;
	closesOnceRemoved?: number;
	isfromMedical?: true;
}) {
	const { authentication } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const insured = useInsuredPerson();
	const { rel_id } = insured();
	const [menu, setMenu] = useState(false);
	const pop = (count: number) =>
		navigation.canGoBack()
			? navigation.dispatch(StackActions.pop(count))
			: leaveToTabs(navigation);
	const removal = useRemoval(rel_id, () => pop(closesOnceRemoved));
	const card = rel_id === undefined ? {} : shown;
	return (
		<View style={styles.page}>
			<Image
				source={ImageAssets.LinkinsuranceBG}
				resizeMode="cover"
				style={styles.picture}
			/>
			<DragHandle />
			<SheetTitle
				title={
					getString("insurance_coverage_details") ||
					"Insurance Coverage Details"
				}
				wayLabel="close"
				onClose={() => pop(closes)}
			/>
			<View style={styles.line}>
				{card.img ? (
					<Image
						source={{ uri: card.img }}
						resizeMode="contain"
						style={styles.logo}
					/>
				) : null}
				<View style={styles.fill}>
					<CText style={styles.number}>
						{card.IDNumber ? isolated(`#${card.IDNumber}`) : ""}
					</CText>
				</View>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("more")}
					onPress={() => setMenu(true)}
					style={styles.tool}
				>
					<TalvoIcon name="moreIcon" width={22} height={22} />
				</Pressable>
			</View>
			{rel_id !== undefined && (
				<View style={styles.rows}>
					<InsuranceRows rows={rows} />
				</View>
			)}
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("hide_details")}
				onPress={() => pop(1)}
				style={[styles.tool, styles.eye]}
			>
				<TalvoIcon name="closeEyeIcon" width={24} height={24} />
			</Pressable>
			<InsuranceMenu
				visible={menu}
				onClose={() => setMenu(false)}
				onLink={() => {
					authentication.setModifydetails(insured());
					navigation.dispatch(
						StackActions.replace(
							"InsuranceSelectionPage",
							isfromMedical && { isfromMedical },
						),
					);
				}}
				onRemove={
					removable && removal.ask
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
});

/** The card that it was opened with. */
export function LinkInsuranceDetails({
	route: { params },
}: {
	route: RouteProp<RouteParams, "LinkInsuranceDetails">;
}) {
	const { insuranceDet, popUpCount } = params ?? {};
	return (
		<LinkedInsurance
			card={insuranceDet}
			rows={insuranceDet?.insuranceDetails}
			removable={insuranceDet && insuranceDet.isUnlink !== false}
			closesOnceRemoved={popUpCount || 2}
		/>
	);
}

/** What stands behind the card of the approvals page. */
export function InsuranceMoreDetails({
	route: { params },
}: {
	route: RouteProp<RouteParams, "InsuranceMoreDetails">;
}) {
	const navigation = useNavigation();
	const { insuranceData, popUpCount } = params ?? {};
	const known = Boolean(insuranceData);
	useEffect(() => {
		if (!known) leaveToTabs(navigation);
	}, [known, navigation]);
	if (!insuranceData) return null;
	return (
		<LinkedInsurance
			isfromMedical
			card={insuranceData.insurance}
			rows={insuranceData.moreDetails}
			removable={insuranceData.insurance?.isUnlink === true}
			closes={popUpCount || 1}
		/>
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
	picture: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
	fill: { flex: 1 },
	line: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		marginHorizontal: 20,
		marginTop: 12,
	},
	logo: { width: 48, height: 48, borderRadius: 10 },
	number: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	tool: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 22,
		backgroundColor: theme.colors.white,
	},
	rows: {
		flexShrink: 1,
		margin: 18,
		borderRadius: 16,
		backgroundColor: theme.colors.white,
		boxShadow: "0 2px 10px rgba(0, 32, 75, 0.08)",
	},
	eye: {
		alignSelf: "center",
		marginBottom: 24,
		backgroundColor: theme.colors.primary,
		boxShadow: "0 2px 10px rgba(0, 32, 75, 0.12)",
	},
});
