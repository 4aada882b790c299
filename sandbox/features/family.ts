import { sendCode, takeCode } from "../accounts/codes.ts";
import {
	checkMembership,
	keptInsurance,
	linkInsurance,
} from "../accounts/memberships.ts";
import { ageOn, need, needNumber, relativeOf } from "../accounts/people.ts";
import { findCitizen, namesOf } from "../accounts/registry.ts";
import type { Call, Handlers } from "../call.ts";
import { careOf } from "../care/visits.ts";
import { relation } from "../choices.ts";
import { ok, Refusal, refuse } from "../reply.ts";
import type { Account, Relative } from "../world.ts";
import { recordsFor } from "./account.ts";
import { personOf } from "./signIn.ts";

const familyOf = (account: Account) => (account.relatives ??= []);

/** Someone of the family; the request ends when there is nobody with that id. */
function member(call: Call, rel_id: unknown): Relative {
	const found = familyOf(call.account).find(
		(relative) => relative.rel_id === String(rel_id),
	);
	if (found) return found;
	throw new Refusal(
		refuse(
			1001,
			call.text(
				"This person is no longer in your family list",
				"هذا الشخص لم يعد ضمن قائمة عائلتك",
			),
		),
	);
}

const listed = (call: Call, identity: unknown, except?: unknown) =>
	Boolean(identity) &&
	(call.account.personal.identity === identity ||
		familyOf(call.account).some(
			(relative) =>
				relative.identity === identity && relative.rel_id !== String(except),
		));

const alreadyListed = (call: Call) =>
	refuse(
		1002,
		call.text(
			"This person is already in your family list",
			"هذا الشخص موجود بالفعل ضمن عائلتك",
		),
	);

function nextId(call: Call): string {
	const counter = call.world.keep("relatives", () => ({ last: 500 }));
	counter.last += 1;
	return String(counter.last);
}

/** Men and women among the relations; "other" is anyone. */
const genders = { M: ["1", "3", "5", "7"], F: ["2", "4", "6", "8"] };

/** A boy is nobody's sister. */
function needGender(call: Call, relation: unknown, gender: unknown) {
	const others = genders[gender === "F" ? "M" : "F"];
	if (!others.includes(String(relation))) return;
	const message = call.text(
		"The relationship does not match the gender",
		"صلة القرابة لا تناسب الجنس",
	);
	throw new Refusal(refuse(1002, message, { desc: message }));
}

/** Adds someone to the family or changes them, from the form that both roads send. */
// biome-ignore lint/suspicious/noExplicitAny: the app's own form, checked here
function save(call: Call, form: any) {
	need(call, form, "relation", "gnd", "dob");
	const known = form.is_yakeen ? findCitizen(call, form.identity) : undefined;
	if (!known) need(call, form, "fn", "ln");
	needGender(call, form.relation, known?.gender ?? form.gnd);
	const editing = Number(form.isEdit) === 1 || form.rel_id;
	const person = editing
		? member(call, form.rel_id)
		: ({ rel_id: nextId(call) } as Relative);
	const wanted = form.provider_code;
	const insurance = wanted
		? person.isInsurance && person.provider_code === wanted
			? keptInsurance(call, person)
			: linkInsurance(call, form.identity, wanted)
		: undefined;

	const { fn, sn, ln, empc, emph, gnd, dob, natio, identity, blood, img } =
		form;
	const given = {
		fn,
		sn,
		ln,
		empc,
		emph,
		gnd,
		dob,
		natio,
		identity,
		blood,
		img,
	};
	Object.assign(
		person,
		Object.fromEntries(
			Object.entries(given).filter(([, value]) => value !== undefined),
		),
		{ id: String(form.relation) },
		known && { ...namesOf(known), is_yakeen: true },
		insurance?.status === "SUCCESS" && {
			isInsurance: true,
			is_expiry: false,
			provider_code: wanted,
		},
	);
	if (!editing) familyOf(call.account).push(person);
	return { ...relativeOf(call, person), relation: person.id, insurance };
}

const saved = (call: Call) =>
	call.text("The details have been saved", "تم حفظ البيانات");

