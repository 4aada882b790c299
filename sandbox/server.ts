import { createReadStream, existsSync, statSync } from "node:fs";
import {
	createServer,
	request as forward,
	type IncomingMessage,
	type ServerResponse,
} from "node:http";
import type { AddressInfo } from "node:net";
import { extname, join, normalize } from "node:path";
import { Server as SocketServer } from "socket.io";
import { captchas } from "./accounts/captcha.ts";
import { Call } from "./call.ts";
import { callsOf } from "./care/calls.ts";
import { chatsOf } from "./care/chat.ts";
import { finish, instantOf } from "./care/instant.ts";
import { pharmacyOf } from "./care/pharmacy.ts";
import { changes } from "./care/products.ts";
import { advance, drive } from "./care/tracking.ts";
import { careOf } from "./care/visits.ts";
import { component } from "./componentHub.ts";
import { remoteConfiguration, routerConfiguration } from "./configuration.ts";
import { Controls, type NextAnswer } from "./controls.ts";
import { directions } from "./directions.ts";
import { paper } from "./documents.ts";
import { Examiner } from "./examiner.ts";
import { handlers } from "./features/index.ts";
import { geocode } from "./geocoding.ts";
import { namedIn } from "./hubs.ts";
import { otherKinds } from "./kinds.ts";
import { LiveDocuments } from "./liveDocuments.ts";
import { withNulls } from "./nulls.ts";
import { pages } from "./pages/index.ts";
import { picture } from "./pictures.ts";
import { Refusal, type Reply, refuse } from "./reply.ts";
import { readFiles, type StoredFile } from "./uploads.ts";
import { World } from "./world.ts";

export interface SandboxOptions {
	/** 0 takes any free port. */
	port?: number;
	host?: string;
	/** Folder of the built app. */
	app?: string;
	/** Port of the development bundler, which then serves the app in the folder's place. */
	bundler?: number;
}

export interface PushMessage {
	messageId?: string;
	notification?: { title?: string; body?: string };
	data?: Record<string, string>;
}

/** How a message reaches the app: while it is in front, by a tap that brings it back, or by one that starts it. */
export type Arrival = "message" | "opened" | "launching";

const types: Record<string, string> = {
	".html": "text/html; charset=utf-8",
	".js": "text/javascript; charset=utf-8",
	".css": "text/css; charset=utf-8",
	".json": "application/json",
	".png": "image/png",
	".jpg": "image/jpeg",
	".gif": "image/gif",
	".svg": "image/svg+xml",
	".ttf": "font/ttf",
	".ico": "image/x-icon",
	".map": "application/json",
};

const allowedHeaders =
	"authorization, content-type, platform, hybrid, lang, sales-channel, country, build-version, timezone, did, app-type, ud, geolat, geolng, zipcode, curr-geolat, curr-geolng, dccid";

/** What they are sent stands in no log. */
const secret = ["saveCardDetails"];

const pause = (milliseconds: number) =>
	new Promise((done) => setTimeout(done, milliseconds));

async function readBody(request: IncomingMessage): Promise<unknown> {
	const chunks: Buffer[] = [];
	for await (const chunk of request) chunks.push(chunk);
	const text = Buffer.concat(chunks).toString();
	try {
		return text ? JSON.parse(text) : undefined;
	} catch {
		return text;
	}
}

