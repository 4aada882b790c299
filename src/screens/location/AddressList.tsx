import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Loader } from "../../components/Loader";
import { MapView } from "../../components/MapView";
import { Sheet } from "../../components/Sheet";
import { SheetPage } from "../../components/SheetPage";
import { takeOut } from "../../platform/layer/TouchPause";
import type { SavedLocation } from "../../services/addresses";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { AddressListCard } from "./AddressListCard";

const NONE_SAVED = 1001;

const say = (text?: string) => TOAST_REF.ShowToastFunction(text, 2000, "top");

/** The addresses that the account keeps, to change, delete and add. */
export const AddressList = observer(function AddressList() {
	const { talvo } = useStores();
	const [rows, setRows] = useState<SavedLocation[]>([]);
	const [loading, setLoading] = useState(true);
	/** Said by the page: a toast would take the place of what became of a change. */
	const [failure, setFailure] = useState<{ message?: string }>();
	const [mapOpen, setMapOpen] = useState(false);
	/** What the map is open for; a new address when there is none. */
	const [edited, setEdited] = useState<SavedLocation>();
	const deleting = useRef(false);
	const newest = useRef(turns());
	const chosen = talvo.getLocation;

	/** `again`: an answer may have been lost; what is there stays until the list has come. */
	const loadSavedAddresses = useCallback(
		async (again = false) => {
			const isNewest = newest.current();
			if (!again) setLoading(true);
			const { error, status, message, response } =
				await talvo.getLocationList();
			if (again && (!isNewest() || (error && status !== NONE_SAVED))) return;
			const found = (!error && response) || [];
			setRows(found);
			setFailure(error && status !== NONE_SAVED ? { message } : undefined);
			setLoading(false);

			// The chosen place goes with the saved address that it was taken from.
			const place = talvo.getLocation;
			const row = found.find(({ loc_id }) => sameId(loc_id, place.loc_id));
			if (!row) return;
			const now = {
				addressLabel: row.label,
				currLocationDetails: row.add,
				geoLat: row.lat,
				geoLng: row.lon,
			};
			const differs = Object.entries(now).some(
				([field, value]) => String(place[field] ?? "") !== value,
			);
			if (differs) talvo.saveLocation({ ...place, ...now });
		},
		[talvo],
	);

	useEffect(() => {
		loadSavedAddresses();
	}, [loadSavedAddresses]);

	async function removeSavedAddress(loc_id: string) {
		if (deleting.current) return;
		deleting.current = true;
		const { error, message } = await talvo.deleteLocation({ loc_id });
		deleting.current = false;
		say(message);
		if (error) return loadSavedAddresses(true);
		if (sameId(talvo.getLocation.loc_id, loc_id))
			talvo.saveLocation({ ...talvo.getLocation, addressLabel: "" });
		await loadSavedAddresses();
	}

	function openMap(address?: SavedLocation) {
		setEdited(address);
		setMapOpen(true);
	}
	const closeMap = () => setMapOpen(false);
	function leaveMap() {
		closeMap();
		loadSavedAddresses(true);
	}

	return (
		<SheetPage
			title={getString("saved_locations") || "Saved Locations"}
			foot={
				<CommonButton
					primary={false}
					timer={700}
					title={getString("ad_new_location") || "Add New Location"}
					onPress={() => openMap()}
					style={styles.add}
					fontStyle={{ color: theme.colors.blueText }}
				/>
			}
			overlay={
				<Sheet
					visible={mapOpen}
					place="full"
					closesBy={["back"]}
					onClose={leaveMap}
				>
					<MapView
						fromProfileAddressList={edited}
						isLocationFromProfileAddButton={!edited}
						onBack={leaveMap}
						onLocationConfirm={closeMap}
						onEditLocation={(message) => {
							closeMap();
							loadSavedAddresses();
							say(message);
						}}
					/>
				</Sheet>
			}
		>
			{loading ? (
				<View style={styles.waiting}>
					<Loader size="large" />
				</View>
			) : failure ? (
				<APIErrorComponent
					message={failure.message}
					fetchDataAgain={() => loadSavedAddresses()}
				/>
			) : rows.length ? (
				rows.map((item) => (
					<AddressListCard
						key={item.loc_id}
						item={item}
						loc_id={chosen.loc_id}
						onEditPress={() => openMap(item)}
						removeAddressfromList={(loc_id) =>
							takeOut(() => removeSavedAddress(loc_id))
						}
					/>
				))
			) : (
				<CText style={styles.none}>
					{getString("nosaved_loc") || "No Saved Locations"}
				</CText>
			)}
		</SheetPage>
	);
});

const styles = StyleSheet.create({
	waiting: { height: 240 },
	none: {
		marginTop: 60,
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	add: { borderRadius: 8, borderColor: theme.colors.primary, marginBottom: 0 },
});
