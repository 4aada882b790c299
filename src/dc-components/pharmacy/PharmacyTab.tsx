import * as navigation from "@react-navigation/native";
import dayjs from "dayjs";
import * as binding from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ErrorPage } from "../../screens/start/ErrorPage";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { RemoteComponent } from "../remoteLoader";
import { addressOf, loaderWith, logFailure } from "../withDynamicComponent";
import { PharmacyHeaderLoader } from "./loaders";

/**
 * All that the catalogue can reach of the app, by the names its own code uses. Each runs when
 * it is asked for: the tab would load the whole kit with the first page otherwise. Libraries
 * are imported, as the app does it: some packages hand `require` a second copy of themselves.
 */
export const modules = {
	get react() {
		return require("react");
	},
	get "react-native"() {
		return require("react-native");
	},
	get "@react-navigation/native"() {
		return navigation;
	},
	/** With the stores, which a component of the app finds through its own context. */
	get "mobx-react-lite"() {
		return {
			...binding,
			useStores,
		};
	},
	get dayjs() {
		return dayjs;
	},
	get "../../components"() {
		return require("../kit");
	},
	get "../../components/MapView"() {
		return require("../../components/MapView");
	},
	get "../../theme"() {
		return require("../../theme");
	},
	get "../../utility/language"() {
		return require("../../utility/language");
	},
	get "../../utility/tokenUtil"() {
		return require("../../utility/tokenUtil");
	},
	get "../../utility/constants"() {
		return require("../../utility/constants");
	},
	get "../../assets/images/PopularFeatured.png"() {
		return require("../../assets/images/PopularFeatured.png");
	},
	get "./PharmaServices"() {
		return require("./PharmaServices");
	},
	get "./Component/SearchLoader"() {
		return require("./loaders").SearchLoader;
	},
	get "./Component/PharmacyPresLoader"() {
		return require("./loaders").PharmacyPresLoader;
	},
	get "./Component/PharmacyHeaderLoader"() {
		return require("./loaders").PharmacyHeaderLoader;
	},
};

const loader = loaderWith(modules);

const Placeholder = () => (
	<View style={styles.clipped}>
		<PharmacyHeaderLoader loader />
	</View>
);

/** The pharmacy's catalogue, which the operator delivers while the app runs. */
export const PharmacyTab = () => (
	<SafeAreaView edges={["top", "left", "right"]} style={styles.page}>
		<RemoteComponent
			loader={loader}
			source={addressOf("PharmacyCatalog")}
			renderLoading={() => <Placeholder />}
			renderError={() => <ErrorPage />}
			onError={logFailure}
		/>
	</SafeAreaView>
);

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	clipped: { flex: 1, overflow: "hidden", paddingTop: 50 },
});
