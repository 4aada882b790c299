export interface PlayerState {
	playing: boolean;
	/** Both in milliseconds; a length of 0 is not known yet. */
	position: number;
	length: number;
	ended?: boolean;
	failed?: boolean;
}
