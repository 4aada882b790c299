import type { ReactNode } from "react";
import { type ImageSourcePropType, StyleSheet, View } from "react-native";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { Pulse } from "../../platform/pulse";
import { useWindow } from "../../platform/window";

/** A round photo, 40 % of the window wide, in a ring that beats along. */
export function BeatingPhoto({
	source,
	ring = 0.45,
	width = 4,
	colour,
	children,
}: {
	source?: ImageSourcePropType;
	/** How much of the window the ring takes. */
	ring?: number;
	width?: number;
	colour: string;
	children?: ReactNode;
}) {
	const { width: window } = useWindow();
	const photo = round(window * 0.4);
	return (
		<Pulse>
			<View
				style={[
					styles.ring,
					round(window * ring),
					{ borderWidth: width, borderColor: colour },
				]}
			>
				<ProgressiveImage source={source} style={photo} styleThumb={photo} />
				{children}
			</View>
		</Pulse>
	);
}

export const round = (size: number) => ({
	width: size,
	height: size,
	borderRadius: size / 2,
});

const styles = StyleSheet.create({
	ring: { alignItems: "center", justifyContent: "center" },
});
