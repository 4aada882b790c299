import { observer } from "mobx-react-lite";
import { act } from "react";
import { expect, test } from "vitest";
import { draw, press, text } from "../../tests/drawn";
import { stores } from ".";
import { useDraft } from "./useDraft";

const Form = observer(() => {
	const [typed, type] = useDraft("test", () => "nothing");
	return (
		<button type="button" onClick={() => type("a cough")}>
			{typed}
		</button>
	);
});

test.each([
	["whoever signs in again finds", "1001", "a cough"],
	["the next person does not find", "1002", "nothing"],
])("%s what was typed when the session ended", (_, uid, found) => {
	const { authentication } = stores;
	authentication.setPersonalData({ uid: "1001" });
	draw(<Form />);
	press("nothing");
	act(() => authentication.setPersonalData(undefined));
	draw(<p />);
	authentication.setPersonalData({ uid });
	draw(<Form />);
	expect(text()).toBe(found);
});
