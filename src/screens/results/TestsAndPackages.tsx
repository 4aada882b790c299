import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import type { LabTestPackageInfo } from "../../services/family";
import { theme } from "../../theme/theme";
import { reportCards } from "./parts";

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
				const { id = "", incl = [] } = item;
				const open = !folds || unfolded[id] === true;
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
								onPress={() => setUnfolded({ ...unfolded, [id]: !open })}
								style={reportCards.row}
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
								<View style={reportCards.fill}>
									<CText style={reportCards.text}>{item.tst_incl_ttl}</CText>
								</View>
								<CText style={styles.count}>{item.tst_incl_count}</CText>
							</Pressable>
						)}
						{open &&
							incl.map(({ icn, tst_nme }, at) => (
								// biome-ignore lint/suspicious/noArrayIndexKey: the tests keep their places
								<View key={at} style={reportCards.row}>
									{icn ? (
										<IKON
											name={icn}
											width={15}
											height={15}
											fill={theme.colors.baseGrey}
										/>
									) : null}
									<View style={reportCards.fill}>
										<CText style={reportCards.text}>{tst_nme}</CText>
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
	<View style={reportCards.row}>
		{icon ? <IKON name={icon} width={15} height={15} /> : null}
		<View style={reportCards.fill}>
			<CText style={reportCards.name}>{text}</CText>
		</View>
	</View>
);

const styles = StyleSheet.create({
	block: { gap: 8 },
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
