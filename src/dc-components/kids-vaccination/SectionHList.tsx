import { RemoteComponent } from "../remoteLoader";
import { addressOf, loaderWith, logFailure } from "../withDynamicComponent";

const nothing = () => null;

const loader = loaderWith({
	get react() {
		return require("react");
	},
	get "react-native"() {
		return require("react-native");
	},
	get "../../../components"() {
		return require("../kit");
	},
	get "../../../theme"() {
		return require("../../theme");
	},
});

/** A row of the children's vaccinations that scrolls sideways. */
export const SectionHList = (props: Record<string, unknown>) => (
	<RemoteComponent
		{...props}
		loader={loader}
		source={addressOf("SectionHList")}
		renderLoading={nothing}
		renderError={nothing}
		onError={logFailure}
	/>
);
