import { Image, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import type { UnavailableDoctor } from "../../services/search";
import { theme } from "../../theme/theme";

interface BannerComponentProps {
	iconName: string;
	descriptionMessage?: string;
}

/** What the insurance says of the listed providers. */
export const BannerComponent = ({
	iconName,
	descriptionMessage,
}: BannerComponentProps) => (
	<View style={styles.banner}>
		<IKON name={iconName} width={23} height={25} />
		<View style={styles.fill}>
			<CText style={styles.note}>{descriptionMessage}</CText>
		</View>
	</View>
);

interface DoctorUnavailableCardProps {
	data: UnavailableDoctor;
	findOtherDoctors: () => void;
}

/** In place of the list: the doctor who was asked for has no time, others may. */
export const DoctorUnavailableCard = ({
	data,
	findOtherDoctors,
}: DoctorUnavailableCardProps) => (
	<View style={styles.card}>
		<View style={styles.header}>
			<ProgressiveImage
				source={{ uri: data.img }}
				style={styles.portrait}
				containerStyle={styles.faded}
			/>
			<View style={styles.fill}>
				<CText style={styles.name}>{data.name}</CText>
				<CText style={styles.note}>{data.des}</CText>
			</View>
		</View>
		<View style={styles.divider} />
		{data.cld_img ? (
			<Image source={{ uri: data.cld_img }} style={styles.picture} />
		) : null}
		{data.etitle ? (
			<CText style={[styles.name, styles.centred]}>{data.etitle}</CText>
		) : null}
		{[data.edesc, data.subdesc].filter(Boolean).map((line) => (
			<CText key={line} style={[styles.note, styles.centred]}>
				{line}
			</CText>
		))}
		<CommonButton title={data.btn_title} onPress={findOtherDoctors} />
	</View>
);

const styles = StyleSheet.create({
	fill: { flex: 1 },
	banner: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 30,
		marginHorizontal: 15,
		marginBottom: 12,
		padding: 10,
		borderWidth: 1,
		borderRadius: 8,
		borderColor: theme.colors.insurance_border,
		backgroundColor: theme.colors.insurance_fill,
	},
	note: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
	},
	card: {
		gap: 12,
		marginHorizontal: 15,
		padding: 16,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	header: { flexDirection: "row", alignItems: "center", gap: 12 },
	portrait: { width: 40, height: 40, borderRadius: 12 },
	faded: { opacity: 0.5 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	divider: { height: 1, backgroundColor: theme.colors.borderColor },
	picture: { alignSelf: "center", width: 140, height: 130, borderRadius: 12 },
	centred: { textAlign: "center" },
});
