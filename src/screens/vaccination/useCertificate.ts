import { useNavigation } from "@react-navigation/native";
import { useRef, useState } from "react";
import type { AttachmentRecord } from "../../components/files/useUploads";
import { useLater } from "../../navigation/useLater";
import { useStay } from "../../navigation/useStay";
import type { VaccineCertificate } from "../../services/vaccination";
import { useStores } from "../../stores/context";
import { useDraft } from "../../stores/useDraft";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

interface Written {
	date: string;
	centre: string;
	desc: string;
	files: AttachmentRecord[];
}

/** What is still missing of a certificate, in words for whoever writes it. */
export const missingOf = ({ date, centre, files }: Written) => ({
	centre: centre
		? undefined
		: getString("entr_vccn_cntr") || "Please enter name of vaccination center",
	date: date
		? undefined
		: getString("slct_dt_vccn") || "Please select date of vaccination",
	files: files.length
		? undefined
		: getString("upld_vccn_certificate") ||
			"Please upload vaccination certificate",
});

/**
 * A certificate as it is written down, and its way to the server: once, and the page
 * below shows it. For an `observer`: what an ended session kept from being saved comes back.
 */
export function useCertificate(
	{ rel_id, vac_id }: Pick<VaccineCertificate, "rel_id" | "vac_id">,
	begin?: () => Written,
) {
	const { bookings } = useStores();
	const navigation = useNavigation();
	const later = useLater();
	const stay = useStay();
	const [written, setWritten] = useDraft<Written>(
		`certificate ${rel_id} ${vac_id}`,
		begin ?? (() => ({ date: "", centre: "", desc: "", files: [] })),
	);
	const [uploading, setUploading] = useState(false);
	const [busy, setBusy] = useState(false);
	/** From the press until the page has gone: one certificate is saved once. */
	const sent = useRef(false);

	async function save() {
		if (sent.current || uploading) return;
		sent.current = true;
		setBusy(true);
		const { date, centre, desc, files } = written;
		const { error, message } = await stay(
			bookings.addVaccineCertificate({
				rel_id,
				vac_id,
				date,
				desc,
				vac_center: centre,
				certificate: files.map(({ url, file_nme, date_time }) => ({
					url,
					file_nme,
					date_time,
				})),
			}),
		);
		TOAST_REF.ShowToastFunction(message, 2000);
		if (error) {
			sent.current = false;
			return setBusy(false);
		}
		later(1000, () => navigation.goBack());
	}

	return {
		written,
		/** An upload may end after something else was written. */
		write: (part: Partial<Written>) =>
			setWritten((before) => ({ ...before, ...part })),
		uploading,
		setUploading,
		busy,
		save,
	};
}
