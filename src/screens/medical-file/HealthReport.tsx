import type { RouteProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Busy } from "../../components/Busy";
import { CButton } from "../../components/CButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { BloodGroupModal } from "../../components/person/BloodGroupModal";
import { EmailModal } from "../../components/person/EmailModal";
import {
	PersonCard,
	PersonLine,
	PersonRow,
} from "../../components/person/PersonCard";
import { AnswerChips, Chip } from "../../components/records/AnswerChips";
import { PatientRecordsPage } from "../../components/records/PatientRecordsPage";
import { usePatientRecords } from "../../components/records/usePatientRecords";
import {
	useUnsaved,
	useUnsavedState,
} from "../../components/records/useUnsaved";
import { TickSheet } from "../../components/TickSheet";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import type { HealthProfile } from "../../services/family";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { bloodGroup } from "../../utility/bloodGroup";
import { getString } from "../../utility/language";
import {
	added,
	answered,
	type Group,
	groups,
	idsIn,
	type MedicalHistoryRecord,
	textsIn,
	toggled,
	without,
} from "../../utility/medicalHistory";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import {
	chronic,
	type Health,
	hasChronic,
	healthBody,
	keptChronic,
	readHealth,
	savedHealth,
} from "./health";

/** What a doctor should know of someone's body and past. */
export const HealthReport = observer(function HealthReport({
	route,
}: {
	route: RouteProp<RouteParams, "HealthReport">;
}) {
	const { patients } = useStores();
	const records = usePatientRecords(route.params, ({ rel_id }) =>
		patients.getHealthReport({ rel_id }),
	);
	const unsaved = useUnsaved<Health>("health", records.subject);
	return (
		<PatientRecordsPage
			pageTitle={getString("Hlth_Profile") || "Health Profile"}
			records={records}
		>
			{(profile) => (
				<HealthForm
					unsaved={unsaved}
					profile={profile}
					patient={records.patient}
					onPatient={(changed) => {
						patients.replacePatient(changed);
						records.choose(changed);
					}}
				/>
			)}
		</PatientRecordsPage>
	);
});

type Open = "height" | "weight" | "blood" | "chronic" | number;

