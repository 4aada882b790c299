import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import {
	ActivityIndicator,
	type LayoutChangeEvent,
	Pressable,
	StyleSheet,
	View,
} from "react-native";
import { textStart } from "../../platform/direction";
import { useAnnounced } from "../../platform/screenReader/useAnnounced";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { BackSign } from "../BackSign";
import { CommonButton } from "../CommonButton";
import { CText } from "../CText";
import { IKON } from "../icons";
import { type PlaceChoice, regionOf } from "./choice";

/** Holds a panel at the lower edge; no view of it may leave a gap under the map. */
export const PanelPlace = ({
	minHeight,
	hidden,
	children,
}: {
	minHeight?: number;
	/** Keeps what was typed in it. */
	hidden?: boolean;
	children: ReactNode;
}) => (
	<View
		pointerEvents="box-none"
		style={[styles.place, { minHeight }, hidden && styles.hidden]}
	>
		{children}
	</View>
);

export const PanelFrame = ({
	title,
	titleSide,
	onBack,
	disabled,
	onLayout,
	children,
}: {
	/** The key of the title's text. */
	title: string;
	titleSide?: ReactNode;
	onBack?: () => void;
	/** Takes no touches yet. */
	disabled?: boolean;
	onLayout?: (event: LayoutChangeEvent) => void;
	children: ReactNode;
}) => (
	<View
		pointerEvents={disabled ? "none" : "auto"}
		onLayout={onLayout}
		style={styles.panel}
	>
		<View style={styles.head}>
			{onBack && (
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("back")}
					hitSlop={{ top: 14, bottom: 14, left: 12, right: 12 }}
					onPress={onBack}
				>
					<BackSign />
				</Pressable>
			)}
			<IKON name="MapIcon" width={20} height={20} />
			<View style={styles.titleRoom}>
				<CText
					accessibilityRole="header"
					fontFamily={theme.fontFamily.semiBold}
					numberOfLines={1}
					style={styles.title}
				>
					{getString(title)}
				</CText>
			</View>
			{titleSide}
		</View>
		{children}
	</View>
);

export const PanelLink = ({
	text,
	onPress,
}: {
	text: string;
	onPress: () => void;
}) => (
	<Pressable accessibilityRole="button" hitSlop={12} onPress={onPress}>
		<CText fontFamily={theme.fontFamily.medium} style={styles.link}>
			{getString(text)}
		</CText>
	</Pressable>
);

/** The place under the pin, or why there is none yet. */
export const PlaceBox = observer(function PlaceBox({
	choice,
	icon,
	side,
	showName = true,
}: {
	choice: PlaceChoice;
	icon?: boolean;
	side?: ReactNode;
	showName?: boolean;
}) {
	const { place, looking, lost } = choice;
	useAnnounced(lost && getString("address_not_found"));
	const name =
		place?.addressLabel ||
		place?.areaName ||
		regionOf(place) ||
		place?.cty ||
		"";
	if (looking || lost || !place)
		return (
			<View style={[styles.box, styles.waiting, showName && styles.named]}>
				{looking && <ActivityIndicator color={theme.colors.primary} />}
				<View style={styles.hint}>
					<CText accessibilityLiveRegion="polite" style={styles.address}>
						{getString(
							looking
								? "finding_address"
								: lost
									? "address_not_found"
									: "set_your_location",
						)}
					</CText>
				</View>
				{lost && (
					<PanelLink text="tryagain" onPress={() => choice.readAddress()} />
				)}
			</View>
		);
	return (
		<View style={[styles.box, showName && styles.named]}>
			{showName && (
				<View style={styles.nameRow}>
					{icon && <IKON name="greenLocationIcon" width={14} height={14} />}
					<View style={styles.titleRoom}>
						<CText
							fontFamily={theme.fontFamily.medium}
							numberOfLines={1}
							style={styles.name}
						>
							{isolated(String(name))}
						</CText>
					</View>
					{side}
				</View>
			)}
			<View style={styles.addressRow}>
				{!showName && <IKON name="greenLocationIcon" width={14} height={14} />}
				<View style={styles.titleRoom}>
					<CText testID="pin-address" numberOfLines={2} style={styles.address}>
						{isolated(place.currLocationDetails ?? "")}
					</CText>
				</View>
			</View>
		</View>
	);
});

export const PanelButton = (props: {
	title: string;
	onPress: () => void;
	secondary?: boolean;
	loading?: boolean;
	/** Its panel takes no touches yet. */
	waiting?: boolean;
}) => (
	<CommonButton
		timer={300}
		title={props.title}
		loading={props.loading}
		primary={!props.secondary}
		onPress={props.onPress}
		style={[
			styles.button,
			props.secondary && styles.secondary,
			props.waiting && styles.pale,
		]}
		fontStyle={props.secondary && { color: theme.colors.blueText }}
	/>
);

/** A small panel that only takes the address it shows. */
export const SelectLocationContainer = ({
	locationAddress,
	continueLocation,
	disabled,
}: {
	locationAddress: string;
	continueLocation: () => void;
	disabled?: boolean;
}) => (
	<PanelPlace>
		<PanelFrame title="select_adres" disabled={disabled}>
			<CText style={styles.address}>{isolated(locationAddress)}</CText>
			<PanelButton
				title={getString("select_location")}
				onPress={continueLocation}
			/>
		</PanelFrame>
	</PanelPlace>
);

const styles = StyleSheet.create({
	place: { position: "absolute", bottom: 0, start: 0, end: 0 },
	hidden: { display: "none" },
	panel: {
		flexGrow: 1,
		padding: 20,
		gap: 12,
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: theme.colors.white,
		boxShadow: "0 -3px 14px rgba(0, 32, 75, 0.14)",
	},
	head: { flexDirection: "row", alignItems: "center", gap: 10, minHeight: 30 },
	titleRoom: { flex: 1, alignItems: "flex-start" },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		color: theme.colors.titleBlue,
	},
	link: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.blueText,
	},
	box: {
		minHeight: 60,
		paddingHorizontal: 14,
		paddingVertical: 10,
		borderRadius: 10,
		backgroundColor: theme.colors.aliceBlue,
	},
	/** As high as a name with two lines of address, so that the panel stands still. */
	named: { minHeight: 92 },
	waiting: { flexDirection: "row", alignItems: "center", gap: 12 },
	hint: { flex: 1 },
	nameRow: { flexDirection: "row", alignItems: "center", gap: 8 },
	name: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.titleBlue,
	},
	addressRow: { flexDirection: "row", alignItems: "center", gap: 10 },
	address: {
		fontSize: theme.fonts.font11,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	button: { marginBottom: 0, minHeight: 50 },
	secondary: { backgroundColor: "#F9F9F9" },
	pale: { opacity: 0.5 },
});
