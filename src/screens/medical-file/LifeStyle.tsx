import { type RouteProp, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { Fragment, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Busy } from "../../components/Busy";
import { CardButton } from "../../components/CardButton";
import { CButton } from "../../components/CButton";
import { CInput } from "../../components/CInput";
import { CText } from "../../components/CText";
import { IKON, TalvoIcon } from "../../components/icons";
import {
	PersonCard,
	PersonLine,
	PersonRow,
} from "../../components/person/PersonCard";
import { PatientRecordsPage } from "../../components/records/PatientRecordsPage";
import { usePatientRecords } from "../../components/records/usePatientRecords";
import {
	useUnsaved,
	useUnsavedState,
} from "../../components/records/useUnsaved";
import {
	type ListModel,
	SelectionListModal,
} from "../../components/SelectionListModal";
import { TickSheet } from "../../components/TickSheet";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import { takeOut } from "../../platform/layer/TouchPause";
import type { HealthGoal, PatientFile } from "../../services/profile";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import {
	hasGoal,
	OWN_WORDS,
	sentGoals,
	toggledGoal,
	withOwnGoal,
} from "./goals";

interface Answers {
	habits: Record<string, string | undefined>;
	goals: HealthGoal[];
}

/** How someone lives, and what they want to reach. */
export const LifeStyle = observer(function LifeStyle({
	route,
}: {
	route: RouteProp<RouteParams, "LifeStyle">;
}) {
	const { authentication } = useStores();
	const records = usePatientRecords(route.params, ({ rel_id }) =>
		authentication.getUserPersonalInfo({ rel_id }),
	);
	const unsaved = useUnsaved<Answers>("life style", records.subject);
	return (
		<PatientRecordsPage
			pageTitle={getString("lf_style") || "Life Style"}
			records={records}
		>
			{(file) => (
				<LifeStyleForm
					unsaved={unsaved}
					file={file}
					rel_id={records.patient.rel_id}
				/>
			)}
		</PatientRecordsPage>
	);
});

const unanswered = { smok: "", alco: "", acti: "", food: "", occu: "" };

/** Stands only for the patient whose answers have come, and ends with them. */
const LifeStyleForm = observer(function LifeStyleForm({
	unsaved,
	file,
	rel_id,
}: {
	unsaved: ReturnType<typeof useUnsaved<Answers>>;
	file: PatientFile;
	rel_id?: string;
}) {
	const { authentication } = useStores();
	const { lifeStyle = [], healthGoals } = authentication.masterData;
	const navigation = useNavigation();
	const later = useLater();
	const [answers, setAnswers] = useUnsavedState<Answers>(unsaved, () => ({
		habits: Object.keys(file.lifeStyle ?? {}).length
			? { ...file.lifeStyle }
			: unanswered,
		goals: file.goals ?? [],
	}));
	const { habits, goals } = answers;
	const setGoals = (next: HealthGoal[]) =>
		setAnswers({ ...answers, goals: next });
	const [open, setOpen] = useState<string>();
	const [saving, setSaving] = useState(false);
	const close = () => setOpen(undefined);

	async function save() {
		if (saving) return;
		setSaving(true);
		const { error, message } = await authentication.upDatePersonalDetails({
			...habits,
			rel_id,
			type: "lifeStyle",
			goals: sentGoals(goals),
		});
		TOAST_REF.ShowToastFunction(message, 2000, "bottom", !error);
		if (error) return setSaving(false);
		// Busy until it has gone: a tap meanwhile would save it twice.
		later(500, () => navigation.goBack());
	}

	const rows = (some: typeof lifeStyle) =>
		some.length > 0 && (
			<PersonCard>
				{some.map(({ key, title, list }, index) => (
					<Fragment key={key}>
						{index > 0 && <PersonLine />}
						<PersonRow
							label={title}
							value={
								habits[key] === ""
									? undefined
									: list.find(({ id }) => sameId(id, habits[key]))?.name
							}
							onPress={() => setOpen(key)}
						/>
					</Fragment>
				))}
			</PersonCard>
		);
	const isOccupation = ({ key }: { key: string }) => key === "occu";

	return (
		<View style={styles.fill}>
			<ScrollView
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.page}
			>
				<View style={styles.head}>
					<IKON name="lifeCycleHabitsIcon" width={18} height={18} />
					<View style={styles.fill}>
						<CText accessibilityRole="header" style={styles.title}>
							{getString("habit") || "Habits"}
						</CText>
					</View>
				</View>
				{rows(lifeStyle.filter((group) => !isOccupation(group)))}
				{rows(lifeStyle.filter(isOccupation))}
				{healthGoals && (
					<>
						<View style={styles.head}>
							<IKON name="lifeCycleHealthGoalIcon" width={18} height={18} />
							<View style={styles.fill}>
								<CText accessibilityRole="header" style={styles.title}>
									{getString("hlth_goal") || "Health Goal"}
								</CText>
							</View>
							<CardButton
								tall
								outlined
								title={getString("add")}
								onPress={() => setOpen("goals")}
							/>
						</View>
						{goals.length > 0 && (
							<PersonCard>
								{goals.map((goal, index) => (
									// biome-ignore lint/suspicious/noArrayIndexKey: two goals may be alike in everything
									<Fragment key={index}>
										{index > 0 && <PersonLine />}
										<Goal
											goal={goal}
											onRemove={() =>
												setGoals(goals.filter((other) => other !== goal))
											}
										/>
									</Fragment>
								))}
							</PersonCard>
						)}
					</>
				)}
			</ScrollView>
			<View style={styles.foot}>
				<CButton title={getString("save")} onPress={save} />
			</View>
			{open === "goals" ? (
				<GoalSheet
					goals={goals}
					onSave={(chosen) => {
						setGoals(chosen);
						close();
					}}
					onClose={close}
				/>
			) : (
				open && (
					<SelectionListModal
						showModal
						modelType={open as ListModel}
						lifeStyleDetails={habits}
						personalData={file.personal}
						updateselectedDetails={({ id }, key) => {
							setAnswers({
								...answers,
								habits: { ...habits, [key]: String(id ?? "") },
							});
							close();
						}}
						dismissModel={close}
					/>
				)
			)}
			{saving && <Busy />}
		</View>
	);
});

