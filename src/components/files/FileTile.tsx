import { Image, Pressable, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { takeOut } from "../../platform/layer/TouchPause";
import { theme } from "../../theme/theme";
import { shortName } from "../../utility/fileTypes";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";
import { viewFile } from "./viewFile";

export interface FileTileProps {
	name?: string;
	url?: string;
	/** Before the file opens. */
	onPress?: () => void;
	/** Without it the file stays. */
	onDelete?: () => void;
}

/** A file among others: what it shows, its name cut short, and its kind. */
export function FileTile({ name, url = "", onPress, onDelete }: FileTileProps) {
	const { caption, type } = shortName(name);
	return (
		<View style={styles.tile}>
			<Pressable
				accessibilityRole="imagebutton"
				accessibilityLabel={name || getString("view")}
				onPress={() => {
					onPress?.();
					viewFile({ attachment: { name, url } });
				}}
				style={({ pressed }) => [styles.file, pressed && styles.pressed]}
			>
				{type === "pdf" ? (
					<Image source={ImageAssets.preview} style={styles.picture} />
				) : url ? (
					<Image source={{ uri: url }} style={styles.picture} />
				) : null}
				<View style={styles.band}>
					<CText numberOfLines={1} style={styles.caption}>
						{caption}
					</CText>
					<CText numberOfLines={1} style={styles.caption}>
						{type.toUpperCase()}
					</CText>
				</View>
			</Pressable>
			{onDelete && (
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={`${getString("delete")} ${name ?? ""}`}
					hitSlop={10}
					onPress={() => takeOut(onDelete)}
					style={styles.cross}
				>
					<IKON name="RedCrossCloseIcon" width={20} height={20} />
				</Pressable>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	tile: { flex: 1, paddingTop: 8, paddingEnd: 8 },
	file: {
		height: 95,
		borderRadius: 12,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		overflow: "hidden",
		backgroundColor: theme.colors.grey,
	},
	pressed: { opacity: 0.7 },
	picture: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
	band: {
		position: "absolute",
		start: 0,
		end: 0,
		bottom: 0,
		paddingVertical: 3,
		paddingHorizontal: 6,
		backgroundColor: "rgba(0, 20, 46, 0.65)",
	},
	caption: {
		fontSize: 10,
		lineHeight: 15,
		color: theme.colors.white,
		// File names read from the left in every language.
		writingDirection: "ltr",
		textAlign: "center",
	},
	cross: { position: "absolute", top: 0, end: 0 },
});
