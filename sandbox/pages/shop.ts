import { shopItems } from "../features/pharmacy.ts";
import { page, safe } from "./frame.ts";

/**
 * The pharmacy's web shop. It shows where it delivers to and what the app says of the
 * cart; on the way home it hands over what a guest has in it.
 */
export const shop = (query: URLSearchParams) => {
	const language = query.get("lang");
	const t = (en: string, ar: string) => (language === "en" ? en : ar);
	const cart = query.get("is_cart") === "true";
	const items = Object.entries(shopItems).map(([id, { name, price }]) =>
		`<p><b>${safe(t(...name))}</b><br>${price.toFixed(2)} ${t("SAR", "ر.س")}</p>`.replace(
			"<p>",
			`<p id="${id}">`,
		),
	);
	const guest = safe(
		JSON.stringify({ type: "home", payload: { cartId: "guest-1", items: [] } }),
	);
	return page(
		language,
		t("Pharmacy", "الصيدلية"),
		`<main><h1>${cart ? t("Your cart", "سلة التسوق") : t("Pharmacy", "الصيدلية")}</h1>
<p>${safe(query.get("addr"))}</p>
${items.join("")}
<p id="said" dir="ltr"></p></main>
<button onclick='bridge({ type: "wishlist" })'>${t("My wish list", "قائمة أمنياتي")}</button>
<button class="quiet" onclick="bridge(${guest})">${t("Back to Talvo", "العودة إلى تالفو")}</button>
<script>
addEventListener("message", ({ data }) => {
	const told = typeof data === "string" ? data : JSON.stringify(data);
	if (/cart/.test(told)) document.getElementById("said").textContent = /token/.test(told) ? "" : told;
});
</script>`,
	);
};
