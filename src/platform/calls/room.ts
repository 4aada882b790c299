/** What the operator hands out for one call. */
export interface Ticket {
	/** Which of the two calling services carries it. */
	service: "agora" | "twilio";
	appId?: string;
	token?: string;
	room?: string;
	/** A call with pictures; its cameras may stay off all the same. */
	pictures: boolean;
}

export interface RoomEvents {
	/** This side is in the room. */
	joined(): void;
	/** Who else is there, at every change. */
	others(ids: string[]): void;
	/** Whether the other side's picture has stopped. */
	paused(stopped: boolean): void;
	/** The line has broken, and the service tries to mend it; or it has. */
	broken(isBroken: boolean): void;
}

export type Background = "blur" | "picture";

/** One call, from this side. The camera is off until it is asked for, and everything ends with `leave`. */
export interface Room {
	leave(): void;
	/** False when the device will not. */
	setCamera(on: boolean): Promise<boolean>;
	flipCamera(): void;
	setMicrophone(on: boolean): void;
	setLoudspeaker(on: boolean): void;
	/** What stands behind the patient; nothing shows the room as it is. False when the device cannot. */
	setBackground(kind?: Background, picture?: string): Promise<boolean>;
}

export interface PictureProps {
	/** The small one, which lies over the other. */
	small?: boolean;
}
