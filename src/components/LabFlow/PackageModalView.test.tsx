import { expect, test } from "vitest";
import { draw, text } from "../../../tests/drawn";
import { PackageImageView } from "./PackageModalView";

test.each([
	[null, "150", "SAR150.00"],
	[0, 150, "0% OFFSAR150.00SAR99.50"],
	["20", 150, "20% OFFSAR150.00SAR99.50"],
])(
	"a package with the discount %s shows its prices",
	(discount, totalFee, shown) => {
		draw(
			<PackageImageView
				modalItem={{ pkg_id: "1", pkg_nm: "Hair", tst_count: 3 }}
				profileImage
				discountValue={{
					discount,
					totalFee,
					discountObj: { fee: "99.5", currency: "SAR" },
				}}
			/>,
		);
		expect(text().split(")").at(-1)).toBe(shown);
	},
);
