import { createContext, useContext } from "react";
import type { Stores } from "./index";

export const StoresContext = createContext<Stores | undefined>(undefined);

/** Every store by its key. A component that reads them is wrapped in `observer`. */
export function useStores(): Stores {
	const stores = useContext(StoresContext);
	if (!stores) throw new Error("useStores needs the store provider above it");
	return stores;
}