/** The people an account books for, and the accounts that book for its holder. */
export const family: Handlers = {
	patientsDetails: (call) =>
		ok(familyOf(call.account).map((relative) => relativeOf(call, relative))),
	relativeList: (call) =>
		ok(familyOf(call.account).map((relative) => relativeOf(call, relative))),

	getTotalPatientList(call) {
		const { personal } = call.account;
		const visits = careOf(call.world).of(call.account);
		return ok(
			[
				{ ...personal, id: personal.uid, rel_name: "Myself" },
				...familyOf(call.account).map((relative) => relativeOf(call, relative)),
			].map((person) => ({
				...person,
				age: ageOn(person.dob),
				files_count: recordsFor(call, person.rel_id).length,
				apnt_count: visits.filter(
					(visit) => String(visit.rel_id) === person.rel_id,
				).length,
			})),
		);
	},

	relativeDetails: (call) =>
		ok(relativeOf(call, member(call, call.body?.rel_id))),

	/** Someone new by identity number, or typed by hand; a child's code goes to the holder's phone. */
	addPatientOtp(call) {
		const { account, body } = call;
		need(call, body, "pc", "ph", "dob", "relation", "gnd");
		needNumber(call, body.pc, body.ph);
		if (listed(call, body.identity)) return alreadyListed(call);
		const found = body.identity
			? findCitizen(call, body.identity, body.dob)
			: undefined;
		needGender(call, body.relation, found?.gender ?? body.gnd);
		const own =
			account.personal.pc === String(body.pc) &&
			account.personal.ph === String(body.ph);
		if (own && ageOn(body.dob) >= 18)
			return refuse(
				1002,
				call.text(
					"An adult needs a mobile number of their own",
					"يحتاج البالغ إلى رقم جوال خاص به",
				),
			);
		return ok(found ? personOf(call, found) : {}, {
			message: sendCode(call, body.pc, body.ph),
		});
	},

	verifyAddPatientOtp(call) {
		const { account, body } = call;
		need(call, body, "code", "relation");
		if (listed(call, body.identity, body.rel_id)) return alreadyListed(call);
		// A child's record may carry no number: the code then went to the holder.
		takeCode(
			call,
			body.empc || account.personal.pc,
			body.emph || account.personal.ph,
			body.code,
		);
		const person = save(call, body);
		// Callers of the add road name the person by `id`.
		return ok({ ...person, id: person.rel_id }, { message: saved(call) });
	},

	/** Adds without a code, or changes; a new number of an adult must be confirmed first. */
	addPatient(call) {
		const { body } = call;
		if (listed(call, body?.identity, body?.rel_id)) {
			const reply = alreadyListed(call);
			return { ...reply, desc: reply.message };
		}
		if (Number(body?.isEdit) === 1) {
			const person = member(call, body.rel_id);
			const moved =
				body.emph &&
				ageOn(body.dob ?? person.dob) >= 18 &&
				`${body.empc} ${body.emph}` !== `${person.empc} ${person.emph}`;
			if (moved) {
				needNumber(call, body.empc, body.emph);
				const owner = call.world.findAccount(body.empc, body.emph);
				if (owner && owner.personal.identity !== person.identity) {
					const message = call.text(
						"This mobile number belongs to another account",
						"رقم الجوال مرتبط بحساب آخر",
					);
					return refuse(1004, message, { desc: message });
				}
				return {
					status: 1005,
					message: sendCode(call, body.empc, body.emph),
					data: {},
				};
			}
		}
		const person = save(call, body);
		return ok(
			{ ...person, id: person.rel_id },
			{ message: saved(call), desc: saved(call) },
		);
	},

	removeRelative(call) {
		const gone = member(call, call.body?.rel_id);
		call.account.relatives = familyOf(call.account).filter(
			(relative) => relative !== gone,
		);
		const message = call.text(
			`${gone.fn} has been removed from your family list`,
			`تمت إزالة ${gone.fn_ar || gone.fn} من قائمة عائلتك`,
		);
		return ok({}, { message, desc: message });
	},

	/** The identity service confirms the holder or someone of the family; the record then follows it. */
	yakkenVerify(call) {
		const { account, body } = call;
		need(call, body, "identity");
		const citizen = findCitizen(call, body.identity, body.dob);
		const holder =
			!body.rel_id || String(body.rel_id) === account.personal.rel_id;
		const person = holder ? account.personal : member(call, body.rel_id);
		Object.assign(person, namesOf(citizen), { is_yakeen: true });
		return ok(personOf(call, citizen));
	},

	/** Checks one membership of an insurer, or links it. */
	updateBupaDetails(call) {
		const { account, body } = call;
		need(call, body, "mid", "identity", "prov_code", "mode");
		const checked = checkMembership(call, body);
		if ("refusal" in checked) return checked.refusal;
		const { details } = checked;
		if (body.mode === "save") {
			const holder =
				!body.rel_id || String(body.rel_id) === account.personal.rel_id;
			Object.assign(holder ? account.personal : member(call, body.rel_id), {
				isInsurance: true,
				is_expiry: false,
				provider_code: body.prov_code,
				memberID: String(details.memberID),
			});
			if (holder) account.insurance = { status: "SUCCESS", data: details };
		}
		return ok(details, { message: saved(call), desc: saved(call) });
	},

	/** Accounts whose family the signed-in person is part of. */
	getUserAccounts(call) {
		const { personal } = call.account;
		const list = call.world.accounts.flatMap((other) => {
			const entry = other.relatives?.find(
				(relative) =>
					other.personal.uid !== personal.uid &&
					relative.identity === personal.identity,
			);
			if (!entry) return [];
			const row = relation.find(([id]) => id === entry.id);
			const name = call.text(
				`${other.personal.fn} ${other.personal.ln}`,
				`${other.personal.fn_ar ?? other.personal.fn} ${other.personal.ln_ar ?? other.personal.ln}`,
			);
			return {
				name,
				label: call.text("You are listed as", "صفتك في الحساب"),
				relation: row ? call.text(row[1], row[2]) : "",
				desc: call.text(
					`${name} will no longer be able to book for you.`,
					`لن يتمكن ${name} من الحجز لك بعد الآن.`,
				),
				isRemove: true,
				remove_desc: "",
				relative_id: entry.rel_id,
				phone_no: personal.ph,
				phone_code: personal.pc,
			};
		});
		// An employer's plan ends with the job.
		if (personal.uid === "1002")
			list.push({
				name: call.text("Najd Engineering", "نجد للهندسة"),
				label: call.text("You are listed as", "صفتك في الحساب"),
				relation: call.text("Employee", "موظف"),
				desc: "",
				isRemove: false,
				remove_desc: call.text(
					"Your employer manages this account. Ask them to take you off the list.",
					"جهة عملك تدير هذا الحساب. اطلب منها إزالتك من القائمة.",
				),
				relative_id: "901",
				phone_no: personal.ph,
				phone_code: personal.pc,
			});
		return ok({
			list,
			remove: {
				label: call.text("Remove me", "إزالتي"),
				title: call.text("Leave this account?", "مغادرة هذا الحساب؟"),
				sub_desc: call.text(
					"We will send you a code to confirm.",
					"سنرسل لك رمزاً للتأكيد.",
				),
			},
		});
	},

	checkPatient(call) {
		const { body, account } = call;
		need(call, body, "rel_id", "ph", "pc");
		if (!heldBy(call, account, body.rel_id)) return notListed(call);
		return ok({}, { message: sendCode(call, body.pc, body.ph) });
	},

	deletePatient(call) {
		const { body, account } = call;
		need(call, body, "rel_id", "ph", "pc", "code");
		const other = heldBy(call, account, body.rel_id);
		if (!other) return notListed(call);
		takeCode(call, body.pc, body.ph, body.code);
		other.relatives = other.relatives?.filter(
			({ rel_id }) => rel_id !== String(body.rel_id),
		);
		return ok(
			{},
			{ message: call.text("You have left the account", "غادرت الحساب") },
		);
	},
};

const heldBy = (call: Call, { personal }: Account, rel_id: unknown) =>
	call.world.accounts.find((other) =>
		other.relatives?.some(
			(relative) =>
				relative.rel_id === String(rel_id) &&
				relative.identity === personal.identity,
		),
	);

const notListed = (call: Call) =>
	refuse(
		1001,
		call.text(
			"You are no longer listed in this account",
			"لم تعد ضمن هذا الحساب",
		),
	);
