import { _goto, type Navigator } from "../../../navigation/service";
import type { Stores } from "../../../stores";

/** The account is gone: the tabs begin anew, for nobody in particular. */
export function leaveForHome(
	{ authentication, common }: Stores,
	navigation: Navigator,
) {
	authentication.setPersonalData(undefined);
	common.newListSelected = 0;
	common.navigationScreen = "";
	common.homeScreen = true;
	_goto(navigation, "TabNavigator", true);
}
