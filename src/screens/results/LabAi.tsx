import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { viewFile } from "../../components/files/viewFile";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { useAccount } from "../../components/records/usePatientRecords";
import { TabPages } from "../../components/TabPages";
import type { RouteParams } from "../../navigation/params";
import type { SmartLabReport } from "../../services/appointments";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { Analysis } from "./Analysis";
import { Indicators } from "./Indicators";
import { MedicalCard } from "./MedicalCard";

interface Asked {
	apnt_id?: string;
	rel_id?: string;
}
type Navigation = StackNavigationProp<RouteParams>;

/** A lab's report that explains itself. Another visit, or another patient, is another page. */
export const LabAi = observer(function LabAi({
	navigation,
	route: { params: { apnt_id, rel_id } = {} },
}: {
	navigation: Navigation;
	route: { params?: Asked };
}) {
	return (
		<Report
			key={[useAccount(), apnt_id, rel_id].join(" ")}
			asked={{ apnt_id, rel_id }}
			navigation={navigation}
		/>
	);
});

/** An empty list is an answer, too. */
const isThere = (part: unknown) => part !== undefined && part !== null;

function Report({
	asked,
	navigation,
}: {
	asked: Asked;
	navigation: Navigation;
}) {
	const { appointments } = useStores();
	const offer = useOffer(async () => {
		const result = await appointments.getLabAPiList(asked);
		// Nothing yet is no failure.
		return { ...result, response: result.response ?? {} };
	});
	const { report_url, indicator, urlsAnalysis } = offer.answer ?? {};
	return (
		<PageView
			pageTitle={getString("report_1")}
			showShadow
			bgWhiteColor
			enableShareHeader={
				isThere(indicator) && isThere(urlsAnalysis) && Boolean(report_url)
			}
			onShareAction={() =>
				navigation.navigate("AttachmentViewModal", { url: report_url })
			}
		>
			<Offered offer={offer}>
				{(report) => (
					<TabPages
						light
						anew
						barStyle={styles.bar}
						pages={[
							{
								key: "indicator",
								title: getString("Indicators"),
								render: () => (
									<Page report={report}>
										<Indicators
											indicator={report.indicator}
											navigatetoGraph={(param_id, result) =>
												navigation.navigate("ResultGraph", {
													param_id,
													rel_id: asked.rel_id,
													report_url,
													result,
												})
											}
										/>
									</Page>
								),
							},
							{
								key: "analysis & insights",
								title: getString("Analysis & Insights"),
								render: () => (
									<Page report={report}>
										<Analysis analysisData={report.urlsAnalysis} />
									</Page>
								),
							},
						]}
					/>
				)}
			</Offered>
		</PageView>
	);
}

const Page = ({
	report: { med_reports, indicator, urlsAnalysis },
	children,
}: {
	report: SmartLabReport;
	children: ReactNode;
}) => (
	<ScrollView
		bounces={false}
		showsVerticalScrollIndicator={false}
		contentContainerStyle={styles.page}
	>
		{med_reports && (
			<MedicalCard
				medicalData={med_reports}
				viewPdf={({ url }) => viewFile({ url })}
			/>
		)}
		{children}
		{!isThere(indicator) && !isThere(urlsAnalysis) && (
			<View style={styles.none}>
				<Image
					source={ImageAssets.reportsbg}
					resizeMode="cover"
					style={StyleSheet.absoluteFill}
				/>
				<IKON
					name="smartreportsIcon"
					width={40}
					height={40}
					fill={theme.colors.white}
				/>
				<CText style={styles.text}>{getString("smart_lab")}</CText>
			</View>
		)}
	</ScrollView>
);

const styles = StyleSheet.create({
	bar: { marginHorizontal: 16 },
	page: { gap: 12, padding: 16, paddingBottom: 32 },
	none: {
		minHeight: 400,
		alignItems: "center",
		justifyContent: "center",
		gap: 16,
		padding: 32,
		borderRadius: 16,
		overflow: "hidden",
	},
	text: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
