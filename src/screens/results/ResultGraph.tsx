import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { useAccount } from "../../components/records/usePatientRecords";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import type { LabParameterHistory } from "../../services/appointments";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { isolated, withMeasures } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { GraphView } from "./GraphView";
import {
	LabelledValue,
	MeasuredValue,
	reportCards,
	type ValueColours,
	valueColours,
} from "./parts";

interface PageProps {
	navigation: StackNavigationProp<RouteParams>;
	route: {
		params?: {
			param_id?: string;
			rel_id?: string;
			report_url?: string;
			/** The value is out of its range. */
			result?: boolean;
		};
	};
}

/** One value that a lab has measured: what it tells, and how it has moved. */
export const ResultGraph = observer(function ResultGraph({
	navigation,
	route: { params: { param_id, rel_id, report_url, result } = {} },
}: PageProps) {
	const account = useAccount();
	return (
		<PageView
			pageTitle={getString("Understand_ur_result")}
			enableCross
			showShadow
			bgWhiteColor
			enableShareHeader={Boolean(report_url)}
			onShareAction={() =>
				navigation.navigate("AttachmentViewModal", { url: report_url })
			}
		>
			<History
				key={[account, param_id, rel_id].join(" ")}
				param_id={param_id}
				rel_id={rel_id}
				colours={valueColours(result)}
			/>
		</PageView>
	);
});

function History({
	colours,
	...asked
}: {
	param_id?: string;
	rel_id?: string;
	colours: ValueColours;
}) {
	const { appointments } = useStores();
	const offer = useOffer(() => appointments.getLabApiGraph(asked));
	return (
		<Offered offer={offer}>
			{(history) => <Shown history={history} colours={colours} />}
		</Offered>
	);
}

const Shown = ({
	history: { reports = [], prevTest = [], ...last },
	colours,
}: {
	history: LabParameterHistory;
	colours: ValueColours;
}) => (
	<ScrollView
		showsVerticalScrollIndicator={false}
		contentContainerStyle={styles.page}
	>
		<CText accessibilityRole="header" style={styles.title}>
			{last.testName}
		</CText>
		<CText style={reportCards.text}>{withMeasures(last.testDescription)}</CText>
		<View style={[reportCards.card, styles.last]}>
			<View style={reportCards.row}>
				<View style={reportCards.fill}>
					<CText style={reportCards.name}>{getString("last_result")}</CText>
					<CText style={reportCards.text}>{last.testDate}</CText>
				</View>
				<MeasuredValue
					value={last.testValue}
					colours={colours}
					style={styles.value}
				/>
			</View>
			<LabelledValue
				label={getString("status")}
				value={last.testStatus}
				colour={colours.letters}
			/>
			<LabelledValue label={getString("normal_range")} value={last.range_val} />
		</View>
		{reports.length > 0 && <GraphView reports={reports} />}
		{prevTest.map(({ date, value }, index) => (
			<View
				// biome-ignore lint/suspicious/noArrayIndexKey: what is past keeps its place
				key={index}
				style={[reportCards.card, reportCards.row, styles.before]}
			>
				<View style={reportCards.fill}>
					<CText style={reportCards.text}>{date}</CText>
				</View>
				{/* Without a colour: whether it was in its range stands in the chart alone. */}
				<CText style={reportCards.name}>{isolated(value)}</CText>
			</View>
		))}
	</ScrollView>
);

const styles = StyleSheet.create({
	page: { padding: 15, paddingBottom: 32 },
	title: {
		marginBottom: 15,
		fontSize: 20,
		lineHeight: 31,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	last: { marginTop: 16 },
	before: { marginTop: 10 },
	value: { fontSize: 20, lineHeight: 31, fontFamily: theme.fontFamily.bold },
});
