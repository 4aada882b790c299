import { observer } from "mobx-react-lite";
import { Pressable, StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { useSinglePress } from "../CommonButton";
import { CText } from "../CText";
import { type IconProps, IKON } from "../icons";
import { DownloadFiles } from "./DownloadFiles";
import type { FileActions, Storing } from "./fileActions";

interface FileActionRowProps {
	actions: FileActions;
	urls?: string[];
	/** Absent where a download is a look at the only file, or a choice among several. */
	storing?: Storing;
	/** In place of a look at the files, which then can be kept and shared only if there are any. */
	onView?: () => void;
	/** Whose or which document it is: a page may have several of these rows, and some people only hear them. */
	about?: string;
}

/** What can be done with the files of a document, under its card. */
export const FileActionRow = ({
	actions,
	urls,
	storing,
	onView,
	about,
}: FileActionRowProps) => (
	<View style={styles.row}>
		<ActionBox
			name="viewIcon"
			fill={theme.colors.primary}
			title={getString("view")}
			about={about}
			onPress={onView ?? (() => actions.view(urls))}
		/>
		{(urls || !onView) && (
			<>
				<ActionBox
					name="newDownloadIkon"
					fill={theme.colors.primary}
					title={getString("dwnld") || "Download"}
					about={about}
					onPress={() =>
						storing
							? actions.download(urls, storing)
							: actions.viewOrChoose(urls)
					}
				/>
				<ActionBox
					name="shareIcon"
					title={getString("share")}
					about={about}
					onPress={() => actions.share(urls)}
				/>
			</>
		)}
	</View>
);

/** The files of which one is being chosen; a page has it once, whatever its cards. */
export const FileChoice = observer(function FileChoice({
	actions,
}: {
	actions: FileActions;
}) {
	if (!actions.choosing) return null;
	return (
		<DownloadFiles
			isVisible
			links={actions.choosing}
			onClose={actions.closeChoice}
		/>
	);
});

export function ActionBox({
	title,
	about,
	onPress,
	...icon
}: IconProps & { title: string; about?: string; onPress: () => void }) {
	const press = useSinglePress(onPress, 1000);
	return (
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={about && `${title}, ${about}`}
			onPress={press}
			style={({ pressed }) => [styles.box, pressed && styles.pressed]}
		>
			<IKON width={18} height={18} {...icon} />
			<CText numberOfLines={1} style={styles.title}>
				{title}
			</CText>
		</Pressable>
	);
}

const styles = StyleSheet.create({
	row: { flexDirection: "row", gap: 8 },
	box: {
		// A short word leaves its room to a long one.
		flexGrow: 1,
		flexShrink: 1,
		flexBasis: "auto",
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 6,
		minHeight: 44,
		paddingHorizontal: 4,
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	pressed: { opacity: 0.6 },
	title: {
		flexShrink: 1,
		fontSize: theme.fonts.font11,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
});
