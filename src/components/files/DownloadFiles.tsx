import { Image, Pressable, ScrollView, StyleSheet } from "react-native";
import { useWindow } from "../../platform/window";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";
import { Sheet } from "../Sheet";
import { SheetTitle } from "../SheetTitle";
import { viewFile } from "./viewFile";

interface DownloadFilesProps {
	links: string[];
	isVisible: boolean;
	onClose: () => void;
}

/** One of a document's files is chosen, and opens. */
export default function DownloadFiles({
	links,
	isVisible,
	onClose,
}: DownloadFilesProps) {
	const { height } = useWindow();
	return (
		<Sheet
			visible={isVisible}
			place="center"
			closesBy={[]}
			style={{ height: height / 2.3 }}
		>
			<SheetTitle
				title={getString("dwnld_rpt") || "Download reports"}
				wayLabel="close"
				onClose={onClose}
				style={styles.head}
			/>
			<ScrollView
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.grid}
			>
				{links.length === 0 && (
					<CText style={styles.empty}>
						{getString("downloadable_file_not_available")}
					</CText>
				)}
				{links.map((url, index) => (
					<Pressable
						// biome-ignore lint/suspicious/noArrayIndexKey: a document may name one file twice
						key={index}
						accessibilityRole="button"
						accessibilityLabel={`${getString("view")} ${index + 1}`}
						onPress={() => {
							onClose();
							viewFile({ url });
						}}
						style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
					>
						{url.endsWith(".pdf") ? (
							<IKON name="PdfIcon" width={70} height={70} />
						) : (
							<Image source={{ uri: url }} style={styles.picture} />
						)}
					</Pressable>
				))}
			</ScrollView>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	head: { paddingVertical: 8 },
	grid: {
		flexDirection: "row",
		flexWrap: "wrap",
		gap: 10,
		padding: 16,
		paddingTop: 4,
	},
	empty: { flex: 1, marginTop: 40, textAlign: "center" },
	tile: {
		width: 100,
		height: 100,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
		overflow: "hidden",
	},
	picture: { width: "100%", height: "100%" },
	pressed: { opacity: 0.6 },
});

export { DownloadFiles };
