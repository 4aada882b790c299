/*
 * Fills the window while the patient's own call waits for an answer, with the name of the one
 * called, a beating photo and a single button that gives the call up. What it shows comes from the
 * callee in the store, and the permission hook adds a notice when the phone withholds something
 * the call needs. Nothing here moves on to the connected call; the page just redraws as the store
 * changes.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { Cover } from "../../components/Cover";
import { CText } from "../../components/CText";
import { useAwake } from "../../platform/awake";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { BeatingPhoto } from "./BeatingPhoto";
import { answers, RoundButton } from "./RoundButton";
import { useCallPermissions } from "./useCallPermissions";

/** The patient's own call, until someone answers or it is given up. */
export const OutgoingCallScreen = observer(function OutgoingCallScreen() {
	const { videoConsultation } = useStores();
	// Without a callee all four are undefined and the page still draws. A subTitle of false hides
	// the second line, while an empty or missing one shows the general text.
	const { type, name, photo, subTitle } = videoConsultation.callee ?? {};
	// Except on the web, the hook asks for permissions as soon as the page opens. An undefined
	// type asks for the camera too, as audio alone leaves it out.
	const { notice } = useCallPermissions(type);
	useAwake();

	return (
		<Cover level="call" style={styles.layer}>
			<SafeAreaView style={styles.page}>
				<View>
					<CText accessibilityRole="header" style={styles.name}>
						{name}
					</CText>
					{subTitle !== false && (
						<CText style={styles.subTitle}>
							{subTitle || getString("video_consultation")}
						</CText>
					)}
				</View>
				<BeatingPhoto
					source={photo ? { uri: photo } : undefined}
					ring={0.6}
					width={2}
					colour={theme.colors.secondary}
				/>
				<RoundButton
					{...answers.decline}
					size={80}
					iconSize={34}
					name={getString("end")}
					labelled={theme.colors.white}
					onPress={() => videoConsultation.giveUp()}
				/>
			</SafeAreaView>
			{notice}
		</Cover>
	);
});

const styles = StyleSheet.create({
	layer: { backgroundColor: theme.colors.black },
	page: {
		flex: 1,
		alignItems: "center",
		justifyContent: "space-between",
		paddingTop: 84,
		paddingBottom: 76,
		paddingHorizontal: 24,
	},
	name: {
		fontSize: 24,
		lineHeight: 36,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.white,
		textAlign: "center",
	},
	subTitle: {
		marginTop: 4,
		fontSize: 15,
		lineHeight: 24,
		color: theme.colors.white,
		opacity: 0.7,
		textAlign: "center",
	},
});
