import type { NavigationProp } from "@react-navigation/native";
import { useState } from "react";
import { FlatList, Pressable, StyleSheet, View } from "react-native";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { CheckBox } from "../../components/CheckBox";
import { CRadioButton } from "../../components/CRadioButton";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { FoldedText } from "../../components/FoldedText";
import { IKON } from "../../components/icons";
import { LocationHeader } from "../../components/LocationHeader";
import { Offered, useOffer } from "../../components/Offered";
import { navigateBack, PageView } from "../../components/PageView";
import { Price } from "../../components/Price";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import type { SessionTaskItem } from "../../services/homeCare";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { LOG_EVENT } from "../../utility/analytics";
import { getString } from "../../utility/language";
import { contains } from "../../utility/typedText";
import { toggled } from "../search/choosing";
import { NextBar } from "../search/NextBar";
import { comma } from "../search/providerView";
import { care } from "./CareCard";

/** What a nurse shall come for again and again. */
export function SessionTask({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const { authentication, bookings, common, talvo } = useStores();
	const offer = useOffer(() =>
		bookings.nurseSesnTaskList({
			...talvo.coordinates,
			prd_id: bookings.productId,
		}),
	);
	const tasks = offer.answer ?? [];
	const [multiSelect] = useState(bookings.getMultiSelect);
	const [searchText, changeSearchText] = useState("");
	const [ticked, setTicked] = useState<string[]>([]);
	const [expanded, setExpanded] = useState<string>();
	const [isLocation, setLocation] = useState(false);
	useBackPress(() => navigateBack(navigation, common));
	// Another place may offer less than was chosen.
	const chosen = ticked.filter((id) =>
		tasks.some(({ tsk_id }) => tsk_id === id),
	);

	const onTaskSelect = (id: string) =>
		setTicked(multiSelect || chosen.includes(id) ? toggled(chosen, id) : [id]);

	function moveNextScreen() {
		setLocation(false);
		LOG_EVENT("event_nurse_task", { task_id: chosen });
		bookings.setTasks(chosen);
		navigation.navigate("SearchResults");
	}

	return (
		<PageView
			pageTitle={getString("nursing_task")}
			enableSearch
			searchPlaceholder={getString("search")}
			onSearchInputChange={changeSearchText}
		>
			<AboveKeyboard style={styles.page}>
				<View style={styles.place}>
					<LocationHeader
						isLocation={isLocation}
						resetLocation={() => setLocation(false)}
						onLocationConfirm={(openedByUser) =>
							openedByUser ? offer.again() : moveNextScreen()
						}
					/>
				</View>
				<Offered offer={offer}>
					{() => (
						<FlatList
							data={tasks.filter(({ tsk_nm }) => contains(tsk_nm, searchText))}
							extraData={[chosen, expanded]}
							keyExtractor={({ tsk_id }) => tsk_id}
							keyboardShouldPersistTaps="handled"
							showsVerticalScrollIndicator={false}
							contentContainerStyle={care.page}
							renderItem={({ item }) => (
								<TaskCard
									task={item}
									multiSelect={multiSelect}
									chosen={chosen.includes(item.tsk_id)}
									expanded={expanded === item.tsk_id}
									onTaskSelect={() => onTaskSelect(item.tsk_id)}
									onArrowClick={() =>
										setExpanded(
											expanded === item.tsk_id ? undefined : item.tsk_id,
										)
									}
								/>
							)}
							ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
						/>
					)}
				</Offered>
				{offer.answer && (
					<NextBar
						timer={2000}
						title={getString("continue")}
						disabled={!chosen.length}
						onPress={() =>
							authentication.masterData.serviceMapSelection
								? setLocation(true)
								: moveNextScreen()
						}
					/>
				)}
			</AboveKeyboard>
		</PageView>
	);
}

interface TaskCardProps {
	task: SessionTaskItem;
	multiSelect: boolean;
	chosen: boolean;
	expanded: boolean;
	onTaskSelect: () => void;
	onArrowClick: () => void;
}

const TaskCard = ({
	task: { tsk_nm = "", desc, starting_price, inclusions = [] },
	multiSelect,
	chosen,
	expanded,
	onTaskSelect,
	onArrowClick,
}: TaskCardProps) => (
	<View style={[care.card, styles.card, chosen && styles.chosen]}>
		<View style={styles.row}>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={`${tsk_nm}, ${getString("includes")}`}
				accessibilityState={{ expanded }}
				aria-expanded={expanded}
				hitSlop={10}
				onPress={onArrowClick}
				style={styles.arrow}
			>
				<IKON
					name={expanded ? "blackDropDownUpArrow" : "blackDropDownDownArrow"}
					width={14}
					height={14}
				/>
			</Pressable>
			<View style={styles.words}>
				<CText style={care.title}>{tsk_nm}</CText>
				{desc ? <FoldedText style={care.text}>{desc}</FoldedText> : null}
			</View>
			{multiSelect ? (
				<CheckBox isState={chosen} label={tsk_nm} onPress={onTaskSelect} />
			) : (
				<CRadioButton
					newUi={chosen}
					isState={chosen}
					style={styles.ring}
					label={tsk_nm}
					onPress={onTaskSelect}
				/>
			)}
		</View>
		{starting_price ? (
			<View style={styles.price}>
				<Price value={starting_price} style={styles.amount} />
			</View>
		) : null}
		{expanded && inclusions.length > 0 && (
			<View style={styles.inclusions}>
				<CText style={care.text}>
					{[getString("includes"), " : ", inclusions.join(comma)].join("")}
				</CText>
			</View>
		)}
	</View>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	page: { flex: 1 },
	place: { paddingTop: 12, backgroundColor: colors.purple },
	card: { gap: 10, padding: 14 },
	chosen: { borderColor: colors.primary },
	row: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
	arrow: {
		width: 24,
		height: 26,
		alignItems: "center",
		justifyContent: "center",
	},
	words: { flex: 1, gap: 2 },
	ring: {
		marginStart: 0,
		marginEnd: 0,
		borderWidth: 1.5,
		borderColor: colors.border,
	},
	price: {
		alignSelf: "flex-start",
		marginStart: 34,
		paddingHorizontal: 10,
		paddingVertical: 3,
		borderRadius: 8,
		backgroundColor: colors.primary,
	},
	amount: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.semiBold,
		color: colors.white,
	},
	inclusions: {
		paddingVertical: 8,
		paddingHorizontal: 12,
		borderRadius: 10,
		backgroundColor: colors.aliceBlue,
	},
});
