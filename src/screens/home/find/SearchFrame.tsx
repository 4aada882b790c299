import { useNavigation } from "@react-navigation/native";
import { type ReactElement, useRef } from "react";
import {
	ActivityIndicator,
	FlatList,
	Image,
	Keyboard,
	Pressable,
	StyleSheet,
	Text,
	TextInput,
	View,
} from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../../components/AboveKeyboard";
import { BackArrow } from "../../../components/BackArrow";
import { CommonButton } from "../../../components/CommonButton";
import { IKON, TalvoIcon } from "../../../components/icons";
import { pictureOr } from "../../../components/ProgressiveImage";
import { fieldStart } from "../../../platform/direction";
import type { SearchHit } from "../../../services/search";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { MatchHighlightText } from "./MatchHighlightText";
import type { MatchRule } from "./matches";

interface SearchFrameProps<Hit> {
	query: string;
	onType: (text: string) => void;
	placeholder: string;
	autoFocus?: boolean;
	crossSize?: number;
	isLoading?: boolean;
	/** In place of the hits, when there are none. */
	notice?: string;
	/** Under the notice. */
	onRetry?: () => void;
	hits: readonly Hit[];
	children: (hit: Hit) => ReactElement;
}

/** A search by name: the field, and below it what was found. */
export function SearchFrame<Hit>({
	query,
	onType,
	placeholder,
	autoFocus,
	crossSize = 18,
	isLoading,
	notice,
	onRetry,
	hits,
	children,
}: SearchFrameProps<Hit>) {
	const navigation = useNavigation();
	const field = useRef<TextInput>(null);
	return (
		<SafeAreaView style={styles.page}>
			<AboveKeyboard style={styles.page}>
				<View style={styles.header}>
					<BackArrow onPress={() => navigation.goBack()} />
					<View style={styles.bar}>
						<TextInput
							ref={field}
							accessibilityLabel={placeholder}
							allowFontScaling={false}
							autoCorrect={false}
							autoFocus={autoFocus}
							returnKeyType="search"
							placeholder={placeholder}
							placeholderTextColor={theme.colors.newgray}
							selectionColor="#26A9E0"
							value={query}
							onChangeText={onType}
							style={styles.input}
						/>
						{query !== "" && (
							<Pressable
								accessibilityRole="button"
								accessibilityLabel={getString("clear")}
								hitSlop={10}
								onPress={() => {
									onType("");
									field.current?.focus();
								}}
								style={({ pressed }) => [
									styles.cross,
									pressed && styles.pressed,
								]}
							>
								<IKON
									name="greyCrossIcon"
									width={crossSize}
									height={crossSize}
								/>
							</Pressable>
						)}
						{isLoading ? (
							<ActivityIndicator size={18} color={theme.colors.primary} />
						) : (
							<TalvoIcon name="PredictiveSearchIcon" width={18} height={18} />
						)}
					</View>
				</View>
				<View style={styles.divider} />
				{query && hits.length > 0 ? (
					<FlatList
						data={hits}
						keyExtractor={(_, index) => String(index)}
						initialNumToRender={10}
						maxToRenderPerBatch={10}
						showsVerticalScrollIndicator={false}
						keyboardShouldPersistTaps="handled"
						keyboardDismissMode="on-drag"
						ItemSeparatorComponent={Separator}
						contentContainerStyle={styles.list}
						renderItem={({ item }) => children(item)}
					/>
				) : (
					<Pressable
						accessible={false}
						focusable={false}
						onPress={Keyboard.dismiss}
						style={styles.rest}
					>
						{!isLoading && notice && (
							<Text allowFontScaling={false} style={styles.notice}>
								{notice}
							</Text>
						)}
						{!isLoading && onRetry && (
							<CommonButton
								primary={false}
								title={getString("tryagain")}
								timer={500}
								onPress={onRetry}
								style={styles.retry}
							/>
						)}
					</Pressable>
				)}
			</AboveKeyboard>
		</SafeAreaView>
	);
}

const Separator = () => <View style={styles.separator} />;

type HitLine = Extract<
	keyof SearchHit,
	"dr_name" | "name" | "sub_text" | "classification" | "clinic"
>;

interface HitRowProps {
	hit: SearchHit;
	query: string;
	/** The fields that the search shows, from top to bottom. */
	lines: HitLine[];
	rule: MatchRule;
	onPress: (hit: SearchHit) => void;
}

const colours: Record<HitLine, string> = {
	dr_name: theme.colors.titleBlue,
	name: theme.colors.black,
	sub_text: theme.colors.blueText,
	classification: theme.colors.black,
	clinic: theme.colors.titleBlue,
};

/** Something that was found on the server. */
export const HitRow = ({ hit, query, lines, rule, onPress }: HitRowProps) => {
	const isSign = Boolean(hit.img) && !hit.emp_id;
	return (
		<Pressable
			accessibilityRole="button"
			onPress={() => onPress(hit)}
			style={({ pressed }) => [styles.row, pressed && styles.pressed]}
		>
			<View style={[styles.picture, isSign && styles.sign]}>
				<Image
					source={pictureOr({ uri: hit.img })}
					resizeMode={isSign ? "contain" : "cover"}
					style={isSign ? styles.signImage : styles.photo}
				/>
			</View>
			<View style={styles.lines}>
				{lines.map(
					(line) =>
						hit[line] && (
							<MatchHighlightText
								key={line}
								text={hit[line]}
								query={query}
								rule={rule}
								showLightColor={line === "classification"}
								color={
									line === "clinic" && hit.dr_name
										? theme.colors.blueText
										: colours[line]
								}
							/>
						),
				)}
			</View>
		</Pressable>
	);
};

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	header: {
		flexDirection: "row",
		alignItems: "center",
		paddingTop: 10,
		paddingBottom: 12,
		paddingEnd: 16,
	},
	cross: {
		width: 24,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	pressed: { opacity: 0.6 },
	bar: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		height: 44,
		paddingHorizontal: 14,
		borderRadius: 12,
		backgroundColor: "#F7F7F8",
	},
	input: {
		flex: 1,
		minWidth: 0,
		height: 44,
		paddingVertical: 0,
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.black,
		textAlign: fieldStart,
	},
	divider: {
		height: 1,
		backgroundColor: theme.colors.borderColor,
	},
	list: { paddingVertical: 6, paddingHorizontal: 16 },
	separator: { height: 1, backgroundColor: "#EAF7FC" },
	rest: { flex: 1, alignItems: "center", paddingTop: 40 },
	notice: {
		fontSize: theme.fonts.font12,
		lineHeight: theme.fontFamily.lineHt24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	retry: { minWidth: 160, marginTop: 20 },
	row: { flexDirection: "row", gap: 12, paddingVertical: 12 },
	picture: {
		width: 40,
		height: 40,
		borderRadius: 8,
		overflow: "hidden",
		alignItems: "center",
		justifyContent: "center",
	},
	sign: { borderRadius: 20, backgroundColor: "#F1F9FF" },
	photo: { width: 40, height: 40 },
	signImage: { width: 25, height: 25 },
	lines: { flex: 1, alignSelf: "center" },
});
