import { useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { FieldError } from "../../components/FieldError";
import { fieldStyles } from "../../components/fieldStyles";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { PageView } from "../../components/PageView";
import { SelectionListModal } from "../../components/SelectionListModal";
import { navigate } from "../../navigation/service";
import { isRTL, textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import { theme } from "../../theme/theme";
import { bloodGroup } from "../../utility/bloodGroup";
import { callingCode } from "../../utility/callingCode";
import { getString } from "../../utility/language";
import { InsuranceErrorModels } from "../insurance/InsuranceErrorModels";
import { ErrorModal } from "../profile/ErrorModal";
import { RemoveInsModal } from "../profile/RemoveInsModal";
import { BottomBar } from "./BottomBar";
import { Busy } from "./Busy";
import { CodeSheet } from "./CodeSheet";
import { HolderPhone } from "./HolderPhone";
import { PhoneNumberModal } from "./PhoneNumberModal";
import { useRelative } from "./useRelative";

interface RelativeInformationProps {
	route: {
		params?: {
			familyDetails?: RelativeRecord;
			/** What the edit form brings back. */
			updatedData?: RelativeRecord | null;
		};
	};
}

/** Who someone of the family is, and all that the account holder may change about them. */
export const RelativeInformationScreen = observer(
	function RelativeInformationScreen({ route }: RelativeInformationProps) {
		const { updatedData, familyDetails } = route.params ?? {};
		const navigation = useNavigation();
		// The edit form comes back without the entry that opened this screen.
		const [rel_id] = useState(familyDetails?.rel_id);
		const relative = useRelative(rel_id);
		const { record, change } = relative;
		const [open, setOpen] = useState<
			"relation" | "blood" | "phone" | "removal"
		>();
		const close = () => setOpen(undefined);

		useEffect(() => {
			if (!updatedData) return;
			change(updatedData);
			navigation.setParams({ updatedData: null } as never);
		}, [updatedData, change, navigation]);

		const verified = Boolean(record.is_yakeen);
		const name =
			(isRTL && verified && record.ar_name) ||
			[record.fn, record.sn, record.ln].filter(Boolean).join(" ");
		const phone = record.emph
			? `${callingCode(record.empc ?? "")} ${record.emph}`
			: "";

		return (
			<PageView
				pageTitle={getString("patnt_info")}
				hideSteps
				showShadow
				bgWhiteColor
			>
				{relative.state === "loading" && <Loader size="large" />}
				{relative.state === "failed" && (
					<APIErrorComponent fetchDataAgain={relative.load} />
				)}
				{relative.state === "shown" && (
					<>
						<ScrollView contentContainerStyle={styles.cards}>
							<View style={styles.card}>
								{!verified && (
									<View style={styles.invitation}>
										<CText style={styles.heading}>
											{getString("complete_registration")}
										</CText>
										<CText style={styles.label}>
											{getString("verify_with_yakeen") ||
												"Please verify with Yakeen in order to ensure the accuracy of personal information"}
										</CText>
									</View>
								)}
								<Row
									icon={verified ? "greenInfoIcon" : "yellowInfoIcon"}
									label={getString("id_verification") || "ID Verification"}
									value={
										verified
											? getString("verified_sucesful") ||
												"Verified successfully"
											: getString("need_verify_now") || "Need to verify now"
									}
									end={
										!verified && (
											<CommonButton
												title={getString("verify")}
												onPress={relative.confirmIdentity}
												style={styles.verify}
											/>
										)
									}
								/>
								<View style={styles.line} />
								<Row
									icon="newpatienticon"
									label={getString("personal_info")}
									value={name}
									end={
										<IKON
											name={verified ? "eyeIcon" : "newediticon"}
											width={22}
											height={22}
										/>
									}
									onPress={() =>
										verified
											? navigate("RelativeYakeenModal", { details: record })
											: navigate("RelativeEditForm", { personalData: record })
									}
								/>
							</View>
							<Card>
								<Row
									icon="relationshipIcon"
									label={getString("relationship")}
									value={record.rel_name}
									onPress={() => setOpen("relation")}
								/>
							</Card>
							<Card>
								<Row
									icon="newinsuranceicon"
									label={getString("insurance_company")}
									value={record.provider_name}
									onPress={relative.openInsurance}
								/>
							</Card>
							<Card fault={relative.faults.blood}>
								<Row
									icon="newbloodicon"
									label={getString("blood_group")}
									value={bloodGroup(
										record.blood && (record.blood_type || record.blood),
									)}
									onPress={() => setOpen("blood")}
								/>
							</Card>
							{relative.minor ? (
								<Card>
									<Row icon="mobileNewSvg" label={getString("phn_number")} />
									<View style={styles.holder}>
										<HolderPhone />
									</View>
								</Card>
							) : (
								<Card fault={relative.faults.phone}>
									<Row
										icon="smartphoneIcon"
										label={getString("phn_number")}
										value={phone}
										ltr
										onPress={() => setOpen("phone")}
									/>
								</Card>
							)}
							{record.isUnlink && (
								<Card>
									<Pressable
										accessibilityRole="button"
										onPress={() => setOpen("removal")}
										style={styles.row}
									>
										<IKON name="newdeleteicon" width={24} height={24} />
										<CText style={[styles.value, styles.red]}>
											{getString("remove_patient")}
										</CText>
									</Pressable>
								</Card>
							)}
						</ScrollView>
						<BottomBar>
							<CommonButton
								title={getString("save_chng")}
								onPress={relative.save}
							/>
						</BottomBar>
						{relative.busy && <Busy />}
					</>
				)}

				{(open === "relation" || open === "blood") && (
					<SelectionListModal
						showModal
						modelType={open}
						personalData={record}
						updateselectedDetails={({ id, name }) => {
							relative.choose(open, { id: String(id), name });
							close();
						}}
						dismissModel={close}
					/>
				)}
				{open === "phone" && (
					<PhoneNumberModal
						showPhoneModal
						personalData={record}
						updateValues={(code, number) => {
							relative.setPhone(code, number);
							close();
						}}
						dismissModel={close}
					/>
				)}
				{open === "removal" && (
					<RemoveInsModal
						showModal
						isforProfile
						name={name}
						rel_name={record.rel_name}
						verifiedTxt={verified ? getString("verified_sucesful") : undefined}
						closeModal={close}
						onContinuePress={() => {
							close();
							relative.remove();
						}}
					/>
				)}
				{relative.code && <CodeSheet {...relative.code} />}
				<ErrorModal isYakeenVerify showTryAgain {...relative.refusal} />
				{relative.status.enableModel && (
					<InsuranceErrorModels
						{...relative.status}
						title={getString("verify_info") || "Verifying personal information"}
						modalHeight={styles.statusSheet}
					/>
				)}
			</PageView>
		);
	},
);

const Card = ({ children, fault }: { children: ReactNode; fault?: string }) => (
	<View>
		<View style={[styles.card, Boolean(fault) && fieldStyles.wrong]}>
			{children}
		</View>
		<FieldError text={fault} />
	</View>
);

interface RowProps {
	icon: string;
	label: string;
	/** A row that can be pressed and has none offers to add one. */
	value?: string;
	/** A number keeps its order in Arabic. */
	ltr?: boolean;
	end?: ReactNode;
	onPress?: () => void;
}

function Row({ icon, label, value, ltr, end, onPress }: RowProps) {
	const missing = onPress && !value;
	const arrow = onPress && (
		<IKON
			name="RightPointingBlueArrow"
			width={16}
			height={16}
			style={isRTL && styles.turned}
		/>
	);
	const content = (
		<>
			<IKON name={icon} width={24} height={24} />
			<View style={styles.texts}>
				<CText style={styles.label}>{label}</CText>
				{(value || missing) && (
					<CText
						style={[
							styles.value,
							missing && styles.add,
							ltr && !missing && styles.ltr,
						]}
					>
						{value || getString("add")}
					</CText>
				)}
			</View>
			{end ?? arrow}
		</>
	);
	// A row that does nothing is no button, and may hold one.
	return onPress ? (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [styles.row, pressed && styles.pressed]}
		>
			{content}
		</Pressable>
	) : (
		<View style={styles.row}>{content}</View>
	);
}

const styles = StyleSheet.create({
	cards: { gap: 14, padding: 20, paddingBottom: 32 },
	card: {
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	invitation: { gap: 4, paddingTop: 14 },
	heading: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	line: { height: 1, backgroundColor: theme.colors.borderColor },
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 64,
		paddingVertical: 10,
	},
	pressed: { opacity: 0.6 },
	texts: { flex: 1 },
	label: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	ltr: { writingDirection: "ltr" },
	add: { color: theme.colors.primary },
	red: { color: theme.colors.red },
	turned: { transform: [{ rotate: "180deg" }] },
	verify: { minHeight: 40, marginBottom: 0, paddingVertical: 6 },
	holder: { paddingBottom: 14 },
	statusSheet: { minHeight: 100 },
});
