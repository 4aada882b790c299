import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import {
	FlatList,
	Pressable,
	ScrollView,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { EmptyList } from "../../components/EmptyList";
import { IKON } from "../../components/icons";
import {
	PackageModalView,
	testCount,
} from "../../components/LabFlow/PackageModalView";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import type { LabPackage } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { PRODUCT_ID } from "../../utility/enums";
import { getString } from "../../utility/language";

interface PackageScreenProps {
	packageList: LabPackage[];
	/** What the packages can be narrowed by. */
	packageHeaderList: string[];
	selectScreen: (chosen: LabPackage) => void;
}

/** Lab packages, of which one is chosen. */
export const PackageScreen = observer(function PackageScreen({
	packageList,
	packageHeaderList,
	selectScreen,
}: PackageScreenProps) {
	const isForCovid = useStores().bookings.productId === PRODUCT_ID.COVID_TEST;
	const [tag, setTag] = useState<string>();
	const [modalItem, setModalItem] = useState<LabPackage>();
	const [modalEnabled, setModalEnabled] = useState(false);
	const later = useLater();
	const leaving = useRef(false);

	function open(item: LabPackage) {
		if (leaving.current) return;
		setModalItem(item);
		setModalEnabled(true);
	}
	/** The sheet has gone by the time the next page comes. */
	function choose(item: LabPackage) {
		leaving.current = true;
		setModalEnabled(false);
		later(500, () => {
			leaving.current = false;
			selectScreen(item);
		});
	}

	return (
		<>
			<ScrollView
				horizontal
				showsHorizontalScrollIndicator={false}
				style={styles.chipRow}
				contentContainerStyle={styles.chips}
			>
				{[undefined, ...packageHeaderList].map((text) => (
					<Pressable
						key={text ?? ""}
						accessibilityRole="radio"
						accessibilityLabel={text ?? getString("all")}
						aria-checked={text === tag}
						onPress={() => setTag(text)}
						style={[styles.chip, text === tag && styles.current]}
					>
						{text ? (
							<Text
								allowFontScaling={false}
								style={[styles.tag, text === tag && styles.currentTag]}
							>
								{text}
							</Text>
						) : (
							<IKON name="allDetails" width={20} height={20} />
						)}
					</Pressable>
				))}
			</ScrollView>
			<FlatList
				// Another selection begins at its top.
				key={tag ?? ""}
				data={packageList.filter(({ tag_nm }) => !tag || tag_nm?.includes(tag))}
				keyExtractor={({ pkg_id }) => pkg_id}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
				renderItem={({ item }) => (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={item.pkg_nm}
						onPress={() => open(item)}
						style={styles.card}
					>
						<ProgressiveImage
							thumbnailSource={ImageAssets.MY_HEALTH_BANNER_PLACEHOLDER}
							source={
								item.pck_img
									? { uri: item.pck_img }
									: ImageAssets.MY_HEALTH_BANNER_PLACEHOLDER
							}
							containerStyle={styles.banner}
							style={styles.picture}
						/>
						<View style={styles.words}>
							<Text allowFontScaling={false} style={styles.name}>
								{item.pkg_nm}
								{!isForCovid && (
									<Text style={styles.text}>{testCount(item)}</Text>
								)}
							</Text>
							{item.desc ? (
								<Text allowFontScaling={false} style={styles.text}>
									{item.desc}
								</Text>
							) : null}
						</View>
					</Pressable>
				)}
				ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
			/>
			{modalItem && (
				<PackageModalView
					modalItem={modalItem}
					modalEnabled={modalEnabled}
					isForCovid={isForCovid}
					enabled={() => setModalEnabled(false)}
					selectScreen={() => choose(modalItem)}
				/>
			)}
		</>
	);
});

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	chipRow: { flexGrow: 0, flexShrink: 0 },
	chips: { gap: 8, paddingHorizontal: 15, paddingVertical: 12 },
	chip: {
		alignItems: "center",
		justifyContent: "center",
		minWidth: 44,
		height: 40,
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 20,
		borderColor: colors.inputText,
		backgroundColor: colors.white,
	},
	current: { borderColor: colors.blue, backgroundColor: colors.aliceBlue },
	tag: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.newgray,
	},
	currentTag: { color: colors.primary },
	list: { gap: 12, paddingHorizontal: 15, paddingBottom: 40 },
	card: {
		borderWidth: 1,
		borderRadius: 16,
		borderColor: "#E4EDF5",
		overflow: "hidden",
		backgroundColor: colors.white,
	},
	banner: { aspectRatio: 3 },
	picture: { width: "100%", height: "100%" },
	words: { gap: 2, paddingHorizontal: 16, paddingVertical: 12 },
	name: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
});
