import { shopItems } from "../features/pharmacy.ts";
import { page, safe } from "./frame.ts";

/**
 * The pharmacy's web shop. Whoever is signed in has their cart on the server, which the
 * page reads once the app has handed over the session; a guest's goes home with the app.
 */
export const shop = (query: URLSearchParams) => {
	const language = query.get("lang");
	const t = (en: string, ar: string) => (language === "en" ? en : ar);
	const cart = query.get("is_cart") === "true";
	const items = Object.entries(shopItems).map(([id, item]) => ({
		id,
		name: t(...item.name),
		price: item.price,
		stock: item.stock,
	}));
	const words = {
		none: cart
			? t("Your cart is empty", "سلتك فارغة")
			: t("Nothing found", "لا توجد نتائج"),
		missing: t("Not available", "غير متوفر"),
		add: t("Add to cart", "أضف إلى السلة"),
		more: t("One more", "زيادة"),
		less: t("One less", "إنقاص"),
		money: t("SAR", "ر.س"),
		total: t("Total", "المجموع"),
	};
	const json = (value: unknown) =>
		JSON.stringify(value).replaceAll("<", "\\u003c");
	return page(
		language,
		t("Pharmacy", "الصيدلية"),
		`<style>
  input { width: 100%; padding: 12px 14px; border: 1px solid #cfe3ee; border-radius: 12px; font: inherit }
  .item { display: flex; align-items: center; gap: 10px; padding: 12px 0; border-bottom: 1px solid #eaf1f5 }
  .item > div { flex: 1 }
  .item button { width: auto; margin: 0; padding: 6px 14px }
  b { color: #02204b }
</style>
<main><h1>${cart ? t("Your cart", "سلة التسوق") : t("Pharmacy", "الصيدلية")}</h1>
<p>${safe(query.get("addr"))}</p>
${cart ? "" : `<input type="search" aria-label="${t("Search", "بحث")}" placeholder="${t("Search", "بحث")}" oninput="draw()">`}
<div id="items"></div></main>
${cart ? `<button id="pay" onclick="pay()">${t("Pay", "ادفع")}</button>` : ""}
<button onclick='bridge({ type: "wishlist" })'>${t("My wish list", "قائمة أمنياتي")}</button>
<button class="quiet" onclick="goHome()">${t("Back to Talvo", "العودة إلى تالفو")}</button>
<script>
const items = ${json(items)}, words = ${json(words)}, isCart = ${cart};
const list = document.getElementById("items"), search = document.querySelector("input");
// Nobody is told that their cart is empty before it has been read.
let token = "", lines = [], read = !isCart;
const count = (id) => lines.find((line) => line.prd_id === id)?.qnty ?? 0;
const button = (text, label, id, by) =>
	'<button class="quiet" aria-label="' + label + '" onclick="change(\\'' + id + "', " + by + ')">' + text + "</button>";
function draw() {
	const wanted = search ? search.value.trim().toLowerCase() : "";
	const shown = items.filter(({ id, name }) => isCart ? count(id) : name.toLowerCase().includes(wanted));
	list.innerHTML = shown.map(({ id, name, price, stock }) =>
		'<div class="item" id="' + id + '"><div><b>' + name + "</b><br>" + price.toFixed(2) + " " + words.money + "</div>" +
		(!stock ? words.missing : count(id)
			? button("−", words.less, id, -1) + "<span>" + count(id) + "</span>" + button("+", words.more, id, 1)
			: button(words.add, words.add, id, 1)) + "</div>").join("") || (read ? "<p>" + words.none + "</p>" : "");
	if (isCart && shown.length)
		list.innerHTML += "<p><b>" + words.total + " " + shown.reduce((sum, { id, price }) => sum + price * count(id), 0).toFixed(2) + " " + words.money + "</b></p>";
}
async function ask(path, body) {
	const answer = await fetch("/pharmacyV2/v1/user/" + path, {
		method: body ? "POST" : "GET",
		headers: { Authorization: token, "content-type": "application/json" },
		body: body && JSON.stringify(body),
	});
	const { data } = await answer.json();
	lines = data?.items ?? lines;
	read = true;
	draw();
	return data;
}
async function pay() {
	const { ref, total } = await ask("order", {});
	const url = location.origin + "/pages/payment?ref=" + ref + "&amount=" + total.toFixed(2);
	bridge({ type: "payment", payload: { url, pid: ref, is_pharmacy: true } });
}
/** What they had chosen as a guest comes along. */
async function signedIn(session) {
	const chosen = token ? [] : lines;
	token = session;
	await ask("notification-count");
	for (const line of chosen) await ask("update-cart", line);
}
function change(id, by) {
	if (token) return ask("update-cart", { prd_id: id, qnty: by });
	lines = [...lines.filter((line) => line.prd_id !== id), { prd_id: id, qnty: count(id) + by }].filter(({ qnty }) => qnty > 0);
	draw();
}
const goHome = () => bridge({ type: "home", payload: token ? {} : { cartId: "guest-1", items: lines } });
addEventListener("message", ({ data }) => {
	const { type, payload } = typeof data === "string" && data[0] === "{" ? JSON.parse(data) : {};
	if (type === "token") signedIn(payload.token);
	if (type === "cart" && !token && payload?.items) { lines = payload.items; read = true; draw(); }
});
draw();
</script>`,
	);
};
