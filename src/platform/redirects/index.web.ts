import { sandboxGet } from "../sandbox";

/** The address at which a link ends; a page may not read that of a foreign one. */
export async function finalAddress(link: string): Promise<string> {
	const query = new URLSearchParams({ link });
	const { address } = await sandboxGet<{ address: string }>(
		`/geo/follow?${query}`,
	);
	return address;
}
