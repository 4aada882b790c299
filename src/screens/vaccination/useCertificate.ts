import { useNavigation } from "@react-navigation/native";
import { useRef, useState } from "react";
import type { AttachmentRecord } from "../../components/files/useUploads";
import { useLater } from "../../navigation/useLater";
import type { VaccineCertificate } from "../../services/vaccination";
import { useStores } from "../../stores/context";
import { TOAST_REF } from "../../utility/toastRef";

/** A certificate as it is written down, and its way to the server: once, and the page below shows it. */
export function useCertificate(
	of: Pick<VaccineCertificate, "rel_id" | "vac_id">,
	{
		desc: written = "",
		files: kept = [],
	}: { desc?: string; files?: AttachmentRecord[] } = {},
) {
	const { bookings } = useStores();
	const navigation = useNavigation();
	const later = useLater();
	const [desc, setDesc] = useState(written);
	const [files, setFiles] = useState(kept);
	const [uploading, setUploading] = useState(false);
	const [busy, setBusy] = useState(false);
	/** From the press until the page has gone: one certificate is saved once. */
	const sent = useRef(false);

	async function save(date: string, vac_center: string) {
		if (sent.current || uploading) return;
		sent.current = true;
		setBusy(true);
		const { error, message } = await bookings.addVaccineCertificate({
			...of,
			date,
			desc,
			vac_center,
			certificate: files.map(({ url, file_nme, date_time }) => ({
				url,
				file_nme,
				date_time,
			})),
		});
		TOAST_REF.ShowToastFunction(message, 2000);
		if (error) {
			sent.current = false;
			return setBusy(false);
		}
		// Whoever goes back sooner is to find it, too.
		bookings.refreshPage = true;
		later(1000, () => navigation.goBack());
	}

	return {
		desc,
		setDesc,
		files,
		setFiles,
		uploading,
		setUploading,
		busy,
		save,
	};
}
