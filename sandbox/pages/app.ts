/*
 * Builds a page that acts as the web version of the app inside the native one. Its script signs in
 * at the sandbox, hands the token and then the personal data over through `bridge`, and adds every
 * message it receives to a log on the page.
 */
import { page, safe } from "./frame.ts";

/** The whole app as one page. It signs people in and out, and keeps a log of what it was told. */
export const wholeApp = (query: URLSearchParams) => {
	const language = query.get("lang");
	// Arabic is used unless the address says exactly "en".
	const t = (en: string, ar: string) => (language === "en" ? en : ar);
	// Signing out sends a JSON string, quotes included, because `bridge` passes strings on
	// unchanged; an incoming message is compared with the bare word.
	return page(
		language,
		"Talvo",
		`<main><h1>${t("Talvo on the web", "تالفو على الويب")}</h1>
<p id="state">${query.get("token") ? t("Signed in", "تم تسجيل الدخول") : t("Not signed in", "لم يتم تسجيل الدخول")}</p>
<p dir="ltr" id="log">${safe(query.get("token"))}</p></main>
<button onclick="signIn()">${t("Sign in", "تسجيل الدخول")}</button>
<button class="quiet" onclick="signOut()">${t("Sign out", "تسجيل الخروج")}</button>
<script>
	const LOGOUT_APP_WEB = "LOGOUT_APP_WEB";
	const state = (text) => { document.getElementById("state").textContent = text };
	async function signIn() {
		const answer = await fetch("/sandbox/sign-in", {
			method: "POST",
			headers: { "content-type": "application/json" },
			body: JSON.stringify({ phone: "500000001" }),
		});
		const { token } = await answer.json();
		bridge({ token: encodeURIComponent(token) });
		bridge({ personalData: { personal: { uid: "1001", fn: "Sara", ln: "Al-Harbi" }, insurance: { status: "ERROR" } } });
		state("${t("Signed in", "تم تسجيل الدخول")}");
	}
	function signOut() {
		bridge(JSON.stringify(LOGOUT_APP_WEB));
		state("${t("Not signed in", "لم يتم تسجيل الدخول")}");
	}
	addEventListener("message", ({ data }) => {
		document.getElementById("log").textContent += " " + data;
		if (data === LOGOUT_APP_WEB) state("${t("Not signed in", "لم يتم تسجيل الدخول")}");
	});
</script>`,
	);
};
