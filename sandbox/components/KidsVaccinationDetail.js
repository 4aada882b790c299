const React = require("react");
const { Image, Modal, ScrollView, StyleSheet, View } = require("react-native");
const { useNavigation, useRoute } = require("@react-navigation/native");
const { inject, observer } = require("mobx-react");
const { isEmpty } = require("lodash");
const { PageView } = require("../../components/PageView");
const { MapView } = require("../../components/MapView");
const { CButton, CText, Loader } = require("../../components");
const { theme } = require("../../theme");
const { getString } = require("../../utility/language");
const { Insurance } = require("../Dashboard/Insurance");
const { SERVICE_TYPE_ID, ServicesType, USER_TYPE } = require("../../ts");

const { createElement: draw, useEffect, useRef, useState } = React;

/** One package of vaccines; whoever is insured chooses it, and where it shall be. */
exports.default = inject(
	"authentication",
	"bookings",
)(
	observer(function KidsVaccinationDetail({ authentication, bookings }) {
		const navigation = useNavigation();
		const { req } = useRoute().params ?? {};
		const [details, setDetails] = useState({});
		const [loading, setLoading] = useState(true);
		const [map, setMap] = useState(false);
		const [panel, setPanel] = useState(false);
		const timer = useRef();

		async function load() {
			setLoading(true);
			const { response } = await bookings.getKidsVacinationDetailsV2(req);
			setDetails(response ?? {});
			setLoading(false);
		}
		useEffect(() => {
			load();
			return () => clearTimeout(timer.current);
		}, []);

		function select() {
			if (!authentication.personalData?.isInsurance) return setPanel(true);
			clearTimeout(timer.current);
			timer.current = setTimeout(() => setMap(true), 800);
		}
		function search() {
			bookings.setServiceInfo({
				service: ServicesType.KIDS_VACCINATION,
				serviceId: SERVICE_TYPE_ID.HOME,
				empTypeId: USER_TYPE.LAB,
			});
			bookings.setPackages([details.id]);
			bookings.selectedPatientDetails.patientData = authentication.personalData;
			setMap(false);
			navigation.navigate("SearchResults");
		}

		const text = (words) => draw(CText, { style: styles.text }, words);
		const heading = (words) =>
			draw(CText, { accessibilityRole: "header", style: styles.title }, words);
		const card = (...inside) => draw(View, { style: styles.card }, ...inside);

		const { desc, img, img_png, incl_ser, insts = [], name } = details;
		const content = () => [
			draw(
				ScrollView,
				{ key: "page", contentContainerStyle: styles.page },
				draw(
					View,
					{ style: styles.row },
					img_png &&
						draw(Image, { source: { uri: img }, style: styles.picture }),
					draw(
						View,
						{ style: styles.fill },
						heading(name),
						text(details.pck_age),
					),
					details.pck_price &&
						draw(
							View,
							{ style: styles.pill },
							draw(CText, { style: styles.price }, details.pck_price),
						),
				),
				(desc || insts.length > 0) &&
					card(
						desc && heading(getString("about_this_vaccine")),
						desc && text(desc),
						insts.length > 0 && heading(getString("instructions")),
						...insts.map((line) =>
							draw(CText, { key: line, style: styles.text }, `•  ${line}`),
						),
					),
				incl_ser &&
					card(heading(getString("Included_services")), text(incl_ser)),
			),
			draw(
				View,
				{ key: "foot", style: styles.foot },
				draw(CButton, { title: getString("select"), onPress: select }),
			),
		];
		const failed = () =>
			draw(
				View,
				{ style: styles.failed },
				text(getString("smethngwrng")),
				draw(CButton, { title: getString("retry"), onPress: load }),
			);

		return draw(
			PageView,
			{
				pageTitle: getString("kids_vaccination_details"),
				hideSteps: true,
				bgWhiteColor: true,
			},
			loading
				? draw(Loader, { size: "large" })
				: isEmpty(details)
					? failed()
					: content(),
			draw(
				Modal,
				{ visible: map, onRequestClose: () => setMap(false) },
				map &&
					draw(MapView, {
						onBack: () => setMap(false),
						onLocationConfirm: search,
					}),
			),
			panel &&
				draw(Insurance, {
					isfromKidsVac: true,
					prod_id: bookings.productId,
					disableInsurancePopup: () => setPanel(false),
				}),
		);
	}),
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { gap: 16, padding: 16 },
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	picture: { width: 64, height: 64, borderRadius: 32 },
	card: {
		gap: 8,
		padding: 16,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: "#E4EDF5",
	},
	title: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},
	text: { fontSize: 14, lineHeight: 23, color: colors.newgray },
	pill: {
		paddingHorizontal: 14,
		paddingVertical: 6,
		borderRadius: 20,
		backgroundColor: "#D7EFFF",
	},
	price: { fontFamily: fontFamily.semiBold, color: colors.titleBlue },
	foot: { paddingHorizontal: 16, paddingBottom: 8 },
	failed: { flex: 1, justifyContent: "center", gap: 16, padding: 32 },
});
