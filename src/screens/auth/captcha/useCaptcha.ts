import { useCallback, useEffect, useRef, useState } from "react";
import type { CaptchaRecord } from "../../../services/signIn";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";
import { patterns } from "../../../utility/patterns";

const NONE: CaptchaRecord = { image: "", captcha_code: "" };

/**
 * The picture that a form or a sheet shows, and what its reader typed. Spread
 * `widget` into `ReCaptcha`. `onLoaded` hears of every picture that arrived.
 */
export function useCaptcha(onLoaded?: () => void) {
	const { authentication } = useStores();
	const [captchaData, setCaptchaData] = useState(NONE);
	const [loader, setLoader] = useState(true);
	const [text, setText] = useState("");
	const [errorMessage, setMessage] = useState("");
	const latest = useRef({ onLoaded, asked: 0 });
	latest.current.onLoaded = onLoaded;

	const refresh = useCallback(async () => {
		const turn = ++latest.current.asked;
		setLoader(true);
		const { error, response } = await authentication.getCaptcha();
		// Of two requests the last one decides which picture is valid.
		if (turn !== latest.current.asked) return;
		setCaptchaData((!error && response) || NONE);
		setLoader(false);
		if (!error) latest.current.onLoaded?.();
	}, [authentication]);

	useEffect(() => {
		const state = latest.current;
		refresh();
		return () => {
			state.asked = -1;
		};
	}, [refresh]);

	return {
		refresh,
		setMessage,
		/** What is wrong with the text before anyone is asked. */
		fault(): string {
			if (!text) return getString("please_enter_captcha");
			return patterns.captcha.test(text)
				? ""
				: getString("please_enter_valid_captcha");
		},
		/** As the servers want it: the typed text, and which picture it was read from. */
		answer: { captcha_code: text, captcha: captchaData.captcha_code },
		widget: {
			captchaData,
			loader,
			errorMessage,
			onCaptchaValue: setText,
			oncaptchaRefresh: refresh,
		},
	};
}
