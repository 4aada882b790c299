import type { NavigationProp } from "@react-navigation/native";
import { LinearGradient } from "expo-linear-gradient";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { useWindow } from "../../platform/window";
import type {
	ConsultationDetails,
	JourneyStep,
	WeightLossJourney,
} from "../../services/programs";
import type { Stores } from "../../stores";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType, USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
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

export const weightLossTitle = () =>
	getString("wt_loss_pins") || "Weight Loss Pens";

const coloured = (title: ConsultationDetails["title"] = []) =>
	title.map(({ text, clr }) => ({ txt: text, clr, type: "bold" }));

/** Each way on is a booking of its own: a doctor is not told what was written for the lab. */
export function beginOwn({ bookings }: Pick<Stores, "bookings">) {
	const { current: partOf, productName, showQuestions } = bookings;
	bookings.resetBookingContext();
	Object.assign(bookings, {
		partOf,
		productName,
		showQuestions,
		weightLoss: true,
	});
}

/** The doctors of one clinic, for someone who wants to lose weight. */
export function toClinic(
	stores: Pick<Stores, "bookings">,
	{
		stid,
		clinic_id,
		prd_id,
	}: Pick<JourneyStep, "stid" | "clinic_id" | "prd_id">,
) {
	const { bookings } = stores;
	beginOwn(stores);
	bookings.setServiceInfo({
		service: ServicesType.VIDEO_CONSULTATION,
		serviceId: stid,
		empTypeId: USER_TYPE.DOCTOR,
	});
	bookings.serviceUsed = { booking_steps: 3 };
	bookings.setStepIndex(0);
	bookings.setClinicId(clinic_id);
	bookings.productId = prd_id ?? "";
}

/** What the programme is, and its two ways on. */
export function ConsultationScreen({ navigation }: Page) {
	const { bookings } = useStores();
	const { width, height } = useWindow();
	const offer = useOffer(told(() => bookings.getConsultationDetails()));
	const frame = { width: width - 80, height: height / 2.6 };
	return (
		<PageView pageTitle={weightLossTitle()} hideSteps>
			<Offered offer={offer}>
				{({ imageList = [], title, desc, eg_lbl, al_lbl }) => (
					<ScrollView contentContainerStyle={own.landing}>
						<ScrollView
							horizontal
							showsHorizontalScrollIndicator={false}
							contentContainerStyle={own.pictures}
						>
							{imageList.map(({ url, name }) => (
								<View key={url} style={own.frame}>
									<Image
										source={{ uri: url }}
										resizeMode="cover"
										style={frame}
									/>
									{name ? <CText style={own.caption}>{name}</CText> : null}
								</View>
							))}
						</ScrollView>
						<View style={own.words}>
							<ColouredText words={coloured(title)} style={own.headline} />
							<CText style={styles.text}>{desc}</CText>
							{eg_lbl ? (
								<CommonButton
									title={eg_lbl}
									onPress={() => navigation.navigate("EligibilityDetail")}
									style={own.button}
								/>
							) : null}
							{al_lbl ? (
								<CommonButton
									primary={false}
									title={al_lbl}
									onPress={() => navigation.navigate("FollowUpService")}
									style={own.button}
								/>
							) : null}
						</View>
					</ScrollView>
				)}
			</Offered>
		</PageView>
	);
}

/** The steps of the treatment; some of them are booked here. */
export function EligibilityDetail({ navigation }: Page) {
	const stores = useStores();
	const offer = useOffer(
		told(() => stores.bookings.getWeightLossJourney(), "bottom"),
	);
	function book(step: JourneyStep) {
		toClinic(stores, step);
		navigation.navigate("SearchResults");
	}
	return (
		<PageView pageTitle={weightLossTitle()} hideSteps>
			<Offered offer={offer}>
				{({ title, steps = [], medication }) => (
					<ScrollView contentContainerStyle={styles.page}>
						{title?.length ? (
							<ColouredText words={coloured(title)} style={own.headline} />
						) : null}
						<View>
							{steps.map((step, index) => (
								<StepTimeline
									key={`${step.step_lbl}${step.title}`}
									step={step}
									last={index === steps.length - 1}
									onBook={() => book(step)}
								/>
							))}
						</View>
						{medication && <MedicationView {...medication} />}
					</ScrollView>
				)}
			</Offered>
		</PageView>
	);
}

const StepTimeline = ({
	step: { step_lbl, title, desc, img = "", btn_lbl, ...colours },
	last,
	onBook,
}: {
	step: JourneyStep;
	last: boolean;
	onBook: () => void;
}) => (
	<View style={own.step}>
		<View style={own.track}>
			<View style={own.sign}>
				{img.length > 1 && <Picture uri={img} size={25} />}
			</View>
			{!last && (
				<LinearGradient
					colors={[
						colours.lg_frst_clr || theme.colors.primary,
						colours.lg_secnd_clr || theme.colors.green,
					]}
					style={own.bar}
				/>
			)}
		</View>
		<View style={[styles.fill, own.stepBody]}>
			<Card>
				<ColouredText
					words={[{ txt: step_lbl, type: "bold" }, { txt: title }]}
				/>
				<CText style={styles.text}>{desc}</CText>
				{btn_lbl ? (
					<CommonButton title={btn_lbl} onPress={onBook} style={own.book} />
				) : null}
			</Card>
		</View>
	</View>
);

const MedicationView = ({
	title = "",
	list = [],
	inst = [],
}: NonNullable<WeightLossJourney["medication"]>) => (
	<Card title={title.length > 1 ? title : undefined}>
		{list.map((line) => (
			<View key={line} style={[styles.row, own.medicine]}>
				<IKON name="covidVaccine" width={25} height={25} />
				<Beside>{line}</Beside>
			</View>
		))}
		{inst.length > 0 && (
			<CText style={styles.cardTitle}>{getString("instructions")}</CText>
		)}
		<Points lines={inst} />
	</Card>
);

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	landing: { gap: 16, paddingVertical: 16 },
	pictures: { gap: 12, paddingHorizontal: 16 },
	frame: { overflow: "hidden", borderRadius: 20 },
	caption: {
		position: "absolute",
		start: 0,
		bottom: 25,
		paddingHorizontal: 14,
		paddingVertical: 6,
		borderTopEndRadius: 14,
		borderBottomEndRadius: 14,
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.bold,
		color: colors.white,
		backgroundColor: "rgba(0, 32, 75, 0.55)",
	},
	words: { gap: 12, paddingHorizontal: 16 },
	headline: { fontSize: 20, lineHeight: 32 },
	button: { marginBottom: 0 },
	step: { flexDirection: "row", gap: 12 },
	track: { alignItems: "center", width: 42 },
	sign: {
		width: 42,
		height: 40,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 12,
		backgroundColor: colors.skyBlue,
	},
	bar: { flex: 1, width: 5 },
	stepBody: { paddingBottom: 14 },
	book: { alignSelf: "flex-start", marginBottom: 0 },
	medicine: {
		padding: 12,
		borderRadius: 12,
		backgroundColor: colors.newSkyColor,
	},
});
