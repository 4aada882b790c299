// A pretended phone, for the bundle that real ones run: node tests/phone.ts BUNDLE SANDBOX TOKEN
// It draws nothing, yet the scripts start, ask the servers and build every screen.
import { readFileSync } from "node:fs";
import { createContext, runInContext } from "node:vm";

/**
 * An argument left out becomes an empty string, so the order of the three matters and nothing here
 * complains when one is missing.
 */
const [bundle = "", sandbox = "", token = ""] = process.argv.slice(2);
/**
 * The secure store below reads this and writes it again, so a token that the app renews is the one
 * it gets at its next reading.
 */
let session = token;

interface Node {
	view: string;
	props: Record<string, unknown> | null;
	children: Node[];
	/**
	 * React's own record of the view, as given at creation. Events reach a view by this handle,
	 * through tell, so clones must carry it along.
	 */
	handle?: unknown;
}

/** What went wrong, by the screen that was being drawn. */
const problems: Record<string, string[]> = {};
/**
 * Problems are filed under whatever this holds when they come in. Set it before a step starts and
 * wait long enough after the step, or a late error lands under the next name.
 */
let screen = "start";
function report(...parts: unknown[]) {
	// An error gives its stack, anything else its plain string; null and undefined pass too,
	// thanks to the optional chaining.
	const text = parts
		.map((part) => (part as Error)?.stack ?? String(part))
		.join(" ");
	// Settings of the toolkit itself that a real phone would know.
	if (/feature flag|expo-notifications/.test(text)) return;
	problems[screen] ??= [];
	problems[screen].push(text.slice(0, 600));
}

const nothing = () => undefined;
const wait = (time: number) =>
	new Promise((resolve) => setTimeout(resolve, time));

/** Answers whatever is asked of it, and can be called, read and awaited. */
function anything(known: Record<string, unknown> = {}): unknown {
	// The target is a function because a proxy can be called only if its target can. An arrow
	// function cannot be built with new, so what the app constructs, such as Sound, needs a real
	// class.
	return new Proxy(nothing, {
		has: () => true,
		get(target, key) {
			// Given answers come before the rules below, so a caller can replace any of them. The
			// check sees inherited names too, so toString and constructor come from the plain
			// object.
			if (key in known) return known[key as string];
			if (key === Symbol.toPrimitive) return () => 0;
			if (key === Symbol.iterator) return [][Symbol.iterator];
			// An await takes anything with a callable then for a promise. This one would never
			// call back, and the await would hang.
			if (key === "then" || key === "toJSON") return undefined;
			if (key === "prototype") return target.prototype;
			if (key === "getConstants") return () => known;
			if (key === "addListener") return () => ({ remove: nothing });
			// This stands before the general Async rule, which would match the same names and
			// answer null.
			if (/PermissionsAsync$/.test(String(key)))
				return async () => ({ granted: true, canAskAgain: true });
			if (String(key).endsWith("Async")) return async () => null;
			// The answer is kept, so reading the same name twice gives the same object. It goes
			// into known, which getConstants hands out as well.
			known[key as string] = anything();
			return known[key as string];
		},
		apply: () => anything(),
	});
}

/**
 * What the phone remembers before the app starts; multiSet and multiRemove change it, and it lasts
 * as long as this process.
 */
const kept = new Map([
	["lang", "ar"],
	["initial_setup", "true"],
	["token.kept", "true"],
]);
const storage = {
	// Pairs come back in the order asked, with null for a key that is not kept: lang and x give
	// [lang, ar] and [x, null].
	multiGet: async (keys: string[]) =>
		keys.map((key) => [key, kept.get(key) ?? null]),
	async multiSet(pairs: [string, string][]) {
		for (const [key, value] of pairs) kept.set(key, value);
	},
	async multiRemove(keys: string[]) {
		for (const key of keys) kept.delete(key);
	},
};
/** The store's older half answers through a callback. */
const answering = Object.fromEntries(
	Object.entries(storage).map(([name, run]) => [
		name,
		(given: never, done: (error: null, result: unknown) => void) =>
			run(given).then((result) => done(null, result)),
	]),
);

