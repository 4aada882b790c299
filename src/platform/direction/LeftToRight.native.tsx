import { View, type ViewProps } from "react-native";

/** What runs from the left in every language, such as time in a chart. */
export const LeftToRight = ({ style, ...props }: ViewProps) => (
	<View {...props} style={[{ direction: "ltr" }, style]} />
);
