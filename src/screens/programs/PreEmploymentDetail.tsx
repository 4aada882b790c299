import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { LocationModal } from "../../components/LocationModal";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import type { VoucherDetail } from "../../services/programs";
import { useStepUntilClosed } from "../../stores/bookingPages";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType } from "../../utility/enums";
import { labelled } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { NextBar } from "../search/NextBar";
import { Beside, Card, ColouredText, Picture, Points, styles } from "./parts";

interface PreEmploymentDetailProps {
	navigation: NavigationProp<RouteParams>;
	route: { params?: { voucherDetail?: VoucherDetail } };
}

/** What a voucher pays for, and the way to a lab. */
export const PreEmploymentDetail = observer(function PreEmploymentDetail({
	navigation,
	route: { params },
}: PreEmploymentDetailProps) {
	const { authentication, bookings } = useStores();
	const [asking, setAsking] = useState(false);
	const { voucher, services = [] } = params?.voucherDetail ?? {};

	const nothing = !voucher;
	useEffect(() => {
		bookings.setStepIndex(bookings.getStepIndex + 1);
		// Opened without a voucher, by a reload for instance.
		if (nothing) leaveToTabs(navigation);
	}, [bookings, navigation, nothing]);
	useStepUntilClosed();
	if (!voucher) return null;

	function book() {
		bookings.setKind(ServicesType.PRE_EMPLOYMENT);
		if (authentication.masterData.serviceMapSelection) setAsking(true);
		else navigation.navigate("SelectLab");
	}

	const { first_name = "", last_name = "", phone_no = "" } = voucher;
	// Several services may ask for the same.
	const instructions = [...new Set(services.flatMap(({ inst = [] }) => inst))];
	return (
		<PageView pageTitle={getString("details")}>
			<ScrollView contentContainerStyle={styles.page}>
				<Card>
					<View style={styles.row}>
						<View style={styles.fill}>
							<ColouredText
								words={[
									{ txt: getString("voc_verified"), type: "bold" },
									{
										txt: getString("successfully"),
										type: "bold",
										clr: theme.colors.goodNews,
									},
								]}
								style={own.verified}
							/>
						</View>
						<Image
							source={ImageAssets.preEmpVerifyImg}
							resizeMode="contain"
							style={own.picture}
						/>
					</View>
					<View style={styles.rule} />
					{first_name.length > 1 && (
						<CText style={styles.cardTitle}>
							{`${first_name} ${last_name}`.trim()}
						</CText>
					)}
					{phone_no.length > 1 && (
						<CText style={styles.text}>
							{["\u2066", voucher.phone_code, " ", phone_no, "\u2069"].join("")}
						</CText>
					)}
					<View style={styles.row}>
						{voucher.logo ? (
							<Picture uri={voucher.logo} round />
						) : (
							<IKON name="expIcon" width={32} height={32} />
						)}
						<View style={styles.fill}>
							<CText style={own.company}>{voucher.comp_name}</CText>
							<CText style={styles.text}>{voucher.comp_addr}</CText>
						</View>
					</View>
				</Card>
				{services.map(({ name, desc = "", incl = [] }) => (
					<Card key={name} title={name}>
						{desc.length > 2 && <CText style={styles.text}>{desc}</CText>}
						{incl.length > 0 && (
							<CText style={own.company}>{getString("includes")}</CText>
						)}
						<Points lines={incl} icon="testIcon" />
					</Card>
				))}
				{instructions.length > 0 && (
					<Card title={getString("instructions")}>
						<Points lines={instructions} />
					</Card>
				)}
				{voucher.tat_text ? (
					<View style={[styles.row, own.soon]}>
						<IKON name="tatIcon" width={16} height={16} />
						<Beside>{voucher.tat_text}</Beside>
					</View>
				) : null}
				<CText style={own.until}>
					{labelled(getString("valid_till_voucher"), voucher.voucher_expiry)}
				</CText>
			</ScrollView>
			<NextBar title={getString("booknow")} onPress={book} />
			<LocationModal
				isLocation={asking}
				onBackClick={() => setAsking(false)}
				onLocationConfirm={() => {
					setAsking(false);
					navigation.navigate("SelectLab");
				}}
			/>
		</PageView>
	);
});

const own = StyleSheet.create({
	verified: { fontSize: 16, lineHeight: 26 },
	picture: { width: 90, height: 80 },
	company: { ...styles.text, ...styles.strong },
	soon: {
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.backgroundGreen,
	},
	until: { ...styles.text, textAlign: "center" },
});
