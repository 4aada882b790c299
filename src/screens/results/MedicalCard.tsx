import { Pressable, View } from "react-native";
import { CText } from "../../components/CText";
import { TalvoIcon } from "../../components/icons";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { reportCards } from "./parts";

/** The lab's own papers. */
export const MedicalCard = ({
	medicalData,
	viewPdf,
}: {
	medicalData: { url?: string }[];
	viewPdf: (paper: { url?: string }) => void;
}) => (
	<View style={reportCards.card}>
		<CText accessibilityRole="header" style={reportCards.name}>
			{getString("medicalreport")}
		</CText>
		{medicalData.map((paper, index) => (
			<Pressable
				// biome-ignore lint/suspicious/noArrayIndexKey: the papers keep their places
				key={index}
				accessibilityRole="button"
				onPress={() => viewPdf(paper)}
				style={({ pressed }) => [
					reportCards.row,
					reportCards.touch,
					pressed && reportCards.pressed,
				]}
			>
				<TalvoIcon name="pdfIcon" width={24} height={24} />
				<CText style={[reportCards.name, { color: theme.colors.blueText }]}>
					{getString("View_pdf")}
				</CText>
			</Pressable>
		))}
	</View>
);
