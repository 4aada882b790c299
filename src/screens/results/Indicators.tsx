import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { CustomToggle } from "../../components/CustomToggle";
import { TalvoIcon } from "../../components/icons";
import { isRTL } from "../../platform/direction";
import type { LabIndicator, SmartLabReport } from "../../services/appointments";
import { getString } from "../../utility/language";
import {
	LabelledValue,
	MeasuredValue,
	reportCards,
	valueColours,
} from "./parts";

/** What a lab has measured; those out of their range can be seen alone. */
export function Indicators({
	indicator: { testsList = [] } = {},
	navigatetoGraph,
}: {
	indicator?: SmartLabReport["indicator"];
	navigatetoGraph: (param_id?: string, abnormal?: boolean) => void;
}) {
	const [onlyAbnormal, setOnlyAbnormal] = useState(false);
	if (!testsList.length) return null;
	const switching =
		getString("abnormal_markers") || "Show only abnormal makers";
	return (
		<>
			<View style={[reportCards.card, reportCards.row]}>
				<View style={reportCards.fill}>
					<CText style={reportCards.name}>{switching}</CText>
				</View>
				<CustomToggle
					label={switching}
					isActive={onlyAbnormal}
					onToggle={setOnlyAbnormal}
				/>
			</View>
			{testsList.map((test, index) =>
				onlyAbnormal && !test.abnormalResult ? null : (
					<Indicator
						// biome-ignore lint/suspicious/noArrayIndexKey: what was measured keeps its place
						key={index}
						test={test}
						onPress={() => navigatetoGraph(test.PARAM_ID, test.abnormalResult)}
					/>
				),
			)}
		</>
	);
}

function Indicator({
	test,
	onPress,
}: {
	test: LabIndicator;
	onPress: () => void;
}) {
	const colours = valueColours(test.abnormalResult);
	return (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [
				reportCards.card,
				pressed && reportCards.pressed,
			]}
		>
			<View style={reportCards.row}>
				<View style={reportCards.fill}>
					<CText style={reportCards.name}>{test.tst_name}</CText>
				</View>
				<TalvoIcon
					name="leftArrowRangeIcon"
					width={16}
					height={16}
					fill={colours.mark}
					style={isRTL && styles.mirrored}
				/>
				<MeasuredValue value={test.result_range} colours={colours} />
			</View>
			<LabelledValue
				label={getString("status")}
				value={test.status}
				colour={colours.letters}
			/>
			<View style={reportCards.row}>
				<View style={reportCards.fill}>
					<LabelledValue
						label={getString("normal_range")}
						value={test.range_val}
					/>
				</View>
				<TalvoIcon
					name="magicalChatIcon"
					width={16}
					height={16}
					fill={colours.mark}
				/>
			</View>
		</Pressable>
	);
}

const styles = StyleSheet.create({
	mirrored: { transform: [{ scaleX: -1 }] },
});
