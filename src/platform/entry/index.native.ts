// A phone's gesture library must be there before anything else.
import "react-native-gesture-handler";
import { LogBox } from "react-native";

LogBox.ignoreAllLogs();
