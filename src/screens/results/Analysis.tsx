import { Fragment } from "react";
import { View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import type { LabAnalysisEntry } from "../../services/appointments";
import { getString } from "../../utility/language";
import { MarkDownText } from "./MarkDownText";
import { reportCards } from "./parts";

/** What the results mean, written out for each day of testing. */
export const Analysis = ({
	analysisData = [],
}: {
	analysisData?: LabAnalysisEntry[];
}) =>
	analysisData.map(({ test_date, analysis = [] }, index) => (
		// biome-ignore lint/suspicious/noArrayIndexKey: what was written keeps its place
		<Fragment key={index}>
			<View style={reportCards.card}>
				<View style={reportCards.row}>
					<IKON name="calendarIcon" width={24} height={24} />
					<CText style={reportCards.text}>{getString("data_test")}</CText>
				</View>
				<CText style={reportCards.name}>{test_date}</CText>
			</View>
			{analysis.map(({ value }, at) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: the same
				<View key={at} style={reportCards.card}>
					<MarkDownText markdown={value} />
				</View>
			))}
		</Fragment>
	));