/** Stands only for the patient whose profile has come, and ends with them. */
const HealthForm = observer(function HealthForm({
	unsaved,
	profile,
	patient,
	onPatient,
}: {
	unsaved: ReturnType<typeof useUnsaved<Health>>;
	profile: HealthProfile;
	patient: RelativeRecord;
	onPatient: (patient: RelativeRecord) => void;
}) {
	const { authentication, patients } = useStores();
	const { masterData } = authentication;
	const [health, setHealth] = useUnsavedState(unsaved, () =>
		readHealth(profile),
	);
	const [open, setOpen] = useState<Open>();
	const [saving, setSaving] = useState(false);
	const { record, body, unticked } = health;
	const questions = (masterData.medical ?? []).slice(0, groups.length);
	const diseases = masterData.chronic?.list ?? [];
	const close = () => setOpen(undefined);

	const change = (next: (before: typeof record) => typeof record) =>
		setHealth((before) => ({ ...before, record: next(before.record) }));
	const changeChronic = (next: (before: typeof record) => typeof record) =>
		change((before) => keptChronic(next(before)));

	async function save(now = health) {
		if (saving) return;
		setSaving(true);
		const { error, message, desc, response } =
			await patients.getHealthReportUpdate(
				healthBody(now, patient.rel_id, diseases),
			);
		setSaving(false);
		TOAST_REF.ShowToastFunction(error ? message : desc, 2000, "top", !error);
		if (!error) setHealth((before) => savedHealth(before, response?.medical));
	}

	function measure(type: string, text: string) {
		const field = type === "height" ? "hgt" : "wgt";
		const next = { ...health, body: { ...body, [field]: text } };
		setHealth(next);
		close();
		save(next);
	}

	const noData = getString("no_data") || "No Data";
	const measured = (value: unknown, unit = "") =>
		value ? `${value} ${unit}`.trim() : undefined;
	const group = masterData.bloodgroup?.find(
		({ id }) => patient.blood !== "" && sameId(id, patient.blood),
	);
	return (
		<View style={styles.fill}>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.page}
			>
				<PersonCard>
					<View style={styles.mass}>
						<IKON name="shortSkeletonIKon" width={24} height={24} />
						<View style={styles.fill}>
							<CText style={styles.label}>{getString("bmi") || "BMI"}</CText>
							<CText style={styles.figure}>
								{measured(body.bmi, body.bmi_unit) ?? noData}
							</CText>
						</View>
						<CText style={styles.label}>{body.bmi_text}</CText>
					</View>
					<PersonLine />
					<PersonRow
						icon="weightIkon"
						label={getString("wgt") || "Weight"}
						value={measured(body.wgt, body.wgt_unit)}
						onPress={() => setOpen("weight")}
					/>
					<PersonLine />
					<PersonRow
						icon="heightIkon"
						label={getString("hgt") || "Height"}
						value={measured(body.hgt, body.ht_unit)}
						onPress={() => setOpen("height")}
					/>
				</PersonCard>
				<PersonCard>
					<PersonRow
						icon="bloodTypeIkon"
						label={getString("bld_tp")}
						value={bloodGroup(group?.name)}
						onPress={() => setOpen("blood")}
					/>
				</PersonCard>
				<PersonCard>
					<PersonRow
						icon="chronicNIkon"
						label={getString("Chnic_Disease") || "Chronic Disease"}
						onPress={() => setOpen("chronic")}
					/>
					<View style={[styles.chips, hasChronic(record) && styles.some]}>
						{diseases
							.filter(({ id }) =>
								idsIn(record, chronic).some((other) => sameId(other, id)),
							)
							.map(({ id, name }) => (
								<Chip
									key={id}
									text={name}
									onRemove={() =>
										changeChronic((before) => toggled(before, chronic, id))
									}
								/>
							))}
						{textsIn(record, chronic).map((text, index) => (
							<Chip
								// biome-ignore lint/suspicious/noArrayIndexKey: the same text may stand there twice
								key={`typed ${index}`}
								text={text}
								onRemove={() => untick(index)}
							/>
						))}
					</View>
				</PersonCard>
				{questions.map(({ title, list }, index) => {
					const own = groups[index];
					const yes = Boolean(record[own.answer]);
					return (
						<PersonCard key={own.answer}>
							<View style={styles.question}>
								<View style={styles.fill}>
									<CText style={styles.ask}>{title}</CText>
								</View>
								<YesNo
									label={title}
									yes={yes}
									onAnswer={(value) =>
										change((before) => answered(before, own, value))
									}
								/>
							</View>
							{yes && (
								<View style={styles.answers}>
									<AnswerChips
										list={list}
										group={own}
										record={record}
										onChange={(next) => change(() => next)}
										onAdd={() => setOpen(index)}
									/>
								</View>
							)}
						</PersonCard>
					);
				})}
				<CButton title={getString("save")} onPress={() => save()} />
			</ScrollView>
			{sheet()}
			{saving && <Busy />}
		</View>
	);

	/** It stays in the sheet, to be ticked again. */
	function untick(index: number) {
		setHealth((before) => ({
			...before,
			unticked: [...before.unticked, textsIn(before.record, chronic)[index]],
			record: without(before.record, chronic, index),
		}));
	}

	function sheet(): ReactNode {
		if (open === "height" || open === "weight")
			return (
				<EmailModal
					showEmailModal
					modelType={open}
					personalData={{ height: body.hgt, weight: body.wgt }}
					updateselectedDetails={measure}
					dismissModel={close}
				/>
			);
		if (open === "blood")
			return (
				<BloodGroupModal
					showModal
					personalData={patient}
					updateBlood={({ id, name }) =>
						onPatient({ ...patient, blood: String(id), blood_type: name })
					}
					dismissModel={close}
				/>
			);
		if (open === "chronic")
			return (
				<TickSheet
					visible
					title={getString("slt_chnc_dis") || "Select Chronic disease"}
					placeholder={
						getString("add_chnc_dis_nme") || "Add chronic Diseases name"
					}
					onAdd={(text) =>
						changeChronic((before) => added(before, chronic, text))
					}
					onSave={close}
					onClose={close}
					rows={[
						...textsIn(record, chronic).map((name, index) => ({
							key: `typed ${index}`,
							name,
							ticked: true,
							onPress: () => untick(index),
						})),
						...unticked.map((name, index) => ({
							key: `left ${index}`,
							name,
							ticked: false,
							onPress: () =>
								setHealth((before) => ({
									...before,
									unticked: before.unticked.filter((_, at) => at !== index),
									record: keptChronic(added(before.record, chronic, name)),
								})),
						})),
						...diseases.map(({ id, name }) => ({
							key: `offered ${id}`,
							name,
							ticked: idsIn(record, chronic).some((one) => sameId(one, id)),
							onPress: () =>
								changeChronic((before) => toggled(before, chronic, id)),
						})),
					]}
				/>
			);
		if (open === undefined) return null;
		return (
			<AddMore
				key={open}
				group={groups[open]}
				list={questions[open]?.list ?? []}
				record={record}
				onChange={change}
				onClose={close}
			/>
		);
	}
});

