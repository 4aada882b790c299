import { useState } from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { FoldLink } from "../../../components/FoldLink";
import { GradientTrackingBar } from "../../../components/GradientTrackingBar";
import { RowIcon } from "../../../components/RowIcon";
import type {
	AppointmentRecord,
	TrackingProvider,
	TrackingStage,
} from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { ContactButtons } from "./ContactButtons";
import { cards } from "./styles";

interface TrackingViewProps {
	record: AppointmentRecord;
	/** Who is on the way. */
	provider?: TrackingProvider;
}

const Stage = ({
	icon,
	title,
	description,
	completed,
	current_status,
}: TrackingStage) => (
	<View
		style={[
			cards.row,
			styles.stage,
			current_status && styles.current,
			completed === false && styles.ahead,
		]}
	>
		{icon ? <Image source={{ uri: icon }} style={styles.icon} /> : null}
		<View style={cards.fill}>
			<Text allowFontScaling={false} style={cards.value}>
				{title}
			</Text>
			<Text allowFontScaling={false} style={cards.label}>
				{description}
			</Text>
		</View>
	</View>
);

/** The provider's way to the patient: where it stands now, and all of its stages. */
export function TrackingView({
	record: { trackingData: stages = [], apnt_status_obj },
	provider,
}: TrackingViewProps) {
	const [all, setAll] = useState(false);
	const current = stages.find(({ current_status }) => current_status) ?? {};
	return (
		<View style={[cards.card, styles.body]}>
			<Text
				accessibilityRole="header"
				allowFontScaling={false}
				style={cards.label}
			>
				{getString("appointment_status")}
			</Text>
			{apnt_status_obj && (
				<View accessibilityLiveRegion="polite" style={cards.row}>
					<RowIcon name={apnt_status_obj.icon} />
					<View style={cards.fill}>
						<Text allowFontScaling={false} style={styles.status}>
							{apnt_status_obj.status_title}
						</Text>
						<Text allowFontScaling={false} style={cards.label}>
							{apnt_status_obj.status_desc}
						</Text>
					</View>
				</View>
			)}
			<GradientTrackingBar trackingDataArray={stages} />
			{(all ? stages : [current]).map((stage, index) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: the stages of a visit keep their order
				<Stage key={index} {...stage} />
			))}
			{provider && (
				<View style={[cards.row, styles.provider]}>
					<View style={cards.fill}>
						<Text allowFontScaling={false} style={cards.label}>
							{provider.tracking_title}
						</Text>
						<Text allowFontScaling={false} style={cards.value}>
							{provider.track_name}
						</Text>
					</View>
					<ContactButtons provider={provider} />
				</View>
			)}
			<FoldLink
				title={
					all
						? getString("show_less") || "Show Less"
						: getString("show_all") || "Show All"
				}
				open={all}
				onPress={() => setAll(!all)}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	body: { gap: 12, paddingBottom: 4 },
	status: {
		...cards.title,
		fontSize: 18,
		lineHeight: 28,
		color: theme.colors.blueText,
	},
	stage: {
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.white,
	},
	current: { backgroundColor: theme.colors.newSkyColor },
	ahead: { opacity: 0.5 },
	icon: { width: 36, height: 36 },
	provider: {
		paddingTop: 12,
		borderTopWidth: 1,
		borderColor: theme.colors.purple,
	},
});
