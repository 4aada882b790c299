import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import {
	InstructionItemView,
	InstructionsList,
} from "../../components/InstructionsList";
import { IKON } from "../../components/icons";
import { SwipeWithScrollModal } from "../../components/SwipeWithScrollModal";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { ProviderRecord } from "../../services/search";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface Closing {
	isVisible: boolean;
	onSwipeComplete: () => void;
	onBackdropPress: () => void;
}

function Details({ children, ...closing }: Closing & { children: ReactNode }) {
	const { height } = useWindow();
	return (
		<SwipeWithScrollModal
			{...closing}
			onBackButtonPress={closing.onBackdropPress}
			swipeThreshold={50}
			containerStyle={{ height: height / 1.6 }}
		>
			<View style={styles.content}>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("slctd_dtls") || "Selected Details"}
				</CText>
				{children}
			</View>
		</SwipeWithScrollModal>
	);
}

type Package = NonNullable<ProviderRecord["all_packages"]>[number];

/** The lab packages of a referral, and which of them the insurance pays for. */
export const InsuranceReferalDetailsModal = ({
	all_packages = [],
	...closing
}: Closing & { all_packages?: Package[] }) => (
	<Details {...closing}>
		{all_packages.map((item) => (
			<PackageBox key={item.pkg_id} item={item} />
		))}
	</Details>
);

function PackageBox({ item }: { item: Package }) {
	const [expanded, setExpanded] = useState(false);
	const covered = item.insuranceStatus === getString("covered");
	return (
		<View style={styles.box}>
			<Pressable
				accessibilityRole="button"
				accessibilityState={{ expanded }}
				aria-expanded={expanded}
				onPress={() => setExpanded(!expanded)}
				style={styles.row}
			>
				<IKON
					name={expanded ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
					width={15}
					height={15}
				/>
				<View style={styles.fill}>
					<CText style={styles.name}>{item.pkg_nm}</CText>
					{covered ? (
						<View style={styles.covered}>
							<IKON name="insuranceNew" width={12} height={12} />
							<CText style={styles.good}>{item.insuranceStatus}</CText>
						</View>
					) : (
						<CText style={styles.price}>{item.price}</CText>
					)}
				</View>
			</Pressable>
			{expanded && (
				<View style={styles.more}>
					{item.sample ? (
						<View>
							<CText style={styles.name}>{getString("smpl") || "Sample"}</CText>
							<CText style={styles.text}>{item.sample}</CText>
						</View>
					) : null}
					<CText style={styles.name}>{getString("instructions")}</CText>
					{item.tst_inst?.map((line) => (
						<InstructionItemView key={line} data={line} />
					))}
				</View>
			)}
		</View>
	);
}

/** What a nurse or therapist comes for on a referral. */
export const InsuranceNurseModal = ({
	modalItem: { tst_inst, testDetails = [] },
	...closing
}: Closing & { modalItem: ProviderRecord }) => (
	<Details {...closing}>
		<InstructionsList
			title={getString("instructions")}
			instructions={tst_inst}
		/>
		{testDetails.map(({ tsk_nm, tsk_desc }) => (
			<View key={tsk_nm} style={styles.task}>
				<CText style={styles.name}>{tsk_nm}</CText>
				<InstructionItemView data={tsk_desc} />
			</View>
		))}
	</Details>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	content: { gap: 14, paddingBottom: 40 },
	fill: { flex: 1, gap: 2 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	box: {
		gap: 12,
		padding: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: colors.cardBorder,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	covered: { flexDirection: "row", alignItems: "center", gap: 6 },
	good: { fontSize: 13, lineHeight: 21, color: theme.colors.goodNews },
	price: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
		textAlign: textStart,
	},
	more: {
		gap: 8,
		padding: 12,
		borderRadius: 10,
		backgroundColor: colors.aliceBlue,
	},
	text: {
		fontSize: 14,
		lineHeight: 22,
		color: colors.newgray,
		textAlign: textStart,
	},
	task: { gap: 4 },
});
