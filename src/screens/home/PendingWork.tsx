import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { useStores } from "../../stores/context";
import type { DashboardModel } from "./createDashboard";
import { INSURANCE_COMPONENT_POSITION } from "./DashboardHeader";
import { CardSwiper } from "./deck/CardSwiper";
import { RecentOrdersCarousel } from "./strips/RecentOrdersCarousel";
import { ReferralCarousel } from "./strips/ReferralCarousel";

interface SectionProps {
	home: DashboardModel;
}

// Each section looks at its own list, so that news in one does not draw the whole home.

/** What is going on right now, right below the greeting. */
export const OngoingActivities = observer(function OngoingActivities({
	home,
}: SectionProps) {
	const { authentication, pharmacy } = useStores();
	if (!authentication.loggedIn || !pharmacy.ongoingOrders.length) return null;
	const letScroll = (enabled: boolean) => () => {
		home.scrollEnabled = enabled;
	};
	return (
		<View
			onTouchStart={letScroll(false)}
			onTouchEnd={letScroll(true)}
			onTouchCancel={letScroll(true)}
			style={styles.deck}
		>
			<CardSwiper
				data={pharmacy.ongoingOrders}
				enbaleReferalModal={home.showReferral}
				onBookNow={home.bookReferral}
				onDetailsClicked={home.navigateReferralDetails}
				onSchedulePress={home.onscheduleClicked}
				onAppointmentPress={home.onAppointmentClicked}
			/>
		</View>
	);
});

export const PendingReferrals = observer(function PendingReferrals({
	home,
}: SectionProps) {
	const { loggedIn, masterData } = useStores().authentication;
	if (!loggedIn || !masterData.referralsInBottom) return null;
	return (
		<ReferralCarousel
			referalList={home.referalList.slice()}
			onViewDetailsClick={home.onReferralViewDetailsClick}
		/>
	);
});

export const RecentOrders = observer(function RecentOrders({
	home,
}: SectionProps) {
	const { authentication, pharmacy } = useStores();
	if (!authentication.loggedIn) return null;
	return (
		<RecentOrdersCarousel
			items={pharmacy.recentOrders}
			onAppointmentPress={home.onAppointmentClicked}
			newDashboardDesign={authentication.masterData.new_dashboard}
		/>
	);
});

const styles = StyleSheet.create({
	/** Clear of the insurance card, which hangs below the header. */
	deck: { marginTop: INSURANCE_COMPONENT_POSITION + 16, marginBottom: -22 },
});
