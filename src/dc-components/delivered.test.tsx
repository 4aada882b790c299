import * as React from "react";
import { createElement, type ReactElement } from "react";
import * as native from "react-native";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { connect } from "../../tests/connect";
import { draw } from "../../tests/drawn";
import { sandbox } from "../../tests/sandbox";
import { CText } from "../components/CText";
import * as theme from "../theme";
import { isGenuine } from "./verify";
import { withDynamicComponent } from "./withDynamicComponent";

beforeAll(connect);

const item = {
	title: "First year",
	packages: [{ id: "1", name: "Two months" }],
};
/** Components arrive in their own time, not in the test's. */
const acting = (on: boolean) =>
	Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: on });
afterEach(() => acting(true));

async function shows(element: ReactElement, text: string) {
	draw(element);
	acting(false);
	await vi.waitFor(() => expect(document.body.textContent).toContain(text));
}

const failed = () => createElement(CText, null, "Refused");

const deliver = (componentName: string) =>
	withDynamicComponent({
		componentName,
		dependencyList: {
			react: React,
			"react-native": native,
			"../../../components": { CText },
			"../../../theme": theme,
		},
		renderError: failed,
	});

test.each([
	[
		"a signed component is drawn with what it is given",
		"SectionHList",
		"Two months",
	],
	["an altered one never runs", "SectionHList.altered", "Refused"],
	["one without a signature never runs", "SectionHList.unsigned", "Refused"],
	["one that the hub lacks is a failure", "Nothing", "Refused"],
])("%s", async (_, name, shown) => {
	const Delivered = deliver(name);
	await shows(<Delivered item={item} />, shown);
});

test("code reaches only the modules of its table, and its mistakes stay its own", async () => {
	const Delivered = withDynamicComponent({
		componentName: "SectionHList",
		dependencyList: { react: React, "react-native": native },
		renderError: failed,
	});
	await shows(<Delivered item={item} />, "Refused");
});

test("without a key nothing is proved", async () => {
	const answer = await fetch(
		`${sandbox.url}/dcHub/components/SectionHList.js`,
		{
			headers: { DCCID: "sandbox-components" },
		},
	);
	const source = {
		status: answer.status,
		headers: Object.fromEntries(answer.headers),
		data: await answer.text(),
	};
	expect(isGenuine(source)).toBe(true);
	expect(isGenuine(source, "")).toBe(false);
	expect(isGenuine(source, "00".repeat(32))).toBe(false);
});
