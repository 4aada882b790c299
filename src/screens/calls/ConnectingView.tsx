/*
 * Covers the call with a waiting page: the patient's photo and the other side's with a moving
 * loader between them, and a button that ends the call. It holds no state and does not decide when
 * to go away; it reads both photos from the stores and hands the button's press to `endCall`.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import { Cover } from "../../components/Cover";
import { CText } from "../../components/CText";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { round } from "./BeatingPhoto";
import { answers, RoundButton } from "./RoundButton";
import { useCaller } from "./useCaller";

/** Until both are in the room. The other side may never come: the patient can always leave. */
export const ConnectingView = observer(function ConnectingView() {
	const { authentication, videoConsultation } = useStores();
	const { photo } = useCaller();
	const photos = [authentication.getUserImage, photo];

	// The undefined entry in the middle only keeps a place for the loader. Place 0 is falsy and
	// gets the key "own", place 2 gets "theirs".
	return (
		<Cover level="call" role="none" style={styles.layer}>
			<SafeAreaView style={styles.page}>
				<View style={styles.middle}>
					<View style={styles.row}>
						{[photos[0], undefined, photos[1]].map((source, place) =>
							place === 1 ? (
								<AnimatedLoader key="dots" size={72} />
							) : (
								<View key={place ? "theirs" : "own"} style={styles.ring}>
									<ProgressiveImage
										source={source}
										style={picture}
										styleThumb={picture}
									/>
								</View>
							),
						)}
					</View>
					<CText accessibilityRole="header" style={styles.text}>
						{isRTL ? "جاري الاتصال . . ." : "Connecting . . ."}
					</CText>
				</View>
				<RoundButton
					{...answers.decline}
					name={getString("end")}
					labelled={theme.colors.titleBlue}
					onPress={() => videoConsultation.endCall()}
				/>
			</SafeAreaView>
		</Cover>
	);
});

/**
 * Also passed as the thumbnail's style, so both stages of loading have the same round shape.
 */
const picture = { ...round(70), backgroundColor: theme.colors.white };

/**
 * React Native mirrors `row` in a right-to-left layout, so `row-reverse` turns it back there. The
 * ring's radius of 39 is half the photo, 35, plus the border of 4; change one and the others must
 * follow.
 */
const styles = StyleSheet.create({
	layer: { backgroundColor: theme.colors.white },
	page: { flex: 1, alignItems: "center", paddingBottom: 64 },
	middle: { flex: 1, alignItems: "center", justifyContent: "center" },
	/** The patient is on the left in both languages. */
	row: {
		flexDirection: isRTL ? "row-reverse" : "row",
		alignItems: "center",
		gap: 12,
	},
	ring: {
		borderWidth: 4,
		borderRadius: 39,
		borderColor: theme.colors.lightGreyBlue,
	},
	text: {
		marginTop: 28,
		fontSize: theme.fonts.font16,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
});
