import { act } from "react";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { connect } from "../../../tests/connect";
import { draw, find, press, text } from "../../../tests/drawn";
import { sandbox } from "../../../tests/sandbox";
import { attachments } from "../../platform/attachments";
import { files } from "../../platform/files";
import { isPdf, shortName, shownType } from "../../utility/fileTypes";
import { getString } from "../../utility/language";
import { registerToast } from "../../utility/toastRef";
import { AttachmentCell } from "./AttachmentCell";
import { createFileActions } from "./fileActions";
import { ReportsListView } from "./ReportsListView";

vi.mock("../../platform/attachments", () => ({
	attachments: { choosePictures: vi.fn() },
}));
vi.mock("../../platform/camera", () => ({}));

const said: unknown[] = [];

beforeAll(async () => {
	await connect();
	registerToast({
		ShowToastFunction: (message) => said.push(message),
		hide: () => {},
	});
});
afterEach(() => {
	said.length = 0;
	vi.restoreAllMocks();
});

test("what the app shows by itself, and what a tile says of it", () => {
	expect(
		[
			"a/b.PDF",
			"a.jpeg",
			"a.png?v=2",
			"a.gif",
			"https://talvo.example/file",
		].map(shownType),
	).toEqual(["application/pdf", "image/jpeg", "", "", ""]);
	expect(["a/SCAN.PDF", "a.pdf?v=2", "my-pdf.png"].map(isPdf)).toEqual([
		true,
		true,
		false,
	]);
	expect(shortName("lab_result_2023.pdf")).toEqual({
		caption: "lab...2023.",
		type: "pdf",
	});
	expect(shortName("scan.final.PDF").caption).toBe("sca...inal.");
	expect(shortName("blood.pdf").caption).toBe("blood.");
	expect(shortName("scan").type).toBe("unknown");
	expect(shortName()).toEqual({ caption: "", type: "" });
});

const photo = (name: string) => ({
	path: `${sandbox.url}/pictures/${name}.png`,
	width: 1,
	height: 1,
});

test("a form hears of every file that has come or gone, and of no other", async () => {
	const onChange = vi.fn();
	const busy: boolean[] = [];
	const choose = vi.mocked(attachments.choosePictures);
	const old = { file_nme: "old.png", url: `${sandbox.url}/pictures/man-1.png` };
	draw(
		<AttachmentCell
			previousAppointmentList={[old, { ...old }]}
			attachments={onChange}
			onBusy={(now) => busy.push(now)}
		/>,
	);
	const add = async (...names: string[]) => {
		choose.mockResolvedValueOnce(names.map(photo));
		press("Upload");
		press("Photos");
		await vi.waitFor(
			async () => {
				await act(async () => {});
				expect(busy).toEqual([false, true, false]);
			},
			{ timeout: 10_000 },
		);
		busy.length = 1;
	};
	await add("woman-1", "man-2");
	expect(onChange).toHaveBeenCalledTimes(1);
	expect(onChange.mock.lastCall?.[0]).toMatchObject([
		old,
		old,
		{ file_nme: "woman-1.png", date_time: expect.stringMatching(/^\d{4}-.*:/) },
		{ url: expect.stringContaining("/uploads/") },
	]);

	sandbox.controls.next("imageUpload", { raw: '{"status":"failed"}' });
	await add("man-3");
	expect(said).toEqual([getString("upload_failed")]);
	expect(onChange).toHaveBeenCalledTimes(1);

	// The second of two that are alike.
	const badges = document.querySelectorAll<HTMLElement>(
		'[aria-label="Delete old.png"]',
	);
	act(() => badges[1].click());
	expect(onChange.mock.lastCall?.[0]).toHaveLength(3);
	expect(onChange.mock.lastCall?.[0][0]).toBe(old);
});

test("files that are stored in the same second keep apart, and one that breaks off says so", async () => {
	vi.setSystemTime(new Date(2026, 0, 1, 21, 4, 7));
	const names: string[] = [];
	vi.spyOn(files, "download").mockImplementation(async ({ url, name }) => {
		if (url.includes("gone")) throw new Error("404");
		names.push(name);
		return name;
	});
	const actions = createFileActions();
	const sickLeave = { folder: "/Sick Leave", fileName: "/Sick Leave" };
	const stored = actions.download(
		["https://x.y/a.pdf", "https://x.y/b.pdf"],
		sickLeave,
	);
	await stored;
	expect(names).toEqual(["Sick Leave 21:4:7.pdf", "Sick Leave 21:4:7 2.pdf"]);
	expect(said).toEqual(["File downloaded", "File downloaded"]);
	await actions.download(["https://x.y/gone.pdf"], sickLeave);
	expect([said.at(-1), actions.busy]).toEqual(["Something went wrong", false]);
	await actions.download([], sickLeave);
	expect(said.at(-1)).toBe("There is no file here yet");
});

const entry = { file_nme: "x-ray.png", link: "https://x.y/x-ray.png", id: "1" };

test.each([
	["a lab's visit", { utid: "4", drugHistory: [entry] }, ""],
	["a past visit without files", { drugHistory: [] }, ""],
	["a past visit", { drugHistory: [entry, { id: "2" }] }, "Reportsx-ray.PNG"],
	["one ahead", { drugHistory: [], appointmentStatus: 0 }, "Reports"],
])("the files of %s", (_, props, shown) => {
	draw(<ReportsListView {...props} />);
	expect(text()).toBe(shown);
});

test("a visit ahead says which file shall go, and from where it came", () => {
	const remove = vi.fn();
	const choose = vi.fn();
	const report = { file_nme: "blood.pdf", url: "https://x.y/blood.pdf" };
	draw(
		<ReportsListView
			upcoming
			appointmentStatus={0}
			drugHistory={[entry]}
			medicalreportList={[report]}
			deleteAttachment={remove}
			uploadFromTalvo={choose}
		/>,
	);
	press("Choose from my medical file");
	expect(choose).not.toHaveBeenCalled();
	for (const name of ["x-ray.png", "blood.pdf"])
		act(() =>
			document
				.querySelector<HTMLElement>(`[aria-label="Delete ${name}"]`)
				?.click(),
		);
	expect(remove.mock.calls).toEqual([
		[entry, false],
		[report, true],
	]);
	expect(find("PDF")).toBeTruthy();
});
