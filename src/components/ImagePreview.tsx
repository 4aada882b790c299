import { useEffect, useRef, useState } from "react";
import {
	Image,
	type ImageSourcePropType,
	type ImageStyle,
	Pressable,
	type StyleProp,
	StyleSheet,
} from "react-native";
import { windowWidth } from "../platform/window";
import { theme } from "../theme/theme";
import { Glyph } from "./Glyph";
import { ProgressiveImage, pictureOr } from "./ProgressiveImage";
import { Sheet } from "./Sheet";

export interface ImagePreviewProps {
	source?: ImageSourcePropType;
	/** Of whoever it shows. */
	name?: string;
	style?: StyleProp<ImageStyle>;
	/** Someone is calling: the large picture gives way, and comes back afterwards. */
	ringing?: boolean;
	/** Told whether the large picture is open: at first, and at each change. */
	callingBack?: (open: boolean) => void;
}

/** A small picture that opens large. */
export function ImagePreview({
	source,
	name,
	style = styles.small,
	ringing = false,
	callingBack,
}: ImagePreviewProps) {
	const [open, setOpen] = useState(false);
	// Long lists have many of these, and few are ever opened.
	const [opened, setOpened] = useState(false);
	function toggle() {
		setOpened(true);
		setOpen(!open);
	}

	const report = useRef(callingBack);
	report.current = callingBack;
	useEffect(() => report.current?.(open), [open]);

	return (
		<>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={name}
				hitSlop={4}
				onPress={toggle}
				style={styles.center}
			>
				<ProgressiveImage
					source={source}
					style={style}
					containerStyle={styles.ground}
				/>
			</Pressable>
			{opened && (
				<Sheet
					visible={open && !ringing}
					place="full"
					closesBy={["back"]}
					onClose={toggle}
					style={styles.clear}
				>
					{/* Around the picture lies the backdrop. */}
					<Pressable accessible={false} onPress={toggle} style={styles.page}>
						<Image
							source={pictureOr(source)}
							resizeMode="contain"
							style={styles.large}
						/>
					</Pressable>
					<Pressable
						accessibilityRole="button"
						accessibilityLabel="×"
						onPress={toggle}
						style={styles.close}
					>
						<Glyph name="close" size={30} color={theme.colors.white} />
					</Pressable>
				</Sheet>
			)}
		</>
	);
}

export default ImagePreview;

const styles = StyleSheet.create({
	center: { alignItems: "center", justifyContent: "center" },
	small: { width: 38, height: 40, borderRadius: 8, overflow: "hidden" },
	ground: { backgroundColor: theme.colors.white },
	clear: { backgroundColor: "transparent" },
	page: { flex: 1, alignItems: "center", justifyContent: "center" },
	large: { width: windowWidth - 30, height: windowWidth, borderRadius: 8 },
	close: {
		position: "absolute",
		top: 80,
		end: 15,
		width: 40,
		height: 40,
		alignItems: "center",
		justifyContent: "center",
	},
});
