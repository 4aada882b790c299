/*
 * Shows what belongs to a visit: its rating, outcomes, patients and files, all on sample records.
 * Rating keeps its whole course in its own state, from opening the dialog to having sent the
 * answer, while the outcomes get fixed data and empty callbacks. The records name their files
 * through paper, and the file parts share one actions object.
 */
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { AttachmentCell } from "../../components/files/AttachmentCell";
import {
	FileActionRow,
	FileChoice,
} from "../../components/files/FileActionRow";
import { createFileActions } from "../../components/files/fileActions";
import type { RatingOption } from "../../components/rating/RatingDoctor";
import { RatingModalView } from "../../components/rating/RatingModalView";
import { RatingView } from "../../components/rating/RatingView";
import { isRTL } from "../../platform/direction";
import { DetailsView } from "../../screens/appointments/details/DetailsView";
import { PatientDetailsView } from "../../screens/appointments/details/PatientDetailsView";
import { MedicationTask } from "../../screens/appointments/outcomes/MedicationTask";
import { Recommendations } from "../../screens/appointments/outcomes/Recommendations";
import type { AppointmentRecord } from "../../services/appointments";

const say = (ar: string, en: string) => (isRTL ? ar : en);
const nothing = () => undefined;
/**
 * Puts the name under /papers/ on the page's own origin. It needs the browser's global location,
 * and needs it already on import, because visit calls it at module level.
 */
const paper = (name: string) => `${location.origin}/papers/${name}`;

/**
 * The titles are settled once, on import, so a later change of direction would not reach them.
 */
const options: RatingOption[] = [
	{ id: 1, title: say("الالتزام بالموعد", "Punctuality") },
	{ id: 2, title: say("وضوح الشرح", "Explanation") },
	{ id: 3, title: say("حسن التعامل", "Kindness") },
];

function Rating() {
	const [open, setOpen] = useState(false);
	const [sent, setSent] = useState(false);
	const [stars, setStars] = useState(5);
	// Options are compared by identity. That works as long as the dialog hands back the objects it
	// was given, because options sits at module level and keeps them between renders. With 1 and 3
	// chosen, pressing 3 leaves 1, and pressing 2 gives 1, 3, 2.
	const [chosen, setChosen] = useState<RatingOption[]>([]);
	return (
		<View style={{ gap: 12 }}>
			<RatingView onRatingPress={() => setOpen(true)} />
			<RatingView isRated rating={4} onRatingPress={nothing} />
			<RatingModalView
				selectService={open}
				closeModal={() => {
					// Clearing sent along with open makes the next opening start with
					// feedbackGiven false. Stars and chosen options are kept.
					setOpen(false);
					setSent(false);
				}}
				feedbackGiven={sent}
				name={say("سارة", "Sara")}
				service_title={say("استشارة فيديو", "Video consultation")}
				selectedRating={stars}
				getSelectedStars={setStars}
				ratingList={options}
				selectedId={chosen}
				addId={(option) =>
					setChosen(
						chosen.includes(option)
							? chosen.filter((one) => one !== option)
							: [...chosen, option],
					)
				}
				commentSectionEnable
				onChangeText={nothing}
				submitRating={() => setSent(true)}
				navigateToMyAppointments={() => setOpen(false)}
			/>
		</View>
	);
}

/**
 * The sample covers different shapes of the same field. One referral is booked and the other
 * leaves booked out; desc is a list of titled values for the diagnosis but plain text for the
 * note; the attachments are one picture and one PDF. Cutting an entry removes a case from the
 * page.
 */
const Outcomes = () => (
	<Recommendations
		utid="1"
		prescription_count={3}
		prescriptionDetails={{ drugs: "Amoxicillin, Paracetamol" }}
		sick_leave_url={paper("sick-leave.pdf")}
		medicineDetails={{ med_report: paper("report.png") }}
		followup_slot={{ date: "05-01-2027", time: "10:30", days: 7 }}
		referel={[
			{
				title: say("علاج طبيعي", "Physiotherapy"),
				name: say("جلسات للظهر", "Sessions for the back"),
				prod_id: "ST02",
				count: 6,
				dis: say("جلسات", "sessions"),
			},
			{
				title: say("تحاليل", "Lab tests"),
				name: say("صورة دم كاملة", "Complete blood count"),
				prod_id: "ST04",
				count: 1,
				booked: true,
			},
		]}
		insurance_treatmentreferral={[
			{
				title: say("إحالة إلى طبيب", "Referral to a doctor"),
				type: "doctor",
				emp_name: say("د. ليلى حسن", "Dr Layla Hassan"),
				specilist_name: say("أمراض القلب", "Cardiology"),
			},
		]}
		renderModalContent={() => (
			<MedicationTask
				utid="1"
				medication={[
					{
						title: say("التشخيص", "Diagnosis"),
						desc: [
							{
								title: say("التهاب الحلق", "Sore throat"),
								value: [say("راحة وسوائل", "Rest and fluids")],
							},
						],
					},
					{
						title: say("ملاحظة", "Note"),
						desc: say("لا حساسية", "No allergies"),
					},
				]}
				attachments={[
					{ file_nme: "throat.png", link: paper("throat.png") },
					{ file_nme: "advice.pdf", link: paper("advice.pdf") },
				]}
			/>
		)}
		navigatePrescription={nothing}
		moveToViewDetails={nothing}
		folowUpMethod={nothing}
	/>
);

/**
 * Two sections use this record. One takes it as it is, the other a shallow copy with ismulti set,
 * so patientDetails is the same array in both and must not be changed in place. Note that status
 * is a number on the visit and a string on the patient.
 */
const visit: AppointmentRecord = {
	apnt_id: "7001",
	utid: "4",
	status: 2,
	reason: say("أشعر بالتعب منذ أسبوع", "Tired for a week"),
	addr: say("العليا، الرياض", "Al Olaya, Riyadh"),
	durg_history: [{ file_nme: "blood.png", link: paper("blood.png") }],
	patientDetails: [
		{
			name: say("سارة الحربي", "Sara Al-Harbi"),
			relation: say("أنا", "Myself"),
			bkd_id: "7001-1",
			status: "0",
			count_label: say("تحليلان وباقة", "2 tests and a package"),
			tests: [{ name: "Iron" }, { name: "Zinc" }],
		},
	],
};

/**
 * Created once, so the row, the choice and the button keep working with the same object across
 * renders. FileChoice gets no other link to them. The button passes an empty list to try the case
 * without files.
 */
const actions = createFileActions();
const Files = () => (
	<View style={{ gap: 16 }}>
		<AttachmentCell
			attachments={nothing}
			previousAppointmentList={[
				{ file_nme: "x-ray.png", url: paper("x-ray.png") },
				{ file_nme: "blood.pdf", url: paper("blood.pdf") },
			]}
		/>
		<FileActionRow
			actions={actions}
			urls={[paper("one.pdf"), paper("two.png")]}
		/>
		<FileChoice actions={actions} />
		<CommonButton
			title={say("لا ملفات", "No files")}
			primary={false}
			onPress={() => actions.viewOrChoose([])}
		/>
	</View>
);

export const visitSections: Record<string, () => ReactNode> = {
	"Rating of a visit": () => <Rating />,
	"Outcomes of a consultation": () => <Outcomes />,
	"Patient of a visit": () => <PatientDetailsView appointmentInfo={visit} />,
	"Patients of a cancelled visit": () => (
		<DetailsView listData={{ ...visit, ismulti: true }} />
	),
	"Files: attach, view, store, share": () => <Files />,
};
