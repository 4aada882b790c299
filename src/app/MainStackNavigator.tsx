import { createStackNavigator } from "@react-navigation/stack";
import { Platform, StyleSheet } from "react-native";
import type { RouteName } from "../navigation/names";
import type { RouteParams } from "../navigation/params";
import { Pages } from "../platform/layer/covers";
import { NotAvailable } from "../screens/start/NotAvailable";
import { stores } from "../stores";
import { InBooking, isAnothers, OwnBooking } from "../stores/bookingPages";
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
		const payload = action.payload as {
			name: string;
			params?: object;
			pop?: boolean;
			/** Whatever is open stays, also another page of that name. */
			above?: boolean;
		};
		const { name, params } = payload;
		const front = state.routes[state.index];
		const getId = options.routeGetIdList[name];
		const subject = (opened?: object) =>
			getId ? getId({ params: opened }) : JSON.stringify(opened);
		const isFront =
			front.name === name && subject(front.params) === subject(params);
		const open = state.routes.findLast((route) => route.name === name);
		const isBelow = open && open !== front;
		if (
			payload.above
				? !isFront
				: isBelow && isAnothers(open.key, stores.bookings.current)
		)
			return original.getStateForAction(
				state,
				{ ...action, type: "PUSH" } as typeof action,
				// By its id the page below would be moved to the top.
				{ ...options, routeGetIdList: {} },
			);
		// The field is always there, and undefined unless the caller says more.
		const asked = {
			...action,
			payload: { ...payload, pop: payload.pop ?? true },
		};
		return original.getStateForAction(state, asked as typeof action, options);
	},
});

/** What stands first has its steps run first. */
const pageOfBooking = ({ children }: { children: React.ReactElement }) => (
	<InBooking value={true}>
		<OwnBooking />
		{children}
	</InBooking>
);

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
				{entries.map(([name, { screen, options, getId, ofBooking }]) => (
					<Stack.Screen
						key={name}
						name={name}
						getComponent={screen ?? (() => NotAvailable)}
						options={options}
						getId={getId}
						layout={ofBooking ? pageOfBooking : undefined}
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
