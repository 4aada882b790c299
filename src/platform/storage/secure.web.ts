/** Browsers have no keychain; this side only serves development and tests. */
export const secure = {
	get: async (key: string): Promise<string | null> => localStorage.getItem(key),
	set: async (key: string, value: string): Promise<void> =>
		localStorage.setItem(key, value),
	remove: async (key: string): Promise<void> => localStorage.removeItem(key),
};
