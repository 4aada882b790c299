import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { textStart } from "../platform/direction";
import { useStores } from "../stores/context";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { IKON } from "./icons";
import { MapView } from "./MapView";
import { Sheet } from "./Sheet";

export interface LocationHeaderProps {
	/** Told whether the user opened the map here, or the host through `isLocation`. */
	onLocationConfirm?: (openedByUser: boolean) => void;
	/** Opens the map for a step that needs a place; the host clears it in `resetLocation`. */
	isLocation?: boolean;
	resetLocation?: () => void;
}

/** Where a home service takes place, and the way to change it. */
export const LocationHeader = observer(function LocationHeader({
	onLocationConfirm,
	isLocation = false,
	resetLocation,
}: LocationHeaderProps) {
	const { talvo } = useStores();
	const [opened, setOpened] = useState<"user" | "host" | undefined>();
	const reset = useRef(resetLocation);
	reset.current = resetLocation;

	useEffect(() => {
		if (isLocation) setOpened("host");
		return () => reset.current?.();
	}, [isLocation]);

	const close = () => setOpened(undefined);
	return (
		<>
			<Pressable
				accessibilityRole="button"
				onPress={() => setOpened("user")}
				style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
			>
				<Text allowFontScaling={false} style={styles.title}>
					{getString("selected_location")}
				</Text>
				<View style={styles.line} />
				<IKON name="greenLocationIcon" width={12} height={14} />
				<Text allowFontScaling={false} numberOfLines={1} style={styles.address}>
					{talvo.getLocation.currLocationDetails ||
						getString("select_location")}
				</Text>
				<IKON name="BlueDropDownDownArrow" width={12} height={13} />
			</Pressable>
			<Sheet
				visible={Boolean(opened)}
				place="full"
				closesBy={["back"]}
				onClose={close}
			>
				<MapView
					onBack={close}
					onLocationConfirm={() => {
						close();
						onLocationConfirm?.(opened === "user");
					}}
				/>
			</Sheet>
		</>
	);
});

export default LocationHeader;

const styles = StyleSheet.create({
	bar: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		height: 44,
		marginHorizontal: 15,
		paddingHorizontal: 12,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	pressed: { opacity: 0.7 },
	title: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	line: { width: 1, height: 18, backgroundColor: theme.colors.borderGray },
	address: {
		flex: 1,
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
