import {
	type ReactNode,
	useCallback,
	useEffect,
	useRef,
	useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { useChanges } from "../navigation/useChanges";
import type { Thing } from "../services/changes";
import { turns } from "../stores/flow";
import { APIErrorComponent } from "./APIErrorComponent";
import { Busy } from "./Busy";
import { Loader } from "./Loader";

export interface Offer<T> {
	loading: boolean;
	/** Absent when the server has refused or has not answered. */
	answer?: T;
	message?: string;
	again: () => void;
}

/** What a page offers, asked for as it opens; a failure can be asked again. */
export function useOffer<T>(
	ask: () => Promise<{ error: boolean; message?: string; response?: T }>,
	{
		/** Another page has it already: then nothing is asked. */
		known,
		of = [],
	}: {
		known?: T;
		/** What it tells of: after a change of that it asks anew behind what is shown. */
		of?: readonly Thing[];
	} = {},
): Offer<T> & {
	refreshing: boolean;
	/** Asks again behind what is shown, which stays until there is an answer. */
	refresh: () => void;
} {
	const [asked, setAsked] = useState<
		Omit<Offer<T>, "again"> & { refreshing?: boolean }
	>({
		loading: known === undefined,
		answer: known,
	});
	const first = useRef(ask).current;
	const turn = useRef(turns()).current;
	const load = useCallback(
		async (way: "anew" | "behind" | "covered") => {
			const newest = turn();
			setAsked(({ answer }) =>
				way === "behind" && answer
					? { loading: false, answer, refreshing: true }
					: { loading: true, answer: way === "anew" ? undefined : answer },
			);
			const { error, message, response } = await first();
			// Asked again meanwhile, perhaps for another place.
			if (!newest()) return true;
			setAsked(({ answer }) => ({
				loading: false,
				answer: !error ? response : way === "behind" ? answer : undefined,
				message,
			}));
			return !error;
		},
		[first, turn],
	);
	const again = useCallback(() => load("anew"), [load]);
	const refresh = useCallback(() => load("behind"), [load]);
	// On the way back what was there before would be taken for what is there now.
	useChanges(of, (back) => load(back ? "covered" : "behind"));
	const wasKnown = useRef(known !== undefined).current;
	useEffect(() => {
		if (!wasKnown) again();
	}, [again, wasKnown]);
	return { refreshing: false, ...asked, again, refresh };
}

/** What was asked for: a wait, then its page, or what went wrong and another try. */
export const Offered = <T,>({
	offer: { loading, answer, message, again },
	instead,
	children,
}: {
	offer: Offer<T>;
	/** What helps where another try would not. */
	instead?: { action: string; onPress: () => void };
	children: (answer: T) => ReactNode;
}) => (
	<View style={styles.content}>
		{answer ? (
			<>
				{children(answer)}
				{loading && <Busy />}
			</>
		) : loading ? (
			<Loader size="large" />
		) : (
			<APIErrorComponent
				message={message}
				action={instead?.action}
				fetchDataAgain={instead?.onPress ?? again}
			/>
		)}
	</View>
);

const styles = StyleSheet.create({
	content: { flex: 1 },
});
