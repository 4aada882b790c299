import {
	type StackNavigationOptions,
	TransitionPresets,
} from "@react-navigation/stack";
import { createElement } from "react";
import { Animated, StyleSheet } from "react-native";

/** Fills its place; left to itself, a card in a browser grows with its content. */
export const card = (backgroundColor: string) =>
	({ flex: 1, backgroundColor, overflow: "hidden" }) as const;

const dragDown = {
	gestureEnabled: true,
	gestureDirection: "vertical",
	gestureResponseDistance: 800,
} as const;

/** A transparent sheet over the screen beneath, which stays drawn. */
export const presentationModalStyle: StackNavigationOptions = {
	...TransitionPresets.ModalPresentationIOS,
	...dragDown,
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

/** An opaque screen that releases the ones beneath. */
export const mainhostPresentationModalStyle: StackNavigationOptions = {
	...dragDown,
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
