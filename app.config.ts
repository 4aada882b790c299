import { existsSync } from "node:fs";
import type { ExpoConfig } from "expo/config";

/** The project's own service files are not part of the repository. */
const present = (file: string) => (existsSync(file) ? file : undefined);

const picture = (name: string) => `./src/assets/images/app/${name}.png`;

const config: ExpoConfig = {
	name: "Talvo",
	slug: "talvo",
	version: "1.0.0",
	scheme: "talvo",
	orientation: "portrait",
	userInterfaceStyle: "light",
	icon: picture("icon"),
	platforms: ["android", "ios", "web"],
	android: {
		package: "com.talvo.app",
		adaptiveIcon: {
			foregroundImage: picture("foreground"),
			backgroundImage: picture("background"),
			monochromeImage: picture("foreground"),
		},
		googleServicesFile: present("./google-services.json"),
	},
	ios: {
		bundleIdentifier: "com.talvo.app",
		googleServicesFile: present("./GoogleService-Info.plist"),
	},
	web: { bundler: "metro", output: "single", favicon: picture("favicon") },
	extra: { supportsRTL: true },
	plugins: [
		"@react-native-firebase/app",
		"@react-native-firebase/crashlytics",
		["expo-build-properties", { ios: { useFrameworks: "static" } }],
		[
			"expo-camera",
			{
				cameraPermission:
					"Talvo uses the camera for calls with your doctor and for photos that you attach.",
				microphonePermission:
					"Talvo uses the microphone for calls with your doctor and for voice notes.",
			},
		],
		[
			"expo-image-picker",
			{
				photosPermission:
					"Talvo opens your photos so that you can attach them to your records and visits.",
			},
		],
		"expo-localization",
		[
			"expo-location",
			{
				locationWhenInUsePermission:
					"Talvo uses your location to show the care near you and to bring it to your door.",
				locationAlwaysPermission: false,
				motionUsagePermission: false,
				locationAlwaysAndWhenInUsePermission: false,
			},
		],
		[
			"expo-notifications",
			{
				icon: picture("notification"),
				color: "#26A9E0",
				sounds: ["./src/assets/sounds/call_ringtone.wav"],
			},
		],
		[
			"expo-splash-screen",
			{ image: picture("splash"), imageWidth: 112, backgroundColor: "#FFFFFF" },
		],
		"expo-secure-store",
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
