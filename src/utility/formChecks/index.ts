/** One check for every form, run before its server call. None reads or changes anything else. */

export { patterns } from "../patterns";
export { validatePhoneNumber } from "../phoneNumber";
export * from "./account";
export * from "./card";
export type { FieldCheck, ValidationResult } from "./check";
export { fieldFault, type PersonField } from "./field";
export * from "./patient";
export { phoneFault } from "./steps";
