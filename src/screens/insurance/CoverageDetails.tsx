import { useState } from "react";
import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON, TalvoIcon } from "../../components/icons";
import type {
	CoverageItem,
	InsuranceHistoryRecord,
} from "../../services/profile";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { insuranceStyles as shared } from "./styles";

/** What the policy covers, and on which terms. */
export function CoverageDetails({
	response: { title, coverageDetails = [], conditions = [] },
}: {
	response: InsuranceHistoryRecord;
}) {
	/** The service that explains itself; one at a time. */
	const [explained, setExplained] = useState<number>();
	if (!coverageDetails.length) return null;
	return (
		<ScrollView
			showsVerticalScrollIndicator={false}
			contentContainerStyle={shared.list}
		>
			<CText accessibilityRole="header" style={shared.title}>
				{title}
			</CText>
			<View style={shared.card}>
				{coverageDetails.map((item, index) => (
					<Covered
						key={item.title}
						item={item}
						first={!index}
						open={explained === index}
						onExplain={() =>
							setExplained(explained === index ? undefined : index)
						}
					/>
				))}
			</View>
			{conditions.length > 0 && <Terms conditions={conditions} />}
		</ScrollView>
	);
}

const Covered = ({
	item: { image, title, desc, referral_info, status, statusLabel, price = [] },
	first,
	open,
	onExplain,
}: {
	item: CoverageItem;
	first: boolean;
	open: boolean;
	onExplain: () => void;
}) => (
	<View style={[styles.item, !first && shared.ruled]}>
		<View style={shared.line}>
			{image ? <Image source={{ uri: image }} style={styles.icon} /> : null}
			<View style={shared.fill}>
				<CText numberOfLines={1} style={shared.strong}>
					{title}
				</CText>
				{desc ? (
					<Pressable
						accessibilityRole="button"
						accessibilityState={{ expanded: open }}
						hitSlop={10}
						onPress={onExplain}
						style={styles.note}
					>
						<CText numberOfLines={1} style={shared.text}>
							{desc}
						</CText>
						<TalvoIcon name="referralIcon" width={19} height={19} />
					</Pressable>
				) : null}
			</View>
			<View style={[shared.chip, status ? styles.covered : styles.not]}>
				<CText style={[shared.chipText, status ? styles.yes : styles.no]}>
					{statusLabel}
				</CText>
			</View>
		</View>
		{open && (
			<View style={styles.info}>
				<CText style={shared.text}>{referral_info}</CText>
			</View>
		)}
		{price.map(({ label, value }) => (
			<View key={label} style={shared.line}>
				<View style={shared.fill}>
					<CText style={shared.text}>{label}</CText>
				</View>
				<CText style={shared.text}>{value}</CText>
			</View>
		))}
	</View>
);

function Terms({ conditions }: { conditions: string[] }) {
	const [open, setOpen] = useState(false);
	const folds = conditions.length > 1;
	return (
		<Pressable
			accessibilityRole={folds ? "button" : undefined}
			accessibilityState={folds ? { expanded: open } : undefined}
			disabled={!folds}
			onPress={() => setOpen(!open)}
			style={styles.terms}
		>
			<View style={shared.line}>
				<View style={shared.fill}>
					<CText style={shared.strong}>
						{getString("terms_and_conditions")}
					</CText>
				</View>
				{folds && (
					<IKON
						name={open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
						width={18}
						height={18}
					/>
				)}
			</View>
			{(open ? conditions : conditions.slice(0, 1)).map((condition) => (
				<CText key={condition} style={shared.text}>
					{["•", condition].join(" ")}
				</CText>
			))}
			{folds && (
				<CText style={styles.link}>
					{getString(open ? "read_less" : "read_more")}
				</CText>
			)}
		</Pressable>
	);
}

const styles = StyleSheet.create({
	item: { gap: 6, paddingVertical: 12 },
	icon: { width: 24, height: 24 },
	note: { flexDirection: "row", alignItems: "center", gap: 6 },
	covered: { backgroundColor: "#E5F8F2" },
	not: { backgroundColor: "#FFEBEB" },
	/** Darker than the chip's own green, to be read on it. */
	yes: { color: "#0F7A5A" },
	no: { color: theme.colors.red },
	info: {
		padding: 10,
		borderRadius: 10,
		backgroundColor: theme.colors.aliceBlue,
	},
	terms: {
		gap: 6,
		padding: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: "#C7E5FF",
	},
	link: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.blueText,
		textAlign: "center",
	},
});
