import type { RefObject } from "react";
import type { View } from "react-native";
import { record } from "../sandbox";
import { handOn } from "./browserFile";

/** Draws a part of the page; letters come in the system's own face. */
async function draw(node: HTMLElement): Promise<Blob | null> {
	const { width, height } = node.getBoundingClientRect();
	const rules = [...document.styleSheets]
		.flatMap((sheet) => [...sheet.cssRules])
		.map(({ cssText }) => cssText)
		.filter((rule) => !rule.startsWith("@font-face"));
	const page = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><foreignObject width="100%" height="100%"><style><![CDATA[${rules.join("")}]]></style><div xmlns="http://www.w3.org/1999/xhtml" dir="${document.documentElement.dir}">${new XMLSerializer().serializeToString(node)}</div></foreignObject></svg>`;
	const image = new Image();
	image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(page)}`;
	await image.decode();
	const canvas = document.createElement("canvas");
	Object.assign(canvas, { width, height });
	const context = canvas.getContext("2d");
	if (context) {
		context.fillStyle = "#ffffff";
		context.fillRect(0, 0, width, height);
		context.drawImage(image, 0, 0);
	}
	return new Promise((done) => canvas.toBlob(done, "image/jpeg", 0.8));
}

export async function sharePicture(
	view: RefObject<View | null>,
	title: string,
) {
	const picture = await draw(view.current as unknown as HTMLElement);
	if (!picture) throw new Error("The picture could not be drawn");
	record("share", { title, type: picture.type, size: picture.size });
	await handOn(new File([picture], "talvo.jpg", { type: picture.type }), title);
}
