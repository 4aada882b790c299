import { observer } from "mobx-react-lite";
import { StyleSheet, View, type ViewProps } from "react-native";
import { useStores } from "../../stores/context";
import type { DashboardModel } from "./createDashboard";
import { INSURANCE_COMPONENT_POSITION } from "./DashboardHeader";
import { withCards } from "./deck/activities";
import { CardSwiper, DeckPlaceholder } from "./deck/CardSwiper";
import { Room } from "./deck/Room";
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
	const activities = withCards(pharmacy.ongoingOrders);
	const letScroll = (enabled: boolean) => () => {
		home.scrollEnabled = enabled;
	};
	return (
		<Room
			open={
				authentication.loggedIn && (activities.length > 0 || home.awaitsDeck)
			}
			onMove={(moves) => {
				home.deckMoves = moves;
			}}
		>
			<View
				onTouchStart={letScroll(false)}
				onTouchEnd={letScroll(true)}
				onTouchCancel={letScroll(true)}
				style={styles.deck}
			>
				{activities.length ? (
					<CardSwiper
						data={activities}
						enbaleReferalModal={home.showReferral}
						onBookNow={home.bookReferral}
						onDetailsClicked={home.navigateReferralDetails}
						onSchedulePress={home.onscheduleClicked}
						onAppointmentPress={home.onAppointmentClicked}
					/>
				) : (
					<DeckPlaceholder />
				)}
			</View>
		</Room>
	);
});

/** What moves as the deck comes and goes: a press must open what it was meant for. */
export const BelowDeck = observer(function BelowDeck({
	home,
	style,
	children,
}: SectionProps & ViewProps) {
	return (
		<View style={[style, home.deckMoves && styles.still]}>{children}</View>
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
	still: { pointerEvents: "none" },
	deck: { marginTop: INSURANCE_COMPONENT_POSITION + 16, marginBottom: -22 },
});
