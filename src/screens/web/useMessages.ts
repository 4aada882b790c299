import { useNavigation } from "@react-navigation/native";
import { useRef } from "react";
import { useLater } from "../../navigation/useLater";
import { readMessage } from "./historyHook";

const asksToPay = (text: string) => {
	const said: { type?: unknown; action?: unknown } = readMessage(text);
	return said.type === "payment" || said.action === "payment";
};

/**
 * Hears a web page only while it is in front: another screen's booking is none of its
 * business. What it wants to be paid is booked by then, and waits.
 */
export function useMessages(receive: (text: string, from: string) => void) {
	const navigation = useNavigation();
	const later = useLater();
	/** Said twice by a double tap, it is paid once. */
	const unpaid = useRef("");
	return (text: string, from: string) => {
		const isNew = asksToPay(text) && text !== unpaid.current;
		if (isNew) unpaid.current = text;
		if (navigation.isFocused()) receive(text, from);
		else if (isNew) later(0, () => receive(text, from));
	};
}
