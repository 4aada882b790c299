import { existsSync } from "node:fs";
import type { ExpoConfig } from "expo/config";

/** The project's own service files are not part of the repository. */
const present = (file: string) => (existsSync(file) ? file : undefined);

const picture = (name: string) => `./src/assets/images/app/${name}.png`;

/** The host of the addresses that open the app; it must name the app in its own association files. */
const linkHost = process.env.EXPO_PUBLIC_LINK_HOST;

/** What an iPhone says when it asks for something, in English and Arabic. */
type Texts = [en: string, ar: string];
const calendar: Texts = [
	"Talvo adds your visits to your calendar when you ask for it.",
	"يضيف تالفو مواعيدك إلى تقويمك عندما تطلب ذلك.",
];
const purposes: Record<string, Texts> = {
	NSCalendarsFullAccessUsageDescription: calendar,
	NSCalendarsUsageDescription: calendar,
	NSCameraUsageDescription: [
		"Talvo uses the camera for calls with your doctor and for photos that you attach.",
		"يستخدم تالفو الكاميرا في مكالماتك مع الطبيب وفي الصور التي ترفقها.",
	],
	NSLocationWhenInUseUsageDescription: [
		"Talvo uses your location to show the care near you and to bring it to your door.",
		"يستخدم تالفو موقعك ليعرض لك الرعاية القريبة منك ويوصلها إلى بابك.",
	],
	NSMicrophoneUsageDescription: [
		"Talvo uses the microphone for calls with your doctor and for voice notes.",
		"يستخدم تالفو الميكروفون في مكالماتك مع الطبيب وفي الرسائل الصوتية.",
	],
	// The location library is built with the motion sensor, and the store wants its reason.
	NSMotionUsageDescription: [
		"Talvo uses motion to tell more exactly where you are.",
		"يستخدم تالفو الحركة ليعرف موقعك بدقة أكبر.",
	],
	NSPhotoLibraryUsageDescription: [
		"Talvo opens your photos so that you can attach them to your records and visits.",
		"يفتح تالفو صورك لترفقها بملفك الصحي وزياراتك.",
	],
	NSUserTrackingUsageDescription: [
		"Talvo would like to know which advertisement brought you here.",
		"يود تالفو أن يعرف أي إعلان أوصلك إليه.",
	],
};
const purposesIn = (language: 0 | 1) =>
	Object.fromEntries(
		Object.entries(purposes).map(([key, texts]) => [key, texts[language]]),
	);

const config: ExpoConfig = {
	name: "Talvo",
	slug: "talvo",
	version: "1.0.0",
	scheme: "talvo",
	orientation: "portrait",
	userInterfaceStyle: "light",
	icon: picture("icon"),
	platforms: ["android", "ios", "web"],
	locales: { en: { ios: purposesIn(0) }, ar: { ios: purposesIn(1) } },
	android: {
		package: "com.talvo.app",
		adaptiveIcon: {
			foregroundImage: picture("foreground"),
			backgroundImage: picture("background"),
			monochromeImage: picture("foreground"),
		},
		googleServicesFile: present("./google-services.json"),
		// What people's health looks like belongs in no backup outside their phone.
		allowBackup: false,
		// Newer systems ask before a call may use a headset.
		permissions: ["android.permission.BLUETOOTH_CONNECT"],
		// Libraries want these for what the app does not use.
		blockedPermissions: [
			"android.permission.FOREGROUND_SERVICE_MEDIA_PROJECTION",
			"android.permission.PROJECT_MEDIA",
			"android.permission.READ_CALENDAR",
			"android.permission.SYSTEM_ALERT_WINDOW",
			"android.permission.WRITE_CALENDAR",
		],
		intentFilters: linkHost
			? [
					{
						action: "VIEW",
						autoVerify: true,
						data: [{ scheme: "https", host: linkHost }],
						category: ["BROWSABLE", "DEFAULT"],
					},
				]
			: undefined,
	},
	ios: {
		bundleIdentifier: "com.talvo.app",
		googleServicesFile: present("./GoogleService-Info.plist"),
		associatedDomains: linkHost ? [`applinks:${linkHost}`] : undefined,
		infoPlist: {
			...purposesIn(0),
			// Downloaded reports show in the phone's own file browser.
			LSSupportsOpeningDocumentsInPlace: true,
			// A call goes on while another app is in front.
			UIBackgroundModes: ["audio"],
			UIFileSharingEnabled: true,
		},
	},
	web: { bundler: "metro", output: "single", favicon: picture("favicon") },
	plugins: [
		[
			"./plugins/icons",
			{
				NationalDayIcon: picture("iconNationalDay"),
				NewYearIcon: picture("iconNewYear"),
			},
		],
		[
			"./plugins/phones",
			{ marketingKey: process.env.EXPO_PUBLIC_WEBENGAGE_KEY },
		],
		"@react-native-firebase/app",
		"@react-native-firebase/crashlytics",
		[
			"expo-build-properties",
			{
				ios: {
					// iOS 27 ends apps that start without scenes.
					enableSceneSupport: true,
					useFrameworks: "static",
					// Their headers include the toolkit's, which a framework may not.
					forceStaticLinking: [
						"RNFBAnalytics",
						"RNFBApp",
						"RNFBCrashlytics",
						"RNFBFirestore",
						"RNFBInAppMessaging",
						"RNFBMessaging",
						"RNFBRemoteConfig",
						"react-native-maps",
						"twilio-video-react-native-sdk",
					],
				},
			},
		],
		["expo-calendar", { remindersPermission: false }],
		"expo-camera",
		"expo-image-picker",
		"expo-localization",
		[
			"expo-location",
			{
				locationAlwaysPermission: false,
				locationAlwaysAndWhenInUsePermission: false,
			},
		],
		[
			"expo-notifications",
			{
				icon: picture("notification"),
				color: "#26A9E0",
				sounds: ["./src/assets/sounds/call_ringtone.wav"],
				enableBackgroundRemoteNotifications: true,
			},
		],
		// After the notices, whose colour both set.
		"@react-native-firebase/messaging",
		[
			"expo-splash-screen",
			{ image: picture("splash"), imageWidth: 112, backgroundColor: "#FFFFFF" },
		],
		[
			"expo-secure-store",
			{ faceIDPermission: false, configureAndroidBackup: false },
		],
		[
			"expo-widgets",
			{
				bundleIdentifier: "com.talvo.app.cards",
				groupIdentifier: "group.com.talvo.app",
				enablePushNotifications: true,
			},
		],
		"@rnmapbox/maps",
		[
			"react-native-maps",
			{
				androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_GOOGLE_MAP_KEY,
				iosGoogleMapsApiKey: process.env.EXPO_PUBLIC_GOOGLE_MAP_KEY,
			},
		],
		[
			"expo-font",
			{
				fonts: [
					"300Light",
					"400Regular",
					"500Medium",
					"600SemiBold",
					"700Bold",
				].map(
					(face) =>
						`node_modules/@expo-google-fonts/ibm-plex-sans-arabic/${face}/IBMPlexSansArabic_${face}.ttf`,
				),
			},
		],
	],
};

export default config;
