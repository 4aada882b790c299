import {
	type NavigationProp,
	type RouteProp,
	StackActions,
	useFocusEffect,
	useNavigation,
} from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { SheetPage } from "../../components/SheetPage";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { dayFirst, readDay } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { InsuranceErrorModels } from "./InsuranceErrorModels";
import { type Insurer, InsurerGrid } from "./InsurerGrid";
import { genderOf, linkInsurance } from "./link";
import { useInsuredPerson } from "./useInsuredPerson";
import { useMembershipCheck } from "./useMembershipCheck";

/** Links the insurance of whoever the Auth store keeps for it. Someone who is registering only chooses. */
export const InsuranceSelectionPage = observer(function InsuranceSelectionPage({
	route,
}: {
	route: RouteProp<RouteParams, "InsuranceSelectionPage">;
}) {
	const stores = useStores();
	const { authentication, patients } = stores;
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const later = useLater();
	const [current, setCurrent] = useState<Insurer>();
	const left = useRef(false);
	/** The insurer that is being asked. */
	const asked = useRef<Insurer>(undefined);
	const { isfromLink, isfromMedical } = route.params ?? {};
	const insured = useInsuredPerson();
	const record = insured();
	const linked = record.isInsurance === true;

	const membership = useMembershipCheck(
		{
			rel_id: record.rel_id,
			identity: record.identity,
			prov_code: current?.id,
		},
		succeed,
	);

	function succeed() {
		membership.show("success");
		later(800, leave);
	}

	function leave() {
		if (left.current) return;
		left.current = true;
		membership.close();
		navigation.dispatch(StackActions.pop(isfromLink ? 2 : 1));
		if (isfromMedical) return;
		authentication.setModifydetails(insured());
		navigation.navigate("InsuranceTranscationDetails");
	}

	async function link() {
		if (!current) return;
		if (authentication.IsFromYakeenNewUser)
			return navigation.navigate("RegisterOtpVerify", {
				providerCode: current.id,
			});

		membership.show("loader");
		if (asked.current) {
			// Its wait was closed, not the request: one person has one insurer.
			setCurrent(asked.current);
			return;
		}
		asked.current = current;
		const person = insured();
		const dob = dayFirst(readDay(person.dob) ?? "");
		const outcome = await linkInsurance(
			stores,
			{
				fn: person.fn,
				sn: person.sn,
				ln: person.ln,
				gnd: genderOf(person.gnd),
				dob,
				natio: person.natio,
				identity: person.identity,
				provider_code: current.id,
				rel_id: person.rel_id,
				saudi_citizen: (person as { saudi_citizen?: unknown }).saudi_citizen,
				isInsurance: false,
			},
			current.name,
			dob,
		);
		asked.current = undefined;
		if (outcome.kind === "refused") {
			membership.close();
			return TOAST_REF.ShowToastFunction(outcome.message, 4000);
		}
		if (outcome.kind === "linked") succeed();
		else membership.report({ status: "ERROR", data: outcome.failure });
	}

	// Corrected details are tried again at once.
	const relink = useRef(link);
	relink.current = link;
	useFocusEffect(
		useCallback(() => {
			if (!authentication.getisModified) return;
			patients.ismodified = true;
			relink.current();
			authentication.setIsmodified(false);
		}, [authentication, patients]),
	);

	return (
		<SheetPage
			title={
				linked
					? getString("update_med_ins") || "Update Medical Insurance"
					: getString("medical_insurance")
			}
			foot={
				<CommonButton
					title={
						linked
							? getString("update_link") || "Update And Link"
							: getString("link")
					}
					disabled={!current}
					onPress={link}
				/>
			}
			overlay={
				<InsuranceErrorModels
					{...membership.sheet}
					modifyScreen={() => {
						membership.close();
						authentication.setModifydetails(insured());
						navigation.navigate("ModifyDetailsScreen");
					}}
					handleback={membership.close}
					navigateBack={() => {
						if (membership.view === "success") return;
						membership.close();
						navigation.dispatch(StackActions.pop(isfromLink ? 2 : 1));
					}}
				/>
			}
		>
			<CText style={styles.text}>
				{getString("link_your_insurance_card_directly")}
			</CText>
			<InsurerGrid chosen={current?.id} onChoose={setCurrent} />
		</SheetPage>
	);
});

const styles = StyleSheet.create({
	text: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
