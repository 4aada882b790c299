/** One step of a countdown that a screen keeps itself; -1 leaves the count as it is. */
export class TimeoutFile {
	timeInterValValue(running: boolean, seconds: number): number {
		return running && seconds > 0 ? seconds - 1 : -1;
	}
}
