import { configure, when } from "mobx";
import { clientEvents, setDefaultTimeout } from "../services/client";
import { loadTranslations, setTextLoader } from "../utility/language";
import { operatorPages } from "../utility/operator";
import { appointments } from "./appointments";
import { authentication } from "./authentication";
import { sessionEnd } from "./authentication/session";
import { bookings } from "./bookings";
import { common } from "./common";
import { familyDoctor } from "./familyDoctor";
import { firebaseStore } from "./firebaseStore";
import { more } from "./more";
import { notification } from "./notification";
import { patients } from "./patients";
import { pharmacy } from "./pharmacy";
import { socket, socketEvents } from "./socket";
import { talvo } from "./talvo";
import { videoConsultation } from "./videoConsultation";

// Screens write the plain hand-over fields of the stores directly.
configure({ enforceActions: "never" });

export const stores = {
	talvo,
	authentication,
	patients,
	bookings,
	appointments,
	more,
	common,
	socket,
	notification,
	firebaseStore,
	videoConsultation,
	pharmacy,
	familyDoctor,
};

export type Stores = typeof stores;

// What the lower layers tell the stores, and the stores each other.

/** However a session ends, the next person must not see what the last one had. */
function forgetPerson() {
	appointments.clearLists();
	Object.assign(pharmacy, { recentOrders: [], ongoingOrders: [] });
	Object.assign(patients, {
		patientsList: [],
		recordsList: [],
		prescriptionList: [],
		selectedPatientStore: {},
	});
	Object.assign(authentication, {
		insuranceDetails: {},
		userProfile: undefined,
		VATError: undefined,
		recordsData: [],
		appointmentsData: [],
		walletTranscationList: [],
	});
	more.myFavDoctor = [];
	common.refreshList = true;
}

operatorPages.ofProducts = () => {
	const { services_active, videoConsultation, healthcare_service } =
		authentication.serviceData;
	return [
		videoConsultation,
		...(services_active ?? []),
		...(healthcare_service?.services ?? []),
	].flatMap((product) => [
		product?.url,
		...(product?.subProducts ?? []).map(({ url }) => url),
	]);
};

clientEvents.sessionExpired = () => {
	authentication.setSessionExpired();
	forgetPerson();
};
clientEvents.requestFailed = (timedOut) => common.setServerStatus(!timedOut);

sessionEnd.stopNotifications = () => {
	forgetPerson();
	bookings.resetBookingContext();
	bookings.resetData();
	common.personalData = undefined;
	notification.clearCount();
	notification.unsubscribeMessagingHandler();
};

socketEvents.connected = (connection) => {
	videoConsultation.videocallEventListner({ socket: connection });
	notification.socketEventListener({ socket: connection });
};
socketEvents.notification = (item, listIsOpen) => {
	if (listIsOpen) notification.setInappNotification(item);
	else notification.setInappNotifCount(true);
};
socketEvents.consultationChanged = () =>
	pharmacy.getRecentOrdersList({ upcomming: true });
socketEvents.orderStatus = (event) => pharmacy.setOrderStatus(event);
socketEvents.tracking = (event) => pharmacy.setTrackingStatus(event);

setTextLoader(() => authentication.LanguageSetup());
const unread = firebaseStore.apiConfig;
when(
	() => firebaseStore.apiConfig !== unread,
	() => {
		setDefaultTimeout();
		loadTranslations();
	},
);
