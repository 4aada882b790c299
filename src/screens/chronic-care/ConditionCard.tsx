import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { TalvoIcon } from "../../components/icons";
import { PopOver } from "../../components/PopOver";
import { textStart } from "../../platform/direction";
import type { ChronicPageRecord } from "../../services/chronicCare";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { Entry, menuStyle } from "./ChronicReminderCard";

/** What someone lives with, and the doctor who looks after it. */
export const ConditionCard = ({
	name,
	doctor,
	onChangeDoctor,
}: {
	name?: string;
	doctor?: ChronicPageRecord["ass_doctor"];
	onChangeDoctor: () => void;
}) => (
	<View style={styles.card}>
		{name ? (
			<View style={styles.condition}>
				<CText style={styles.label}>
					{getString("condition_managing") || "Condition you’re managing"}
				</CText>
				<CText style={styles.chip}>{name}</CText>
			</View>
		) : null}
		{doctor && (
			<View style={[styles.doctor, name ? styles.rule : null]}>
				<Image
					source={doctor.img ? { uri: doctor.img } : ImageAssets.DefaultUserImg}
					style={styles.portrait}
				/>
				<View style={styles.fill}>
					<CText style={styles.name}>{doctor.dr_name}</CText>
					<CText style={styles.label}>{doctor.sub_title}</CText>
				</View>
				<PopOver
					label={getString("change_doc")}
					button={<TalvoIcon name="dotsIcon" width={18} height={18} />}
					buttonStyle={styles.dots}
					style={menuStyle}
				>
					{({ close }) => (
						<Entry
							title={getString("change_doc") || "Change Doctor"}
							onPress={() => {
								close();
								onChangeDoctor();
							}}
						/>
					)}
				</PopOver>
			</View>
		)}
	</View>
);

/** The clinics that treat the condition. */
export const Clinics = ({
	clinics,
	onPress,
}: {
	clinics: NonNullable<ChronicPageRecord["eclinics_resp"]>;
	onPress: (clinicId: string) => void;
}) => (
	<View style={styles.clinics}>
		{clinics.map(({ clinicId, name, image }) => (
			<Pressable
				key={clinicId}
				accessibilityRole="button"
				onPress={() => onPress(clinicId)}
				style={({ pressed }) => [styles.clinic, pressed && styles.pressed]}
			>
				<Image
					source={image ? { uri: image } : ImageAssets.Attplaceholder}
					resizeMode="contain"
					style={styles.clinicPicture}
				/>
				<Text
					allowFontScaling={false}
					numberOfLines={2}
					style={styles.clinicName}
				>
					{name}
				</Text>
			</Pressable>
		))}
	</View>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	fill: { flex: 1 },
	pressed: { opacity: 0.6 },
	card: {
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	condition: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 8,
		padding: 16,
	},
	label: {
		fontSize: 13.5,
		lineHeight: 22,
		color: colors.newgray,
		textAlign: textStart,
	},
	chip: {
		paddingVertical: 4,
		paddingHorizontal: 12,
		borderRadius: 10,
		overflow: "hidden",
		fontSize: 14,
		lineHeight: 23,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		backgroundColor: colors.skyBlue,
	},
	rule: { borderTopWidth: 1, borderColor: colors.borderColor },
	doctor: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		padding: 16,
		paddingEnd: 6,
	},
	portrait: { width: 52, height: 52, borderRadius: 16 },
	name: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	dots: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	clinics: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
	clinic: {
		flexBasis: "45%",
		flexGrow: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 72,
		padding: 12,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	clinicPicture: { width: 40, height: 40 },
	clinicName: {
		flex: 1,
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: textStart,
	},
});
