import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { Keyboard, type LayoutChangeEvent } from "react-native";
import type { AddressBody, SavedLocation } from "../../services/addresses";
import { useStores } from "../../stores/context";
import { heard, once } from "../../stores/flow";
import { useDraft } from "../../stores/useDraft";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { CInput } from "../CInput";
import { addressOf, type PlaceChoice } from "./choice";
import { PanelButton, PanelFrame, PlaceBox } from "./panelParts";

export interface AddNewAddressViewProps {
	choice: PlaceChoice;
	/** The saved address that gets the new name and place; without one, a new address is saved. */
	edited?: SavedLocation;
	onBack?: () => void;
	onSaved: (message?: string) => void;
	onLayout?: (event: LayoutChangeEvent) => void;
}

/** Over the map, where it hides neither the form nor the list that follows. */
const say = (text?: string) =>
	TOAST_REF.ShowToastFunction(text && `${text}.`, 2000, "middle");

/** Names the place under the pin and keeps it among the account's addresses. */
export const AddNewAddressView = observer(function AddNewAddressView({
	choice,
	edited,
	onBack,
	onSaved,
	onLayout,
}: AddNewAddressViewProps) {
	const { talvo } = useStores();
	const [name, setName] = useDraft(
		`address ${edited?.loc_id}`,
		() => edited?.label ?? "",
	);
	const [saving, setSaving] = useState(false);
	const busy = useRef(false);
	const [keepOnce] = useState(once);

	async function isKept({ label, lat, lon }: AddressBody) {
		const list = heard(await talvo.getLocationList());
		return list?.some(
			(row) =>
				row.label === label && sameId(row.lat, lat) && sameId(row.lon, lon),
		);
	}

	async function save() {
		if (busy.current) return;
		if (name === "") return say(getString("please_enter_name"));
		if (!choice.place || choice.typing)
			return say(getString("set_your_location"));
		if (choice.lost) return choice.readAddress();
		busy.current = true;
		setSaving(true);
		Keyboard.dismiss();
		const place = await choice.settled();
		if (place) {
			const address = addressOf(place, name);
			const { error, message } = edited
				? await talvo.editLocation({ ...address, loc_id: edited.loc_id })
				: await keepOnce(
						() => talvo.addLocation(address),
						() => isKept(address),
						address,
					);
			if (error || (!edited && message)) say(message);
			if (!error) onSaved(message);
		}
		busy.current = false;
		setSaving(false);
	}

	return (
		<PanelFrame title="add_adress" onBack={onBack} onLayout={onLayout}>
			<CInput
				label={getString("name")}
				placeholder={getString("address_name_example")}
				value={name}
				onChangeText={setName}
			/>
			<PlaceBox choice={choice} showName={false} />
			<PanelButton title={getString("save")} loading={saving} onPress={save} />
		</PanelFrame>
	);
});
