import type { ComponentType } from "react";
import { useState } from "react";
import { APIErrorComponent } from "../components/APIErrorComponent";
import { Loader } from "../components/Loader";
import { PageView } from "../components/PageView";
import { getString } from "../utility/language";
import {
	type DynamicComponent,
	withDynamicComponent,
} from "./withDynamicComponent";

/** A screen that the operator delivers. Until it comes, and if it does not, there is a page with a way back. */
export function deliveredScreen<Props extends object>({
	title,
	...component
}: Pick<DynamicComponent, "componentName" | "dependencyList"> & {
	/** Key of the title that stands there until the screen brings its own. */
	title: string;
}): ComponentType<Props> {
	const Delivered = withDynamicComponent(component);
	// biome-ignore lint/correctness/noComponentHookFactories: one for each screen, made once
	return function DeliveredScreen(props: Props) {
		const [tries, setTries] = useState(0);
		const frame = { pageTitle: getString(title), hideSteps: true };
		return (
			<Delivered
				key={tries}
				{...props}
				renderLoading={() => (
					<PageView {...frame}>
						<Loader size="large" />
					</PageView>
				)}
				renderError={() => (
					<PageView {...frame}>
						<APIErrorComponent fetchDataAgain={() => setTries(tries + 1)} />
					</PageView>
				)}
			/>
		);
	};
}
