import { StackActions, useNavigation } from "@react-navigation/native";
import { useRef, useState } from "react";
import { COUNTRY_CODES } from "../../components/phone/countryCodes";
import { useLater } from "../../navigation/useLater";
import type { PatientForm } from "../../services/family";
import type { SavedMember } from "../../services/signIn";
import { CODE_SENT } from "../../stores/authentication/account";
import { useStores } from "../../stores/context";
import { useDraft } from "../../stores/useDraft";
import { LOG_EVENT } from "../../utility/analytics";
import { dayFirstToIso } from "../../utility/dates";
import { ANALYTICS_EVENT } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { useFaults } from "../../utility/useFaults";
import { useMembershipCheck } from "../insurance/useMembershipCheck";
import {
	type DraftFaults,
	emptyDraft,
	faultsOf,
	memberRecord,
	phoneOf,
	type RelativeDraft,
} from "./relativeDraft";

export interface AddRelativeParams {
	/** A page of the medical file lies between this one and the one to go back to. */
	isFromMedicalFile?: boolean;
	/** What was typed before the identity service gave up. */
	typed?: RelativeDraft;
}

/** The identity was looked up for somebody who is in the family already, or the like. */
const SAID = 1002;
const SESSION_OVER = 2000;

/**
 * The road by which someone joins the family: the form is checked, a code goes
 * out, the code adds the person, and an insurance may be linked. `manual` takes
 * the names from the form instead of the identity service.
 */
