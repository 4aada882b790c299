import { observer } from "mobx-react-lite";
import { DashboardLocationPermission } from "../../components/LocationPermission";
import { useChanges } from "../../navigation/useChanges";
import { useStores } from "../../stores/context";
import { readDay } from "../../utility/calendars";
import { NotificationPermissionModal } from "../notifications/NotificationPermissionModal";
import { SessionScheduleModal } from "../sessions/SessionScheduleModal";
import type { DashboardModel } from "./createDashboard";
import { PendingReferralModal } from "./strips/PendingReferralModal";
import { WelcomeModalV2 } from "./welcome/WelcomeModalV2";
import { WelcomeModalView } from "./welcome/WelcomeModalView";

/** What the home asks and tells over its page, the latter above the former. */
export const HomeDialogs = observer(function HomeDialogs({
	home,
}: {
	home: DashboardModel;
}) {
	const { videoConsultation } = useStores();
	useChanges(["visits"], (back) => back || home.recentOrderTransactions());
	return (
		<>
			{home.modalEnabled && videoConsultation.showModal && (
				<WelcomeModalView isfromhome enabledMethod={home.modalDisable} />
			)}
			{home.enableUserGuid && (
				<WelcomeModalV2 enaenabled enabledMethod={home.WelcomeModalV2Disable} />
			)}
			{home.sessionModal && (
				<SessionScheduleModal
					isVisible
					empDetail={home.sessionData}
					bookFromDate={readDay(home.sessionData.con_date)}
					onclose={home.closeSession}
				/>
			)}
			<PendingReferralModal
				modalVisible={home.referralModal}
				referralData={home.referralData}
				closeModel={home.closeReferral}
				navigateReferralDetails={home.navigateReferralDetails}
				navigateSearchResults={home.bookReferral}
			/>
			<NotificationPermissionModal
				permissionGrant={home.notifPermission}
				onClose={() => home.putOff("notifications")}
			/>
			<DashboardLocationPermission
				permissionGrant={home.locationPermission}
				onClose={() => home.putOff("location")}
			/>
		</>
	);
});
