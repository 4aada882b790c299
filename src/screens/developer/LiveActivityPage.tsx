import { Pressable, ScrollView, StyleSheet } from "react-native";
import { CText } from "../../components/CText";
import { PageView } from "../../components/PageView";
import { LiveActivity } from "../../platform/liveActivity";
import { marketing } from "../../platform/marketing";
import { theme } from "../../theme/theme";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { getActivityPayload } from "../../utility/trackingStages";

type Stage = [
	status: string,
	title: string,
	next: string,
	id: string,
	utid: string,
];
type Press = () => void;

const ignored = () => undefined;

function stageOf(stage: number, utid: string): Stage {
	const card = getActivityPayload(stage, utid, "APP123");
	return [
		card.trackingStatus,
		card.trackingTitle,
		card.upcomingTitle,
		card.trackingId,
		card.utid,
	];
}

const start = (stage: number, utid: string, name?: string) => () => {
	const card = stageOf(stage, utid);
	const service = getString("nurse");
	if (name === undefined) LiveActivity.startActivity(...card, service, ignored);
	else LiveActivity.startActivity(...card, service, name, ignored);
};
const update = (stage: number, utid: string, name?: string) => () =>
	LiveActivity.updateActivity?.(
		...stageOf(stage, utid),
		getString("nurse"),
		...(name === undefined ? [] : [name]),
	);
const end = () => LiveActivity.endActivity?.();

const lab = (status: string, title: string, next: string): Stage => [
	status,
	title,
	next,
	"2",
	USER_TYPE.LAB,
];
const startLab = () =>
	LiveActivity.startActivity(
		...lab("1", "Waiting for Lab", "Assigned Lab Technician"),
		"",
		ignored,
	);
const updateLab =
	(...stage: Parameters<typeof lab>) =>
	() =>
		LiveActivity.updateActivity?.(...lab(...stage));

const { NURSE, DOCTOR } = USER_TYPE;
const sections: [title: string, buttons: [title: string, press: Press][]][] = [
	[
		"Nurse",
		[
			["Activate", start(1, NURSE, "")],
			["Assign Nurse", update(2, NURSE, "")],
			["Out on the Way", update(3, NURSE, "")],
			["Reached Location", update(4, NURSE, "")],
			["Task completed", end],
		],
	],
	[
		"Lab",
		[
			["Activate", startLab],
			[
				"Assign Lab Technician",
				updateLab("2", "Assigned Lab", "Out on the way"),
			],
			["Out on the Way", updateLab("3", "Out on the way", "Reached")],
			[
				"Reached Location",
				updateLab("4", "Reached location", "Sample Collected"),
			],
			["Sample Collected", updateLab("5", "Sample Collected", "Result")],
			["Result", end],
		],
	],
	[
		"Doctor",
		[
			["Activate", start(1, DOCTOR)],
			["Out on Way", update(2, DOCTOR)],
			["Reached", update(3, DOCTOR)],
			["Completed", end],
		],
	],
];

const Button = ({ title, onPress }: { title: string; onPress: Press }) => (
	<Pressable accessibilityRole="button" onPress={onPress} style={styles.button}>
		<CText style={styles.link}>{title}</CText>
	</Pressable>
);

/** Moves the lock screen's card by hand; for developers. */
export const LiveActivityPage = () => (
	<PageView bgWhiteColor>
		<ScrollView contentContainerStyle={styles.page}>
			<Button
				title="Emitt event"
				onPress={() => marketing.track("test", { login: true })}
			/>
			{sections.map(([title, buttons]) => [
				<CText key={title} accessibilityRole="header" style={styles.title}>
					{title}
				</CText>,
				...buttons.map(([label, press]) => (
					<Button key={`${title} ${label}`} title={label} onPress={press} />
				)),
			])}
		</ScrollView>
	</PageView>
);

const styles = StyleSheet.create({
	page: { padding: 20 },
	title: {
		marginTop: 16,
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	button: { minHeight: 44, justifyContent: "center" },
	link: { fontSize: 15, lineHeight: 24, color: theme.colors.blueText },
});
