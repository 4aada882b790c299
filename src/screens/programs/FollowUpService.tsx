import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { LocationHeader } from "../../components/LocationHeader";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { isRTL } from "../../platform/direction";
import type {
	FollowUpPackage,
	FollowUpServiceRecord,
} from "../../services/programs";
import type { Stores } from "../../stores";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { PRODUCT_ID, ServicesType, USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { NextBar } from "../search/NextBar";
import { Beside, Card, Picture, Points, styles, told } from "./parts";
import { beginOwn, toClinic, weightLossTitle } from "./WeightLoss";

type Navigation = NavigationProp<RouteParams>;

function placeOf({ talvo }: Stores) {
	const { geoLat = 0, geoLng = 0 } = talvo.getLocation;
	return { lat: String(geoLat), lng: String(geoLng) };
}

/** What follows the treatment: doctors, and lab work. */
export const FollowUpService = observer(function FollowUpService({
	navigation,
}: {
	navigation: Navigation;
}) {
	const stores = useStores();
	const { bookings } = stores;
	const askedFor = useRef("");
	const offer = useOffer(
		told(() => {
			const place = placeOf(stores);
			askedFor.current = JSON.stringify(place);
			return bookings.getFollowUpServiceDetails(place);
		}),
	);
	const { again } = offer;
	// The place may have been changed on the page above.
	useFocusEffect(
		useCallback(() => {
			const now = JSON.stringify(placeOf(stores));
			if (askedFor.current && askedFor.current !== now) again();
		}, [again, stores]),
	);

	function open(item: FollowUpServiceRecord) {
		if (!navigation.isFocused()) return;
		if (item.prd_id === PRODUCT_ID.LAB) {
			beginOwn(stores);
			bookings.serviceUsed = { booking_steps: 4 };
			bookings.setStepIndex(1);
			return navigation.navigate("SelectedTests", { item });
		}
		toClinic(stores, item);
		navigation.navigate("SearchResults");
	}

	return (
		<PageView pageTitle={weightLossTitle()} hideSteps>
			<Offered offer={offer}>
				{({ title, services = [] }) => (
					<ScrollView contentContainerStyle={styles.page}>
						<CText accessibilityRole="header" style={styles.heading}>
							{title}
						</CText>
						{services.map((item) => (
							<Pressable
								key={`${item.prd_id}${item.clinic_id}${item.title}`}
								accessibilityRole="button"
								onPress={() => open(item)}
								style={({ pressed }) => [
									styles.card,
									styles.row,
									pressed && styles.pressed,
								]}
							>
								<Picture
									uri={item.img}
									size={34}
									missing={ImageAssets.ImgThumbnail}
								/>
								<View style={styles.fill}>
									<CText style={styles.cardTitle}>{item.title}</CText>
									{item.desc ? (
										<CText style={styles.text}>{item.desc}</CText>
									) : null}
								</View>
								<View style={isRTL && own.mirrored}>
									<IKON name="circleArrowIcon" width={25} height={25} />
								</View>
							</Pressable>
						))}
					</ScrollView>
				)}
			</Offered>
		</PageView>
	);
});

/** The lab package of the follow-up, at the place where it shall be done. */
export const SelectedTests = observer(function SelectedTests({
	navigation,
	route: { params },
}: {
	navigation: Navigation;
	route: { params?: { item?: FollowUpServiceRecord } };
}) {
	const stores = useStores();
	const { bookings } = stores;
	const [item, setItem] = useState(params?.item);
	const [offered, setOffered] = useState(true);
	/** Whether it is to be had at the place, and for how much, is not known. */
	const [failure, setFailure] = useState<{ message?: string }>();
	const [loading, setLoading] = useState(false);
	const turn = useRef(turns()).current;

	/** Another place may have other packages; this one is never exchanged without a word. */
	async function lookAgain() {
		const newest = turn();
		setLoading(true);
		const { error, message, response } =
			await bookings.getFollowUpServiceDetails(placeOf(stores));
		if (!newest()) return;
		setLoading(false);
		setFailure(error ? { message } : undefined);
		if (error) return;
		const same = response?.services?.find(
			(service) =>
				service.prd_id === PRODUCT_ID.LAB &&
				sameId(service.package?.pkg_id, item?.package?.pkg_id),
		);
		setOffered(Boolean(same));
		if (same) setItem(same);
	}

	function goOn() {
		if (!item?.package) return;
		bookings.setServiceInfo({
			service: ServicesType.LAB_TECHNICIAN,
			serviceId: item.stid,
			empTypeId: USER_TYPE.LAB,
		});
		bookings.productId = item.prd_id ?? "";
		bookings.isPackage = true;
		bookings.setPackages([item.package.pkg_id]);
		navigation.navigate("SearchResults");
	}

	return (
		<PageView
			pageTitle={getString("selected_tests") || "Selected Tests"}
			hideSteps
		>
			<View style={own.place}>
				<LocationHeader onLocationConfirm={lookAgain} />
			</View>
			{loading ? (
				<View style={styles.fill}>
					<Loader size="large" />
				</View>
			) : failure ? (
				<APIErrorComponent {...failure} fetchDataAgain={lookAgain} />
			) : (
				<ScrollView style={styles.fill} contentContainerStyle={styles.page}>
					{!offered && (
						<View accessibilityRole="alert" style={own.notHere}>
							<CText style={styles.text}>{getString("not_offered_here")}</CText>
						</View>
					)}
					{item?.package && <PackageCard {...item.package} />}
				</ScrollView>
			)}
			<NextBar
				title={getString("continue")}
				disabled={loading || Boolean(failure) || !offered || !item?.package}
				onPress={goOn}
			/>
		</PageView>
	);
});

const PackageCard = ({
	pkg_nm,
	desc,
	sample_obj,
	tst_inst = [],
	inc_test,
	tst_count_label,
	tst_nm,
	price,
}: FollowUpPackage) => {
	const [open, setOpen] = useState(false);
	return (
		<Card>
			<Pressable
				accessibilityRole="button"
				accessibilityState={{ expanded: open }}
				onPress={() => setOpen(!open)}
				style={[styles.row, own.fold]}
			>
				<Beside style={styles.cardTitle}>{pkg_nm}</Beside>
				<IKON
					name={open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
					width={15}
					height={10}
				/>
			</Pressable>
			{open && (
				<>
					<CText style={styles.text}>{desc}</CText>
					{sample_obj?.name ? (
						<View style={styles.row}>
							<Picture uri={sample_obj.img} size={18} />
							<Beside>
								{[getString("sample"), sample_obj.name].join(": ")}
							</Beside>
						</View>
					) : null}
					{tst_inst.length > 0 && (
						<CText style={styles.cardTitle}>{getString("instructions")}</CText>
					)}
					<Points lines={tst_inst} />
					<View style={styles.row}>
						<Beside style={styles.cardTitle}>{inc_test}</Beside>
						{tst_count_label ? (
							<CText style={own.tag}>{tst_count_label}</CText>
						) : null}
					</View>
					<Points lines={tst_nm} icon="testIcon" />
				</>
			)}
			{price ? (
				<CText style={own.price}>
					{[getString("starting"), price].join(" ")}
				</CText>
			) : null}
		</Card>
	);
};

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	mirrored: { transform: [{ scaleX: -1 }] },
	place: { paddingTop: 12 },
	notHere: {
		padding: 14,
		borderRadius: 14,
		backgroundColor: colors.noteBackground,
	},
	fold: { minHeight: 32 },
	tag: {
		...styles.text,
		paddingHorizontal: 10,
		borderRadius: 8,
		color: colors.blueText,
		backgroundColor: colors.newSkyColor,
	},
	price: {
		...styles.text,
		alignSelf: "flex-start",
		paddingHorizontal: 12,
		paddingVertical: 3,
		borderRadius: 10,
		fontFamily: fontFamily.semiBold,
		color: colors.white,
		backgroundColor: colors.primary,
	},
});
