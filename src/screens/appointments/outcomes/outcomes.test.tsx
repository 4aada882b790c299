import { expect, test, vi } from "vitest";
import { draw, press, text } from "../../../../tests/drawn";
import type { AppointmentPatient } from "../../../services/appointments";
import { Recommendations } from "./Recommendations";

const calls = {
	navigatePrescription: vi.fn(),
	moveToViewDetails: vi.fn(),
	folowUpMethod: vi.fn(),
};

function left(patient: AppointmentPatient, utid = "1") {
	draw(
		<Recommendations
			utid={utid}
			renderModalContent={() => null}
			{...calls}
			{...patient}
		/>,
	);
	return text();
}

const visit = { followup_slot: { date: "05-01-2027", time: "10:30", days: 0 } };

test.each<[string, AppointmentPatient, string, string?]>([
	["nothing", {}, ""],
	["another visit, of a therapist", visit, "", "2"],
	["medicines without a document", { prescription_count: 3 }, "Case report"],
	[
		"medicines with one",
		{ prescription_count: 2, prescription_url: "https://x.y/a.pdf" },
		"Case reportPrescription2 medicinesView",
	],
	[
		"a report alone",
		{ medicineDetails: { med_report: "https://x.y/r.pdf" } },
		"Case reportMedical reportView",
	],
	[
		"a service that is booked already",
		{ referel: [{ title: "Lab", name: "Blood", count: 1, booked: true }] },
		"Case reportLabBlood1Booked",
	],
])("a doctor has left %s", (_, patient, shown, utid) => {
	expect(left(patient, utid)).toBe(shown);
});

test("each thing leads on with what belongs to it", () => {
	const referral = { title: "Physiotherapy", prod_id: "ST02" };
	left({
		prescription_count: 1,
		prescriptionDetails: { drugs: "Amoxicillin" },
		referel: [referral],
		followup_slot: { ...visit.followup_slot, f_apnt_id: "77" },
	});
	press("View");
	press("Book now");
	press("Follow-up");
	expect(calls.navigatePrescription).toHaveBeenCalledOnce();
	expect(calls.moveToViewDetails).toHaveBeenCalledWith(referral);
	expect(calls.folowUpMethod).toHaveBeenCalledWith("77");
});
