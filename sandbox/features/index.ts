import type { Handlers } from "../call.ts";
import { start } from "./start.ts";

/** Every endpoint that the sandbox answers, one file for each feature. */
export const handlers: Handlers = { ...start };
