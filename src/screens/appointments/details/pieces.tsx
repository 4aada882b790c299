import {
	Image,
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { IKON } from "../../../components/icons";
import type {
	AppointmentPatient,
	AppointmentRecord,
} from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { department, displayCardImage } from "../provider";
import { cards } from "./styles";

interface AppointmentTextProps {
	/** With its own colon, if it is to have one. */
	lable?: string;
	textValue: string;
	lableStyle?: StyleProp<TextStyle>;
	textStyle?: StyleProp<TextStyle>;
	containerStyle?: StyleProp<ViewStyle>;
}

/** What something is called, and what it is. */
export const AppointmentText = ({
	lable,
	textValue,
	lableStyle,
	textStyle,
	containerStyle,
}: AppointmentTextProps) => (
	<View style={[styles.line, containerStyle]}>
		{lable ? (
			<Text allowFontScaling={false} style={[styles.text, lableStyle]}>
				{lable}
			</Text>
		) : null}
		<Text allowFontScaling={false} style={[styles.text, textStyle]}>
			{textValue}
		</Text>
	</View>
);

/** Leads on to what else can be booked into a visit. */
export const AddMoreTestAndPackageButton = ({
	title,
	buttonPress,
}: {
	title: string;
	buttonPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		onPress={buttonPress}
		style={({ pressed }) => [styles.more, pressed && cards.pressed]}
	>
		<IKON name="plus_icon" width={15} height={15} />
		<Text allowFontScaling={false} style={cards.link}>
			{title}
		</Text>
	</Pressable>
);

/** With whom a visit is. */
export const AppointmentItemHeader = ({
	e_info,
	utid,
}: Pick<AppointmentRecord, "e_info" | "utid">) => (
	<View style={cards.row}>
		<Image source={displayCardImage({ e_info })} style={styles.portrait} />
		<View style={cards.fill}>
			<Text allowFontScaling={false} numberOfLines={2} style={cards.title}>
				{e_info?.nme}
			</Text>
			<Text allowFontScaling={false} style={cards.label}>
				{department(e_info, utid)}
			</Text>
		</View>
	</View>
);

/** A text of the patient's, under what it is. */
const Note = ({ title, text }: { title: string; text?: string }) =>
	text ? (
		<View style={styles.note}>
			<Text allowFontScaling={false} style={cards.label}>
				{title}
			</Text>
			<View style={styles.box}>
				<Text allowFontScaling={false} style={cards.value}>
					{text}
				</Text>
			</View>
		</View>
	) : null;

export const TextNoteView = ({ reason }: { reason?: string }) => (
	<Note title={getString("text_note")} text={reason} />
);
export const PatientLocation = ({ addr }: { addr?: string }) => (
	<Note title={getString("patientLoc")} text={addr} />
);

interface AppointmentTaskProps
	extends Pick<AppointmentPatient, "packages" | "tests" | "treats"> {
	utid?: string;
	tasks?: AppointmentPatient["bkd_tasks"];
	/** Shows all of it. */
	appointmentTask?: () => void;
}

/** How much was chosen, and where the whole of it is shown; only the lines themselves where there is no more. */
function summaryOf({
	utid,
	tasks = [],
	tests = [],
	packages = [],
	treats = [],
}: AppointmentTaskProps) {
	const count = (number: number, key: string) => [
		`${number} ${getString(key)}`,
	];
	if (utid === USER_TYPE.PHYSIO && treats.length)
		return {
			title: "selected_treatment",
			lines: treats.map(({ name }) => name),
		};
	if (utid === USER_TYPE.NURSE && tasks.length)
		return {
			title: "selected_tasks",
			lines: count(
				tasks.length,
				tasks.length > 1 ? "tasks_Selected" : "task_Selected",
			),
			link: "viewtaskdetails",
		};
	if (utid !== USER_TYPE.LAB) return undefined;
	if (tests.length)
		return {
			title: "selected_tests",
			lines: count(tests.length, "Test_selected"),
			link: "viewTestdetails",
		};
	if (packages.length)
		return {
			title: "selectedPack",
			lines: [packages[0].pkg_name],
			link: "view_package_details",
		};
	return undefined;
}

/** What is done for one patient, in short. */
export function AppointmentTask(props: AppointmentTaskProps) {
	const summary = summaryOf(props);
	if (!summary) return null;
	const { title, lines, link } = summary;
	return (
		<View style={styles.note}>
			<Text allowFontScaling={false} style={cards.label}>
				{getString(title)}
			</Text>
			<View style={styles.box}>
				{lines.map((line, index) => (
					<Text
						// biome-ignore lint/suspicious/noArrayIndexKey: a treatment may be chosen twice
						key={index}
						allowFontScaling={false}
						style={cards.value}
					>
						{line}
					</Text>
				))}
				{link && (
					<Pressable
						accessibilityRole="button"
						hitSlop={10}
						onPress={props.appointmentTask}
						style={({ pressed }) => pressed && cards.pressed}
					>
						<Text
							allowFontScaling={false}
							style={[cards.link, styles.underlined]}
						>
							{getString(link)}
						</Text>
					</Pressable>
				)}
			</View>
		</View>
	);
}

/** The same for everyone whom a visit is for. */
export const PatientTasks = ({
	record: { utid, patientDetails = [] },
	appointmentTask,
}: {
	record: AppointmentRecord;
	appointmentTask?: () => void;
}) =>
	patientDetails.map(({ treats, bkd_tasks, packages, tests }, index) => (
		<AppointmentTask
			// biome-ignore lint/suspicious/noArrayIndexKey: the patients of a visit keep their places
			key={index}
			utid={utid}
			treats={treats}
			tasks={bkd_tasks}
			packages={packages}
			tests={tests}
			appointmentTask={appointmentTask}
		/>
	));

const styles = StyleSheet.create({
	line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
	text: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.blackColor,
	},
	more: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minHeight: 44,
		marginTop: 12,
		borderWidth: 1,
		borderStyle: "dashed",
		borderRadius: 12,
		borderColor: theme.colors.primary,
	},
	portrait: {
		width: 52,
		height: 52,
		borderRadius: 14,
		backgroundColor: theme.colors.newSkyColor,
	},
	note: { gap: 6 },
	box: {
		gap: 4,
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.lightGreyBlue,
	},
	underlined: { textDecorationLine: "underline" },
});
