import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { useWindow } from "../platform/window";
import type { MasterData } from "../services/account";
import { useStores } from "../stores/context";
import { theme } from "../theme/theme";
import { bloodGroup } from "../utility/bloodGroup";
import { getString } from "../utility/language";
import { sameId } from "../utility/sameId";
import { contains } from "../utility/typedText";
import { CommonButton } from "./CommonButton";
import { CRadioButton } from "./CRadioButton";
import { Glyph } from "./Glyph";
import { IKON } from "./icons";
import { ChoiceSheet } from "./lists/ChoiceSheet";
import { SearchInput } from "./lists/SearchInput";

type Id = string | number;

/** An entry of a list of the master data. */
export type ListEntry = {
	id?: Id;
	name?: string;
	/** Address of an insurance company's logo. */
	image?: string;
};

const habits = {
	smok: () => getString("smoking_habits") || "Smoking habits",
	alco: () => getString("alco_habits") || "Alcohol habits",
	acti: () => getString("acti_level") || "Activity level",
	food: () => getString("food_pre") || "Food Preference",
	occu: () => getString("slct_occu") || "Select your occupation",
};

type Habit = keyof typeof habits;
export type ListModel = "blood" | "relation" | "insurance" | Habit;

export interface SelectionListModalProps {
	showModal: boolean;
	modelType: ListModel;
	/** The record being edited. */
	personalData?: { blood?: Id; id?: Id; provider_code?: Id };
	/** The insurance company to start from; -1 for none. */
	selectedId?: Id;
	lifeStyleDetails?: Partial<Record<Habit, Id>>;
	updateselectedDetails: (entry: ListEntry, modelType: ListModel) => void;
	/** Closed without a choice. */
	dismissModel: () => void;
}

interface Model {
	title?: string;
	entries?: ListEntry[];
	current?: Id;
}

function modelOf(
	masterData: MasterData,
	{ modelType, personalData = {}, ...given }: SelectionListModalProps,
): Model {
	switch (modelType) {
		case "blood":
			return {
				title: getString("select_blood_group"),
				entries: masterData.bloodgroup,
				current: personalData.blood,
			};
		case "relation":
			return {
				title: `${getString("select")} ${getString("relationship")}`,
				entries: masterData.relation,
				current: personalData.id,
			};
		case "insurance":
			return {
				entries: masterData.insurance_provide,
				current: given.selectedId || personalData.provider_code,
			};
		default:
			return {
				title: habits[modelType](),
				entries: masterData.lifeStyle?.find(({ key }) => key === modelType)
					?.list,
				current: given.lifeStyleDetails?.[modelType],
			};
	}
}

/** A sheet with one of the server's lists. The owner hides it once it has the choice. */
export const SelectionListModal = observer(function SelectionListModal(
	props: SelectionListModalProps,
) {
	const { showModal, modelType, updateselectedDetails, dismissModel } = props;
	const { masterData } = useStores().authentication;
	const { width, height } = useWindow();
	const { title, entries = [], current } = modelOf(masterData, props);
	const [marked, setMarked] = useState(() =>
		current === ""
			? undefined
			: entries.find((entry) => sameId(entry.id, current)),
	);
	const [searchText, setSearchText] = useState("");

	const isInsurance = modelType === "insurance";
	const isHabit = Object.hasOwn(habits, modelType);
	const isMarked = (entry: ListEntry) =>
		marked !== undefined && sameId(entry.id, marked.id);
	function choose(entry: ListEntry) {
		setMarked(entry);
		if (!isHabit) updateselectedDetails(entry, modelType);
	}

	return (
		<ChoiceSheet
			visible={showModal}
			onClose={dismissModel}
			swipeDistance={0}
			duration={500}
			// The search leaves room for the keyboard.
			height={isInsurance ? height - 0.37 * width : height / 1.3}
			title={title}
			head={
				isInsurance ? (
					<SearchInput
						icon="greySearchIcon"
						placeholder={
							getString("search_insurance_company") ||
							"Search Insurance company"
						}
						value={searchText}
						onChangeText={setSearchText}
					/>
				) : (
					modelType === "relation" && <View style={styles.line} />
				)
			}
			entries={entries.filter(({ name }) => contains(name, searchText))}
			emptyText={getString("no_result")}
			nameOf={({ name }) => (modelType === "blood" ? bloodGroup(name) : name)}
			isMarked={isMarked}
			onPress={choose}
			lead={(entry) => {
				if (isHabit)
					return (
						<CRadioButton
							isState={isMarked(entry)}
							label={entry.name}
							onPress={() => choose(entry)}
							style={styles.mark}
						/>
					);
				return isInsurance && entry.image ? (
					<Image
						source={{ uri: entry.image }}
						resizeMode="contain"
						style={{ width: 0.13 * width, height: 0.08 * width }}
					/>
				) : null;
			}}
			tick={
				isInsurance ? (
					<Glyph name="check" />
				) : (
					!isHabit && <IKON name="bluetickIcon" width={22} height={22} />
				)
			}
			foot={
				isHabit && (
					<CommonButton
						title={getString("save")}
						disabled={!marked}
						onPress={() => marked && updateselectedDetails(marked, modelType)}
						style={styles.save}
					/>
				)
			}
		/>
	);
});

const styles = StyleSheet.create({
	line: {
		height: 1,
		marginHorizontal: 20,
		marginBottom: 14,
		backgroundColor: theme.colors.borderColor,
	},
	mark: {
		marginStart: 0,
		marginEnd: 0,
		borderWidth: 1,
		borderColor: theme.colors.thinGray,
	},
	save: { marginHorizontal: 20, marginTop: 12, marginBottom: 20 },
});
