import { StackActions, useNavigation } from "@react-navigation/native";
import { useCallback, useEffect, useRef, useState } from "react";
import { navigate } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import type { RelativeRecord } from "../../services/account";
import type { PatientForm } from "../../services/family";
import type { SavedMember } from "../../services/signIn";
import { useStores } from "../../stores/context";
import { CODE_SENT } from "../../stores/patients";
import { useDraft } from "../../stores/useDraft";
import { LOG_EVENT } from "../../utility/analytics";
import { dayFirst, readDay } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { useMembershipCheck } from "../insurance/useMembershipCheck";
import { isMinor } from "./HolderPhone";

const say = (text?: string) => TOAST_REF.ShowToastFunction(text, 2000);

/** One member of the family: loaded, confirmed, changed and removed. Changes stay here until they are saved. */
export function useRelative(rel_id?: string) {
	const { authentication, common, patients } = useStores();
	const navigation = useNavigation();
	const later = useLater();
	const [record, setRecord] = useDraft<RelativeRecord>(
		`relative ${rel_id}`,
		() => ({}),
	);
	const [state, setState] = useState<"loading" | "failed" | "shown">(() =>
		record.rel_id ? "shown" : "loading",
	);
	const [busy, setBusy] = useState(false);
	const [coded, setCoded] = useState<PatientForm>();
	const [refusal, setRefusal] = useState<{ title?: string; desc?: string }>();
	const [faults, setFaults] = useState({ blood: "", phone: "" });
	const left = useRef(false);
	const known = Boolean(record.rel_id);
	const minor = isMinor(record.age);

	const load = useCallback(async () => {
		setState("loading");
		const { error, message, response } =
			await authentication.getRelativeDetails({ rel_id });
		if (error) TOAST_REF.ShowToastFunction(message, 2000, "top");
		if (!error && response) setRecord(response);
		setState(!error && response ? "shown" : "failed");
	}, [authentication, rel_id, setRecord]);
	const begun = useRef(state === "shown");
	useEffect(() => {
		if (!begun.current) load();
		begun.current = true;
	}, [load]);

	const change = useCallback(
		(fields: RelativeRecord) =>
			setRecord((before) => ({ ...before, ...fields })),
		[setRecord],
	);

	/** Once: a second step back would close the screen beneath as well. */
	function leave(delay: number) {
		if (left.current) return;
		left.current = true;
		setBusy(true);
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
		() => {
			authentication.setModifydetails(record);
			patients.replacePatient(record);
			membership.show("success");
			later(800, () => {
				membership.close();
				navigate("InsuranceTranscationDetails", { popUpCount: 3 });
			});
		},
	);

	function form(): PatientForm {
		const holder = authentication.personalData;
		return {
			fn: record.fn,
			ln: record.ln,
			sn: record.sn,
			relation: record.id,
			empc: minor ? holder?.pc : record.empc,
			emph: minor ? holder?.ph : record.emph,
			gnd: record.gnd,
			age: String(record.age ?? ""),
			dob: dayFirst(readDay(record.dob) ?? ""),
			rel_id: record.rel_id,
			natio: record.natio,
			identity: record.identity,
			isEdit: 1,
			provider_code: record.provider_code,
			blood: record.blood,
		};
	}

	async function save() {
		if (!known || busy) return;
		if (!record.blood) {
			const blood = getString("please_select_bg");
			setFaults((before) => ({ ...before, blood }));
			return say(blood);
		}
		if (!minor && !record.emph) {
			const phone = getString("please_enter_ph_num");
			return setFaults((before) => ({ ...before, phone }));
		}
		const changed = form();
		setBusy(true);
		const { error, desc, data } = await patients.addPatient(changed);
		setBusy(false);
		if (error) return say(desc);
		if (data?.status === CODE_SENT)
			return setCoded({ ...changed, dob: readDay(record.dob) ?? "" });
		if (saved(data?.data)) say(data?.desc);
	}

	/** The server has the changes. Answers whether that is all: an insurance may still be open. */
	function saved(answer?: SavedMember): boolean {
		authentication.setRefreshPage(true);
		patients.replacePatient(record);
		common.setMedicalRefreshPage(false);
		if (membership.report(answer?.insurance)) return false;
		leave(0);
		return true;
	}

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
		patients.setRefreshPatientStatus(true);
		authentication.setRefreshPage(true);
		const details: RelativeRecord = {
			...record,
			fn: response?.first_name,
			sn: "",
			ln: response?.last_name,
			ar_name: [
				response?.first_name_ar,
				response?.second_name_ar,
				response?.last_name_ar,
			]
				.filter(Boolean)
				.join(" "),
			dob: response?.dob,
			gnd: response?.gender,
			natio_name: response?.natio_name,
		};
		if (navigation.isFocused())
			navigation.dispatch(
				StackActions.replace("YakeenDetailsModal", { details }),
			);
	}

	async function remove() {
		setBusy(true);
		LOG_EVENT("event_remove_patient", { relation_id: record.rel_id });
		const { error, data, desc } = await patients.removePatient({
			rel_id: record.rel_id,
		});
		setBusy(false);
		if (error) return say(desc);
		patients.forgetPatient(record.rel_id);
		authentication.setRefreshPage(true);
		TOAST_REF.ShowToastFunction(data?.desc, 2000, "bottom", true);
		leave(200);
	}

	function openInsurance() {
		if (!known) return;
		authentication.setModifydetails(record);
		if (record.isInsurance)
			navigate("InsuranceTranscationDetails", { popUpCount: 3 });
		else navigate("InsuranceSelectionPage", { isfromLink: true });
	}

	return {
		record,
		minor,
		state,
		load,
		busy,
		faults,
		change,
		choose(
			kind: "relation" | "blood",
			{ id, name }: { id: string; name?: string },
		) {
			if (kind === "relation") return change({ id, rel_name: name });
			change({ blood: id, blood_type: name });
			setFaults((before) => ({ ...before, blood: "" }));
		},
		setPhone(empc: string, emph: string) {
			change({ empc, emph });
			setFaults((before) => ({ ...before, phone: "" }));
		},
		save,
		confirmIdentity,
		remove,
		openInsurance,
		code: coded && {
			phone: { pc: coded.empc, ph: coded.emph },
			person: coded as Record<string, unknown>,
			onSuccess(
				status: number | boolean | undefined,
				message?: string,
				response?: SavedMember,
			) {
				setCoded(undefined);
				if (status !== 1000) return;
				say(message);
				saved(response);
			},
			onResend: save,
			onClose: () => setCoded(undefined),
		},
		refusal: {
			showErrorModal: refusal !== undefined,
			...refusal,
			tryagain: () => setRefusal(undefined),
			dismissModel: () => setRefusal(undefined),
		},
		status: {
			...membership.sheet,
			navigateBack() {
				if (membership.view === "success") return;
				membership.close();
				leave(700);
			},
			modifyScreen: membership.close,
			dismissModel: membership.close,
		},
	};
}
