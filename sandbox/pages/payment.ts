import { page, safe } from "./frame.ts";

const texts = (query: URLSearchParams) => {
	const language = query.get("lang");
	return {
		language,
		t: (en: string, ar: string) => (language === "en" ? en : ar),
	};
};

/**
 * The hosted payment page. The app reads the outcome from the addresses that it goes on
 * to. What is paid already is not paid again: the page then goes on at once. Handed over
 * by a web page ("web"), it ends on a page of the operator's own.
 */
export const payment = (query: URLSearchParams) => {
	const { language, t } = texts(query);
	const ref = safe(query.get("ref"));
	const lang = language === "en" ? "en" : "ar";
	const visit = query.has("aid") ? `&amp;aid=${safe(query.get("aid"))}` : "";
	const family = query.has("family") ? "&amp;family=true" : "";
	const delivery = query.has("delivery")
		? t(
				`Includes ${safe(query.get("delivery"))} SAR for delivery and its VAT`,
				`يشمل ${safe(query.get("delivery"))} ر.س للتوصيل وضريبته`,
			)
		: "";
	const on = (outcome: string) =>
		query.has("web")
			? `location.href='/pages/home?lang=${lang}'`
			: `location.href='/pages/payment-end?payment=${outcome}&amp;lang=${lang}${visit}${family}'`;
	const [success, failed] = ["success", "failed"].map((outcome) =>
		on(outcome).replaceAll("&amp;", "&"),
	);
	const ask = (path: string) => `(await (await fetch("/payment/${path}", {
			method: "POST",
			headers: { "content-type": "application/json", lang: "${language === "en" ? 0 : 1}" },
			body: JSON.stringify({ ref: "${ref}" }),
		})).json())`;
	return page(
		language,
		t("Payment", "الدفع"),
		`<style>
.sum { margin: 18px 0; padding: 18px; border-radius: 16px; background: #eaf7fc; text-align: center }
.sum b { display: block; font-size: 34px; color: #00315e; line-height: 1.4 }
.card { padding: 16px 18px; border-radius: 14px; background: linear-gradient(120deg,#00315e,#137fb8); color: #fff }
.card span { display: block; letter-spacing: 2px; font-size: 18px; direction: ltr; text-align: start }
.terms { text-align: center } a { color: #137fb8 }
#note { color: #c43c3c; min-height: 28px; text-align: center }
</style>
<main><h1>${t("Payment", "الدفع")}</h1>
<div class="sum">${t("Amount to pay", "المبلغ المطلوب")}<b>${safe(query.get("amount"))} ${t("SAR", "ر.س")}</b>${delivery}</div>
<div class="card"><small>${t("Test card", "بطاقة تجريبية")}</small><span>•••• •••• •••• 4242</span></div>
<p id="note" role="alert"></p></main>
<button id="pay" onclick="pay(this)">${t("Pay now", "ادفع الآن")}</button>
<button class="quiet" onclick="${on("failed")}">${t("Pay with a declined card", "الدفع ببطاقة مرفوضة")}</button>
<button class="quiet" onclick="${on("RESULTS")}">${t("Choose another time", "اختيار وقت آخر")}</button>
<button class="quiet" onclick="${on("HOME")}">${t("Cancel", "إلغاء")}</button>
<p class="terms"><a href="/pages/terms?lang=${lang}">${t("Terms", "الشروط")}</a></p>
<script>
(async () => { if (${ask("state")}.data.paid) ${success} })();
async function pay(button) {
	button.disabled = true;
	try {
		const answer = ${ask("pay")};
		if (answer.status === 1000) return void (${success});
		document.getElementById("note").textContent = answer.message;
	} catch {
		// The bank may have charged the card all the same.
		return void (${failed});
	}
	button.disabled = false;
}
</script>`,
	);
};

export const paymentEnd = (query: URLSearchParams) => {
	const { language, t } = texts(query);
	const paid = query.get("payment") === "success";
	const title = paid
		? t("Payment received", "تم استلام الدفع")
		: t("Nothing was paid", "لم يتم الدفع");
	return page(language, title, `<main><h1>${title}</h1></main>`);
};

/** The app shows these pages without a header, so that they have to lead back themselves. Its two kinds of hosts read different fields. */
const wayBack = (language: string | null) =>
	`<button onclick='bridge({ type: "home", action: "home", payload: {} })'>${language === "en" ? "Back to Talvo" : "العودة إلى تالفو"}</button>`;

/** A page that shows what it was opened with, but for the session. */
export const notice = (en: string, ar: string) => (query: URLSearchParams) => {
	const { language, t } = texts(query);
	const title = t(en, ar);
	const rows = [...query]
		.filter(([name]) => name !== "token")
		.map(
			([name, value]) => `<p dir="ltr"><b>${safe(name)}</b> ${safe(value)}</p>`,
		)
		.join("");
	return page(
		language,
		title,
		`<main><h1>${title}</h1>${rows}</main>${wayBack(language)}`,
	);
};

/** Where the operator books a service on pages of its own. */
export const booking = (query: URLSearchParams) => {
	const { language, t } = texts(query);
	const title = t("Book on the web", "الحجز عبر الموقع");
	return page(
		language,
		title,
		`<main><h1>${title}</h1>
<p>${t("This page stands in for the operator’s own, where this service is booked.", "هذه الصفحة بديلة عن صفحة المشغل التي تُحجز فيها هذه الخدمة.")}</p></main>
${wayBack(language)}`,
	);
};
