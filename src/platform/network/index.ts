import NetInfo from "@react-native-community/netinfo";

// Only whether there is a network counts here, so no outside server is asked whether it can be reached.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Right after the start the answer can still be unknown; only a plain "no" counts as offline. */
const connected = (state: { isConnected: boolean | null }) =>
	state.isConnected !== false;

export const network = {
	isConnected: async () => connected(await NetInfo.refresh()),
	/** Calls back with every reading, the present one first; returns what ends it. */
	subscribe: (listener: (isConnected: boolean) => void) =>
		NetInfo.addEventListener((state) => listener(connected(state))),
};
