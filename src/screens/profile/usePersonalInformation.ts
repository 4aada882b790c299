import { useCallback, useEffect, useRef, useState } from "react";
import { useLater } from "../../navigation/useLater";
import type { InsuranceDetails, PersonalData } from "../../services/account";
import type { InsuranceCheck } from "../../services/signIn";
import { useStores } from "../../stores/context";
import { useDraft } from "../../stores/useDraft";
import { dayFirst, readDay } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { insurerOf, usePersonPage } from "./usePersonPage";

const say = (text?: string) =>
	TOAST_REF.ShowToastFunction(text || getString("smethngwrng"), 2000);

/** The whole record, as the server saves it. */
export const toForm = (record: PersonalData) => ({
	firstName: record.fn,
	middleName: record.sn,
	lastName: record.ln,
	gnd: record.gnd,
	dob: dayFirst(readDay(record.dob) ?? ""),
	email: record.email,
	provider_code: insurerOf(record),
	identity: record.natio,
	number: record.identity,
	rel_id: record.rel_id,
	phoneNumber: record.ph,
	phoneCode: record.pc,
	blood: record.blood,
});

/** The account holder's own record. Changes stay here until they are saved. */
export function usePersonalInformation(given?: PersonalData) {
	const { authentication, patients } = useStores();
	const later = useLater();
	const [record, setRecord] = useDraft<PersonalData>(
		"personal information",
		() => (given?.rel_id ? given : (authentication.personalData ?? {})),
	);
	const [failed, setFailed] = useState(false);
	const [saving, setSaving] = useState(false);
	const [fault, setFault] = useState("");
	const known = Boolean(record.rel_id);

	const load = useCallback(async () => {
		setFailed(false);
		const { error, response } = await authentication.getProfile();
		if (!error && response?.personal.rel_id) setRecord(response.personal);
		else setFailed(true);
	}, [authentication, setRecord]);
	const begun = useRef(known);
	useEffect(() => {
		if (!begun.current) load();
		begun.current = true;
	}, [load]);

	const change = useCallback(
		(fields: PersonalData) => setRecord((before) => ({ ...before, ...fields })),
		[setRecord],
	);

	const page = usePersonPage(record, change, (insurance) => {
		const holder = {
			...authentication.personalData,
			isInsurance: true,
			provider_code: record.provider_code,
		};
		authentication.setPersonalData(holder);
		authentication.setInsuranceData(insurance as InsuranceDetails);
		authentication.setModifydetails(holder);
	});

	async function save() {
		if (!known || saving || page.leaving) return;
		if (!record.blood) {
			const missing = getString("please_select_bg");
			setFault(missing);
			return say(missing);
		}
		setSaving(true);
		const { error, message, status, data } =
			await authentication.personalDetails(toForm(record));
		setSaving(false);
		if (error || status !== 1000) return say(message);

		const saved = authentication.personalInfoRequestBody({ personal: record });
		if (saved) patients.replacePatient(saved);
		const { insurance } = (data ?? {}) as { insurance?: InsuranceCheck };
		if (page.report(insurance)) return;
		later(1000, () =>
			TOAST_REF.ShowToastFunction(message, 2000, "bottom", true),
		);
		page.leave(2000);
	}

	const state: "loading" | "failed" | "shown" = known
		? "shown"
		: failed
			? "failed"
			: "loading";
	return {
		record,
		state,
		load,
		change,
		fault,
		chooseBlood({ id, name }: { id?: string | number; name?: string }) {
			change({ blood: String(id), blood_type: name });
			setFault("");
		},
		save,
		saving: saving || page.leaving,
		page,
	};
}
