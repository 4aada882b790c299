// biome-ignore-all lint/suspicious/noArrayIndexKey: the rows of a referral keep their places, and two may read alike
import { Fragment, type ReactNode, useState } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { copyText } from "../../components/copyText";
import { FoldLink } from "../../components/FoldLink";
import { IKON } from "../../components/icons";
import { RowIcon } from "../../components/RowIcon";
import type {
	ReferralDetailsRecord,
	ReferralRow,
} from "../../services/bookings";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { cards } from "../appointments/details/styles";

const Photo = ({ uri = "" }: { uri?: string }) => (
	<Image
		source={uri.length > 2 ? { uri } : ImageAssets.DefaultUserImg}
		style={styles.photo}
	/>
);

const Line = () => <View style={styles.line} />;

const Pill = ({
	text,
	color = theme.colors.blueText,
	backgroundColor = theme.colors.newSkyColor,
}: {
	text?: string;
	color?: string;
	backgroundColor?: string;
}) =>
	text ? (
		<View style={[styles.pill, { backgroundColor }]}>
			<CText style={[styles.pillText, { color }]}>{text}</CText>
		</View>
	) : null;

/** The icon of a row, its label over its value, and what stands at the end of it. */
const Row = ({
	row: { icon_name, labelicon, label, value },
	valueStyle,
	children,
}: {
	row: ReferralRow;
	valueStyle?: object;
	children?: ReactNode;
}) => (
	<View style={cards.row}>
		<RowIcon name={icon_name} picture={labelicon} />
		<View style={cards.fill}>
			{value ? (
				<>
					<CText style={cards.label}>{label}</CText>
					<CText style={[cards.value, valueStyle]}>{value}</CText>
				</>
			) : (
				<CText style={cards.value}>{label}</CText>
			)}
		</View>
		{children}
	</View>
);

interface ReferralDetailsCardProps {
	apnt_detail?: ReferralDetailsRecord["apnt_info"];
	status?: string;
	bgColor?: string;
	textColor?: string;
}

/** What a referral is in short, and where it stands. */
export const ReferralDetailsCard = ({
	apnt_detail: rows = [],
	status,
	bgColor,
	textColor,
}: ReferralDetailsCardProps) =>
	rows.map(
		({ icon_name, labelicon, key, value, copy_icon = "", img }, index) => (
			<Fragment key={index}>
				<View style={cards.row}>
					<RowIcon name={icon_name} picture={labelicon} />
					<View style={cards.fill}>
						<CText style={cards.label}>{key}</CText>
						<View style={styles.copied}>
							<CText style={[cards.value, styles.shrinks]}>{value}</CText>
							{copy_icon.length > 1 && (
								<Pressable
									accessibilityRole="button"
									accessibilityLabel={getString("copy")}
									hitSlop={10}
									onPress={() =>
										copyText(
											value,
											getString("copied_referalId") || "Referral Id Copied",
										)
									}
								>
									<IKON name={copy_icon} width={24} height={24} />
								</Pressable>
							)}
						</View>
					</View>
					{index === 0 && (
						<Pill text={status} color={textColor} backgroundColor={bgColor} />
					)}
					{img ? <Photo uri={img} /> : null}
				</View>
				<Line />
			</Fragment>
		),
	);

/** Behind what the insurer has said, by its code. */
const approvals: Record<string, string> = {
	0: "#FFF9ED",
	1: "#FFEBEB",
	2: "#EEFFEC",
	3: "#E5F8F4",
	4: "#EEF4FF",
};

