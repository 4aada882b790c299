import {
	type ComponentProps,
	type ComponentType,
	useEffect,
	useRef,
	useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { FailurePage } from "../../components/FailurePage";
import { Loader } from "../../components/Loader";
import { SheetTitle } from "../../components/SheetTitle";
import { device } from "../../platform/device";
import { WebView, type WebViewProps } from "../../platform/webview";
import { theme } from "../../theme/theme";
import { builtInText } from "../../utility/builtInTexts";
import { isOperatorUrl } from "../../utility/operator";

type Phase = "loading" | "late" | "shown" | "failed";

/** After that long nobody should have to go on waiting. */
const PATIENCE = 10_000;

interface LoadedPageProps
	extends Omit<WebViewProps, "onLoad" | "onError" | "trusted"> {
	background?: string;
	/** Draws the page, in place of the web view. */
	Page?: ComponentType<Omit<WebViewProps, "ref">>;
	/** Leaves the page uncovered while it loads. */
	disableLoader?: boolean;
	/** How long the page stays covered once it has loaded, in milliseconds. */
	linger?: number;
	/** What is said when the page does not come. */
	failure?: Pick<
		ComponentProps<typeof FailurePage>,
		"picture" | "title" | "lines"
	>;
	/** Offered where the page has no way out of its own: it has not come, or is not the operator's. */
	onLeave?: () => void;
	/** A page of the operator's that is only there to be read: it has no way out either. */
	plain?: boolean;
	/** "shown" comes again with each further page that loads. */
	onPhase?: (phase: Phase) => void;
}

/** A web page, covered until it is there. One that does not come can be asked for again, from its start. */
export function LoadedPage({
	Page = WebView,
	background = theme.colors.white,
	disableLoader,
	linger = 0,
	failure,
	onLeave,
	plain,
	onPhase,
	...page
}: LoadedPageProps) {
	const [phase, setPhase] = useState<Phase>("loading");
	const [isOwn, setIsOwn] = useState(() => isOperatorUrl(page.uri));
	const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
	useEffect(() => () => clearTimeout(timer.current), []);
	// biome-ignore lint/correctness/useExhaustiveDependencies: one wait for each time it loads
	useEffect(() => {
		if (phase !== "loading") return;
		const late = setTimeout(() => change("late"), PATIENCE);
		return () => clearTimeout(late);
	}, [phase]);

	function change(next: Phase) {
		if (next !== "late") clearTimeout(timer.current);
		setPhase(next);
		onPhase?.(next);
	}

	// An iPhone has no back press.
	const wayOut = onLeave &&
		(plain || !isOwn || phase === "failed" || phase === "late") && (
			<SheetTitle wayLabel="close" onClose={onLeave} style={styles.head} />
		);
	if (phase === "failed")
		return (
			<View style={styles.page}>
				{wayOut}
				<FailurePage
					{...(failure ?? {
						picture: "sorryIcon",
						title: builtInText("smethngwrng"),
					})}
					onRetry={() => change("loading")}
				/>
			</View>
		);
	return (
		<View style={[styles.page, { backgroundColor: background }]}>
			{wayOut}
			<AboveKeyboard
				// Older web views of Android leave their lower fields under it.
				enabled={device.os === "android"}
				style={styles.page}
			>
				<Page
					{...page}
					trusted={isOwn}
					onNavigate={(address, canGoBack) => {
						setIsOwn(isOperatorUrl(address));
						page.onNavigate?.(address, canGoBack);
					}}
					onLoad={() => {
						clearTimeout(timer.current);
						timer.current = setTimeout(() => change("shown"), linger);
					}}
					onError={() => change("failed")}
					style={{ backgroundColor: background }}
				/>
				{phase !== "shown" && !disableLoader && (
					<Loader size="large" style={{ backgroundColor: background }} />
				)}
			</AboveKeyboard>
		</View>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1 },
	head: { backgroundColor: theme.colors.white },
});
