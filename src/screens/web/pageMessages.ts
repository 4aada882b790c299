import type { StackNavigationProp } from "@react-navigation/stack";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs, toHome } from "../../navigation/service";
import { share } from "../../platform/share";
import { storage } from "../../platform/storage";
import type { InsuranceDetails, PersonalData } from "../../services/account";
import type { SelectionItem } from "../../services/bookings";
import type { Stores } from "../../stores";
import { restartApp } from "../../stores/restartApp";
import { LOG_EVENT } from "../../utility/analytics";
import { EndPoint } from "../../utility/constants";
import {
	ANALYTICS_EVENT,
	PRODUCT_ID,
	SERVICE_TYPE_ID,
	ServicesType as Service,
	USER_TYPE,
} from "../../utility/enums";
import { TOAST_REF } from "../../utility/toastRef";
import {
	LINK_BROUGHT,
	removeStoreNav,
	validateToken,
} from "../../utility/tokenUtil";
import { leaveBooking } from "../payment/leaveBooking";

// biome-ignore lint/suspicious/noExplicitAny: each type of message brings its own fields, which the app passes on
type Payload = any;

/** Of the fields that a message can bring, those that the app reads itself. */
interface PageFields
	extends Partial<Record<TextField, string>>,
		Record<string, unknown> {
	is_pharmacy?: boolean;
	isInsurance?: boolean;
	personal?: PersonalData;
	insurance?: InsuranceDetails;
	steps_count?: number;
	medical_presc?: { title?: string };
}
type TextField =
	| "msg"
	| "cartId"
	| "url"
	| "bookingid"
	| "pid"
	| "cid"
	| "pkg_id"
	| "emp_id"
	| "date"
	| "strt_tym"
	| "end_tym"
	| "slt_id"
	| "lang"
	| "shareUrl";

interface PageMeta {
	current_step?: number;
	booking_steps?: number;
}

/** How the operator's pages speak with the app; each side sends such messages to the other. */
export interface WebBridgeMessage {
	type: string;
	payload?: PageFields | SelectionItem[];
	/** The page's own place in the steps of a booking. */
	pageMeta?: PageMeta;
}

/** What a page can ask of the screen that shows it. */
export interface PageHost {
	params: RouteParams["WebPage"];
	navigation: StackNavigationProp<RouteParams>;
	openMap: () => void;
	checkNotifications: () => void;
	setStatusBar: (colour?: string) => void;
	showWelcome: () => void;
}

/** The people and their insurance, as a page has just changed them. */
interface Insured {
	isInsurance?: boolean;
	personal?: PersonalData;
	insurance?: InsuranceDetails;
}

