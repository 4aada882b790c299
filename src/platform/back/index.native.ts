import { BackHandler } from "react-native";
import type { Level } from "../layer/levels";
import { pressBack, takeBack } from "./takers";

/** Takes the phone's back press until the returned function is called. The uppermost taker goes first, then the latest. */
export function onBack(
	handler: () => void,
	level?: Level,
	turn?: number,
): () => void {
	const release = takeBack(handler, level, turn);
	// The phone asks its latest listener, which need not belong to what lies uppermost.
	const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
		pressBack();
		return true;
	});
	return () => {
		release();
		subscription.remove();
	};
}
