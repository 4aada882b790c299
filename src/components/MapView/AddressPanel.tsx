/*
 * Shows one of four views below the map and switches between them through local state: the place
 * under the pin, the list of saved addresses, the address form, and the place just taken from the
 * list. The place itself lives in the shared choice object, so an address taken here also changes
 * what the map and its search box show. Confirming, locating the device and signing in are handed
 * to the owner through callbacks. A form reached from another view is also reported to the talvo
 * store, by openForm and closeForm.
 */
import { NavigationRouteContext } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useContext, useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import type { SavedLocation } from "../../services/addresses";
import { useStores } from "../../stores/context";
import { getString } from "../../utility/language";
import { AddNewAddressView } from "./AddNewAddressView";
import { AddressListView } from "./AddressListView";
import { type PlaceChoice, selectionOf } from "./choice";
import { PanelButton, PanelFrame, PanelLink, PlaceBox } from "./panelParts";

export type PanelView =
	"visitView" | "addressList" | "addAddress" | "selectLocationFromList";

export interface AddressPanelProps {
	choice: PlaceChoice;
	/** The first view takes no touches yet. */
	disabled: boolean;
	confirming: boolean;
	locationTitle?: string;
	/** The saved address that the map was opened to edit. */
	edited?: SavedLocation;
	isLocationFromProfileAddButton?: boolean;
	continueLocation: () => void;
	currentLocation: () => void;
	editSaveLocation: (message?: string) => void;
	saveLocationNavigation: () => void;
	/** Of the view that the map opens with. */
	onFirstLayout: (event: LayoutChangeEvent) => void;
}

/** The lower part of the map: the place under the pin, the saved addresses, and the form for a new one. */
export const AddressPanel = observer(function AddressPanel(
	props: AddressPanelProps,
) {
	const { authentication, talvo } = useStores();
	const route = useContext(NavigationRouteContext);
	const { choice, edited, isLocationFromProfileAddButton, locationTitle } =
		props;
	// In this case the form is the first view: it reports the first layout, has no way back inside
	// the panel, and hands a successful save to the owner instead of showing the list.
	const fromList = Boolean(edited || isLocationFromProfileAddButton);
	const [view, setView] = useState<PanelView>(
		fromList ? "addAddress" : "visitView",
	);
	// The form can be reached from the first view and from the list; its back button returns to
	// whichever is kept here.
	const [formFrom, setFormFrom] = useState<PanelView>("visitView");
	const [ticked, setTicked] = useState(talvo.getLocation.loc_id);

	const { loggedIn } = authentication;
	// Guests see the save and list buttons only on the Dashboard route, and there orSignIn turns
	// their press into the way to the sign-in.
	const mayKeep = loggedIn || route?.name === "Dashboard";
	const orSignIn = (open: () => void) => () =>
		loggedIn ? open() : props.saveLocationNavigation();

	// The store's flag and the view must change together, so any new way into the form from
	// another view belongs here, with closeForm as its counterpart.
	function openForm(from: PanelView) {
		setFormFrom(from);
		talvo.saveLocationInput(true);
		setView("addAddress");
	}
	function closeForm(to: PanelView) {
		talvo.saveLocationInput(false);
		setView(to);
	}

	if (view === "addAddress")
		return (
			<AddNewAddressView
				choice={choice}
				edited={isLocationFromProfileAddButton ? undefined : edited}
				onLayout={fromList ? props.onFirstLayout : undefined}
				onBack={fromList ? undefined : () => closeForm(formFrom)}
				onSaved={(message) =>
					fromList ? props.editSaveLocation(message) : closeForm("addressList")
				}
			/>
		);
	if (view === "addressList")
		return (
			<AddressListView
				ticked={ticked}
				onBack={() => setView("visitView")}
				onAdd={() => openForm("addressList")}
				onChoose={(address) => {
					// Taking the address also moves the map and ends any typing in the search box;
					// the tick is kept here so that the list still marks this address when it is
					// opened again.
					choice.take(selectionOf(address));
					setTicked(address.loc_id);
					setView("selectLocationFromList");
				}}
			/>
		);

	// Only the first view waits for touches to be allowed; the view after the list shares this
	// button without that wait.
	const confirm = (title: string) => (
		<PanelButton
			title={title}
			waiting={view === "visitView" && props.disabled}
			loading={props.confirming}
			onPress={props.continueLocation}
		/>
	);
	if (view === "selectLocationFromList")
		return (
			<PanelFrame
				title="visit_location"
				onBack={() => setView("addressList")}
				titleSide={
					<PanelLink
						text="use_current_location"
						onPress={props.currentLocation}
					/>
				}
			>
				<PlaceBox choice={choice} />
				{confirm(getString("location_confirm"))}
				<PanelButton
					secondary
					title={getString("view_adress")}
					onPress={() => setView("addressList")}
				/>
			</PanelFrame>
		);
	return (
		<PanelFrame
			title="visit_location"
			disabled={props.disabled}
			onLayout={props.onFirstLayout}
		>
			<PlaceBox
				choice={choice}
				icon
				side={
					mayKeep &&
					!talvo.getLocation.addressLabel && (
						<PanelLink
							text="save_location"
							onPress={orSignIn(() => openForm("visitView"))}
						/>
					)
				}
			/>
			{confirm(
				(locationTitle ?? "").length > 1
					? getString("share_location") || "Share Location"
					: getString("location_confirm"),
			)}
			{mayKeep && (
				<PanelButton
					secondary
					waiting={props.disabled}
					title={getString("view_adress")}
					onPress={orSignIn(() => setView("addressList"))}
				/>
			)}
		</PanelFrame>
	);
});