const size = { width: 390, height: 844, scale: 3, fontScale: 1 };
const firebase = {
	NATIVE_FIREBASE_APPS: [{ appConfig: { name: "[DEFAULT]" }, options: {} }],
	FIREBASE_RAW_JSON: "{}",
};
const promising = (...names: string[]) =>
	Object.fromEntries(names.map((name) => [name, async () => null]));

/** What the map service was given; without it a map ends the app. */
let mapAccess = "";
/** What happened to the phone's own splash. */
const splash: string[] = [];
/** The addresses that were handed to other apps. */
const opened: string[] = [];
/** What views were told to do. */
const commands: string[] = [];

/** A page that is pulled away from its middle goes when someone scrolls back up. */
function watchPull(pull: { enabled?: boolean; hitSlop?: { bottom?: number } }) {
	// Half of 844 is 422, so a bottom of -400 is reported and one of -500 is not. Without a bottom
	// the value is taken as -844, which passes, as does a pull that is switched off.
	if (pull.enabled && (pull.hitSlop?.bottom ?? -size.height) > -size.height / 2)
		report("Scrolling closes the page");
}

/** The phone's own modules, as far as their answers matter. */
function native(name: string): unknown {
	// The module counts as absent. From anything() a flag would be a proxy, which is truthy, and
	// so would count as switched on.
	if (/FeatureFlags/.test(name)) return null;
	if (/Microtasks/.test(name)) return { queueMicrotask };
	if (/Storage/.test(name)) return anything({ ...answering });
	if (/RNFB/.test(name))
		return anything({
			...firebase,
			getToken: async () => "push-token",
			...promising(
				"getInitialNotification",
				"logEvent",
				"setAnalyticsCollectionEnabled",
				"setCrashlyticsCollectionEnabled",
				"setMessagesDisplaySuppressed",
				"signalBackgroundMessageHandlerSet",
			),
		});
	if (name === "RNMBXModule")
		return anything({
			// The token counts 20 ms after it is given, so a map that does not wait for this
			// promise is made while mapAccess is still empty, and createNode reports it.
			async setAccessToken(given: string) {
				await wait(20);
				mapAccess = given;
			},
		});
	if (name === "RNGestureHandlerModule")
		return anything({
			// The area of a pull may be set at creation or changed later, so both ways are
			// watched.
			createGestureHandler: (_: string, _tag: number, pull: object) =>
				watchPull(pull),
			updateGestureHandler: (_tag: number, pull: object) => watchPull(pull),
		});
	// The calling service says 0 to whatever it is told.
	if (/AgoraRtcNg/.test(name))
		return anything({ callApi: () => JSON.stringify({ result: 0 }) });
	if (/NetInfo/.test(name))
		return anything({ getCurrentState: async () => ({ isConnected: true }) });
	if (/LinkingManager|IntentAndroid/.test(name))
		return anything({
			...promising("getInitialURL"),
			openURL: async (url: string) => opened.push(url),
		});
	// A view ends at 700, wherever it is.
	if (name === "NativeDOMCxx")
		return anything({
			measureInWindow: (_: Node, done: (...frame: number[]) => void) =>
				done(0, 100, 390, 600),
		});
	// The table's entry becomes the known answers. For a name it lacks the lookup gives undefined,
	// and anything() starts from its empty default.
	return anything(
		{
			AppState: { initialAppState: "active" },
			DeviceInfo: { Dimensions: { window: size, screen: size } },
			I18nManager: { isRTL: true, doLeftAndRightSwapInRTL: true },
			PlatformConstants: {
				Version: 34,
				osVersion: "18.0",
				reactNativeVersion: { major: 0, minor: 86, patch: 0 },
			},
			SettingsManager: { settings: {} },
			SourceCode: { scriptURL: "file:///bundle" },
		}[name],
	);
}

