import { StyleSheet, View } from "react-native";
import { links } from "../platform/links";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { Glyph } from "./Glyph";
import { Sheet } from "./Sheet";

const kinds = [
	{ kind: "camera", glyph: "camera" },
	{ kind: "microphone", glyph: "microphone" },
	{ kind: "gallery", glyph: "photo" },
	{ kind: "storage", glyph: "folder-open-o" },
	{ kind: "bluetooth", glyph: "bluetooth" },
] as const;

type Kind = (typeof kinds)[number]["kind"];

/** For each kind: whether it is granted. One that is absent was not asked for. */
export interface PermissionModalProps extends Partial<Record<Kind, boolean>> {
	requiredPermissions?: boolean;
	/** Of a call, above which it lies. */
	videocall?: boolean;
	/** Accepted from callers: every notice stays open while a call is small. */
	attachmentcell?: boolean;
	onBackdropPress?: () => void;
	/** Whether `goToSetting` follows once the settings are open. */
	clickFN?: boolean;
	goToSetting?: () => void;
}

function titles(granted: PermissionModalProps): [string, string] | undefined {
	const { camera, microphone, gallery, storage } = granted;
	if (camera === false && microphone === false)
		return ["multiPermissionTitle", "multiPermission_subTitle"];
	return [camera, microphone, gallery, storage].includes(false)
		? ["singlePermissionTitle", "singlePermission_subTitle"]
		: undefined;
}

/** Says what a feature may not use yet, and opens the settings where that changes. */
export function PermissionModal(props: PermissionModalProps) {
	const { requiredPermissions = false, videocall } = props;

	async function openSettings() {
		await links.openSettings().catch(() => undefined);
		if (props.clickFN) props.goToSetting?.();
	}

	if (!requiredPermissions) return null;
	return (
		<Sheet
			visible
			place="center"
			duration={50}
			ofCall={videocall}
			closesBy={["backdrop"]}
			onClose={props.onBackdropPress}
			style={styles.card}
		>
			<CText accessibilityRole="header" style={styles.heading}>
				{getString("rqrd_permission")}
			</CText>
			{titles(props)?.map((key) => (
				<CText key={key} style={styles.text}>
					{getString(key)}
				</CText>
			))}
			<View style={styles.rows}>
				{kinds
					.filter(({ kind }) => props[kind] === false)
					.map(({ kind, glyph }) => (
						<View key={kind} style={styles.row}>
							<Glyph name={glyph} size={25} />
							<CText style={styles.kind}>{getString(kind)}</CText>
						</View>
					))}
			</View>
			<CommonButton
				title={getString("settingTitle")}
				onPress={openSettings}
				containerStyle={styles.button}
			/>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	card: { padding: 20 },
	heading: {
		fontSize: 20,
		lineHeight: 30,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		marginTop: 6,
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	rows: { marginVertical: 16, gap: 8 },
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		padding: 10,
		borderRadius: 10,
		backgroundColor: theme.colors.purple,
	},
	kind: { fontSize: 16, lineHeight: 24, color: theme.colors.titleBlue },
	button: { alignSelf: "stretch" },
});
