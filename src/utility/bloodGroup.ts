/** Left-to-right mark: without it an Arabic line shows "O+" as "+O". */
const MARK = "\u200e";

export const bloodGroup = (name = "") => name && name + MARK;
