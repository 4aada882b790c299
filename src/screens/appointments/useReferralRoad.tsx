import type { StackNavigationProp } from "@react-navigation/stack";
import { useMemo, useState } from "react";
import { Loader } from "../../components/Loader";
import { LocationModal } from "../../components/LocationModal";
import type { RouteParams } from "../../navigation/params";
import type { ReferralRoad } from "../home/insuredReferral";

/** Lets a list of appointments begin bookings; `place` asks where a visit shall be, over the list. */
export function useReferralRoad(navigation: StackNavigationProp<RouteParams>) {
	const [then, setThen] = useState<() => void>();
	const [looking, setLooking] = useState(false);
	const road = useMemo<ReferralRoad>(
		() => ({
			isFocused: navigation.isFocused,
			open: ({ to, params }) =>
				navigation.navigate(to as "Chat", params as RouteParams["Chat"]),
			// No dialog has to close first.
			later: (step) => step(),
			askForLocation: (next) => setThen(() => next),
			setLooking,
		}),
		[navigation],
	);
	const place = (
		<>
			{then && (
				<LocationModal
					isLocation
					onBackClick={() => setThen(undefined)}
					onLocationConfirm={() => {
						setThen(undefined);
						then();
					}}
				/>
			)}
			{looking && <Loader size="large" />}
		</>
	);
	return { road, place };
}
