import { BackHandler } from "react-native";

/** Takes the phone's back press until the returned function is called. The latest taker goes first. */
export function onBack(handler: () => void): () => void {
	const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
		handler();
		return true;
	});
	return () => subscription.remove();
}
