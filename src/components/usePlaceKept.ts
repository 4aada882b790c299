import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useLayoutEffect, useMemo, useRef } from "react";
import { type HostInstance, Keyboard, Platform } from "react-native";
import { coverCount } from "../platform/layer/covers";
import { placeNow, returnTo } from "../platform/screenReader";

/** Of what has opened last: a sheet's own control is gone when another sheet took its place. */
let way: (HostInstance | undefined)[] = [];
let opened = 0;

/**
 * The keyboard, and whoever listens, go on where they were before something
 * covered the page, if nothing else has come over it meanwhile. A phone's keyboard
 * goes for good: it would lie over what covers the page, and take the first tap there.
 */
export function usePlaceKept(covered: boolean) {
	const page = useRef(useContext(NavigationContext));
	// Looked up while it is being drawn: right after, a field in it may have the focus.
	const places = useMemo(
		() => (covered ? [placeNow(), ...(opened ? way : [])] : []),
		[covered],
	);
	useLayoutEffect(() => {
		if (covered && Platform.OS !== "web") Keyboard.dismiss();
	}, [covered]);
	useEffect(() => {
		if (!covered) return;
		way = places;
		opened += 1;
		const height = coverCount();
		return () => {
			opened -= 1;
			const inFront = page.current?.isFocused() ?? true;
			if (inFront && coverCount() < Math.max(1, height))
				returnTo(places.find((place) => place?.isConnected));
		};
	}, [covered, places]);
}
