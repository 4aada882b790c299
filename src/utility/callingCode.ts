import { Platform } from "react-native";

/** Android has no writing direction for a text: in an Arabic line it would put the plus sign last. */
const leftToRight = Platform.OS === "android" ? "\u200e" : "";

export const callingCode = (digits: string) => `${leftToRight}+${digits}`;
