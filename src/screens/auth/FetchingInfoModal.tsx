import { StyleSheet, View } from "react-native";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import { IKON } from "../../components/icons";
import { closingBy, Sheet } from "../../components/Sheet";
import { SheetTitle } from "../../components/SheetTitle";
import { getString } from "../../utility/language";

export interface FetchingInfoModalProps {
	checkingVerification: boolean;
	/** Still looking; otherwise found. */
	getAnimatedloader: boolean;
	onBackdropPress: () => void;
	onBackButtonPress: () => void;
}

/** The identity service is being asked about someone. */
export const FetchingInfoModal = ({
	checkingVerification,
	getAnimatedloader,
	onBackdropPress,
	onBackButtonPress,
}: FetchingInfoModalProps) => (
	<Sheet
		visible={checkingVerification}
		{...closingBy({ backdrop: onBackdropPress, back: onBackButtonPress })}
		style={styles.sheet}
	>
		<SheetTitle
			title={
				getString("fetching_personal_information") ||
				" Fetching personal information"
			}
			onClose={onBackdropPress}
		/>
		<View style={styles.middle}>
			{getAnimatedloader ? (
				<AnimatedLoader size={50} />
			) : (
				<IKON name="confirmationCircleIcon" width={80} height={80} />
			)}
		</View>
	</Sheet>
);

const styles = StyleSheet.create({
	sheet: { height: 200, paddingTop: 12 },
	middle: { flex: 1, alignItems: "center", justifyContent: "center" },
});
