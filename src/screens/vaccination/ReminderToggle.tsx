import { useState } from "react";
import { CustomToggle } from "../../components/CustomToggle";
import type { VaccinationHistoryEntry } from "../../services/vaccination";

/** Whether someone is reminded of a vaccine that lies ahead. */
export function ReminderToggle({
	entry: { rmd_me = "", rmd_status, title = "" },
	onRemind,
}: {
	entry: VaccinationHistoryEntry;
	/** Answers whether the server has taken it. */
	onRemind: (active: boolean) => Promise<boolean>;
}) {
	const [refusals, setRefusals] = useState(0);
	return (
		<CustomToggle
			// It keeps a state of its own, which the server may overrule.
			key={`${rmd_status} ${refusals}`}
			label={`${rmd_me}, ${title}`}
			isActive={rmd_status}
			onToggle={async (active) => {
				if (!(await onRemind(active))) setRefusals(refusals + 1);
			}}
		/>
	);
}
