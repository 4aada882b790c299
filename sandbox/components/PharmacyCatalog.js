const React = require("react");
const { Image, ScrollView, StyleSheet, View } = require("react-native");
const { useNavigation } = require("@react-navigation/native");
const { observer, useStores } = require("mobx-react-lite");
const { CText } = require("../../components");
const { theme } = require("../../theme");
const { EndPoint } = require("../../utility/constants");
const { PharmaServices } = require("./PharmaServices");
const featured = require("../../assets/images/PopularFeatured.png");

const { createElement: draw } = React;

const words = {
	en: {
		title: "Pharmacy",
		banner: "Your prescriptions, brought to your door",
		PrescriptionOrders: "Prescriptions and orders",
		MedicationRefill: "Refill a medicine",
		Wishlist: "My wish list",
		WebPage: "Shop",
	},
	ar: {
		title: "الصيدلية",
		banner: "أدويتك الموصوفة تصلك إلى باب منزلك",
		PrescriptionOrders: "الوصفات والطلبات",
		MedicationRefill: "إعادة صرف دواء",
		Wishlist: "قائمة أمنياتي",
		WebPage: "المتجر",
	},
};
const routes = {
	PrescriptionOrders: "menu-prescriptions",
	MedicationRefill: "menu-refill",
	Wishlist: "menu-wishes",
	WebPage: "menu-card",
};

/** What the operator's pharmacy offers; each tile opens a page of the app, or the shop. */
exports.default = observer(function PharmacyCatalog() {
	const navigation = useNavigation();
	const { talvo, pharmacy } = useStores();
	const language = talvo.getLanguage === "en" ? "en" : "ar";
	const text = words[language];
	const host = EndPoint.pharmacyWebURI.replace(/\/pages\/.*/, "");

	function open({ route }) {
		if (route === "PrescriptionOrders") pharmacy.setRefreshPage(true);
		navigation.navigate(
			route,
			route === "WebPage"
				? {
						url: `${EndPoint.pharmacyWebURI}?&lang=${language}&prd_id=phmcy`,
						isCart: true,
					}
				: undefined,
		);
	}

	return draw(
		ScrollView,
		{ contentContainerStyle: styles.page },
		draw(
			CText,
			{ accessibilityRole: "header", style: styles.title },
			text.title,
		),
		draw(
			View,
			{ style: styles.banner },
			draw(
				View,
				{ style: styles.words },
				draw(CText, { style: styles.bannerText }, text.banner),
			),
			draw(Image, {
				source: featured,
				resizeMode: "contain",
				style: styles.picture,
			}),
		),
		draw(PharmaServices, {
			list: Object.entries(routes).map(([route, icon]) => ({
				route,
				label: text[route],
				icon: `${host}/pictures/${icon}.png`,
			})),
			onPressService: open,
		}),
	);
});

const styles = StyleSheet.create({
	page: { gap: 20, paddingVertical: 16, paddingHorizontal: 15 },
	title: {
		fontSize: 20,
		lineHeight: 32,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	banner: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		padding: 16,
		borderRadius: 20,
		backgroundColor: theme.colors.aliceBlue,
	},
	words: { flex: 1 },
	bannerText: {
		fontSize: 17,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	picture: { width: 120, height: 84 },
});
