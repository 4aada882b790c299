import { Image, ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import { useWindow } from "../../../platform/window";
import type { PrescriptionPaper } from "../../../services/pharmacy";
import { counted } from "../../../utility/isolated";
import { getString } from "../../../utility/language";
import { look } from "../styles";

interface PrescriptionDownloadModalProps {
	showModal: boolean;
	dismissModel: () => void;
	/** How many medicines there are. */
	prescribedMedLength: number;
	drugInfoDownloadList: PrescriptionPaper[];
	onDownload: (url?: string) => void;
}

/** The papers of a prescription: one is chosen, and opens. */
export const PrescriptionDownloadModal = ({
	showModal,
	dismissModel,
	prescribedMedLength,
	drugInfoDownloadList,
	onDownload,
}: PrescriptionDownloadModalProps) => (
	<Sheet
		visible={showModal}
		onClose={dismissModel}
		style={{ minHeight: useWindow().height / 1.6 }}
	>
		<View style={styles.head}>
			<View style={look.row}>
				<IKON name="presDownloadIcon" width={24} height={24} />
				<CText accessibilityRole="header" style={look.title}>
					{getString("download_prescription")}
				</CText>
			</View>
			<CText style={look.text}>
				{counted(getString("presc_mdcn"), prescribedMedLength)}
			</CText>
		</View>
		<ScrollView contentContainerStyle={styles.papers}>
			{drugInfoDownloadList.length ? (
				drugInfoDownloadList.map((paper, index) => (
					// biome-ignore lint/suspicious/noArrayIndexKey: the papers keep their places
					<View key={index} style={look.card}>
						<CText style={look.name}>{paper.med_ttl}</CText>
						<View style={look.row}>
							{(paper.ins_cvrd_img?.length ?? 0) > 1 && (
								<Image
									source={{ uri: paper.ins_cvrd_img }}
									resizeMode="contain"
									style={styles.sign}
								/>
							)}
							<View style={look.fill}>
								<CText style={look.text}>{paper.ins_cvrd_ttl}</CText>
							</View>
							<CText style={look.text}>{paper.med_count_lbl}</CText>
						</View>
						<CommonButton
							primary={false}
							title={getString("dwnld")}
							onPress={() => onDownload(paper.pres_url)}
							style={styles.button}
						/>
					</View>
				))
			) : (
				<CText style={[look.text, look.centred, styles.none]}>
					{getString("no_result")}
				</CText>
			)}
		</ScrollView>
	</Sheet>
);

const styles = StyleSheet.create({
	head: { gap: 6, paddingHorizontal: 20 },
	papers: { gap: 12, padding: 16 },
	sign: { width: 15, height: 15 },
	button: { marginTop: 8, marginBottom: 0 },
	none: { marginTop: 60 },
});
