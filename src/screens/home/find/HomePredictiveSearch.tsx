/*
 * Searches through the common store for what is typed and takes the user to the hit that is
 * pressed. useTypedSearch holds the query, the hits and the state of the request; the function
 * given to it turns the store's answer into a list or a word for the outcome. openHit then decides
 * where a hit leads: to a choice for ServiceRoad, to a screen or to a tab.
 */
import { type NavigationProp, StackActions } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Keyboard } from "react-native";
import type { RouteParams } from "../../../navigation/params";
import { navigate, toHome } from "../../../navigation/service";
import type { SearchHit } from "../../../services/search";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";
import type { Choice } from "../productRouter";
import { ServiceRoad } from "../ServiceRoad";
import { openHit } from "./openHit";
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
	// Read once, on the first render, so the steps stay the same while the screen is open, even if
	// serviceUsed changes.
	const [steps] = useState(
		() => (bookings.serviceUsed || undefined)?.booking_steps,
	);
	// Empty until a hit needs ServiceRoad, which is then drawn beside the search; a later choice
	// replaces it.
	const [choice, setChoice] = useState<Choice>();
	const search = useTypedSearch<SearchHit>(async (query) => {
		const { error, response, tryagain } = await common.getHomePredictivesearch({
			query,
		});
		// An error counts as a failure only when tryagain is set; otherwise it reads like a search
		// without matches.
		if (error) return tryagain ? "failed" : "nothing";
		// Anything but an array becomes an empty list.
		return Array.isArray(response) ? response : [];
	});

	async function selectSearchItem(hit: SearchHit) {
		// Comes before the wait, so the keyboard is gone while openHit works.
		Keyboard.dismiss();
		const found = await openHit(stores, hit, steps);
		// Without a result the search stays as it is.
		if (!found) return;
		if ("choice" in found) return setChoice(found.choice);
		if ("to" in found) return navigate(found.to, found.params as never);
		// By now only a result with a tab is left. With keepsTabs the tab is chosen in the store
		// first, so that the choice is already made when TabNavigator takes the place of this
		// screen.
		if (!found.keepsTabs) return toHome(navigation, found.tab);
		common.chooseTab(found.tab);
		navigation.dispatch(StackActions.replace("TabNavigator"));
	}

	// No matches are named before a failure, and onRetry is passed only after a failure.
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
			{choice && <ServiceRoad choice={choice} />}
		</>
	);
});
