/*
 * Folds a banner as high as the window upwards when nationalityBanner in the store turns false.
 * One animated value, folded, runs from 0 to 1 and drives the height and both opacities. Two flags
 * take parts out of the tree: the logo row during the fold, the whole banner after it. Once gone,
 * the banner stays away until the component is mounted anew.
 */
import { reaction } from "mobx";
import { useEffect, useRef, useState } from "react";
import { Animated, Easing, Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { TalvoIcon } from "../../components/icons";
import { windowHeight } from "../../platform/window";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";

/** The national-day banner: covers the start, then folds away to the top. */
export function NationalityAnimation() {
	const { common } = useStores();
	const [showBanner, setShowBanner] = useState(true);
	const [showlogo, setShowlogo] = useState(true);
	const folded = useRef(new Animated.Value(0)).current;

	useEffect(() => {
		let timer: ReturnType<typeof setTimeout>;
		// A MobX reaction answers to a change, not to the value it finds at the start, so the fold
		// begins only when the flag turns from open to closed.
		const stop = reaction(
			() => common.nationalityBanner,
			(open) => {
				if (open) return;
				// React Native's native driver cannot animate height, so the fold has to run in
				// JavaScript. The banner is removed only in the callback, after the 800 ms, or the
				// fold would be cut short.
				Animated.timing(folded, {
					toValue: 1,
					duration: 800,
					easing: Easing.bezier(0.3, 0.1, 0.3, 1),
					useNativeDriver: false,
				}).start(() => setShowBanner(false));
				timer = setTimeout(() => setShowlogo(false), 300);
			},
		);
		return () => {
			stop();
			// If no fold has begun, timer is undefined, which clearTimeout ignores.
			clearTimeout(timer);
		};
	}, [common, folded]);

	if (!showBanner) return null;
	const between = (open: number, closed: number) =>
		folded.interpolate({ inputRange: [0, 1], outputRange: [open, closed] });
	// The picture fades sooner than the banner shrinks: at 0.45 it is half gone, and at 0.9
	// invisible while a tenth of the height is left.
	const pictureOpacity = folded.interpolate({
		inputRange: [0, 0.9, 1],
		outputRange: [1, 0, 0],
	});
	return (
		<Animated.View
			style={[
				styles.banner,
				{ height: between(windowHeight, 0), opacity: between(1, 0.9) },
			]}
		>
			{showlogo && (
				<View style={styles.row}>
					<TalvoIcon
						name="talvoIcon"
						width={75}
						height={57}
						fill={theme.colors.white}
					/>
					<Image
						source={ImageAssets.nationalImage}
						resizeMode="contain"
						style={styles.place}
					/>
				</View>
			)}
			<Animated.Image
				source={ImageAssets.nationalText}
				resizeMode="contain"
				style={[styles.picture, { opacity: pictureOpacity }]}
			/>
		</Animated.View>
	);
}

const styles = StyleSheet.create({
	banner: {
		position: "absolute",
		top: 0,
		start: 0,
		width: "100%",
		zIndex: 200,
		overflow: "hidden",
		justifyContent: "space-between",
		backgroundColor: theme.colors.nationalTheme,
	},
	row: {
		flexDirection: "row",
		justifyContent: "space-between",
		marginTop: 60,
		marginHorizontal: 20,
	},
	place: { width: 133, height: 57 },
	picture: { flex: 1, width: "80%", alignSelf: "center", marginBottom: 20 },
});
