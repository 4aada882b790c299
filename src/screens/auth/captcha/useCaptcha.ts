import { useCallback, useEffect, useRef, useState } from "react";
import type { CaptchaRecord } from "../../../services/signIn";
import { useStores } from "../../../stores/context";
import type { ActionResult } from "../../../stores/flow";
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
		setText("");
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
		/** Says what is wrong with the text before anyone is asked. */
		check(): boolean {
			const right = patterns.captcha.test(text);
			if (right) setMessage("");
			else if (text) setMessage(getString("please_enter_valid_captcha"));
			else setMessage(getString("please_enter_captcha"));
			return right;
		},
		/** A picture counts for one try, but only if the servers have heard of it. */
		refuse({ status, message = "" }: ActionResult) {
			setMessage(message);
			if (status !== undefined) refresh();
		},
		/** As the servers want it: the typed text, and which picture it was read from. */
		answer: { captcha_code: text, captcha: captchaData.captcha_code },
		widget: {
			captchaData,
			loader,
			reset: loader,
			errorMessage,
			onCaptchaValue(typed: string) {
				setText(typed);
				setMessage("");
			},
			oncaptchaRefresh: refresh,
		},
	};
}
