import {
	Image,
	Pressable,
	StyleSheet,
	Text,
	type TextStyle,
	View,
} from "react-native";
import { ImageAssets } from "../../../assets/images";
import { copyText } from "../../../components/copyText";
import { IKON } from "../../../components/icons";
import { RowIcon } from "../../../components/RowIcon";
import type {
	AppointmentDetailRow,
	AppointmentRecord,
} from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "./styles";

const CANCELLED = 2;

const Line = ({ style, children }: { style: object; children?: string }) =>
	children ? (
		<Text allowFontScaling={false} style={style}>
			{children}
		</Text>
	) : null;

const timeSpan = /\d\d?:\d\d(\s?\p{L}+)?\s[–-]\s\d\d?:\d\d(\s?\p{L}+)?/gu;

/** From when until when stands on one line, even if the day before it fills the first. */
const withWholeSpans = (text: string) =>
	text.replace(timeSpan, (span) =>
		// After a dash a line may end even where no-break spaces stand.
		span.replaceAll(" ", "\u00a0").replace(/[–-]/, "$&\u2060"),
	);

interface RowLook {
	/** Colours of what the row says of its state. */
	status: TextStyle;
	/** What is said once its value has been copied. */
	copied: string;
}

function Row({ row, status, copied }: RowLook & { row: AppointmentDetailRow }) {
	const { icon_name = "", labelicon = "", copy_icon = "", img } = row;
	// Some are numbers.
	const value = String(row.value ?? "");
	const speciality =
		row.general_special &&
		`${getString("general_spl") || "General Speciality"} : ${row.general_special}`;
	return (
		<View style={styles.block}>
			<Line style={styles.caption}>{row.subType}</Line>
			<View style={cards.row}>
				<RowIcon name={icon_name} picture={labelicon} />
				<View style={cards.fill}>
					<Line style={cards.label}>{row.label}</Line>
					<View style={styles.valueRow}>
						<Line
							style={[
								img ? cards.title : cards.value,
								styles.value,
								row.txt_clr ? { color: row.txt_clr } : undefined,
							]}
						>
							{withWholeSpans(value)}
						</Line>
						{copy_icon.length > 1 && (
							<Pressable
								accessibilityRole="button"
								accessibilityLabel={getString("copy")}
								hitSlop={10}
								onPress={() => copyText(value, copied)}
								style={({ pressed }) => pressed && cards.pressed}
							>
								<IKON name={copy_icon} width={20} height={20} />
							</Pressable>
						)}
					</View>
					<Line style={cards.label}>{row.sub_title}</Line>
					<Line style={cards.label}>{speciality}</Line>
				</View>
				<Line style={[styles.status, status]}>{row.statuslabel}</Line>
				{img ? (
					<Image
						source={img.length > 2 ? { uri: img } : ImageAssets.DefaultUserImg}
						style={styles.photo}
					/>
				) : null}
			</View>
		</View>
	);
}

interface AppointmentDetailRowsProps {
	/** The record that carries the rows. */
	apnt_detail: Pick<AppointmentRecord, "apnt_detail" | "status">;
	/** They are those of a prescription. */
	isfromPrescription?: boolean;
	is_expired?: boolean;
}

/** Who, when and where: each row as the server composed it. */
export function AppointmentDetailRows({
	apnt_detail: { apnt_detail: rows = [], status },
	isfromPrescription,
	is_expired,
}: AppointmentDetailRowsProps) {
	const look: RowLook = isfromPrescription
		? {
				status: is_expired ? styles.expired : styles.valid,
				copied: getString("copied_pres_id") || "Prescription Id Copied",
			}
		: {
				status: status === CANCELLED ? styles.cancelled : {},
				copied: getString("copied_appointment") || "Appointment Id Copied",
			};
	return rows.map((row, index) => (
		// biome-ignore lint/suspicious/noArrayIndexKey: the rows of a record keep their places
		<Row key={index} row={row} {...look} />
	));
}

const styles = StyleSheet.create({
	block: {
		paddingVertical: 12,
		borderBottomWidth: 1,
		borderColor: theme.colors.purple,
	},
	caption: {
		...cards.label,
		marginBottom: 4,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.goodNews,
	},
	valueRow: { flexDirection: "row", alignItems: "center", gap: 10 },
	value: { flexShrink: 1 },
	status: {
		paddingHorizontal: 10,
		paddingVertical: 2,
		borderRadius: 10,
		overflow: "hidden",
		fontSize: 12,
		lineHeight: 20,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.goodNews,
		backgroundColor: theme.colors.bannerColor,
	},
	valid: {
		color: theme.colors.blueText,
		backgroundColor: theme.colors.newSkyColor,
	},
	expired: {
		color: theme.colors.newgray,
		backgroundColor: theme.colors.grey,
	},
	cancelled: { color: "#B5400F", backgroundColor: "#FCEFE9" },
	photo: {
		width: 52,
		height: 52,
		borderRadius: 14,
		backgroundColor: theme.colors.newSkyColor,
	},
});
