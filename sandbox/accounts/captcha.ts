import { randomBytes, randomInt } from "node:crypto";
import type { Call } from "../call.ts";
import type { World } from "../world.ts";

/** Digits as strokes in a box of 20 by 30. */
const strokes: Record<string, string> = {
	2: "M2 8Q2 1 10 1Q18 1 18 8Q18 14 2 29H18",
	3: "M3 3Q17-2 17 7Q17 14 8 14Q18 14 18 21Q18 32 2 27",
	4: "M14 29V1L1 21H19",
	5: "M17 1H4L3 13Q18 9 18 20Q18 31 2 28",
	6: "M15 1Q2 9 2 20Q2 29 10 29Q18 29 18 20Q18 12 10 12Q3 12 2 20",
	7: "M2 1H18L7 29",
	8: "M10 14Q3 13 3 7Q3 1 10 1Q17 1 17 7Q17 13 10 14Q1 15 1 22Q1 29 10 29Q19 29 19 22Q19 15 10 14",
	9: "M18 10Q18 18 10 18Q2 18 2 10Q2 1 10 1Q18 1 18 10Q18 20 6 29",
};

const drawnDigit = (digit: string, index: number) =>
	`<path d="${strokes[digit]}" transform="translate(${22 + index * 32} ${12 + randomInt(6)}) rotate(${randomInt(24) - 12} 10 15)"/>`;

async function draw(text: string): Promise<string> {
	const { default: sharp } = await import("sharp");
	const scratch = () =>
		`<path d="M0 ${randomInt(56)}Q80 ${randomInt(56)} 160 ${randomInt(56)}" stroke="#9FC3D9" stroke-width="1.5"/>`;
	const image = await sharp(
		Buffer.from(
			`<svg xmlns="http://www.w3.org/2000/svg" width="480" height="168" viewBox="0 0 160 56"><rect width="160" height="56" fill="#EEF6FA"/><g fill="none" stroke="#00315E" stroke-width="3.2" stroke-linecap="round" stroke-linejoin="round">${scratch()}${scratch()}${[...text].map(drawnDigit).join("")}${scratch()}</g></svg>`,
		),
	)
		.png({ palette: true })
		.toBuffer();
	return `data:image/png;base64,${image.toString("base64")}`;
}

/** What each picture says, by its identifier; the newest last. */
export const captchas = (world: World) =>
	world.keep("captchas", () => new Map<string, string>());

export async function newCaptcha(world: World) {
	const text = Array.from({ length: 4 }, () => randomInt(2, 10)).join("");
	const captcha_code = randomBytes(8).toString("hex");
	captchas(world).set(captcha_code, text);
	return { image: await draw(text), captcha_code };
}

/** Each picture counts for one try. */
export function passes({ world, body }: Call): boolean {
	const { captcha, captcha_code } = body ?? {};
	const text = captchas(world).get(captcha);
	captchas(world).delete(captcha);
	return text !== undefined && text === String(captcha_code).trim();
}
