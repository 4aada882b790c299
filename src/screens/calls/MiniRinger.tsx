/*
 * Draws a bar along the top of the window for a call that is still ringing, with the caller's
 * photo and name beside a button to decline and one to accept. Name and photo come from useCaller,
 * and both answers from useAnswers, where accepting waits for the permission check and declining
 * does not. Pressing the caller answers nothing: it sets the mini ringer flag in the store to
 * false and leaves the call as it is.
 */
import { observer } from "mobx-react-lite";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { textStart } from "../../platform/direction";
import { levels } from "../../platform/layer/levels";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { round } from "./BeatingPhoto";
import { answers, RoundButton } from "./RoundButton";
import { useAnswers } from "./useAnswers";
import { useCaller } from "./useCaller";

/** The call that goes on ringing while the patient writes; everything around it can be used. */
export const MiniRinger = observer(function MiniRinger() {
	const { videoConsultation } = useStores();
	// The notice has to be drawn below, since it tells the patient which permission is missing
	// when a press on accept does not go through.
	const { accept, decline, notice } = useAnswers();
	const { name, photo } = useCaller();
	const { top } = useSafeAreaInsets();
	// An empty text falls back to the English title as well, because || is used and not ??.
	const title = getString("virtual_consult") || "Virtual Consultation";

	// The layer fills the window, but box-none lets touches beside the bar through to the page
	// beneath. The bar starts at least 50 down: an inset of 59 gives 59, one of 24 gives 50.
	return (
		<View
			pointerEvents="box-none"
			style={[styles.layer, { paddingTop: Math.max(50, top) }]}
		>
			<View style={styles.bar}>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={`${title}, ${name}`}
					onPress={() => videoConsultation.setEnableMiniRinger(false)}
					style={styles.caller}
				>
					<View>
						<ProgressiveImage source={photo} style={photoStyle} />
						<View style={styles.badge}>
							<Image
								source={ImageAssets.newLogo}
								resizeMode="contain"
								style={styles.logo}
							/>
						</View>
					</View>
					<View style={styles.texts}>
						<CText numberOfLines={1} style={styles.title}>
							{title}
						</CText>
						<CText numberOfLines={1} style={styles.name}>
							{name}
						</CText>
					</View>
				</Pressable>
				<RoundButton
					{...answers.decline}
					size={45}
					iconSize={25}
					name={getString("decline")}
					onPress={decline}
				/>
				<RoundButton
					{...answers.accept}
					size={45}
					iconSize={20}
					name={getString("accept")}
					onPress={accept}
				/>
			</View>
			{notice}
		</View>
	);
});

/**
 * Made once for the module, so each render passes the same style object.
 */
const photoStyle = round(48);

/**
 * The caller part takes the width that the two buttons leave, and long texts are cut to one line.
 * The negative offsets push the badge out over the photo's lower corner, on the side where lines
 * end.
 */
const styles = StyleSheet.create({
	layer: {
		...StyleSheet.absoluteFill,
		zIndex: levels.ringer,
		paddingHorizontal: 15,
	},
	bar: {
		flexDirection: "row",
		alignItems: "center",
		gap: 15,
		padding: 15,
		borderRadius: 40,
		backgroundColor: theme.colors.black,
	},
	caller: { flex: 1, flexDirection: "row", alignItems: "center", gap: 14 },
	badge: {
		position: "absolute",
		bottom: -4,
		end: -8,
		width: 27,
		height: 27,
		borderRadius: 8,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: "#1E1E1EBF",
	},
	logo: { width: 20, height: 20 },
	texts: { flex: 1 },
	title: {
		textAlign: textStart,
		fontSize: theme.fonts.font10_2,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.white,
	},
	name: {
		textAlign: textStart,
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
	},
});
