import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { isRTL, textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CommonButton } from "../CommonButton";
import { CText } from "../CText";
import { FieldError } from "../FieldError";
import { fieldStyles } from "../fieldStyles";
import { IKON } from "../icons";

/** Some of what is known of a person. */
export const PersonCard = ({
	children,
	fault,
}: {
	children: ReactNode;
	fault?: string;
}) => (
	<View>
		<View style={[styles.card, Boolean(fault) && fieldStyles.wrong]}>
			{children}
		</View>
		<FieldError text={fault} />
	</View>
);

export const PersonLine = () => <View style={styles.line} />;

export interface PersonRowProps {
	icon?: string;
	label: string;
	/** A row that can be pressed and has none offers to add one. */
	value?: string;
	/** A number keeps its order in Arabic. */
	ltr?: boolean;
	/** Settled, or waiting for the person. */
	tone?: "good" | "open";
	end?: ReactNode;
	onPress?: () => void;
}

export function PersonRow({
	icon,
	label,
	value,
	ltr,
	tone,
	end,
	onPress,
}: PersonRowProps) {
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
			{icon && <IKON name={icon} width={24} height={24} />}
			<View style={styles.texts}>
				<CText style={styles.label}>{label}</CText>
				{(value || missing) && (
					<CText
						style={[
							styles.value,
							missing && styles.add,
							ltr && !missing && styles.ltr,
							tone && styles[tone],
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

/** What ends the tie between a person and the account. */
export const PersonEnd = ({
	text,
	onPress,
}: {
	text: string;
	onPress: () => void;
}) => (
	<PersonCard>
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [styles.row, pressed && styles.pressed]}
		>
			<IKON name="newdeleteicon" width={24} height={24} />
			<CText style={[styles.value, styles.red]}>{text}</CText>
		</Pressable>
	</PersonCard>
);

/** The person's name as the layout has it: a confirmed identity brings an Arabic one. */
export const personName = (person: RelativeRecord) =>
	(isRTL && person.is_yakeen
		? [person.fn_ar, person.ln_ar].filter(Boolean).join(" ")
		: "") || [person.fn, person.sn, person.ln].filter(Boolean).join(" ");

/** Who someone is, and whether the identity service has confirmed it. */
export function IdentityCard({
	person,
	name = personName(person),
	onVerify,
	onShow,
	onEdit,
}: {
	person: RelativeRecord;
	name?: string;
	onVerify: () => void;
	/** What is confirmed can only be looked at. */
	onShow: () => void;
	onEdit: () => void;
}) {
	const verified = Boolean(person.is_yakeen);
	return (
		<PersonCard>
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
			<PersonRow
				icon={verified ? "greenInfoIcon" : "yellowInfoIcon"}
				label={getString("id_verification") || "ID Verification"}
				value={
					verified
						? getString("verified_sucesful") || "Verified successfully"
						: getString("need_verify_now") || "Need to verify now"
				}
				tone={verified ? "good" : "open"}
				end={
					!verified && (
						<CommonButton
							title={getString("verify")}
							onPress={onVerify}
							style={styles.verify}
						/>
					)
				}
			/>
			<PersonLine />
			<PersonRow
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
				onPress={verified ? onShow : onEdit}
			/>
		</PersonCard>
	);
}

const styles = StyleSheet.create({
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
	add: { color: theme.colors.blueText },
	// The colours of their icons, dark enough to be read.
	good: { color: "#0B7D5C" },
	open: { color: "#946200" },
	red: { color: theme.colors.red },
	turned: { transform: [{ rotate: "180deg" }] },
	verify: { minHeight: 40, marginBottom: 0, paddingVertical: 6 },
});
