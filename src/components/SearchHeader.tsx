import { theme } from "../theme/theme";
import { HeaderTitle, type HeaderTitleProps } from "./LabFlow/HeaderTitle";

/** The page header for a person's own page: their picture beside the name. */
export const SearchHeader = (props: HeaderTitleProps) => (
	<HeaderTitle backButtonTitleColor={theme.colors.black} {...props} />
);

export default SearchHeader;
