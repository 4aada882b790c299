/** Ids come as numbers from one server and as texts from the next. */
export const sameId = (one: unknown, other: unknown) =>
	one !== undefined && one !== null && String(one) === String(other);

/** Two records of one patient. */
export const samePerson = (
	one?: { rel_id?: unknown },
	other?: { rel_id?: unknown },
) => sameId(one?.rel_id, other?.rel_id);
