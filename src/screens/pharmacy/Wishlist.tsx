import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useCallback, useRef, useState } from "react";
import {
	FlatList,
	Image,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Loader } from "../../components/Loader";
import { PageView } from "../../components/PageView";
import { Price } from "../../components/Price";
import type { RouteParams } from "../../navigation/params";
import { goBackBy, leaveSignInRoad } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { takeOut } from "../../platform/layer/TouchPause";
import { useWindow } from "../../platform/window";
import type { WishListItem } from "../../services/pharmacy";
import { settings } from "../../settings";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { EndPoint } from "../../utility/constants";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { languagePart, locationPart } from "../../utility/webAddress";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { line, look } from "./styles";

const picture = (name: string) => ({
	uri: `${settings.ASSETS_URL}/images/pharmacy/${name}.png`,
});

/** What someone has put aside in the pharmacy's shop. */
export const Wishlist = observer(function Wishlist({
	navigation,
	route: { params },
}: {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: { isfromWebPage?: boolean } };
}) {
	const { authentication, common, pharmacy, talvo } = useStores();
	const { height } = useWindow();
	const [items, setItems] = useState<WishListItem[]>();
	const [failure, setFailure] = useState<{ message?: string }>();
	const [busy, setBusy] = useState(true);
	const [welcome, setWelcome] = useState(false);
	/** The shop lies below; a page that only leads back here does not. */
	const [overPage] = useState(params?.isfromWebPage);
	const [nextTurn] = useState(turns);
	const changed = useRef(false);
	const listed = useRef(false);
	listed.current = items !== undefined;

	const load = useCallback(async () => {
		const isNewest = nextTurn();
		setBusy(true);
		const { error, message, response } = await pharmacy.getPharmacyWishList();
		if (!isNewest()) return;
		setBusy(false);
		setFailure(error ? { message } : undefined);
		if (!error) setItems(response ?? []);
		// Without a list, the page itself says it.
		else if (listed.current) TOAST_REF.ShowToastFunction(message || undefined);
	}, [pharmacy, nextTurn]);

	useFocusEffect(
		useCallback(() => {
			let inFront = true;
			authentication.validateToken.then((signedIn) => {
				if (!inFront) return;
				if (!signedIn) return navigation.replace("AuthFlow");
				setItems(undefined);
				setWelcome(common.showWelcomeDialog);
				load();
			});
			return () => {
				inFront = false;
			};
		}, [authentication, common, load, navigation]),
	);

	function leave() {
		if (common.navigationScreen === "Wishlist") {
			common.navigationScreen = "";
			return leaveSignInRoad(3, navigation);
		}
		goBackBy(navigation, changed.current && overPage ? 2 : 1);
	}
	useBackPress(leave);

	function openCart() {
		const place = talvo.getLocation;
		const where = locationPart(place);
		const page = [
			`${EndPoint.pharmacyWebURI}?`,
			languagePart(talvo.getLanguage),
			"&prd_id=phmcy",
			where && `${where}&ud=${encodeURIComponent(JSON.stringify(place))}`,
			"&is_cart=true&v=v2",
		];
		navigation.navigate("WebPage", { url: page.join(""), isCart: true });
	}

	async function add({ prd_id }: WishListItem) {
		const { cartId } = pharmacy.getGuestCart;
		const { error, message } = await pharmacy.addToCartWish({
			prd_id,
			qnty: 1,
			...(cartId ? { crt_id: cartId } : undefined),
		});
		if (error) return TOAST_REF.ShowToastFunction(message || undefined);
		TOAST_REF.ShowToastFunction(getString("added_successfully"));
		if (navigation.isFocused()) openCart();
	}

	async function remove({ prd_id }: WishListItem) {
		setBusy(true);
		const { error, message } = await pharmacy.deleteWish({
			prd_id,
			vrnt_id: "",
			status: false,
		});
		// Perhaps only the answer was lost: the shop below and this list ask anew either way.
		changed.current = true;
		if (error) TOAST_REF.ShowToastFunction(message || undefined);
		else setItems((all) => all?.filter((item) => item.prd_id !== prd_id));
		await load();
	}

	return (
		<PageView
			pageTitle={getString("my_WishList")}
			enableCross
			bgWhiteColor
			showShadow
			addBackClick
			backClick={leave}
		>
			{busy ? (
				<View style={look.fill}>
					<Loader size="large" />
				</View>
			) : failure && !items ? (
				<APIErrorComponent message={failure.message} fetchDataAgain={load} />
			) : (
				<FlatList
					data={items}
					keyExtractor={({ prd_id }) => prd_id}
					showsVerticalScrollIndicator={false}
					contentContainerStyle={styles.list}
					ListHeaderComponent={
						<Text
							accessibilityRole="header"
							allowFontScaling={false}
							style={look.title}
						>
							{getString("products")} ({items?.length ?? 0})
						</Text>
					}
					ListEmptyComponent={
						<View style={[styles.empty, { height: height / 1.4 }]}>
							<CText style={[look.text, look.centred]}>
								{getString("you_have_no_wishList_yet")}
							</CText>
						</View>
					}
					renderItem={({ item }) => (
						<Wish
							item={item}
							onAdd={add}
							onRemove={(row) => takeOut(() => remove(row))}
						/>
					)}
				/>
			)}
			<View style={styles.foot}>
				<CommonButton
					primary={false}
					title={getString(
						items?.length ? "continue_shopping" : "browse_medicines",
					)}
					onPress={leave}
					style={styles.leave}
				/>
			</View>
			{welcome && <WelcomeModalView enabledMethod={() => setWelcome(false)} />}
		</PageView>
	);
});

