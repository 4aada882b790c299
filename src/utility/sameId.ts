/** Two records without an id are not the same one. */
export const sameId = (one?: string | number, other?: string | number) =>
	one !== undefined && one === other;

/** Two records of one patient. */
export const samePerson = (
	one?: { rel_id?: string },
	other?: { rel_id?: string },
) => sameId(one?.rel_id, other?.rel_id);
