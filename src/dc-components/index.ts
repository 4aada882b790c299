/** Components that the operator delivers while the app runs. Their own code asks for this module by its path. */
export { SectionHList } from "./kids-vaccination/SectionHList";
export { withDynamicComponent } from "./withDynamicComponent";
