import { useState } from "react";

const isEmpty = (option?: object) =>
	!option || Object.keys(option).length === 0;

/**
 * The choice of a field. What its owner gives, at first or later, is taken
 * while nothing is chosen; from then on only people change it.
 */
export function useChoice<T extends object>(
	given?: T | null,
): [chosen: T | undefined, choose: (option?: T) => void] {
	const [chosen, choose] = useState<T>();
	if (given && isEmpty(chosen) && !isEmpty(given)) {
		choose(given);
		return [given, choose];
	}
	return [isEmpty(chosen) ? undefined : chosen, choose];
}
