declare module "react-native-web" {
	import type { ReactElement } from "react";
	/** An element of the page that takes the toolkit's styles. */
	export function unstable_createElement(
		type: string,
		props: Record<string, unknown>,
	): ReactElement;
}

// The toolkit's own pieces behind its animations, which it does not describe.
declare module "react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle" {
	export default function createReactDOMStyle(style: object): object;
}
declare module "react-native-web/dist/exports/StyleSheet/preprocess" {
	export function preprocess(style: object): object;
}
declare module "react-native-web/dist/vendor/react-native/Animated/nodes/AnimatedProps" {
	export default class AnimatedProps {
		_animatedView: unknown;
		__getAnimatedValue(): { style?: object };
		update(): void;
	}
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
declare module "*.wav" {
	const sound: number;
	export default sound;
}
