import { arrows } from "./arrows";
import { body } from "./body";
import { calendar } from "./calendar";
import { calls } from "./calls";
import { care } from "./care";
import type { IconTable } from "./entry";
import { folds } from "./folds";
import { insurance } from "./insurance";
import { marks } from "./marks";
import { medical } from "./medical";
import { payment } from "./payment";
import { people } from "./people";
import { pictures } from "./pictures";
import { places } from "./places";
import { records } from "./records";
import { signs } from "./signs";
import { tabIcons } from "./tabs";
import { talk } from "./talk";
import { tour } from "./tour";
import { visits } from "./visits";

export const IconSet: IconTable = {
	...tabIcons,
	...folds,
	...signs,
	...care,
	...talk,
	...visits,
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