const Goal = ({
	goal: { name, date },
	onRemove,
}: {
	goal: HealthGoal;
	onRemove: () => void;
}) => (
	<View style={styles.goal}>
		<View style={styles.fill}>
			<CText style={styles.name}>{name}</CText>
		</View>
		<CText style={styles.date}>{date}</CText>
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={`${getString("delete")}: ${name}`}
			hitSlop={16}
			onPress={() => takeOut(onRemove)}
		>
			<TalvoIcon name="greyCrossIcon" width={10} height={10} />
		</Pressable>
	</View>
);

/** Nothing counts until it is saved. */
const GoalSheet = observer(function GoalSheet({
	goals,
	onSave,
	onClose,
}: {
	goals: HealthGoal[];
	onSave: (goals: HealthGoal[]) => void;
	onClose: () => void;
}) {
	const { healthGoals = [] } = useStores().authentication.masterData;
	const [chosen, setChosen] = useState(goals);
	const [own, setOwn] = useState(false);
	const [text, setText] = useState("");
	return (
		<TickSheet
			visible
			title={getString("hlth_gols") || "Health Goals"}
			canSave={own || chosen.length > 0}
			onSave={() => onSave(withOwnGoal(chosen, text))}
			onClose={onClose}
			rows={healthGoals.map((goal) =>
				goal.id === OWN_WORDS
					? {
							key: goal.id,
							name: goal.name,
							ticked: own,
							onPress: () => setOwn(!own),
							below: own && (
								<View style={styles.own}>
									<CInput
										autoFocus
										accessibilityLabel={goal.name}
										value={text}
										onChangeText={setText}
									/>
								</View>
							),
						}
					: {
							key: goal.id,
							name: goal.name,
							ticked: hasGoal(chosen, goal.id),
							onPress: () => setChosen(toggledGoal(chosen, goal)),
						},
			)}
		/>
	);
});

const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { gap: 14, padding: 16, paddingBottom: 24 },
	head: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 44,
	},
	title: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	goal: {
		flexDirection: "row",
		alignItems: "center",
		gap: 14,
		minHeight: 56,
		paddingVertical: 8,
	},
	name: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	date: { fontSize: 13, lineHeight: 22, color: theme.colors.newgray },
	own: { marginTop: 10 },
	foot: { paddingTop: 8, paddingHorizontal: 16, paddingBottom: 12 },
});
