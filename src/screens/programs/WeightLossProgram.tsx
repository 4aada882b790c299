import { useState } from "react";
import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CModal } from "../../components/CModal";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { DateStrip } from "../../components/dates/DateStrip";
import { IKON } from "../../components/icons";
import { PageView } from "../../components/PageView";
import { theme } from "../../theme/theme";
import { convertTimeFormat } from "../../utility/dates";
import { Beside, Card, styles } from "./parts";

/*
 * A sample of how a programme can look, for presentations: the operator's menu can open
 * it, nothing else does. Its texts are fixed, and nothing is asked, kept or booked.
 */

const sample = {
	doctor: "Dr. Sample Name",
	change: "Change",
	title: "Weight Loss Pens",
	about: "Chronic Weight Loss by Injection",
	length: "15 min",
	service: "TeleConsulation",
	price: "SAR 500",
};

interface StageRow {
	title: string;
	description: string;
	circleColor: string;
	completed?: boolean;
	button?: boolean;
	detail?: string;
}
const stages: StageRow[] = [
	{
		title: "Stage One",
		description: "Sample Person",
		circleColor: "#26A9E0",
		completed: true,
	},
	{
		title: "Stage Two",
		description: "12.1 km from your location",
		circleColor: "#4FE765",
	},
	{
		title: "Stage Three",
		description: "1 Sample Street",
		circleColor: "#EDF8FF",
		button: true,
		detail:
			"this consultant reqired for lab result, evaluate the case to get appropriate treatment diet plan",
	},
	{
		title: "Stage Four",
		description: "Sample received for testing",
		circleColor: "#EDF8FF",
	},
];
const times = ["12:40", "13:00", "13:20", "13:40", "14:00", "14:20"];

export function WeightLossProgram() {
	const [unfolded, setUnfolded] = useState<string[]>([]);
	const [booking, setBooking] = useState(false);
	const toggle = (title: string) =>
		setUnfolded(
			unfolded.includes(title)
				? unfolded.filter((one) => one !== title)
				: [...unfolded, title],
		);
	return (
		<PageView pageTitle="Weight Loss Pens Program" enableCross>
			<ScrollView
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.page}
			>
				<Card style={styles.row}>
					<Doctor about="Subspeciality Consultant , specialized in. qhd" />
					<CText style={own.change}>{sample.change}</CText>
				</Card>
				<View style={[styles.row, own.banner]}>
					<IKON name="weightLossPensIcon" width={40} height={40} fill="white" />
					<View style={styles.fill}>
						<CText style={own.blue}>{sample.title}</CText>
						<CText style={styles.text}>{sample.about}</CText>
					</View>
				</View>
				<View>
					{stages.map((stage, index) => (
						<Stage
							key={stage.title}
							stage={stage}
							last={index === stages.length - 1}
							open={unfolded.includes(stage.title)}
							onFold={() => toggle(stage.title)}
							onBook={() => setBooking(true)}
						/>
					))}
				</View>
			</ScrollView>
			<SessionFlow isVisible={booking} onClose={() => setBooking(false)} />
		</PageView>
	);
}

const Doctor = ({ about }: { about: string }) => (
	<>
		<Image source={ImageAssets.ProfileImage} style={own.portrait} />
		<View style={styles.fill}>
			<CText numberOfLines={1} style={styles.cardTitle}>
				{sample.doctor}
			</CText>
			<CText numberOfLines={1} style={styles.text}>
				{about}
			</CText>
		</View>
	</>
);

const Stage = ({
	stage: { title, description, circleColor, completed, button, detail },
	last,
	open,
	onFold,
	onBook,
}: {
	stage: StageRow;
	last: boolean;
	open: boolean;
	onFold: () => void;
	onBook: () => void;
}) => (
	<View style={own.stage}>
		<View style={own.track}>
			<View
				style={[
					own.marker,
					{ backgroundColor: circleColor },
					completed && own.plain,
				]}
			>
				{completed && <IKON name="whiteTickValue" width={10} height={8} />}
			</View>
			{!last && (
				<View
					style={[own.line, completed && { backgroundColor: circleColor }]}
				/>
			)}
		</View>
		<View style={[styles.fill, own.body]}>
			<Card>
				<Pressable
					accessibilityRole="button"
					accessibilityState={{ expanded: open }}
					// The whole card takes the tap.
					hitSlop={16}
					onPress={onFold}
					style={styles.row}
				>
					<View style={styles.fill}>
						<CText style={own.small}>{title}</CText>
						<CText style={own.strong}>{description}</CText>
						{open && detail ? (
							<CText style={styles.text}>{detail}</CText>
						) : null}
					</View>
					<IKON
						name={open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
						width={16}
						height={10}
					/>
				</Pressable>
				{open && button && (
					<CommonButton title="Book Now" onPress={onBook} style={own.button} />
				)}
			</Card>
		</View>
	</View>
);

const SessionFlow = ({
	isVisible,
	onClose,
}: {
	isVisible: boolean;
	onClose: () => void;
}) => (
	<CModal
		isVisible={isVisible}
		onClose={onClose}
		onBackdropPress={onClose}
		onBackButtonPress={onClose}
	>
		<View style={own.sheet}>
			<View style={styles.row}>
				<Doctor about="Subsspecial consultant, specialized in" />
			</View>
			<DateStrip showCalender keepsChoice />
			<View style={styles.row}>
				<CText style={own.small}>{sample.length}</CText>
				<Beside>{sample.service}</Beside>
				<CText style={own.blue}>{sample.price}</CText>
			</View>
			<ScrollView
				horizontal
				showsHorizontalScrollIndicator={false}
				contentContainerStyle={own.times}
			>
				{times.map((time) => (
					<CText key={time} style={own.time}>
						{convertTimeFormat(time)}
					</CText>
				))}
			</ScrollView>
		</View>
	</CModal>
);

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	portrait: { width: 56, height: 53, borderRadius: 12 },
	change: {
		...styles.text,
		color: colors.blueText,
		textDecorationLine: "underline",
	},
	banner: { padding: 14, borderRadius: 16, backgroundColor: "#ECFFEA" },
	blue: {
		...styles.cardTitle,
		fontFamily: fontFamily.bold,
		color: colors.blueText,
	},
	stage: { flexDirection: "row", gap: 10 },
	track: { alignItems: "center", width: 24, paddingTop: 26 },
	marker: {
		width: 20,
		height: 20,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 10,
		borderColor: "#CDCBD6",
	},
	plain: { borderWidth: 0 },
	line: { flex: 1, width: 1, marginBottom: -26, backgroundColor: "#CDCBD6" },
	body: { paddingBottom: 14 },
	small: { ...styles.text, color: colors.blueText },
	strong: { ...styles.text, ...styles.strong },
	button: { marginBottom: 0 },
	sheet: { gap: 14, padding: 16 },
	times: { gap: 8 },
	time: {
		...styles.text,
		paddingHorizontal: 14,
		paddingVertical: 8,
		borderRadius: 10,
		backgroundColor: colors.purple,
	},
});
