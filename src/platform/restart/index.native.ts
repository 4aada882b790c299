import { reloadAppAsync } from "expo";

/** Starts the app again from its entry; nothing in memory survives. */
export const restart = (): Promise<void> => reloadAppAsync();
