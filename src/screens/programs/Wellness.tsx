import { type NavigationProp, StackActions } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import {
	Image,
	Platform,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { Grid } from "../../components/Grid";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { takeOut } from "../../platform/layer/TouchPause";
import { share } from "../../platform/share";
import { useWindow } from "../../platform/window";
import type { WellnessPackage } from "../../services/programs";
import { pagesOf } from "../../stores/bookingPages";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { PageDots, PagedStrip } from "../home/strips/PagedStrip";
import { Beside, Card, Picture, styles, told } from "./parts";

type Navigation = NavigationProp<RouteParams>;

async function passOn(url?: string) {
	if (!url) return;
	const outcome = await share(url);
	if (outcome === "copied")
		TOAST_REF.ShowToastFunction(getString("link_copied"), 2000);
	else if (outcome === "refused" && Platform.OS !== "web")
		TOAST_REF.ShowToastFunction(getString("smethngwrng"), 4000);
}

function useWayBack(navigation: Navigation) {
	const { common } = useStores();
	return () => {
		common.isFromDyamicLink = false;
		leaveToTabs(navigation);
	};
}

/** On to the request, with what the cart holds. */
const useRequest = (navigation: Navigation) => {
	const { bookings } = useStores();
	return () =>
		navigation.navigate("WellnessRequestForm", {
			packageList: bookings.getWellnessCartStore.map(({ pkg_id }) => pkg_id),
		});
};

/** What companies can have for their people. */
export const DCCorporateWellness = observer(function DCCorporateWellness({
	navigation,
}: {
	navigation: Navigation;
}) {
	const { bookings } = useStores();
	const offer = useOffer(told(() => bookings.getWellnesslist()));
	const back = useWayBack(navigation);
	useBackPress(back);
	const request = useRequest(navigation);
	const open = ({ pkg_id }: WellnessPackage) =>
		navigation.navigate("WellnessDetails", { pkg_id });

	return (
		<PageView
			pageTitle={getString("corporate_wellness")}
			stepIndex={1}
			enableShareHeader={Boolean(offer.answer?.share_url)}
			onShareAction={() => passOn(offer.answer?.share_url)}
			addBackClick
			backClick={() => {
				bookings.setWellnessCartStore([]);
				back();
			}}
		>
			<Offered offer={offer}>
				{({ packages = [], slide_images = [], client_images = [] }) => (
					<ScrollView contentContainerStyle={own.catalogue}>
						{slide_images.length > 0 && (
							<ImageSlider imageList={slide_images} />
						)}
						<View style={own.list}>
							{packages.length > 0 ? (
								<CText accessibilityRole="header" style={styles.heading}>
									{getString("our_srvc") || "Our Service"}
								</CText>
							) : (
								<EmptyList />
							)}
							{packages.map((item) => (
								<Pressable
									key={item.pkg_id}
									accessibilityRole="button"
									onPress={() => open(item)}
									style={({ pressed }) => [
										styles.card,
										styles.row,
										pressed && styles.pressed,
									]}
								>
									{item.img ? <Picture uri={item.img} size={60} /> : null}
									<View style={styles.fill}>
										<CText style={styles.cardTitle}>{item.pkg_nm}</CText>
										<CText style={styles.text}>{item.desc}</CText>
									</View>
									<CText style={own.link}>{getString("details")}</CText>
								</Pressable>
							))}
							{client_images.length > 0 && (
								<>
									<CText accessibilityRole="header" style={styles.heading}>
										{getString("talvo_clients") ||
											"Talvo Corporate Wellness Clients"}
									</CText>
									<Grid columns={2}>
										{client_images.map((uri, index) => (
											<View
												// biome-ignore lint/suspicious/noArrayIndexKey: empty places are alike
												key={index}
												style={own.client}
											>
												{uri ? (
													<Image
														source={{ uri }}
														resizeMode="contain"
														style={own.logo}
													/>
												) : null}
											</View>
										))}
									</Grid>
								</>
							)}
						</View>
					</ScrollView>
				)}
			</Offered>
			{bookings.getWellnessCartStore.length > 0 && (
				<WellnessCartFooter
					onClick={() => navigation.navigate("WellnessCart")}
					onContinue={request}
				/>
			)}
		</PageView>
	);
});

const ImageSlider = ({ imageList }: { imageList: string[] }) => {
	const { width } = useWindow();
	const [page, setPage] = useState(1);
	return (
		<View style={own.slider}>
			<PagedStrip
				items={imageList}
				keyOf={(uri, index) => `${index}${uri}`}
				width={width}
				onPage={setPage}
			>
				{(uri) => (
					<Image source={{ uri }} resizeMode="cover" style={own.slide} />
				)}
			</PagedStrip>
			<PageDots pages={imageList.length} page={page} />
		</View>
	);
};

/** What has been chosen so far, and the way on. */
const WellnessCartFooter = observer(function WellnessCartFooter({
	onClick,
	onContinue,
	addMoreText,
}: {
	onClick: () => void;
	onContinue: () => void;
	addMoreText?: boolean;
}) {
	const { length } = useStores().bookings.getWellnessCartStore;
	return (
		<Bar>
			<Pressable
				accessibilityRole="button"
				disabled={!addMoreText && !length}
				onPress={onClick}
				style={own.view}
			>
				{!addMoreText && (
					<View style={own.badge}>
						<IKON name="viewCartV3Icon" width={16} height={16} />
						<CText style={own.count}>{length}</CText>
					</View>
				)}
				<CText style={own.link}>
					{addMoreText
						? getString("add_mor") || "Add More"
						: getString("view_cart")}
				</CText>
			</Pressable>
			<CommonButton
				title={getString("continue")}
				disabled={!length}
				onPress={onContinue}
				style={own.button}
			/>
		</Bar>
	);
});

const Bar = ({ children }: { children: ReactNode }) => (
	<View style={own.bar}>{children}</View>
);

/** One package, to be chosen or left. */
export const WellnessDetails = observer(function WellnessDetails({
	navigation,
	route: { params },
}: {
	navigation: Navigation;
	route: { params?: { pkg_id?: string | number } };
}) {
	const { bookings } = useStores();
	const offer = useOffer(
		told(() => bookings.getWellnessDetails(params?.pkg_id ?? "")),
	);
	// The page may have been opened with a text, by a link or the search.
	const pkg_id = offer.answer?.packages?.pkg_id;
	const back = useWayBack(navigation);
	useBackPress(back);
	const cart = bookings.getWellnessCartStore;
	const selected = cart.some((item) => sameId(item.pkg_id, pkg_id));

	function select(item: WellnessPackage) {
		if (selected)
			return bookings.setWellnessCartStore(
				cart.filter((one) => !sameId(one.pkg_id, pkg_id)),
			);
		bookings.setWellnessCartStore([...cart, item]);
		navigation.navigate("WellnessCart");
	}

	return (
		<PageView
			pageTitle={getString("service_detail") || "Service Detail"}
			hideSteps
			enableShareHeader={Boolean(offer.answer?.share_url)}
			onShareAction={() => passOn(offer.answer?.share_url)}
			addBackClick
			backClick={back}
		>
			<Offered offer={offer}>
				{({ packages: item, client_title, package_title }) => (
					<>
						<ScrollView contentContainerStyle={styles.page}>
							<View style={styles.row}>
								{item?.img ? <Picture uri={item.img} size={55} round /> : null}
								<Beside style={styles.heading}>{item?.pkg_nm}</Beside>
							</View>
							<Card title={client_title}>
								<CText style={styles.text}>{item?.desc}</CText>
							</Card>
							<Card title={package_title}>
								<CText style={styles.text}>{item?.inclusions}</CText>
							</Card>
						</ScrollView>
						{item && (
							<Bar>
								<CommonButton
									primary={!selected}
									title={getString(selected ? "selected" : "select")}
									timer={500}
									onPress={() => select(item)}
									style={own.button}
								/>
							</Bar>
						)}
					</>
				)}
			</Offered>
		</PageView>
	);
});

/** The packages that a company asks about. */
export const WellnessCart = observer(function WellnessCart({
	navigation,
}: {
	navigation: Navigation;
}) {
	const { bookings } = useStores();
	const cart = bookings.getWellnessCartStore;
	const request = useRequest(navigation);
	function toCatalogue() {
		const pages = pagesOf(bookings, navigation.getState()?.routes);
		const isOpen = pages.some(({ name }) => name === "DCCorporateWellness");
		navigation.dispatch(
			StackActions[isOpen ? "popTo" : "replace"]("DCCorporateWellness"),
		);
	}

	function remove({ pkg_id }: WellnessPackage) {
		const left = cart.filter((item) => !sameId(item.pkg_id, pkg_id));
		bookings.setWellnessCartStore(left);
		if (!left.length) toCatalogue();
	}
	const leave = () => leaveToTabs(navigation);
	useBackPress(leave);

	return (
		<PageView
			pageTitle={getString("cart_its")}
			hideSteps
			enableCross
			addBackClick
			backClick={leave}
		>
			<ScrollView contentContainerStyle={styles.page}>
				<CText accessibilityRole="header" style={styles.heading}>
					{[
						getString("slctd_srvc") || "Your Selected service",
						`(${cart.length})`,
					].join(" ")}
				</CText>
				{cart.map((item) => (
					<Card key={item.pkg_id} style={styles.row}>
						<Picture uri={item.img} size={32} round />
						<Beside style={styles.cardTitle}>{item.pkg_nm}</Beside>
						<Pressable
							accessibilityRole="button"
							accessibilityLabel={`${getString("remove")} ${item.pkg_nm ?? ""}`}
							hitSlop={14}
							onPress={() => takeOut(() => remove(item))}
						>
							<IKON name="greyCrossIcon" width={14} height={14} />
						</Pressable>
					</Card>
				))}
			</ScrollView>
			<WellnessCartFooter
				addMoreText
				onClick={toCatalogue}
				onContinue={request}
			/>
		</PageView>
	);
});

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	catalogue: { gap: 14, paddingVertical: 16 },
	list: { gap: 12, paddingHorizontal: 16 },
	slider: { gap: 10 },
	slide: { height: 150, marginHorizontal: 16, borderRadius: 15 },
	link: {
		...styles.text,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
	},
	client: {
		height: 90,
		margin: 5,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 14,
		backgroundColor: colors.white,
	},
	logo: { width: "80%", height: 50 },
	bar: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingHorizontal: 16,
		paddingVertical: 14,
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: colors.white,
	},
	view: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 10,
		minHeight: 48,
	},
	badge: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		paddingHorizontal: 10,
		paddingVertical: 5,
		borderRadius: 10,
		backgroundColor: colors.primary,
	},
	count: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.semiBold,
		color: colors.white,
	},
	button: { flex: 1, marginBottom: 0 },
});
