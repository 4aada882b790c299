import { cbc } from "@noble/ciphers/aes.js";
import { md5 } from "@noble/hashes/legacy.js";

const bytes = (text: string) =>
	Uint8Array.from(text, (letter) => letter.charCodeAt(0));

/**
 * Opens a text enciphered with a passphrase in OpenSSL's salted form: an
 * eight-byte header, an eight-byte salt, then AES-256-CBC.
 */
export function decipher(enciphered: string, passphrase: string): string {
	const data = bytes(atob(enciphered));
	const salt = data.subarray(8, 16);
	const secret = bytes(passphrase);

	let derived = new Uint8Array();
	let block = new Uint8Array();
	while (derived.length < 48) {
		block = md5(
			Uint8Array.of(...block, ...secret, ...salt),
		) as Uint8Array<ArrayBuffer>;
		derived = Uint8Array.of(...derived, ...block);
	}
	const clear = cbc(derived.subarray(0, 32), derived.subarray(32, 48)).decrypt(
		data.subarray(16),
	);
	return new TextDecoder().decode(clear);
}
