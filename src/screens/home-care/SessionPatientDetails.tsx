import type { NavigationProp } from "@react-navigation/native";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { theme } from "../../theme/theme";
import { care } from "./CareCard";

/** This page has no translations. */
const words = {
	all: "Set all visit slot",
	count: "3 session",
	first: "1st visit session timing",
	now: "Set all visit slot session date and time now",
	later:
		"You can set all visit session slot date and time or you can \nset later",
	weekly: "1 visit/week",
	second: "2 nd visit session timing",
	third: "3rd  visit session timing",
	change: "Change",
};

const noAction = () => undefined;

/** A picture of how a series is laid out; the planner is where one is planned. */
export function SessionPatientDetails({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const [chosen, setChosen] = useState<number>();
	const leave = () => leaveToTabs(navigation);
	useBackPress(leave);
	return (
		<PageView
			pageTitle="Session and patient details"
			addBackClick
			backClick={leave}
		>
			<ScrollView contentContainerStyle={care.page}>
				<View style={[care.card, styles.card]}>
					<View style={styles.row}>
						<IKON
							name="TabMenuCalenderIcon"
							width={20}
							height={20}
							fill={theme.colors.primary}
						/>
						<View style={styles.fill}>
							<CText style={care.title}>{words.all}</CText>
						</View>
						<CText style={care.text}>{words.count}</CText>
					</View>
					<CText style={care.text}>{words.first}</CText>
					<When day="01 Mar 2023" time="10:00AM" />
				</View>
				<View style={[care.card, styles.card]}>
					<CText style={care.title}>{words.now}</CText>
					<CText style={care.text}>{words.later}</CText>
				</View>
				<CText style={care.heading}>{words.all}</CText>
				<View style={styles.row}>
					{[1, 2, 3].map((id) => {
						const on = id === chosen;
						return (
							<View
								key={id}
								style={[care.card, styles.option, on && styles.chosen]}
							>
								<Pressable
									accessibilityRole="radio"
									accessibilityLabel={words.weekly}
									aria-checked={on}
									hitSlop={12}
									onPress={() => setChosen(id)}
									style={[styles.mark, on && styles.marked]}
								/>
								<CText style={[care.text, on && styles.link]}>
									{words.weekly}
								</CText>
								<CText style={care.text}>{words.count}</CText>
							</View>
						);
					})}
				</View>
				<View style={[care.card, styles.card]}>
					<CText style={care.title}>{words.second}</CText>
					<When day="01 Mar 2023" time="10 :00 AM" />
				</View>
				<View style={[care.card, styles.card]}>
					<CText style={care.title}>{words.third}</CText>
					<When day="05 Mar 2023" time="10 :00 AM" />
				</View>
				<CommonButton title="Continue" onPress={noAction} />
			</ScrollView>
		</PageView>
	);
}

const When = ({ day, time }: { day: string; time: string }) => (
	<View style={styles.row}>
		<IKON name="gryClndr" width={15} height={15} />
		<CText style={care.text}>{day}</CText>
		<View style={styles.fill}>
			<CText style={care.text}>{time}</CText>
		</View>
		<CText style={[care.text, styles.link, styles.underlined]}>
			{words.change}
		</CText>
	</View>
);

const styles = StyleSheet.create({
	fill: { flex: 1 },
	card: { gap: 8, padding: 14 },
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	option: { flex: 1, gap: 6, padding: 12, borderColor: theme.colors.grey },
	chosen: { borderColor: theme.colors.primary },
	mark: {
		width: 18,
		height: 18,
		borderWidth: 1.5,
		borderRadius: 9,
		borderColor: theme.colors.newgray,
	},
	marked: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.primary,
	},
	link: { color: theme.colors.blueText },
	underlined: { textDecorationLine: "underline" },
});
