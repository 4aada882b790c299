/** A browser saves a file where it cannot hand it on. */
export async function handOn(file: File, title?: string): Promise<void> {
	if (navigator.canShare?.({ files: [file] }))
		return navigator.share({ title, files: [file] });
	const link = document.createElement("a");
	link.href = URL.createObjectURL(file);
	link.download = file.name;
	link.click();
	// The browser reads the address after the click has returned.
	setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
