import { expect, test, vi } from "vitest";
import { secure } from "./secure.native";

const keychain = vi.hoisted(() => new Map<string, string>());
vi.mock("expo-secure-store", () => ({
	AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 0,
	getItemAsync: async (key: string) => {
		const value = keychain.get(key) ?? null;
		if (value === "broken") throw new Error("Could not decrypt the value");
		return value;
	},
	setItemAsync: async (key: string, value: string) => keychain.set(key, value),
	deleteItemAsync: async (key: string) => keychain.delete(key),
}));

test("only this installation's session counts, and one that cannot be read is none", async () => {
	keychain.set("token", "of an earlier installation");
	expect(await secure.get("token")).toBeNull();
	expect(keychain.size).toBe(0);

	await secure.set("token", "ours");
	expect(await secure.get("token")).toBe("ours");
	keychain.set("token", "broken");
	expect(await secure.get("token")).toBeNull();
	await secure.remove("token");
	expect(await secure.get("token")).toBeNull();
});
