import type { ReactNode } from "react";
import { basicSections } from "./basics";
import { daySections } from "./days";
import { deliveredSections } from "./delivered";
import { pictureSections } from "./pictures";
import { sheetSections } from "./sheets";

/** The page in its order, by title. A feature adds its own record with one line. */
export const sections: Record<string, () => ReactNode> = {
	...basicSections,
	...daySections,
	...sheetSections,
	...pictureSections,
	...deliveredSections,
};
