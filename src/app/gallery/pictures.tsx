/*
 * Lays out the icons of two sets and the pictures of ImageAssets as grids of named cells. The
 * names are read from the sets themselves, so a new icon or picture appears without a change here.
 */
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { IKON, TalvoIcon } from "../../components/icons";
import { ExtraIconSet } from "../../components/icons/extraIconSet";
import { allIcons } from "../../components/icons/iconSet";
import { theme } from "../../theme/theme";

/**
 * A name is cut after two lines, so a long one cannot stretch its cell downwards.
 */
const Named = ({ name, children }: { name: string; children: ReactNode }) => (
	<View style={styles.cell}>
		{children}
		<CText numberOfLines={2} style={styles.name}>
			{name}
		</CText>
	</View>
);

/** Every drawing on light and dark ground, and as small as lists ask for it. */
const Icons = ({ names, Icon }: { names: string[]; Icon: typeof IKON }) => (
	<View style={styles.grid}>
		{names.map((name) => (
			<Named key={name} name={name}>
				<View style={styles.pair}>
					<View style={styles.light}>
						<Icon name={name} width={32} height={32} />
					</View>
					<View style={styles.dark}>
						<Icon name={name} width={32} height={32} />
					</View>
					<Icon name={name} width={14} height={14} />
				</View>
			</Named>
		))}
	</View>
);

export const pictureSections: Record<string, () => ReactNode> = {
	// The set is read when the section is drawn, not on import. Object.keys gives a fresh array,
	// so sorting in place leaves the set alone; capitals come before small letters.
	Icons: () => <Icons names={Object.keys(allIcons()).sort()} Icon={IKON} />,
	"More icons": () => (
		<Icons names={Object.keys(ExtraIconSet).sort()} Icon={TalvoIcon} />
	),
	Pictures: () => (
		<View style={styles.grid}>
			{Object.entries(ImageAssets).map(([name, source]) => (
				<Named key={name} name={name}>
					<Image source={source} resizeMode="contain" style={styles.picture} />
				</Named>
			))}
		</View>
	),
};

/**
 * A cell is 104 wide. Two padded icons of 32 + 2 × 3 = 38, one of 14 and two gaps of 4 make 98,
 * which fits; a larger icon or padding has to keep within that sum.
 */
const styles = StyleSheet.create({
	grid: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
	cell: { width: 104, alignItems: "center", gap: 4 },
	name: {
		fontSize: theme.fonts.font8,
		textAlign: "center",
		color: theme.colors.newgray,
	},
	pair: { flexDirection: "row", alignItems: "center", gap: 4 },
	light: { padding: 3, backgroundColor: theme.colors.white },
	dark: {
		padding: 3,
		borderRadius: 6,
		backgroundColor: theme.colors.titleBlue,
	},
	picture: { width: 100, height: 90, backgroundColor: theme.colors.purple },
});
