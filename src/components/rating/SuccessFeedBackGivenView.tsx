/*
 * Draws a thank-you: two pictures that rise one over the other, three lines of text and a button
 * to go on. Each picture runs its own animation once it is mounted, and a single value from 0 to 1
 * drives its opacity, scale and height together. The button can be pressed before the pictures
 * have settled.
 */
import { useEffect, useRef } from "react";
import { Animated, Easing, Platform, StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CommonButton } from "../CommonButton";
import { CText } from "../CText";
import { IKON } from "../icons";

/** Grows into its place from below. */
function Rising({
	name,
	size,
	delay,
}: {
	name: string;
	size: number;
	/**
	 * In milliseconds, before the growth begins. With 100 and 0, the larger picture is in place at
	 * 600 and the smaller one at 500.
	 */
	delay: number;
}) {
	// Held in a ref so that later renders go on with the same value instead of starting again at
	// 0.
	const shown = useRef(new Animated.Value(0)).current;
	useEffect(() => {
		// The native driver can move opacity and transforms but not layout, so animating `top` or
		// `height` here would fail with it on.
		const rise = Animated.timing(shown, {
			toValue: 1,
			delay,
			duration: 500,
			easing: Easing.in(Easing.ease),
			useNativeDriver: Platform.OS !== "web",
		});
		rise.start();
		return () => rise.stop();
	}, [shown, delay]);
	// At 0.5 the picture stands 60 below its place, at half its size and half opaque.
	const translateY = shown.interpolate({
		inputRange: [0, 1],
		outputRange: [120, 0],
	});
	return (
		<Animated.View
			style={[
				styles.picture,
				{ opacity: shown, transform: [{ translateY }, { scale: shown }] },
			]}
		>
			<IKON name={name} width={size} height={size} />
		</Animated.View>
	);
}

/** Thanks whoever has rated, and lets them go on. */
export const SuccessFeedBackGivenView = ({
	name,
	thanks = "thank_you_for_your_feedback",
	quiet,
	navigateToMyAppointments,
}: {
	name?: string;
	/** Key of what they are thanked for. */
	thanks?: string;
	/** With a button that does not stand out. */
	quiet?: boolean;
	navigateToMyAppointments: () => void;
}) => (
	<View style={styles.content}>
		<View style={styles.pictures}>
			<Rising
				name="feedbackGivenSuccessfulRatingBackgroundImage"
				size={180}
				delay={100}
			/>
			<Rising
				name="feedbackGivenSuccessfulRatingForegroundImage"
				size={140}
				delay={0}
			/>
		</View>
		<CText style={styles.text}>{getString("thank_you")}</CText>
		<CText style={styles.name}>{name}</CText>
		<CText style={styles.text}>{getString(thanks)}</CText>
		<CommonButton
			primary={!quiet}
			title={getString("continue")}
			onPress={navigateToMyAppointments}
			containerStyle={styles.button}
		/>
	</View>
);

const styles = StyleSheet.create({
	content: { alignItems: "center", padding: 24, paddingBottom: 60 },
	pictures: { width: 180, height: 180, marginBottom: 16 },
	picture: {
		...StyleSheet.absoluteFill,
		alignItems: "center",
		justifyContent: "center",
	},
	text: {
		fontSize: 15,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	name: {
		fontSize: 18,
		lineHeight: 30,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	button: { alignSelf: "stretch", marginTop: 24 },
});
