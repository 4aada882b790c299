import type { NavigationProp } from "@react-navigation/native";
import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CModal } from "../../components/CModal";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import type { RouteParams } from "../../navigation/params";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { PRODUCT_ID, ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";

/** Begins a consultation on video; the lab work waits below it. */
export function useConsultation(navigation: NavigationProp<RouteParams>) {
	const { authentication, bookings } = useStores();
	return async () => {
		bookings.resetBookingContext();
		bookings.setConsultDoctor(true);
		bookings.setConsultType("4");
		bookings.setKind(ServicesType.VIDEO_CONSULTATION);
		bookings.productId = PRODUCT_ID.VIDEO_CONSULTATION;
		// The record belongs to the catalogue of services.
		bookings.serviceUsed = {
			...(bookings.serviceUsed || {}),
			booking_steps: 4,
		};
		bookings.setStepIndex(1);
		if (await authentication.validateToken)
			bookings.setConsultPatient(authentication.personalData ?? {});
		navigation.navigate("SelectClinic");
	};
}

interface ConsultDoctorModelProps {
	enable: boolean;
	closeModel: () => void;
	continue: () => void;
}

/** Offers a doctor's advice before tests are chosen. */
export const ConsultDoctorModel = ({
	enable,
	closeModel,
	continue: goOn,
}: ConsultDoctorModelProps) => (
	<CModal
		isVisible={enable}
		onClose={closeModel}
		onBackdropPress={closeModel}
		onBackButtonPress={closeModel}
		style={styles.frame}
	>
		<View style={styles.content}>
			<Image
				source={ImageAssets.InsrIcon}
				resizeMode="contain"
				style={styles.picture}
			/>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("consult_doctor")}
			</CText>
			<CText style={styles.text}>{getString("consult_desc")}</CText>
			<CommonButton
				title={getString("book_consultation")}
				onPress={goOn}
				style={styles.button}
			/>
		</View>
	</CModal>
);

const styles = StyleSheet.create({
	frame: { marginHorizontal: 15 },
	content: { alignItems: "center", gap: 8, padding: 24 },
	picture: { width: 90, height: 90 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		fontSize: 14,
		lineHeight: 23,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	button: { alignSelf: "stretch", marginTop: 10, marginBottom: 0 },
});