const Wish = ({
	item,
	onAdd,
	onRemove,
}: {
	item: WishListItem;
	onAdd: (item: WishListItem) => Promise<void>;
	onRemove: (item: WishListItem) => void;
}) => {
	const [adding, setAdding] = useState(false);
	async function add() {
		setAdding(true);
		await onAdd(item);
		setAdding(false);
	}
	return (
		<View style={styles.wish}>
			{item.thumbnail?.url ? (
				<Image
					source={{ uri: item.thumbnail.url }}
					resizeMode="contain"
					style={styles.picture}
				/>
			) : null}
			<View style={[look.fill, styles.facts]}>
				<CText style={look.name}>{item.prd_nm}</CText>
				{!item.in_stk && (
					<View style={look.row}>
						<Image source={picture("close")} style={styles.mark} />
						<CText style={styles.missing}>{getString("unavailable")}</CText>
					</View>
				)}
				<View style={styles.price}>
					<Price
						value={item.sp_prc}
						currency={item.sp_cur}
						style={styles.amount}
					/>
				</View>
				<View style={look.row}>
					<View style={look.fill}>
						{item.in_stk && (
							<CommonButton
								title={getString("add_to_cart")}
								loading={adding}
								onPress={add}
								style={styles.add}
							/>
						)}
					</View>
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={getString("remove")}
						hitSlop={10}
						onPress={() => onRemove(item)}
					>
						<Image source={picture("delete")} style={styles.remove} />
					</Pressable>
				</View>
			</View>
		</View>
	);
};

const styles = StyleSheet.create({
	list: { gap: 18, padding: 15, paddingBottom: 100 },
	empty: { alignItems: "center", justifyContent: "center" },
	wish: {
		flexDirection: "row",
		gap: 14,
		padding: 14,
		borderRadius: 10,
		borderWidth: 1,
		borderColor: "#EEEEEE",
	},
	picture: { width: 50, height: 50 },
	facts: { gap: 8 },
	mark: { width: 15, height: 15 },
	missing: { fontSize: 13, lineHeight: 20, color: "#B5400F" },
	price: {
		alignSelf: "flex-start",
		paddingVertical: 3,
		paddingHorizontal: 12,
		borderRadius: 14,
		backgroundColor: theme.colors.purple,
	},
	amount: {
		fontSize: 14,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
	add: {
		alignSelf: "flex-start",
		minWidth: 118,
		minHeight: 40,
		marginBottom: 0,
		paddingVertical: 6,
		borderRadius: 8,
	},
	remove: { width: 25, height: 25 },
	foot: {
		position: "absolute",
		start: 0,
		end: 0,
		bottom: 0,
		padding: 15,
		borderTopLeftRadius: 15,
		borderTopRightRadius: 15,
		borderWidth: 1,
		borderBottomWidth: 0,
		borderColor: line,
		backgroundColor: theme.colors.white,
	},
	leave: { marginBottom: 0, borderColor: theme.colors.primary },
});
