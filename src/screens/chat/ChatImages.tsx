import { useState } from "react";
import {
	Image,
	Pressable,
	ScrollView,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ImageAssets } from "../../assets/images";
import { Glyph } from "../../components/Glyph";
import { TalvoIcon } from "../../components/icons";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { Sheet } from "../../components/Sheet";
import { takeOut } from "../../platform/layer/TouchPause";
import { useWindow } from "../../platform/window";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface ChatImagesProps {
	/** Their addresses. */
	data: string[];
	/** Waiting to be sent: they stand in a row, and each can be taken out. */
	removeItem?: (position: number) => void;
}

const SHOWN = 4;

/** Pictures in a small grid; a press shows them all. */
export function ChatImages({ data, removeItem }: ChatImagesProps) {
	const [open, setOpen] = useState(false);
	const [opened, setOpened] = useState(false);
	const side = removeItem ? 64 : data.length > 1 ? 96 : 196;
	const cells = data.slice(0, removeItem ? 6 : SHOWN).map((uri, index) => (
		<Pressable
			// biome-ignore lint/suspicious/noArrayIndexKey: one picture may be sent twice
			key={index}
			accessibilityRole="imagebutton"
			accessibilityLabel={`${getString("photo") || "Photo"} ${index + 1}`}
			onPress={() => {
				setOpened(true);
				setOpen(true);
			}}
		>
			<ProgressiveImage
				thumbnailSource={ImageAssets.MY_HEALTH_BANNER_PLACEHOLDER}
				source={{ uri }}
				style={[styles.cell, { width: side, height: side }]}
			/>
			{!removeItem && index === SHOWN - 1 && data.length > SHOWN && (
				<View style={[styles.cell, styles.more]}>
					<Text allowFontScaling={false} style={styles.count}>
						+{data.length - SHOWN}
					</Text>
				</View>
			)}
		</Pressable>
	));
	return (
		<>
			{removeItem ? (
				<ScrollView
					horizontal
					showsHorizontalScrollIndicator={false}
					contentContainerStyle={styles.row}
				>
					{cells}
				</ScrollView>
			) : (
				<View style={styles.grid}>{cells}</View>
			)}
			{opened && (
				<Viewer
					open={open && data.length > 0}
					data={data}
					removeItem={removeItem}
					onClose={() => setOpen(false)}
				/>
			)}
		</>
	);
}

/** How much larger a picture is that someone looks at closely. */
const CLOSE = 2.5;

function Viewer({
	open,
	data,
	removeItem,
	onClose,
}: ChatImagesProps & { open: boolean; onClose: () => void }) {
	const { width, height } = useWindow();
	const [near, setNear] = useState<string>();
	const back = () => (near ? setNear(undefined) : onClose());
	return (
		<Sheet
			visible={open}
			place="full"
			closesBy={["back"]}
			onClose={back}
			style={styles.dark}
		>
			<SafeAreaView style={styles.viewer}>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("close") || "Close"}
					hitSlop={8}
					onPress={back}
					style={styles.close}
				>
					<Glyph name="close" size={24} color={theme.colors.white} />
				</Pressable>
				{near ? (
					<ScrollView
						// An iPhone zooms further by itself.
						maximumZoomScale={3}
						contentOffset={{ x: 0, y: (height * (CLOSE - 1)) / 4 }}
					>
						<ScrollView horizontal contentOffset={{ x: width / 2, y: 0 }}>
							<Image
								accessibilityIgnoresInvertColors
								source={{ uri: near }}
								resizeMode="contain"
								style={{ width: width * CLOSE, height: height * CLOSE * 0.6 }}
							/>
						</ScrollView>
					</ScrollView>
				) : (
					<ScrollView contentContainerStyle={styles.pictures}>
						{data.map((uri, index) => (
							// biome-ignore lint/suspicious/noArrayIndexKey: one picture may be sent twice
							<View key={index}>
								<Pressable
									accessibilityRole="imagebutton"
									accessibilityLabel={`${getString("photo") || "Photo"} ${index + 1}`}
									onPress={() => setNear(uri)}
								>
									<Image
										source={{ uri }}
										resizeMode="contain"
										// Photos are sent whole: a few of them would fill an Android's memory.
										resizeMethod="resize"
										style={styles.picture}
									/>
								</Pressable>
								{removeItem && (
									<Pressable
										accessibilityRole="button"
										accessibilityLabel={`${getString("delete")} ${index + 1}`}
										hitSlop={8}
										onPress={() => takeOut(() => removeItem(index))}
										style={styles.delete}
									>
										<TalvoIcon name="deleteIcon" width={18} height={18} />
									</Pressable>
								)}
							</View>
						))}
					</ScrollView>
				)}
			</SafeAreaView>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	grid: { flexDirection: "row", flexWrap: "wrap", gap: 4, maxWidth: 196 },
	row: { gap: 8, alignItems: "center" },
	cell: { borderRadius: 12, backgroundColor: theme.colors.chatBubbleGrey },
	more: {
		...StyleSheet.absoluteFill,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: "rgba(0, 20, 46, 0.45)",
	},
	count: {
		fontSize: 26,
		lineHeight: 38,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
	},
	dark: { backgroundColor: "rgba(0, 12, 28, 0.95)" },
	viewer: { flex: 1 },
	close: {
		width: 44,
		height: 44,
		margin: 12,
		borderRadius: 22,
		borderWidth: 1,
		borderColor: "rgba(255, 255, 255, 0.5)",
		alignItems: "center",
		justifyContent: "center",
	},
	pictures: { gap: 16, paddingHorizontal: 20, paddingBottom: 30 },
	picture: {
		height: 400,
		borderRadius: 12,
		backgroundColor: "rgba(255, 255, 255, 0.08)",
	},
	delete: {
		position: "absolute",
		top: 12,
		end: 12,
		width: 36,
		height: 36,
		borderRadius: 18,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.white,
	},
});
