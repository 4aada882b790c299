import type { ComponentProps } from "react";
import { ProviderBioCard } from "./ProviderBioCard";
import { SearchResults } from "./SearchResults";

/** Doctors who come home, told at more length. */
export const DoctorVisit = (
	props: Omit<
		ComponentProps<typeof SearchResults>,
		"Card" | "ownStep" | "refreshable"
	>,
) => (
	<SearchResults
		{...props}
		Card={ProviderBioCard}
		ownStep={false}
		refreshable
	/>
);
