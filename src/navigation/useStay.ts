import { useNavigation, usePreventRemove } from "@react-navigation/native";
import { useRef, useState } from "react";

const back = ["GO_BACK", "POP"];

/**
 * Waits for what a form has sent. Nobody goes back meanwhile: the page below would
 * not show it yet, and whoever misses it there would send it once more.
 */
export function useStay() {
	const navigation = useNavigation();
	const sending = useRef(false);
	const [staying, setStaying] = useState(false);
	usePreventRemove(staying, ({ data: { action } }) => {
		if (!sending.current || !back.includes(action.type))
			navigation.dispatch(action);
	});
	return useRef(async <T>(request: Promise<T>): Promise<T> => {
		sending.current = true;
		setStaying(true);
		try {
			return await request;
		} finally {
			sending.current = false;
			setStaying(false);
		}
	}).current;
}
