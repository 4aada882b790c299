import { readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import {
	CodeGenerator,
	type ConfigPlugin,
	withAppBuildGradle,
	withAppDelegate,
	withDangerousMod,
	withInfoPlist,
	withMainActivity,
	withMainApplication,
	withPodfile,
} from "expo/config-plugins";

interface CodeFile {
	modResults: { contents: string };
}

/** Puts code above the first line that matches; a project without such a line fails to build. */
function insertAbove<File extends CodeFile>(
	file: File,
	line: RegExp,
	tag: string,
	code: string,
	comment = "//",
): File {
	const { contents } = CodeGenerator.mergeContents({
		src: file.modResults.contents,
		newSrc: code,
		tag,
		anchor: line,
		offset: 0,
		comment,
	});
	file.modResults.contents = contents;
	return file;
}

/** Where a phone's own start code has not yet begun to load the scripts. */
const beforeScripts = {
	ios: /let delegate = ReactNativeDelegate\(\)/,
	android: /loadReactNative\(this\)/,
};

const swift = `    UserDefaults.standard.register(defaults: ["RCTI18nUtil_forceRTL": true])`;

const kotlin = `    val directions = getSharedPreferences(
      "com.facebook.react.modules.i18nmanager.I18nUtil",
      android.content.Context.MODE_PRIVATE
    )
    if (!directions.contains("RCTI18nUtil_forceRTL")) {
      com.facebook.react.modules.i18nmanager.I18nUtil.instance.forceRTL(this, true)
    }`;

/**
 * Until someone has chosen a language the app is Arabic, and runs from the
 * right. The toolkit keeps the direction of the chosen language; while it has
 * none, this sets it before any script runs, so that nothing turns on screen.
 */
const withArabicStart: ConfigPlugin = (config) =>
	withMainApplication(
		withAppDelegate(config, (file) =>
			insertAbove(file, beforeScripts.ios, "arabic-start", swift),
		),
		(file) => insertAbove(file, beforeScripts.android, "arabic-start", kotlin),
	);

/**
 * A link or notification that has opened Android's app stays with it, and would
 * be followed again whenever the system brings the app back. One that comes
 * before the scripts are there waits in the same place.
 */
const withFreshIntents: ConfigPlugin = (config) =>
	withMainActivity(config, (file) =>
		insertAbove(
			insertAbove(
				file,
				/^ *super\.onCreate\(null\)/,
				"old-intent",
				`    val reopened = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || reopened) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }`,
			),
			/^ *override fun onCreate\(/,
			"new-intent",
			`  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }
`,
		),
	);

/** The Firebase libraries refuse Swift packages in an app whose frameworks are static. */
const withFirebasePods: ConfigPlugin = (config) =>
	withPodfile(config, (file) =>
		insertAbove(
			file,
			/^prepare_react_native_project!/,
			"firebase-pods",
			"$RNFirebaseDisableSPM = true",
			"#",
		),
	);

/** Mends a file of a library, in place. */
const withMended = (
	config: Parameters<ConfigPlugin>[0],
	path: string,
	mend: (text: string) => string,
) =>
	withDangerousMod(config, [
		"android",
		(file) => {
			const place = join(file.modRequest.projectRoot, "node_modules", path);
			const text = readFileSync(place, "utf8");
			const mended = mend(text);
			if (mended !== text) writeFileSync(place, mended);
			return file;
		},
	]);

/** The marketing library names a package store that has closed; newer versions of Gradle refuse it. */
const withOpenStores: ConfigPlugin = (config) =>
	withMended(config, "react-native-webengage/android/build.gradle", (text) =>
		text.replaceAll("jcenter()", "mavenCentral()"),
	);

const pageAccess =
	"react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java";

/**
 * Android's web view hands the camera and the microphone to every page that asks, as soon
 * as the app has them. Here only those get them that may also play protected media, which
 * a page can be told. Before Android 8 the library does not pass that on to an open page.
 */
const withGuardedPages: ConfigPlugin = (config) =>
	withMended(
		// Installed anew, the library has lost it, and only this project's generation brings it back.
		withAppBuildGradle(config, (file) =>
			insertAbove(
				file,
				/^android \{/,
				"guarded-pages",
				`if (!file("../../node_modules/${pageAccess}").text.contains("guarded-pages")) {
    throw new GradleException("Packages were installed since: run npx expo prebuild first")
}`,
			),
		),
		pageAccess,
		(contents) =>
			insertAbove(
				{ modResults: { contents } },
				/^ *grantedPermissions = new ArrayList<>\(\);/,
				"guarded-pages",
				`        if (android.os.Build.VERSION.SDK_INT >= 26 && !mAllowsProtectedMedia) {
            request.deny();
            return;
        }`,
			).modResults.contents,
	);

/** The marketing service hears nothing before its own start code has run. */
const withMarketing: ConfigPlugin<string> = (config, key) => {
	const named = withInfoPlist(config, (file) => {
		file.modResults.WEGLicenseCode = key;
		return file;
	});
	const ios = withAppDelegate(named, (file) =>
		insertAbove(
			insertAbove(
				file,
				/^import React$/,
				"marketing-import",
				"import WebEngage",
			),
			beforeScripts.ios,
			"marketing-start",
			// The messaging service already registers for push messages, once people have been asked.
			"    _ = WebEngage.sharedInstance().application(application, didFinishLaunchingWithOptions: launchOptions, autoRegister: false)",
		),
	);
	return withMainApplication(ios, (file) =>
		insertAbove(
			file,
			beforeScripts.android,
			"marketing-start",
			`    registerActivityLifecycleCallbacks(
      com.webengage.sdk.android.WebEngageActivityLifeCycleCallbacks(
        this,
        com.webengage.sdk.android.WebEngageConfig.Builder()
          .setWebEngageKey(${JSON.stringify(key)})
          .setAutoGCMRegistrationFlag(false)
          .build()
      )
    )`,
		),
	);
};

/** What the phones' projects need beside what the libraries arrange themselves. */
const withPhones: ConfigPlugin<{ marketingKey?: string }> = (
	config,
	{ marketingKey },
) => {
	const ready = withGuardedPages(
		withOpenStores(withFirebasePods(withFreshIntents(withArabicStart(config)))),
	);
	return marketingKey ? withMarketing(ready, marketingKey) : ready;
};

export default withPhones;
