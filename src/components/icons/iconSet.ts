/*
 * Finds an icon by name across the theme tables, and can also merge them into one. The list of
 * themes holds functions, which findIcon calls one after another until entryOf gives an entry, so
 * later tables are not asked for once a name is found. allIcons calls all of them and copies the
 * results into a new object. The two ways agree only while a name stands in one theme: findIcon
 * takes the first match, whereas Object.assign lets the last one win.
 */
import { account } from "./account";
import { arrows } from "./arrows";
import { body } from "./body";
import { calendar } from "./calendar";
import { callButtons } from "./callButtons";
import { calls } from "./calls";
import { care } from "./care";
import { entryOf, type IconEntry, type IconTable } from "./entry";
import { files } from "./files";
import { folds } from "./folds";
import { insurance } from "./insurance";
import { marks } from "./marks";
import { medical } from "./medical";
import { payment } from "./payment";
import { people } from "./people";
import { pictures } from "./pictures";
import { places } from "./places";
import { ratings } from "./ratings";
import { records } from "./records";
import { signs } from "./signs";
import { states } from "./states";
import { tabIcons } from "./tabs";
import { talk } from "./talk";
import { tour } from "./tour";
import { visits } from "./visits";

/** Each theme's drawings are made when a name is first looked for there; the commonest come first. */
const themes: (() => IconTable)[] = [
	() => tabIcons,
	() => places,
	() => folds,
	() => arrows,
	() => states,
	() => signs,
	() => files,
	() => care,
	() => talk,
	() => visits,
	() => calendar,
	() => people,
	() => marks,
	() => ratings,
	() => medical,
	() => records,
	() => calls,
	() => callButtons,
	() => insurance,
	() => payment,
	() => account,
	() => pictures,
	() => body,
	() => tour,
];

/**
 * Gives undefined when no theme has the name, and the drawing code then leaves an empty place.
 * Nothing is remembered between calls, so an unknown name walks the whole list each time it is
 * asked for.
 */
export function findIcon(name?: string): IconEntry | undefined {
	// The order of the list sets the cost: a name in tabIcons is found at the first step, one in
	// tour after all the others have been tried.
	for (const theme of themes) {
		// A missing name is handed on as it is, so it is entryOf that decides what undefined
		// finds.
		const entry = entryOf(theme(), name);
		if (entry) return entry;
	}
}

/** The whole table, for those who walk it. */
export const allIcons = (): IconTable =>
	Object.assign({}, ...themes.map((theme) => theme()));
