import { Image, Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { copyText } from "../../../components/copyText";
import { IKON } from "../../../components/icons";
import type { PrescriptionDetailRecord } from "../../../services/pharmacy";
import { theme } from "../../../theme/theme";
import { isolated, labelled } from "../../../utility/isolated";
import { getString } from "../../../utility/language";
import { look } from "../styles";

export const foldIcon = (open?: boolean) =>
	open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow";

export const Fold = ({
	open,
	title,
	onPress,
}: {
	open: boolean;
	title: string;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		aria-expanded={open}
		onPress={onPress}
		style={({ pressed }) => [styles.fold, pressed && look.pressed]}
	>
		<CText style={[look.link, styles.underlined]}>{title}</CText>
		<IKON name={foldIcon(open)} width={14} height={14} />
	</Pressable>
);

/** What has been asked of a pharmacy, and how far it is. */
export function RequestCard({
	request,
}: {
	request: PrescriptionDetailRecord["req_obj"];
}) {
	if (!request?.req_ttl) return null;
	const { order_id, ltn_type, req_img } = request;
	const number = order_id ?? "";
	return (
		<View style={look.card}>
			<CText accessibilityRole="header" style={look.title}>
				{request.req_ttl}
			</CText>
			<CText style={look.text}>{request.req_date}</CText>
			<CText style={look.text}>{request.req_txt}</CText>
			<View style={styles.inner}>
				{(req_img || number) && (
					<View style={look.row}>
						{req_img ? (
							<Image
								source={{ uri: req_img }}
								resizeMode="contain"
								style={styles.picture}
							/>
						) : null}
						{number ? (
							<View style={look.fill}>
								<CText style={look.text}>{request.sent_txt}</CText>
								<CText style={look.name}>{request.req_status}</CText>
								<View style={styles.number}>
									<CText style={[look.text, look.value]}>
										{isolated(number)}
									</CText>
									<Pressable
										accessibilityRole="button"
										accessibilityLabel={getString("copy")}
										hitSlop={12}
										onPress={() =>
											copyText(number, getString("copied") || "Copied")
										}
									>
										<IKON name="newCopyIcon" width={18} height={18} />
									</Pressable>
								</View>
							</View>
						) : null}
					</View>
				)}
				{ltn_type ? (
					<>
						<CText style={look.text}>
							{[request.type, request.type_lbl].join(" - ")}
						</CText>
						<CText style={look.text}>{labelled(ltn_type, request.ltn)}</CText>
					</>
				) : null}
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	fold: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		alignSelf: "center",
		gap: 8,
		minHeight: 44,
	},
	underlined: { textDecorationLine: "underline" },
	inner: {
		gap: 8,
		marginTop: 8,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.aliceBlue,
	},
	picture: { width: 50, height: 50 },
	number: {
		flexDirection: "row",
		alignItems: "center",
		alignSelf: "flex-start",
		gap: 10,
		marginTop: 6,
		paddingHorizontal: 12,
		paddingVertical: 6,
		borderRadius: 10,
		backgroundColor: theme.colors.white,
	},
});
