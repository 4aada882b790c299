import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import {
	FlatList,
	Image,
	Platform,
	Pressable,
	ScrollView,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { IKON, TalvoIcon } from "../../components/icons";
import { LocationModal } from "../../components/LocationModal";
import { Offered } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { isRTL, textStart } from "../../platform/direction";
import { share } from "../../platform/share";
import type {
	RadiologyTask,
	RadiologyTaskDetails,
} from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { NextBar } from "../search/NextBar";
import { useCatalogue } from "./catalogue";
import { LabPage } from "./LabPage";

type Navigation = NavigationProp<RouteParams>;

/** Examinations that a technician makes at home. */
export const RadioLogyService = observer(function RadioLogyService({
	navigation,
}: {
	navigation: Navigation;
}) {
	const { bookings, common } = useStores();
	const [welcome, setWelcome] = useState(common.showWelcomeDialog);
	const offer = useCatalogue(async (place) => {
		const { title, ...answer } = await bookings.getRadioLogyServiceList(place);
		return {
			...answer,
			status: undefined,
			response: { title, tasks: answer.response ?? [] },
		};
	});
	return (
		<LabPage
			title={getString("radiology_at_home")}
			searchEnabled={false}
			showMap
			onConfirmLocation={offer.again}
			navigateBack={() => leaveToTabs(navigation)}
		>
			<Offered offer={offer}>
				{({ title, tasks }) => (
					<FlatList
						data={tasks}
						keyExtractor={({ tsk_id }) => tsk_id}
						showsVerticalScrollIndicator={false}
						style={styles.ground}
						contentContainerStyle={styles.list}
						renderItem={({ item }) => (
							<ServiceListUi
								item={item}
								onPress={() =>
									navigation.navigate("RadioLogyDetails", {
										tsk_id: item.tsk_id,
									})
								}
							/>
						)}
						ListHeaderComponent={
							title ? <CText style={styles.heading}>{title}</CText> : null
						}
						ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
					/>
				)}
			</Offered>
			{welcome && <WelcomeModalView enabledMethod={() => setWelcome(false)} />}
		</LabPage>
	);
});

const ServiceListUi = ({
	item,
	onPress,
}: {
	item: RadiologyTask;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		onPress={onPress}
		style={({ pressed }) => [styles.card, pressed && styles.pressed]}
	>
		<Named img={item.tsk_img} name={item.tsk_nm} price={<Price {...item} />}>
			{item.desc ? (
				<Text allowFontScaling={false} numberOfLines={2} style={styles.text}>
					{item.desc}
				</Text>
			) : null}
		</Named>
		<Text allowFontScaling={false} style={styles.link}>
			{getString("details")}
		</Text>
	</Pressable>
);

const Named = ({
	img,
	name,
	price,
	children,
}: {
	img?: string;
	name?: string;
	price: ReactNode;
	children?: ReactNode;
}) => (
	<View style={styles.row}>
		{img ? <Image source={{ uri: img }} style={styles.picture} /> : null}
		<View style={styles.words}>
			<Text allowFontScaling={false} style={styles.name}>
				{name}
			</Text>
			{children}
			{price}
		</View>
	</View>
);

/** The sign stands left of the amount in both languages. */
const Price = observer(function Price({
	priceObj,
	price,
}: Pick<RadiologyTask, "priceObj" | "price">) {
	const { show_currency_icon } = useStores().authentication.masterData;
	if (!priceObj?.fee) return null;
	return (
		<View style={styles.price}>
			{show_currency_icon && (
				<TalvoIcon name="sarIcon" width={12} height={14} />
			)}
			<Text allowFontScaling={false} style={styles.amount}>
				{show_currency_icon ? priceObj.fee : price}
			</Text>
		</View>
	);
});

/** One examination, and the way to whoever makes it. */
export const RadioLogyDetails = observer(function RadioLogyDetails({
	navigation,
	route: { params },
}: {
	navigation: Navigation;
	route: { params?: { tsk_id?: string } };
}) {
	const { bookings } = useStores();
	const [asking, setAsking] = useState(false);
	const offer = useCatalogue(async (place) => ({
		...(await bookings.getRadioLogyDetails({
			tsk_id: params?.tsk_id,
			...place,
		})),
		status: undefined,
	}));
	const details = offer.answer;
	const { share_link } = details ?? {};

	async function passOn() {
		const outcome = await share(share_link ?? "");
		if (outcome === "copied")
			TOAST_REF.ShowToastFunction(getString("link_copied"), 2000);
		else if (outcome === "refused" && Platform.OS !== "web")
			TOAST_REF.ShowToastFunction(getString("smethngwrng"), 4000);
	}
	return (
		<LabPage
			title={getString("radiology_package_details")}
			searchEnabled={false}
			enableShareHeader={Boolean(share_link)}
			onShareAction={passOn}
			navigateBack={() => leaveToTabs(navigation)}
		>
			<Offered offer={offer}>
				{(record) => <RadioLogyDetailsUi record={record} />}
			</Offered>
			{details?.id && (
				<NextBar title={getString("select")} onPress={() => setAsking(true)} />
			)}
			<LocationModal
				isLocation={asking}
				onBackClick={() => setAsking(false)}
				onLocationConfirm={() => {
					if (details) bookings.setTasks([details.id]);
					setAsking(false);
					navigation.navigate("SearchResults");
				}}
			/>
		</LabPage>
	);
});

const RadioLogyDetailsUi = ({
	record: { img, name, desc, incs, ...priced },
}: {
	record: RadiologyTaskDetails;
}) => (
	<ScrollView
		showsVerticalScrollIndicator={false}
		style={styles.ground}
		contentContainerStyle={styles.list}
	>
		<View style={styles.card}>
			<Named img={img} name={name} price={<Price {...priced} />} />
		</View>
		{desc && (
			<View style={styles.card}>
				<CText style={styles.title}>{desc.title}</CText>
				<CText style={styles.text}>{desc.description}</CText>
			</View>
		)}
		{incs && (
			<View style={styles.card}>
				<CText style={styles.title}>{incs.title}</CText>
				{incs.description?.map((line) => (
					<View key={line} style={styles.line}>
						<IKON name="greenTickIcon" width={14} height={14} />
						<Text allowFontScaling={false} style={[styles.text, styles.words]}>
							{line}
						</Text>
					</View>
				))}
			</View>
		)}
	</ScrollView>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	ground: { flex: 1, backgroundColor: "#F7FAFD" },
	list: { gap: 10, padding: 15 },
	heading: {
		marginBottom: 4,
		fontSize: 17,
		lineHeight: 27,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	card: {
		gap: 8,
		padding: 14,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	pressed: { opacity: 0.7 },
	row: { flexDirection: "row", gap: 12 },
	picture: { width: 48, height: 48, borderRadius: 24 },
	words: { flex: 1, gap: 3 },
	name: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	title: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	line: { flexDirection: "row", alignItems: "center", gap: 8 },
	price: {
		flexDirection: isRTL ? "row-reverse" : "row",
		alignSelf: "flex-start",
		alignItems: "center",
		gap: 4,
		marginTop: 2,
	},
	amount: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
	link: {
		alignSelf: "flex-end",
		fontSize: 13.5,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
		textDecorationLine: "underline",
	},
});
