import { configure, when } from "mobx";
import { tabEvents } from "../navigation/service";
import { LiveActivity } from "../platform/liveActivity";
import { notifications } from "../platform/notifications";
import { clientEvents, setDefaultTimeout } from "../services/client";
import { loadTranslations, setTextLoader } from "../utility/language";
import { operatorPages } from "../utility/operator";
import { appointments } from "./appointments";
import { authentication } from "./authentication";
import { sessionEnd } from "./authentication/session";
import { emptyRegistration } from "./authentication/signInFields";
import { bloodDonation } from "./bloodDonation";
import { bookings } from "./bookings";
import { common } from "./common";
import { familyDoctor } from "./familyDoctor";
import { firebaseStore } from "./firebaseStore";
import { more } from "./more";
import { notification } from "./notification";
import { noNotifications } from "./notification/state";
import { patients } from "./patients";
import { pharmacy } from "./pharmacy";
import { socket, socketEvents } from "./socket";
import { talvo } from "./talvo";
import { videoConsultation } from "./videoConsultation";

// Screens write the plain hand-over fields of the stores directly.
configure({ enforceActions: "never" });

/** Each is made when it is first asked for: `metro.config.js` runs a module that late. */
export const stores = {
	get talvo() {
		return talvo;
	},
	get authentication() {
		return authentication;
	},
	get patients() {
		return patients;
	},
	get bookings() {
		return bookings;
	},
	get appointments() {
		return appointments;
	},
	get more() {
		return more;
	},
	get common() {
		return common;
	},
	get socket() {
		return socket;
	},
	get notification() {
		return notification;
	},
	get firebaseStore() {
		return firebaseStore;
	},
	get videoConsultation() {
		return videoConsultation;
	},
	get pharmacy() {
		return pharmacy;
	},
	get familyDoctor() {
		return familyDoctor;
	},
	get bloodDonation() {
		return bloodDonation;
	},
};

export type Stores = typeof stores;

// What the lower layers tell the stores, and the stores each other.

/** However a session ends, the next person must not see what the last one had. */
function forgetPerson() {
	appointments.clearLists();
	pharmacy.forgetOngoing();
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
tabEvents.chosen = (tab) => common.chooseTab(tab);
clientEvents.requestFailed = (timedOut) => common.setServerStatus(!timedOut);

/** What is only gone once nobody is signed in: until then a form or a booking may go on. */
function forgetWork() {
	Object.assign(authentication, {
		authDetails: {},
		registrationDraft: emptyRegistration(),
		uid: undefined,
		selectedProvider: {},
		isfromCancel: {},
	});
	bookings.resetBookingContext();
	bookings.resetData();
	Object.assign(bookings, {
		tasksReq: {},
		totalSeletcedIDs: [],
		selectedTestList: [],
		selectedPackageList: [],
		patientInst: undefined,
		bloodPckgid: "",
		bloodSubid: "",
		donationSuccess: {},
		wellnessCartStore: [],
		bookingId: undefined,
	});
	appointments.appointmentDocDetails = {};
	Object.assign(common, {
		personalData: undefined,
		medicalID: "",
		vacc_reps: [{}],
		nurseTskId: "",
		data: [-30],
		pageNotes: [],
	});
	Object.assign(socket, { instuntConsultation: {}, chatroomId: undefined });
	Object.assign(notification, {
		roomId: "",
		inappNotification: [],
		dashboardNotifObj: noNotifications,
	});
	if (!videoConsultation.callInProgress) {
		videoConsultation.resetCallState();
		videoConsultation.videocallPayload = undefined;
	}
	pharmacy.forgetOrders();

	// Whoever signs in again goes on with what was to come to their place; nobody else hears of it.
	stopWaiting();
	const { uid } = authentication.personalData ?? {};
	const place = talvo.forgetPlaces();
	authentication.setPersonalData(undefined);
	if (uid && place)
		stopWaiting = when(
			() => authentication.personalData?.uid !== undefined,
			() => {
				const isBack = authentication.personalData?.uid === uid;
				if (isBack && !talvo.placeIsChosen) talvo.saveLocation(place);
			},
		);
}
let stopWaiting = () => {};

sessionEnd.forget = () => {
	forgetPerson();
	forgetWork();
	notification.unsubscribeMessagingHandler();
	// What stands outside the app speaks of them, too.
	notifications.clear().catch(() => undefined);
	LiveActivity.endActivity?.();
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
