// A phone's gesture library must be there before anything else.
import "react-native-gesture-handler";
import { AppState, LogBox, Platform } from "react-native";
import { marketing } from "../marketing";
import { push } from "../push";
import { splash } from "../splash";

LogBox.ignoreAllLogs();
splash.keep();

// Android may start the app for a message alone: no screen is drawn, and nothing else would take it.
if (Platform.OS === "android" && AppState.currentState !== "active")
	push.onBackground(async (message) => marketing.messageReceived(message));

export const begin = (start: () => void) => start();
