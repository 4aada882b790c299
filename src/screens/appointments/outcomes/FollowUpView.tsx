import { Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../../components/icons";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

interface FollowUpViewProps {
	lable?: string;
	subLable?: string;
	title?: string;
	time?: string;
	subtitle?: string;
	icon?: string;
	/** The offer to book stands below; with neither it stands above, with the other there is none. */
	value?: boolean;
	bookNow?: boolean;
	apnt_id?: string;
	folowUpMethod: (apnt_id?: string) => void;
}

const BookNow = () => (
	<View style={styles.chip}>
		<Text allowFontScaling={false} style={cards.link}>
			{getString("booknow")}
		</Text>
	</View>
);

/** Another visit that the doctor has asked for; a press leads to it. */
export const FollowUpView = ({
	lable,
	subLable,
	title,
	time,
	subtitle,
	icon,
	value,
	bookNow,
	apnt_id,
	folowUpMethod,
}: FollowUpViewProps) => (
	<Pressable
		accessibilityRole="button"
		onPress={() => folowUpMethod(apnt_id)}
		style={({ pressed }) => [styles.card, pressed && cards.pressed]}
	>
		<View style={cards.row}>
			<IKON name={icon} width={30} height={35} fill={theme.colors.primary} />
			<View style={cards.fill}>
				<Text allowFontScaling={false} style={cards.value}>
					{lable}
				</Text>
				<Text allowFontScaling={false} style={cards.label}>
					{subLable}
				</Text>
			</View>
			{!value && !bookNow && <BookNow />}
		</View>
		<View style={cards.row}>
			<View style={cards.fill}>
				<Text allowFontScaling={false} style={cards.label}>
					{title}{" "}
					{/* Day, month and year keep their order in an Arabic line. */}
					<Text style={styles.time}>{time && `\u2066${time}\u2069`}</Text>
				</Text>
				{subtitle ? (
					<Text allowFontScaling={false} style={cards.label}>
						{subtitle}
					</Text>
				) : null}
			</View>
			{value && <BookNow />}
		</View>
	</Pressable>
);

const styles = StyleSheet.create({
	card: {
		gap: 10,
		marginTop: 12,
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.white,
		boxShadow: "0 2px 10px rgba(0, 32, 75, 0.1)",
	},
	chip: {
		paddingVertical: 4,
		paddingHorizontal: 12,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.primary,
	},
	time: {
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
});