class Sound {
	play = nothing;
	pause = nothing;
	remove = nothing;
}

const expoModules: Record<string, unknown> = {
	ExpoApplication: anything({
		nativeApplicationVersion: "1.0.0",
		androidId: "phone",
		getAndroidId: () => "phone",
	}),
	ExpoSplashScreen: anything({
		preventAutoHideAsync: async () => splash.push("kept"),
		hide: () => {
			// The list keeps the order of events. A hide before any root was completed leaves
			// "gone too early", which is another entry than "gone" and so does not set off this
			// report at the next hide.
			if (splash.includes("gone")) report("The app was drawn anew");
			splash.push(drawn.length ? "gone" : "gone too early");
		},
	}),
	ExpoSecureStore: anything({
		// The key is not looked at: whatever is asked for, the answer is the session.
		getValueWithKeyAsync: async () => session,
		async setValueWithKeyAsync(renewed: string) {
			session = renewed;
		},
	}),
	ExpoLocalization: anything({
		getCalendars: () => [{ timeZone: "Asia/Riyadh" }],
		getLocales: () => [{ languageTag: "ar-SA" }],
	}),
	ExpoAudio: anything({ AudioPlayer: Sound, AudioRecorder: Sound }),
	ExpoLinking: anything({ getLinkingURL: () => null }),
	ExpoNotificationsEmitter: anything({
		getLastNotificationResponse: () => null,
	}),
};

/**
 * The tree completed last, of whichever root. Once a piece is shown this may be the piece or the
 * app, so the steps with pieces search alone instead.
 */
let drawn: Node[] = [];
/** What is drawn alone, beside the app. */
const PIECE = 11;
let alone: Node[] = [];
/**
 * Does nothing until the toolkit hands over its handler through registerEventHandler.
 */
let tell: (handle: unknown, event: string, detail: object) => void = nothing;
const box = { x: 0, y: 0, width: 390, height: 700 };
/** The height of the phone's own buttons, like no other in the app. */
const BUTTONS = 23;
const screenFrame = {
	insets: { top: 24, bottom: BUTTONS, left: 0, right: 0 },
	frame: { ...box, height: 844 },
};
/**
 * React's drawing ends here, in plain objects. A change arrives as clones of the nodes it touches,
 * and the finished set goes to completeRoot, from where the searches below read it.
 */
const renderer = {
	createNode(
		_tag: number,
		view: string,
		_root: number,
		props: Node["props"],
		handle: unknown,
	): Node {
		// Events are told from a timer, as the view is still being made here and its tree is not
		// complete. The provider holds its children back until it has these insets.
		if (view === "RNCSafeAreaProvider")
			setTimeout(() => tell(handle, "topInsetsChange", screenFrame));
		if (view === "RNMBXMapView" && !mapAccess)
			report("A map was made before its service had the access token");
		// Nothing is measured: whichever view asks gets the same 390 by 700.
		if (props?.onLayout)
			setTimeout(() => tell(handle, "topLayout", { layout: box }));
		return { view, props, children: [], handle };
	},
	// This copy shares its children array with the first node. Clones that take new children get
	// another array, so appendChild leaves the older tree as it was.
	cloneNode: (node: Node) => ({ ...node }),
	cloneNodeWithNewChildren: (node: Node, children: Node[] = []) => ({
		...node,
		children,
	}),
	// New props are laid over the old, so a set that names just the changes loses nothing.
	cloneNodeWithNewProps: (node: Node, props: object) => ({
		...node,
		props: { ...node.props, ...props },
	}),
	cloneNodeWithNewChildrenAndProps: (node: Node, props: object) => ({
		...node,
		children: [],
		props: { ...node.props, ...props },
	}),
	createChildSet: () => [],
	appendChild(parent: Node, child: Node) {
		parent.children.push(child);
		return parent;
	},
	appendChildToSet: (set: Node[], child: Node) => void set.push(child),
	// The root number is the rootTag given to runApplication: 1 for the app, PIECE for what show
	// draws. Both land in drawn.
	completeRoot(root: number, set: Node[]) {
		drawn = set;
		if (root === PIECE) alone = set;
	},
	dispatchCommand: (_: Node, command: string) => void commands.push(command),
	registerEventHandler(handler: typeof tell) {
		tell = handler;
	},
	measure: (_: Node, done: (...frame: number[]) => void) =>
		setTimeout(() => done(0, 0, 390, 700, 0, 0)),
	measureInWindow: (_: Node, done: (...frame: number[]) => void) =>
		setTimeout(() => done(0, 0, 390, 700)),
	unstable_getCurrentEventPriority: () => 32,
};
/**
 * Goes depth first and gives the first match, a node before its children; undefined when no such
 * view is drawn.
 */
