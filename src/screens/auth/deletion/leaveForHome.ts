import { type Navigator, toHome } from "../../../navigation/service";
import type { Stores } from "../../../stores";

/** The account is gone: the tabs begin anew, for nobody in particular. */
export function leaveForHome(
	{ authentication }: Stores,
	navigation: Navigator,
) {
	authentication.setPersonalData(undefined);
	toHome(navigation);
}
