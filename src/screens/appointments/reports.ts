import dayjs from "dayjs";
import type {
	AppointmentRecord,
	AttachmentEntry,
} from "../../services/appointments";
import { PRODUCT_ID } from "../../utility/enums";
import { sameId } from "../../utility/sameId";

/** Which appointment a file goes to; that of a blood donor is found by its booking. */
export const addressedTo = ({
	apnt_id,
	ismulti,
	prd_id,
	patientDetails,
}: AppointmentRecord) => ({
	apnt_id,
	is_multi_patient: ismulti === true,
	bkd_id:
		prd_id === PRODUCT_ID.BLOOD_DONATION
			? patientDetails?.[0]?.bkg_id
			: undefined,
});

/** Addresses may be signed anew each time, behind the question mark. */
const fileOf = ({ url, link }: AttachmentEntry) =>
	(url || link || "").split("?")[0];

/** A visit can have brought several papers: each is one of its own. */
export const sameReport = (one: AttachmentEntry, other: AttachmentEntry) =>
	sameId(one.apnt_id, other.apnt_id) && fileOf(one) === fileOf(other);

/** As servers take it with a booking or a visit, always under one name for its address. */
export const shared = (
	reports: AttachmentEntry[],
	date_time = dayjs().locale("en").format("YYYY-MM-DD HH:mm"),
) =>
	reports.map(({ apnt_id, file_nme, url, link }) => ({
		apnt_id,
		file_nme,
		url: url || link,
		date_time,
	}));
