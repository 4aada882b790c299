import { isRTL } from "../platform/direction";
import { theme } from "../theme/theme";
import { IKON } from "./icons";

/** The sign of the way back, the same at the head of every page and sheet. */
export const BackSign = ({ fill = theme.colors.newgray }) => (
	<IKON
		name="mapBackBlackIcon"
		width={18}
		height={18}
		fill={fill}
		style={mirrored}
	/>
);

/** Fixed at start, as the direction is. */
const mirrored = isRTL && ({ transform: [{ scaleX: -1 }] } as const);
