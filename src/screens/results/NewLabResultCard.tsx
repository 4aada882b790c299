import { CardButton } from "../../components/CardButton";
import { FileActionRow } from "../../components/files/FileActionRow";
import type { FileActions } from "../../components/files/fileActions";
import { ReportCard } from "../../components/records/ReportCard";
import { Turnaround } from "../../components/records/Turnaround";
import type { LabResultRecord } from "../../services/family";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import type { bookingActions } from "../appointments/cardBookings";
import { isFilled } from "./parts";

/** A visit of or to a lab, with what it has brought so far. */
export function NewLabResultCard({
	item,
	bookings,
	files,
	onView,
	onDetails,
}: {
	item: LabResultRecord;
	bookings: ReturnType<typeof bookingActions>;
	files: FileActions;
	onView: () => void;
	onDetails: () => void;
}) {
	const { hp_img, hp_name, apnt_info, results } = item;
	// The roads from here are those of the lab's own appointment.
	const visit = { ...item, utid: USER_TYPE.LAB };
	return (
		<ReportCard
			record={{ img: hp_img, name: hp_name, apnt_info }}
			onDetails={onDetails}
		>
			<Turnaround of={item.tat} />
			{item.is_follow_up && (
				<CardButton
					tall
					icon="followUpIcon"
					title={item.follow_up_lbl ?? ""}
					onPress={() => bookings.BookfollowUp(visit)}
				/>
			)}
			{isFilled(item.read_result) && (
				<CardButton
					tall
					outlined
					title={getString("review_result") || "Review result"}
					onPress={() => bookings.readResult(visit)}
				/>
			)}
			{item.resultwithdoctor && (
				<CardButton
					tall
					title={item.rd_rslt_lbl ?? ""}
					onPress={() => bookings.readresultdoctor(visit)}
				/>
			)}
			{results && (
				<FileActionRow
					actions={files}
					urls={results.url ?? []}
					onView={onView}
					about={item.hp_name}
				/>
			)}
		</ReportCard>
	);
}
