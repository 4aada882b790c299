export interface Recording {
	/** Milliseconds since it began. */
	position(): number;
	/** Closes the microphone and answers where the recording lies. */
	stop(): Promise<string | undefined>;
}
