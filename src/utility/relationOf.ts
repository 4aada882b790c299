import { getString } from "./language";

/** How someone is related to the account holder, whom the servers call "Myself" in every language. */
export const relationOf = ({
	rel_name = "",
}: {
	rel_id?: string;
	rel_name?: string;
}) => (rel_name === "Myself" ? getString("myself") : rel_name);
