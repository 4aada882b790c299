import type { ReactNode } from "react";
import { basicSections } from "./basics";
import { checkoutSections } from "./checkout";
import { daySections } from "./days";
import { familySections } from "./family";
import { homeSections } from "./home";
import { insuranceSections } from "./insurance";
import { pictureSections } from "./pictures";
import { sheetSections } from "./sheets";
import { shellSections } from "./shell";
import { visitSections } from "./visits";

/** The page in its order, by title. A feature adds its own record with one line. */
export const sections: Record<string, () => ReactNode> = {
	...basicSections,
	...daySections,
	...sheetSections,
	...familySections,
	...homeSections,
	...checkoutSections,
	...insuranceSections,
	...pictureSections,
	...shellSections,
	...visitSections,
};
