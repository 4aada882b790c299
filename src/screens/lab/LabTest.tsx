import type { NavigationProp } from "@react-navigation/native";
import { LinearGradient } from "expo-linear-gradient";
import { observer } from "mobx-react-lite";
import { type ReactElement, useMemo, useState } from "react";
import { FlatList, Pressable, StyleSheet, Text, View } from "react-native";
import { EmptyList } from "../../components/EmptyList";
import { IKON } from "../../components/icons";
import { FacilityCard } from "../../components/LabFlow/FacilityCard";
import { LocationHeader } from "../../components/LocationHeader";
import { Offered } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { isRTL, textStart } from "../../platform/direction";
import type {
	FilterChip,
	LabCatalogue,
	LabPackageOrTest,
} from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { leaveChoice } from "../search/choosing";
import { ConsultDoctorModel, useConsultation } from "./ConsultDoctorModel";
import { useCatalogue, useLabBooking, useResumedSelection } from "./catalogue";
import { KeyBodyFunction } from "./KeyBodyFunction";
import { LabItemSheet } from "./LabItemSheet";
import { LabPage } from "./LabPage";
import { LabSelectionBar } from "./LabSelectionBar";
import { PackageCard } from "./PackageCard";
import { FeaturedTestCard } from "./TestCard";

interface LabTestProps {
	navigation: NavigationProp<RouteParams>;
	route: {
		params?: {
			/** The lab whose catalogue it is. */
			eid?: string;
			isFromAppointment?: boolean;
		};
	};
}

/** Opened again for something else, the page begins anew. */
export const LabTest = (props: LabTestProps) => (
	<LabHome key={JSON.stringify(props.route.params ?? {})} {...props} />
);

const LabHome = observer(function LabHome({
	navigation,
	route: { params },
}: LabTestProps) {
	const stores = useStores();
	const { bookings, common } = stores;
	const eid = params?.eid;
	const [shown, setShown] = useState<LabPackageOrTest>();
	const [consulting, setConsulting] = useState(false);
	const consult = useConsultation(navigation);
	useLabBooking();
	useResumedSelection();
	const offer = useCatalogue((place) =>
		bookings.labTechPackages({
			utid: USER_TYPE.LAB,
			prd_id: bookings.productId,
			searchby: "",
			filter: "",
			eid,
			...place,
		}),
	);

	// Thousands of lines are not made anew because a sheet opens over them.
	const rows = useMemo(
		() =>
			rowsOf(offer.answer ?? {}, {
				open: setShown,
				all: (route) => navigation.navigate(route, { eid }),
			}),
		[offer.answer, navigation, eid],
	);

	const search = (item?: FilterChip) =>
		navigation.navigate("SearchLabTest", {
			...(item && { item_id: item.id, item_name: item.name }),
			eid,
		});

	const top = ({ hp, bodyFunc = [] }: LabCatalogue) => (
		<View style={styles.top}>
			<LinearGradient
				colors={["#2AF598", "#08B3E5"]}
				start={{ x: isRTL ? 1 : 0, y: 0 }}
				end={{ x: isRTL ? 0 : 1, y: 0 }}
				style={styles.band}
			>
				{!eid && <LocationHeader {...offer.place} />}
			</LinearGradient>
			<View style={styles.over}>
				<Pressable
					accessibilityRole="button"
					onPress={() => setConsulting(true)}
					style={styles.consult}
				>
					<IKON name="newVideoIcon" width={24} height={24} />
					<Text allowFontScaling={false} style={styles.question}>
						{getString("need_guidance") ||
							"Need guidance ? Consult a doctor now! "}
					</Text>
					<Arrow />
				</Pressable>
				<FacilityCard hp={hp} />
				<KeyBodyFunction data={bodyFunc} choose={search} />
			</View>
		</View>
	);
	return (
		<LabPage
			labSearchBar
			navigateToNewScreen={() => search()}
			navigateBack={() => leaveChoice(navigation, common)}
		>
			{!offer.loading && !offer.answer && top({})}
			<Offered offer={offer} instead={eid ? undefined : offer.instead}>
				{(catalogue) => (
					<FlatList
						data={rows}
						keyExtractor={keyOf}
						renderItem={draw}
						maxToRenderPerBatch={4}
						windowSize={7}
						showsVerticalScrollIndicator={false}
						style={styles.ground}
						contentContainerStyle={styles.list}
						ListHeaderComponent={top(catalogue)}
						ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
					/>
				)}
			</Offered>
			<LabSelectionBar
				navigation={navigation}
				onClick={() => navigation.navigate("SelectedServicesScreen")}
			/>
			{shown && (
				<LabItemSheet item={shown} closeModel={() => setShown(undefined)} />
			)}
			<ConsultDoctorModel
				enable={consulting}
				closeModel={() => setConsulting(false)}
				continue={() => {
					setConsulting(false);
					consult();
				}}
			/>
		</LabPage>
	);
});

