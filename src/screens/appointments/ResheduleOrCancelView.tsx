import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CardButton } from "../../components/CardButton";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { textStart } from "../../platform/direction";
import type { AppointmentRecord } from "../../services/appointments";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { department, displayCardImage, personName } from "./provider";

interface CardProps {
	headerText: string;
	desc: string;
	button: string;
	/** Shown with their picture, where it is not plain already whom this is about. */
	provider?: AppointmentRecord;
	onButtonPress: () => void;
}

const RescheduleOrCancelCardView = ({
	headerText,
	desc,
	button,
	provider,
	onButtonPress,
}: CardProps) => (
	<View style={styles.card}>
		<CText style={styles.title}>{headerText}</CText>
		{provider && (
			<View style={styles.row}>
				<ProgressiveImage
					source={displayCardImage(provider)}
					style={styles.portrait}
				/>
				<View style={styles.fill}>
					<CText style={styles.name}>{personName(provider)}</CText>
					<CText style={styles.text}>
						{(provider.depName as string) || department(provider.e_info)}
					</CText>
				</View>
			</View>
		)}
		<View style={styles.row}>
			<View style={styles.fill}>
				<CText style={styles.text}>{desc}</CText>
			</View>
			<CardButton tall outlined title={button} onPress={onButtonPress} />
		</View>
	</View>
);

interface ChooserProps {
	appointmentInfo: AppointmentRecord;
	onResheduleButtonPress: () => void;
	onCancelButtonPress: () => void;
	/** Without it there is no button that closes. */
	onCloseButtonPress?: () => void;
	showCancel?: boolean;
	displayDoctorDetail?: boolean;
	propsStyle?: StyleProp<ViewStyle>;
}

/** Another time, or no visit at all. */
export const ResheduleOrCancelView = ({
	appointmentInfo,
	onResheduleButtonPress,
	onCancelButtonPress,
	onCloseButtonPress,
	showCancel,
	displayDoctorDetail,
	propsStyle = styles.inSheet,
}: ChooserProps) => (
	<View style={[styles.cards, propsStyle]}>
		<RescheduleOrCancelCardView
			headerText={getString("re_shedule")}
			desc={getString("reschedule_same_doctor")}
			button={getString("re_shedule")}
			provider={displayDoctorDetail ? appointmentInfo : undefined}
			onButtonPress={onResheduleButtonPress}
		/>
		{showCancel && (
			<RescheduleOrCancelCardView
				headerText={getString("cancel_app")}
				desc={`${getString("cancel_app_with")} ${personName(appointmentInfo)}`}
				button={getString("cancel")}
				onButtonPress={onCancelButtonPress}
			/>
		)}
		{onCloseButtonPress && (
			<CommonButton
				primary={false}
				title={getString("close")}
				onPress={onCloseButtonPress}
			/>
		)}
	</View>
);

const styles = StyleSheet.create({
	cards: { gap: 12 },
	inSheet: { paddingHorizontal: 20, paddingBottom: 20 },
	card: {
		gap: 12,
		padding: 16,
		borderRadius: 16,
		backgroundColor: theme.colors.newSkyColor,
	},
	title: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	fill: { flex: 1 },
	portrait: { width: 48, height: 48, borderRadius: 14 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13.5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
