import { useWindow } from "../../platform/window";

const LOW = 700;

/** There the first free times would lie below the edge, unless everything moves together. */
export const useLowScreen = () => useWindow().height < LOW;
