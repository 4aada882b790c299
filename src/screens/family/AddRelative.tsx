import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import {
	type LayoutChangeEvent,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { Busy } from "../../components/Busy";
import { CInput } from "../../components/CInput";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { FieldError } from "../../components/FieldError";
import { fieldStyles } from "../../components/fieldStyles";
import { IKON, TalvoIcon } from "../../components/icons";
import { SelectField } from "../../components/lists/SelectField";
import { PageView } from "../../components/PageView";
import { BirthDate } from "../../components/person/BirthDate";
import { CountryNumberBox } from "../../components/person/CountryNumberBox";
import { GenderChoice } from "../../components/person/GenderChoice";
import { COUNTRY_CODES } from "../../components/phone/countryCodes";
import { PhoneNumber } from "../../components/phone/PhoneNumber";
import { SelectionListModal } from "../../components/SelectionListModal";
import { useStores } from "../../stores/context";
import { bloodGroup } from "../../utility/bloodGroup";
import { dayFirst } from "../../utility/calendars";
import { ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { InsuranceErrorModels } from "../insurance/InsuranceErrorModels";
import { SelectInsuranceModal } from "../insurance/SelectInsuranceModal";
import { ErrorModal } from "../profile/ErrorModal";
import { BottomBar } from "./BottomBar";
import { CodeSheet } from "./CodeSheet";
import { HolderPhone, isMinor } from "./HolderPhone";
import type { DraftFaults } from "./relativeDraft";
import { type AddRelativeParams, useAddRelative } from "./useAddRelative";

interface AddRelativeProps {
	route: {
		params?: AddRelativeParams & {
			isEdit?: boolean;
			details?: { empc?: string };
		};
	};
}

/** Adds someone whose names the identity service knows. */
export const AddNewpatientScreen = (props: AddRelativeProps) => (
	<AddRelative
		{...props}
		title={getString("add_newpatient") || "Add new patient"}
	/>
);

/** Adds someone whom it does not know, or does not find. */
export const ManualAddPatient = (props: AddRelativeProps) => (
	<AddRelative {...props} manual title={getString("add_details")} />
);

const AddRelative = observer(function AddRelative({
	route: { params = {} },
	manual = false,
	title,
}: AddRelativeProps & { manual?: boolean; title: string }) {
	const { bookings } = useStores();
	const form = useAddRelative(manual, params);
	const { draft, change, faults } = form;
	const [list, setList] = useState<"relation" | "blood" | "insurance">();
	const close = () => setList(undefined);
	const scroll = useRef<ScrollView>(null);
	const places = useRef<Partial<Record<keyof DraftFaults, number>>>({}).current;

	/** Brings the first field that is wrong into view. */
	function submit() {
		const wrong = form.submit();
		const at = Object.keys(places)
			.filter((field) => wrong?.[field as keyof DraftFaults])
			.map((field) => places[field as keyof DraftFaults] ?? 0);
		if (at.length) scroll.current?.scrollTo({ y: Math.min(...at) - 20 });
	}
	/** Where the fields that can be wrong stand. */
	const spot = (...fields: (keyof DraftFaults)[]) => ({
		onLayout({ nativeEvent }: LayoutChangeEvent) {
			for (const field of fields) places[field] = nativeEvent.layout.y;
		},
	});

	// A voucher is for one number; without it there is nothing to lock.
	const voucher =
		bookings.service === ServicesType.PRE_EMPLOYMENT
			? bookings.getPreEmpUserDetail
			: {};
	const startCode =
		draft.phoneCode ||
		voucher.phone_code?.replace("+", "") ||
		(params.isEdit && params.details?.empc) ||
		"";

	const name = (field: "fName" | "mName" | "lName", label: string) => (
		<View {...spot(field)}>
			<CInput
				label={label}
				value={draft[field]}
				onChangeText={(text) => change({ [field]: text })}
				errorMessage={faults[field]}
				autoCapitalize="words"
			/>
		</View>
	);

	return (
		<PageView
			pageTitle={title}
			hideSteps
			showShadow
			bgWhiteColor
			backButtonIconColor="#706E7C"
		>
			<AboveKeyboard style={styles.page}>
				<ScrollView
					ref={scroll}
					keyboardShouldPersistTaps="handled"
					contentContainerStyle={styles.fields}
				>
					{manual && (
						<>
							{name("fName", getString("first_nm"))}
							{name("mName", getString("middle_name"))}
							{name("lName", getString("last_nm"))}
						</>
					)}
					<View {...spot("relation")}>
						<SelectField
							label={getString("relationship")}
							text={draft.rel_name}
							placeholder={getString("select")}
							errorMessage={faults.relation}
							icon={arrow}
							onPress={() => setList("relation")}
						/>
					</View>
					<View {...spot("identity", "number")}>
						<CountryNumberBox
							label={getString("country")}
							countries={COUNTRY_CODES}
							country={draft.nationality}
							onCountry={(nationality) => change({ nationality })}
							placeholder={getString("identity_number")}
							number={draft.identity}
							onNumber={(identity) => change({ identity })}
							locked={form.locked}
							errors={[faults.identity, faults.number]}
						/>
					</View>
					<View {...spot("dob")}>
						<BirthDate
							dob={draft.dob}
							locked={form.locked}
							errorMessage={faults.dob}
							onChange={({ day, age }) => change({ dob: dayFirst(day), age })}
						/>
					</View>
					<View {...spot("gender")}>
						<GenderChoice
							value={draft.gnd}
							onChange={(gnd) => change({ gnd })}
							errorMessage={faults.gender}
						/>
					</View>
					<View {...spot("phoneNumber")}>
						{isMinor(draft.age) ? (
							<View>
								<CText style={fieldStyles.label}>
									{getString("phone_number")}
								</CText>
								<HolderPhone />
								<FieldError text={faults.phoneNumber} />
							</View>
						) : (
							<PhoneNumber
								label={getString("mobile_number")}
								callingCode={startCode}
								addDetailPage={startCode !== ""}
								initialValue={(phoneCode) =>
									change({
										phoneCode,
										...(voucher.phone_no && { phone: voucher.phone_no }),
									})
								}
								onCodeChange={({ dial_code }) =>
									change({ phoneCode: dial_code })
								}
								numberValue
								valueNumber={draft.phone}
								phoneNumberChange={(phone) => change({ phone })}
								disable={Boolean(voucher.phone_no)}
								errorMessage={faults.phoneNumber}
								containerStyle={styles.phone}
							/>
						)}
					</View>
					<View {...spot("blood")}>
						<SelectField
							label={getString("blood_group")}
							text={bloodGroup(draft.blood_type)}
							placeholder={getString("select")}
							errorMessage={faults.blood}
							icon={arrow}
							onPress={() => setList("blood")}
						/>
					</View>
					<SelectField
						label={`${getString("link_insurance")} ${getString("optional")}`}
						lead={<IKON name="insuranceNew" width={23} height={25} />}
						text={draft.provider_name}
						placeholder={getString(manual ? "select" : "insurance_link")}
						icon={arrow}
						onPress={() => setList("insurance")}
					/>
				</ScrollView>
				<BottomBar>
					<CommonButton title={getString("add")} onPress={submit} />
				</BottomBar>
				{form.busy && <Busy />}
			</AboveKeyboard>

			{(list === "relation" || list === "blood") && (
				<SelectionListModal
					showModal
					modelType={list}
					personalData={draft}
					updateselectedDetails={({ id, name = "" }) => {
						const value = String(id);
						change(
							list === "relation"
								? { id: value, rel_name: name }
								: { blood: value, blood_type: name },
						);
						close();
					}}
					dismissModel={close}
				/>
			)}
			{list === "insurance" && (
				<SelectInsuranceModal
					showModal
					selectedId={draft.provider_code}
					updateselectedDetails={({ id, name }) => {
						change({ provider_code: id, provider_name: name });
						close();
					}}
					dismissModel={close}
				/>
			)}
			{form.code && <CodeSheet {...form.code} />}
			<ErrorModal {...form.refusal} />
			{form.insurance.enableModel && (
				<InsuranceErrorModels {...form.insurance} />
			)}
		</PageView>
	);
});

const arrow = <TalvoIcon name="greyDropdownArrow" width={14} height={14} />;

const styles = StyleSheet.create({
	page: { flex: 1 },
	fields: { gap: 18, padding: 20, paddingBottom: 32 },
	phone: { minHeight: 0 },
});
