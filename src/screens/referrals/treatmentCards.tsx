import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import {
	InstructionItemView,
	InstructionsList,
} from "../../components/InstructionsList";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { useWindow } from "../../platform/window";
import type { TreatmentReferralRecord } from "../../services/appointments";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { cards } from "../appointments/details/styles";

const Title = ({ children }: { children?: ReactNode }) =>
	children ? (
		<CText accessibilityRole="header" style={styles.title}>
			{children}
		</CText>
	) : null;

/** What was prescribed, by its names. */
const TreatmentsBox = ({
	title,
	items = [],
}: {
	title: string;
	items?: string[];
}) =>
	items.length ? (
		<View style={cards.card}>
			<CText style={cards.value}>{title}</CText>
			{items.map((item) => (
				<InstructionItemView key={item} data={item} />
			))}
		</View>
	) : null;

const Instructions = ({ lines }: { lines?: string[] }) => (
	<InstructionsList title={getString("Instructions")} instructions={lines} />
);

interface Props {
	referral: TreatmentReferralRecord;
}

export const PhysioReferal = ({ referral: { count, trtmnt_name } }: Props) => (
	<>
		<Title>{count}</Title>
		<TreatmentsBox
			title={getString("selected_treatment")}
			items={trtmnt_name}
		/>
	</>
);

export const NurseReferal = ({
	referral: { count, tasks_details = [], instructions },
}: Props) => (
	<>
		<Title>{count}</Title>
		{tasks_details.length > 0 && (
			<CText style={cards.value}>{getString("selectedTask")}</CText>
		)}
		{tasks_details.map(({ img, name, desc, inclusions = [] }) => (
			<View key={name} style={[cards.card, styles.task]}>
				<View style={cards.row}>
					<Image
						source={img ? { uri: img } : ImageAssets.DefaultUserImg}
						defaultSource={ImageAssets.DefaultUserImg}
						style={styles.picture}
					/>
					<View style={cards.fill}>
						<CText style={cards.value}>{name}</CText>
						{desc ? <CText style={cards.label}>{desc}</CText> : null}
					</View>
				</View>
				{inclusions.length > 0 && (
					<View style={styles.included}>
						{inclusions.map((line) => (
							<CText key={line} numberOfLines={5} style={styles.text}>
								{line}
							</CText>
						))}
					</View>
				)}
			</View>
		))}
		<Instructions lines={instructions} />
	</>
);

export function LabTechReferal({
	referral: { title, package_details = [], test_names = [], inst },
}: Props) {
	const { width } = useWindow();
	return (
		<>
			<Title>{title}</Title>
			{package_details.length > 0 && (
				<CText style={cards.value}>{getString("selectPackage")}</CText>
			)}
			{package_details.map(({ pkg_img, pkg_name, desc, test_include = [] }) => (
				<View key={pkg_name} style={styles.package}>
					<ProgressiveImage
						source={pkg_img ? { uri: pkg_img } : undefined}
						thumbnailSource={ImageAssets.MY_HEALTH_BANNER_PLACEHOLDER}
						style={{ width: width - 40, height: 200 }}
					/>
					<View style={styles.words}>
						<CText style={cards.title}>{pkg_name}</CText>
						{desc ? <CText style={styles.text}>{desc}</CText> : null}
						<CText style={cards.value}>{getString("testInclude")}</CText>
						{test_include.map((name, index) => (
							<View key={name} style={styles.test}>
								<CText style={styles.number}>{index + 1}</CText>
								<CText style={[styles.text, cards.fill]}>{name}</CText>
							</View>
						))}
					</View>
				</View>
			))}
			<TreatmentsBox
				title={getString(
					test_names.length > 1 ? "selected_tests" : "selectedTest",
				)}
				items={test_names}
			/>
			<Instructions lines={inst} />
		</>
	);
}

const styles = StyleSheet.create({
	title: { ...cards.title, color: theme.colors.blueText },
	task: { gap: 12 },
	picture: { width: 60, height: 60, borderRadius: 12 },
	included: {
		gap: 4,
		padding: 12,
		borderRadius: 10,
		backgroundColor: theme.colors.aliceBlue,
	},
	text: { ...cards.label, fontSize: 14, lineHeight: 23 },
	package: {
		overflow: "hidden",
		borderWidth: 1,
		borderRadius: 16,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	words: { gap: 8, padding: 16 },
	test: { flexDirection: "row", gap: 10 },
	number: {
		...cards.value,
		minWidth: 20,
		fontSize: 14,
		lineHeight: 23,
		color: theme.colors.blueText,
	},
});
