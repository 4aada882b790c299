import { buildRequestForUri } from "../services/components";
import { TalvoConfig } from "../utility/constants";
import {
	createRemoteLoader,
	type ModuleTable,
	RemoteComponent,
	type RemoteProps,
} from "./remoteLoader";
import { isGenuine } from "./verify";

export interface DynamicComponent
	extends Pick<RemoteProps, "renderLoading" | "renderError"> {
	componentName: string;
	dependencyList: ModuleTable;
}

export const addressOf = (name: string) =>
	`${TalvoConfig.DC_HUB}/components/${name}.js`;

export const logFailure = (error: Error) => {
	if (__DEV__) console.warn(error);
};

export const loaderWith = (modules: ModuleTable) =>
	createRemoteLoader({
		request: buildRequestForUri,
		modules,
		verify: isGenuine,
	});

/** Makes a screen of a component that the operator delivers. Call it once, where the screen's module loads. */
export function withDynamicComponent({
	componentName,
	dependencyList,
	renderLoading = () => null,
	renderError = () => null,
}: DynamicComponent) {
	const loader = loaderWith(dependencyList);
	// biome-ignore lint/correctness/noComponentHookFactories: one for each screen, made once
	return function DynamicScreen(props: Partial<RemoteProps>) {
		return (
			<RemoteComponent
				loader={loader}
				source={addressOf(componentName)}
				renderLoading={renderLoading}
				renderError={renderError}
				onError={logFailure}
				{...props}
			/>
		);
	};
}
