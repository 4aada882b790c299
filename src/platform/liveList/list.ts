export interface LiveListener<T> {
	/** Each entry once, those that are there first. */
	added: (key: string, value: T) => void;
	/** Those that were there have been told. */
	ready: () => void;
	failed: () => void;
}
