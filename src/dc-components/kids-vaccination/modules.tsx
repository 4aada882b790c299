import * as navigation from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import type { ComponentType } from "react";
import type { Stores } from "../../stores";
import { useStores } from "../../stores/context";
import type { ModuleTable } from "../remoteLoader";

type Drawn = ComponentType<Record<string, unknown>>;

/** Delivered screens ask for stores by their names, as properties. */
const inject =
	(...names: (keyof Stores)[]) =>
	(Screen: Drawn) =>
		function Injected(props: object) {
			const stores = useStores();
			const named = Object.fromEntries(
				names.map((name) => [name, stores[name]]),
			);
			return <Screen {...named} {...props} />;
		};

const isEmpty = (value: unknown) =>
	!value || (typeof value === "object" && !Object.keys(value).length);

/**
 * All that the list of vaccinations can reach of the app, by the names its own code uses. Each
 * runs when it is asked for. Libraries are imported, as the app does it: some packages hand
 * `require` a second copy of themselves.
 */
export const listModules: ModuleTable = {
	get react() {
		return require("react");
	},
	get "react-native"() {
		return require("react-native");
	},
	get "../../components/PageView"() {
		return require("../../components/PageView");
	},
	get "../../components"() {
		return require("../kit");
	},
	get "../../theme"() {
		return require("../../theme");
	},
	get "@react-navigation/native"() {
		return navigation;
	},
	get "../Dashboard/Insurance"() {
		return require("../../screens/insurance/Insurance");
	},
	get "mobx-react"() {
		return { inject, observer };
	},
	get "../../utility/language"() {
		return require("../../utility/language");
	},
	get "../../dc-components/kids-vaccination/SectionHList"() {
		return require("./SectionHList");
	},
	get "../../dc-components"() {
		return require("..");
	},
	get "../../components/LabFlow/HeaderTitle"() {
		return require("../../components/LabFlow/HeaderTitle");
	},
};

/** The same for the page of one package. */
export const detailModules: ModuleTable = Object.defineProperties(
	{
		get "../../components/MapView"() {
			return require("../../components/MapView");
		},
		get "../../ts"() {
			return require("../../utility/enums");
		},
		get lodash() {
			return { isEmpty };
		},
	},
	// Copied as they are: none of them runs for it.
	Object.fromEntries(
		Object.entries(Object.getOwnPropertyDescriptors(listModules)).filter(
			([name]) => name !== "../../components/LabFlow/HeaderTitle",
		),
	),
);
