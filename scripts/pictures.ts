// Draws the app's pictures from their sources beside this file: node scripts/pictures.ts [name …]
import { mkdirSync, writeFileSync } from "node:fs";
import { crc32, deflateSync } from "node:zlib";
import { chromium } from "playwright-core";
import sharp from "sharp";
import { findBrowser } from "./browser.ts";
import { appIcons } from "./pictures/appIcons.ts";
import { grounds } from "./pictures/grounds.ts";
import { moving } from "./pictures/moving.ts";
import { notices } from "./pictures/notices.ts";
import { onboarding } from "./pictures/onboarding.ts";
import type { Picture, Pictures } from "./pictures/picture.ts";
import { portraits } from "./pictures/portraits.ts";

const pictures: Pictures = {
	...portraits,
	...notices,
	...grounds,
	...onboarding,
	...moving,
	...appIcons,
};

const folder = new URL("../src/assets/images/", import.meta.url);
mkdirSync(folder, { recursive: true });

const browser = await chromium.launch({ executablePath: findBrowser() });

async function render(
	svg: string,
	[width, height]: Picture["size"],
	scale = 2,
) {
	const page = await browser.newPage({
		viewport: { width, height },
		deviceScaleFactor: scale,
	});
	await page.setContent(
		`<body style="margin:0"><svg style="display:block" xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${svg}</svg>`,
	);
	const image = await page.screenshot({ omitBackground: true });
	await page.close();
	return image;
}

function chunk(type: string, data: Buffer) {
	const body = Buffer.concat([Buffer.from(type, "latin1"), data]);
	const whole = Buffer.alloc(body.length + 8);
	whole.writeUInt32BE(data.length);
	body.copy(whole, 4);
	whole.writeUInt32BE(crc32(body), body.length + 4);
	return whole;
}

const numbers = (...values: [bytes: number, value: number][]) => {
	const data = Buffer.alloc(values.reduce((sum, [bytes]) => sum + bytes, 0));
	let place = 0;
	for (const [bytes, value] of values) {
		data.writeUIntBE(value, place, bytes);
		place += bytes;
	}
	return data;
};

/** A PNG that moves; a viewer that cannot play it shows its first frame. */
async function animatedPng(frames: Buffer[], milliseconds: number) {
	// All frames go through one palette, so they are reduced as one tall picture.
	const tall = await sharp(frames, { join: { across: 1 } })
		.png({ palette: true, colours: 200, dither: 0 })
		.toBuffer();
	const { data, info } = await sharp(tall)
		.ensureAlpha()
		.raw()
		.toBuffer({ resolveWithObject: true });
	const width = info.width;
	const height = info.height / frames.length;
	const palette = new Map<number, number>();
	const indexed = Buffer.alloc((width + 1) * info.height);
	for (let y = 0; y < info.height; y++) {
		for (let x = 0; x < width; x++) {
			const colour = data.readUInt32BE((y * width + x) * 4);
			let index = palette.get(colour);
			if (index === undefined) {
				index = palette.size;
				palette.set(colour, index);
			}
			indexed[y * (width + 1) + x + 1] = index;
		}
	}
	const colours = [...palette.keys()];
	let order = 0;
	const parts = [
		Buffer.from("89504e470d0a1a0a", "hex"),
		chunk("IHDR", numbers([4, width], [4, height], [1, 8], [1, 3], [3, 0])),
		chunk("acTL", numbers([4, frames.length], [4, 0])),
		chunk("PLTE", Buffer.concat(colours.map((c) => numbers([3, c >>> 8])))),
		chunk("tRNS", Buffer.from(colours.map((c) => c & 255))),
	];
	const row = width + 1;
	const rowOf = (frame: number, y: number) =>
		indexed.subarray(
			(frame * height + y) * row,
			(frame * height + y + 1) * row,
		);
	frames.forEach((_, i) => {
		// A frame holds the rows from the first to the last that changed.
		let top = 0;
		let end = height;
		if (i > 0) {
			const same = (y: number) => rowOf(i, y).equals(rowOf(i - 1, y));
			while (top < height - 1 && same(top)) top++;
			while (end > top + 1 && same(end - 1)) end--;
		}
		parts.push(
			chunk(
				"fcTL",
				numbers(
					[4, order++],
					[4, width],
					[4, end - top],
					[4, 0],
					[4, top],
					[2, milliseconds],
					[2, 1000],
					[2, 0],
				),
			),
		);
		const pixels = deflateSync(
			indexed.subarray((i * height + top) * row, (i * height + end) * row),
			{ level: 9 },
		);
		parts.push(
			i === 0
				? chunk("IDAT", pixels)
				: chunk("fdAT", Buffer.concat([numbers([4, order++]), pixels])),
		);
	});
	return Buffer.concat([...parts, chunk("IEND", Buffer.alloc(0))]);
}

async function draw(name: string, picture: Pictures[string]) {
	const { size, scale, svg = "", frames } = picture;
	if (!frames) {
		const image = sharp(await render(svg, size, scale));
		return name.endsWith(".jpg")
			? image
					.flatten({ background: "#fff" })
					.jpeg({ quality: 82, mozjpeg: true })
					.toBuffer()
			: image
					.png({
						// A palette shows bands on an icon as large as a shop's.
						palette: !name.startsWith("app/"),
						quality: 92,
						effort: 10,
					})
					.toBuffer();
	}
	const images: Buffer[] = [];
	for (let i = 0; i < frames.count; i++)
		images.push(await render(frames.draw(i / frames.count), size, scale));
	return name.endsWith(".gif")
		? sharp(images, { join: { animated: true } })
				.gif({ delay: frames.milliseconds, loop: 0, effort: 10 })
				.toBuffer()
		: animatedPng(images, frames.milliseconds);
}

const asked = process.argv.slice(2);
for (const [name, picture] of Object.entries(pictures)) {
	if (asked.length && !asked.some((part) => name.includes(part))) continue;
	const file = await draw(name, picture);
	mkdirSync(new URL(".", new URL(name, folder)), { recursive: true });
	writeFileSync(new URL(name, folder), file);
	console.log(name, `${(file.length / 1024).toFixed(1)} KB`);
}
await browser.close();
