import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactElement, useEffect, useRef, useState } from "react";
import {
	FlatList,
	Platform,
	Pressable,
	StyleSheet,
	Text,
	TextInput,
	View,
} from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { fieldStart, isRTL, textStart } from "../../platform/direction";
import type { LabCatalogue, LabPackageOrTest } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { toggled } from "../search/choosing";
import { useResumedSelection } from "./catalogue";
import { LabItemSheet } from "./LabItemSheet";
import { edges, LabPage } from "./LabPage";
import { LabSelectionBar } from "./LabSelectionBar";
import { PackageCard } from "./PackageCard";
import { FeaturedTestCard } from "./TestCard";

interface SearchLabTestProps {
	navigation: NavigationProp<RouteParams>;
	route: {
		params?: {
			/** Only what checks this part of the body. */
			item_id?: string;
			item_name?: string;
			eid?: string;
		};
	};
}

interface Found extends Pick<LabCatalogue, "packages" | "testList"> {
	/** Why there is nothing: nothing fits, or something went wrong. */
	none?: boolean;
	failure?: string;
}

/** Whoever types is not asked about until they pause. */
const PAUSE = 800;
const NOTHING_FITS = 1001;
/** So many of each kind at first. */
const FIRST = 2;

function useLabSearch(params: SearchLabTestProps["route"]["params"] = {}) {
	const { bookings, talvo } = useStores();
	const { item_id, eid } = params;
	const [text, setText] = useState("");
	const [loading, setLoading] = useState(false);
	const [found, setFound] = useState<Found>({});
	const turn = useRef(turns()).current;

	async function search() {
		const newest = turn();
		setLoading(true);
		const { error, status, message, response } = await bookings.labTechPackages(
			{
				utid: USER_TYPE.LAB,
				prd_id: bookings.productId,
				searchby: text,
				filter: item_id ?? "",
				...talvo.coordinates,
				eid,
			},
		);
		if (!newest()) return;
		setLoading(false);
		setFound(
			!error
				? { ...response }
				: status === NOTHING_FITS
					? { none: true }
					: { failure: message || getString("smethngwrng") },
		);
	}
	const latest = useRef(search);
	latest.current = search;

	useEffect(() => {
		if (!text && !item_id) return;
		const timer = setTimeout(() => latest.current(), PAUSE);
		return () => clearTimeout(timer);
	}, [text, item_id]);

	return {
		text,
		loading,
		found,
		search,
		changeText(next: string) {
			if (next === text) return;
			// What is still on its way answers another question.
			turn();
			setLoading(false);
			// The whole list comes back in place of what is on view.
			if (next || !item_id) setFound({});
			else setFound(({ packages, testList }) => ({ packages, testList }));
			setText(next);
		},
	};
}

/** Finds packages and tests by what people call them. */
export const SearchLabTest = observer(function SearchLabTest({
	navigation,
	route: { params },
}: SearchLabTestProps) {
	const { text, loading, found, search, changeText } = useLabSearch(params);
	const [shown, setShown] = useState<LabPackageOrTest>();
	/** The kinds that are listed in full, also for the next text. */
	const [whole, setWhole] = useState<string[]>([]);
	const fold = (title: string) => ({
		title,
		all: whole.includes(title),
		toggle: () => setWhole(toggled(whole, title)),
	});
	useResumedSelection();
	const leave = () => leaveToTabs(navigation);

	const results = (
		<>
			{loading || found.none || found.failure ? (
				<View style={[styles.ground, styles.results]}>
					{loading ? (
						<Loader size="small" />
					) : found.none ? (
						<CText style={styles.none}>{getString("no_result")}</CText>
					) : (
						<APIErrorComponent
							message={found.failure}
							fetchDataAgain={search}
						/>
					)}
				</View>
			) : (
				// A common word finds most of a catalogue: only what is on view is drawn.
				<FlatList
					data={[
						...sectionOf({
							...fold("packages"),
							more: "more_pckgs",
							less: "show_less_pckgs",
							items: found.packages,
							columns: 2,
							card: (item) => (
								<PackageCard item={item} updateCount={setShown} />
							),
						}),
						...sectionOf({
							...fold("individual_tests"),
							more: "more_tests",
							less: "show_less_tests",
							items: found.testList,
							columns: 1,
							card: (item) => (
								<FeaturedTestCard item={item} enablePopup={setShown} />
							),
						}),
					]}
					keyExtractor={({ key }) => key as string}
					renderItem={({ item }) => item}
					keyboardShouldPersistTaps="handled"
					showsVerticalScrollIndicator={false}
					maxToRenderPerBatch={4}
					windowSize={5}
					style={styles.ground}
					contentContainerStyle={styles.results}
				/>
			)}
			<LabSelectionBar
				navigation={navigation}
				onClick={() => navigation.navigate("SelectedServicesScreen")}
			/>
			{shown && (
				<LabItemSheet item={shown} closeModel={() => setShown(undefined)} />
			)}
		</>
	);

	if (params?.item_id)
		return (
			<LabPage
				title={params.item_name}
				searchText={text}
				onChangeText={changeText}
				navigateBack={leave}
			>
				{results}
			</LabPage>
		);
	return (
		<SafeAreaView edges={edges} style={styles.page}>
			<View style={styles.bar}>
				<View style={styles.field}>
					<IKON
						name="searchBtnIcon"
						width={15}
						height={15}
						style={isRTL && styles.mirrored}
					/>
					<TextInput
						autoFocus
						allowFontScaling={false}
						placeholder={
							getString("srch_pkg_tst") || "Search for packages or tests"
						}
						placeholderTextColor={theme.colors.newgray}
						value={text}
						onChangeText={changeText}
						style={styles.input}
					/>
					{text ? (
						<Pressable
							accessibilityRole="button"
							accessibilityLabel={getString("clear")}
							hitSlop={14}
							onPress={() => changeText("")}
						>
							<IKON name="searchcross" width={15} height={15} />
						</Pressable>
					) : null}
				</View>
				<Pressable accessibilityRole="button" hitSlop={12} onPress={leave}>
					<CText style={styles.cancel}>{getString("cancel")}</CText>
				</Pressable>
			</View>
			<AboveKeyboard style={styles.content}>{results}</AboveKeyboard>
		</SafeAreaView>
	);
});

