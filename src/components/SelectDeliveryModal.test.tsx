import { expect, test, vi } from "vitest";
import { draw, pass, press } from "../../tests/drawn";
import { SelectDeliveryModal } from "./SelectDeliveryModal";

test("medicines go the way that was chosen, and nowhere before", () => {
	const navigateMap = vi.fn();
	const options = [
		{ id: 0, icon: "", title: "Pick up" },
		{ id: 2, icon: "", title: "Courier" },
	];
	draw(
		<SelectDeliveryModal
			isVisible
			deliveryOptions={options}
			navigateMap={navigateMap}
			onClose={() => undefined}
		/>,
	);
	pass(1000);
	press("Continue");
	expect(navigateMap).not.toHaveBeenCalled();
	press("Courier");
	press("Pick up");
	pass(3000);
	press("Continue");
	expect(navigateMap).toHaveBeenCalledWith(options[0]);
});