/** What each message of a page does in the app. */
export function pageMessages(stores: Stores, host: PageHost) {
	const { authentication, bookings, common, pharmacy, talvo } = stores;
	const { navigation, params } = host;
	const product = params.serviceData;
	const caregiver = product?.prd_id === PRODUCT_ID.CAREGIVER;
	/** Chosen on the page, and waiting for the place where it is wanted. */
	let pending = false;
	let chosen: Payload = [];
	let meta: PageMeta | undefined;

	const setSteps = (booking_steps?: number) => {
		bookings.serviceUsed = {
			...(bookings.serviceUsed || undefined),
			booking_steps,
		};
	};
	const toResults = () =>
		navigation.navigate("SearchResults", { preact: true });

	/** A guest signs in first, and goes on there. */
	async function toPatientDetails() {
		if (await validateToken()) navigation.navigate("CommonPatientDetails");
		else signInFor("CommonPatientDetails");
	}
	function signInFor(screen: string) {
		common.navigationScreen = screen;
		navigation.navigate("AuthFlow");
	}

	function takeInsurance({ isInsurance, personal = {}, insurance }: Insured) {
		if (!isInsurance) return;
		const { dob, provider_code, natio, identity } = personal;
		authentication.setPersonalData({
			...authentication.personalData,
			...{ dob, provider_code, natio, identity },
			isInsurance: true,
		});
		authentication.setInsuranceData(insurance ?? {});
	}

	function continueBrowse() {
		if (!product) return;
		const { prd_id = "", questionnaires, enableMultiPatient } = product;
		bookings.productId = prd_id;
		bookings.setQuestion(Boolean(questionnaires));

		if (product.utid === USER_TYPE.NURSE) {
			bookings.setKind(
				enableMultiPatient ? Service.COVID_VACCINE : Service.NURSE,
			);
			if (enableMultiPatient) bookings.setCovidVaccineList(chosen, 0);
			else bookings.setTasks(chosen);
			bookings.setNewPop(true);
		} else if (product.utid === USER_TYPE.DOCTOR) {
			bookings.setKind(Service.HOME_VISIT_PROVIDER);
			setSteps(4);
			bookings.setCategoryId(chosen.cid);
		} else if (prd_id === PRODUCT_ID.KIDS_VACCINATION) {
			const holder = authentication.personalData;
			bookings.setPackages(chosen.pkg_id);
			bookings.setKind(Service.KIDS_VACCINATION);
			takeInsurance(chosen);
			bookings.setisInsurance(
				Boolean(chosen.isInsurance || holder?.isInsurance),
			);
			bookings.selectedPatientDetails = {
				...bookings.selectedPatientDetails,
				patientData: holder,
			};
		} else {
			bookings.setKind(Service.MULTI_LAB);
			if (meta) bookings.setStepIndex(meta.current_step ?? 0);
			setSteps(meta ? meta.booking_steps : 4);
			bookings.setSelectedMultiLabList(chosen, 0);
			bookings.setNewPop(true);
		}
		toResults();
	}

	const onVideo = () => bookings.setKind(Service.VIDEO_CONSULTATION);

	function home(payload: Payload) {
		if (payload.msg) {
			bookings.refreshPage = true;
			leaveToTabs(navigation);
			setTimeout(
				() => TOAST_REF.ShowToastFunction(payload.msg, 2000, "bottom", true),
				1000,
			);
			return;
		}
		takeInsurance(payload);
		if (payload.cartId) pharmacy.setGuestCart(payload);
		if (navigation.canGoBack()) return navigation.goBack();
		leaveBooking(stores);
		common.isFromDyamicLink = false;
		authentication.dynamicLink = "";
		removeStoreNav();
		storage.remove(LINK_BROUGHT);
		toHome(navigation);
	}

	const actions: Record<
		string,
		(payload: Payload, pageMeta?: PageMeta) => unknown
	> = {
		home,
		payment({ url, bookingid, pid, is_pharmacy }) {
			if (is_pharmacy) bookings.setService(Service.PHARMA_ECOMMERCE);
			navigation.navigate("Payment", {
				paymentUrl: url,
				bookingid: is_pharmacy ? pid : bookingid,
				isPharmacy: is_pharmacy,
			});
		},
		dashboard() {
			bookings.setAppointmentListStatus(true);
			toHome(navigation, "AppointmentScreen");
		},
		pharmacydashboard: () => toHome(navigation, "PharmacyV2"),
		location: host.openMap,

		browse(payload, pageMeta) {
			if (pageMeta) meta = pageMeta;
			chosen = payload;
			if (!caregiver) {
				if (!product || !authentication.masterData.serviceMapSelection)
					return continueBrowse();
				pending = true;
				return host.openMap();
			}
			bookings.productId = PRODUCT_ID.CAREGIVER;
			bookings.setCareGiverTask(payload);
			bookings.setService(Service.CAREGIVER);
			setSteps(3);
			bookings.setStepIndex(2);
			return toPatientDetails();
		},
		addmore(items?: SelectionItem[]) {
			if (!items) return;
			bookings.setSelectedMultiLabList(items, 0);
			bookings.setKind(Service.MULTI_LAB);
			setTimeout(() => {
				if (navigation.isFocused()) navigation.navigate("CommonPatientDetails");
			}, 500);
		},
		// A doctor is a booking of their own: what the page sells waits below.
		async telemedicine({ service }) {
			bookings.resetBookingContext();
			bookings.setConsultDoctor(true);
			bookings.setConsultType(service);
			onVideo();
			if (authentication.personalData && (await validateToken()))
				bookings.setConsultPatient(authentication.personalData);
			bookings.productId = PRODUCT_ID.VIDEO_CONSULTATION;
			setSteps(4);
			bookings.setStepIndex(1);
			navigation.navigate("SelectClinic");
		},
		instant({ service }) {
			bookings.resetBookingContext();
			bookings.setFromLabFlow(service);
			onVideo();
			bookings.productId = PRODUCT_ID.VIDEO_CONSULTATION;
			bookings.setInstuntconsultation_prd_id(PRODUCT_ID.VIDEO_CONSULTATION);
			setSteps(3);
			bookings.setStepIndex(1);
			return toPatientDetails();
		},
		patientSelection(payload?: Payload) {
			bookings.setMedicalPresc({});
			if (!payload) return;
			const { medical_presc, ...request } = payload;
			const { stid, utid } = product ?? {};
			const video = stid === SERVICE_TYPE_ID.TELEMEDICINE;
			const services: Record<string, Service> = {
				[USER_TYPE.DOCTOR]: video
					? Service.VIDEO_CONSULTATION
					: Service.HOME_VISIT_CONSULTATION,
				[USER_TYPE.PHYSIO]: Service.PHYSIOTHERAPIST,
				[USER_TYPE.NURSE]: Service.NURSE,
			};
			bookings.setServiceInfo({
				service: services[utid ?? ""],
				serviceId: stid,
				empTypeId: utid,
			});
			if (video) {
				const { emp_id, date: day, ...slot } = request;
				bookings.doctorBio = { em: { uid: emp_id } };
				bookings.doctorsBioData = {
					selectedSlot: slot.strt_tym,
					Slot: { ...slot, day },
				};
			}
			// A notice without a title has nothing to show, and is the request's own.
			if (medical_presc?.title) bookings.setMedicalPresc(medical_presc);
			bookings.setSearchDate(request.date);
			bookings.setSessionreq(medical_presc?.title ? request : payload);
			bookings.setNewDoctorFlow(true);
			bookings.setforPharamacy(false);
			bookings.refreshPage = false;
			setSteps(request.steps_count);
			bookings.setStepIndex(request.steps_count - 2);
			return toPatientDetails();
		},

		async wishlist() {
			if (await validateToken())
				return navigation.navigate("Wishlist", { isfromWebPage: true });
			signInFor("Wishlist");
		},
		login: () => signInFor("WebPage"),
		share: ({ shareUrl }) => share(shareUrl),
		analyticsEvent: ({ key, params: fields }) =>
			LOG_EVENT(key, fields, undefined, ANALYTICS_EVENT.CLEVERTAP),

		async skip() {
			await talvo.onGettingStartedConfirm();
			if (EndPoint.webviewEnabled) navigation.navigate("WebContainer");
			else toHome(navigation);
		},
		async lang({ lang }) {
			if (!lang) return;
			await talvo.setLanguage(lang);
			await restartApp();
		},
		statusBarColor: ({ colorCode }) => host.setStatusBar(colorCode),
		vatPopup() {
			if (common.showWelcomeDialog) host.showWelcome();
		},
		allowNotification: host.checkNotifications,
	};

	return {
		async receive({ type = "", payload, pageMeta }: Partial<WebBridgeMessage>) {
			if (!Object.hasOwn(actions, type)) return;
			// These two mean nothing without what was chosen.
			const needed = type === "addmore" || type === "patientSelection";
			try {
				await actions[type](payload ?? (needed ? undefined : {}), pageMeta);
			} catch (failure) {
				if (__DEV__) console.error(failure);
			}
		},
		/** A place was confirmed on the map; whether a booking goes on with it. */
		placeChosen(): boolean {
			const waited = pending;
			pending = false;
			if (waited) continueBrowse();
			return waited;
		},
		mapLeft() {
			pending = false;
		},
	};
}
