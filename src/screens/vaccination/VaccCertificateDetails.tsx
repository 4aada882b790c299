import { ScrollView, View } from "react-native";
import { CText } from "../../components/CText";
import { ReportsListView } from "../../components/files/ReportsListView";
import { PageView } from "../../components/PageView";
import type { VaccinationHistoryEntry } from "../../services/vaccination";
import { getString } from "../../utility/language";
import { CertificateRows, certificate } from "./certificateRows";

/** The certificate of a vaccine that was given. */
export const VaccCertificateDetails = ({
	route: { params: { details = {} } = {} },
}: {
	route: { params?: { details?: VaccinationHistoryEntry } };
}) => (
	<PageView
		pageTitle={getString("vccn_certificate") || "Vaccination certificate"}
	>
		<ScrollView contentContainerStyle={certificate.page}>
			<CertificateRows rows={details.certificateDetails} />
			{details.desc ? (
				<View>
					<CText style={certificate.label}>
						{getString("desc") || "Description"}
					</CText>
					<CText style={certificate.field}>{details.desc}</CText>
				</View>
			) : null}
			{details.attachments && (
				<ReportsListView
					title={getString("attchmnt") || "Attachment"}
					titleStyle={certificate.label}
					drugHistory={details.attachments}
				/>
			)}
		</ScrollView>
	</PageView>
);
