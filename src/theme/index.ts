/** Server-delivered components are handed this module; its names stay. */
export { helper } from "./helper";
export { metrics } from "./metrics";
export * from "./presentation";
export { theme, vw } from "./theme";
