import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act } from "react";
import { expect, test, vi } from "vitest";
import { draw, text } from "../../../tests/drawn.tsx";
import { permissions } from "../../platform/permissions";
import { stores } from "../../stores";
import { WebPage } from "./WebPage";

const Stack = createStackNavigator();
const title = "Turn on notifications";

const settle = () => act(() => new Promise((done) => setTimeout(done, 400)));
const returnToApp = async () => {
	document.dispatchEvent(new Event("visibilitychange"));
	await settle();
};

test("whoever wants no notifications is asked once, and goes on reading the reminders", async () => {
	vi.useRealTimers();
	vi.spyOn(permissions, "check").mockResolvedValue("blocked");
	vi.spyOn(stores.authentication, "validateToken", "get").mockResolvedValue(
		true,
	);
	draw(
		<NavigationContainer>
			<Stack.Navigator screenOptions={{ headerShown: false }}>
				<Stack.Screen
					name="WebPage"
					component={WebPage as never}
					initialParams={{ url: "http://localhost:1/?", isFromReminder: true }}
				/>
			</Stack.Navigator>
		</NavigationContainer>,
	);
	await returnToApp();
	expect(text()).toContain(title);
	act(() =>
		document
			.querySelector<HTMLElement>("[role=dialog] > div:first-child > div")
			?.click(),
	);
	await settle();
	expect(text()).not.toContain(title);
	await returnToApp();
	expect(text()).not.toContain(title);
});