/** Ticks count once they are saved, words of one's own at once. */
function AddMore({
	group,
	list,
	record,
	onChange,
	onClose,
}: {
	group: Group;
	list: { id: string; name: string }[];
	record: MedicalHistoryRecord;
	onChange: (
		next: (before: MedicalHistoryRecord) => MedicalHistoryRecord,
	) => void;
	onClose: () => void;
}) {
	const [ticked, setTicked] = useState(record);
	return (
		<TickSheet
			visible
			title={group.title()}
			onAdd={(text) => onChange((before) => added(before, group, text))}
			onSave={() => {
				onChange((before) => ({
					...before,
					[group.chosen]: idsIn(ticked, group),
				}));
				onClose();
			}}
			onClose={onClose}
			rows={[
				...textsIn(record, group).map((name, index) => ({
					key: `typed ${index}`,
					name,
					ticked: true,
					onPress: () => onChange((before) => without(before, group, index)),
				})),
				...list.map(({ id, name }) => ({
					key: `offered ${id}`,
					name,
					ticked: idsIn(ticked, group).some((other) => sameId(other, id)),
					onPress: () => setTicked((before) => toggled(before, group, id)),
				})),
			]}
		/>
	);
}

const YesNo = ({
	label,
	yes,
	onAnswer,
}: {
	label: string;
	yes: boolean;
	onAnswer: (yes: boolean) => void;
}) => (
	<View
		accessibilityRole="radiogroup"
		accessibilityLabel={label}
		style={styles.switch}
	>
		{[true, false].map((value) => (
			<Pressable
				key={String(value)}
				accessibilityRole="radio"
				accessibilityState={{ checked: value === yes }}
				aria-checked={value === yes}
				onPress={() => onAnswer(value)}
				style={[styles.side, value === yes && styles.active]}
			>
				<CText style={value === yes ? styles.activeText : styles.sideText}>
					{getString(value ? "yes" : "no")}
				</CText>
			</Pressable>
		))}
	</View>
);

const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { gap: 14, padding: 16, paddingBottom: 32 },
	mass: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingVertical: 14,
	},
	label: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	figure: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	chips: { flexDirection: "row", flexWrap: "wrap", columnGap: 8 },
	/** Below the last of them, where there are any. */
	some: { paddingBottom: 12 },
	question: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingVertical: 12,
	},
	ask: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	answers: { paddingBottom: 12 },
	switch: {
		flexDirection: "row",
		padding: 3,
		borderRadius: 22,
		backgroundColor: theme.colors.grey,
	},
	side: {
		minWidth: 48,
		minHeight: 38,
		alignItems: "center",
		justifyContent: "center",
		paddingHorizontal: 10,
		borderRadius: 19,
	},
	active: { backgroundColor: theme.colors.primary },
	sideText: { fontSize: 13, lineHeight: 22, color: theme.colors.newgray },
	activeText: { fontSize: 13, lineHeight: 22, color: theme.colors.white },
});
