import { Call } from "../call.ts";
import { remindersOf } from "../features/prescribed.ts";
import type { World } from "../world.ts";
import { page } from "./frame.ts";

/** When which medicine is to be taken; the app hands over whose they are. */
export const reminder = (query: URLSearchParams, world: World) => {
	const language = query.get("lang");
	const call = new Call({
		world,
		headers: {
			lang: language === "en" ? "0" : "1",
			authorization: query.get("token") ?? "",
		},
		query,
		body: undefined,
		origin: "",
		id: undefined,
	});
	const t = call.text.bind(call);
	const medicines = call.guest ? remindersOf(call) : [];
	return page(
		language,
		t("Your medicines", "أدويتك"),
		`<main><h1>${t("Your medicines", "أدويتك")}</h1>
<p>${
			medicines.length
				? t("We remind you when it is time.", "نذكّرك عندما يحين الوقت.")
				: t(
						"There is no reminder yet. You can set one at each medicine of a prescription.",
						"لا يوجد تذكير بعد. يمكنك ضبط تذكير لكل دواء في وصفاتك.",
					)
		}</p>
${medicines
	.map(
		({ name, at }) =>
			`<p style="padding:14px;border-radius:12px;background:#f1f9ff"><b style="color:#02204b">${name}</b><br>${at}</p>`,
	)
	.join("")}</main>
<button onclick='bridge({ type: "home", action: "home" })'>${t("Done", "تم")}</button>`,
	);
};