export function useAddRelative(manual: boolean, params: AddRelativeParams) {
	const { authentication, bookings, common, patients } = useStores();
	const navigation = useNavigation();
	const later = useLater();
	const holder = authentication.personalData;
	const [draft, setDraft] = useDraft("new relative", () => ({
		...emptyDraft(),
		...params.typed,
	}));
	const { faults, check } = useFaults(
		(): DraftFaults => faultsOf(draft, holder, manual) ?? {},
	);
	const [busy, setBusy] = useState(false);
	const [coded, setCoded] = useState<PatientForm>();
	const [refusal, setRefusal] = useState<{ title?: string; desc?: string }>();
	/** Who the identity service says it is. */
	const found = useRef<Pick<PatientForm, "fn" | "ln" | "gnd" | "natio">>({});
	/** Set once the person has been added: from then on the form changes them. */
	const rel_id = useRef<string>(undefined);
	const finished = useRef(false);

	const membership = useMembershipCheck(
		{
			rel_id: rel_id.current,
			identity: draft.identity,
			prov_code: draft.provider_code,
		},
		() => {
			membership.show("success");
			later(800, complete);
		},
	);

	const change = (fields: Partial<RelativeDraft>) =>
		setDraft((before) => ({ ...before, ...fields }));

	function person(): PatientForm {
		const names = manual
			? {
					fn: draft.fName.trim(),
					sn: draft.mName.trim(),
					ln: draft.lName.trim(),
					gnd: draft.gnd,
				}
			: found.current;
		return { ...memberRecord(draft, holder), ...names };
	}

	/** One thing at a time: a second code would make the first one worthless. */
	async function whileBusy<T>(work: () => Promise<T>): Promise<T> {
		setBusy(true);
		const result = await work();
		setBusy(false);
		return result;
	}

	/** Answers what is wrong, if anything. */
	function submit(): DraftFaults | undefined {
		if (busy) return;
		const wrong = check();
		if (wrong) return wrong;
		if (rel_id.current) edit();
		else requestCode();
	}

	async function requestCode() {
		const answer = await whileBusy(() =>
			authentication.addPatientOtp({
				...phoneOf(draft, holder),
				identity: manual ? undefined : draft.identity,
				relation: draft.id,
				gnd: draft.gnd,
				dob: dayFirstToIso(draft.dob),
				provider_code: draft.provider_code,
			}),
		);
		// Under another page it waits: the code has been sent.
		await new Promise<void>((inFront) => later(0, inFront));
		const { error, status, message, desc, response } = answer;
		if (!error) {
			const nationality =
				COUNTRY_CODES.find(({ code }) => code === response?.natio_id) ??
				draft.nationality;
			change({ nationality });
			found.current = {
				fn: response?.first_name,
				ln: response?.last_name,
				gnd: response?.gender || draft.gnd,
				natio: nationality.code,
			};
			common.setMedicalRefreshPage(true);
			confirm({ ...person(), isEdit: 0 });
		} else if (manual || status === SAID) {
			TOAST_REF.ShowToastFunction(message, 2000);
		} else if (status !== SESSION_OVER) {
			setRefusal({ title: desc, desc: message });
		}
	}

	/** The code goes back with the person whom it confirms. */
	const confirm = (form: PatientForm) =>
		setCoded({ ...form, ...(!manual && { is_yakeen: true }) });

	/** A new number goes through a code here, too. */
	async function edit() {
		const changed: PatientForm = {
			...person(),
			rel_id: rel_id.current,
			isEdit: 1,
		};
		if (manual) {
			LOG_EVENT("event_edit_patient", {
				id: changed.rel_id,
				first_name: changed.fn,
				last_name: changed.ln,
				relation_id: changed.rel_id,
				gender: changed.gnd,
				age: changed.age,
			});
		}
		const { error, desc, message, data } = await whileBusy(() =>
			patients.addPatient(changed),
		);
		if (error) return TOAST_REF.ShowToastFunction(desc || message, 2000);
		if (data?.status === CODE_SENT) return confirm(changed);
		// A membership that is chosen next is checked for whoever the server says this is now.
		rel_id.current = data?.data?.id ?? rel_id.current;
		if (!membership.report(data?.data?.insurance)) complete();
	}

	/** The server has stored the person, whatever comes of the rest. */
	function confirmed(
		status: number | boolean | undefined,
		message?: string,
		response?: SavedMember,
	) {
		const isNew = coded?.isEdit !== 1;
		setCoded(undefined);
		if (!manual) common.setMedicalRefreshPage(false);
		if (status !== 1000) return TOAST_REF.ShowToastFunction(message, 2000);
		announce();
		if (isNew) {
			rel_id.current = response?.id;
			logNewPatient(response);
		}
		if (!membership.report(response?.insurance)) complete();
	}

	function logNewPatient(response?: SavedMember) {
		const { fn, ln, gnd } = person();
		LOG_EVENT(
			"New_Patient",
			{
				user_id: holder?.uid,
				patient_id: response?.id,
				patient_relationship_to_user: draft.rel_name,
				patient_name: `${fn} ${ln}`,
				patient_gender: gnd,
				patient_nationality: draft.nationality.name,
				patient_health_insurance:
					response?.insurance?.status === "SUCCESS"
						? draft.provider_name
						: "None",
				patient_date_of_birth: new Date(dayFirstToIso(draft.dob)),
				patient_registeration_date: new Date(),
			},
			undefined,
			ANALYTICS_EVENT.CLEVERTAP,
		);
	}

	function announce() {
		bookings.refreshPage = true;
		bookings.newPatientAdded = true;
	}

	function complete() {
		if (finished.current) return;
		finished.current = true;
		membership.close();
		announce();
		common.setMedicalRefreshPage(true);
		authentication.setSelectedProvider({});
		// Covers the form until it has gone: nothing can be sent or left twice.
		setBusy(true);
		later(1000, () => {
			TOAST_REF.ShowToastFunction(
				getString("patient_added"),
				2000,
				"bottom",
				true,
			);
			navigation.dispatch(StackActions.pop(params.isFromMedicalFile ? 2 : 1));
		});
	}

	return {
		draft,
		change,
		faults,
		/** The identity service has confirmed document and birthday, and the person is on file with them. */
		locked: !manual && rel_id.current !== undefined,
		busy,
		submit,
		code: coded && {
			phone: { pc: coded.empc, ph: coded.emph },
			person: coded,
			onSuccess: confirmed,
			onResend: () => (rel_id.current ? edit() : requestCode()),
			onClose() {
				// Perhaps the code was taken, and only the answer lost.
				bookings.refreshPage = true;
				setCoded(undefined);
			},
		},
		refusal: {
			showErrorModal: refusal !== undefined,
			...refusal,
			tryagain: () => setRefusal(undefined),
			dismissModel: () => setRefusal(undefined),
			tryManually() {
				setRefusal(undefined);
				navigation.dispatch(
					StackActions.replace("ManualAddPatient", {
						isFromMedicalFile: params.isFromMedicalFile === true,
						typed: draft,
					}),
				);
			},
		},
		insurance: {
			...membership.sheet,
			navigateBack: () => membership.view !== "success" && complete(),
			modifyScreen: membership.close,
			dismissModel: membership.close,
		},
	};
}
