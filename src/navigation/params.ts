import type { RouteName } from "./routes";

/** What each screen is given, by the name of its route. A route that is not here takes any record, or none. */
interface KnownParams {
	TabNavigator: { screen?: string } | undefined;
	ErrorPage: undefined;
	SplashScreen: undefined;
	AuthFlow: { isFromSession?: boolean } | undefined;
	WebPage: { url: string; [field: string]: unknown };
	UpcomingScreen: { apnt_id: string; notificationKey?: boolean; key?: string };
}

type AnyParams = Record<string, unknown> | undefined;

export type RouteParams = {
	[Name in RouteName]: Name extends keyof KnownParams
		? KnownParams[Name]
		: AnyParams;
};
