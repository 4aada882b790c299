/** Two records without an id are not the same one. Nor are 7 and "7", which types must not mix. */
export const sameId = <Id extends string | number>(
	one?: Id,
	other?: NoInfer<Id>,
) => one !== undefined && one === other;

/** Two records of one patient. */
export const samePerson = (
	one?: { rel_id?: string },
	other?: { rel_id?: string },
) => sameId(one?.rel_id, other?.rel_id);