const find = (view: string, nodes = drawn): Node | undefined => {
	for (const node of nodes) {
		const found = node.view === view ? node : find(view, node.children);
		if (found) return found;
	}
};
/**
 * The letters sit in raw text nodes, so the walk stops there and keeps the order of the tree; two
 * runs within one line stay two entries.
 */
const textsOf = (nodes: Node[]): unknown[] =>
	nodes.flatMap(({ view, props, children }) =>
		view === "RCTRawText" ? [props?.text] : textsOf(children),
	);

/**
 * Nested paddings are added up too. A padding that is no number, such as a percentage, would make
 * the whole sum NaN.
 */
const paddingIn = (nodes: Node[]): number =>
	nodes.reduce(
		(sum, { props, children }) =>
			sum + Number(props?.paddingBottom ?? 0) + paddingIn(children),
		0,
	);

/** What a browser cannot show, as it turns text fields and has no buttons below. */
function inspect(nodes: Node[], padded = false) {
	for (const { view, props, children } of nodes) {
		// True when a view further up has left BUTTONS below. A view with paddingBottom 23 around
		// a safe area view is reported; with a provider between them the count begins anew. The
		// match is exact, so a padding of 33 does not count.
		const below = view !== "RNCSafeAreaProvider" && padded;
		if (view === "RNCSafeAreaView" && below)
			report("The room for the phone's buttons is left twice");
		// A field without a placeholder gives the string "undefined", which has no Arabic letters
		// and passes.
		if (/[ء-ي]/.test(String(props?.placeholder)) && props?.textAlign === "left")
			report("Typed Arabic begins on the wrong side:", props?.placeholder);
		inspect(children, below || props?.paddingBottom === BUTTONS);
	}
}

/**
 * Carries the app's XMLHttpRequest over Node's fetch. The caller sets method, headers and handlers
 * first; then send fetches, and calls onloadend with an answer or onerror without one.
 */
class Requests {
	status = 0;
	readyState = 0;
	responseText = "";
	responseURL = "";
	upload = { addEventListener: nothing };
	onloadend?: () => void;
	onerror?: () => void;
	private request: RequestInit & { headers: Record<string, string> } = {
		headers: {},
	};
	private headers = "";

	open(method: string, url: string) {
		this.request.method = method;
		this.responseURL = url;
	}
	setRequestHeader(name: string, value: string) {
		this.request.headers[name] = value;
	}
	getAllResponseHeaders = () => this.headers;
	abort = nothing;
	async send(body?: string) {
		try {
			// An empty body is left out, since fetch refuses a GET that has one, even an empty
			// string.
			const answer = await fetch(this.responseURL, {
				...this.request,
				body: body || undefined,
			});
			// The answer is filled in before onloadend is called, since that handler reads it from
			// these fields.
			this.headers = [...answer.headers]
				.map((pair) => pair.join(": "))
				.join("\r\n");
			this.responseText = await answer.text();
			this.status = answer.status;
			this.readyState = 4;
			this.onloadend?.();
		} catch {
			// A failed connection ends here. A reply such as 404 is still an answer and goes to
			// onloadend with its status.
			this.onerror?.();
		}
	}
}

