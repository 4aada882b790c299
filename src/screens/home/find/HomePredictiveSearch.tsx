import { type NavigationProp, StackActions } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Keyboard } from "react-native";
import { MapView } from "../../../components/MapView";
import { Sheet } from "../../../components/Sheet";
import type { RouteParams } from "../../../navigation/params";
import { navigate, toHome } from "../../../navigation/service";
import type { SearchHit } from "../../../services/search";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";
import type { Destination } from "../productRouter";
import { continueProductFlow, openHit, type PendingProduct } from "./openHit";
import { HitRow, SearchFrame } from "./SearchFrame";
import { useTypedSearch } from "./useTypedSearch";

interface HomePredictiveSearchProps {
	navigation: NavigationProp<RouteParams>;
}

/** Finds everything that the app offers by its name. */
export const HomePredictiveSearch = observer(function HomePredictiveSearch({
	navigation,
}: HomePredictiveSearchProps) {
	const stores = useStores();
	const { authentication, bookings, common } = stores;
	const [steps] = useState(
		() => (bookings.serviceUsed || undefined)?.booking_steps,
	);
	const [pending, setPending] = useState<PendingProduct>();
	const search = useTypedSearch<SearchHit>(async (query) => {
		const { error, response, tryagain } = await common.getHomePredictivesearch({
			query,
		});
		if (error) return tryagain ? "failed" : "nothing";
		return Array.isArray(response) ? response : [];
	});

	const open = (destination?: Destination) => {
		if (destination) navigate(destination.to, destination.params as never);
	};

	async function selectSearchItem(hit: SearchHit) {
		Keyboard.dismiss();
		const found = await openHit(stores, hit, steps);
		if (!found) return;
		if ("asks" in found) return setPending(found.asks);
		if ("to" in found) return open(found);
		if (!found.keepsTabs) return toHome(navigation, found.tab);
		common.chooseTab(found.tab);
		navigation.dispatch(StackActions.replace("TabNavigator"));
	}

	async function onLocationConfirm() {
		setPending(undefined);
		if (pending) open(await continueProductFlow(stores, pending));
	}

	/** After the sign-in the home goes on with the product. */
	function saveAddressAsGuest() {
		common.navigationScreen = "isFromMap";
		bookings.productId = pending?.product.prd_id ?? "";
		setPending(undefined);
		navigation.navigate("AuthFlow");
	}

	return (
		<>
			<SearchFrame
				autoFocus
				crossSize={16}
				placeholder={
					authentication.loggedIn
						? getString("search_srvc_doc_products") ||
							" Search for Service , Doctor , Products"
						: getString("search_srvc_doc") || " Search for Service , Doctor "
				}
				query={search.query}
				onType={search.setQuery}
				isLoading={search.isLoading}
				notice={
					(search.isNothing &&
						(getString("no_matches_found") || "No matches found")) ||
					(search.hasFailed && getString("smethngwrng")) ||
					undefined
				}
				onRetry={search.hasFailed ? search.retry : undefined}
				hits={search.hits}
			>
				{(hit) => (
					<HitRow
						hit={hit}
						query={search.query}
						lines={["dr_name", "name", "sub_text", "classification", "clinic"]}
						rule="anywhere"
						onPress={selectSearchItem}
					/>
				)}
			</SearchFrame>
			<Sheet visible={Boolean(pending)} place="full">
				<MapView
					onLocationConfirm={onLocationConfirm}
					onSaveLocationNavigation={saveAddressAsGuest}
					onBack={() => setPending(undefined)}
				/>
			</Sheet>
		</>
	);
});
