/*
 * Generates the native Android and iOS projects in a temporary copy and checks their text, without
 * building or starting an app. The generation runs once, before the tests, and they all read from
 * that one copy without changing it, so their order does not matter. Most checks are patterns over
 * generated files, which show that certain lines are there and in which order, not what they do on
 * a phone.
 */
import { execFileSync } from "node:child_process";
import {
	cpSync,
	mkdirSync,
	mkdtempSync,
	readFileSync,
	rmSync,
	symlinkSync,
	writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, test } from "vitest";

const project = join(import.meta.dirname, "..");
const copy = mkdtempSync(join(tmpdir(), "talvo-phones-"));
const read = (file: string) => readFileSync(join(copy, file), "utf8");

/** The phones' projects as a release build generates them, with every setting given. */
beforeAll(() => {
	mkdirSync(join(copy, "src"));
	for (const name of ["app.config.ts", "package.json", "plugins", "src/assets"])
		cpSync(join(project, name), join(copy, name), { recursive: true });
	// Linked, not copied, so whatever the generation changes in a package is changed in the
	// project's own folder.
	symlinkSync(join(project, "node_modules"), join(copy, "node_modules"));
	writeFileSync(join(copy, "google-services.json"), "{}");
	writeFileSync(
		join(copy, "GoogleService-Info.plist"),
		'<plist version="1.0"><dict><key>REVERSED_CLIENT_ID</key><string>id</string></dict></plist>',
	);
	execFileSync(
		join(project, "node_modules/.bin/expo"),
		["prebuild", "--no-install", "--platform", "all"],
		{
			cwd: copy,
			env: {
				...process.env,
				CI: "1",
				EXPO_OFFLINE: "1",
				EXPO_NO_TELEMETRY: "1",
				EXPO_PUBLIC_LINK_HOST: "go.talvo.example",
				EXPO_PUBLIC_WEBENGAGE_KEY: "licence",
			},
			stdio: "pipe",
		},
	);
});

// Removing the copy takes away the link to node_modules, not the folder behind it.
afterAll(() => rmSync(copy, { recursive: true, force: true }));

test("Arabic and its direction are set before any script runs", () => {
	// The pattern spans lines, so it holds only if the setting stands somewhere before the toolkit
	// is started.
	expect(read("ios/Talvo/AppDelegate.swift")).toMatch(
		/RCTI18nUtil_forceRTL": true[\s\S]*ReactNativeDelegate\(\)/,
	);
	expect(
		read("android/app/src/main/java/com/talvo/app/MainApplication.kt"),
	).toMatch(/forceRTL\(this, true\)[\s\S]*loadReactNative\(this\)/);
	// The localisation library would set the phone's own direction again at every start.
	expect(read("ios/Talvo/Info.plist")).not.toContain("supportsRTL");
});

test("an iPhone gives its reasons in both languages", () => {
	const asked = [
		...read("ios/Talvo/Info.plist").matchAll(/NS\w+UsageDescription/g),
	].map(([key]) => key);
	// Without this, finding no keys at all would let the loop below pass with nothing compared.
	expect(asked.length).toBeGreaterThan(5);
	for (const language of ["en", "ar"]) {
		const texts = read(
			`ios/Talvo/Supporting/${language}.lproj/InfoPlist.strings`,
		);
		// Compares the keys that are missing, so a failure names them.
		expect(asked.filter((key) => !texts.includes(key))).toEqual([]);
	}
});

test("the app's links open it on both phones", () => {
	expect(read("ios/Talvo/Talvo.entitlements")).toContain(
		"applinks:go.talvo.example",
	);
	expect(read("android/app/src/main/AndroidManifest.xml")).toMatch(
		/autoVerify="true"[\s\S]*android:host="go.talvo.example"/,
	);
});

test("two libraries may both colour Android's notices", () => {
	// No closing bracket may come between, so both attributes belong to the same tag.
	expect(read("android/app/src/main/AndroidManifest.xml")).toMatch(
		/messaging\.default_notification_color"[^>]*tools:replace="android:resource"/,
	);
});

test("Android's web view gives camera and microphone to trusted pages only", () => {
	// No closing brace may come between the method's start and the check, so the refusal stands
	// ahead of any block that ends.
	expect(
		read(
			"node_modules/react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java",
		),
	).toMatch(
		/onPermissionRequest\([^}]*!mAllowsProtectedMedia\) \{\s*request\.deny\(\);\s*return;/,
	);
});

test("a new iPhone starts the app in a scene", () => {
	expect(read("ios/Talvo/Info.plist")).toContain("EXExpoAppSceneDelegate");
	expect(read("ios/Talvo/AppDelegate.swift")).not.toContain(
		"factory.startReactNative(",
	);
});

test("Android's app follows what opened it only once", () => {
	// The three must appear in this order, with both checks ahead of super.onCreate.
	expect(
		read("android/app/src/main/java/com/talvo/app/MainActivity.kt"),
	).toMatch(
		/savedInstanceState != null[\s\S]*ACTION_MAIN[\s\S]*super\.onCreate\(null\)/,
	);
});