const keyOf = ({ key }: ReactElement) => key as string;
const draw = ({ item }: { item: ReactElement }) => item;

const Arrow = () => (
	<IKON
		name="rigntArrowCircleIcon"
		width={28}
		height={28}
		style={isRTL && styles.mirrored}
	/>
);

interface RowActions {
	open: (item: LabPackageOrTest) => void;
	all: (route: "LabPackageScreen" | "LabTestScreen") => void;
}

/** One list for all: there may be hundreds of packages, and more tests. */
function rowsOf(
	{ packages = [], testList = [] }: LabCatalogue,
	{ open, all }: RowActions,
): ReactElement[] {
	const heading = (
		title: string,
		link: string,
		route: Parameters<RowActions["all"]>[0],
	) => (
		<View key={route} style={styles.heading}>
			<Text
				accessibilityRole="header"
				allowFontScaling={false}
				style={styles.title}
			>
				{getString(title)}
			</Text>
			<Pressable
				accessibilityRole="button"
				hitSlop={10}
				onPress={() => all(route)}
				style={styles.all}
			>
				<Text allowFontScaling={false} style={styles.link}>
					{getString(link)}
				</Text>
				<Arrow />
			</Pressable>
		</View>
	);
	const pairs = packages.flatMap((item, index) =>
		index % 2 ? [] : [[item, packages[index + 1]]],
	);
	return [
		...(packages.length
			? [heading("most_help_pacakges", "view_all_packages", "LabPackageScreen")]
			: []),
		...pairs.map(([one, other]) => (
			<View key={`p${one.pkg_id}`} style={styles.pair}>
				<PackageCard item={one} updateCount={open} />
				{other ? (
					<PackageCard item={other} updateCount={open} />
				) : (
					<View style={styles.fill} />
				)}
			</View>
		)),
		...(testList.length
			? [heading("our_tests", "view_all_tests", "LabTestScreen")]
			: []),
		...testList.map((item) => (
			<View key={`t${item.tst_id}`} style={styles.test}>
				<FeaturedTestCard item={item} enablePopup={open} />
			</View>
		)),
	];
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	ground: { backgroundColor: "#F7FAFD" },
	list: { paddingBottom: 24 },
	/** A card takes its padding before the rest of the row is shared. */
	fill: { flex: 1, paddingHorizontal: 13 },
	top: { marginBottom: 6 },
	band: { paddingTop: 12, paddingBottom: 40, minHeight: 60 },
	over: { gap: 12, marginTop: -28, paddingHorizontal: 15 },
	consult: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingHorizontal: 14,
		paddingVertical: 12,
		borderRadius: 16,
		backgroundColor: colors.white,
		shadowColor: "#5B7C99",
		shadowOffset: { width: 0, height: 4 },
		shadowOpacity: 0.12,
		shadowRadius: 8,
		elevation: 4,
	},
	question: {
		flex: 1,
		fontSize: 14.5,
		lineHeight: 23,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	heading: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 10,
		paddingHorizontal: 15,
		paddingTop: 14,
		paddingBottom: 10,
	},
	title: {
		flexShrink: 1,
		fontSize: 17,
		lineHeight: 27,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	all: { flexDirection: "row", alignItems: "center", gap: 6 },
	link: {
		fontSize: 13.5,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
	},
	pair: {
		flexDirection: "row",
		gap: 10,
		marginBottom: 10,
		paddingHorizontal: 15,
	},
	test: { marginBottom: 10, paddingHorizontal: 15 },
});
