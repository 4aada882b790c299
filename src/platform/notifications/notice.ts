/** A notification that the app itself puts up. */
export interface LocalNotice {
	title: string;
	message: string;
	/** Given back when the notice is tapped. */
	data: Record<string, string>;
}
