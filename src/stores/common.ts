import { makeAutoObservable } from "mobx";
import type { Permission } from "../platform/permissions";
import type { PersonalData } from "../services/account";
import { getHomeSearch } from "../services/search";
import {
	getSocialMedia,
	type PushRegistration,
	UploadImage,
	type UploadItem,
	updateFCM,
} from "../services/shared";
import { type ActionResult, flowFlags, serverFlow } from "./flow";
import { UNANSWERED } from "./forms";

/** What someone says for their booking. */
export const newNote = () => ({
	/** It runs, or is being stored. */
	isAudioRecording: false,
	isRecorded: undefined as boolean | undefined,
	AudioPath: "",
	audioDur: 30,
});
export type Note = ReturnType<typeof newNote>;

/** What one screen leaves for another. Screens write the plain fields directly; each is cleared by its reader. */
export const common = makeAutoObservable({
	...flowFlags(),

	// Where to go on after sign-in, and which tab to show.
	navigationScreen: "",
	newListSelected: 0,
	homeScreen: false,
	appointmentScreen: false,
	appoitmentTab: undefined as number | false | undefined,
	isPayment: false,
	reLoaderFromPayment: false,
	isFromDyamicLink: false,
	isFromChronicPage: false,
	isFromFindOtherDoctor: false,
	isFromSignUp: false,
	showWelcomeDialog: false,
	sessionout: false,
	refreshList: true,
	medicalRefreshPage: true,
	deepLinkDoctorKey: false,
	isLocationUpdate: false,
	disableValue: false,

	// From the home search.
	isFromHomeSearch: false,
	medicalID: "",
	vacc_reps: [{}] as Record<string, unknown>[],
	nurseTskId: "",
	appState: {
		error: false,
		message: "",
		permissions: { locationPermission: false, geoLocationPermission: false },
		isInitialLaunch: true as unknown,
	},

	/** What someone does not want to allow now; they are asked again at the next start. */
	putOff: [] as Permission[],

	// Booking and search.
	timeHeaderName: "",
	tabScreen: 1,
	gender: "",
	selectedCurrency: "",
	isFromFollowUp: false,

	// Voice notes.
	/** Of the booking in front, which takes it along. */
	note: newNote(),
	/** Of pages that keep their own, while they are in front. */
	pageNotes: [] as Note[],
	voiceNoteDur: 30,
	/** Loudness of what is being recorded, in decibels; one sample of silence at first. */
	data: [-30] as number[],

	// Chat.
	activeScreen: true,
	isFromChronic: false,

	/** After a failed request: false when it timed out, true for any other failure. */
	serverStatus: false,
	nationalityBanner: true,
	location_message: "Location Error",
	selectedCountry: "",
	personalData: undefined as
		| Pick<PersonalData, "fn" | "ln" | "img">
		| undefined,

	get noteInFront(): Note {
		return this.pageNotes.at(-1) ?? this.note;
	},
	get isAudioRecording(): boolean {
		return this.noteInFront.isAudioRecording;
	},
	set isAudioRecording(recording: boolean) {
		this.noteInFront.isAudioRecording = recording;
	},
	get isRecorded(): boolean | undefined {
		return this.noteInFront.isRecorded;
	},
	set isRecorded(recorded: boolean | undefined) {
		this.noteInFront.isRecorded = recorded;
	},
	get AudioPath(): string {
		return this.noteInFront.AudioPath;
	},
	set AudioPath(path: string) {
		this.noteInFront.AudioPath = path;
	},
	get audioDur(): number {
		return this.noteInFront.audioDur;
	},
	set audioDur(seconds: number) {
		this.noteInFront.audioDur = seconds;
	},

	get getMedicalRefreshPage(): boolean {
		return this.medicalRefreshPage;
	},

	setServerStatus(answered: boolean) {
		this.serverStatus = answered;
	},
	setNationalityBanner(open: boolean) {
		this.nationalityBanner = open;
	},
	setAudioDur(seconds: number) {
		this.audioDur = seconds;
	},
	setAudioPath(path: string) {
		this.AudioPath = path;
	},
	setMedicalRefreshPage(refresh: boolean) {
		this.medicalRefreshPage = refresh;
	},
	setAudioData(samples: number[]) {
		this.data = samples;
	},
	setVoiceNoteDur(seconds: number) {
		this.voiceNoteDur = seconds;
	},
	deepLinkDoctorMethod(serving: boolean) {
		this.deepLinkDoctorKey = serving;
	},
	/** What the next new tab bar opens: the home unless another tab is named. */
	chooseTab(tab = "") {
		this.navigationScreen = tab;
		this.newListSelected = tab ? 1 : 0;
		this.homeScreen = !tab;
	},
	appointmentMethod(tab: number | false) {
		this.appoitmentTab = tab;
		this.homeScreen = false;
	},
	SetIsLocationUpdate(updating: boolean) {
		this.isLocationUpdate = updating;
	},
	setIsInitialLaunch(value: unknown) {
		this.appState = { ...this.appState, isInitialLaunch: value };
	},
	setpersonalData({ fn, ln, img }: PersonalData) {
		this.personalData = { fn, ln, img };
	},
	/** The checkout waits for it when it closes; there is nothing to reset. */
	async resetRegistration() {},

	getHomePredictivesearch(body: { query: string }) {
		return serverFlow(this, () => getHomeSearch(body), {
			envelopeOnly: true,
			success: ({ message, data }) => ({ message, response: data }),
			refusal: ({ desc, data }) => ({ kept: desc, response: data }),
			// Only the server can say that there is nothing to be found.
			failure: { tryagain: true },
		});
	},

	/** Screens that send several files and need all their addresses call `UploadImage`. */
	uploadImage(file: UploadItem | UploadItem[]) {
		return serverFlow(
			this,
			async () => {
				// The upload service answers in a form of its own.
				const { status, data: body } = await UploadImage(file);
				const stored = body.status === "success";
				return {
					status,
					data: {
						...body,
						status: stored ? 1000 : 1001,
						data: body.data ?? [],
					},
				};
			},
			{
				success: ({ data }) => ({
					responseUrl: data[0]?.url,
					message: "Successfully posted",
				}),
			},
		);
	},

	getSocialMedia() {
		return serverFlow(this, () => getSocialMedia(), {
			success: ({ status, data, message }) => ({
				status,
				response: data,
				message,
			}),
			refusal: ({ status, desc }) => ({ status, kept: desc }),
			failure: { status: UNANSWERED },
		});
	},

	updateFCMToken(registration: PushRegistration): Promise<ActionResult> {
		return serverFlow(this, () => updateFCM(registration), {
			success: (body) => ({ response: body as unknown }),
			refusal: (body) => ({ response: body }),
		});
	},
});
