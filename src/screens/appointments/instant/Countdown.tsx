/*
 * Shows how much of a search for a doctor is left, as a ring that fills and as minutes and seconds
 * in its middle. VideoIconSection gets the length in seconds from windowOf; the ring takes it in
 * milliseconds and redraws itself on a timer, while the text is left to the common CountDown. The
 * two share no clock, but start together because they are mounted under one key. Only the text
 * reports the end of the search.
 */
import { useEffect, useState } from "react";
import { Easing, StyleSheet, Text, View } from "react-native";
import { CountDown } from "../../../components/CountDown";
import { device } from "../../../platform/device";
import { Drawing } from "../../../platform/svg";
import type { InstantConsultationRecord } from "../../../services/bookings";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { windowOf } from "./request";

/**
 * The ring's circumference, about 471.24. As the length of the single dash it lets the offset
 * alone decide how much of the arc is seen.
 */
const ROUND = 2 * Math.PI * 75;
const curve = Easing.inOut(Easing.ease);
const track = device.os === "ios" ? "#fdfdfd" : "#f5f5f5";

/** A ring that closes, clockwise from the top, while doctors are asked. */
export function CountdownTimer({
	duration,
	data,
}: {
	/** Milliseconds. */
	duration: number;
	data: InstantConsultationRecord;
}) {
	// The moment of the first render, kept through later ones; the ring measures from here and not
	// from the request's own start time.
	const [begun] = useState(Date.now);
	const [now, setNow] = useState(begun);
	// Stays between 0 and 1 as long as the clock does not go back. A duration of zero or less
	// counts as fully passed, which avoids the division and starts no timer.
	const passed = duration > 0 ? Math.min(1, (now - begun) / duration) : 1;
	const runs = passed < 1;

	useEffect(() => {
		// Depends on runs and not on now, so one interval serves the whole search and is cleared
		// once passed reaches 1.
		if (!runs) return;
		const timer = setInterval(() => setNow(Date.now()), 100);
		return () => clearInterval(timer);
	}, [runs]);

	const circle = (colour: string, more = "") =>
		`<circle cx="95" cy="95" r="75" fill="none" stroke="${colour}" stroke-width="20"${more}/>`;
	// Falls from the whole circumference to 0: halfway through, curve gives 0.5 and the offset is
	// 235.6, so half the ring is drawn.
	const left = (ROUND * (1 - curve(passed))).toFixed(1);
	const progress = data.isRequestActive
		? circle(
				"url(#ring)",
				` stroke-linecap="round" stroke-dasharray="${ROUND.toFixed(2)}" stroke-dashoffset="${left}"`,
			)
		: "";
	return (
		<View style={styles.ring}>
			<Drawing
				viewBox="0 0 190 190"
				width={190}
				height={190}
				svg={`<defs><linearGradient id="ring"><stop stop-color="#2DC46C"/><stop offset="1" stop-color="#27AEC8"/></linearGradient></defs><g transform="rotate(-90 95 95)">${circle(track)}${passed > 0 ? progress : ""}</g>`}
			/>
		</View>
	);
}

/** What is left of the search: minutes and seconds. */
const CountdownSection = ({
	data,
	onFinish,
}: {
	data: InstantConsultationRecord;
	onFinish: () => void;
}) => {
	// Seconds. With a window of 0 the countdown may finish at once, but onFinish is then not
	// passed on, as no search has run out.
	const until = windowOf(data);
	const colour = {
		color: data.isRequestActive
			? theme.colors.blueText
			: theme.colors.borderGray,
	};
	return (
		<View style={styles.time}>
			<CountDown
				until={until}
				timeToShow={["M", "S"]}
				timeLabels={{}}
				showSeparator
				digitTxtStyle={[styles.digits, colour]}
				separatorStyle={[styles.digits, colour]}
				onFinish={() => until > 0 && onFinish()}
			/>
			<Text allowFontScaling={false} style={[styles.unit, colour]}>
				{getString("min")}
			</Text>
		</View>
	);
};

/** Begins anew with each search, however often the request is read meanwhile. */
export function VideoIconSection({
	data,
	onFinish,
}: {
	data: InstantConsultationRecord;
	/** The search should be over. */
	onFinish: () => void;
}) {
	const { isRequestActive, requestStartTime, requestEndTime } = data;
	// As the key, it mounts ring and text anew when one of the three values changes. A reading
	// that brings the same values leaves both running.
	const search = `${isRequestActive} ${requestStartTime} ${requestEndTime}`;
	return (
		<View key={search} style={styles.disc}>
			<CountdownTimer duration={windowOf(data) * 1000} data={data} />
			<CountdownSection data={data} onFinish={onFinish} />
		</View>
	);
}

const styles = StyleSheet.create({
	disc: {
		alignSelf: "center",
		alignItems: "center",
		justifyContent: "center",
		width: 190,
		height: 190,
		marginTop: 16,
	},
	ring: { ...StyleSheet.absoluteFill },
	time: { alignItems: "center" },
	digits: {
		fontSize: 26,
		lineHeight: 36,
		fontFamily: theme.fontFamily.bold,
	},
	unit: {
		fontSize: 15,
		lineHeight: 22,
		fontFamily: theme.fontFamily.semiBold,
	},
});
