import { expect, test, vi } from "vitest";
import { heard, once } from "./flow";

test("after a lost answer nothing is sent that may be there, but for what was corrected since", async () => {
	const keepOnce = once();
	const send = vi.fn(async () => ({ error: true, unanswered: true }));
	const find = vi.fn(async () => heard(await send.mock.results[0]?.value));
	const keep = (name: string) => keepOnce(send, find, { name });

	await keep("Hme");
	await keep("Hme");
	expect(send).toHaveBeenCalledOnce();
	await keep("Home");
	expect(send).toHaveBeenCalledTimes(2);

	// Who is refused the list can tell no more, and is not kept from another try.
	find.mockImplementation(async () => heard({ error: true }));
	await keep("Home");
	expect(send).toHaveBeenCalledTimes(3);
	find.mockImplementation(async () => true);
	expect(await keep("Home")).toMatchObject({ error: false, found: true });
	expect(send).toHaveBeenCalledTimes(3);
});

test("what may be there is not forgotten with the session, and a failed look says so itself", async () => {
	const lost = { error: true, unanswered: true, message: "Lost" };
	const refused = { error: true, message: "Sign in again" };
	const send = vi.fn().mockResolvedValue(refused).mockResolvedValueOnce(lost);
	const answers = [lost, { ...lost, message: "Offline" }, refused];
	const find = async () =>
		heard(answers.shift() ?? { error: false, response: 7 });
	const bookOnce = once<number>();
	const press = () => bookOnce(send, find);

	expect(await press()).toMatchObject(lost);
	expect(await press()).toMatchObject({ error: true, message: "Offline" });
	expect(send).toHaveBeenCalledOnce();
	expect(await press()).toMatchObject(refused);
	expect(await press()).toMatchObject({ error: false, found: 7 });
	expect(send).toHaveBeenCalledTimes(2);
});
