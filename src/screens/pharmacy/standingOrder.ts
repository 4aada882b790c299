import type { OrderId, PharmacyOrder } from "../../services/pharmacy";
import type { Stores } from "../../stores";
import { heard } from "../../stores/flow";
import { orderView } from "../../stores/pharmacyOrder";
import { sameId } from "../../utility/sameId";

const underWay = ["PharmacyCommonComponent", "Payment", "TrackingScreen"];

/**
 * The order under way that a prescription has become, if any. Where the answer to an
 * order never came, only the server can tell whether it stands. Fails when it does not tell.
 */
export async function standingOrder(
	{ pharmacy }: Stores,
	prescription: OrderId,
): Promise<PharmacyOrder | undefined> {
	for (let page = 1, pages = 1; page <= pages; page += 1) {
		const list = heard(
			await pharmacy.getPrescriptionList({
				limit: 10,
				page,
				filter: {},
				type: "new",
			}),
		);
		const row = list?.data?.find(({ prescription_id }) =>
			sameId(prescription_id, prescription),
		);
		if (row)
			return row.order_id && underWay.includes(orderView(row.status).to)
				? row
				: undefined;
		pages = list?.metaData?.total_pages ?? pages;
	}
	return undefined;
}
