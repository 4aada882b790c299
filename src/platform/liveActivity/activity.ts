export type Done = (error: unknown, activityToken?: string) => void;

type Stage = [
	trackingStatus: string,
	title: string,
	nextTitle: string,
	trackingId: string,
	utid: string,
];

/** The card on an iPhone's lock screen that follows a visit or asks for a rating. */
export interface LiveActivityModule {
	/** `done` hears of the card's push token, by which the servers move it on. */
	startActivity(
		...card:
			| [
					...stage: Stage,
					serviceTitle: string,
					isRating: boolean,
					first: string,
					second: string,
					third: string,
					done: Done,
			  ]
			| [...stage: Stage, providerType: string, done: Done]
			| [
					...stage: Stage,
					providerType: string,
					providerName: string,
					done: Done,
			  ]
	): void;
	updateActivity?(
		...card: [...stage: Stage, providerType?: string, providerName?: string]
	): void;
	endActivity?(): void;
}
