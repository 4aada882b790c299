import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { FlatList, StyleSheet, Text, View } from "react-native";
import { CheckBox } from "../../components/CheckBox";
import { CRadioButton } from "../../components/CRadioButton";
import { EmptyList } from "../../components/EmptyList";
import { LocationHeader } from "../../components/LocationHeader";
import { Offered, useOffer } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import type { NurseTask } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { LOG_EVENT } from "../../utility/analytics";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { contains } from "../../utility/typedText";
import { LabPage } from "../lab/LabPage";
import { ChoiceCard } from "./ChoiceCard";
import { leaveChoice, useTicks } from "./choosing";
import { NextBar } from "./NextBar";
import { comma } from "./providerView";

interface SelectNurseTaskProps {
	navigation: NavigationProp<RouteParams>;
	/** Whether the product was chosen from a group of them. */
	route: { params?: { is_grouped?: boolean } };
}

/** What a nurse shall come for. */
export const SelectNurseTask = observer(function SelectNurseTask({
	navigation,
	route: { params },
}: SelectNurseTaskProps) {
	const { authentication, bookings, common } = useStores();
	const offer = useOffer(() =>
		bookings.getNurseTaskList({
			utid: USER_TYPE.NURSE,
			prd_id: bookings.productId,
			is_grouped: params?.is_grouped,
		}),
	);
	const { answer } = offer;
	const [multiSelect] = useState(bookings.getMultiSelect);
	const [searchText, changeSearchText] = useState("");
	const [isLocation, setLocation] = useState(false);
	const tasks = answer?.data ?? [];
	const { chosen, tick } = useTicks(
		tasks.map(({ tsk_id }) => tsk_id),
		multiSelect,
	);

	const navigateBack = () => leaveChoice(navigation, common);

	function moveNextScreen() {
		changeSearchText("");
		LOG_EVENT("event_nurse_task", { task_id: chosen });
		bookings.setTasks(chosen);
		navigation.navigate("SearchResults");
	}
	function goOn() {
		if (authentication.masterData.serviceMapSelection && !answer?.noMap)
			setLocation(true);
		else moveNextScreen();
	}

	return (
		<LabPage
			title={answer?.title || getString("nursing")}
			navigateBack={navigateBack}
			placeholderText={answer?.search_place_holder || getString("search_test")}
			searchText={searchText}
			onChangeText={changeSearchText}
		>
			<LocationHeader
				isLocation={isLocation}
				resetLocation={() => setLocation(false)}
				onLocationConfirm={(openedByUser) => {
					if (!openedByUser) moveNextScreen();
				}}
			/>
			<Offered offer={offer}>
				{() => (
					<FlatList
						data={tasks.filter(({ tsk_nm }) => contains(tsk_nm, searchText))}
						extraData={chosen}
						keyExtractor={({ tsk_id }) => tsk_id}
						keyboardShouldPersistTaps="handled"
						showsVerticalScrollIndicator={false}
						contentContainerStyle={styles.list}
						renderItem={({ item }) => (
							<TaskCard
								task={item}
								multiSelect={multiSelect}
								chosen={chosen.includes(item.tsk_id)}
								onPress={() => tick(item.tsk_id)}
							/>
						)}
						ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
					/>
				)}
			</Offered>
			<NextBar
				timer={2000}
				title={getString("continue")}
				disabled={!chosen.length}
				onPress={goOn}
			/>
		</LabPage>
	);
});

interface TaskCardProps {
	task: NurseTask;
	multiSelect: boolean;
	chosen: boolean;
	onPress: () => void;
}

const TaskCard = ({ task, multiSelect, chosen, onPress }: TaskCardProps) => (
	<ChoiceCard
		photo
		img={task.tsk_img}
		title={task.tsk_nm}
		chosen={chosen}
		mark={
			multiSelect ? (
				<CheckBox isState={chosen} label={task.tsk_nm} onPress={onPress} />
			) : (
				<CRadioButton
					newUi={chosen}
					isState={chosen}
					style={styles.ring}
					label={task.tsk_nm}
					onPress={onPress}
				/>
			)
		}
		foot={
			task.inclusions?.length ? (
				<View style={styles.inclusions}>
					<Text allowFontScaling={false} style={styles.text}>
						{task.inclusions.join(comma)}
					</Text>
				</View>
			) : null
		}
	>
		{task.desc ? (
			<Text allowFontScaling={false} style={styles.text}>
				{task.desc}
			</Text>
		) : null}
	</ChoiceCard>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	list: { paddingHorizontal: 15, paddingTop: 14, paddingBottom: 24 },
	text: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	ring: {
		marginStart: 0,
		marginEnd: 0,
		borderWidth: 1.5,
		borderColor: colors.border,
	},
	inclusions: {
		paddingVertical: 8,
		paddingHorizontal: 12,
		borderRadius: 10,
		backgroundColor: colors.aliceBlue,
	},
});
