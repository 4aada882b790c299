declare module "react-native-web" {
	import type { ReactElement } from "react";
	/** An element of the page that takes the toolkit's styles. */
	export function unstable_createElement(
		type: string,
		props: Record<string, unknown>,
	): ReactElement;
}

declare module "*.png" {
	const picture: import("react-native").ImageRequireSource;
	export default picture;
}
declare module "*.jpg" {
	const picture: import("react-native").ImageRequireSource;
	export default picture;
}
declare module "*.gif" {
	const picture: import("react-native").ImageRequireSource;
	export default picture;
}
