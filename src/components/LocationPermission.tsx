import { StyleSheet, View } from "react-native";
import { links } from "../platform/links";
import { useStores } from "../stores/context";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { IKON } from "./icons";
import { Sheet, type SheetProps } from "./Sheet";

const openSystemSettings = () => links.openSettings().catch(() => undefined);

/** Asks for the device's location, in the words of its three texts. */
const Prompt = ({
	texts: [title, message, button],
	onPress,
	...sheet
}: {
	texts: [title: string, message: string, button: string];
	onPress: () => void;
} & Pick<SheetProps, "visible" | "onClose">) => (
	<Sheet {...sheet}>
		<View style={styles.content}>
			<IKON name="MapIcon" width={85} height={85} />
			<CText
				accessibilityRole="header"
				fontFamily={theme.fontFamily.semiBold}
				style={styles.title}
			>
				{getString(title)}
			</CText>
			<CText style={styles.message}>{getString(message)}</CText>
			<CommonButton
				title={getString(button)}
				onPress={onPress}
				style={styles.button}
			/>
		</View>
	</Sheet>
);

export interface LocationPermissionProps {
	permissionGrant: boolean;
	dismissPermission: () => void;
	/** With it, the button does what the owner says. */
	isfromlink?: boolean;
	openSettings?: () => void;
}

/** Leads to the system settings, where the location can be allowed. */
export function LocationPermission({
	permissionGrant,
	dismissPermission,
	isfromlink,
	openSettings,
}: LocationPermissionProps) {
	const { talvo } = useStores();
	function enable() {
		if (isfromlink) return openSettings?.();
		openSystemSettings();
		talvo.updateLocationPermissionModal(false);
	}
	return (
		<Prompt
			visible={permissionGrant}
			onClose={dismissPermission}
			onPress={enable}
			texts={[
				"talvo_access_to_your_location",
				"enable_location_services_for_accurate_loc",
				"enable_location_access",
			]}
		/>
	);
}

/** The home's own prompt. Much of the app needs no location, so it can be put off. */
export function DashboardLocationPermission({
	permissionGrant,
	onClose,
}: {
	permissionGrant: boolean;
	onClose: () => void;
}) {
	return (
		<Prompt
			visible={permissionGrant}
			onClose={onClose}
			onPress={() => setTimeout(openSystemSettings, 1000)}
			texts={[
				"location_permission_title",
				"location_permission_message",
				"location_permission_button_txt",
			]}
		/>
	);
}

const styles = StyleSheet.create({
	content: { alignItems: "center", paddingHorizontal: 20, paddingBottom: 20 },
	title: {
		marginTop: 16,
		fontSize: theme.fonts.font15,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	message: {
		marginTop: 8,
		marginBottom: 24,
		marginHorizontal: 10,
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	button: { alignSelf: "stretch", minHeight: 50 },
});
