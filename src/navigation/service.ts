import {
	CommonActions,
	createNavigationContainerRef,
	type NavigationAction,
	StackActions,
} from "@react-navigation/native";
import { onBack } from "../platform/back";
import type { RouteName } from "./names";
import type { OtherTab, RouteParams } from "./params";

export const navigationRef = createNavigationContainerRef<RouteParams>();
export const isReadyRef = { current: false };

/** The handle that a screen receives, as far as these helpers need it. */
export interface Navigator {
	dispatch: (action: NavigationAction) => void;
	canGoBack?: () => boolean;
	goBack?: () => void;
}

type ParamsOf<Name extends RouteName> = undefined extends RouteParams[Name]
	? [params?: RouteParams[Name]]
	: [params: RouteParams[Name]];

/** Goes back to the route if it is in the stack, else opens it. Without a container nothing happens. */
export function navigate<Name extends RouteName>(
	name: Name,
	...[params]: ParamsOf<Name>
) {
	if (navigationRef.isReady())
		navigationRef.dispatch(CommonActions.navigate(name, params));
}

/**
 * Puts a page over whatever is open, all of which stays: what someone was doing when
 * a notification, a link or a call came. The page in front is not opened twice.
 */
export function openAbove<Name extends RouteName>(
	name: Name,
	...[params]: ParamsOf<Name>
) {
	if (navigationRef.isReady())
		navigationRef.dispatch({
			type: "NAVIGATE",
			payload: { name, params, above: true },
		});
}

if (process.env.EXPO_OS === "web") {
	/** The browser is where the app is developed: its console, and tests, open any screen by name. */
	Object.assign(globalThis, { navigate });
	// On a phone the navigation itself listens for a back press that no page takes.
	onBack(() => navigationRef.isReady() && navigationRef.goBack());
}

const only = (name: RouteName, params?: object) =>
	CommonActions.reset({ index: 0, routes: [{ name, params }] });

export function _goto(navigation: Navigator, name: RouteName, reset = false) {
	navigation.dispatch(reset ? only(name) : CommonActions.navigate(name));
}

export function _gotowithparams(
	navigation: Navigator,
	name: RouteName,
	params: object,
) {
	navigation.dispatch(only(name, params));
}

/** After a sign-in: the two sign-in screens leave the stack, so that going back skips them. */
export function loginSuccessNavigate<Name extends RouteName>(
	name: Name,
	...params: ParamsOf<Name>
) {
	const before = navigationRef.getRootState()?.routes.slice(0, -2) ?? [];
	// A session that ended under the screen itself leads back to it.
	const open = before.findLastIndex((route) => route.name === name);
	// The screens that stay keep their keys, and with them what they hold.
	const routes = (
		open < 0 ? [...before, { name }] : before.slice(0, open + 1)
	) as { name: RouteName }[];
	navigationRef.dispatch(
		CommonActions.reset({ index: routes.length - 1, routes }),
	);
	navigate(name, ...params);
}

const signInAt = () =>
	(navigationRef.getRootState()?.routes ?? []).findLastIndex(
		({ name }) => name === "AuthFlow",
	);

/** Whether the way back from here leads through the sign-in. */
export const isOverSignIn = () => signInAt() >= 0;

/** What a sign-in may consist of, from its first screen on. */
const signIn = new Set<string>([
	"AuthFlow",
	"OtpVerification",
	"OtpVerificationV2",
	"CaptchaScreen",
	"Registration",
	"RegisterOtpVerify",
	"YakeenVerifiedDetailScreen",
	"EmailCapchaForm",
] satisfies RouteName[]);

/**
 * Goes back the given steps. When that would end in a sign-in that has been done,
 * its screens are skipped, however many there are.
 */
export function leaveSignInRoad(
	steps: number,
	navigation: Pick<Navigator, "dispatch"> = navigationRef,
) {
	const routes = navigationRef.getRootState()?.routes ?? [];
	const at = signInAt();
	const next = routes.length - 1 - steps;
	const skips = at >= 0 && (next < at || signIn.has(routes[next].name));
	navigation.dispatch(
		skips && at === 0
			? only("TabNavigator")
			: StackActions.pop(skips ? routes.length - at : steps),
	);
}

/** Back by several screens, or to the tabs when fewer lie below. */
export function goBackBy(
	navigation: Navigator & { getState: () => { routes: unknown[] } },
	steps: number,
) {
	if (navigation.getState().routes.length > steps)
		navigation.dispatch(StackActions.pop(steps));
	else toHome(navigation);
}

/** Whoever keeps which tab a new bar opens; the store registry fills it. */
export const tabEvents = { chosen: (_tab?: OtherTab) => {} };

/** Back to the tabs. Where none are open, the new ones stand alone: pages below could be another person's. */
export function backToTabs(screen?: string) {
	const open = navigationRef.getRootState()?.routes ?? [];
	const params = screen ? { screen } : undefined;
	if (open.some(({ name }) => name === "TabNavigator"))
		navigate("TabNavigator", params);
	else navigationRef.dispatch(only("TabNavigator", params));
}

/** The tabs anew, at the home unless another one is named, whatever was asked for before. */
export function toHome(navigation: Navigator, tab?: OtherTab) {
	tabEvents.chosen(tab);
	navigation.dispatch(only("TabNavigator"));
}

/** Back, or to the tabs when nothing lies below. */
export function leaveToTabs(navigation: Navigator, tab?: OtherTab) {
	if (navigation.canGoBack?.()) navigation.goBack?.();
	else toHome(navigation, tab);
}

/** Puts a screen in the place of the one with the given key, also below others. False when that has left the stack. */
export function replaceRoute(key: string, name: RouteName, params?: object) {
	const stack = navigationRef.getRootState();
	if (!stack?.routes.some((route) => route.key === key)) return false;
	navigationRef.dispatch({
		...StackActions.replace(name, params),
		source: key,
		// Without it the uppermost screen would go.
		target: stack.key,
	});
	return true;
}

export const currentRoute = () =>
	navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

/** Whether the page in front is this one, with these parameters. */
export function isOpen(name: RouteName, params: Record<string, unknown>) {
	const page = navigationRef.isReady()
		? navigationRef.getCurrentRoute()
		: undefined;
	const given = page?.params as Record<string, unknown> | undefined;
	return (
		page?.name === name &&
		Object.entries(params).every(([key, value]) => given?.[key] === value)
	);
}

export default { _goto, navigate, _gotowithparams, loginSuccessNavigate };
