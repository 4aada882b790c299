import type { NavigationProp } from "@react-navigation/native";
import { Image, StyleSheet, View } from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Loader } from "../../components/Loader";
import { useOffer } from "../../components/Offered";
import { SheetPage } from "../../components/SheetPage";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import type { KidsLandingContent } from "../../services/vaccination";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { withAccount } from "../home/productRouter";

/** What the vaccination of children at home is, before anything is chosen. */
export function KidsVidizad({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const stores = useStores();
	const offer = useOffer(() => stores.bookings.getKidsVidizadData());
	const { answer, loading, message } = offer;

	async function goOn() {
		const { to } = await withAccount(stores, { to: "DCKidsVaccination" });
		if (navigation.isFocused())
			navigation.navigate(to as "DCKidsVaccination" | "AuthFlow");
	}

	return (
		<SheetPage
			back="cross"
			foot={
				<>
					<CommonButton
						title={getString("continue")}
						onPress={goOn}
						style={styles.button}
					/>
					{answer?.sub_desc ? (
						<CText style={styles.note}>{answer.sub_desc}</CText>
					) : null}
				</>
			}
		>
			{loading ? (
				<View style={styles.waiting}>
					<Loader size="large" />
				</View>
			) : answer ? (
				<Content {...answer} />
			) : (
				// What it is can be read later: the way on stays open.
				<APIErrorComponent message={message} fetchDataAgain={offer.again} />
			)}
		</SheetPage>
	);
}

const Content = ({
	title,
	desc,
	list = [],
	ins_list = [],
}: KidsLandingContent) => (
	<>
		<View>
			<CText accessibilityRole="header" style={styles.title}>
				{title}
			</CText>
			<CText style={styles.text}>{desc}</CText>
		</View>
		<View style={styles.rows}>
			{list.map((row) => (
				<View key={row.desc} style={styles.row}>
					<Image
						source={{ uri: row.img }}
						resizeMode="contain"
						style={styles.picture}
					/>
					<View style={styles.fill}>
						<CText style={styles.reason}>{row.desc}</CText>
					</View>
				</View>
			))}
		</View>
		<View style={styles.columns}>
			{ins_list.map((column) => (
				<View key={column.desc} style={styles.column}>
					<Image
						source={{ uri: column.img }}
						resizeMode="contain"
						style={styles.sign}
					/>
					<CText style={styles.caption}>{column.desc}</CText>
				</View>
			))}
		</View>
	</>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	fill: { flex: 1 },
	waiting: { height: 260 },
	title: {
		fontSize: 22,
		lineHeight: 35,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	text: {
		marginTop: 4,
		fontSize: 14.5,
		lineHeight: 24,
		color: colors.newgray,
		textAlign: "center",
	},
	rows: {
		gap: 18,
		padding: 18,
		borderRadius: 18,
		backgroundColor: colors.aliceBlue,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 14 },
	picture: { width: 28, height: 28 },
	reason: {
		fontSize: 14.5,
		lineHeight: 24,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	columns: { flexDirection: "row", gap: 12 },
	column: {
		flex: 1,
		alignItems: "center",
		gap: 8,
		padding: 14,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
	},
	sign: { width: 38, height: 38 },
	caption: {
		fontSize: 13,
		lineHeight: 21,
		color: colors.titleBlue,
		textAlign: "center",
	},
	button: { marginBottom: 0 },
	note: {
		marginTop: 10,
		fontSize: 12,
		lineHeight: 19,
		color: colors.newgray,
		textAlign: "center",
	},
});
