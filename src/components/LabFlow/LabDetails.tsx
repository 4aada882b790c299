import { Image, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { InstructionsList } from "../InstructionsList";
import { IKON } from "../icons";

/** When the results will be ready. */
export const Turnaround = ({ text }: { text?: string }) =>
	text ? (
		<View style={styles.band}>
			<IKON name="tatIcon" width={16} height={16} fill={theme.colors.blue} />
			<Text allowFontScaling={false} style={[styles.text, styles.fill]}>
				{text}
			</Text>
		</View>
	) : null;

/** Tests by name, under what they are. */
export const TestNames = ({
	title,
	names,
}: {
	title?: string;
	names?: string[];
}) =>
	names?.length ? (
		<View style={styles.group}>
			{title ? <CText style={styles.heading}>{title}</CText> : null}
			{names.map((name) => (
				<View key={name} style={styles.line}>
					<View style={styles.sign}>
						<IKON
							name="testIcon"
							width={14}
							height={14}
							fill={theme.colors.blue}
						/>
					</View>
					<Text allowFontScaling={false} style={[styles.text, styles.fill]}>
						{name}
					</Text>
				</View>
			))}
		</View>
	) : null;

/** "2 Extra tests", or without the number where the list stands by itself. */
export const extraTitle = (names: string[] = [], counted = true) =>
	[
		counted && names.length,
		getString(names.length > 1 ? "extra_tests" : "ext_test"),
	]
		.filter(Boolean)
		.join(" ");

export interface LabFacts {
	desc?: string;
	tat_text?: string;
	tst_inst?: string[];
	/** What is taken: its name, with a picture where the server has one. */
	sample?: string;
	sample_obj?: { img?: string; name?: string };
	addl_tst_nm?: string[];
	/** On a package: the tests in it. */
	tst_nm?: string | string[];
}

/** All that is told of a package or a test, below its name and price. */
export function LabDetails({ item }: { item: LabFacts }) {
	const { desc = "", sample_obj } = item;
	const pictured = sample_obj && Object.keys(sample_obj).length > 0;
	const sample = pictured ? sample_obj.name : item.sample;
	const included = Array.isArray(item.tst_nm) ? item.tst_nm : [];
	return (
		<>
			{desc.length > 2 && <CText style={styles.text}>{desc}</CText>}
			<Turnaround text={item.tat_text} />
			{(pictured || sample) && (
				<View style={styles.group}>
					<CText style={styles.heading}>{getString("sample")}</CText>
					<View style={styles.line}>
						{pictured && (
							<Image
								source={
									sample_obj.img
										? { uri: sample_obj.img }
										: ImageAssets.DefaultUserImg
								}
								style={styles.sample}
							/>
						)}
						<Text allowFontScaling={false} style={[styles.text, styles.fill]}>
							{sample}
						</Text>
					</View>
				</View>
			)}
			<InstructionsList
				title={getString("instructions")}
				instructions={item.tst_inst}
			/>
			<TestNames
				title={extraTitle(item.addl_tst_nm)}
				names={item.addl_tst_nm}
			/>
			<TestNames
				title={`${included.length} ${getString("testInclude")}`}
				names={included}
			/>
		</>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	band: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		paddingHorizontal: 14,
		paddingVertical: 9,
		borderRadius: 12,
		backgroundColor: colors.backgroundGreen,
	},
	group: { gap: 6 },
	heading: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	line: { flexDirection: "row", gap: 8 },
	sign: { height: 23, justifyContent: "center" },
	fill: { flex: 1 },
	sample: { width: 22, height: 22, borderRadius: 11 },
	text: {
		fontSize: 14,
		lineHeight: 23,
		fontFamily: fontFamily.regular,
		color: colors.txtGrey,
		textAlign: textStart,
	},
});
