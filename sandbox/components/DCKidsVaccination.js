const React = require("react");
const {
	BackHandler,
	FlatList,
	Pressable,
	StyleSheet,
	View,
} = require("react-native");
const { inject, observer } = require("mobx-react");
const { PageView } = require("../../components/PageView");
const {
	APIErrorComponent,
	CText,
	IKON,
	Loader,
	EmptyList,
	WelcomeModalView,
} = require("../../components");
const { theme } = require("../../theme");
const { getString } = require("../../utility/language");
const { Insurance } = require("../Dashboard/Insurance");
const {
	SectionHList,
} = require("../../dc-components/kids-vaccination/SectionHList");

const { createElement: draw, useEffect, useState } = React;

/** The packages of vaccines, by age, and what the insurance does for them. */
exports.default = inject(
	"authentication",
	"bookings",
	"common",
	"talvo",
)(
	observer(function DCKidsVaccination({
		authentication,
		bookings,
		common,
		talvo,
		navigation,
	}) {
		const [entries, setEntries] = useState([]);
		const [loading, setLoading] = useState(true);
		const [failed, setFailed] = useState(false);
		const [panel, setPanel] = useState(false);
		const [welcome, setWelcome] = useState(common.showWelcomeDialog);

		async function load() {
			setLoading(true);
			const { geoLat = 0, geoLng = 0 } = talvo.getLocation;
			const { error, response } = await bookings.getKidsVacinationListV2({
				lat: geoLat && String(geoLat),
				lng: geoLng && String(geoLng),
				prd_id: "ST043",
			});
			setEntries(response ?? []);
			setFailed(error);
			setLoading(false);
		}
		function leave() {
			if (common.navigationScreen === "DCKidsVaccination") {
				common.navigationScreen = "";
				navigation.pop(common.isFromSignUp ? 5 : 3);
			} else navigation.goBack();
			return true;
		}
		useEffect(() => {
			load();
			const handler = BackHandler.addEventListener("hardwareBackPress", () =>
				navigation.isFocused() ? leave() : false,
			);
			return () => handler.remove();
		}, []);

		const insured = authentication.personalData?.isInsurance;
		const covered = draw(
			View,
			{ style: [styles.card, styles.covered] },
			draw(IKON, {
				name: "kidsVacinationInsuranceIcon",
				width: 20,
				height: 20,
			}),
			draw(
				View,
				{ style: styles.fill },
				draw(
					CText,
					{ style: styles.text },
					getString("this_service_is_covered_by_your_health_insurance"),
				),
			),
		);
		const link = draw(
			Pressable,
			{
				accessibilityRole: "button",
				onPress: () => setPanel(true),
				style: [styles.card, styles.link],
			},
			draw(
				View,
				{ style: styles.fill },
				draw(
					CText,
					{ style: styles.text },
					getString("medical_health_insurance"),
				),
			),
			draw(IKON, {
				name: "backgoundBlueRightArrow",
				width: 20,
				height: 20,
				style: talvo.getLanguage !== "en" && styles.turned,
			}),
		);

		return draw(
			PageView,
			{
				pageTitle: getString("kids_vacc"),
				showMap: true,
				onConfirmLocation: load,
				addBackClick: true,
				backClick: leave,
			},
			loading
				? draw(Loader, { size: "large" })
				: draw(FlatList, {
						data: entries,
						keyExtractor: (_, at) => String(at),
						ListHeaderComponent: insured ? covered : link,
						renderItem: ({ item }) =>
							draw(SectionHList, {
								item,
								onPress: (pkg_id) =>
									navigation.navigate("KidsVaccinationDetail", {
										req: { pkg_id },
									}),
							}),
						ListEmptyComponent: failed
							? draw(APIErrorComponent, { fetchDataAgain: load })
							: draw(EmptyList, { msg: getString("no_result") }),
					}),
			welcome &&
				draw(WelcomeModalView, { enabledMethod: () => setWelcome(false) }),
			panel &&
				draw(Insurance, {
					isfromKidsVac: true,
					prod_id: bookings.productId,
					disableInsurancePopup: () => setPanel(false),
				}),
		);
	}),
);

const styles = StyleSheet.create({
	fill: { flex: 1 },
	card: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		margin: 16,
		padding: 16,
		borderRadius: 16,
	},
	covered: { backgroundColor: "#ECFFEA" },
	link: {
		backgroundColor: theme.colors.white,
		boxShadow: "0 4px 16px rgba(0, 32, 75, 0.08)",
	},
	turned: { transform: [{ rotate: "180deg" }] },
	text: { fontSize: 14, lineHeight: 23, color: theme.colors.titleBlue },
});
