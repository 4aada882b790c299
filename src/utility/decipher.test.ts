import { expect, test } from "vitest";
import { decipher } from "./decipher";

// Made with: openssl enc -aes-256-cbc -md md5 -salt -pass pass:…
const passphrase = "abcdefghijklmnopqrstuvwxyz012345";
const enciphered =
	"U2FsdGVkX18p8SDZ8MXOZsjtiRtxb6vpOwdeQc3vV1xh1pLtgOc9254UO/S1nLkP";

test("opens what the server enciphered, and nothing with another passphrase", () => {
	expect(decipher(enciphered, passphrase)).toBe("pk.map-key-for-tests");
	expect(() => decipher(enciphered, "another")).toThrow();
});
