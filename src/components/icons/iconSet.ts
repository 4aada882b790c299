import type { IconTable } from "./entry";
import { pictures } from "./pictures";
import { tabIcons } from "./tabs";

export const IconSet: IconTable = { ...tabIcons, ...pictures };
