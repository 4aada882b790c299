import { createStackNavigator } from "@react-navigation/stack";
import { Platform, StyleSheet } from "react-native";
import type { RouteName } from "../navigation/names";
import type { RouteParams } from "../navigation/params";
import { Pages } from "../platform/layer/covers";
import { NotAvailable } from "../screens/start/NotAvailable";
import { stores } from "../stores";
import { isAnothers } from "../stores/useOwnBooking";
import { card } from "../theme/presentation";
import { type RouteEntry, routes } from "./routes";

const Stack = createStackNavigator<RouteParams & { Gallery: undefined }>();

/** In development "/gallery" shows every piece of the kit; release builds leave that page out. */
const toGallery =
	__DEV__ && Platform.OS === "web" && location.pathname === "/gallery";

const entries = Object.entries(routes) as [RouteName, RouteEntry][];

/** "navigate" means: go back to the route if it is open, else open it. A booking goes on in pages of its own. */
const returnsToOpenRoute: React.ComponentProps<
	typeof Stack.Navigator
>["UNSTABLE_router"] = (original) => ({
	getStateForAction(state, action, options) {
		if (action.type !== "NAVIGATE")
			return original.getStateForAction(state, action, options);
		const payload = action.payload as { name: string; pop?: boolean };
		const open = state.routes.findLast(({ name }) => name === payload.name);
		const isBelow = open && open !== state.routes[state.index];
		const asked =
			isBelow && isAnothers(open.key, stores.bookings.begun)
				? { ...action, type: "PUSH" }
				: // The field is always there, and undefined unless the caller says more.
					{ ...action, payload: { ...payload, pop: payload.pop ?? true } };
		return original.getStateForAction(state, asked as typeof action, options);
	},
});

export function MainStackNavigator() {
	return (
		<Pages style={styles.fill}>
			<Stack.Navigator
				initialRouteName={toGallery ? "Gallery" : "SplashScreen"}
				UNSTABLE_router={returnsToOpenRoute}
				screenOptions={{
					headerShown: false,
					gestureEnabled: false,
					presentation: "card",
					// The screens below the top one stay attached.
					detachPreviousScreen: false,
					cardStyle: card("white"),
				}}
			>
				{entries.map(([name, { screen, options, getId }]) => (
					<Stack.Screen
						key={name}
						name={name}
						getComponent={screen ?? (() => NotAvailable)}
						options={options}
						getId={getId}
					/>
				))}
				{__DEV__ && (
					<Stack.Screen
						name="Gallery"
						getComponent={() => require("./gallery/Gallery").Gallery}
					/>
				)}
			</Stack.Navigator>
		</Pages>
	);
}

const styles = StyleSheet.create({
	fill: { flex: 1, backgroundColor: "#000000" },
});