/** All that the doctor asked for, and what the insurer has said to it. */
export function ReferralDetailsView({
	referalDetails: {
		rqst_items = [],
		treatmentplan_details = [],
		patientDetails = [],
		insuranceDetail = [],
		insuranceNumber = [],
		insuranceDuration = [],
		insStatusCode,
	},
}: {
	referalDetails: ReferralDetailsRecord;
}) {
	const [open, setOpen] = useState(false);
	const backgroundColor = approvals[insStatusCode ?? ""] ?? theme.colors.white;
	return (
		<View style={styles.sections}>
			{rqst_items.map((item, index) => (
				<View key={index} style={styles.block}>
					<Row row={{ ...item, value: undefined }}>
						<Pill text={item.statuslabel} />
					</Row>
					{item.values?.map((value, line) => (
						<View key={line} style={styles.entry}>
							{item.type === "department" && item.dept_img ? (
								<Image source={{ uri: item.dept_img }} style={styles.small} />
							) : null}
							{(item.icon?.length ?? 0) > 1 && (
								<IKON
									name={item.icon ?? ""}
									width={14}
									height={14}
									fill={theme.colors.newgray}
								/>
							)}
							<CText style={[styles.text, cards.fill]}>{value}</CText>
						</View>
					))}
					{item.type === "doctor" && (
						<View style={[cards.row, styles.doctor]}>
							{item.doc_img ? <Photo uri={item.doc_img} /> : null}
							<View style={cards.fill}>
								<CText style={cards.value}>{item.doc_name}</CText>
								<CText style={cards.label}>{item.dept_name}</CText>
							</View>
							{(item.dept_img?.length ?? 0) > 2 && (
								<Image source={{ uri: item.dept_img }} style={styles.picture} />
							)}
						</View>
					)}
				</View>
			))}
			<Line />
			{treatmentplan_details.map((item, index) => (
				<View key={index}>
					<Row row={{ ...item, value: undefined }} />
					{item.plan_details?.map((text, line) => (
						<CText key={line} style={[styles.text, styles.indented]}>
							{text}
						</CText>
					))}
				</View>
			))}
			<Line />
			{patientDetails.map((row, index) => (
				<Fragment key={index}>
					<Row row={row} />
					<Line />
				</Fragment>
			))}
			{insuranceDetail.map(
				(
					{
						status_icon = "",
						statusimage = "",
						statuslabel,
						statusTxt,
						services = [],
						...row
					},
					index,
				) => (
					<Fragment key={index}>
						<Row row={{ ...row, value: undefined }} />
						<View style={[styles.approval, { backgroundColor }]}>
							<View style={styles.status}>
								{status_icon.length > 1 ? (
									<IKON name={status_icon} width={20} height={20} />
								) : statusimage.length > 1 ? (
									<Image source={{ uri: statusimage }} style={styles.picture} />
								) : null}
								<CText style={[cards.value, cards.fill]}>{statuslabel}</CText>
							</View>
							{(statusTxt || services.length > 0) && (
								<View style={styles.status}>
									<CText style={[styles.text, cards.fill]}>{statusTxt}</CText>
									{services.length > 0 && (
										<FoldLink
											title={getString("details")}
											open={open}
											onPress={() => setOpen(!open)}
										/>
									)}
								</View>
							)}
							{open &&
								services.map(({ test_name, test_status }, line) => (
									<View key={line} style={styles.service}>
										<CText style={[styles.text, cards.fill]}>{test_name}</CText>
										<CText style={styles.answer}>{test_status}</CText>
									</View>
								))}
						</View>
						<Line />
					</Fragment>
				),
			)}
			{insuranceNumber.map(
				(row, index) => row.value && <Row key={index} row={row} />,
			)}
			{insuranceDuration.map(
				(row, index) =>
					row.value && <Row key={index} row={row} valueStyle={styles.until} />,
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	sections: { gap: 12 },
	line: {
		height: 1,
		marginVertical: 4,
		backgroundColor: theme.colors.cardBorder,
	},
	photo: { width: 40, height: 40, borderRadius: 10 },
	pill: { paddingVertical: 4, paddingHorizontal: 12, borderRadius: 14 },
	pillText: {
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: theme.fontFamily.medium,
	},
	copied: { flexDirection: "row", alignItems: "center", gap: 8 },
	shrinks: { flexShrink: 1 },
	block: {
		gap: 6,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.aliceBlue,
	},
	entry: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		paddingStart: 50,
	},
	indented: { paddingStart: 50 },
	doctor: { paddingStart: 50 },
	small: { width: 15, height: 15 },
	picture: { width: 20, height: 20 },
	text: { ...cards.label, fontSize: 14, lineHeight: 23 },
	approval: { gap: 6, padding: 14, borderRadius: 12 },
	status: { flexDirection: "row", alignItems: "center", gap: 8 },
	service: { flexDirection: "row", gap: 12, minHeight: 28 },
	answer: { ...cards.value, fontSize: 13, lineHeight: 23 },
	until: { color: theme.colors.red },
});
