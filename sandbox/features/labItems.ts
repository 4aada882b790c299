import type { LabPackageOrTest } from "../../src/services/bookings";
import type { Call } from "../call.ts";
import { type LabPackage, testCategories } from "../care/labWork.ts";
import { type Item, picture } from "../care/products.ts";
import { currency, packageOf } from "./catalogue.ts";

const withinADay = (call: Call) =>
	call.text("Results within a day", "النتائج خلال يوم");

const URINE = "717";
const UNTOLD = "707";

/** A single test, as the catalogues for several people bring it. */
export const labTestOf = (call: Call, item: Item): LabPackageOrTest => ({
	tst_id: item.id,
	tst_nm: call.text(...item.name),
	fee: { val: item.price, tst_price: currency(call) },
	desc: call.text(...item.desc),
	tst_inst: item.prepare.map((words) => call.text(...words)),
	tat_text: withinADay(call),
	sample: call.text("Blood", "دم"),
	sample_obj:
		item.id === UNTOLD
			? {}
			: item.id === URINE
				? {
						img: picture(call, "tile-service-lab"),
						name: call.text("Urine", "بول"),
					}
				: {
						img: picture(call, "tile-service-blood"),
						name: call.text("Blood", "دم"),
					},
	ctgry: testCategories
		.filter(({ tests }) => tests.some(({ id }) => id === item.id))
		.map(({ id }) => id),
});

export const labPackageOf = (
	call: Call,
	item: LabPackage,
): LabPackageOrTest => {
	const { price: _, fee, tag_nm: __, ...known } = packageOf(call, item);
	return {
		...known,
		tags: item.tags,
		addl_tst_nm: known.add_inc_test,
		...(item.tells === "where it starts"
			? { price: item.price }
			: item.tells !== "nothing" && { fee }),
	};
};
