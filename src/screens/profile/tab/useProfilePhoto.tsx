import { type ReactNode, useState } from "react";
import { useSources } from "../../../components/files/useSources";
import { Loader } from "../../../components/ModalLoader";
import type { PickedPicture } from "../../../platform/attachments";
import type { Capture } from "../../../platform/camera";
import { UploadImage } from "../../../services/shared";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";

const say = (text?: string) =>
	TOAST_REF.ShowToastFunction(text || getString("smethngwrng"), 2000);

/** The holder's own photo: taken, chosen or deleted. `sheets` stands somewhere on the page. */
export function useProfilePhoto() {
	const { authentication } = useStores();
	const [busy, setBusy] = useState(false);
	const sources = useSources({
		disableMultipleOption: true,
		imageDetails(picked) {
			const [picture] = [picked].flat();
			if (picture) uploadProfilePhoto(picture);
		},
		deleteImage: removeProfilePhoto,
	});

	/** Shows the photo while it is being saved; one that is not saved gives way to the old one. */
	async function replace(
		shown: string,
		save: () => Promise<{ error: boolean; message?: string; img?: string }>,
	) {
		const { personalData: holder, profileImage: before } = authentication;
		if (!holder || busy) return;
		sources.close();
		setBusy(true);
		authentication.profileImage = shown;
		const { error, message, img } = await save().catch(() => ({
			error: true,
			message: "",
			img: undefined,
		}));
		setBusy(false);
		// Nobody else may get it.
		if (authentication.personalData?.uid !== holder.uid) return;
		if (error) authentication.profileImage = before;
		else if (authentication.personalData) {
			authentication.profileImage = shown && (img ?? shown);
			authentication.personalData.img = img;
		}
		say(message);
	}

	async function keep(img: string, name?: string) {
		const answer = await authentication.addImage({
			img,
			type: "img",
			name,
			rel_id: authentication.personalData?.rel_id,
		});
		return { ...answer, img };
	}

	function uploadProfilePhoto(picked: PickedPicture | Capture) {
		const uri = "uri" in picked ? picked.uri : picked.path;
		const name = ("filename" in picked && picked.filename) || "camImg.jpg";
		return replace(uri, async () => {
			const { status, data } = await UploadImage({
				uri,
				type: "image/jpeg",
				name,
			});
			const [file] = data.data ?? [];
			return status === 200 && data.status === "success" && file
				? keep(file.url, file.filename)
				: { error: true, message: data.message };
		});
	}

	function removeProfilePhoto() {
		if ((authentication.personalData?.img ?? "").length > 2)
			replace("", () => keep(""));
		else sources.close();
	}

	const sheets: ReactNode = (
		<>
			{sources.sheets}
			<Loader loading={busy} />
		</>
	);
	return { change: sources.open, sheets };
}
