import { useEffect, useState } from "react";
import {
	Image,
	Pressable,
	ScrollView,
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { CRadioButton } from "../../components/CRadioButton";
import { IKON, TalvoIcon } from "../../components/icons";
import { PopOver } from "../../components/PopOver";
import { pictureOr } from "../../components/ProgressiveImage";
import { textStart } from "../../platform/direction";
import type {
	Department,
	FilterSection,
	SlotDurations,
} from "../../services/search";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";

interface SlotFilterProps {
	slotList?: SlotDurations;
	selectedSlot?: (duration: string) => void;
	/** Without its question, where there is no room for it. */
	bare?: boolean;
	containerStyle?: StyleProp<ViewStyle>;
}

/** More of them scroll, without their icons. */
const SIDE_BY_SIDE = 4;

/** How long the consultation may be. */
export function SlotFilter({
	slotList: { list = [], listV2 = [], unit = "", selected } = {},
	selectedSlot,
	bare = false,
	containerStyle,
}: SlotFilterProps) {
	const [own, setOwn] = useState(selected);
	useEffect(() => setOwn(selected), [selected]);
	if (!list.length) return null;

	const entries: { duration: string; icon?: string }[] = listV2.length
		? listV2
		: list.map((duration) => ({ duration }));
	const scrolls = list.length > SIDE_BY_SIDE;
	const question = getString("select_consultation_duration");
	const chips = entries.map(({ duration, icon }) => {
		const chosen = duration === own;
		return (
			<Pressable
				key={duration}
				accessibilityRole="radio"
				aria-checked={chosen}
				onPress={() => {
					setOwn(duration);
					selectedSlot?.(duration);
				}}
				style={[styles.duration, !scrolls && styles.share, chosen && styles.on]}
			>
				{icon && !scrolls && (
					<IKON
						name={icon}
						width={30}
						height={20}
						fill={chosen ? theme.colors.white : theme.colors.thinGray}
					/>
				)}
				<Text
					allowFontScaling={false}
					style={[styles.text, chosen && styles.onText]}
				>
					{duration} {unit}
				</Text>
			</Pressable>
		);
	});
	return (
		<View
			accessibilityRole="radiogroup"
			accessibilityLabel={question}
			style={[styles.durations, containerStyle]}
		>
			{!bare && (
				<Text allowFontScaling={false} style={styles.heading}>
					{question}
				</Text>
			)}
			{scrolls ? (
				<ScrollView
					horizontal
					showsHorizontalScrollIndicator={false}
					contentContainerStyle={styles.chips}
				>
					{chips}
				</ScrollView>
			) : (
				<View style={styles.chips}>{chips}</View>
			)}
		</View>
	);
}

interface DoctorFilterProps {
	filterList?: FilterSection[];
	/** How many options are chosen. */
	Filterindicator?: number;
	disableClick?: boolean;
	navigateSearch?: () => void;
	onFilterPress?: () => void;
}

/** The ways to a certain doctor: by name, or by what matters. */
export function DoctorFilter({
	filterList,
	Filterindicator = 0,
	disableClick,
	navigateSearch,
	onFilterPress,
}: DoctorFilterProps) {
	if (!Array.isArray(filterList) || !filterList.length) return null;
	return (
		<View
			pointerEvents={disableClick ? "none" : "auto"}
			style={styles.doctorRow}
		>
			<Pressable
				accessibilityRole="button"
				onPress={navigateSearch}
				style={styles.search}
			>
				<TalvoIcon name="searchIkon" width={18} height={18} />
				<Text allowFontScaling={false} numberOfLines={1} style={styles.prompt}>
					{getString("search_doc_name") || "Search doctor name"}
				</Text>
			</Pressable>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("Filter_by")}
				onPress={onFilterPress}
				style={[styles.button, styles.on]}
			>
				<TalvoIcon name="whitefilterIcon" width={22} height={22} />
				{Filterindicator > 0 && (
					<View style={styles.badge}>
						<Text allowFontScaling={false} style={styles.count}>
							{Filterindicator}
						</Text>
					</View>
				)}
			</Pressable>
		</View>
	);
}

interface FilterProps {
	filterData: Department[];
	/** `dept_id` of the chosen one. */
	selectedDept?: string;
	onSelectDept?: (department: Department) => void;
}

/** The button that opens the list of departments under itself. */
export const Filter = ({
	filterData,
	selectedDept,
	onSelectDept,
}: FilterProps) => (
	<PopOver
		label={getString("Filter_by")}
		button={<IKON name="searchFilterIcon" width={18} height={18} />}
		buttonStyle={[styles.button, styles.outlined]}
		style={styles.popover}
	>
		{({ close, room }) => {
			function choose(department: Department) {
				close();
				onSelectDept?.(department);
			}
			return (
				<>
					<View style={styles.pointer}>
						<IKON name="toolTipPointingAbove" width={30} height={30} />
					</View>
					<ScrollView
						showsVerticalScrollIndicator={false}
						style={[styles.list, { maxHeight: room }]}
					>
						{filterData.map((department) => (
							<Pressable
								key={department.dept_id}
								accessibilityRole="button"
								onPress={() => choose(department)}
								style={styles.department}
							>
								<CRadioButton
									isState={sameId(department.dept_id, selectedDept)}
									label={department.name}
									onPress={() => choose(department)}
									style={styles.mark}
								/>
								<Image
									source={pictureOr({ uri: department.img })}
									style={styles.picture}
								/>
								<Text allowFontScaling={false} style={styles.departmentName}>
									{department.name}
								</Text>
							</Pressable>
						))}
					</ScrollView>
				</>
			);
		}}
	</PopOver>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	durations: { marginHorizontal: 15, gap: 8 },
	heading: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	chips: { flexDirection: "row", gap: 8 },
	duration: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 4,
		minWidth: 40,
		height: 40,
		paddingHorizontal: 12,
		borderRadius: 10,
		backgroundColor: "#F1F9FF",
	},
	share: { flex: 1 },
	on: { backgroundColor: colors.primary },
	text: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
	},
	onText: { color: colors.white },

	doctorRow: { flexDirection: "row", gap: 10, marginHorizontal: 15 },
	search: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		height: 44,
		paddingHorizontal: 12,
		borderRadius: 10,
		backgroundColor: colors.searchBarColor,
	},
	prompt: {
		flex: 1,
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	button: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 10,
	},
	outlined: {
		borderWidth: 1,
		borderColor: colors.borderGray,
		backgroundColor: colors.white,
	},
	badge: {
		position: "absolute",
		top: -4,
		end: -4,
		minWidth: 18,
		height: 18,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 9,
		borderColor: colors.primary,
		backgroundColor: colors.white,
	},
	count: {
		fontSize: 11,
		lineHeight: 16,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},

	popover: { width: 240 },
	pointer: { alignSelf: "flex-end", marginEnd: 7, marginBottom: -10 },
	list: {
		borderWidth: 1,
		borderRadius: 12,
		borderColor: colors.borderGray,
		backgroundColor: colors.white,
	},
	department: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 46,
		paddingHorizontal: 12,
	},
	mark: {
		marginStart: 0,
		marginEnd: 0,
		borderWidth: 1,
		borderRadius: 5,
		borderColor: colors.primary,
	},
	picture: { width: 24, height: 24, borderRadius: 12 },
	departmentName: {
		flex: 1,
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.titleBlue,
		textAlign: textStart,
	},
});
