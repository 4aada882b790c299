import { CommonActions, type NavigationProp } from "@react-navigation/native";
import { Fragment, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { isRTL } from "../../platform/direction";
import type {
	BloodBenefits,
	BloodDetails,
	DonationFact,
	DonationProcessItem,
} from "../../services/programs";
import { useStepUntilClosed } from "../../stores/bookingPages";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { withAccount } from "../home/productRouter";
import { NextBar } from "../search/NextBar";
import {
	Beside,
	Card,
	ColouredText,
	Picture,
	Points,
	styles,
	told,
} from "./parts";

interface Page {
	navigation: NavigationProp<RouteParams>;
}

/** What giving blood does for the one who gives it, and the kind of donation that can be booked. */
export function BloodDonation({ navigation }: Page) {
	const { bookings } = useStores();
	const offer = useOffer(told(() => bookings.getBloodBenfits()));
	useStepUntilClosed();

	function open() {
		if (!navigation.isFocused()) return;
		bookings.setStepIndex(bookings.getStepIndex + 1);
		navigation.navigate("BloodDonationDetails");
	}

	const benefits = ({ title, details = [] }: BloodBenefits) => (
		<Card>
			<View style={styles.row}>
				<IKON name="blooddonation" width={28} height={28} />
				<View style={styles.fill}>
					<ColouredText
						words={title?.map(({ text, clr }) => ({ txt: text, clr }))}
						style={own.headline}
					/>
				</View>
			</View>
			{details.map(({ icon, title: lead, desc }, index) => (
				<Fragment key={lead}>
					{index > 0 && <View style={styles.rule} />}
					<View style={styles.row}>
						<Picture
							uri={icon}
							size={28}
							missing={ImageAssets.Attplaceholder}
						/>
						<View style={styles.fill}>
							<ColouredText
								words={[{ txt: lead, type: "bold" }, { txt: desc }]}
							/>
						</View>
					</View>
				</Fragment>
			))}
		</Card>
	);

	return (
		<PageView pageTitle={getString("blood_donation")}>
			<Offered offer={offer}>
				{(record) =>
					record.details ? (
						<ScrollView contentContainerStyle={styles.page}>
							{benefits(record)}
							<Pressable
								accessibilityRole="button"
								onPress={open}
								style={({ pressed }) => [
									styles.card,
									styles.row,
									own.kind,
									pressed && styles.pressed,
								]}
							>
								<IKON name="wholeblooddonation" width={26} height={26} />
								<Beside style={own.kindName}>
									{getString("whole_donation")}
								</Beside>
								<View style={isRTL && own.mirrored}>
									<IKON name="rigntArrowCircleIcon" width={28} height={28} />
								</View>
							</Pressable>
						</ScrollView>
					) : null
				}
			</Offered>
		</PageView>
	);
}

/** Who may give blood, how often, and how it goes. */
export function BloodDonationDetails({ navigation }: Page) {
	const stores = useStores();
	const { bookings } = stores;
	const offer = useOffer(told(() => bookings.getBloodDetails()));
	useStepUntilClosed();
	const leaving = useRef(false);

	async function donate() {
		if (leaving.current) return;
		leaving.current = true;
		bookings.setKind(ServicesType.BLOOD_DONATION);
		bookings.setBloodSubId("");
		const { to, params } = await withAccount(stores, {
			to: "CommonPatientDetails",
		});
		leaving.current = false;
		if (navigation.isFocused())
			navigation.dispatch(CommonActions.navigate(to, params));
	}

	return (
		<PageView pageTitle={getString("whole_donation")}>
			<Offered offer={offer}>
				{(record) => (
					<>
						<ScrollView contentContainerStyle={styles.page}>
							<Explained {...record} />
							<CText accessibilityRole="header" style={styles.heading}>
								{getString("donation_process")}
							</CText>
							{record.donation_proc?.list?.map((item) => (
								<DonationDetails key={item.title} item={item} />
							))}
						</ScrollView>
						<NextBar title={getString("donate_now")} onPress={donate} />
					</>
				)}
			</Offered>
		</PageView>
	);
}

const Explained = ({
	desc,
	freqency,
	bld_typ,
	bld_time,
	req,
	help,
}: BloodDetails) => (
	<>
		{desc ? (
			<Card>
				<View style={[styles.row, own.top]}>
					<IKON name="wholeblooddonation" width={30} height={30} />
					<Beside>{desc}</Beside>
				</View>
			</Card>
		) : null}
		{freqency && <Fact {...freqency} />}
		{(bld_typ || bld_time) && (
			<View style={own.pair}>
				{bld_typ && <Fact {...bld_typ} narrow />}
				{bld_time && <Fact {...bld_time} narrow />}
			</View>
		)}
		{req && <Fact {...req} />}
		{help && (
			<Card title={help.lbl}>
				<Points lines={help.list} icon="ptIconblue" />
			</Card>
		)}
	</>
);

const Fact = ({
	img,
	lbl,
	val,
	list = [],
	narrow,
}: DonationFact & { narrow?: boolean }) => (
	<Card style={[styles.row, own.top, narrow && own.narrow]}>
		<View style={own.factSign}>
			<Picture uri={img} size={26} missing={ImageAssets.Attplaceholder} />
		</View>
		<View style={!narrow && styles.fill}>
			<CText style={styles.text}>{lbl}</CText>
			{val ? <CText style={own.value}>{val}</CText> : null}
			<Points lines={list} />
		</View>
	</Card>
);

/** A part of the donation; its steps are unfolded. */
const DonationDetails = ({ item }: { item: DonationProcessItem }) => {
	const [open, setOpen] = useState(false);
	const { title, sublist = [] } = item;
	return (
		<Card style={open && own.open}>
			<Pressable
				accessibilityRole="button"
				accessibilityState={{ expanded: open }}
				onPress={() => setOpen(!open)}
				style={[styles.row, own.fold]}
			>
				<IKON name="fillBloodPacket" width={20} height={20} />
				<Beside style={styles.cardTitle}>{title}</Beside>
				<IKON
					name={open ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
					width={16}
					height={10}
				/>
			</Pressable>
			{open && (
				<View>
					<View style={[styles.rule, own.underTitle]} />
					{sublist.map((step, index) => (
						<View key={step} style={own.step}>
							<View style={own.track}>
								<View style={own.badge}>
									<CText style={own.number}>{index + 1}</CText>
								</View>
								{index < sublist.length - 1 && <View style={own.line} />}
							</View>
							<Beside style={own.stepText}>{step}</Beside>
						</View>
					))}
				</View>
			)}
		</Card>
	);
};

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	headline: { fontSize: 17, lineHeight: 27, fontFamily: fontFamily.bold },
	kind: { borderColor: colors.blue },
	kindName: {
		...styles.cardTitle,
		color: colors.blueText,
		fontFamily: fontFamily.bold,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	top: { alignItems: "flex-start" },
	pair: { flexDirection: "row", gap: 12 },
	narrow: { flex: 1, flexDirection: "column" },
	factSign: {
		width: 45,
		height: 45,
		borderRadius: 12,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: colors.purple,
	},
	value: { ...styles.text, ...styles.strong },
	open: { borderColor: colors.blue },
	fold: { minHeight: 32 },
	underTitle: { marginBottom: 14 },
	step: { flexDirection: "row", gap: 12 },
	track: { alignItems: "center", width: 24 },
	badge: {
		width: 24,
		height: 24,
		borderRadius: 12,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: colors.blue,
	},
	number: {
		fontSize: 12,
		lineHeight: 18,
		fontFamily: fontFamily.semiBold,
		color: colors.white,
	},
	line: { flex: 1, width: 1.5, backgroundColor: colors.borderGray },
	stepText: { ...styles.text, paddingBottom: 16 },
});
