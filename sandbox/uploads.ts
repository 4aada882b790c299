import type { IncomingMessage } from "node:http";
import busboy from "busboy";

export interface StoredFile {
	filename: string;
	type: string;
	content: Buffer;
	/** Only its beginning was kept. */
	tooLarge?: boolean;
}

/** The files of a multipart form, from the parts named "filename". */
export function readFiles(request: IncomingMessage): Promise<StoredFile[]> {
	return new Promise((resolve, reject) => {
		const files: StoredFile[] = [];
		const form = busboy({
			headers: request.headers,
			// Arabic names of files.
			defParamCharset: "utf8",
			limits: { fileSize: 20 * 1024 * 1024 },
		});
		form.on("file", (part, stream, { filename, mimeType }) => {
			const chunks: Buffer[] = [];
			stream.on("data", (chunk) => chunks.push(chunk));
			stream.on("end", () => {
				if (part === "filename") {
					files.push({
						filename: filename ?? part,
						type: mimeType,
						content: Buffer.concat(chunks),
						tooLarge: stream.truncated,
					});
				}
			});
		});
		form.on("close", () => resolve(files));
		form.on("error", reject);
		request.pipe(form);
	});
}
