import { type ComponentProps, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { FailurePage } from "../../components/FailurePage";
import { Loader } from "../../components/Loader";
import { WebView, type WebViewProps } from "../../platform/webview";
import { theme } from "../../theme/theme";
import { builtInText } from "../../utility/builtInTexts";

type Phase = "loading" | "shown" | "failed";

interface LoadedPageProps extends Omit<WebViewProps, "onLoad" | "onError"> {
	background?: string;
	/** Leaves the page uncovered while it loads. */
	disableLoader?: boolean;
	/** How long the page stays covered once it has loaded, in milliseconds. */
	linger?: number;
	/** What is said when the page does not come. */
	failure?: Pick<
		ComponentProps<typeof FailurePage>,
		"picture" | "title" | "lines"
	>;
	/** "shown" comes again with each further page that loads. */
	onPhase?: (phase: Phase) => void;
}

/** A web page, covered until it is there. One that does not come can be asked for again, from its start. */
export function LoadedPage({
	background = theme.colors.white,
	disableLoader,
	linger = 0,
	failure,
	onPhase,
	...page
}: LoadedPageProps) {
	const [phase, setPhase] = useState<Phase>("loading");
	const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
	useEffect(() => () => clearTimeout(timer.current), []);

	function change(next: Phase) {
		clearTimeout(timer.current);
		setPhase(next);
		onPhase?.(next);
	}

	if (phase === "failed")
		return (
			<FailurePage
				{...(failure ?? {
					picture: "sorryIcon",
					title: builtInText("smethngwrng"),
				})}
				onRetry={() => change("loading")}
			/>
		);
	return (
		<View style={[styles.page, { backgroundColor: background }]}>
			<WebView
				{...page}
				onLoad={() => {
					clearTimeout(timer.current);
					timer.current = setTimeout(() => change("shown"), linger);
				}}
				onError={() => change("failed")}
				style={{ backgroundColor: background }}
			/>
			{phase === "loading" && !disableLoader && (
				<Loader size="large" style={{ backgroundColor: background }} />
			)}
		</View>
	);
}

const styles = StyleSheet.create({ page: { flex: 1 } });
