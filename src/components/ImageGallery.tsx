import { useRef, useState } from "react";
import { Platform, Pressable, StyleSheet, View } from "react-native";
import {
	attachments,
	type PickedDocument,
	type PickedPicture,
} from "../platform/attachments";
import type { Capture } from "../platform/camera";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { TOAST_REF } from "../utility/toastRef";
import { CameraFile } from "./CameraFile";
import { CText } from "./CText";
import { type IconProps, IKON } from "./icons";
import { closingBy, Sheet } from "./Sheet";

type Source = "gallery" | "cam";

export interface ImageGalleryProps {
	/** A tile for a PDF document, in place of the one that deletes the picture. */
	doctument?: boolean;
	disableMultipleOption?: boolean;
	inVideo?: boolean;
	/** A wide tile for a record of the medical file, with its label. */
	showTalvoMedical?: boolean;
	title?: string;
	/** Asked first; the owner tells people what is missing. */
	devicePermissionCheck: (kind: Source) => unknown;
	imageDetails: (picked: PickedPicture[] | PickedPicture | Capture) => void;
	reportDetails?: (document: PickedDocument) => void;
	deleteImage?: () => void;
	uploadFromTalvo?: () => void;
	/** Whether the app's own camera lies over everything. */
	cameraOpen: (open: boolean) => void;
	onBackdropPress?: () => void;
	backButtonPress: () => void;
	modalFalse: () => void;
}

const MOST_PICTURES = 5;

/** A running call holds the camera on iOS, and a browser has no camera page of its own. */
const needsOwnCamera = (inVideo?: boolean) =>
	Platform.OS === "web" || (Platform.OS === "ios" && inVideo);

/** Where an attachment comes from. The owner uploads what it is given, and removes the sheet. */
export function ImageGallery(props: ImageGalleryProps) {
	const [cameraFile, setCameraFile] = useState(false);

	function showCamera(open: boolean) {
		setCameraFile(open);
		props.cameraOpen(open);
	}

	async function editProfileImage(kind: Source) {
		if (!(await props.devicePermissionCheck(kind))) return;
		if (kind === "cam") {
			if (needsOwnCamera(props.inVideo)) return showCamera(true);
			const picture = await attachments.takePicture();
			if (picture) props.imageDetails(picture);
			return;
		}
		const single = props.disableMultipleOption === true;
		const pictures = await attachments.choosePictures(!single);
		if (pictures.length > MOST_PICTURES)
			TOAST_REF.ShowToastFunction(getString("max_image_error"), 5000, "middle");
		else if (pictures[0]) props.imageDetails(single ? pictures[0] : pictures);
	}

	async function uploadDoc() {
		const document = await attachments.chooseDocument("application/pdf");
		if (document) props.reportDetails?.(document);
	}

	/** A source that is not to be had counts as a change of mind; a double tap opens one. */
	const asking = useRef(false);
	const quietly = (action: () => Promise<void>) => async () => {
		if (asking.current) return;
		asking.current = true;
		await action().catch(() => undefined);
		asking.current = false;
	};

	if (cameraFile)
		return (
			<Sheet
				visible
				place="full"
				{...closingBy({ back: () => showCamera(false) })}
			>
				<CameraFile
					backButton={() => showCamera(false)}
					cameraResponse={(capture) => {
						showCamera(false);
						props.imageDetails(capture);
					}}
				/>
			</Sheet>
		);
	return (
		<Sheet
			visible
			duration={400}
			backdropColor="rgba(0, 0, 0, 0.5)"
			{...closingBy({
				swipe: props.modalFalse,
				back: props.backButtonPress,
				backdrop: props.onBackdropPress,
			})}
		>
			<View style={styles.content}>
				<View style={styles.row}>
					<Tile
						name="GalleryIcon"
						label={getString("gallery")}
						onPress={quietly(() => editProfileImage("gallery"))}
					/>
					<Tile
						name="CameraIcon"
						label={getString("take_photo")}
						onPress={quietly(() => editProfileImage("cam"))}
					/>
					{props.doctument ? (
						<Tile
							name="PdfIconBlack"
							fill={undefined}
							label={getString("documnt")}
							onPress={quietly(uploadDoc)}
						/>
					) : (
						<Tile
							name="BinIcon"
							height={29}
							label={getString("delete")}
							onPress={props.deleteImage}
						/>
					)}
				</View>
				{props.showTalvoMedical && (
					<View style={styles.row}>
						<Tile
							name="bottomTabPatientIcon"
							height={29}
							stroke={theme.colors.primary}
							strokeWidth={0.3}
							label={props.title}
							onPress={props.uploadFromTalvo}
						/>
					</View>
				)}
			</View>
		</Sheet>
	);
}

function Tile({
	label,
	onPress,
	...icon
}: IconProps & { label?: string; onPress?: () => void }) {
	return (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
		>
			<IKON width={25} height={25} fill={theme.colors.primary} {...icon} />
			<CText numberOfLines={1} style={styles.label}>
				{label}
			</CText>
		</Pressable>
	);
}

const styles = StyleSheet.create({
	content: { gap: 12, paddingHorizontal: 15, paddingBottom: 24 },
	row: { flexDirection: "row", gap: 12 },
	tile: {
		flex: 1,
		minHeight: 88,
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		borderRadius: 12,
		backgroundColor: theme.colors.skyBlue,
	},
	pressed: { opacity: 0.7 },
	label: {
		fontSize: theme.fonts.font11,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
});
