import { arrows } from "./arrows";
import { body } from "./body";
import { calendar } from "./calendar";
import { calls } from "./calls";
import type { IconTable } from "./entry";
import { insurance } from "./insurance";
import { marks } from "./marks";
import { medical } from "./medical";
import { payment } from "./payment";
import { people } from "./people";
import { pictures } from "./pictures";
import { places } from "./places";
import { records } from "./records";
import { tabIcons } from "./tabs";
import { tour } from "./tour";

export const IconSet: IconTable = {
	...tabIcons,
	...pictures,
	...people,
	...calendar,
	...arrows,
	...marks,
	...medical,
	...body,
	...records,
	...places,
	...calls,
	...insurance,
	...payment,
	...tour,
};
