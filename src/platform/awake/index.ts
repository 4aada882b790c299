import { useKeepAwake } from "expo-keep-awake";

/** The screen stays on for as long as the component is there. */
export const useAwake = () =>
	useKeepAwake(undefined, { suppressDeactivateWarnings: true });
