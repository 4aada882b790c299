import { useCallback, useEffect, useRef, useState } from "react";
import type { RelativeRecord } from "../../services/account";
import type { PatientForm, WholeForm } from "../../services/family";
import type { SavedMember } from "../../services/signIn";
import { CODE_SENT } from "../../stores/authentication/account";
import { useStores } from "../../stores/context";
import { useDraft } from "../../stores/useDraft";
import { LOG_EVENT } from "../../utility/analytics";
import { readDay } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { insurerOf, usePersonPage } from "../profile/usePersonPage";
import { isMinor } from "./HolderPhone";

const say = (text?: string) => TOAST_REF.ShowToastFunction(text, 2000);

/** One member of the family: loaded, confirmed, changed and removed. Changes stay here until they are saved. */
export function useRelative(rel_id?: string) {
	const { authentication, common, patients } = useStores();
	const [record, setRecord] = useDraft<RelativeRecord>(
		`relative ${rel_id}`,
		() => ({}),
	);
	const [state, setState] = useState<"loading" | "failed" | "shown">(() =>
		record.rel_id ? "shown" : "loading",
	);
	const [busy, setBusy] = useState(false);
	const [coded, setCoded] = useState<PatientForm>();
	const [faults, setFaults] = useState({ blood: "", phone: "" });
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

	const page = usePersonPage(record, change, () => {
		const insured = { ...record, isInsurance: true };
		authentication.setModifydetails(insured);
		patients.replacePatient(insured);
	});

	function form() {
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
			dob: readDay(record.dob) ?? "",
			rel_id: record.rel_id,
			natio: record.natio,
			identity: record.identity,
			isEdit: 1 as const,
			provider_code: insurerOf(record),
			blood: record.blood,
		} satisfies WholeForm<"img">;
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
		const { error, message, desc, data } = await patients.addPatient(changed);
		setBusy(false);
		if (error) return say(desc || message);
		if (data?.status === CODE_SENT) return setCoded(changed);
		if (saved(data?.data)) say(data?.desc);
	}

	/** The server has the changes. Answers whether that is all: an insurance may still be open. */
	function saved(answer?: SavedMember): boolean {
		patients.replacePatient(record);
		common.setMedicalRefreshPage(false);
		if (page.report(answer?.insurance)) return false;
		page.leave(0);
		return true;
	}

	async function remove() {
		setBusy(true);
		LOG_EVENT("event_remove_patient", { relation_id: record.rel_id });
		const { error, message, data, desc } = await patients.removePatient({
			rel_id: record.rel_id,
		});
		setBusy(false);
		if (error) return say(desc || message);
		patients.forgetPatient(record.rel_id);
		TOAST_REF.ShowToastFunction(data?.desc, 2000, "bottom", true);
		page.leave(200);
	}

	return {
		record,
		minor,
		state,
		load,
		busy: busy || page.leaving,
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
		remove,
		page,
		code: coded && {
			phone: { pc: coded.empc, ph: coded.emph },
			person: coded,
			onSuccess(
				status: number | boolean | undefined,
				message?: string,
				response?: SavedMember,
			) {
				setCoded(undefined);
				if (status !== 1000) return;
				if (message) say(message);
				saved(response);
			},
			onResend: save,
			onClose: () => setCoded(undefined),
		},
	};
}
