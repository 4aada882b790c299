import "react-native-gesture-handler";
import { registerRootComponent } from "expo";
import { LogBox } from "react-native";
import { App } from "./src/App";
import { loadFonts } from "./src/platform/fonts";

LogBox.ignoreAllLogs();
loadFonts();
registerRootComponent(App);
