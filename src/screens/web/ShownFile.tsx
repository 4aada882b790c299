import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { Loader } from "../../components/Loader";
import { DocumentView } from "../../platform/document";
import type { WebViewProps } from "../../platform/webview";
import { theme } from "../../theme/theme";
import { LoadedPage } from "./LoadedPage";

interface ShownFileProps {
	url: string;
	type: string;
	covered: boolean;
}

export function ShownFile({ url, type, covered }: ShownFileProps) {
	const Page = useCallback(
		(page: Omit<WebViewProps, "ref">) => <DocumentView {...page} type={type} />,
		[type],
	);
	if (!type) return null;
	return (
		<View style={styles.fill}>
			<LoadedPage uri={url} Page={Page} background="#F7FAFD" />
			{covered && <Loader size="large" style={styles.cover} />}
		</View>
	);
}

const styles = StyleSheet.create({
	fill: { flex: 1 },
	cover: { backgroundColor: theme.colors.white },
});
