import { Pressable, StyleSheet, View } from "react-native";
import { CardButton } from "../../components/CardButton";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { FontStableText } from "../../components/FixedFontText";
import { IKON } from "../../components/icons";
import { textStart } from "../../platform/direction";
import type {
	AppointmentRecord,
	CancellationRule,
} from "../../services/appointments";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface YesNoProps {
	yesLoader?: boolean;
	/** When set, Yes runs `cancelButtonYesPress` in place of `modalBtn`. */
	cancelBtn?: unknown;
	cancelButtonYesPress?: () => void;
	modalBtn?: (yes: boolean) => void;
}

export const YesNoButtonsView = ({
	yesLoader,
	cancelBtn,
	cancelButtonYesPress,
	modalBtn,
}: YesNoProps) => (
	<View style={styles.pair}>
		<CommonButton
			primary={false}
			title={getString("no")}
			onPress={() => modalBtn?.(false)}
			style={styles.half}
		/>
		<CommonButton
			title={getString("yes")}
			loading={yesLoader}
			onPress={() => (cancelBtn ? cancelButtonYesPress?.() : modalBtn?.(true))}
			style={styles.half}
		/>
	</View>
);

interface ConfirmationProps extends YesNoProps {
	title: string;
	subtitle: string;
	/** Whom the appointment is with. */
	nme: string;
	/** Leads to the rules of cancelling. */
	cancelPress?: () => void;
	shouldShowCancellationPolicy?: boolean;
	/** What it costs, once that is known. */
	rules?: CancellationRule[];
}

/** Asks once more before an appointment is cancelled or moved. */
export const CancelResheduleAlert = ({
	title,
	subtitle,
	nme,
	cancelPress,
	shouldShowCancellationPolicy,
	rules = [],
	...answers
}: ConfirmationProps) => (
	<View style={styles.body}>
		<CText accessibilityRole="header" style={styles.title}>
			{title}
		</CText>
		<CText style={styles.text}>{[subtitle, nme].join(" ")}</CText>
		{shouldShowCancellationPolicy && cancelPress && (
			<View style={styles.policy}>
				{rules.map(({ label, policy }) => (
					<CText key={label} style={styles.rule}>
						<FontStableText style={styles.policyText}>
							{[label, ""].join(": ")}
						</FontStableText>
						{policy}
					</CText>
				))}
				<Pressable
					accessibilityRole="button"
					onPress={cancelPress}
					style={styles.policyLink}
				>
					<IKON name="precriptionIcon" width={20} height={20} />
					<CText style={styles.policyText}>{getString("cancel_ref")}</CText>
				</Pressable>
			</View>
		)}
		<YesNoButtonsView {...answers} />
	</View>
);

export const ResheduleAlert = (props: YesNoProps & { nme: string }) => (
	<CancelResheduleAlert
		title={getString("reschedule_app")}
		subtitle={getString("reschedule_with")}
		{...props}
	/>
);

/** What a cancellation costs. */
export const RefundAlert = ({
	policyData,
	closePress,
}: {
	policyData: CancellationRule[];
	closePress: () => void;
}) => (
	<View style={styles.body}>
		<View style={styles.policyHead}>
			<IKON name="precriptionIcon" width={22} height={22} />
			<CText accessibilityRole="header" style={styles.title}>
				{getString("cancel_ref")}
			</CText>
		</View>
		{policyData.map(({ label, policy }) => (
			<View key={label}>
				<CText style={styles.ruleLabel}>{label}</CText>
				<CText style={styles.text}>{policy}</CText>
			</View>
		))}
		<CommonButton
			primary={false}
			title={getString("close")}
			onPress={closePress}
			style={styles.close}
		/>
	</View>
);

interface ChangeButtonsProps {
	isCancel: boolean;
	isReschedule: boolean;
	cancelPress?: () => void;
	reschdulePress?: () => void;
}

export const CancelReSheduleButtons = ({
	isCancel,
	isReschedule,
	cancelPress,
	reschdulePress,
}: ChangeButtonsProps) =>
	isCancel || isReschedule ? (
		<View style={styles.changes}>
			{isCancel && (
				<CardButton
					tall
					outlined
					title={getString("cancel_app")}
					onPress={() => cancelPress?.()}
					style={styles.half}
				/>
			)}
			{isReschedule && (
				<CardButton
					tall
					outlined={!isCancel}
					title={getString("re_shedule")}
					onPress={() => reschdulePress?.()}
					style={styles.half}
				/>
			)}
		</View>
	) : null;

const tints = [
	theme.colors.lightGreyBlue,
	theme.colors.completedColor,
	theme.colors.cancelColor,
];

interface StatusProps {
	item: AppointmentRecord;
	/** The status that gives the strip its colour. */
	selectedIndex: number;
	onItemPress: () => void;
}

/** How an appointment stands, and the way to another time. */
export const AppoinmentStatusView = ({
	item,
	selectedIndex,
	onItemPress,
}: StatusProps) => (
	<View
		style={[
			styles.strip,
			{ backgroundColor: tints[selectedIndex] ?? tints[0] },
		]}
	>
		<View style={styles.half}>
			<CText style={styles.text}>{item.apnt_status_text}</CText>
		</View>
		{item.isReschedule && (
			<CardButton
				outlined
				title={getString("re_shedule")}
				onPress={onItemPress}
			/>
		)}
	</View>
);

const styles = StyleSheet.create({
	body: { gap: 12, paddingHorizontal: 20, paddingBottom: 24 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 15,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	pair: { flexDirection: "row", gap: 12, marginTop: 8 },
	changes: { flexDirection: "row", gap: 12 },
	half: { flex: 1, marginBottom: 0 },
	policyLink: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 48,
	},
	rule: {
		fontSize: 14,
		lineHeight: 22,
		marginTop: 10,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	policy: {
		paddingHorizontal: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.yellowColor,
	},
	policyText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	policyHead: { flexDirection: "row", alignItems: "center", gap: 10 },
	ruleLabel: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	close: { marginTop: 8, marginBottom: 0 },
	strip: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 48,
		paddingVertical: 8,
		paddingHorizontal: 14,
		borderRadius: 12,
	},
});
