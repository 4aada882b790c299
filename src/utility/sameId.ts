/** Ids come as numbers from one server and as texts from the next. */
export const sameId = (one: unknown, other: unknown) =>
	one !== undefined && one !== null && String(one) === String(other);
