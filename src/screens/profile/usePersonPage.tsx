import {
	StackActions,
	useFocusEffect,
	useNavigation,
} from "@react-navigation/native";
import { useCallback, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { navigate } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { readDay } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { InsuranceErrorModels } from "../insurance/InsuranceErrorModels";
import { keepInsured, present } from "../insurance/link";
import { useMembershipCheck } from "../insurance/useMembershipCheck";
import { ErrorModal } from "./ErrorModal";

/** Naming an insurer asks for a link, and one that does not insure the person would refuse each save anew. */
export const insurerOf = (person: RelativeRecord) =>
	person.isInsurance && !person.is_expiry ? person.provider_code : undefined;

/** What the pages of the account holder and of a relative share: the identity check, the insurance, and leaving once. */
export function usePersonPage(
	record: RelativeRecord,
	change: (fields: RelativeRecord) => void,
	/** An insurance was linked to the person. */
	linked: (insurance: object) => void,
) {
	const stores = useStores();
	const { authentication } = stores;
	const navigation = useNavigation();
	const later = useLater();
	const [refusal, setRefusal] = useState<{ title?: string; desc?: string }>();
	const [leaving, setLeaving] = useState(false);
	const left = useRef(false);
	const known = Boolean(record.rel_id);

	/** Once: a second step back would close the screen beneath as well. */
	function leave(delay: number) {
		if (left.current) return;
		left.current = true;
		setLeaving(true);
		later(delay, () => {
			if (navigation.canGoBack()) navigation.dispatch(StackActions.pop());
		});
	}

	const membership = useMembershipCheck(
		{
			rel_id: record.rel_id,
			identity: record.identity,
			prov_code: record.provider_code,
		},
		(insurance) => {
			linked(insurance);
			membership.show("success");
			later(800, () => {
				membership.close();
				navigate("InsuranceTranscationDetails", { popUpCount: 3 });
			});
		},
	);

	// Linked, removed or corrected on the pages above: the next save here must not undo it.
	const { rel_id } = record;
	const away = useRef(false);
	useFocusEffect(
		useCallback(() => {
			if (!away.current) return;
			away.current = false;
			const edited = authentication.getModifyDetails;
			if (!sameId(edited.rel_id, rel_id)) return;
			const { fn, sn, ln, gnd, dob, age, natio, identity } = edited;
			const { isInsurance, is_expiry, provider_code, provider_name } = edited;
			change(
				present({
					...{ fn, sn, ln, gnd, dob, age, natio, identity },
					...{ isInsurance, is_expiry, provider_code, provider_name },
				}),
			);
		}, [authentication, change, rel_id]),
	);

	async function confirmIdentity() {
		if (!known) return;
		membership.show("loader");
		const { error, message, desc, response } =
			await authentication.yakkenVerify({
				identity: record.identity,
				dob: readDay(record.dob) ?? "",
				rel_id: record.rel_id,
			});
		membership.close();
		if (error) return setRefusal({ title: desc, desc: message });
		if (!response?.first_name)
			return setRefusal({ desc: getString("smethngwrng") });
		const confirmed = present({
			rel_id: record.rel_id,
			identity: record.identity,
			fn: response.first_name,
			sn: response.sn,
			ln: response.last_name,
			ar_name: [
				response.first_name_ar,
				response.second_name_ar,
				response.last_name_ar,
			]
				.filter(Boolean)
				.join(" ")
				.trim(),
			dob: response.dob,
			gnd: response.gender,
			natio: response.natio_id,
			natio_name: response.natio_name,
			is_yakeen: true,
		});
		keepInsured(stores, confirmed);
		// The page stays below: what was changed on it is not saved yet.
		change(confirmed);
		later(0, () =>
			navigate("YakeenDetailsModal", {
				details: { ...record, ...confirmed, sn: "" },
			}),
		);
	}

	function openInsurance() {
		if (!known) return;
		away.current = true;
		authentication.setModifydetails(record);
		if (record.isInsurance)
			navigate("InsuranceTranscationDetails", {
				popUpCount: 3,
				keepsBelow: true,
			});
		else navigate("InsuranceSelectionPage");
	}

	return {
		leave,
		leaving,
		confirmIdentity,
		openInsurance,
		/** Whether an insurance is still open after a save: its sheet then shows why. */
		report: membership.report,
		/** They stand somewhere on the page. */
		sheets: (
			<>
				<ErrorModal
					isYakeenVerify
					showTryAgain
					showErrorModal={refusal !== undefined}
					{...refusal}
					tryagain={() => setRefusal(undefined)}
					dismissModel={() => setRefusal(undefined)}
				/>
				{membership.view !== undefined && (
					<InsuranceErrorModels
						{...membership.sheet}
						title={getString("verify_info") || "Verifying personal information"}
						modalHeight={styles.status}
						navigateBack={() => {
							if (membership.view === "success") return;
							membership.close();
							leave(700);
						}}
						modifyScreen={membership.close}
						dismissModel={membership.close}
					/>
				)}
			</>
		),
	};
}

const styles = StyleSheet.create({ status: { minHeight: 100 } });
