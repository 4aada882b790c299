import {
	NavigationContext,
	NavigationRouteContext,
} from "@react-navigation/native";
import {
	Fragment,
	type ReactNode,
	useContext,
	useId,
	useLayoutEffect,
} from "react";
import { held } from "../held";

const layers = held<[id: string, content: ReactNode][]>([]);

function put(id: string, content?: ReactNode) {
	const others = layers.get().filter(([other]) => other !== id);
	const at = layers.get().findIndex(([other]) => other === id);
	layers.set(
		content === undefined
			? others
			: others.toSpliced(at < 0 ? others.length : at, 0, [id, content]),
	);
}

/**
 * Draws its content above every screen, wherever it stands in the tree. The
 * phone's own modal windows would lie above an incoming call, and lose what was
 * typed in them when it hides them.
 */
export function Layer({ children }: { children: ReactNode }) {
	const id = useId();
	const navigation = useContext(NavigationContext);
	const route = useContext(NavigationRouteContext);
	useLayoutEffect(() => {
		put(
			id,
			<NavigationContext.Provider value={navigation}>
				<NavigationRouteContext.Provider value={route}>
					{children}
				</NavigationRouteContext.Provider>
			</NavigationContext.Provider>,
		);
	});
	useLayoutEffect(() => () => put(id), [id]);
	return null;
}

/** Where the layers are drawn: last in the root screen, below the call overlays. */
export function LayerHost() {
	return layers
		.use()
		.map(([id, content]) => <Fragment key={id}>{content}</Fragment>);
}
