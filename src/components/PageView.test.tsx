import {
	createNavigationContainerRef,
	NavigationContainer,
} from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act } from "react";
import { createRoot } from "react-dom/client";
import { expect, test, vi } from "vitest";
import { stores } from "../stores";
import { StoresContext } from "../stores/context";
import { PageView } from "./PageView";

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const { common } = stores;
const Stack = createStackNavigator();

let own: (() => void) | undefined;
const Page = () => <PageView addBackClick={Boolean(own)} backClick={own} />;

/** Presses the back button of the last page, and tells which pages are left. */
async function back(pages: string[]) {
	const ref = createNavigationContainerRef();
	const page = document.body.appendChild(document.createElement("div"));
	const root = createRoot(page);
	await act(async () =>
		root.render(
			<StoresContext value={stores}>
				<NavigationContainer
					ref={ref}
					initialState={{ routes: pages.map((name) => ({ name })) }}
				>
					<Stack.Navigator
						screenOptions={{ headerShown: false, animation: "none" }}
					>
						{["TabNavigator", "A", "B", "C", "D", "E"].map((name) => (
							<Stack.Screen key={name} name={name} component={Page} />
						))}
					</Stack.Navigator>
				</NavigationContainer>
			</StoresContext>,
		),
	);
	const last = pages.at(-1) as string;
	await act(async () =>
		[...page.querySelectorAll<HTMLElement>("[role=heading]")]
			.findLast((heading) => heading.textContent === last)
			?.parentElement?.querySelector<HTMLElement>("[role=button]")
			?.click(),
	);
	const left = ref.getRootState()?.routes.map(({ name }) => name);
	await act(async () => root.unmount());
	page.remove();
	return left?.join(" ");
}

test.each([
	["one page back", {}, "TabNavigator A B", "TabNavigator A"],
	[
		"home out of a flow that a link opened, whatever tab was asked for before",
		{ isFromDyamicLink: true, navigationScreen: "AppointmentScreen" },
		"A",
		"TabNavigator",
	],
	[
		"back to what a link came over",
		{ isFromDyamicLink: true },
		"TabNavigator A B",
		"TabNavigator A",
	],
	[
		"back to the chronic pages",
		{ navigationScreen: "chronic" },
		"TabNavigator A B C",
		"TabNavigator A",
	],
	[
		"the same after a registration on the way",
		{ navigationScreen: "chronic", isFromSignUp: true },
		"TabNavigator A B C D E",
		"TabNavigator A",
	],
	["the only page leads home", { newListSelected: 3 }, "A", "TabNavigator"],
])("back: %s", async (_, handedOver, pages, left) => {
	const before = {
		isFromDyamicLink: false,
		isFromChronicPage: false,
		isFromSignUp: false,
		navigationScreen: "",
		newListSelected: 0,
		homeScreen: false,
	};
	Object.assign(common, before, handedOver);
	expect(await back(pages.split(" "))).toBe(left);
	expect(common).toMatchObject({
		isFromDyamicLink: false,
		navigationScreen: "",
		newListSelected: 0,
		homeScreen: left === "TabNavigator",
	});
});

test("a page's own back action goes before all rules", async () => {
	common.isFromDyamicLink = true;
	own = vi.fn();
	expect(await back(["A", "B"])).toBe("A B");
	expect(own).toHaveBeenCalledTimes(1);
});
