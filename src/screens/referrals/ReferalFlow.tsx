import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { LocationHeader } from "../../components/LocationHeader";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { useAccount } from "../../components/records/usePatientRecords";
import type { RouteParams } from "../../navigation/params";
import type { TreatmentReferralRecord } from "../../services/appointments";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { tokenPart, withQuery } from "../../utility/webAddress";
import { cards } from "../appointments/details/styles";
import { findCatalogueProduct } from "../home/productRouter";
import { beginTreatment } from "./beginTreatment";
import { LabTechReferal, NurseReferal, PhysioReferal } from "./treatmentCards";

const kinds: Record<string, typeof PhysioReferal> = {
	[USER_TYPE.PHYSIO]: PhysioReferal,
	[USER_TYPE.NURSE]: NurseReferal,
	[USER_TYPE.LAB]: LabTechReferal,
};

interface ReferalFlowProps {
	navigation: StackNavigationProp<RouteParams>;
	params: RouteParams["ReferalFlow"];
}

/** What the doctor of a visit wants a therapist, a nurse or a lab to do, and the way to book it. */
export const ReferalFlow = observer(function ReferalFlow({
	navigation,
	route: { params },
}: Pick<ReferalFlowProps, "navigation"> & {
	route: Pick<ReferalFlowProps, "params">;
}) {
	const account = useAccount();
	const { bookings } = useStores();
	const { apnt_id, utid, prod_id } = params.req;
	return (
		<PageView
			pageTitle={getString("viewDetails")}
			bgWhiteColor
			stepIndex={bookings.getStepIndex}
		>
			{account && (
				<Treatment
					key={`${account} ${apnt_id} ${utid} ${prod_id}`}
					navigation={navigation}
					params={params}
				/>
			)}
		</PageView>
	);
});

const Treatment = observer(function Treatment({
	navigation,
	params: { req, patientdata, url = "" },
}: ReferalFlowProps) {
	const stores = useStores();
	const { appointments, bookings, talvo } = stores;
	const [asksPlace, setAsksPlace] = useState(false);
	// Another booking may have been begun above this page when someone comes back to it.
	const [used] = useState(() => bookings.serviceUsed || undefined);
	const offer = useOffer<TreatmentReferralRecord>(async () => {
		const { response, ...told } = await appointments.gettreatmentReferel(req);
		return { ...told, response: response?.data };
	});

	async function book(referral: TreatmentReferralRecord) {
		const product = findCatalogueProduct(stores, req.prod_id);
		if (!product)
			return TOAST_REF.ShowToastFunction(getString("no_active_service"), 3000);
		beginTreatment(stores, {
			req,
			referral,
			patient: patientdata,
			product: { ...product, booking_steps: used?.booking_steps },
		});
		if (url.length < 2) return navigation.navigate("SearchResults");
		const { geoLat, geoLng } = talvo.getLocation;
		const token = await tokenPart(url);
		if (!navigation.isFocused()) return;
		navigation.navigate("CommonWebFile", {
			url: `${withQuery(url)}&lat=${geoLat}&long=${geoLng}&gnd=Any${token}`,
		});
	}

	const Card = kinds[req.utid ?? ""];
	return (
		<>
			<View style={styles.place}>
				<LocationHeader
					isLocation={asksPlace}
					resetLocation={() => setAsksPlace(false)}
					onLocationConfirm={(byUser) =>
						!byUser && offer.answer && book(offer.answer)
					}
				/>
			</View>
			<Offered offer={offer}>
				{(referral) => (
					<>
						<ScrollView
							showsVerticalScrollIndicator={false}
							contentContainerStyle={styles.content}
						>
							{Card && <Card referral={referral} />}
						</ScrollView>
						<View style={cards.foot}>
							<CommonButton
								title={getString("booknow")}
								// Nobody is looked for around the middle of the country.
								onPress={() =>
									talvo.hasChosenLocation ? book(referral) : setAsksPlace(true)
								}
								style={styles.button}
							/>
						</View>
					</>
				)}
			</Offered>
		</>
	);
});

const styles = StyleSheet.create({
	place: { paddingVertical: 12 },
	content: { gap: 12, padding: theme.pageMargin, paddingTop: 4 },
	button: { marginBottom: 0 },
});