/**
 * Classes in the bundle can extend this, which a proxy over an arrow function would not allow.
 * Listeners get a remove to call, but nothing is ever sent to them.
 */
class Emitter {
	addListener = () => ({ remove: nothing });
	removeListener = nothing;
	emit = nothing;
}

/**
 * From a module's path to its number; filled while the bundle runs, so load finds nothing before
 * that.
 */
const modules: Record<string, number> = {};
const phone = createContext({
	...{ setTimeout, clearTimeout, setInterval, clearInterval, setImmediate },
	...{ queueMicrotask, performance, atob, btoa, URL, URLSearchParams },
	...{ TextDecoder, TextEncoder, Headers, Request, Response, FormData, Blob },
	// The number of a frame is a timer's, which is why clearTimeout can cancel it.
	requestAnimationFrame: (run: () => void) => setTimeout(run, 8),
	cancelAnimationFrame: clearTimeout,
	console: {
		...console,
		log: nothing,
		info: nothing,
		warn: nothing,
		error: report,
	},
	__turboModuleProxy: native,
	nativeModuleProxy: new Proxy({}, { get: (_, name) => native(String(name)) }),
	nativeFabricUIManager: new Proxy(renderer, {
		// What the toolkit asks beyond the renderer's own methods does nothing and gives
		// undefined.
		get: (known, name) => known[name as keyof typeof known] ?? nothing,
	}),
	nativePerformanceNow: () => performance.now(),
	__nativeComponentRegistry__hasComponent: () => true,
	RN$Bridgeless: true,
	RN$registerCallableModule: nothing,
	RN$LegacyInterop_UIManager_getConstants: () => ({}),
	RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
	RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
	expo: {
		modules: new Proxy(expoModules, {
			has: () => true,
			get(known, name: string) {
				// A module not listed above is made when first asked for and then kept, so the app
				// meets the same one again.
				known[name] ??= anything();
				return known[name];
			},
		}),
		EventEmitter: Emitter,
		NativeModule: Emitter,
		SharedObject: Emitter,
		SharedRef: Emitter,
		getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
	},
	// Called as the bundle defines its modules. The script below catches the bundler's own __d
	// when it is set and gives back a wrapper, which notes the name and then defines as before.
	// The names come with a development bundle, so the export needs --dev.
	named: (id: number, name: string) => {
		modules[name] = id;
	},
});

