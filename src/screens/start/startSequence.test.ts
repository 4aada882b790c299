import { beforeAll, expect, test, vi } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { device } from "../../platform/device";
import { firebase } from "../../platform/firebase";
import { permissions } from "../../platform/permissions";
import { push } from "../../platform/push";
import { stores } from "../../stores";
import { endSession } from "../../stores/endSession";
import { restartApp } from "../../stores/restartApp";
import { start } from "./startSequence";

beforeAll(connect);

vi.mock("../../platform/restart", () => ({ restart: async () => undefined }));

test.each([
	["a guest finds their cart again", "", "guest-1"],
	["whoever has signed in has a cart of their own", "500000001", undefined],
])("after the app's own restart %s", async (_, phone, cartId) => {
	const { pharmacy } = stores;
	pharmacy.setGuestCart({ cartId: "guest-1", items: [{ prd_id: "P-301" }] });
	await restartApp();
	pharmacy.forgetOrders();
	if (phone) await signIn(phone);
	await start(stores);
	expect(pharmacy.guestCart.cartId).toBe(cartId);

	// It comes back once.
	pharmacy.forgetOrders();
	await endSession(stores);
	await start(stores);
	expect(pharmacy.guestCart.cartId).toBeUndefined();
});

test("whoever signed out without a connection gets no more messages after the next start", async () => {
	const deleted = vi.spyOn(push, "deleteToken");
	deleted.mockRejectedValueOnce(new Error("offline"));
	await signIn();
	await endSession(stores);
	await start(stores);
	await expect.poll(() => deleted.mock.calls.length).toBe(2);
	await start(stores);
	expect(deleted).toHaveBeenCalledTimes(2);
});

test("a phone whose services never answer still starts, and still signs out", async () => {
	const never = () => new Promise<never>(() => {});
	vi.spyOn(device, "uniqueId").mockImplementation(never);
	vi.spyOn(firebase, "remoteValue").mockImplementation(never);
	vi.spyOn(permissions, "check").mockImplementation(never);
	vi.spyOn(push, "requestPermission").mockImplementation(never);
	vi.spyOn(push, "token").mockImplementation(never);
	vi.spyOn(push, "deleteToken").mockImplementation(never);

	await signIn();
	sandbox.controls.next("fcmRemove", { delay: 20_000 });
	expect(await start(stores)).toBe("ready");
	expect(stores.authentication.personalData?.fn).toBe("Sara");
	await endSession(stores);
	expect(await stores.authentication.validateToken).toBe(false);
}, 10_000);
