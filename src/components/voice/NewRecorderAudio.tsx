import { Player, type PlayerProps } from "./Player";
import { Recorder } from "./Recorder";

/** The voice note of an appointment, or the control that records one. */
export const NewRecorderAudio = ({
	Recorder: records = false,
	...note
}: Pick<PlayerProps, "path"> & { Recorder?: boolean }) =>
	records ? <Recorder /> : <Player {...note} />;
