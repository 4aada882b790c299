import { expect, test, vi } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { stores } from "../../stores";
import { createAppointmentList } from "./list";

test("a list that did not come is asked for again after a change; one that stands stays", async () => {
	await connect();
	await signIn();
	const list = createAppointmentList(stores);
	const lose = () =>
		sandbox.controls.next("getAppointmentsList", { drop: true });
	async function failsAt(ask: () => unknown) {
		lose();
		await ask();
		await vi.waitFor(() =>
			expect(list).toMatchObject({ loading: false, failed: true }),
		);
	}
	await failsAt(list.begin);
	await failsAt(list.update);
	list.update();
	await vi.waitFor(() => expect(list.rows).not.toEqual([]));

	const { rows } = list;
	lose();
	expect(await list.update()).toBe(false);
	expect(list).toMatchObject({ rows, failed: false });

	await failsAt(list.renew);
	await failsAt(list.update);
});
