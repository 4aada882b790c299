import {
	type StackNavigationOptions,
	TransitionPresets,
} from "@react-navigation/stack";
import { createElement } from "react";
import { Animated, StyleSheet } from "react-native";
import { initialWindowMetrics } from "react-native-safe-area-context";

/** Fills its place; left to itself, a card in a browser grows with its content. */
export const card = (backgroundColor: string) =>
	({ flex: 1, backgroundColor, overflow: "hidden" }) as const;

/** A sheet's handle and title, and what lies above the sheet. */
const HEAD = 83 + (initialWindowMetrics?.insets.top ?? 0);

/** A transparent sheet over the screen beneath, which stays drawn. */
export const presentationModalStyle: StackNavigationOptions = {
	...TransitionPresets.ModalPresentationIOS,
	gestureEnabled: true,
	gestureDirection: "vertical",
	// Further down the finger scrolls: a pull there must not close the page over what was typed.
	gestureResponseDistance: HEAD,
	presentation: "modal",
	headerShown: false,
	cardStyle: card("transparent"),
	cardOverlayEnabled: true,
	detachPreviousScreen: false,
};

export const presentationModalWithTextStyle: StackNavigationOptions = {
	...presentationModalStyle,
};

export const presentationModalStyleWithoutGesture: StackNavigationOptions = {
	...presentationModalStyle,
	gestureEnabled: false,
};

export const screenCardStyle: StackNavigationOptions = {
	...presentationModalStyle,
	cardOverlay: ({ style }) =>
		createElement(Animated.View, {
			style: [
				StyleSheet.absoluteFill,
				{ backgroundColor: "rgba(0, 0, 0, 0.7)" },
				style,
			],
		}),
};

/** An opaque screen that releases the ones beneath. It scrolls up to its top, so no pull closes it. */
export const mainhostPresentationModalStyle: StackNavigationOptions = {
	gestureEnabled: false,
	gestureDirection: "vertical",
	presentation: "modal",
	headerShown: false,
	cardStyle: card("white"),
	cardOverlayEnabled: true,
	detachPreviousScreen: true,
};

export const hostPresentationModalStyle: StackNavigationOptions = {
	...mainhostPresentationModalStyle,
	animation: "none",
};

export const stackCardStyle: StackNavigationOptions = {
	presentation: "card",
	headerShown: false,
	cardStyle: card("#000000"),
	detachPreviousScreen: false,
};

export const cardStyle = {
	backgroundColor: "#000000",
	borderTopLeftRadius: 30,
	borderTopRightRadius: 30,
};
