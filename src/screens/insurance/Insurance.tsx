import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { navigate } from "../../navigation/service";
import { isRTL, textStart } from "../../platform/direction";
import type { InsuranceDetails, RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { LinkSteps } from "./LinkSteps";
import { Pairs } from "./Membership";

export interface InsuranceProps {
	/** Someone other than the account holder. */
	patientInfo?: RelativeRecord & { insurance?: InsuranceDetails };
	/** A card of its own, for someone without an insurance. */
	isfromMedical?: boolean;
	/** Only the dialog, shown as long as the host keeps the panel. */
	isfromKidsVac?: boolean;
	/** Only the dialog, shown while the next one says so. */
	disableLable?: boolean;
	showInsuranceModalFromFamilyDoctor?: boolean;
	/** The insurer that it is about. */
	setInsuranceProvider?: { id?: string; name?: string };
	prod_id?: string;
	/** In place of which insurers are accepted. */
	note?: string;
	navigateToLogin?: () => void;
	/** The panel is done. */
	disableInsurancePopup?: () => void;
	/** Whom it is about is insured. */
	successfullyInsuranceLinked?: () => void;
}

/** Someone's insurance inside another page, and the ways to link one. */
export const Insurance = observer(function Insurance(props: InsuranceProps) {
	const { authentication } = useStores();
	const { patientInfo, isfromMedical, isfromKidsVac, disableLable } = props;
	const person = patientInfo ?? authentication.personalData ?? {};
	const told = useRef(false);

	function open(route: "LinkMedicalInsurance" | "InsuranceTranscationDetails") {
		authentication.setModifydetails(person);
		if (route === "LinkMedicalInsurance") navigate(route, { isfromMedical });
		else navigate(route, { personalDetails: authentication.personalData });
	}

	/** The host is told once that there is an insurance, also when there was one before. */
	function close(linked: boolean) {
		const insured =
			linked || (!patientInfo && authentication.personalData?.isInsurance);
		const tell = () => {
			if (!insured || told.current) return;
			told.current = true;
			props.successfullyInsuranceLinked?.();
		};
		if (patientInfo) tell();
		props.disableInsurancePopup?.();
		tell();
	}

	if (isfromMedical)
		return <NotLinked onLink={() => open("LinkMedicalInsurance")} />;
	if (isfromKidsVac || disableLable)
		return isfromKidsVac || props.showInsuranceModalFromFamilyDoctor ? (
			<LinkSteps
				key={person.rel_id}
				person={person}
				place={isfromKidsVac ? "kids" : "panel"}
				insurer={props.setInsuranceProvider}
				prod_id={props.prod_id}
				onClose={close}
			/>
		) : null;
	if (authentication.loggedIn && person.isInsurance)
		return (
			<LinkedLabel
				insurance={patientInfo?.insurance ?? authentication.getinsuranceDetails}
				onLinkOther={() => open("InsuranceTranscationDetails")}
			/>
		);
	return (
		<View style={styles.label}>
			<CText style={styles.text}>{props.note ?? getString("we_accept")}</CText>
			<Pressable
				accessibilityRole="button"
				onPress={() =>
					authentication.loggedIn
						? open("LinkMedicalInsurance")
						: props.navigateToLogin?.()
				}
				style={({ pressed }) => [styles.invite, pressed && styles.pressed]}
			>
				<IKON name="insuranceblueIcon" width={20} height={20} />
				<CText style={[styles.strong, styles.blue]}>
					{getString("link_your_insurance_now") || "Link Your Insurance Now"}
				</CText>
			</Pressable>
		</View>
	);
});

export default Insurance;

const NotLinked = ({ onLink }: { onLink: () => void }) => (
	<View style={styles.card}>
		<Image
			source={ImageAssets.InsuranceBg}
			resizeMode="cover"
			style={styles.picture}
		/>
		<View style={styles.line}>
			<View>
				<IKON name="insuranceNew" width={28} height={28} />
				<View style={styles.warning}>
					<IKON name="warningIcon" width={15} height={15} />
				</View>
			</View>
			<View style={styles.fill}>
				<CText style={[styles.strong, styles.white]}>
					{getString("no_ins_linked") || "No Insurance Linked"}
				</CText>
			</View>
		</View>
		<CommonButton
			title={getString("link_card") || "Link medical insurance card"}
			onPress={onLink}
			style={styles.link}
		/>
	</View>
);

/** The linked insurance, folded until it is asked for. */
function LinkedLabel({
	insurance: { img, memberID, memberClass, endDate },
	onLinkOther,
}: {
	insurance: InsuranceDetails;
	onLinkOther: () => void;
}) {
	const [open, setOpen] = useState(false);
	return (
		<View style={styles.label}>
			<Pressable
				accessibilityRole="button"
				accessibilityState={{ expanded: open }}
				aria-expanded={open}
				onPress={() => setOpen(!open)}
				style={styles.line}
			>
				<Image
					source={img ? { uri: img } : ImageAssets.DefaultInsuranceImage}
					resizeMode="contain"
					style={styles.logo}
				/>
				<View style={styles.fill}>
					<CText style={[styles.strong, styles.green]}>
						{getString("insurance_linked") || "Linked Insurance"}
					</CText>
				</View>
				<CText style={styles.text}>{getString("details")}</CText>
				<IKON
					name={open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
					width={14}
					height={14}
				/>
			</Pressable>
			{open && (
				<View style={styles.details}>
					<Pairs
						pairs={[
							[
								getString("membership_id") || "Membership ID",
								memberID as string,
							],
							[getString("plan_type"), memberClass as string],
							[getString("end_Date"), endDate as string],
						]}
					/>
					<Pressable
						accessibilityRole="link"
						onPress={onLinkOther}
						style={styles.line}
					>
						<CText style={[styles.text, styles.blue, styles.other]}>
							{getString("link_other_insurance") || "Link with other insurance"}
						</CText>
						<IKON
							name="InsuranceBlueArrow"
							width={16}
							height={12}
							style={isRTL && styles.turned}
						/>
					</Pressable>
				</View>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	fill: { flex: 1 },
	line: { flexDirection: "row", alignItems: "center", gap: 12 },
	card: {
		minHeight: 140,
		justifyContent: "space-between",
		gap: 16,
		marginHorizontal: 18,
		padding: 18,
		borderRadius: 16,
		overflow: "hidden",
	},
	picture: {
		position: "absolute",
		top: 0,
		start: 0,
		width: "100%",
		height: "100%",
	},
	warning: { position: "absolute", bottom: -4, end: -4 },
	link: {
		marginBottom: 0,
		borderWidth: 1,
		borderColor: "rgba(255, 255, 255, 0.6)",
		backgroundColor: "rgba(255, 255, 255, 0.18)",
	},
	label: { gap: 12 },
	text: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	strong: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	white: { color: theme.colors.white },
	blue: { color: theme.colors.blueText },
	green: { color: "#1E7D2C" },
	invite: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 10,
		minHeight: 50,
		borderWidth: 1,
		borderStyle: "dashed",
		borderRadius: 12,
		borderColor: theme.colors.primary,
	},
	pressed: { opacity: 0.7 },
	logo: { width: 40, height: 40, borderRadius: 8 },
	details: {
		gap: 12,
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.white,
	},
	other: { textDecorationLine: "underline" },
	turned: { transform: [{ rotate: "180deg" }] },
});
