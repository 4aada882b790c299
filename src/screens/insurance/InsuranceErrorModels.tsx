import { useState } from "react";
import {
	ScrollView,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { FieldError } from "../../components/FieldError";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { Sheet } from "../../components/Sheet";
import { SheetNotice } from "../../components/SheetNotice";
import { SheetTitle } from "../../components/SheetTitle";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { MembershipDetails } from "../../services/family";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { Membership } from "./Membership";

/** One membership that the insurer knows, with what its last check brought. */
export interface MembershipEntry {
	id: string;
	errorMsg?: string;
	isEligible?: boolean;
	insuranceDetails?: MembershipDetails;
}

/** Why an insurance could not be linked. */
export interface InsuranceFailure {
	label?: string;
	message?: string;
	eligiblity_text?: string;
	note?: string;
	/** To call the insurer. */
	number?: string;
	/** Once no membership can be used. */
	bupa_note?: string;
	membership_ids?: MembershipEntry[];
}

export type InsuranceView =
	"loader" | "notLinked" | "membership" | "success" | "";

export interface InsuranceErrorModelsProps {
	enableModel: boolean;
	showView: InsuranceView;
	failedData?: InsuranceFailure;
	/** A request of the owner runs. */
	showLodaer?: boolean;
	title?: string;
	modalHeight?: StyleProp<ViewStyle>;
	animatedloaderStyle?: StyleProp<ViewStyle>;
	/** Someone who has just registered goes on without an insurance instead of changing details. */
	isFromYakeenRegisterUser?: boolean;
	/** Asked to close while waiting. */
	handleback?: () => void;
	/** Asked to close otherwise. */
	navigateBack?: () => void;
	updateApi?: (id: string, mode: "verify" | "save") => void;
	modifyScreen?: () => void;
	dismissModel?: () => void;
}

/** How linking an insurance went, the choice among several memberships, or just a wait. */
export function InsuranceErrorModels(props: InsuranceErrorModelsProps) {
	const { showView, failedData } = props;
	const close = () =>
		showView === "loader" ? props.handleback?.() : props.navigateBack?.();
	return (
		<Sheet
			visible={props.enableModel}
			handle={showView !== "loader"}
			onClose={close}
			style={[styles.sheet, props.modalHeight]}
		>
			<SheetTitle
				title={
					props.title ||
					getString("insurance_coverage_details") ||
					"Insurance Coverage Details"
				}
				onClose={close}
			/>
			{showView === "loader" && (
				<View style={[styles.waiting, props.animatedloaderStyle]}>
					<AnimatedLoader size={100} />
				</View>
			)}
			{showView === "notLinked" && (
				<SheetNotice title={failedData?.label} text={failedData?.message}>
					<CommonButton
						{...(props.isFromYakeenRegisterUser
							? { title: getString("continue"), onPress: props.dismissModel }
							: {
									title: getString("modify_details"),
									onPress: props.modifyScreen,
								})}
					/>
				</SheetNotice>
			)}
			{showView === "membership" && <Memberships {...props} />}
			{showView === "success" && (
				<View style={styles.success}>
					<IKON name="confirmationCircleIcon" width={105} height={105} />
				</View>
			)}
			{props.showLodaer && <Loader size="large" style={styles.busy} />}
		</Sheet>
	);
}

function Memberships({ failedData, updateApi }: InsuranceErrorModelsProps) {
	const { height } = useWindow();
	const [chosenId, choose] = useState("");
	const [message, setMessage] = useState("");
	const entries = failedData?.membership_ids ?? [];

	function check(id: string) {
		setMessage("");
		choose(id);
		updateApi?.(id, "verify");
	}
	function confirm() {
		// The insurer may answer with another id than the one it listed.
		const id = entries.find((entry) => entry.id === chosenId)?.insuranceDetails
			?.memberID;
		if (id) updateApi?.(id, "save");
		else setMessage(getString("bupa_select_other"));
	}

	return (
		<>
			<ScrollView
				style={{ maxHeight: (height * 2) / 3 - 100 }}
				contentContainerStyle={styles.memberships}
			>
				<CText style={styles.explanation}>{failedData?.message}</CText>
				{entries.map((entry) => (
					<Membership
						key={entry.id}
						entry={entry}
						chosen={entry.id === chosenId}
						onPress={() => check(entry.id)}
					/>
				))}
			</ScrollView>
			<View style={styles.foot}>
				<FieldError text={message} style={styles.error} />
				<CommonButton
					title={getString("continue")}
					disabled={!chosenId}
					onPress={confirm}
				/>
			</View>
		</>
	);
}

const styles = StyleSheet.create({
	sheet: { minHeight: 300 },
	waiting: {
		marginTop: 20,
		minHeight: 160,
		alignItems: "center",
		justifyContent: "center",
	},
	success: { alignItems: "center", paddingVertical: 30 },
	busy: { backgroundColor: "rgba(255, 255, 255, 0.6)" },
	memberships: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
	explanation: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	foot: {
		paddingTop: 12,
		paddingHorizontal: 20,
		paddingBottom: 20,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	error: {
		marginTop: 6,
		marginBottom: 6,
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
	},
});
