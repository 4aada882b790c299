/** Starts the app again from its entry; nothing in memory survives. */
export async function restart(): Promise<void> {
	location.reload();
}
