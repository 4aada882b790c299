import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON, TalvoIcon } from "../../components/icons";
import { PageView } from "../../components/PageView";
import { textStart } from "../../platform/direction";
import type { FilterSection } from "../../services/search";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import type { FilterChoice } from "./results";

export interface DoctorFilterParams {
	filterData?: FilterSection[];
	/** What was chosen at the last opening. */
	initialFilters?: FilterChoice;
	onApply?: (filters: FilterChoice, count: number) => void;
}

type Id = string;

const ALL = "A";
/** The gender: one of its options. Every other section takes several. */
const SINGLE = "1";

function startingWith({
	filterData = [],
	initialFilters = {},
}: DoctorFilterParams): FilterChoice {
	if (Object.keys(initialFilters).length) return { ...initialFilters };
	return Object.fromEntries(
		filterData
			.filter(({ data }) => data.some(({ id }) => id === ALL))
			.map(({ key }) => [key, [ALL]]),
	);
}

/** The section's choice after a tap; "all" and the single options exclude each other. */
export function toggled(chosen: Id[], id: Id): Id[] {
	if (id === ALL) return chosen.includes(ALL) ? [] : [ALL];
	if (chosen.includes(ALL)) return [id];
	return chosen.includes(id)
		? chosen.filter((other) => other !== id)
		: [...chosen, id];
}

interface DoctorFilterScreenProps {
	navigation: { goBack(): void };
	route: { params?: DoctorFilterParams };
}

/** Narrows a list of doctors by what the server offers for it. */
export function DoctorFilterScreen({
	navigation,
	route: { params = {} },
}: DoctorFilterScreenProps) {
	const [filters, setFilters] = useState(() => startingWith(params));
	const [open, setOpen] = useState(
		() =>
			new Set(
				Object.keys(filters).filter((key) => (filters[key] ?? []).length),
			),
	);

	function leaveWith(choice: FilterChoice) {
		const count = Object.values(choice)
			.flat()
			.filter((id) => id !== ALL).length;
		navigation.goBack();
		params.onApply?.(choice, count);
	}
	function fold(key: string) {
		const next = new Set(open);
		if (!next.delete(key)) next.add(key);
		setOpen(next);
	}

	return (
		<PageView
			pageTitle={getString("Filter_by") || "Filter By"}
			showShadow
			bgWhiteColor
		>
			<ScrollView style={styles.fill}>
				{(params.filterData ?? []).map(({ key: number, title, data }) => {
					const key = String(number);
					const chosen = filters[key] ?? [];
					const single = key === SINGLE;
					return (
						<View key={key} style={styles.section}>
							<Pressable
								accessibilityRole="button"
								aria-expanded={open.has(key)}
								onPress={() => fold(key)}
								style={styles.heading}
							>
								<CText style={styles.title}>{title}</CText>
								<IKON
									name={open.has(key) ? "greyDropDownUpArrow" : "downarrowMap"}
									width={12}
									height={12}
								/>
							</Pressable>
							{open.has(key) &&
								data.map(({ id, label }) => {
									const on = chosen.includes(id);
									return (
										<Pressable
											key={id}
											accessibilityRole={single ? "radio" : "checkbox"}
											aria-checked={on}
											onPress={() =>
												setFilters({
													...filters,
													[key]: single ? [id] : toggled(chosen, id),
												})
											}
											style={styles.option}
										>
											<View
												style={[
													styles.mark,
													single && styles.round,
													on && !single && styles.filled,
												]}
											>
												{on &&
													(single ? (
														<View style={styles.dot} />
													) : (
														<TalvoIcon
															name="TickIkon"
															width={12}
															height={12}
															fill={theme.colors.white}
														/>
													))}
											</View>
											<Text allowFontScaling={false} style={styles.label}>
												{label}
											</Text>
										</Pressable>
									);
								})}
						</View>
					);
				})}
			</ScrollView>
			<View style={styles.buttons}>
				<CommonButton
					title={getString("reset")}
					primary={false}
					onPress={() => leaveWith({})}
					containerStyle={styles.reset}
				/>
				<CommonButton
					title={getString("apply")}
					onPress={() => leaveWith(filters)}
					containerStyle={styles.fill}
				/>
			</View>
		</PageView>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	fill: { flex: 1 },
	section: {
		marginHorizontal: 20,
		paddingVertical: 6,
		borderBottomWidth: 1,
		borderColor: colors.borderColor,
	},
	heading: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		minHeight: 48,
	},
	title: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},
	option: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 44,
	},
	mark: {
		width: 22,
		height: 22,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1.5,
		borderRadius: 6,
		borderColor: colors.primary,
		backgroundColor: colors.white,
	},
	round: { borderRadius: 11 },
	filled: { backgroundColor: colors.primary },
	dot: {
		width: 12,
		height: 12,
		borderRadius: 6,
		backgroundColor: colors.primary,
	},
	label: {
		flex: 1,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.regular,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	buttons: { flexDirection: "row", gap: 12, padding: 20 },
	reset: { flex: 1, borderColor: colors.primary },
});
