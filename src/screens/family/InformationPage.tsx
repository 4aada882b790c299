import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { Loader } from "../../components/Loader";
import { PageView } from "../../components/PageView";
import { getString } from "../../utility/language";
import { BottomBar } from "./BottomBar";

interface InformationPageProps {
	title: string;
	state: "loading" | "failed" | "shown";
	onRetry: () => void;
	onSave: () => void;
	/** The save button itself shows that it works. */
	saving?: boolean;
	/** Nothing can be changed meanwhile. */
	busy: boolean;
	/** Its cards, seen once the person is known. */
	children: ReactNode;
	sheets: ReactNode;
}

/** The frame around all that is known of one person: the wait, what went wrong, and the way to save. */
export const InformationPage = ({
	title,
	state,
	onRetry,
	onSave,
	saving,
	busy,
	children,
	sheets,
}: InformationPageProps) => (
	<PageView pageTitle={title} showShadow bgWhiteColor>
		{state === "loading" && <Loader size="large" />}
		{state === "failed" && <APIErrorComponent fetchDataAgain={onRetry} />}
		{state === "shown" && (
			<>
				<ScrollView contentContainerStyle={styles.cards}>{children}</ScrollView>
				<BottomBar>
					<CommonButton
						title={getString("save_chng")}
						loading={saving}
						onPress={onSave}
					/>
				</BottomBar>
				{busy && <Busy />}
			</>
		)}
		{sheets}
	</PageView>
);

const styles = StyleSheet.create({
	cards: { gap: 14, padding: 20, paddingBottom: 32 },
});
