/*
 * Connects the socket store to a real Socket.IO server in the sandbox and checks that one
 * connection remains and each event is counted once.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { connect } from "../../tests/connect";
import { sandbox } from "../../tests/sandbox";
import { stores } from ".";

const { notification, socket } = stores;

beforeAll(connect);

const connections = () => sandbox.io.sockets.sockets.size;

test("live events reach their stores once, also after another sign-in and a reconnection", async () => {
	await socket.initiateSocketConnection("1001");
	await vi.waitFor(() => expect(connections()).toBe(1));
	await socket.initiateSocketConnection("1002");
	await vi.waitFor(() =>
		expect(
			[...sandbox.io.sockets.sockets.values()].map(
				({ handshake }) => handshake.query.uid,
			),
		).toEqual(["1002"]),
	);

	const first = socket.socketId;
	// Closing the transport looks like a network failure, after which the client reconnects by
	// itself and gets a new id.
	for (const connection of sandbox.io.sockets.sockets.values())
		connection.conn.close();
	await vi.waitFor(() => expect(socket.socketId).not.toBe(first), {
		timeout: 5000,
	});
	await vi.waitFor(() => expect(connections()).toBe(1));

	sandbox.io.emit("INAPP_NOTIFICATION", { tid: "1" });
	// An event without an item must not raise the count.
	sandbox.io.emit("INAPP_NOTIFICATION");
	sandbox.io.emit("ITC_EVENT", { status: null, apnt_id: "A1" });
	// Events arrive in order, so once this last one is in, the count is final.
	await vi.waitFor(() =>
		expect(socket.instuntConsultation).toEqual({ apnt_id: "A1" }),
	);
	expect(notification.dashboardNotifObj.count).toBe(1);
	socket.socket?.disconnect();
});
