import { makeAutoObservable } from "mobx";
import type { ProductRecord } from "../../services/account";
import type { ReferralReminder } from "../../services/bookings";
import type { Stores } from "../../stores";
import { foreseen } from "./catalogue";
import type { OngoingActivity } from "./deck/deckState";

/** What the home shows over and beside its stores. */
export const createHomeState = ({
	authentication,
	common,
}: Pick<Stores, "authentication" | "common">) =>
	makeAutoObservable({
		/** Until there is a catalogue to show; a home that opens again has one. */
		loader: !authentication.serviceData.services_active,
		isLoggedin: authentication.loggedIn,
		/** Signed in, and the system keeps notifications from being shown. */
		showSnackBar: false,
		/** Someone is signed in, and what is going on is not known yet. */
		awaitsDeck: authentication.loggedIn && foreseen.deck,
		/** The deck comes or goes, and the page below it moves. */
		deckMoves: false,
		/** While a finger is on the cards of the deck, the page stays. */
		scrollEnabled: true,
		transparentLoader: false,

		// What lies over the page.
		modalEnabled: common.showWelcomeDialog,
		enableUserGuid: false,
		enableVaccineModal: false,
		notifPermission: false,
		locationPermission: false,
		referralModal: false,
		sessionModal: false,
		isLocation: false,
		/** What the place is asked for; without it the place is only kept. */
		afterLocation: undefined as (() => unknown) | undefined,

		/** The product last chosen. */
		newProd: {} as ProductRecord,
		checkForVideoFlow: false,
		referalList: [] as ReferralReminder[],
		/** The insurance referral, and the session, last pressed in the deck. */
		referralData: {} as OngoingActivity,
		sessionData: {} as OngoingActivity,

		/** Back presses belong to what lies over the page. */
		get isCovered(): boolean {
			return (
				this.modalEnabled ||
				this.enableUserGuid ||
				this.enableVaccineModal ||
				this.referralModal ||
				this.sessionModal ||
				this.notifPermission ||
				this.locationPermission ||
				this.isLocation
			);
		},
	});

export type HomeState = ReturnType<typeof createHomeState>;
