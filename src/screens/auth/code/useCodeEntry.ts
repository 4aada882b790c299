import { useEffect, useRef, useState } from "react";
import type { TextInput } from "react-native";
import { plainDigits } from "../../../utility/digits";
import { TOAST_REF } from "../../../utility/toastRef";

const LENGTH = 4;
const EMPTY: readonly string[] = Array(LENGTH).fill("");

export interface CodeEntryOptions {
	/** Answers whether the code was right. Called once at a time, and never again after a right one. */
	verify: (code: string) => Promise<boolean>;
	/** Milliseconds until the first box takes the focus: a sheet has to be up first. */
	focusAfter?: number;
	/** The next digit takes the error away; otherwise the next check does. */
	forgivesOnTyping?: boolean;
	/** After a whole code the last box keeps the focus, and with it the keyboard. */
	keepsFocus?: boolean;
}

export type CodeEntry = ReturnType<typeof useCodeEntry>;

/** Four boxes that are filled one after the other, or all at once by a paste or the phone's suggestion. */
export function useCodeEntry(options: CodeEntryOptions) {
	const [digits, setDigits] = useState(EMPTY);
	const [focused, setFocused] = useState<number>();
	const [wrong, setWrong] = useState(false);
	const [checking, setChecking] = useState(false);
	const inputs = useRef<(TextInput | null)[]>([]).current;
	// Digits can follow each other faster than the screen is drawn.
	const now = useRef({ digits: EMPTY, cursor: 0, busy: false, left: false });
	const latest = useRef(options);
	latest.current = options;

	const { focusAfter = 0 } = options;
	useEffect(() => {
		now.current.left = false;
		const timer = setTimeout(() => inputs[0]?.focus(), focusAfter);
		return () => {
			now.current.left = true;
			clearTimeout(timer);
		};
	}, [focusAfter, inputs]);

	function put(next: readonly string[]) {
		now.current.digits = next;
		setDigits(next);
	}

	function focus(index: number) {
		now.current.cursor = index;
		inputs[index]?.focus();
	}

	function blur() {
		for (const input of inputs) input?.blur();
	}

	function clear() {
		put(EMPTY);
		focus(0);
	}

	async function check() {
		if (now.current.busy) return;
		now.current.busy = true;
		setChecking(true);
		setWrong(false);
		// The word on the last code would cover what a right one leads to.
		TOAST_REF.hide();
		const right = await latest.current.verify(now.current.digits.join(""));
		if (now.current.left) return;
		setChecking(false);
		if (right) return blur();
		now.current.busy = false;
		setWrong(true);
		clear();
	}

	function takeWhole(code: string) {
		put([...code]);
		if (options.keepsFocus) focus(LENGTH - 1);
		else blur();
		check();
	}

	function change(index: number, text: string) {
		const typed = plainDigits(text).replace(/\D/g, "");
		const old = now.current.digits[index];
		// What came to the digit that stood there, before or after it.
		const added = typed.startsWith(old) ? typed.slice(old.length) : typed;
		if (options.forgivesOnTyping) setWrong(false);

		if (typed.length >= LENGTH) {
			const pasted = typed.length === LENGTH + 1 ? added : typed;
			return takeWhole(pasted.slice(0, LENGTH));
		}
		const next = [...now.current.digits];
		if (!typed) {
			next[index] = "";
			put(next);
			return focus(Math.max(0, index - 1));
		}
		// A quick second digit may still arrive in the box that was left a moment ago.
		let at = Math.max(index, old ? now.current.cursor : index);
		for (const digit of old ? added.slice(0, 1) : added) {
			if (at < LENGTH) next[at++] = digit;
		}
		put(next);
		const blank = next.indexOf("");
		if (blank >= 0) focus(blank);
		else {
			focus(Math.min(at, LENGTH - 1));
			check();
		}
	}

	const box = (index: number) => ({
		value: digits[index],
		isError: wrong,
		isFocused: focused === index,
		inputRef: (input: TextInput | null) => {
			inputs[index] = input;
		},
		onChangeText: (text: string) => change(index, text),
		onFocus() {
			const blank = now.current.digits.indexOf("");
			if (blank >= 0 && blank < index) return focus(blank);
			now.current.cursor = index;
			setFocused(index);
		},
		onBlur: () => setFocused((held) => (held === index ? undefined : held)),
		onbackpress(key: string) {
			const old = now.current.digits[index];
			// The digit that stands there, typed over itself, is no change of text.
			if (old && plainDigits(key) === old)
				setTimeout(() => {
					if (now.current.digits[index] === old) change(index, key);
				}, 0);
			if (key !== "Backspace" || old || !index) return;
			// Within the key's own event a browser would delete the digit of the box before.
			setTimeout(() => focus(index - 1), 0);
		},
	});

	return {
		boxes: digits.map((_, index) => box(index)),
		wrong,
		checking,
		/** Empties the boxes for a new code. */
		clear,
	};
}
