/*
 * Renders a small observer page on the real shared stores and changes them step by step, to see
 * whom `useInsuredPerson` returns. The order matters, as each step starts from the record that the
 * one before it left.
 */
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { act } from "react";
import { createRoot } from "react-dom/client";
import { expect, test } from "vitest";
import { stores } from "../../stores";
import { StoresContext } from "../../stores/context";
import { useInsuredPerson } from "./useInsuredPerson";

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const { authentication } = stores;
/**
 * One action makes several store changes reach the page together, and `act` waits until React has
 * rendered them.
 */
const change = (step: () => void) => act(async () => runInAction(step));

test("an insurance page keeps to its person, and to nobody once another account is signed in", async () => {
	let person = () => ({}) as object;
	const Page = observer(() => {
		person = useInsuredPerson();
		// Calling it while rendering lets the hook take in a newer record of the same person.
		person();
		return null;
	});
	authentication.setPersonalData({ uid: "1001", rel_id: "0" } as never);
	authentication.setModifydetails({ rel_id: "0", fn: "Sara" });
	const root = createRoot(document.createElement("div"));
	await act(async () =>
		root.render(
			<StoresContext value={stores}>
				<Page />
			</StoresContext>,
		),
	);

	await change(() => authentication.setModifydetails({ rel_id: "0" }));
	expect(person()).toEqual({ rel_id: "0" });
	// Another id must not replace the person kept.
	await change(() => authentication.setModifydetails({ rel_id: "103" }));
	expect(person()).toEqual({ rel_id: "0" });

	// The ids are alike, and mean someone else.
	await change(() => {
		authentication.setPersonalData({ uid: "1002", rel_id: "0" } as never);
		authentication.setModifydetails({ rel_id: "0", fn: "Omar" });
	});
	expect(person()).toEqual({});
	await act(async () => root.unmount());
});
