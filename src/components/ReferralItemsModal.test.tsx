import { expect, test, vi } from "vitest";
import { draw, find, pass, press } from "../../tests/drawn";
import { ReferralItemsModal } from "./ReferralItemsModal";

test("what is available and chosen counts, whoever pays, in the order of the lists", () => {
	const onContinue = vi.fn();
	draw(
		<ReferralItemsModal
			isVisible
			coverlist={[
				{ id: "1", name: "Scan", price: "100", available: true },
				{ id: "2", name: "Gone", price: 70, isSelected: true },
			]}
			uncoverlist={[
				{
					id: "7",
					name: "Test",
					price: 1134.5,
					available: true,
					isSelected: true,
				},
			]}
			closeModel={() => undefined}
			onContinue={onContinue}
		/>,
	);
	pass(500);
	find("1,134.50");
	press("Select");
	find("1,234.50");
	press("Continue");
	expect(onContinue).toHaveBeenCalledWith(["1", "7"]);
});
