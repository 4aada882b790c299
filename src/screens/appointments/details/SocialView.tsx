import { Alert, Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../../components/icons";
import { openWhatsApp } from "../../../components/openWhatsApp";
import type { AppointmentRecord } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "./styles";

function askForHelp(id = "") {
	if (!id) return Alert.alert("Please insert message to send");
	openWhatsApp(`${getString("have_a_problem_with_appointment")}  ${id}`);
}

interface HelpCardProps {
	appointmentdetails: Pick<
		AppointmentRecord,
		"apnt_id" | "is_reschedule" | "showCancel"
	>;
	/** Of a referral, whose number is then the one that is told. */
	referralId?: string;
	cancelreferal?: boolean;
	/** Each is offered only where there is something to do it. */
	onReschedulePress?: () => void;
	onCancelPress?: () => void;
}

/** Help with an appointment, and the ways to change it. */
export const SocialView = ({
	appointmentdetails: { apnt_id, is_reschedule, showCancel },
	referralId,
	cancelreferal,
	onReschedulePress,
	onCancelPress,
}: HelpCardProps) => (
	<View style={cards.card}>
		<View style={cards.row}>
			<IKON name="newContactIkon" width={40} height={40} />
			<View style={cards.fill}>
				<Text
					accessibilityRole="header"
					allowFontScaling={false}
					style={cards.title}
				>
					{getString("apmnt_help")}
				</Text>
			</View>
		</View>
		<Entry
			title={getString("contact_whtsapp")}
			icon="whatsappContact"
			tint="#1BD7411A"
			onPress={() => askForHelp(referralId || apnt_id)}
		/>
		{cancelreferal && onCancelPress && (
			<Entry
				title={getString("cancel_referal") || "Cancel referral"}
				icon="redCrossicon"
				tint={theme.colors.lightRed}
				red
				onPress={onCancelPress}
			/>
		)}
		{is_reschedule && onReschedulePress && (
			<Entry
				title={getString("re_apnt")}
				icon="reschduleIcon"
				tint={theme.colors.newSkyColor}
				onPress={onReschedulePress}
			/>
		)}
		{showCancel && onCancelPress && (
			<Entry
				title={getString("cancel_app")}
				icon="redCrossicon"
				tint={theme.colors.lightRed}
				red
				onPress={onCancelPress}
			/>
		)}
	</View>
);

interface EntryProps {
	title: string;
	icon: string;
	tint: string;
	red?: boolean;
	onPress: () => void;
}

const Entry = ({ title, icon, tint, red, onPress }: EntryProps) => (
	<Pressable
		accessibilityRole="button"
		onPress={onPress}
		style={({ pressed }) => [cards.row, styles.entry, pressed && cards.pressed]}
	>
		<View style={cards.fill}>
			<Text allowFontScaling={false} style={[styles.text, red && styles.red]}>
				{title}
			</Text>
		</View>
		<View style={[styles.badge, { backgroundColor: tint }]}>
			<IKON name={icon} width={18} height={18} />
		</View>
	</Pressable>
);

const styles = StyleSheet.create({
	entry: {
		minHeight: 52,
		marginTop: 4,
		borderTopWidth: 1,
		borderColor: theme.colors.purple,
	},
	text: { ...cards.link, color: theme.colors.titleBlue },
	red: { color: theme.colors.red },
	badge: {
		width: 34,
		height: 34,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 17,
	},
});
