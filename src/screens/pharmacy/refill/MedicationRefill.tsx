import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useRef, useState } from "react";
import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { FoldedText } from "../../../components/FoldedText";
import { IKON } from "../../../components/icons";
import { Offered, useOffer } from "../../../components/Offered";
import { PageView } from "../../../components/PageView";
import type { RouteParams } from "../../../navigation/params";
import { isRTL } from "../../../platform/direction";
import type {
	MedicationRefillInfo,
	RefillService,
} from "../../../services/pharmacy";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { PRODUCT_ID, ServicesType } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { look } from "../styles";

/** Ways to have a medicine prescribed again: by a doctor now, or at a time of one's own. */
export function MedicationRefill({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const { authentication, bookings, common, socket } = useStores();
	const leaving = useRef(false);
	const [begun, setBegun] = useState(false);
	useEffect(() => {
		// This is the first step of a booking, also before a way is chosen.
		bookings.resetBookingContext();
		bookings.serviceUsed = { booking_steps: 4 };
		bookings.setStepIndex(1);
		setBegun(true);
	}, [bookings]);
	const offer = useOffer(() => bookings.getMedicationRefill({}));

	async function consultNow({ id }: RefillService) {
		bookings.setClinicId(id);
		bookings.setInstuntconsultation_prd_id(PRODUCT_ID.VIDEO_CONSULTATION);
		bookings.serviceUsed = { booking_steps: 3 };
		bookings.setStepIndex(1);
		bookings.refreshPage = false;
		bookings.setforPharamacy(true);
		if (await authentication.validateToken)
			return navigation.navigate("CommonPatientDetails");
		common.navigationScreen = "CommonPatientDetails";
		navigation.navigate("AuthFlow");
	}
	function schedule() {
		bookings.refreshPage = false;
		socket.instuntConsultation = {};
		bookings.serviceUsed = { booking_steps: 4 };
		bookings.setStepIndex(1);
		navigation.navigate("PharmacyBrowse");
	}

	async function choose(service: RefillService) {
		if (leaving.current || !navigation.isFocused()) return;
		leaving.current = true;
		bookings.resetBookingContext();
		bookings.setKind(ServicesType.VIDEO_CONSULTATION);
		bookings.productId = PRODUCT_ID.VIDEO_CONSULTATION;
		if (service.is_consult_now) await consultNow(service);
		else schedule();
		leaving.current = false;
	}

	// Its steps are told from the first look on.
	if (!begun) return null;
	return (
		<PageView
			pageTitle={getString("Pharmacy") || "Pharmacy"}
			stepIndex={bookings.getStepIndex}
		>
			<Offered offer={offer}>
				{(info) => (
					<ScrollView contentContainerStyle={styles.list}>
						<MedRefillHeader item={info} />
						{info.services?.map((service) => (
							<MedicationRefillServices
								key={service.id}
								item={service}
								navigateFlow={choose}
							/>
						))}
					</ScrollView>
				)}
			</Offered>
		</PageView>
	);
}

const MedRefillHeader = ({
	item: { img, title, about },
}: {
	item: MedicationRefillInfo;
}) => (
	<>
		<View style={look.row}>
			{img ? <Image source={{ uri: img }} style={styles.picture} /> : null}
			<View style={look.fill}>
				<CText accessibilityRole="header" style={look.title}>
					{title}
				</CText>
			</View>
		</View>
		{about && (
			<View style={[look.card, styles.about]}>
				<CText style={look.name}>{about.title}</CText>
				{about.desc ? (
					<FoldedText lines={3} more="read_more" style={look.text}>
						{about.desc}
					</FoldedText>
				) : null}
			</View>
		)}
	</>
);

const MedicationRefillServices = ({
	item,
	navigateFlow,
}: {
	item: RefillService;
	navigateFlow: (item: RefillService) => void;
}) => (
	<Pressable
		accessibilityRole="button"
		onPress={() => navigateFlow(item)}
		style={({ pressed }) => [look.card, pressed && look.pressed]}
	>
		<View style={look.row}>
			{item.img ? (
				<Image source={{ uri: item.img }} style={styles.icon} />
			) : null}
			<View style={look.fill}>
				<CText style={look.name}>{item.name}</CText>
			</View>
			<IKON
				name="RightPointingBlueArrow"
				width={15}
				height={15}
				style={isRTL && look.mirrored}
			/>
		</View>
		<CText style={look.text}>{item.desc}</CText>
	</Pressable>
);

const styles = StyleSheet.create({
	list: { gap: 16, padding: 20 },
	picture: { width: 42, height: 42, borderRadius: 12 },
	icon: { width: 30, height: 30, borderRadius: 8 },
	about: { borderColor: theme.colors.primary },
});
