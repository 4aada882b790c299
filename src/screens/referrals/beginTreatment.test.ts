import { expect, test } from "vitest";
import { stores } from "../../stores";
import { beginTreatment } from "./beginTreatment";

const { bookings } = stores;
const both = { multisession_flow: true, singleSession_flow: true };

// The service that is searched for, by the provider and by how the product is sold.
test.each([
	["2", { stid: "ST0" }, 2],
	["2", both, 13],
	["3", { stid: "ST0" }, 3],
	["3", both, 3],
	["3", { multisession_flow: true }, 12],
	["4", {}, 5],
])(
	"of provider %s, sold as %j, service %i is booked",
	(utid, sold, service) => {
		// Left over from another referral.
		Object.assign(bookings, {
			isForInsuranceReferal: true,
			refferalId: "5501",
			selectedReferalList: ["61"],
			_tasks: ["999"],
		});
		beginTreatment(stores, {
			req: { apnt_id: "700001", utid, prod_id: "P" },
			referral: { task_ids: ["902"], tests_obj: { 701: 1 }, travel_cert: 1 },
			patient: { rel_id: "2" },
			product: { prd_id: "P", utid, booking_steps: 4, ...sold },
		});
		expect(bookings).toMatchObject({
			service,
			productId: "P",
			isForInsuranceReferal: false,
			refferalId: "",
			selectedReferalList: [],
			_referalAppId: "700001",
			selectedPatientInfo: { rel_id: "2" },
			serviceUsed: { booking_steps: 4 },
			_tasks: utid === "3" ? ["902"] : undefined,
			testReq: utid === "4" ? { 701: 1 } : expect.anything(),
			isreferalTravelNeeded: utid === "4",
		});
	},
);
