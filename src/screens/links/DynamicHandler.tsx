import {
	type NavigationProp,
	type RouteProp,
	useIsFocused,
} from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Loader } from "../../components/Loader";
import { MapView } from "../../components/MapView";
import { Sheet } from "../../components/Sheet";
import type { RouteParams } from "../../navigation/params";
import {
	_goto,
	_gotowithparams,
	navigationRef,
	replaceRoute,
	toHome,
} from "../../navigation/service";
import { storage } from "../../platform/storage";
import type { Stores } from "../../stores";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import {
	type DynamicLinkRequest,
	readDynamicLink,
} from "../../utility/dynamicLink";
import {
	getstoreNav,
	LINK_BROUGHT,
	removeStoreNav,
} from "../../utility/tokenUtil";
import { leadsToTabs } from "./leadsToTabs";
import { type Outcome, resolveLink, toTabs } from "./resolveLink";

/** What waits to be opened: a link goes before a notification. */
async function pendingRequest({
	authentication,
}: Stores): Promise<DynamicLinkRequest | null> {
	const address = (await getstoreNav()) || authentication.dynamicLink;
	if (!address) return storage.readJson(LINK_BROUGHT);
	const request = await readDynamicLink(address);
	return "link_type" in request ? request : null;
}

/** A request is taken once, whatever comes of it. */
async function forgetRequest({ authentication }: Stores) {
	authentication.setDynamicLink("");
	await Promise.all([removeStoreNav(), storage.remove(LINK_BROUGHT)]);
}

/** Whether something lies below that someone was at, and may have typed into. */
const coversWork = (key: string) =>
	(navigationRef.getRootState()?.routes ?? []).some(
		(route) => route.key !== key && route.name !== "TabNavigator",
	);

interface Props {
	navigation: NavigationProp<RouteParams>;
	route: RouteProp<RouteParams, "DynamicHandler">;
}

/** Takes a link, or a notification that carries one, to its place in the app. Nobody stays here. */
export function DynamicHandler({ navigation, route }: Props) {
	const stores = useStores();
	const focused = useIsFocused();
	const [afterLocation, setAfterLocation] = useState<() => Promise<Outcome>>();
	/** The latest request; an earlier one that is still at work ends nowhere. */
	const latest = useRef(0);
	/** What is being followed. A notification that is read meanwhile ends nothing. */
	const taken = useRef<DynamicLinkRequest>(undefined);

	async function follow(find: () => Promise<Outcome>) {
		latest.current += 1;
		const mine = latest.current;
		setAfterLocation(undefined);
		const outcome = await find().catch(() => toTabs);
		// Under another page it waits, to be followed anew: what has begun there is another booking.
		if (mine !== latest.current || !navigation.isFocused()) return;

		if ("afterLocation" in outcome) {
			if (!outcome.keepsRequest) await forgetRequest(stores);
			if (mine === latest.current)
				setAfterLocation(() => outcome.afterLocation);
			return;
		}
		const { to, params, above } = outcome;
		await forgetRequest(stores).catch(() => undefined);
		const stays = above || coversWork(route.key);
		if (to === "TabNavigator") {
			stores.common.isFromDyamicLink = false;
			return stays ? navigation.goBack() : toHome(navigation);
		}
		leadsToTabs(stores.common);
		if (stays) replaceRoute(route.key, to, params);
		else if (params) _gotowithparams(navigation, to, params);
		else _goto(navigation, to, true);
	}

	// Someone who is sent here again has a new request; someone who comes back, the same.
	// biome-ignore lint/correctness/useExhaustiveDependencies: one run for each time it is opened
	useEffect(() => {
		if (!focused) return;
		follow(async () => {
			const request = (await pendingRequest(stores)) ?? taken.current;
			taken.current = request;
			return request ? resolveLink(request, stores) : toTabs;
		});
	}, [focused, route.params]);

	useEffect(
		() => () => {
			latest.current += 1;
		},
		[],
	);

	return (
		<View style={styles.page}>
			{!afterLocation && <Loader size="large" />}
			<Sheet
				visible={Boolean(afterLocation)}
				place="full"
				closesBy={["back"]}
				onClose={() => follow(async () => toTabs)}
			>
				<MapView
					onBack={() => follow(async () => toTabs)}
					onLocationConfirm={() => afterLocation && follow(afterLocation)}
				/>
			</Sheet>
		</View>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
});
