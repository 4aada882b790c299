import { useState } from "react";
import { isOutOfReach } from "../services/client";
import { builtInText } from "../utility/builtInTexts";

/**
 * What people can do about a failed load themselves: nothing when the servers have failed,
 * something when none was reached. Empty where `told` says it already.
 */
export function useConnectionHint(told?: string): string {
	const [lost] = useState(isOutOfReach);
	const hint = builtInText("chckinternetconnection");
	return lost && told !== hint ? hint : "";
}
