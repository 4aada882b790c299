import type { StackNavigationProp } from "@react-navigation/stack";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { HeaderTitle } from "../../components/HeaderTitle";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import type { AppointmentRecord, Localized } from "../../services/appointments";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { localized } from "./provider";
import { RescheduleOrCancelModal } from "./RescheduleOrCancelModal";
import { ResheduleOrCancelView } from "./ResheduleOrCancelView";

/** Push messages carry texts only: a record comes as its JSON. */
function unpacked(value: unknown) {
	if (typeof value !== "string" || !value.startsWith("{")) return value;
	try {
		return JSON.parse(value);
	} catch {
		return value;
	}
}

interface ChangeProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: Record<string, unknown> };
}

/** A notice about another visit may be opened while one is on the page. */
export const ChangeAppointmentStatus = (props: ChangeProps) => (
	<UnavailableDoctor key={String(props.route.params?.apnt_id)} {...props} />
);

/** The doctor cannot come: another time, or no visit. Opened by a notification. */
function UnavailableDoctor({
	navigation,
	route: { params = {} },
}: ChangeProps) {
	const [notice] = useState(() => {
		const fields = Object.entries(params).map(([key, value]) => [
			key,
			unpacked(value),
		]);
		return Object.fromEntries(fields) as Record<string, string | Localized>;
	});
	const appointment = notice as AppointmentRecord;
	const [step, setStep] = useState<"move" | "cancel">();
	const later = useLater();

	return (
		<View style={styles.page}>
			<HeaderTitle
				leftBtn
				leftOnpress={() => leaveToTabs(navigation)}
				centerText={getString("details")}
			/>
			<ScrollView contentContainerStyle={styles.content}>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("doc_not_avl")}
				</CText>
				<CText style={styles.text}>{getString("doc_not_avl_des")}</CText>
				<View style={styles.visit}>
					<CText style={styles.product}>
						{localized(notice.selected_product)}
					</CText>
					<View style={styles.row}>
						<CText style={styles.text}>{localized(notice.product_name)}</CText>
						<CText style={styles.text}>{localized(notice.slot_time)}</CText>
					</View>
				</View>
				<ResheduleOrCancelView
					appointmentInfo={appointment}
					showCancel={Boolean(notice.cancel)}
					onResheduleButtonPress={() => setStep("move")}
					onCancelButtonPress={() => setStep("cancel")}
					propsStyle={null}
				/>
			</ScrollView>
			{step && (
				<RescheduleOrCancelModal
					enableModal
					firstStep={step}
					navigation={navigation}
					appointmentItem={appointment}
					disableModal={() => setStep(undefined)}
					onCancelled={() => later(0, () => leaveToTabs(navigation))}
				/>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	content: { gap: 12, padding: 20 },
	title: {
		fontSize: 20,
		lineHeight: 32,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 15,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	visit: {
		marginVertical: 4,
		padding: 16,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: theme.colors.cardBorder,
	},
	product: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	row: { flexDirection: "row", flexWrap: "wrap", columnGap: 12 },
});
