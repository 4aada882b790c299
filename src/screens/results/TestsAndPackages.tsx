import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { textStart } from "../../platform/direction";
import type { LabTestPackageInfo } from "../../services/family";
import { theme } from "../../theme/theme";

/** What a lab visit has covered: packages with their tests, then single tests. */
export function TestsAndPackages({
	of: { pkg_incl = [], tst_incl = [] } = {},
	folds = false,
}: {
	of?: LabTestPackageInfo;
	/** The tests of a package show once it is opened. */
	folds?: boolean;
}) {
	const [unfolded, setUnfolded] = useState<Record<string, boolean>>({});
	return (
		<>
			{pkg_incl.map((item, index) => {
				const { id, incl = [] } = item;
				const open = !folds || unfolded[String(id)] === true;
				return (
					// biome-ignore lint/suspicious/noArrayIndexKey: two packages may share an id
					<View key={index} style={styles.block}>
						<Title icon={item.icn} text={item.ttl} />
						{incl.length > 0 && (
							<Pressable
								accessibilityRole={folds ? "button" : undefined}
								accessibilityState={folds ? { expanded: open } : undefined}
								disabled={!folds}
								hitSlop={8}
								onPress={() =>
									setUnfolded({ ...unfolded, [String(id)]: !open })
								}
								style={styles.row}
							>
								{folds && (
									<IKON
										name={
											open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"
										}
										width={15}
										height={15}
									/>
								)}
								<View style={styles.fill}>
									<CText style={styles.text}>{item.tst_incl_ttl}</CText>
								</View>
								<CText style={styles.count}>{item.tst_incl_count}</CText>
							</Pressable>
						)}
						{open &&
							incl.map(({ icn, tst_nme }, at) => (
								// biome-ignore lint/suspicious/noArrayIndexKey: the tests keep their places
								<View key={at} style={styles.row}>
									{icn ? (
										<IKON
											name={icn}
											width={15}
											height={15}
											fill={theme.colors.baseGrey}
										/>
									) : null}
									<View style={styles.fill}>
										<CText style={styles.text}>{tst_nme}</CText>
									</View>
								</View>
							))}
					</View>
				);
			})}
			{tst_incl.map(({ icn, ttl }, index) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: the tests keep their places
				<Title key={index} icon={icn} text={ttl} />
			))}
		</>
	);
}

const Title = ({ icon, text }: { icon?: string; text?: string }) => (
	<View style={styles.row}>
		{icon ? <IKON name={icon} width={15} height={15} /> : null}
		<View style={styles.fill}>
			<CText style={styles.title}>{text}</CText>
		</View>
	</View>
);

const styles = StyleSheet.create({
	block: { gap: 8 },
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	fill: { flex: 1 },
	title: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	count: {
		minWidth: 28,
		paddingHorizontal: 8,
		borderRadius: 11,
		overflow: "hidden",
		fontSize: 13,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: "center",
		backgroundColor: theme.colors.grey,
	},
});