// Each module's name leads to it, as the bundler has numbered them.
runInContext(
	`globalThis.global = globalThis;
	let define;
	Object.defineProperty(globalThis, "__d", {
		set: (given) => { define = given; },
		get: () => (run, id, needs, name) => { named(id, name); define(run, id, needs, name); },
	});`,
	phone,
);
// The hook above must be in place first, or modules would stay empty.
runInContext(
	// The developer's tools would look for the bundler.
	readFileSync(bundle, "utf8").replace(
		/if \(__DEV__\) (\{\s+var socket)/,
		"if (false) $1",
	),
	phone,
);
// biome-ignore lint/suspicious/noExplicitAny: the modules are the bundle's own, without their types
const load = (name: string): any => phone.__r(modules[name]);

// A module runs once and is shared, so the function replaced here is the one the app will call.
// This must come before runApplication.
load("src/platform/firebase/index.native.ts").firebase.readDocument = async (
	collection: string,
	name: string,
) =>
	(await fetch(`${sandbox}/firebase/documents/${collection}/${name}`)).json();
// Set after the bundle has run, to replace whatever it put under these names itself.
Object.assign(phone, { XMLHttpRequest: Requests, fetch });
phone.RN$AppRegistry.runApplication("main", { rootTag: 1, initialProps: {} });

// Up to here the script has not paused, so no timer or promise of the app has run yet, and these
// handlers are in time for them.
process.on("unhandledRejection", report);
process.on("uncaughtException", report);

const { navigationRef } = load("src/navigation/service.ts");
const route = () =>
	navigationRef.isReady() && navigationRef.getCurrentRoute()?.name;
// Waits at most 200 times 100 ms, 20 seconds. If the start page never comes the run still goes on,
// and the texts taken as home tell the test.
for (let tries = 0; tries < 200 && route() !== "Dashboard"; tries += 1)
	await wait(100);
await wait(500);
const home = textsOf(drawn);

const person = { first_name: "سارة", fn: "سارة", dob: "1990-04-12", gnd: "F" };
const params = {
	details: person,
	verifiedDatials: person,
	item: { report_id: "1", file_name: "أشعة", files: [] },
	req: { apnt_id: "700102" },
	apnt_id: "700102",
	url: `${sandbox}/pages/app`,
	// Android shows it in a view of its own.
	attachment: { name: "report.pdf", url: `${sandbox}/papers/report.pdf` },
};
const { routes } = load("src/app/routes.ts");
/**
 * Their count goes into the result, including the three that the loop skips.
 */
const screens = Object.keys(routes).filter((name) => routes[name].screen);
// The loop assigns the shared variable itself, so problems are filed under the screen now open.
for (screen of screens) {
	// These lead on by themselves.
	if (["DynamicHandler", "SplashScreen", "TabNavigator"].includes(screen))
		continue;
	// Push, let it load and draw, look, then go back to the tabs alone, so that the next screen
	// starts from the same place. The last 50 ms let errors of its leaving come in under its own
	// name.
	navigationRef.dispatch({ type: "PUSH", payload: { name: screen, params } });
	await wait(300);
	inspect(drawn);
	navigationRef.resetRoot({ index: 0, routes: [{ name: "TabNavigator" }] });
	await wait(50);
}

/** Calls of both services are taken, with the camera on, and ended. */
const { videoConsultation: call } = load(
	"src/stores/videoConsultation/index.ts",
);
const pictures: Record<string, boolean> = {};
for (const provider of ["agora", "twilio"]) {
	screen = `call over ${provider}`;
	call.setVideocallPayload({ type: "videocall", provider, roomName: "7" });
	await wait(100);
	await call.acceptCall({});
	await wait(2300);
	// The other side is there.
	call.callStatus = 3;
	await call.toggleVideo();
	await wait(100);
	// Each service draws through a view of its own, so the name looked for depends on the
	// provider.
	pictures[provider] = Boolean(
		find(provider === "agora" ? "AgoraRtcTextureView" : "RNTwilioVideoPreview"),
	);
	call.endCall();
	await wait(100);
}

/** The service counts the patient among those in the room. */
screen = "the other side hangs up";
call.setVideocallPayload({
	type: "audiocall",
	provider: "twilio",
	roomName: "8",
});
await wait(100);
await call.acceptCall({});
await wait(2300);
/**
 * The handle holds the props the view was drawn with, so its handlers can be called directly, as
 * the service would.
 */
const seat = find("RNCustomTwilioVideoView")?.handle as
	| { memoizedProps: Record<string, (event: object) => void> }
	| undefined;
const line = seat?.memoizedProps;
/**
 * Both are in the room and the second is the local one. Once the doctor leaves, the patient alone
 * must not count as someone to talk to.
 */
const [doctor, patient] = [{ sid: "1" }, { sid: "2" }];
line?.onRoomDidConnect({
	nativeEvent: { participants: [doctor, patient], localParticipant: patient },
});
/**
 * Read before the doctor leaves. The second reading follows without a wait, so the store has to
 * change its state at once: 3, then 0.
 */
const talked = call.callStatus;
line?.onRoomParticipantDidDisconnect({ nativeEvent: { participant: doctor } });
/** The state of the call before and after. */
const hungUp = [talked, call.callStatus];

/**
 * Taken from the bundle and not imported, since elements and hooks must come from the same React
 * that draws them.
 */
const { createElement } = load("node_modules/react/index.js");
const { AppRegistry, DeviceEventEmitter } = load(
	"node_modules/react-native/index.js",
);
/** Draws one piece alone; the app beside it goes on drawing. */
async function show(piece: unknown, props: object) {
	// The inner function is a new component at each call, so React takes the former piece down
	// instead of updating it.
	AppRegistry.registerComponent(
		"piece",
		() => () => createElement(piece, props),
	);
	phone.RN$AppRegistry.runApplication("piece", {
		rootTag: PIECE,
		initialProps: {},
	});
	await wait(200);
}

screen = "keyboard";
const { AboveKeyboard } = load("src/components/AboveKeyboard.tsx");
await show(AboveKeyboard, {});
/** The room that a page leaves below, when the keyboard begins at 500 and when it has gone. */
const keyboard: unknown[] = [];
for (const name of ["keyboardDidShow", "keyboardDidHide"]) {
	// The measured view ends at 100 + 600 = 700, so a keyboard from 500 covers 200 of it. Hiding
	// sends the same 500, yet the room must go back to 0.
	DeviceEventEmitter.emit(name, { endCoordinates: { screenY: 500 } });
	await wait(50);
	keyboard.push(paddingIn(alone));
}

screen = "sheet";
const { TextInput } = load("node_modules/react-native/index.js");
const { Sheet } = load("src/components/Sheet.tsx");
const { StoresContext } = load("src/stores/context.ts");
const { stores } = load("src/stores/index.ts");
await show(TextInput, {});
// Forgets earlier commands, so that a blur found later was sent after this field got its focus.
commands.length = 0;
tell(find("AndroidTextInput", alone)?.handle, "topFocus", {});
await show(StoresContext, {
	value: stores,
	children: createElement(Sheet, { visible: true }),
});
/** Whether the keyboard goes before a list opens, which would not hear the first tap. */
const cleared = commands.includes("blur");

screen = "map";
const { MapCanvas } = load("src/platform/maps/index.native.tsx");
const keys = load("src/platform/maps/keys.ts").mapAccess;
const maps: Record<string, boolean> = {};
// The case without a token goes first, because mapAccess keeps what it was once given and would
// let the other map through.
for (const token of ["", "token"]) {
	keys.mapbox = token;
	await show(MapCanvas, {
		center: { latitude: 24.7, longitude: 46.7 },
		zoom: 9,
	});
	maps[token] = Boolean(find("RNMBXMapView", alone));
}

screen = "web page";
const { WebView } = load("src/platform/webview/index.native.tsx");
/** Where messages of a page came from, as the app is told. */
const senders: string[] = [];
await show(WebView, {
	uri: `${sandbox}/pages/app`,
	onMessage: (_: string, from: string) => senders.push(from),
});
const page = find("RNCWebView", alone);
// Android names the origin alone.
tell(page?.handle, "topLoadingStart", { url: `${sandbox}/pages/next?step=2` });
// The first address has the page's own origin, so the app should name the full address loaded
// last; the other origin is passed on as it is.
for (const url of [sandbox, "https://other.example"])
	tell(page?.handle, "topMessage", { url, data: "" });
// Pages with a file to show have handed it on by then.
opened.length = 0;
// The page's own address must stay in the view. Were it handed on too, it would stand first in
// opened and the result would differ.
for (const url of [`${sandbox}/pages/app`, "tel:920000000", "bank://pay"])
	tell(page?.handle, "topShouldStartLoadWithRequest", {
		url,
		lockIdentifier: 1,
	});
// Opening is not immediate, so this waits up to 40 times 50 ms, 2 seconds, and stops early once
// two addresses are there.
for (let tries = 0; tries < 40 && opened.length < 2; tries += 1) await wait(50);

// Leaves only when the output is written, or a long result could be cut off. The exit is needed
// because timers and connections of the app would keep the process alive.
process.stdout.write(
	JSON.stringify({
		home,
		pictures,
		hungUp,
		splash,
		keyboard,
		cleared,
		maps,
		opened,
		senders,
		screens: screens.length,
		problems,
	}),
	() => process.exit(),
);