/** One process, one port: the operator's servers, the outside services and the app itself. */
export async function createSandbox(options: SandboxOptions = {}) {
	const world = new World();
	const controls = new Controls();
	const examiner = new Examiner();
	const files = new Map<string, StoredFile>();
	const pushStreams = new Set<ServerResponse>();
	const documents = new LiveDocuments();
	let launching: PushMessage | null = null;

	function push(arrival: Arrival, message: PushMessage) {
		const whole = { messageId: `push-${Date.now()}`, ...message };
		if (arrival === "launching") launching = whole;
		for (const stream of pushStreams) {
			stream.write(`event: ${arrival}\ndata: ${JSON.stringify(whole)}\n\n`);
		}
	}

	function signIn(phone: string): string {
		const account = world.accounts.find(
			({ personal }) => personal.ph === phone,
		);
		if (!account) throw new Error(`Nobody has the number ${phone}`);
		return world.signIn(account);
	}

	function reset() {
		world.reset();
		controls.reset();
		examiner.reset();
		files.clear();
		launching = null;
	}

	const tell = (event: string, payload: unknown) =>
		io.emit(event, otherKinds(payload));

	/** The same steering over HTTP, for tests in a browser and for a person with `curl`. */
	// biome-ignore lint/suspicious/noExplicitAny: a development tool's own input
	const steer: Record<string, (body: any) => unknown> = {
		next: ({ key, ...answer }: NextAnswer & { key: string }) =>
			controls.next(key, answer),
		requests: ({ key }) =>
			controls.requests.filter((seen) => !key || seen.key === key),
		recorded: ({ service }) => controls.recorded[service] ?? [],
		/** What was asked for that no patient can have meant. */
		complaints: () => examiner.complaints,
		/** Other values in the configuration document, as {webviewEnabled: true}. */
		configure: (fields) => {
			Object.assign(controls.configuration, fields);
		},
		/** Every field that a record may lack comes as null from now on; {except: ["e_info"]} keeps some. */
		nulls: ({ except = [] }) => {
			controls.nullsExcept = except;
		},
		/** A document that pages follow: {path: "Events/123", fields: {nextEvent: "completed"}}. */
		document: ({ path, fields }) => documents.set(path, fields),
		"sign-in": ({ phone }) => ({ token: signIn(phone) }),
		expire: () => world.sessions.clear(),
		/** What the newest captcha picture says. */
		captcha: () => ({ text: [...captchas(world).values()].at(-1) }),
		socket: ({ event, payload }) => tell(event, payload),
		push: ({ arrival, message }) => push(arrival, message),
		/** Long lists: {providers: 500, appointments: 500}. */
		fill: (wanted) => careOf(world).fill(wanted),
		/** Sends the provider of a home visit on the way (1), to the door (2) and home again (3). */
		track: ({ apnt_id, stage }) => {
			const visit = careOf(world).held(apnt_id);
			if (!visit) return;
			tell("TRACKING_EVENT", advance(visit, stage));
			if (stage === 1) drive(visit, (at) => tell("RELOCATED", at));
		},
		/** A doctor asked for right away: "waiting", "retry", "confirmed"; anything else ends it. */
		instant: ({ status }) => instantOf(world).turn(status),
		/** A doctor has seen the patient of this visit: {apnt_id}. */
		seen: ({ apnt_id }) => finish(world, apnt_id),
		/** How long doctors are looked for, and when one accepts: {window, accepts}. */
		"instant-manners": (changed) => {
			Object.assign(instantOf(world).manners, changed);
		},
		/** Moves a pharmacy order on: {order_id, status, driver, priced, quiet}; see there. */
		order: ({ order_id, ...fields }) => {
			const order = pharmacyOf(world).find(order_id);
			if (order) pharmacyOf(world).change(order, fields);
			return order;
		},
		/** How orders go on by themselves: {alone: false} leaves every step to a test. */
		"order-manners": (changed) => {
			Object.assign(pharmacyOf(world).manners, changed);
		},
		/** Gives a product other fields, to see the other roads it can take. */
		product: ({ prd_id, ...fields }) => {
			changes(world)[prd_id] = fields;
		},
		/** A provider rings: {type, provider, roomName, from: their id}. */
		call: (given) => {
			const record = callsOf(world).record(address(), given);
			tell("VIDEO_CALL", record);
			return record;
		},
		/** What their side of a call does: {room, step}, see there. */
		"call-side": ({ room, step }) => callsOf(world).side(room, step),
		/** How they behave by themselves: {service, answer, joins, after}. */
		"call-manners": (changed) => {
			Object.assign(callsOf(world).manners, changed);
		},
		/** A doctor writes: {room, text}; {room, fill: 1000} makes a long chat; {answers, after} are their manners. */
		chat: ({ room, text, fill, ...changed }) => {
			const chats = chatsOf(world);
			Object.assign(chats.manners, changed);
			if (fill) chats.fill(room, fill);
			return text && chats.say(room, text);
		},
		reset,
	};

	const server = createServer(async (request, response) => {
		try {
			await answer(request, response);
		} catch (failure) {
			console.error(failure);
			if (!response.headersSent) response.writeHead(500);
			response.end();
		}
	});
	const io = new SocketServer(server, {
		cors: { origin: "*" },
		serveClient: false,
	});
	world.tell = tell;
	world.push = (message) => push("message", message);
	io.on("connection", (connection) => {
		for (const event of ["MARK_READ_MESSAGES", "TYPING_STATUS"])
			connection.on(event, (text: string) => {
				const told = JSON.parse(text);
				if (!world.sessions.has(told.headerToken)) return;
				controls.record("chat", { event, ...told });
				if (told.messages) chatsOf(world).read(told.roomName, told.messages);
			});
		for (const event of ["ACCEPT_CALL", "REJECT_CALL"])
			connection.on(event, (text: string, done?: () => void) => {
				const answer = JSON.parse(text);
				if (!world.sessions.has(answer.headerToken)) return;
				controls.record("calls", { event, ...answer });
				done?.();
			});
	});

	async function answer(request: IncomingMessage, response: ServerResponse) {
		const { pathname, searchParams } = new URL(
			request.url ?? "/",
			"http://sandbox",
		);
		const origin = `http://${request.headers.host}`;
		response.setHeader("access-control-allow-origin", "*");
		response.setHeader("access-control-allow-headers", allowedHeaders);
		response.setHeader(
			"access-control-expose-headers",
			"x-component-signature, date",
		);
		response.setHeader(
			"date",
			new Date(Date.now() + controls.ahead).toUTCString(),
		);
		const json = (body: unknown, status = 200) => {
			response.writeHead(status, { "content-type": "application/json" });
			response.end(JSON.stringify(body ?? null));
		};
		if (request.method === "OPTIONS") return response.writeHead(204).end();

		const [, area, ...rest] = pathname.split("/").map(decodeURIComponent);

		if (area === "sandbox" && steer[rest[0]]) {
			const body = await readBody(request);
			return json(steer[rest[0]](body ?? Object.fromEntries(searchParams)));
		}
		if (area === "recorded") {
			controls.record(rest[0], await readBody(request), Number(rest[1]));
			return json({});
		}
		if (area === "push") {
			if (rest[0] === "launching") {
				const message = launching;
				launching = null;
				return json(message);
			}
			response.writeHead(200, {
				"content-type": "text/event-stream",
				"cache-control": "no-store",
			});
			response.write(":\n\n");
			pushStreams.add(response);
			request.on("close", () => pushStreams.delete(response));
			return;
		}
		if (area === "calls") {
			const room = searchParams.get("room") ?? "";
			const token = searchParams.get("token") ?? "";
			const calls = callsOf(world);
			response.setHeader("content-type", "text/event-stream");
			response.setHeader("cache-control", "no-store");
			if (!calls.enter(room, token, response))
				return response.writeHead(403).end();
			controls.record("rooms", Object.fromEntries(searchParams));
			request.on("close", () => {
				calls.leave(room, response);
				controls.record("rooms", { room, left: true });
			});
			return;
		}
		if (area === "live-documents") {
			response.setHeader("content-type", "text/event-stream");
			response.setHeader("cache-control", "no-store");
			return documents.listen(rest.join("/"), response);
		}
		if (area === "live") {
			response.setHeader("content-type", "text/event-stream");
			response.setHeader("cache-control", "no-store");
			return chatsOf(world).listen(rest[1] ?? "", response);
		}
		if (area === "dcHub" && rest[0] === "components") {
			const found = component(rest[1] ?? "");
			const known =
				request.headers.dccid === routerConfiguration(origin).DC_KEY;
			if (!found || !known) return json({}, 404);
			response.writeHead(200, {
				"content-type": types[".js"],
				...(found.signature && { "x-component-signature": found.signature }),
			});
			return response.end(found.source);
		}
		if (area === "geo") {
			if (await disturb(["geo"], response, json)) return;
			return json(
				directions(pathname, searchParams) ?? geocode(pathname, searchParams),
			);
		}
		if (area === "pages" && pages[rest[0]]) {
			// "/pharmacy/medicine-reminder" is a page of its own within the shop.
			const name = rest.findLast((part) => pages[part]) as string;
			controls.see({
				key: `page:${name}`,
				method: "GET",
				path: request.url ?? "",
				headers: request.headers,
				body: undefined,
			});
			if (await disturb([`page:${name}`], response, json)) return;
			response.writeHead(200, { "content-type": types[".html"] });
			return response.end(pages[name](searchParams, world));
		}
		if (area === "pictures" || area === "images") {
			// The shop's small pictures stand on a host of their own.
			const image = await picture(
				area === "images" ? `shop-${rest[1]}` : rest[0],
			);
			if (!image) return json({}, 404);
			response.writeHead(200, {
				"content-type": types[".png"],
				"cache-control": "max-age=3600",
			});
			return response.end(image);
		}
		if (area === "papers") {
			if (await disturb(["papers"], response, json)) return;
			const file = await paper(rest[0]);
			if (!file) return json({}, 404);
			response.writeHead(200, { "content-type": file.type });
			return response.end(file.content);
		}
		if (area === "uploads") {
			const file = files.get(rest[0]);
			if (!file) return json({}, 404);
			const whole = file.content.length;
			// Players ask for parts; without them a move in a recording leads to its start.
			const [, from, to] =
				/^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? "") ?? [];
			if (!from) {
				response.writeHead(200, {
					"content-type": file.type,
					"accept-ranges": "bytes",
				});
				return response.end(file.content);
			}
			const last = Math.min(whole - 1, Number(to || whole));
			response.writeHead(206, {
				"content-type": file.type,
				"content-range": `bytes ${from}-${last}/${whole}`,
			});
			return response.end(file.content.subarray(Number(from), last + 1));
		}

		const { keys, id } =
			area === "firebase"
				? { keys: [rest[0] === "documents" ? "config" : "remote-config"] }
				: namedIn(pathname);
		const key = keys.find((name) => handlers[name]) ?? keys[0];
		const own = handlers[pathname];
		if (!key && !own) return serveApp(request, response, pathname);

		const upload = request.headers["content-type"]?.startsWith("multipart/");
		const sent = upload ? await readFiles(request) : await readBody(request);
		controls.see({
			key: key ?? pathname,
			method: request.method ?? "",
			path: request.url ?? "",
			headers: request.headers,
			body: secret.includes(key) ? undefined : sent,
		});
		// The operator's own pages know their servers.
		const byPage = /\/(pages|payment)\//.test(request.headers.referer ?? "");
		const toApp: typeof json = (body, status) =>
			json(byPage ? body : otherKinds(body), status);
		if (await disturb(own ? [pathname] : keys, response, toApp)) return;

		if (key === "config" && rest[1] === "ProviderChatStatus") {
			const provider = careOf(world).held(rest[2])?.provider;
			return json(
				provider && {
					prd: {
						name: provider.name[0],
						img: `${origin}/pictures/${provider.img}.png`,
					},
				},
			);
		}
		if (key === "config")
			return json({
				services: { ...routerConfiguration(origin), ...controls.configuration },
			});
		if (key === "remote-config")
			return json({ value: remoteConfiguration[rest[1]] ?? "" });
		if (key === "imageUpload")
			return json(
				store(sent as StoredFile[], origin, request.headers.lang !== "0"),
			);

		const call = new Call({
			world,
			headers: request.headers,
			query: searchParams,
			body: sent,
			origin,
			id,
		});
		world.arabic = call.arabic;
		const handler = own ?? handlers[key];
		if (!handler) {
			console.warn(`The sandbox has no answer for ${key} yet`);
			return json(
				refuse(1001, call.text("Not available yet", "غير متاح بعد")),
				501,
			);
		}
		const look = examiner.ask(key ?? pathname, call, sent);
		const answered = await reply(() => handler(call));
		look(answered);
		if (lost.has(response)) return hangUp(response);
		const { nullsExcept } = controls;
		toApp(nullsExcept ? withNulls(answered, nullsExcept) : answered);
	}

	async function reply(handle: () => Reply | Promise<Reply>): Promise<Reply> {
		try {
			return await handle();
		} catch (thrown) {
			if (thrown instanceof Refusal) return thrown.reply;
			throw thrown;
		}
	}

	/** What is asked for is done, but not answered. */
	const lost = new WeakSet<ServerResponse>();

	/** Half an answer: one that had not begun, a browser would ask for again by itself. */
	function hangUp(response: ServerResponse) {
		response.writeHead(200, { "content-length": 100 });
		response.write("{", () => response.destroy());
	}

	/** Answers as a test has planned; false when the usual answer shall follow. */
	async function disturb(
		keys: string[],
		response: ServerResponse,
		json: (body: unknown, status?: number) => void,
	): Promise<boolean> {
		const planned = controls.take(keys);
		if (!planned) return false;
		if (planned.delay) await pause(planned.delay);
		await planned.until;
		if (planned.lost) lost.add(response);
		if (planned.drop) {
			hangUp(response);
			return true;
		}
		const { status, http, raw, message = "", data = {} } = planned;
		if (raw !== undefined) {
			response.writeHead(http ?? 200).end(raw);
			return true;
		}
		if (status === undefined && http === undefined) return false;
		json({ status, message, data }, http);
		return true;
	}

	/** Pictures, PDF documents and voice notes; a name may lack its ending. */
	const taken = /^(\.(pdf|png|jpe?g|gif|heic|webp|aac|m4a|mp4|webm)?)?$/i;

	/** Files of a size that a phone can send. */
	function store(uploaded: StoredFile[], origin: string, arabic: boolean) {
		const refusal = (en: string, ar: string) => ({
			status: "failed",
			message: arabic ? ar : en,
		});
		if (uploaded.some(({ tooLarge }) => tooLarge))
			return refusal(
				"The file is too large. Choose one below 20 MB.",
				"حجم الملف كبير جداً. اختر ملفاً أصغر من 20 ميغابايت.",
			);
		if (uploaded.some(({ filename }) => !taken.test(extname(filename))))
			return refusal(
				"Choose a picture or a PDF file.",
				"اختر صورة أو ملف PDF.",
			);
		const data = uploaded.map((file) => {
			const id = `${files.size + 1}${extname(file.filename)}`;
			files.set(id, file);
			return { url: `${origin}/uploads/${id}`, filename: file.filename };
		});
		return { status: "success", data };
	}

	function serveApp(
		request: IncomingMessage,
		response: ServerResponse,
		pathname: string,
	) {
		if (options.bundler) {
			const passed = forward(
				{
					port: options.bundler,
					host: "localhost",
					path: request.url,
					method: request.method,
					headers: request.headers,
				},
				(made) => {
					response.writeHead(made.statusCode ?? 502, made.headers);
					made.pipe(response);
				},
			);
			passed.on("error", () =>
				response.writeHead(502).end("The bundler is not ready yet: reload."),
			);
			return request.pipe(passed);
		}
		const folder = options.app;
		if (!folder) return response.writeHead(404).end();
		const wanted = join(folder, normalize(decodeURIComponent(pathname)));
		const isFile =
			wanted.startsWith(folder) &&
			existsSync(wanted) &&
			statSync(wanted).isFile();
		// Any address without a file of its own is one of the app's.
		if (!isFile && extname(pathname)) return response.writeHead(404).end();
		const file = isFile ? wanted : join(folder, "index.html");
		response.writeHead(200, {
			"content-type": types[extname(file)] ?? "application/octet-stream",
			"cache-control":
				isFile && pathname.startsWith("/_expo")
					? "max-age=31536000"
					: "no-cache",
		});
		// A build that is under way has taken the page away.
		createReadStream(file)
			.on("error", () => response.destroy())
			.pipe(response);
	}

	// The bundler's live reload speaks over a web socket of its own.
	if (options.bundler) {
		server.on("upgrade", (request, socket, head) => {
			if (request.url?.startsWith("/socket.io")) return;
			const passed = forward({
				port: options.bundler,
				host: "localhost",
				path: request.url,
				headers: request.headers,
			});
			passed.on("upgrade", (made, far, farHead) => {
				const lines = made.rawHeaders.flatMap((name, index) =>
					index % 2 ? [] : [`${name}: ${made.rawHeaders[index + 1]}`],
				);
				socket.write(
					`HTTP/1.1 101 Switching Protocols\r\n${lines.join("\r\n")}\r\n\r\n`,
				);
				if (farHead.length) socket.write(farHead);
				if (head.length) far.write(head);
				far.pipe(socket).pipe(far);
				far.on("error", () => socket.destroy());
				socket.on("error", () => far.destroy());
			});
			passed.on("error", () => socket.destroy());
			passed.end();
		});
	}

	const address = () =>
		`http://localhost:${(server.address() as AddressInfo).port}`;
	await new Promise<void>((ready, failed) => {
		server.on("error", failed);
		server.listen(options.port ?? 0, options.host ?? "127.0.0.1", ready);
	});

	return {
		url: address(),
		world,
		controls,
		examiner,
		io,
		push,
		signIn,
		reset,
		async close() {
			for (const stream of pushStreams) stream.end();
			await io.close();
			server.closeAllConnections();
		},
	};
}

export type Sandbox = Awaited<ReturnType<typeof createSandbox>>;
