import { type ReactNode, useState } from "react";
import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { FoldLink } from "../../components/FoldLink";
import { IKON } from "../../components/icons";
import { isRTL, textStart } from "../../platform/direction";
import type {
	ChronicConsultationRecord,
	ChronicLabAppointmentRecord,
} from "../../services/chronicCare";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** A list in one card, of which the first entry shows until the rest is unfolded. */
export function FoldedRows<T>({
	list,
	open,
	onFold,
	children,
}: {
	list: T[];
	/** The owner may keep whether it is unfolded. */
	open: boolean;
	onFold: (open: boolean) => void;
	children: (item: T, index: number) => ReactNode;
}) {
	return (
		<View style={styles.card}>
			{(open ? list : list.slice(0, 1)).map((item, index) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: two of them may carry the same id or none
				<View key={index} style={index > 0 && styles.next}>
					{children(item, index)}
				</View>
			))}
			{list.length > 1 && (
				<View style={styles.next}>
					<FoldLink
						title={
							open
								? getString("view_less") || "View less"
								: getString("view_more") || "View more"
						}
						open={open}
						onPress={() => onFold(!open)}
					/>
				</View>
			)}
		</View>
	);
}

interface VisitRowProps {
	image?: string;
	name?: string;
	apnt_id?: string;
	date?: string;
	onPress: () => void;
}

const VisitRow = ({ image, name, apnt_id, date, onPress }: VisitRowProps) => (
	<Pressable
		accessibilityRole="button"
		onPress={onPress}
		style={({ pressed }) => [styles.row, pressed && styles.pressed]}
	>
		<Image
			source={image ? { uri: image } : ImageAssets.DefaultUserImg}
			style={styles.picture}
		/>
		<View style={styles.words}>
			{name ? <CText style={styles.name}>{name}</CText> : null}
			{apnt_id ? <CText style={styles.id}>{apnt_id}</CText> : null}
			{date ? <CText style={styles.date}>{date}</CText> : null}
		</View>
		<IKON
			name="RightPointingArrow"
			width={15}
			height={13}
			style={isRTL && styles.mirrored}
		/>
	</Pressable>
);

/** The programme's consultations. */
export function ChronicConsulationsCard({
	consulationList,
	navigateappointmentdetails,
}: {
	consulationList: ChronicConsultationRecord[];
	navigateappointmentdetails: (item: ChronicConsultationRecord) => void;
}) {
	const [open, setOpen] = useState(false);
	return (
		<FoldedRows list={consulationList} open={open} onFold={setOpen}>
			{(item) => (
				<VisitRow {...item} onPress={() => navigateappointmentdetails(item)} />
			)}
		</FoldedRows>
	);
}

type LabPress = (item: ChronicLabAppointmentRecord) => void;

/** Its lab visits, and what their results lead to. */
export function ChronicAppointmentCard({
	appointmentList,
	navigateappointmentdetails,
	viewResult,
	readresultdoctor,
	BookfollowUp,
}: {
	appointmentList: ChronicLabAppointmentRecord[];
	navigateappointmentdetails: LabPress;
	viewResult: LabPress;
	readresultdoctor: LabPress;
	BookfollowUp: LabPress;
}) {
	const [open, setOpen] = useState(false);
	return (
		<FoldedRows list={appointmentList} open={open} onFold={setOpen}>
			{(item) => (
				<>
					<VisitRow
						{...item}
						name={item.hsp_nm}
						onPress={() => navigateappointmentdetails(item)}
					/>
					{(item.results_avlb || item.resultwithdoctor) && (
						<View style={styles.buttons}>
							{item.results_avlb && (
								<SmallButton
									title={getString("view_report") || "View Report"}
									onPress={() => viewResult(item)}
								/>
							)}
							{item.resultwithdoctor && (
								<SmallButton
									filled
									title={getString("read_result_doctor")}
									onPress={() => readresultdoctor(item)}
								/>
							)}
						</View>
					)}
					{item.is_follow_up && (
						<View style={styles.buttons}>
							<SmallButton
								filled
								title={getString("flw_consult") || "Follow-Up Consultation"}
								onPress={() => BookfollowUp(item)}
							>
								<Image
									source={ImageAssets.followUpIcon}
									resizeMode="contain"
									style={styles.followUp}
								/>
							</SmallButton>
						</View>
					)}
				</>
			)}
		</FoldedRows>
	);
}

export const SmallButton = ({
	title,
	filled,
	onPress,
	children,
}: {
	title: string;
	filled?: boolean;
	onPress: () => void;
	/** Before the title. */
	children?: ReactNode;
}) => (
	<Pressable
		accessibilityRole="button"
		onPress={onPress}
		style={({ pressed }) => [
			styles.button,
			filled && styles.filled,
			pressed && styles.pressed,
		]}
	>
		{children}
		<Text
			allowFontScaling={false}
			style={[styles.buttonText, filled && styles.filledText]}
		>
			{title}
		</Text>
	</Pressable>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	card: {
		overflow: "hidden",
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	next: { borderTopWidth: 1, borderColor: colors.borderColor },
	pressed: { opacity: 0.6 },
	row: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
	picture: { width: 40, height: 40, borderRadius: 10 },
	words: { flex: 1 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	date: {
		fontSize: 14,
		lineHeight: 22,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	id: {
		fontSize: 12.5,
		lineHeight: 20,
		color: colors.newgray,
		textAlign: textStart,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	buttons: {
		flexDirection: "row",
		gap: 10,
		paddingHorizontal: 16,
		paddingBottom: 12,
	},
	button: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minHeight: 44,
		paddingHorizontal: 10,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: colors.primary,
		backgroundColor: colors.white,
	},
	filled: { backgroundColor: colors.primary },
	buttonText: {
		flexShrink: 1,
		fontSize: 13.5,
		lineHeight: 21,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
		textAlign: "center",
	},
	filledText: { color: colors.white },
	followUp: { width: 25, height: 30 },
});
