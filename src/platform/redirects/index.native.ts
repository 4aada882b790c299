/** The address at which a link ends. */
export async function finalAddress(link: string): Promise<string> {
	return (await fetch(link, { method: "HEAD" })).url;
}
