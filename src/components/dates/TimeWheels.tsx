import { useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { isRTL } from "../../platform/direction";
import { twoDigits } from "../../utility/twoDigits";
import { Wheel, Wheels } from "./Wheel";

interface TimeParts {
	/** 1 after noon. */
	half: number;
	/** 0 shows as 12. */
	hour: number;
	minute: number;
}

/** Before and after noon, as the wheels name them. */
export const halves = isRTL ? ["ص", "م"] : ["AM", "PM"];

/** A time of day, side by side as it is written in either language. */
export function TimeWheels({
	minutes,
	onChange,
}: {
	/** Since midnight; read once. */
	minutes: number;
	/** Receives the time in the middle of the wheels, also while they turn. */
	onChange: (minutes: number) => void;
}) {
	const [still, setStill] = useState<TimeParts>({
		half: Math.floor(minutes / 720),
		hour: Math.floor(minutes / 60) % 12,
		minute: minutes % 60,
	});
	const passing = useRef<Partial<TimeParts>>({}).current;
	const latest = useRef(still);

	function tell(parts: Partial<TimeParts>) {
		const { half, hour, minute } = { ...latest.current, ...parts };
		onChange((half * 12 + hour) * 60 + minute);
	}
	const wheel = (part: keyof TimeParts, label: string, to: number) => ({
		label,
		from: 0,
		to,
		value: still[part],
		onPass(value: number) {
			passing[part] = value;
			tell(passing);
		},
		onChange(value: number) {
			delete passing[part];
			latest.current = { ...latest.current, [part]: value };
			setStill(latest.current);
			tell(passing);
		},
	});
	const clock = [
		<Wheel
			key="hour"
			{...wheel("hour", isRTL ? "ساعة" : "Hour", 11)}
			text={(hour) => twoDigits(hour || 12)}
		/>,
		<Wheel
			key="minute"
			{...wheel("minute", isRTL ? "دقيقة" : "Minute", 59)}
			text={twoDigits}
		/>,
	];
	return (
		<Wheels style={styles.wheels}>
			{/* The digits of a time run from the left in Arabic, too. */}
			{isRTL ? clock.reverse() : clock}
			<Wheel
				{...wheel("half", isRTL ? "صباحاً أو مساءً" : "AM or PM", 1)}
				text={(half) => halves[half] ?? ""}
			/>
		</Wheels>
	);
}

const styles = StyleSheet.create({
	wheels: { paddingHorizontal: 40 },
});
