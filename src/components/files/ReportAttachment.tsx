import type { AttachmentEntry } from "../../services/appointments";
import { FileTile } from "./FileTile";

interface ReportAttachmentProps {
	item: AttachmentEntry;
	upcoming?: boolean;
	deleteAttachment?: () => void;
	isFromMyReports?: boolean;
	downloadMedicalReport?: () => void;
	/** It stands in a sheet, which closes before the file opens. */
	newApptDetail?: boolean;
	closeModal?: () => void;
}

/** A file that came with a booking; one without an address is not there. */
export function ReportAttachment({
	item,
	upcoming,
	deleteAttachment,
	isFromMyReports,
	downloadMedicalReport,
	newApptDetail,
	closeModal,
}: ReportAttachmentProps) {
	if (!item.link) return null;
	return (
		<FileTile
			name={item.filename || item.file_nme || "unknown"}
			url={item.link}
			onPress={
				isFromMyReports
					? downloadMedicalReport
					: newApptDetail
						? closeModal
						: undefined
			}
			onDelete={upcoming ? () => deleteAttachment?.() : undefined}
		/>
	);
}