interface SectionProps {
	title: string;
	all: boolean;
	toggle: () => void;
	more: string;
	less: string;
	items?: LabPackageOrTest[];
	columns: number;
	card: (item: LabPackageOrTest) => ReactElement;
}

/** The lines of one kind: its heading, its cards, and what folds them. */
function sectionOf({
	title,
	all,
	toggle,
	more,
	less,
	items = [],
	columns,
	card,
}: SectionProps): ReactElement[] {
	if (!items.length) return [];
	const shown = all ? items : items.slice(0, FIRST);
	const lines = shown.flatMap((_, index) =>
		index % columns ? [] : [shown.slice(index, index + columns)],
	);
	return [
		<CText key={title} accessibilityRole="header" style={styles.title}>
			{getString(title)}
		</CText>,
		...lines.map((line) => (
			<View
				key={`${title} ${line[0].pkg_id ?? line[0].tst_id}`}
				style={styles.line}
			>
				{line.map((item) => (
					<View key={item.pkg_id ?? item.tst_id} style={styles.cell}>
						{card(item)}
					</View>
				))}
				{line.length < columns && <View style={styles.cell} />}
			</View>
		)),
		...(items.length > FIRST
			? [
					<Pressable
						key={more}
						accessibilityRole="button"
						aria-expanded={all}
						hitSlop={10}
						onPress={toggle}
						style={styles.toggle}
					>
						<Text allowFontScaling={false} style={styles.link}>
							{getString(all ? less : more)}
						</Text>
						<IKON
							name={all ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
							width={13}
							height={13}
						/>
					</Pressable>,
				]
			: []),
	];
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: colors.white },
	content: { flex: 1 },
	bar: {
		flexDirection: "row",
		alignItems: "center",
		gap: 14,
		marginTop: Platform.OS === "android" ? 40 : 0,
		paddingHorizontal: 15,
		paddingVertical: 10,
	},
	field: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		height: 46,
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: colors.primary,
	},
	input: {
		flex: 1,
		minWidth: 0,
		height: 44,
		fontSize: 15,
		fontFamily: fontFamily.regular,
		color: colors.titleBlue,
		textAlign: fieldStart,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	cancel: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
	},
	ground: { flex: 1, backgroundColor: "#F7FAFD" },
	results: { flexGrow: 1, gap: 10, padding: 15 },
	none: {
		marginTop: 60,
		fontSize: 15,
		lineHeight: 24,
		color: colors.newgray,
		textAlign: "center",
	},
	title: {
		fontSize: 17,
		lineHeight: 27,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	line: { flexDirection: "row", gap: 10 },
	cell: { flex: 1 },
	toggle: {
		flexDirection: "row",
		alignSelf: "center",
		alignItems: "center",
		gap: 8,
		marginBottom: 12,
		paddingVertical: 6,
	},
	link: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
	},
});
