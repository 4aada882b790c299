import { useState } from "react";

/**
 * What is wrong in a form, named by its fields. Nothing is said before the
 * first check; from then on a fault goes as soon as its field is right.
 */
export function useFaults<Faults extends object>(find: () => Faults) {
	const [checked, setChecked] = useState(false);
	return {
		faults: (checked ? find() : {}) as Partial<Faults>,
		/** Answers the faults, if there are any. */
		check(): Faults | undefined {
			setChecked(true);
			const found = find();
			return Object.values(found).some(Boolean) ? found : undefined;
		},
		/** The form asks for something else now. */
		reset: () => setChecked(false),
	};
}
