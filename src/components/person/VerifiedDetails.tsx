import { StyleSheet, View } from "react-native";
import { textEnd, textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { shownDay } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";

/** A person as the identity service confirmed them, in the words that are to be shown. */
export interface VerifiedPerson {
	name?: string;
	ar_name?: string;
	nationality?: string;
	identity?: string;
	dob?: string;
	age?: string;
	gender?: string;
}

/** A read-only list of someone's confirmed details, under a notice that says so. */
export function VerifiedDetails({
	person,
	hidesEmpty,
}: {
	person: VerifiedPerson;
	hidesEmpty?: boolean;
}) {
	const rows = [
		["newpatienticon", getString("full_name"), person.name],
		["newpatienticon", getString("ar_name") || "الاسم بلكامل", person.ar_name],
		["newnationalityicon", getString("nationality"), person.nationality],
		["iqamaIdNumberIkon", getString("identity_number"), person.identity],
		[
			"newcalendaricon",
			getString("date_Birth") || "Date of Birth",
			shownDay(person.dob) ?? person.dob,
		],
		["newcalendaricon", getString("age"), person.age],
		["newgendericon", getString("gender"), person.gender],
	];
	return (
		<>
			<View style={styles.notice}>
				<IKON name="greenInfoIcon" width={24} height={24} />
				<View style={styles.fill}>
					<CText style={styles.noticeText}>{getString("info_verified")}</CText>
				</View>
			</View>
			<View style={styles.card}>
				{rows
					.filter(([, , value]) => value || !hidesEmpty)
					.map(([icon, label, value], index) => (
						<View key={label} style={[styles.row, index > 0 && styles.divided]}>
							<IKON name={icon} width={20} height={20} />
							<CText style={styles.label}>{label}</CText>
							<View style={styles.fill}>
								<CText selectable style={styles.value}>
									{value}
								</CText>
							</View>
						</View>
					))}
			</View>
		</>
	);
}

const styles = StyleSheet.create({
	notice: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		padding: 14,
		borderRadius: 12,
		backgroundColor: "#E5F8F2",
	},
	fill: { flex: 1 },
	noticeText: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	card: {
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
	},
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 54,
		paddingVertical: 8,
	},
	divided: { borderTopWidth: 1, borderColor: theme.colors.borderColor },
	label: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textEnd,
	},
});
