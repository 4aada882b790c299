import * as DocumentPicker from "expo-document-picker";
import * as ImagePicker from "expo-image-picker";

export interface PickedPicture {
	path: string;
	filename?: string;
	mime?: string;
	width: number;
	height: number;
	size?: number;
}

export interface PickedDocument {
	uri: string;
	type: string;
	name: string;
}

const picture = (asset: ImagePicker.ImagePickerAsset): PickedPicture => ({
	path: asset.uri,
	filename: asset.fileName ?? undefined,
	mime: asset.mimeType,
	width: asset.width,
	height: asset.height,
	size: asset.fileSize,
});

// A photo at full quality takes minutes to send over a weak connection.
const options = {
	mediaTypes: "images",
	quality: 0.8,
} satisfies ImagePicker.ImagePickerOptions;

/** Files that people add from their device. Nothing comes back when they change their mind. */
export const attachments = {
	async takePicture(): Promise<PickedPicture | undefined> {
		const { assets } = await ImagePicker.launchCameraAsync(options);
		return assets?.[0] && picture(assets[0]);
	},
	async choosePictures(multiple: boolean): Promise<PickedPicture[]> {
		const { assets } = await ImagePicker.launchImageLibraryAsync({
			...options,
			allowsMultipleSelection: multiple,
		});
		return (assets ?? []).map(picture);
	},
	async chooseDocument(type: string): Promise<PickedDocument | undefined> {
		const { assets } = await DocumentPicker.getDocumentAsync({ type });
		const [asset] = assets ?? [];
		return (
			asset && {
				uri: asset.uri,
				type: asset.mimeType ?? type,
				name: asset.name,
			}
		);
	},
};
