import { type ReactNode, useLayoutEffect, useRef } from "react";
import { createPortal } from "react-dom";
import { StyleSheet, View } from "react-native";
import { levels } from "./levels";

/** One place for all layers; it moves as a whole, so that nothing in them starts anew. */
const place = document.createElement("div");
document.body.append(place);

/** Draws its content above every screen, wherever it stands in the tree. */
export const Layer = ({ children }: { children: ReactNode }) =>
	createPortal(children, place);

/** Where the layers are drawn: last in the root screen, below the call overlays and the toast. */
export function LayerHost() {
	const host = useRef<View>(null);
	useLayoutEffect(() => {
		(host.current as unknown as HTMLElement).append(place);
		return () => document.body.append(place);
	}, []);
	return <View ref={host} style={styles.host} />;
}

/**
 * The layers fill the root screen, not this view. Its place among the others is
 * theirs all the same: a browser stacks them inside it.
 */
const styles = StyleSheet.create({
	host: { position: "static", zIndex: levels.sheet },
});
